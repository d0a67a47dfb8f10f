import { createContext, use } from 'react';

const CardContext = createContext(false);

/** `<CardSurface value>` marks what lies on a card, from whose colour a field has to stand out. */
export const CardSurface = CardContext.Provider;

export function useIsOnCard(): boolean {
  return use(CardContext);
}
