import { pickLanguage } from './language';

test.each([
  ['en', 'fr-CA', 'en'],
  ['de', 'fr-CA', 'fr'],
  [null, 'EN_us', 'en'],
  [null, 'pt_BR', 'es'],
  [null, '', 'es'],
  [null, null, 'es'],
])('%s saved on a device in %s gives %s', (saved, locale, language) => {
  expect(pickLanguage(saved, locale)).toBe(language);
});
