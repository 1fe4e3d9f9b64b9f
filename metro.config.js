const { getDefaultConfig } = require('expo/metro-config');

const escape = (path) => path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const config = getDefaultConfig(__dirname);

// The stand-in backend and the journeys are never part of an app build.
const outside = new RegExp(`^${escape(__dirname)}/(sandbox|e2e|android|ios|build|dist)/.*`);
config.resolver.blockList = [].concat(config.resolver.blockList ?? [], outside);
// Modules load when they are first used, so that start-up evaluates only what the first screen needs.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;
