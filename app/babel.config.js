/**
 * Phones run animations on a thread of their own and need their code there as text. A browser does
 * not: for the web it is left out.
 */
const webWorklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
];

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isWeb ? [webWorklets] : [],
  };
};
