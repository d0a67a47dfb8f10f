import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import type { ScrollArrowsProps } from './scroll-arrows';

const hasMouse = window.matchMedia('(any-hover: hover)').matches;

/** For a mouse, one at each end that hides something. The keyboard's focus brings its own into view. */
export function ScrollArrows({ scroller, paged = false }: ScrollArrowsProps) {
  const [hidden, setHidden] = useState({ left: false, right: false });

  useEffect(() => {
    const row: HTMLElement | undefined = hasMouse && scroller.current?.getScrollableNode();
    if (!row) return;
    // What the keyboard comes to lies beside the arrows, not beneath them; browsers leave what they half show.
    if (!paged) row.style.scrollPaddingInline = '48px';
    const bringIntoView = ({ target }: FocusEvent) => {
      if (target instanceof Element && target.matches(':focus-visible')) {
        target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
      }
    };
    const measure = () => {
      const rest = row.scrollWidth - row.clientWidth - row.scrollLeft;
      setHidden({ left: row.scrollLeft > 1, right: rest > 1 });
    };
    const sizes = new ResizeObserver(measure);
    for (const element of [row, ...Array.from(row.children)]) sizes.observe(element);
    row.addEventListener('scroll', measure);
    row.addEventListener('focusin', bringIntoView);
    return () => {
      sizes.disconnect();
      row.removeEventListener('scroll', measure);
      row.removeEventListener('focusin', bringIntoView);
    };
  }, [scroller, paged]);

  const turn = (pages: number) => {
    const row: HTMLElement | undefined = scroller.current?.getScrollableNode();
    row?.scrollBy({ left: row.clientWidth * pages * (paged ? 1 : 0.7), behavior: 'smooth' });
  };
  return (
    <>
      {hidden.left && <Arrow side="left" onPress={() => turn(-1)} />}
      {hidden.right && <Arrow side="right" onPress={() => turn(1)} />}
    </>
  );
}

function Arrow({ side, onPress }: { side: 'left' | 'right'; onPress: () => void }) {
  const styles = useStyles();
  const colors = useColors();
  return (
    <View style={[styles.end, { [side]: 4 }]}>
      <Pressable aria-hidden tabIndex={-1} onPress={onPress} style={styles.arrow}>
        <Ionicons name={side === 'left' ? 'chevron-back' : 'chevron-forward'} size={18} color={colors.text} />
      </Pressable>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  end: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  arrow: {
    width: 36,
    height: 36,
    minWidth: 0,
    minHeight: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    // In the dark, the shadow gives it no edge.
    borderWidth: 1,
    borderColor: colors.borderStrong,
    backgroundColor: colors.bg,
    boxShadow: `0 1px 6px ${colors.shadow}40`,
  },
}));
