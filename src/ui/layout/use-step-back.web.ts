import { useEffect, useEffectEvent, useRef } from 'react';

import type { Steps } from './use-step-back';

// In the browser, each open window and each step of a page after its first has an entry in the history, above the
// page's own. The router knows nothing of them: they keep its name for the page, and what it does to the history goes
// through here.

interface Layer {
  /** A window has none: it lies in front of whatever page is shown. */
  pageId?: string;
  steps: number;
  goBack: () => void;
}

interface Entry {
  /** The router's name for the page. */
  id?: string;
  /** How many entries of the page lie beneath. */
  step: number;
  /** How many entries of the app do. */
  place: number;
}

/** What the way back leads through, the topmost last. */
const layers: Layer[] = [];
/** The page of each entry since the start, by its place in the history. */
const pageIds: (string | undefined)[] = [];
/** Longer than any browser takes to go to another entry. */
const LONGEST_TRAVEL_MS = 1000;

const browser = {
  push: history.pushState.bind(history),
  replace: history.replaceState.bind(history),
  go: history.go.bind(history),
};
let shown = shownEntry();
/** Where the router is. The entries beneath a step don't hear of it when that changes. */
let address = location.href;
/** Whoever asked the browser for another entry, which takes it a moment. */
let traveller: 'router' | 'steps' | null = null;
let arrival: ReturnType<typeof setTimeout>;
const waiting: (() => void)[] = [];

function shownEntry(): Entry {
  return { step: 0, place: 0, ...history.state };
}

function write(to: 'push' | 'replace', entry: Entry, url?: string | URL | null): void {
  browser[to](entry, '', url);
  shown = entry;
  if (to === 'push') pageIds.length = entry.place;
  pageIds[entry.place] = entry.id;
}

function travel(by: 'router' | 'steps', distance: number): void {
  traveller = by;
  arrival = setTimeout(arrive, LONGEST_TRAVEL_MS);
  browser.go(distance);
}

function arrive(): void {
  clearTimeout(arrival);
  traveller = null;
  while (!traveller && waiting.length > 0) waiting.shift()!();
  settleSoon();
}

/** The browser mixes up what is written while it goes to another entry. */
function whenArrived(act: () => void): void {
  if (traveller) waiting.push(act);
  else act();
}

function openLayers(): Layer[] {
  return layers.filter(({ pageId }) => pageId === undefined || pageId === shown.id);
}

function missingSteps(): number {
  return openLayers().reduce((sum, { steps }) => sum + steps, 0) - shown.step;
}

/** Gives the shown page as many entries as it has steps and windows. */
function settle(): void {
  if (traveller) return;
  const missing = missingSteps();
  // What couldn't be closed has its entry still, one ahead.
  const isThere = shown.id !== undefined && pageIds[shown.place + missing] === shown.id;
  if (missing < 0 || (missing > 0 && isThere)) {
    travel('steps', missing);
    return;
  }
  for (let left = missing; left > 0; left--) {
    write('push', { ...shown, step: shown.step + 1, place: shown.place + 1 });
  }
}

let settling: ReturnType<typeof setTimeout>;
/** After the router, and once for a window that takes another one's place. */
function settleSoon(): void {
  clearTimeout(settling);
  settling = setTimeout(settle);
}

function openLayer(layer: Layer): () => void {
  // A page's steps lie beneath the windows in front of it.
  if (layer.pageId === undefined) layers.push(layer);
  else layers.unshift(layer);
  settleSoon();
  return () => {
    layers.splice(layers.indexOf(layer), 1);
    settleSoon();
  };
}

history.pushState = (state, _, url) =>
  whenArrived(() => {
    // The next page takes the entry of a window that closed on the way to it.
    const isOver = missingSteps() < 0;
    const place = isOver ? shown.place : shown.place + 1;
    write(isOver ? 'replace' : 'push', { ...state, step: 0, place }, url);
    address = location.href;
  });

history.replaceState = (state, _, url) =>
  whenArrived(() => {
    write('replace', { ...state, step: shown.step, place: shown.place }, url);
    address = location.href;
  });

history.go = (pages = 0) =>
  whenArrived(() => {
    // The router counts pages, each of which may have several entries.
    let { place } = shown;
    for (let left = -pages; left > 0; left--) {
      const id = pageIds[place];
      do place--;
      while (id !== undefined && pageIds[place] === id);
    }
    travel('router', pages < 0 ? place - shown.place : pages);
  });

// From the start of the app on: whoever listens first can keep an event from the router.
window.addEventListener('popstate', (event) => {
  const before = shown;
  shown = shownEntry();
  pageIds[shown.place] = shown.id;
  const isWithinPage = shown.id !== undefined && shown.id === before.id;
  if (traveller === 'steps' || (!traveller && isWithinPage)) {
    event.stopImmediatePropagation();
    if (location.href !== address) browser.replace(history.state, '', address);
  } else {
    address = location.href;
  }
  if (!traveller && isWithinPage && shown.step < before.step) openLayers().at(-1)?.goBack();
  arrive();
});

// A page that was loaded anew begins at its first step.
settle();

/** The browser's way back leads through the steps of a screen, and out of it only from the first. */
export function useStepBack({ depth, onBack, isHeld }: Steps): void {
  const pageId = useRef<string>(undefined);
  const goBack = useEffectEvent(() => {
    if (!isHeld) onBack();
  });
  useEffect(() => {
    if (depth === 0) return;
    pageId.current ??= shown.id;
    return openLayer({ pageId: pageId.current, steps: depth, goBack: () => goBack() });
  }, [depth]);
}

/** While it is held, the browser's way back doesn't lead out of a page. Its own still does. */
export function useHeldScreen(isHeld: boolean): void {
  useStepBack({ depth: isHeld ? 1 : 0, onBack: () => {}, isHeld });
}

/** The browser's way back closes a window that lies in front of the page. One that can't be closed stays. */
export function useWindowStep(isOpen: boolean, onBack: () => void): void {
  const goBack = useEffectEvent(onBack);
  useEffect(() => (isOpen ? openLayer({ steps: 1, goBack: () => goBack() }) : undefined), [isOpen]);
}
