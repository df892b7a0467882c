/**
 * Phones run animations on a thread of their own and need their code there as text. A browser does
 * not: for the web it is left out.
 */
const webWorklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
];

/** The icon set brings every icon in six weights; these are never drawn. */
const unusedWeights = new Set(['thin', 'light']);
const isIconDrawing = (file) => /phosphor-react-native.src.defs/.test(file);
const withoutUnusedWeights = {
  visitor: {
    ArrayExpression(path) {
      const [weight] = path.node.elements;
      if (weight?.type === 'StringLiteral' && unusedWeights.has(weight.value)) path.remove();
    },
  },
};

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isWeb ? [webWorklets] : [],
    overrides: [{ test: isIconDrawing, plugins: [withoutUnusedWeights] }],
  };
};
