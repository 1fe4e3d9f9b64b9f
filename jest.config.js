// Days must not slip where the clock runs ahead of Greenwich.
process.env.TZ = 'Asia/Manila';

const preset = require('jest-expo/jest-preset');

// Packages that ship as modules only.
const modules = ['apollo-upload-client', 'extract-files', 'is-plain-obj'];

module.exports = {
  preset: 'jest-expo',
  // The app's own timers would run on for minutes.
  forceExit: true,
  // The first test of a fresh clone also waits for its modules to be translated.
  testTimeout: 60_000,
  resolver: 'react-native-worklets/jest/resolver.js',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest.setup.js'],
  transform: { ...preset.transform, '\\.mjs$': 'babel-jest' },
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) => pattern.replace('(?!', `(?!${modules.join('|')}|`)),
};
