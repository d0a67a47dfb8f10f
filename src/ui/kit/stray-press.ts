import type { GestureResponderEvent } from 'react-native';

/** As long as people take to see what they press. */
const GLANCE_MS = 400;
/** How far apart the two taps of a finger may land. */
const REACH = 24;

let last: { target: unknown; label?: string; x: number; y: number; at: number } | undefined;

/**
 * Whether a press was meant for what lay in the same place a moment ago. The second of two quick taps must not press
 * what the first has brought there, be it another button or the same one with another label.
 */
export function isStrayPress(event: GestureResponderEvent | undefined, label?: string): boolean {
  const { pageX: x, pageY: y, timestamp: at } = event?.nativeEvent ?? {};
  // Screen readers press without a touch, and have said what.
  if (x === undefined || y === undefined || at === undefined) return false;
  const target = event?.currentTarget;
  const isStray =
    last !== undefined &&
    (last.target !== target || last.label !== label) &&
    at - last.at < GLANCE_MS &&
    Math.hypot(x - last.x, y - last.y) < REACH;
  if (!isStray) last = { target, label, x, y, at };
  return isStray;
}
