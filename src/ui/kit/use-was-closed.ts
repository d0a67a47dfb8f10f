import { useEffect, useRef } from 'react';

/** Whether a form was closed while it saved: nobody sees then what it says itself of a failure. */
export function useWasClosed(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => !isOpen.current;
}
