import { clientModeEntry } from './client-mode-entry';

test.each([
  ['waiting', '/cita/42', {}],
  ['client', '/', {}],
  ['client', '/cita/42', { accountsKnown: true }],
  ['ask', '/cita/42', { accountsKnown: true, hasCompanySession: true, arrivedInCompanyMode: true }],
  ['enter-company', '/', { accountsKnown: true, hasCompanySession: true, arrivedInCompanyMode: true }],
  ['enter-company', '/citas', { accountsKnown: true, hasCompanySession: true }],
  [
    'enter-company',
    '/cita/42',
    { accountsKnown: true, hasCompanySession: true, arrivedInCompanyMode: true, choseToStay: true },
  ],
])('%s at %s when %j', (entry, pathname, inputs) => {
  const none = {
    accountsKnown: false,
    hasCompanySession: false,
    arrivedInCompanyMode: false,
    choseToStay: false,
  };
  expect(clientModeEntry({ ...none, ...inputs, pathname })).toBe(entry);
});
