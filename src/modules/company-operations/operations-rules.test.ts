import type { CompanyOperations } from './company-operations';
import {
  operationsChanges,
  setMultiLanguage,
  toggleLanguage,
  validateOperations,
  withReminderHour,
} from './operations-rules';

const operations: CompanyOperations = {
  defaultCommissionEnabled: true,
  defaultCommissionPercentage: 40,
  supportedLanguages: ['es', 'en'],
  defaultLanguage: 'es',
  toleranceHours: 1.5,
  latitude: -90,
  longitude: 180,
  reminderSendHour: 10,
  confirmationCutoffHour: 21,
  waitlistOfferIntervalMinutes: 3,
};

test.each<[Partial<CompanyOperations>, string[]]>([
  [{}, []],
  [{ waitlistOfferIntervalMinutes: 2, latitude: null, longitude: null, toleranceHours: null }, []],
  [{ waitlistOfferIntervalMinutes: 10, supportedLanguages: [], defaultLanguage: 'xx' }, []],
  [{ defaultCommissionEnabled: false, defaultCommissionPercentage: 400 }, []],
  [{ waitlistOfferIntervalMinutes: 1 }, ['waitlist-interval']],
  [{ waitlistOfferIntervalMinutes: 11 }, ['waitlist-interval']],
  [{ waitlistOfferIntervalMinutes: 2.5 }, ['waitlist-interval']],
  [{ reminderSendHour: 23 }, ['cutoff-hour']],
  [{ reminderSendHour: 21 }, ['cutoff-hour']],
  [{ reminderSendHour: 9.5 }, ['reminder-hour']],
  [{ longitude: null }, ['location']],
  [{ latitude: 90.1 }, ['location']],
  [
    { toleranceHours: -0.5, defaultLanguage: 'fr', defaultCommissionPercentage: null },
    ['commission-percentage', 'default-language', 'tolerance'],
  ],
])('%j has the problems %j', (changes, problems) => {
  expect(validateOperations({ ...operations, ...changes })).toEqual(problems);
});

test('a company has at least one language, and its own is among them', () => {
  const inEnglish = { supportedLanguages: ['en'], defaultLanguage: 'en' };
  expect(toggleLanguage(inEnglish, 'es')).toEqual({
    supportedLanguages: ['es', 'en'],
    defaultLanguage: 'en',
  });
  expect(toggleLanguage(inEnglish, 'en')).toEqual(inEnglish);
  const inTwo = { supportedLanguages: ['es', 'fr'], defaultLanguage: 'es' };
  expect(toggleLanguage(inTwo, 'es')).toEqual({ supportedLanguages: ['fr'], defaultLanguage: 'fr' });
  const inOne = { supportedLanguages: [], defaultLanguage: 'fr' };
  expect(setMultiLanguage(inOne, true)).toEqual({ supportedLanguages: ['fr'], defaultLanguage: 'fr' });
  expect(setMultiLanguage(inTwo, false)).toEqual({ supportedLanguages: [], defaultLanguage: 'es' });
});

test('the last notice of the day moves only when it has to', () => {
  expect(withReminderHour(operations, 22).confirmationCutoffHour).toBe(23);
  expect(withReminderHour(operations, 12).confirmationCutoffHour).toBe(21);
});

test('what belongs together is changed together', () => {
  expect(operationsChanges(operations, { ...operations, supportedLanguages: ['es', 'en'] })).toEqual({});
  expect(
    operationsChanges(operations, { ...operations, confirmationCutoffHour: 20, toleranceHours: null }),
  ).toEqual({ toleranceHours: null, reminderSendHour: 10, confirmationCutoffHour: 20 });
});
