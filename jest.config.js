// Tests talk to real servers with Node's own fetch; the app's needs the native side of a phone.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  // A busy machine takes its time.
  testTimeout: 30_000,
  roots: ['<rootDir>/src', '<rootDir>/demo'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  moduleNameMapper: {
    '^#/platform/database$': '<rootDir>/src/platform/database.node.ts',
    '^#/(.*)$': '<rootDir>/src/$1',
  },
};
