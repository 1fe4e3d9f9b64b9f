const { getDefaultConfig } = require('expo/metro-config');

const { version } = require('./package.json');
const settings = require('./settings.json');

const escape = (path) => path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const config = getDefaultConfig(__dirname);

// The stand-in backend and the journeys are never part of an app build.
const outside = new RegExp(`^${escape(__dirname)}/(sandbox|e2e|android|ios|build|dist)/.*`);
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], outside);
// Modules load when they are first used, so that start-up evaluates only what the first screen needs. In development
// they load at once: the error overlay takes its styles along when it is set up.
config.transformer.getTransformOptions = async (_entries, { dev }) => ({ transform: { inlineRequires: !dev } });

// The web bundle holds the settings: without them in the cache's key, a changed .env or port would go unseen.
config.cacheVersion = JSON.stringify([version, ...Object.entries(settings).map(([name, value]) => process.env[name] || value)]);

// Forms bring their own texts: the validator's fifty languages would weigh more than the screens.
const isLocales = (name, origin) => /zod[/\\]v4[/\\]/.test(origin) && name.endsWith('/locales/index.js');
const resolve = (context, name, platform) =>
  isLocales(name, context.originModulePath) ? { type: 'empty' } : context.resolveRequest(context, name, platform);
config.resolver.resolveRequest = resolve;

module.exports = config;
