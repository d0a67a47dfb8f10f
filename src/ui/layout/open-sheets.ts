import { createContext, type Dispatch, type SetStateAction, use, useEffect } from 'react';

/** Counts the sheets that are open in a detail pane. */
export const OpenSheetsContext = createContext<Dispatch<SetStateAction<number>> | null>(null);

/** Keeps the pane that a sheet belongs to for as long as the sheet is open. */
export function useOpenSheet(isOpen: boolean): void {
  const count = use(OpenSheetsContext);
  useEffect(() => {
    if (!isOpen || !count) return;
    count((sheets) => sheets + 1);
    return () => count((sheets) => sheets - 1);
  }, [isOpen, count]);
}
