// Starts the phones' script without a phone: tsx scripts/phoneStart.ts SCRIPT android|ios
// Fails unless the first screen shows and every module loads. The native side is made from what the libraries say of theirs,
// so that a name or a number of arguments that they don't know fails as on a phone.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { exit } from 'node:process';
import { runInNewContext, runInThisContext } from 'node:vm';

import app from '../app.config';
import { filesIn } from './tasks';

const { combineSchemasInFileList } = require('@react-native/codegen/lib/cli/combine/combine-js-to-schema');

/**
 * With `never` for its parameters, this type accepts a function of whatever arguments, which lets
 * differently shaped answers share one record.
 */
type Work = (...args: never[]) => unknown;
type Signature = { params: unknown[]; returnTypeAnnotation: { type: string } };
/**
 * An optional method has its signature wrapped one level deeper, hence the second
 * `typeAnnotation`.
 */
type Method = { name: string; typeAnnotation: Signature & { typeAnnotation?: Signature } };
type Specification = { type: string; moduleName: string; excludedPlatforms?: string[]; spec: { methods: Method[] } };

/**
 * The first two entries are Node and this script. The platform is also used as a folder name and
 * handed to codegen, so it must be spelled exactly android or ios.
 */
const [, , script, platform] = process.argv;
const isAndroid = platform === 'android';
/**
 * Kept here, like the timer and the clock below, because the globals they come from are deleted
 * before the app's code runs.
 */
const { log } = console;
const { setTimeout: wait, performance: clock } = globalThis;

/**
 * What has gone wrong so far; a single entry ends the wait for the first screen and makes the exit
 * code 1. As a set it holds an error that repeats only once, cut to the first four lines of its
 * stack.
 */
const faults = new Set<string>();
const fail = (error: unknown) => void faults.add(String((error as Error)?.stack ?? error).split('\n', 4).join('\n'));
/**
 * Returns a function and runs nothing yet. An error thrown inside a timer would otherwise end the
 * process before the faults are printed.
 */
const guarded = (work: Work) => () => {
  try {
    work();
  } catch (error) {
    fail(error);
  }
};
// Node would stop at the first unhandled rejection; with this listener it is noted and the run
// goes on.
process.on('unhandledRejection', fail);

const nothing = () => undefined;
const later = async () => null;
/** An object that has whatever it is asked for. */
const having = (member: (name: string) => unknown) => new Proxy({}, { get: (_, name) => member(String(name)) });

/**
 * All four entries of `dimensions` share this size. A density of 160 is what Android counts as a
 * scale of 1, so the two numbers agree.
 */
const size = { width: 390, height: 844, scale: 1, fontScale: 1, densityDpi: 160 };
const dimensions = { window: size, screen: size, windowPhysicalPixels: size, screenPhysicalPixels: size };
const insets = { top: 0, left: 0, right: 0, bottom: 0 };

/** Without these the app wouldn't start. */
const answers: Record<string, Work> = {
  'DeviceInfo.getConstants': () => ({ Dimensions: dimensions }),
  'RNCSafeAreaContext.getConstants': () => ({ initialWindowMetrics: { insets, frame: { x: 0, y: 0, ...size } } }),
  'NativeRNFBTurboApp.getConstants': () => ({ NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }], FIREBASE_RAW_JSON: '{}' }),
  'NativeMicrotasksCxx.queueMicrotask': (work: () => void) => void Promise.resolve().then(work),
  'NativePerformanceCxx.getSupportedPerformanceEntryTypes': () => [],
  'RNCNetInfo.getCurrentState': async () => ({ isConnected: true }),
  'WorkletsModule.installTurboModule': () => void Object.assign(globalThis, { __workletsModuleProxy: having(() => () => ({})) }),
};

const packages = readdirSync('node_modules')
  .flatMap((name) => (name.startsWith('@') ? readdirSync(join('node_modules', name)).map((one) => join(name, one)) : name))
  .map((name) => join('node_modules', name));

/** Written in C++ for both phones; these may be given fewer arguments. */
const isCommon = (moduleName: string) => moduleName.endsWith('Cxx');

/** React Native's modules and most of its libraries', by what their native side is generated from. */
function specifiedModules(): [string, object][] {
  const folders = packages.flatMap((folder) => {
    // Some entries of node_modules, such as `.bin`, aren't packages and have no package.json.
    const file = join(folder, 'package.json');
    const { codegenConfig } = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
    return codegenConfig ? join(folder, codegenConfig.jsSrcsDir ?? '.') : [];
  });
  // The pattern leaves out tests and packages nested in others: `node_modules/a/node_modules/b`
  // names the folder twice and is skipped.
  const found: Specification[] = Object.values(combineSchemasInFileList(folders, platform, /__tests__|node_modules.*node_modules/).modules);
  // Specifications of views are dropped here. The exclusion lists write iOS with capitals, unlike
  // the command line, hence the translation.
  const here = found.filter(({ type, moduleName, excludedPlatforms }) =>
    type === 'NativeModule' && (isCommon(moduleName) || !excludedPlatforms?.includes(isAndroid ? 'android' : 'iOS')));
  return here.map(({ moduleName, spec }) => {
    const methods = spec.methods.map(({ name, typeAnnotation }) => {
      const { params, returnTypeAnnotation } = typeAnnotation.typeAnnotation ?? typeAnnotation;
      const path = `${moduleName}.${name}`;
      // The answer for a method without an entry in `answers`: a promise of null where a promise
      // is declared, an empty object for `getConstants`, undefined otherwise.
      const usual = returnTypeAnnotation.type === 'PromiseTypeAnnotation' ? later : name === 'getConstants' ? () => ({}) : nothing;
      // Compares the arguments actually passed with the declared ones: a method declared with two
      // and called with one throws "takes 2 arguments, not 1" at the caller. Modules common to
      // both phones are exempt.
      const method = (...args: never[]) => {
        if (!isCommon(moduleName) && args.length !== params.length) throw new Error(`${path} takes ${params.length} arguments, not ${args.length}`);
        return (answers[path] ?? usual)(...args);
      };
      return [name, method];
    });
    return [moduleName, Object.fromEntries(methods)];
  });
}

const nativeFiles = (name: RegExp, system: string, ending: string) =>
  packages
    .map((folder) => join(folder, system))
    .filter((folder) => name.test(folder) && existsSync(folder))
    .flatMap((folder) => filesIn(folder, ending))
    .map((file) => readFileSync(file, 'utf8'));

/** Of the others only the names are known. */
function olderModules(): [string, object][] {
  // Takes the first `getName` of a file that returns a literal; files that return a constant add
  // no name.
  const names = nativeFiles(/react-native-/, 'android', '.java').flatMap((text) => /getName\(\)\s*\{\s*return "(\w+)"/.exec(text)?.[1] ?? []);
  return ['UIManager', ...names].map((name) => [name, having(() => later)]);
}

/**
 * Subscribing works and can be undone, but no event is ever sent. It also serves as the base of
 * Expo's shared classes below.
 */
class Emitter {
  addListener = () => ({ remove: nothing });
}

/** Expo's modules, by what their Kotlin or Swift declares. */
function expoModules(): [string, object][] {
  return nativeFiles(/expo/, platform, isAndroid ? '.kt' : '.swift').flatMap((text) => {
    // A module gives its name as a literal or through a constant. For `Name(TAG)` the next line
    // searches the same file for `TAG = "Something"` and takes the quoted part.
    const [, given, constant] = /^\s*Name\((?:"(\w+)"|(\w+))\)/m.exec(text) ?? [];
    const name = given ?? new RegExp(`${constant}\\s*=\\s*"(\\w+)"`).exec(text)?.[1];
    if (!name) return [];
    // `AsyncFunction("load")` becomes a method that promises null, `Function("load")` one that
    // returns undefined.
    const functions = [...text.matchAll(/\b(Async)?Function(?:<.*?>)?\("(\w+)"/g)].map(([, isAsync, member]) => [member, isAsync ? later : nothing]);
    const classes = [...text.matchAll(/\bClass(?:<\w+>)?\("?(\w+)/g)].map(([, member]) => [member, class extends Emitter {}]);
    // The doubled brackets are needed, as flatMap removes one layer and the pair of name and
    // module must survive.
    return [[name, Object.assign(new Emitter(), Object.fromEntries([...functions, ...classes]))]];
  });
}

// A release needs all settings.
const settings: Record<string, string> = app.extra?.settings;
// Changes the config object itself, so the app sees the new values through the manifest assigned
// below.
for (const [name, value] of Object.entries(settings)) if (/^\/|^$/.test(value)) settings[name] = 'https://backend.example';

/**
 * Where both lists know a module, the later entry wins, so the one that checks its arguments
 * replaces the one that accepts everything.
 */
const native = Object.fromEntries([...olderModules(), ...specifiedModules()]);
const expo = Object.fromEntries(expoModules());
Object.assign(expo.ExponentConstants, { manifest: app });

/** On the first screen of whoever opens the app for the first time. */
const FIRST_WORDS = 'Get Started';
let isShown = false;
const fabric: Record<string, Work> = {
  createNode(_tag, _name, _root, { text }: { text?: string }) {
    // Once true it stays true, even if the screen changes later. The text has to match as a whole,
    // so a node that holds more than these words doesn't count.
    isShown ||= text === FIRST_WORDS;
    return {};
  },
};

// Of what Node has, only the language itself stays, as far as the phones' engine knows it.
const language = runInNewContext('Object.getOwnPropertyNames(globalThis)');
const lacking = ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'FinalizationRegistry'];
const foreign = Object.getOwnPropertyNames(globalThis).filter((name) => !language.includes(name) || lacking.includes(name));
// Unlike `delete`, this returns false instead of throwing for a property that can't be removed.
// Imports and the functions saved at the top keep working.
for (const name of foreign) Reflect.deleteProperty(globalThis, name);

// Has to follow the deletion, which would take the new `setTimeout` away again.
Object.assign(globalThis, {
  HermesInternal: { hasPromise: () => true },
  TextEncoder: class {},
  setTimeout: (work: Work, ms: number) => wait(guarded(work), ms),
  clearTimeout: nothing,
  setInterval: nothing,
  requestAnimationFrame: (work: Work) => wait(guarded(work), 16),
  nativeLoggingHook: nothing,
  nativeModuleProxy: having((name) => native[name] ?? null),
  nativeFabricUIManager: having((name) => fabric[name] ?? (name.startsWith('unstable') ? () => 16 : () => ({}))),
  expo: {
    EventEmitter: Emitter,
    SharedObject: Emitter,
    SharedRef: Emitter,
    NativeModule: Emitter,
    modules: expo,
    getViewConfig: (name: string) => expo[name] && { validAttributes: {}, directEventTypes: {} },
  },
  RN$Bridgeless: true,
  RN$registerCallableModule: nothing,
  RN$handleException: (error: unknown) => {
    fail(error);
    return true;
  },
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: nothing,
  __nativeComponentRegistry__hasComponent: () => true,
});

const code = readFileSync(script, 'utf8');
/**
 * Runs text among the globals set up above and records what it throws. The timeout stops only
 * synchronous code that never returns, not work left to timers or promises.
 */
const run = (text: string) => guarded(() => runInThisContext(text, { filename: 'main.jsbundle', timeout: 60_000 }))();
run(code);
run("RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1)");

const end = clock.now() + 20_000;
// Looks every 50 milliseconds, so that the app's timers and promises get their turn in between. It
// stops at the first screen, the first fault or after 20 seconds.
(function look() {
  if (!isShown && faults.size === 0 && clock.now() < end) return wait(look, 50);
  // Its module asks for itself while it loads.
  run('structuredClone');
  // Counts the module definitions that begin a line and requires each by its index: three
  // definitions give 0, 1 and 2. This relies on ids that run from 0 without gaps. Each call is
  // guarded, so one broken module doesn't hide the next.
  if (isShown) for (const id of code.match(/^__d\(/gm)!.keys()) run(`__r(${id})`);
  else faults.add(`The first screen never came: nothing on it says “${FIRST_WORDS}”.`);
  log([...faults].join('\n\n'));
  // Ends the process at once, as timers that the app has started could keep it alive.
  exit(faults.size > 0 ? 1 : 0);
})();
