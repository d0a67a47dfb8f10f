import { createContext, use } from 'react';

const PaneContext = createContext(false);

/** `<PaneProvider value>` marks what it holds as a detail pane, which has no screen of its own to go back from. */
export const PaneProvider = PaneContext.Provider;

export function useIsPane(): boolean {
  return use(PaneContext);
}
