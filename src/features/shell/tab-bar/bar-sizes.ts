/** A size of the bar: expanded, and collapsed. */
type Size = readonly [expanded: number, collapsed: number];

export const BAR_HEIGHT: Size = [64, 46];
export const CENTER_DOT: Size = [58, 34];
/** Below zero the button rises above the bar. */
export const CENTER_TOP: Size = [-22, 6];
export const CENTER_SLOT: Size = [76, 52];
export const CENTER_ICON: Size = [28, 20];
/** How far labels grow with the reader's font size: further, they would be cut off. */
export const LABEL_SCALE = 1.15;
export const LABEL_HEIGHT: Size = [Math.ceil(14 * LABEL_SCALE), 0];

export const COLLAPSE_MS = 220;
export const EXPAND_MS = 260;

export const SIDE_INSET = 16;
export const BAR_PADDING = 6;

/** The most that each side of a collapsed bar moves in, as a fraction of the window's width. */
export const NARROW_FRACTION = 0.13;

/** How big something is with the collapse at `progress`, from 0 to 1. */
export function lerp([expanded, collapsed]: Size, progress: number): number {
  'worklet';
  return expanded + (collapsed - expanded) * progress;
}

/** `count` is without the raised button. */
export function minCollapsedBarWidth(count: number, hasCenter: boolean): number {
  return count * 44 + (hasCenter ? CENTER_SLOT[1] : 0) + 2 * BAR_PADDING;
}

/** How far each side of the bar moves in when it collapses. */
export function narrowBy(windowWidth: number, count: number, hasCenter: boolean): number {
  const spare = windowWidth - 2 * SIDE_INSET - minCollapsedBarWidth(count, hasCenter);
  return Math.max(0, Math.min(windowWidth * NARROW_FRACTION, spare / 2));
}
