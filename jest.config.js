/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/demo'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  moduleNameMapper: {
    '^#/platform/database$': '<rootDir>/src/platform/database.node.ts',
    '^#/(.*)$': '<rootDir>/src/$1',
  },
};
