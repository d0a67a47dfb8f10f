import Ionicons from '@expo/vector-icons/Ionicons';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { HttpError } from '#/core/http/http-error';
import { InvalidTranslationError } from '#/core/texts/translated-text';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { LanguageRows } from './language-rows';
import { languageStates } from './language-status';
import { TextTranslationForm } from './text-translation-form';
import { translationErrorKey } from './translation-error-key';

beforeAll(() => Ionicons.loadFont());

test('a text is outdated in a language when it was translated before its last change', () => {
  const translations = {
    es: { updatedAt: '2026-03-01T10:00:00Z' },
    en: { updatedAt: '2026-03-02T10:00:00Z' },
    fr: { updatedAt: '2026-03-02T11:59:59+02:00' },
  };
  const statuses = (textChangedAt: string) =>
    languageStates(['es', 'en', 'fr', 'pt'], 'es', translations, textChangedAt).map(({ status }) => status);
  expect(statuses('2026-03-02T10:00:00Z')).toEqual(['base', 'translated', 'outdated', 'missing']);
  expect(statuses('')).toEqual(['base', 'translated', 'translated', 'missing']);
});

test('each language but the one that the text is written in can be opened', () => {
  const onOpen = jest.fn();
  const codes = ['es', 'en', 'pt'];
  render(<LanguageRows rows={languageStates(codes, 'es', {}, '')} onOpen={onOpen} testID="languages" />);
  for (const code of codes) fireEvent.press(screen.getByTestId(`languages-${code}`));
  expect(onOpen.mock.calls).toEqual([['en'], ['pt']]);
  screen.getByText('English');
});

test('a translation needs a name, may begin with the text as it is written, and tells whoever closed it that it failed', async () => {
  const onSave = jest.fn(async () => {});
  const { unmount } = render(
    <TextTranslationForm
      language="en"
      baseLanguage="es"
      base={{ name: 'Corte', description: '' }}
      initial={{ name: ' ', description: 'With a wash' }}
      nameMax={200}
      descriptionMax={1000}
      saving={false}
      error={null}
      onSave={onSave}
      onBack={() => {}}
    />,
  );
  const save = () => fireEvent.press(screen.getByTestId('translation-save'));
  save();
  screen.getByText('Escribe el nombre en este idioma.');
  expect(onSave).not.toHaveBeenCalled();

  fireEvent.press(screen.getByTestId('translation-copy'));
  save();
  fireEvent.changeText(screen.getByTestId('translation-name'), ' Cut ');
  save();
  expect(onSave.mock.calls.flat()).toEqual([
    { name: 'Corte', description: '' },
    { name: ' Cut ', description: '' },
  ]);

  onSave.mockRejectedValueOnce(new HttpError(500, null, ''));
  save();
  unmount();
  await act(async () => {});
  expect(useAlertQueue.getState()).toMatchObject([
    { title: 'No se pudo guardar la traducción. Inténtalo de nuevo.' },
  ]);
});

test.each([
  ['quorvane.translations.error-language', new HttpError(400, 'LANGUAGE_NOT_TRANSLATABLE', '')],
  ['quorvane.translations.error-save', new HttpError(500, null, '')],
  ['quorvane.business.artist.error-service-gone', new InvalidTranslationError()],
  ['quorvane.clients.needs-network', new TypeError('Failed to fetch')],
])('a failed save can be told as %s', (key, error) => expect(translationErrorKey(error)).toBe(key));
