import { type RefObject, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { ScrollArrows } from './scroll-arrows';

interface SideScrollerProps extends ScrollViewProps {
  /** One of the children: it comes into view whenever another is chosen, or the chosen one moves. */
  chosen?: RefObject<View | null>;
}

/** How much stays in view beside the chosen one. */
const MARGIN = 48;

/** A row that scrolls sideways: under a finger, with a mouse and by keyboard. */
export function SideScroller({ chosen, children, ...props }: SideScrollerProps) {
  const frame = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const origin = useRef<View>(null);
  const last = useRef<{ item?: View | null; offset: number }>({ offset: 0 });

  useEffect(() => {
    const chosenItem = chosen?.current;
    const views = [frame.current, origin.current, chosenItem];
    void Promise.all(views.map(boundsOf)).then(([row, content, item]) => {
      if (!row || !content || !item) return;
      const offset = item.left - content.left;
      const isInView = item.left >= row.left + MARGIN && item.right <= row.right - MARGIN;
      const hasChanged = chosenItem !== last.current.item || offset !== last.current.offset;
      if (hasChanged && !isInView) scroller.current?.scrollTo({ x: offset - 2 * MARGIN });
      last.current = { item: chosenItem, offset };
    });
  });

  return (
    <View ref={frame}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollsToTop={false}
      >
        <View ref={origin} style={styles.origin} />
        {children}
      </ScrollView>
      <ScrollArrows scroller={scroller} />
    </View>
  );
}

function boundsOf(view: View | null | undefined): Promise<{ left: number; right: number } | null> {
  return new Promise((resolve) => {
    if (view) view.measureInWindow((left, _top, width) => resolve({ left, right: left + width }));
    else resolve(null);
  });
}

const styles = StyleSheet.create({ origin: { position: 'absolute', left: 0 } });
