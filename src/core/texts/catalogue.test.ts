import { bundledSnapshot } from './bundled-snapshot';

const placeholders = (text: string) => [...new Set(text.match(/\{\w+\}/g))].sort();

test('every text is there in three languages, with the same placeholders', () => {
  const entries = Object.entries(bundledSnapshot().dictionary);
  const faulty = entries.filter(([, { defaultValue, translations }]) => {
    const texts = [defaultValue, translations.en, translations.fr];
    const wanted = String(placeholders(defaultValue));
    return texts.some((text) => !text?.trim() || String(placeholders(text)) !== wanted);
  });
  expect(entries.length).toBeGreaterThan(0);
  expect(faulty.map(([key]) => key)).toEqual([]);
});
