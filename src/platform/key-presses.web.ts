import type { KeyboardEvent } from 'react';

export function keyPresses(actions: Readonly<Record<string, () => void>>): object {
  return {
    onKeyDown(event: KeyboardEvent) {
      const action = actions[event.key];
      // With these they are the browser's own.
      if (!action || event.repeat || event.altKey || event.ctrlKey || event.metaKey) return;
      event.preventDefault();
      action();
    },
  };
}
