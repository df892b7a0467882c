module.exports = {
  // Phones run animations on a thread of their own and need their code there as text.
  presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
};
