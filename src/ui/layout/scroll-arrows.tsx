import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export interface ScrollArrowsProps {
  scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>;
  /** It rests on whole pages only. */
  paged?: boolean;
}

/** Phones need none: a finger scrolls. */
export function ScrollArrows(_props: ScrollArrowsProps) {
  return null;
}
