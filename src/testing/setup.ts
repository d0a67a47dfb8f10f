import { forgetDatabases } from '#/platform/database.node';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// What animations run on needs a phone.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

// Where a field lies is known to a screen alone.
jest.mock('#/ui/kit/focus-field', () => ({ focusField() {} }));

// Nobody hears these reports, and the phone's package keeps a timer that the run would wait for.
jest.mock('#/platform/crash-reports', () => ({ startCrashReports() {}, reportError() {} }));

// Each test file has its own database in memory.
afterAll(forgetDatabases);
