import Ionicons from '@expo/vector-icons/Ionicons';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { DateField } from './date-field';

beforeAll(() => Ionicons.loadFont());

const WINDOW = {
  frame: { x: 0, y: 0, width: 375, height: 667 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const show = (field: ReactNode) =>
  render(<SafeAreaProvider initialMetrics={WINDOW}>{field}</SafeAreaProvider>);
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));

test('a day is chosen within the bounds, by the month and by the year', () => {
  const chosen: string[] = [];
  show(
    <DateField
      label="Desde"
      value="2026-03-20"
      min="2026-03-15"
      max="2027-04-10"
      today="2026-03-10"
      onChange={(date) => void chosen.push(date)}
    />,
  );
  press('Desde: 20 mar 2026');
  fireEvent.press(screen.getByTestId('date-2026-03-14'));
  fireEvent.press(screen.getByText('Hoy'));
  // February is over before the first day that can be chosen.
  press('Anterior');
  expect(chosen).toEqual([]);

  press('Elegir mes y año');
  fireEvent.press(screen.getByText('Feb'));
  press('Siguiente');
  fireEvent.press(screen.getByText('May'));
  fireEvent.press(screen.getByText('Abr'));
  press('Siguiente');
  fireEvent.press(screen.getByTestId('date-2027-04-10'));
  expect(chosen).toEqual(['2027-04-10']);
  expect(screen.queryByText('Abril de 2027')).toBeNull();
});

test('a missing date is told as such, and today can be chosen', () => {
  const onChange = jest.fn();
  show(<DateField label="Hasta" value={null} today="2028-02-29" onChange={onChange} />);
  press('Hasta: —');
  fireEvent.press(screen.getByText('Hoy'));
  expect(onChange).toHaveBeenCalledWith('2028-02-29');
});

test('a screen reader closes the calendar, which lies over the middle of what it presses', () => {
  const onChange = jest.fn();
  show(<DateField label="Hasta" value={null} today="2028-02-29" onChange={onChange} />);
  press('Hasta: —');
  fireEvent(screen.getByLabelText('Cerrar el calendario'), 'accessibilityTap');
  expect(screen.queryByText('Febrero de 2028')).toBeNull();
  expect(onChange).not.toHaveBeenCalled();
});
