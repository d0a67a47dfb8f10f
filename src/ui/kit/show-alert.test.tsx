import { act, render } from '@testing-library/react-native';
import { Alert, type AlertButton } from 'react-native';

import { AlertHost } from './alert-host';
import { clearAlerts, showAlert, useAlertQueue } from './show-alert';

const systemAlert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
/** What the system was last asked to show. */
function shown() {
  const [title, , buttons, options] = systemAlert.mock.lastCall!;
  const press = (text: string) =>
    act(() => buttons!.find((button: AlertButton) => button.text === text)!.onPress!());
  return { title, buttons: buttons!.map(({ text }) => text), press, options: options! };
}

beforeEach(() => {
  systemAlert.mockClear();
  useAlertQueue.setState([], true);
  render(<AlertHost />);
});

test('alerts wait for each other, and each is answered once', () => {
  const answers: string[] = [];
  act(() => {
    showAlert({
      title: 'Cancel the visit?',
      buttons: [
        { text: 'Yes', style: 'destructive', onPress: () => answers.push('yes') },
        { text: 'No', style: 'cancel', onPress: () => answers.push('no') },
      ],
    });
    showAlert({ title: 'Not saved' });
  });
  expect(systemAlert).toHaveBeenCalledTimes(1);
  const first = shown();
  expect(first).toMatchObject({ title: 'Cancel the visit?', buttons: ['No', 'Yes'] });

  first.press('Yes');
  act(() => first.options.onDismiss!());
  expect(answers).toEqual(['yes']);
  expect(shown()).toMatchObject({ title: 'Not saved', buttons: ['Cerrar'] });
});

test('dismissing means the cancel button, unless the alert asks for an answer', () => {
  const stay = jest.fn();
  const buttons = [{ text: 'Stay', style: 'cancel', onPress: stay } as const, { text: 'Switch' }];
  act(() => showAlert({ title: 'Leave?', buttons }));
  expect(shown().options.cancelable).toBe(true);
  act(() => shown().options.onDismiss!());
  expect(stay).toHaveBeenCalledTimes(1);

  act(() => showAlert({ title: 'Which account?', buttons, mustAnswer: true }));
  expect(shown().options.cancelable).toBe(false);
  const { onDismiss } = shown().options;
  systemAlert.mockClear();
  onDismiss!();
  expect(shown().title).toBe('Which account?');

  systemAlert.mockClear();
  act(clearAlerts);
  onDismiss!();
  expect(systemAlert).not.toHaveBeenCalled();
});
