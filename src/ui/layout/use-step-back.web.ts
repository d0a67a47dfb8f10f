import { useEffect, useEffectEvent, useRef } from 'react';

import type { StepBack, Steps } from './use-step-back';

let listener: ((event: PopStateEvent) => void) | null = null;
// From the start of the app on: whoever listens first can keep an event from the router.
window.addEventListener('popstate', (event) => listener?.(event));

// A page that was loaded anew begins at its first step.
const stepBefore = stepIn(history.state);
if (stepBefore > 0) history.go(-stepBefore);

/** In the browser, each step after the first has an entry in the history, which the router knows nothing of. */
export function useStepBack({ depth, onBack, isHeld }: Steps): StepBack {
  /** The router's name for the screen's own entry. Those of its steps keep it. */
  const entryId = useRef<unknown>(null);
  const leaving = useRef<(() => void) | null>(null);

  useEffect(() => {
    const position = stepIn(history.state);
    if (depth > position) {
      entryId.current = history.state?.id;
      history.pushState({ ...history.state, step: depth }, '');
    }
    if (depth < position) history.go(depth - position);
  }, [depth]);

  const onPopState = useEffectEvent((event: PopStateEvent) => {
    if (entryId.current === null || event.state?.id !== entryId.current) return;
    event.stopImmediatePropagation();
    const position = stepIn(event.state);
    if (leaving.current) {
      leaving.current();
      return;
    }
    const isStepBack = position < depth && !isHeld && onBack() !== false;
    if (!isStepBack && position !== depth) history.go(depth - position);
  });
  useEffect(() => {
    listener = (event) => onPopState(event);
    return () => {
      listener = null;
    };
  }, []);

  return {
    goBack: () => history.back(),
    leave: (open) => {
      const position = stepIn(history.state);
      leaving.current = open;
      if (position > 0) history.go(-position);
      else open();
    },
  };
}

function stepIn(state: { step?: number } | null): number {
  return state?.step ?? 0;
}
