import { applyDelta, translate } from './dictionary';
import type { Language } from './language';

const dictionary = {
  km: { defaultValue: '{km} km', translations: { es: 'nunca', en: '{km} km away, {km}!' } },
  name: { defaultValue: 'Hola {name}', translations: {} },
};

test.each<[string, Language, Record<string, string | number> | undefined, string]>([
  ['km', 'es', { km: 5 }, '5 km'],
  ['km', 'es', undefined, '{km} km'],
  ['km', 'es', { other: 1 }, '{km} km'],
  ['km', 'en', { km: 1234.5 }, '1234.5 km away, 1234.5!'],
  ['km', 'fr', { km: 5 }, '5 km'],
  ['name', 'en', { name: '{km} $& $1', km: 3 }, 'Hola {km} $& $1'],
  ['quorvane.unknown.{km}', 'en', { km: 5 }, 'quorvane.unknown.{km}'],
])('%s in %s with %j reads «%s»', (key, language, params, text) => {
  expect(translate(dictionary, key, language, params)).toBe(text);
});

test('one of something is said in the singular where there is a text for it', () => {
  const days = { defaultValue: '{n} días', translations: {} };
  const counted = { days, 'days-one': { defaultValue: '1 día', translations: {} }, turns: days };
  const texts = [1, 2].flatMap((n) => ['days', 'turns'].map((key) => translate(counted, key, 'es', { n })));
  expect(texts).toEqual(['1 día', '1 días', '2 días', '2 días']);
});

test('no line of a French text ends before its punctuation', () => {
  const text = 'Qui ? « {name} » : 5 %';
  const who = { defaultValue: text, translations: { en: text, fr: text } };
  const texts = (['es', 'en', 'fr'] as const).map((one) => translate({ who }, 'who', one, { name: 'a ! b' }));
  const plain = 'Qui ? « a ! b » : 5 %';
  expect(texts).toEqual([plain, plain, 'Qui_? «_a ! b_»_: 5_%'.replaceAll('_', '\u00a0')]);
});

test('a delta makes a new dictionary, and a removal wins over a change', () => {
  const changed = { km: dictionary.name, fresh: dictionary.km, gone: dictionary.km };
  expect(applyDelta(dictionary, changed, ['name', 'gone'])).toEqual({
    km: dictionary.name,
    fresh: dictionary.km,
  });
  expect(Object.keys(dictionary)).toEqual(['km', 'name']);
});
