import type { KeyboardEvent } from 'react';

const DIRECTIONS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

export function arrowKeys(onStep: (direction: 1 | -1) => void): object {
  return {
    tabIndex: 0,
    onKeyDown(event: KeyboardEvent) {
      const direction = DIRECTIONS[event.key];
      // With these they are the browser's own.
      if (!direction || event.altKey || event.ctrlKey || event.metaKey) return;
      // Nor does the page scroll.
      event.preventDefault();
      onStep(direction);
    },
  };
}
