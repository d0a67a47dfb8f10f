import { bundledSnapshot } from './bundled-snapshot';
import { BASE_LANGUAGE, SUPPORTED_LANGUAGES } from './language';

const placeholders = (text: string) => [...new Set(text.match(/\{\w+\}/g))].sort();

test('every text is there in all languages, with the same placeholders', () => {
  const entries = Object.entries(bundledSnapshot().dictionary);
  const faulty = entries.filter(([, { defaultValue, translations }]) => {
    const texts = SUPPORTED_LANGUAGES.map((language) =>
      language === BASE_LANGUAGE ? defaultValue : translations[language],
    );
    const wanted = String(placeholders(defaultValue));
    return texts.some((text) => !text?.trim() || String(placeholders(text)) !== wanted);
  });
  expect(entries.length).toBeGreaterThan(0);
  expect(faulty.map(([key]) => key)).toEqual([]);
});
