import catalogue from './catalogue.json';
import type { Dictionary } from './dictionary';

const dictionary: Dictionary = catalogue.resources;

/** The catalogue that ships with the app; the dictionary is always the same object. */
export function bundledSnapshot() {
  return { dictionary, syncedAt: catalogue.syncedAt };
}
