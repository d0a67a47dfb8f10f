import { createContext, use } from 'react';
import { Appearance } from 'react-native';

import { darkPalette, lightPalette, type Palette } from './palette';

export function paletteFor(scheme: string | null | undefined): Palette {
  return scheme === 'dark' ? darkPalette : lightPalette;
}

/** The root layout gives the one of the system's colour scheme: every text listening for itself would take long. */
export const PaletteContext = createContext(paletteFor(Appearance.getColorScheme()));

/** The palette of the system's colour scheme; the caller is drawn again when the scheme changes. */
export function useColors(): Palette {
  return use(PaletteContext);
}
