import type { GestureResponderEvent } from 'react-native';

/** As long as people take to see what they press. */
const GLANCE_MS = 400;
/** Whoever waits for an answer presses on in the same place. */
const WATCH_MS = 1000;
/** A finger doesn't come down twice on the very same point. */
const REACH = [
  [0, 0],
  [-16, 0],
  [16, 0],
  [0, -16],
  [0, 16],
] as const;

interface Target {
  element: Element;
  label: string | null;
}

/** What has only just come to lie where somebody pressed, with the timer that ends this. */
const fresh = new Map<Element, ReturnType<typeof setTimeout>>();

/**
 * Whether a press was meant for what lay in the same place a moment ago. The second of two quick presses must not
 * press what the first has brought there, be it another button or the same one with another label.
 */
export function isStrayPress({ currentTarget }: GestureResponderEvent, _label?: string): boolean {
  return fresh.has(currentTarget as unknown as Element);
}

/** Where somebody pressed, and what was seen there last. */
interface Spot {
  x: number;
  y: number;
  target: Target | null;
}

let spots: Spot[] = [];
let frame = 0;

/** A few looks, however much there is on the screen. */
function look(): void {
  for (const spot of spots) {
    const target = targetAt(spot.x, spot.y);
    if (target && !isSame(target, spot.target)) disableForNow(target.element);
    spot.target = target;
  }
}

/** Looks again for each frame until then. What comes later is seen before it is pressed. */
function watch(until: number): void {
  frame = requestAnimationFrame((now) => {
    look();
    if (now < until) watch(until);
    else stopWatching();
  });
}

function stopWatching(): void {
  cancelAnimationFrame(frame);
  spots = [];
}

function targetAt(x: number, y: number): Target | null {
  return targetOf(document.elementFromPoint(x, y));
}

/** Nothing for what is disabled: it counts as new once it can be pressed. */
function targetOf(node: EventTarget | null): Target | null {
  const element = node instanceof Element ? node.closest('button, a, [role][tabindex]') : null;
  if (!element || (element.ariaDisabled === 'true' && !fresh.has(element))) return null;
  return { element, label: element.ariaLabel };
}

function isSame(one: Target | null, other: Target | null): boolean {
  return one?.element === other?.element && one?.label === other?.label;
}

/** It keeps the keyboard's focus, which a button loses with the attribute `disabled`. */
function disableForNow(element: Element): void {
  clearTimeout(fresh.get(element));
  element.ariaDisabled = 'true';
  const enable = () => {
    fresh.delete(element);
    // Its screen may have disabled it in the meantime.
    if (!element.matches(':disabled, [tabindex="-1"]:not(button)')) element.ariaDisabled = null;
  };
  fresh.set(element, setTimeout(enable, GLANCE_MS));
}

const onWayDown = { capture: true, passive: true };

document.addEventListener(
  'pointerdown',
  ({ clientX, clientY, timeStamp }) => {
    // The last frame may have been before the last change.
    look();
    stopWatching();
    spots = REACH.map(([right, down]) => {
      const [x, y] = [clientX + right, clientY + down];
      return { x, y, target: targetAt(x, y) };
    });
    watch(timeStamp + WATCH_MS);
  },
  onWayDown,
);
// After a touch, the browser presses what lies there by then, perhaps before anything was drawn.
document.addEventListener('click', look, onWayDown);
// What people scroll to lies there because they want it.
document.addEventListener('pointercancel', stopWatching, onWayDown);
document.addEventListener('wheel', stopWatching, onWayDown);

let pressed: EventTarget | null = null;

// Nor does it select text on the screen that the first press has brought.
document.addEventListener(
  'mousedown',
  (event) => {
    const { detail, target } = event;
    const isField = target instanceof Element && target.matches('input, textarea');
    if (detail > 1 && target !== pressed && targetOf(pressed) && !isField) event.preventDefault();
    pressed = target;
  },
  { capture: true },
);

/** The last press by the keyboard, unless another key may have moved the focus since. */
let keyPress: { target: Target | null; at: number } | null = null;

document.addEventListener(
  'keydown',
  (event) => {
    const { key, repeat, timeStamp: at } = event;
    const target = targetOf(event.target);
    const isPress = key === 'Enter' || key === ' ';
    const isSecond = keyPress !== null && at - keyPress.at < GLANCE_MS && !isSame(target, keyPress.target);
    // A key that is held down presses once.
    if (isPress && target && (repeat || isSecond)) {
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      keyPress = isPress ? { target, at } : null;
    }
  },
  { capture: true },
);
