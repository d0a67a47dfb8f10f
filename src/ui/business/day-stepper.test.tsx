import Ionicons from '@expo/vector-icons/Ionicons';
import { fireEvent, render, screen } from '@testing-library/react-native';

import { DayStepper } from './day-stepper';

beforeAll(() => Ionicons.loadFont());

test.each([
  ['2024-03-01', '2024-02-29', '2024-03-02'],
  ['2024-02-29', null, '2024-03-01'],
  ['2024-03-31', '2024-03-30', null],
  ['2024-04-02', '2024-04-01', null],
])('from %s it goes back to %s and on to %s', (value, previous, next) => {
  const steps: string[] = [];
  const onChange = (date: string) => void steps.push(date);
  render(<DayStepper value={value} onChange={onChange} min="2024-02-29" max="2024-03-31" testID="day" />);
  fireEvent.press(screen.getByTestId('day-prev'));
  fireEvent.press(screen.getByTestId('day-next'));
  expect(steps).toEqual([previous, next].filter(Boolean));
});
