import { setPointScript } from './set-point-script';

test('the map is sent to a place, and to nothing else', () => {
  expect(setPointScript({ latitude: 4.6, longitude: -74.1 })).toBe('window.setPoint(4.6, -74.1); true;');
  expect(setPointScript({ latitude: NaN, longitude: -74.1 })).toBe('true;');
});
