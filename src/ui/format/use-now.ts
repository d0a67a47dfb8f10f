import { useEffect, useState } from 'react';

import { onReturnToApp } from '#/platform/on-return-to-app';

/** The time, each minute anew. What a component computes from it doesn't grow old while the component is shown. */
export function useNow(): Date {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const update = () => setNow(new Date());
    const timer = setInterval(update, 60_000);
    // A phone that slept meanwhile may stop the timer.
    const stopListening = onReturnToApp(update);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, []);
  return now;
}
