import { StyleSheet } from 'react-native';

import type { Palette } from './palette';
import { useColors } from './use-colors';

/**
 * Declares a style set that follows the colour scheme: `const useStyles = makeStyles((colors) => ({ … }))`.
 * Each palette's set is built once, so the object that `useStyles()` returns keeps its identity.
 */
export function makeStyles<T extends StyleSheet.NamedStyles<T>>(
  factory: (colors: Palette) => T & StyleSheet.NamedStyles<any>,
): () => T {
  const sets = new Map<Palette, T>();
  return function useStyles() {
    const colors = useColors();
    const set = sets.get(colors) ?? StyleSheet.create(factory(colors));
    sets.set(colors, set);
    return set;
  };
}
