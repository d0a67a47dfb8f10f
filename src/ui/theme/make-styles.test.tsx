import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { makeStyles } from './make-styles';
import { darkPalette, lightPalette, type Palette } from './palette';
import { PaletteContext } from './use-colors';

test('styles follow the palette and are built once for each', () => {
  const factory = jest.fn((colors: Palette) => ({ title: { color: colors.text } }));
  const useStyles = makeStyles(factory);
  let palette = lightPalette;
  const wrapper = ({ children }: PropsWithChildren) => (
    <PaletteContext value={palette}>{children}</PaletteContext>
  );
  const { result, rerender } = renderHook(useStyles, { wrapper });
  const light = result.current;
  expect(light.title.color).toBe(lightPalette.text);

  palette = darkPalette;
  rerender(undefined);
  expect(result.current.title.color).toBe(darkPalette.text);

  palette = lightPalette;
  rerender(undefined);
  expect(result.current).toBe(light);
  expect(factory).toHaveBeenCalledTimes(2);
});
