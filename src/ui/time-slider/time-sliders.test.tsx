import 'react-native-gesture-handler/jestSetup';

import { fireEvent, render, screen } from '@testing-library/react-native';

import { TimeRangeSlider } from './time-range-slider';
import { TimeSlider } from './time-slider';

const BAR = { min: 540, max: 1020, step: 15, blocked: [{ from: 600, to: 660 }], latestStart: 1020 };

function act(testID: string, actionName: string) {
  fireEvent(screen.getByTestId(testID), 'accessibilityAction', { nativeEvent: { actionName } });
}

test('a screen reader says the times and moves either end', () => {
  const onChange = jest.fn();
  render(
    <TimeRangeSlider
      bar={BAR}
      start={600}
      end={720}
      onChange={onChange}
      blocked={false}
      accessibilityLabel="Hours"
      startLabel="From"
      endLabel="To"
      testID="hours"
    />,
  );
  const slider = screen.getByLabelText('Hours');
  expect(slider).toHaveAccessibilityValue({ text: '10:00 – 12:00' });
  expect(slider.props.accessibilityActions).toContainEqual({ name: 'startEarlier', label: 'From −15' });
  for (const action of ['startLater', 'startEarlier', 'endLater', 'endEarlier']) act('hours', action);
  expect(onChange.mock.calls).toEqual([
    [615, 720],
    [585, 720],
    [600, 735],
    [600, 705],
  ]);
});

test('a screen reader chooses a start', () => {
  const onChange = jest.fn();
  const props = { bar: BAR, blocked: false, onChange, durationMinutes: 45, testID: 'start' };
  render(<TimeSlider {...props} value={null} />);
  expect(screen.queryByTestId('start-value')).toBeNull();
  act('start', 'increment');
  screen.rerender(<TimeSlider {...props} value={600} />);
  expect(screen.getByRole('adjustable')).toHaveAccessibilityValue({ text: '10:00 – 10:45' });
  act('start', 'decrement');
  expect(onChange.mock.calls).toEqual([[540], [585]]);
});
