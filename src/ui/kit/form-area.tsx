import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';

const ClosedContext = createContext(false);
const CountSavesContext = createContext<(count: (saves: number) => number) => void>(() => {});

/**
 * Holds fields and the button that saves them. While the button is at work they take nothing: it would be lost with
 * the form. They keep their looks and the focus, since most saves end at once.
 */
export function FormArea({ children }: { children: ReactNode }) {
  const isWithinClosed = useIsClosed();
  const [saves, countSaves] = useState(0);
  return (
    <CountSavesContext value={countSaves}>
      <ClosedContext value={isWithinClosed || saves > 0}>{children}</ClosedContext>
    </CountSavesContext>
  );
}

/** For a button, closes the fields around it. What was under way before the button was there saves none of them. */
export function useCloseWhile(isSaving: boolean): void {
  const countSaves = useContext(CountSavesContext);
  const [isFromBefore, setFromBefore] = useState(isSaving);
  if (isFromBefore && !isSaving) setFromBefore(false);
  const closes = isSaving && !isFromBefore;
  useLayoutEffect(() => {
    if (!closes) return;
    countSaves((saves) => saves + 1);
    return () => countSaves((saves) => saves - 1);
  }, [closes, countSaves]);
}

/** For a field: whether it takes nothing just now. */
export function useIsClosed(): boolean {
  return useContext(ClosedContext);
}

/** What a field does with a change: nothing while it is closed. */
export function useWhileOpen<Change extends unknown[]>(onChange: (...change: Change) => void) {
  const isClosed = useIsClosed();
  return (...change: Change) => {
    if (!isClosed) onChange(...change);
  };
}
