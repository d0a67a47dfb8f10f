import { useEffect, useState } from 'react';

import { onReturnToApp } from '#/platform/on-return-to-app';

const MINUTE_MS = 60_000;

/** One clock for all: each row of a long list may show the time. */
const watchers = new Set<(now: Date) => void>();
let stopClock = () => {};

function startClock(): () => void {
  let timer: ReturnType<typeof setTimeout>;
  // As a minute begins: what is drawn later then counts from the same one as what is there already.
  const wait = () => (timer = setTimeout(tell, MINUTE_MS - (Date.now() % MINUTE_MS)));
  const tell = () => {
    const now = new Date();
    watchers.forEach((watcher) => watcher(now));
    clearTimeout(timer);
    wait();
  };
  wait();
  // A phone that slept meanwhile may stop the timer.
  const stopListening = onReturnToApp(tell);
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}

/** The time, each minute anew. What a component computes from it doesn't grow old while the component is shown. */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    if (watchers.size === 0) stopClock = startClock();
    watchers.add(setNow);
    return () => {
      watchers.delete(setNow);
      if (watchers.size === 0) stopClock();
    };
  }, []);
  return now;
}
