import Ionicons from '@expo/vector-icons/Ionicons';
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { AlertPreference } from '#/modules/alert-preferences';
import { withContainer } from '#/testing/with-container';

import { AlertPreferencesPanel } from './alert-preferences-panel';

beforeAll(() => Ionicons.loadFont());

const change = jest.fn();
const show = (alerts: AlertPreference[]) =>
  render(<AlertPreferencesPanel audience="client" scope="client" />, {
    wrapper: withContainer({
      getLocalClientAlertPreferencesUseCase: { execute: async () => null },
      syncClientAlertPreferencesUseCase: { execute: async () => alerts },
      changeClientAlertPreferenceUseCase: { execute: change },
    }).wrapper,
  });

test('what can’t be switched is shown all the same', async () => {
  const texts = { name: 'New sign-in', description: '', category: 'from-a-newer-server' };
  const state = { canDisable: false, enabled: true };
  const channels = [
    { channel: 'push', availability: 'always', enabled: true },
    { channel: 'whatsapp', availability: 'toggleable', enabled: true },
  ] as const;
  show([{ id: 'a', code: 'new-sign-in', ...texts, ...state, channels: [...channels] }]);
  fireEvent.press(await screen.findByTestId('alert-channel-new-sign-in-push'));
  expect(change).not.toHaveBeenCalled();
  expect(screen.getAllByRole('switch')).toHaveLength(1);
  expect(screen.getByRole('heading', { name: 'Otros avisos' })).toBeTruthy();
});

test('no alerts at all are no failure', async () => {
  show([]);
  expect(await screen.findByTestId('alerts-empty')).toBeTruthy();
});
