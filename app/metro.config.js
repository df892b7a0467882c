const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const { transform } = await getTransformOptions(...given);
  // A module runs when it is first used, so that a start runs only what the first screen needs.
  return { transform: { ...transform, inlineRequires: true } };
};

// Persian letters stay as they are: written out as codes, each would take three times the room.
config.transformer.minifierConfig.output.ascii_only = false;

// The build's settings are written into the modules, so that those of another build don't fit.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = `${config.cacheVersion}${JSON.stringify(settings.sort())}`;

module.exports = config;
