import 'react-native-gesture-handler/jestSetup';

import Ionicons from '@expo/vector-icons/Ionicons';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';

import { NewClientSheet } from './new-client-sheet';

let mockIsFocused = true;
jest.mock('expo-router', () => ({ useIsFocused: () => mockIsFocused }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

beforeAll(() => Ionicons.loadFont());

test.each([
  { name: 'open', steps: ['Max'], created: ['zoe'], keeps: '' },
  { name: 'closed', steps: ['close', 'open'], created: [], keeps: '' },
  { name: 'left for another screen', steps: ['leave', 'open'], created: [], keeps: '' },
  { name: 'closed, and somebody else typed', steps: ['close', 'open', 'Max'], created: [], keeps: 'Max' },
])('a client is entered while the sheet is $name', async ({ steps, created, keeps }) => {
  let answer = (_clientId: string) => {};
  const { wrapper } = withContainer({
    syncClientsUseCase: { execute: async () => [] },
    addClientUseCase: { execute: () => new Promise((resolve) => (answer = resolve)) },
  });
  const onCreated = jest.fn();
  const sheet = (visible: boolean) => (
    <NewClientSheet companyId="salon" visible={visible} onClose={() => {}} onCreated={onCreated} />
  );
  const field = () => screen.getByTestId('client-new-name');
  render(sheet(true), { wrapper });
  fireEvent.changeText(field(), 'Zoe');
  fireEvent.press(screen.getByTestId('client-new-save'));
  await waitFor(() => expect(screen.getByTestId('client-new-cancel')).toBeDisabled());

  for (const step of steps) {
    if (step === 'close') fireEvent.press(screen.getByTestId('client-new-close'));
    mockIsFocused = step !== 'leave';
    if (['close', 'leave', 'open'].includes(step)) screen.rerender(sheet(step !== 'close'));
    else fireEvent.changeText(field(), step);
  }
  act(() => answer('zoe'));
  await waitFor(() => expect(screen.getByTestId('client-new-cancel')).toBeEnabled());
  expect(onCreated.mock.calls.flat()).toEqual(created);
  expect(field().props.value).toBe(keeps);
});
