/**
 * Splits the tests into two Jest projects by file ending: `.test.ts` runs in plain Node,
 * `.test.tsx` under the Expo Android preset. Both run `jest.engine.js` first and share this alias,
 * by which `@/core/x` becomes `<rootDir>/core/x`.
 */
const alias = { '^@/(.*)$': '<rootDir>/$1' };
const setupFiles = ['<rootDir>/jest.engine.js'];
/**
 * Babel presets can read the caller, so the pure tests are compiled as for Metro on Android.
 */
const fromTypeScript = ['babel-jest', { caller: { name: 'metro', platform: 'android' } }];

module.exports = {
  projects: [
    {
      displayName: 'pure',
      rootDir: __dirname,
      testMatch: ['<rootDir>/**/*.test.ts'],
      testEnvironment: 'node',
      setupFiles,
      moduleNameMapper: alias,
      transform: { '\\.[jt]sx?$': fromTypeScript },
      transformIgnorePatterns: [
        '/node_modules/(?!(date-fns-jalali|@date-fns|@noble|domain|expo/virtual))',
      ],
    },
    {
      displayName: 'ui',
      rootDir: __dirname,
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/**/*.test.tsx'],
      moduleNameMapper: alias,
      resolver: 'react-native-worklets/jest/resolver.js',
      setupFiles,
      setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
      transformIgnorePatterns: [
        '/node_modules/(?!(react-native|@react-native|expo|@expo|standard-navigation|date-fns-jalali|@date-fns|@noble|domain))',
        '/node_modules/react-native-reanimated/plugin/',
        '/node_modules/@react-native/babel-preset/',
      ],
    },
  ],
};
