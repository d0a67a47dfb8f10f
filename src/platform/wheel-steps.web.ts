import type { WheelEvent as ReactWheelEvent } from 'react';

/** What one notch of a wheel counts for, in the pixels that most browsers tell. Others tell three lines. */
const NOTCH = 100;
const LINE = NOTCH / 3;
/** In milliseconds: what comes sooner after the last turn belongs to it. */
const PAUSE = 400;

/** Turned by its wheel, a view may turn away from under the pointer. */
let turning: { onStep: (steps: number) => void; at: number } | null = null;
/** What is left of a turn that was no whole step yet: a trackpad's comes as many small ones. */
let rest = 0;

// After the view itself has heard of it.
document.addEventListener('wheel', ({ deltaY, deltaMode, timeStamp }) => {
  if (!turning || timeStamp - turning.at > PAUSE) return;
  turning.at = timeStamp;
  rest += deltaMode === WheelEvent.DOM_DELTA_LINE ? deltaY * LINE : deltaY;
  const steps = Math.trunc(rest / NOTCH);
  rest -= steps * NOTCH;
  if (steps !== 0) turning.onStep(steps);
});

export function wheelSteps(onStep: (steps: number) => void): object {
  return {
    onWheel({ timeStamp, ctrlKey }: ReactWheelEvent) {
      // With this key it zooms the page.
      if (!ctrlKey && (!turning || timeStamp - turning.at > PAUSE)) turning = { onStep, at: timeStamp };
    },
  };
}
