import { renderHook } from '@testing-library/react-native';
import * as ReactNative from 'react-native';

import { makeStyles } from './make-styles';
import { darkPalette, lightPalette, type Palette } from './palette';

test('styles follow the colour scheme and are built once for each palette', () => {
  const scheme = jest.spyOn(ReactNative, 'useColorScheme').mockReturnValue(null as never);
  const factory = jest.fn((colors: Palette) => ({ title: { color: colors.text } }));
  const useStyles = makeStyles(factory);
  const { result, rerender } = renderHook(useStyles);
  const light = result.current;
  expect(light.title.color).toBe(lightPalette.text);

  scheme.mockReturnValue('dark');
  rerender(undefined);
  expect(result.current.title.color).toBe(darkPalette.text);

  scheme.mockReturnValue('light');
  rerender(undefined);
  expect(result.current).toBe(light);
  expect(factory).toHaveBeenCalledTimes(2);
});
