const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const { transform } = await getTransformOptions(...given);
  // A module runs when it is first used, so that a start runs only what the first screen needs.
  return { transform: { ...transform, inlineRequires: true } };
};
module.exports = config;
