import type { WheelEvent } from 'react';

/** What one notch of a wheel counts for, in the pixels that most browsers tell. Others tell three lines. */
const NOTCH = 100;
const LINE = NOTCH / 3;

/** What is left of a turn that was no whole step yet: a trackpad's comes as many small ones. */
let rest = 0;

export function wheelSteps(onStep: (steps: number) => void): object {
  return {
    onWheel({ deltaY, deltaMode, ctrlKey }: WheelEvent) {
      // With this key it zooms the page.
      if (ctrlKey) return;
      rest += deltaMode === 1 ? deltaY * LINE : deltaY;
      const steps = Math.trunc(rest / NOTCH);
      rest -= steps * NOTCH;
      if (steps !== 0) onStep(steps);
    },
  };
}
