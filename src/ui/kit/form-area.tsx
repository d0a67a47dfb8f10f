import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { View } from 'react-native';

import { focusField } from './focus-field';

const ClosedContext = createContext(false);
const CountSavesContext = createContext<(count: (saves: number) => number) => void>(() => {});
/** The number of the last press on a button that saves. */
const PressContext = createContext(0);
const NotePressContext = createContext<(press: number) => void>(() => {});

/** They are numbered through the whole app. A press is answered in the drawing that follows it, or never. */
const presses = { last: 0, answered: 0 };

/**
 * Holds fields and the button that saves them. While the button is at work they take nothing: it would be lost with
 * the form. They keep their looks and the focus, since most saves end at once. When it refuses to save, the first
 * field with an error gets the focus.
 */
export function FormArea({ children }: { children: ReactNode }) {
  const isWithinClosed = useIsClosed();
  const [saves, countSaves] = useState(0);
  const pressAround = useContext(PressContext);
  const [ownPress, notePress] = useState(0);
  const press = Math.max(pressAround, ownPress);
  // Comes after the effects of the fields within, those of all its cards.
  useEffect(() => {
    presses.answered = Math.max(presses.answered, ownPress);
  }, [ownPress]);
  return (
    <CountSavesContext value={countSaves}>
      <NotePressContext value={notePress}>
        <PressContext value={press}>
          <ClosedContext value={isWithinClosed || saves > 0}>{children}</ClosedContext>
        </PressContext>
      </NotePressContext>
    </CountSavesContext>
  );
}

/** For a button that saves, to call with each press: the first field around it with an error then shows. */
export function useAskFields(): () => void {
  const notePress = useContext(NotePressContext);
  return () => notePress(++presses.last);
}

/** For all that belongs to a field: what was pressed may have been refused because of it. */
export function useRefusingField(hasError: boolean): Ref<View> {
  const field = useRef<View>(null);
  const press = useContext(PressContext);
  const answer = useEffectEvent(() => {
    if (!hasError || !field.current || press <= presses.answered) return;
    presses.answered = press;
    focusField(field.current);
  });
  useEffect(() => answer(), [press]);
  return field;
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
