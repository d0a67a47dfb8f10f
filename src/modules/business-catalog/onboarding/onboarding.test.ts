import type { MyBusinessCatalog } from '#/modules/business-catalog/records/catalog-schemas';

import { buildSections, chosenCategories, isLocked, reorderChosen } from './category-choices';
import { LocalOnboardingStorage } from './local-onboarding-storage';
import { nextStepAfter, onboardingProgress, shouldShowDone, shouldShowWelcome } from './onboarding-progress';
import { SaveOnboardingStateUseCase } from './save-onboarding-state-use-case';

const named = (name: string, en = name) => ({ id: name, name, translations: { en } });
const choices = {
  selectedIds: ['Uñas', 'Cejas'],
  tags: [named('Belleza', 'Looks'), named('Barbería', 'Barber'), named('Vacía')],
  categories: [
    { ...named('Uñas', 'Nails'), tagIds: ['Belleza'], serviceCount: 0 },
    { ...named('Cejas', 'Brows'), tagIds: ['Belleza', 'Barbería'], serviceCount: 2 },
    { ...named('Barba', 'Beard'), tagIds: ['Barbería'], serviceCount: 1 },
  ],
};

test.each([
  ['', 'es', ['Barbería: Barba Cejas', 'Belleza: Cejas Uñas']],
  [' UNAS ', 'es', ['Belleza: Uñas']],
  ['br', 'en', ['Barbería: Cejas', 'Belleza: Cejas']],
  ['belleza', 'es', []],
])('"%s" finds categories under each of their tags, in the language %s', (query, language, sections) => {
  const found = buildSections(choices, query, language);
  expect(
    found.map(({ tag, categories }) => `${tag.name}: ${categories.map(({ name }) => name).join(' ')}`),
  ).toEqual(sections);
});

test('a chosen category with services stays', () => {
  expect(choices.categories.filter((category) => isLocked(choices, category))).toEqual([
    choices.categories[1],
  ]);
});

test('what businesses of this kind may no longer offer keeps its place when the others are moved', () => {
  const selectedIds = ['Uñas', 'Masajes', 'Cejas'];
  expect(chosenCategories({ ...choices, selectedIds }).map(({ id }) => id)).toEqual(['Uñas', 'Cejas']);
  expect(reorderChosen(selectedIds, ['Cejas', 'Uñas'])).toEqual(['Cejas', 'Masajes', 'Uñas']);
});

test('the first open step comes next, and a business that is complete is told so once', () => {
  const catalog = (services: object[]) =>
    ({ categories: [{}], services, artistCount: 2 }) as unknown as MyBusinessCatalog;
  const profile = { profilePhotoBlobId: '1', description: 'Hair' };
  const open = onboardingProgress(catalog([]), profile);
  expect(open).toMatchObject({ done: 3, total: 4, next: 'services', complete: false });
  expect(onboardingProgress(catalog([{}]), { ...profile, description: ' ' }).next).toBe('profile');
  const complete = onboardingProgress(catalog([{}]), profile);
  expect([nextStepAfter('artists'), nextStepAfter('profile')]).toEqual(['profile', null]);

  const unseen = { welcomeSeen: false, doneSeen: false };
  const welcomed = { ...unseen, welcomeSeen: true };
  expect([shouldShowWelcome(open, unseen), shouldShowWelcome(open, welcomed)]).toEqual([true, false]);
  expect([shouldShowDone(complete, unseen), shouldShowDone(complete, welcomed)]).toEqual([false, true]);
});

test('what was seen stays seen, and damaged marks count as unseen', async () => {
  const stored = new Map([['quorvane.onboarding.salon', '{"welcomeSeen":"true"}']]);
  const storage = new LocalOnboardingStorage({
    getItem: async (key) => stored.get(key) ?? null,
    setItem: async (key, value) => void stored.set(key, value),
    removeItem: async (key) => void stored.delete(key),
  });
  const save = new SaveOnboardingStateUseCase(storage);
  expect(await storage.get('salon')).toEqual({ welcomeSeen: false, doneSeen: false });
  await save.execute('salon', { welcomeSeen: true });
  await save.execute('salon', { welcomeSeen: false, doneSeen: true });
  expect(stored.get('quorvane.onboarding.salon')).toBe('{"welcomeSeen":true,"doneSeen":true}');
  stored.set('quorvane.onboarding.salon', 'no JSON');
  expect(await storage.get('salon')).toEqual({ welcomeSeen: false, doneSeen: false });
});
