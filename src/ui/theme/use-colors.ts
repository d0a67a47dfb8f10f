import { useColorScheme } from 'react-native';

import { darkPalette, lightPalette, type Palette } from './palette';

export function paletteFor(scheme: string | null | undefined): Palette {
  return scheme === 'dark' ? darkPalette : lightPalette;
}

/** The palette of the system's colour scheme; the caller is drawn again when the scheme changes. */
export function useColors(): Palette {
  return paletteFor(useColorScheme());
}
