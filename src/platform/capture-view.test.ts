import { PixelRatio, Platform, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

import { captureView } from './capture-view';

jest.mock('react-native-view-shot', () => ({ captureRef: jest.fn() }));

test.each([
  ['ios', 3, 1],
  ['ios', 2, 1],
  ['android', 2.625, 2.625],
] as const)('on %s with %d pixels a point, the picture is 1080 pixels wide', async (os, ratio, unit) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
  await captureView({} as View, { width: 294, height: 523 });
  const { width, height } = jest.mocked(captureRef).mock.lastCall![1]!;
  // What the phone makes of the size, in pixels.
  const pixels = (length: number) => (length * ratio) / unit;
  expect([pixels(width!), pixels(height!)]).toEqual([1080, expect.closeTo(1921, -1)]);
});
