const { resolve } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The packages are those of the app, in the top folder.
const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(__dirname, '../..')];
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...given) => {
  const { transform } = await getTransformOptions(...given);
  return { transform: { ...transform, inlineRequires: true } };
};
module.exports = config;
