const { readdirSync } = require('node:fs');
const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const { version } = require('./package.json');
const settings = require('./settings.json');

const escape = (path) => path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const config = getDefaultConfig(__dirname);

// The stand-in backend and the journeys are never part of an app build.
const outside = new RegExp(`^${escape(__dirname)}/(sandbox|e2e|android|ios|build|dist)/.*`);
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], outside);
// Modules load when they are first used, so that start-up evaluates only what the first screen needs. Home's come together,
// while the MPIN is typed (navigation/RouteRoutes.tsx): each that is still missing when it opens would keep people waiting.
const together = ['src/screens/dashboard', 'src/screens/home', 'node_modules/@react-navigation/bottom-tabs/lib'];
const files = together.flatMap((folder) => readdirSync(join(__dirname, folder), { recursive: true }).map((file) => join(__dirname, folder, file)));
const blockList = Object.fromEntries([...files, join(__dirname, 'src/navigation/HomeStack.ts')].map((file) => [file, true]));
// In development all load at once: the error overlay takes its styles along when it is set up.
config.transformer.getTransformOptions = async (_entries, { dev }) => ({ transform: { inlineRequires: !dev && { blockList } } });

// The web bundle holds the settings: without them in the cache's key, a changed .env or port would go unseen.
config.cacheVersion = JSON.stringify([version, ...Object.entries(settings).map(([name, value]) => process.env[name] || value)]);

// Forms bring their own texts: the validator's fifty languages would weigh more than the screens.
const isLocales = (name, origin) => /zod[/\\]v4[/\\]/.test(origin) && name.endsWith('/locales/index.js');
const resolve = (context, name, platform) =>
  isLocales(name, context.originModulePath) ? { type: 'empty' } : context.resolveRequest(context, name, platform);
config.resolver.resolveRequest = resolve;

module.exports = config;
