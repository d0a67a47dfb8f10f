import type catalogue from './catalogue.json';

/** Every key of the shipped catalogue: a text that code asks for and the catalogue lacks fails the type check. */
export type TranslationKey = keyof typeof catalogue.resources;
