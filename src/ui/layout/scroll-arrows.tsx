import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Phones need none: a finger scrolls. */
export function ScrollArrows(_props: { scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null> }) {
  return null;
}
