import { type TouchEvent, useRef, useState, type WheelEvent } from 'react';
import { type RefreshControlProps, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

const PULL_DISTANCE = 80;
const OFFER_MS = 4_000;

/**
 * Browsers have no such control. As on Android, the scroll view is drawn inside it: a finger pulls as on a phone,
 * and a wheel that turns on at the top brings up a button for a moment.
 */
export function RefreshControl({ refreshing, onRefresh, tintColor, children }: RefreshControlProps) {
  const t = useT();
  const styles = useStyles();
  const [offered, setOffered] = useState(false);
  const withdrawal = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pullStart = useRef<number>(undefined);

  const onWheel = ({ currentTarget, deltaY }: WheelEvent) => {
    clearTimeout(withdrawal.current);
    setOffered(deltaY < 0 && scrollerIn(currentTarget).scrollTop <= 0);
    withdrawal.current = setTimeout(() => setOffered(false), OFFER_MS);
  };
  const onTouchStart = ({ currentTarget, touches }: TouchEvent) => {
    const scroller = scrollerIn(currentTarget);
    // Else the browser takes the pull for its own and loads the page again.
    scroller.style.overscrollBehaviorY = 'contain';
    pullStart.current = scroller.scrollTop <= 0 ? touches[0]?.clientY : undefined;
  };
  const onTouchEnd = ({ changedTouches }: TouchEvent) => {
    const end = changedTouches[0]?.clientY ?? 0;
    if (pullStart.current !== undefined && end - pullStart.current >= PULL_DISTANCE) onRefresh?.();
  };

  return (
    <div style={frame} onWheel={onWheel} onTouchStart={onTouchStart} onTouchEnd={onTouchEnd}>
      {children}
      {refreshing || offered ? (
        <View style={styles.indicator}>
          {refreshing ? (
            <Loading inline afterMs={0} color={tintColor} />
          ) : (
            <IconButton icon="refresh" label={t('quorvane.common.retry')} onPress={() => onRefresh?.()} />
          )}
        </View>
      ) : null}
    </div>
  );
}

function scrollerIn(frame: Element): HTMLElement {
  return frame.firstElementChild as HTMLElement;
}

const frame = {
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  position: 'relative',
} as const;

const useStyles = makeStyles((colors) => ({
  indicator: {
    position: 'absolute',
    top: spacing.sm,
    alignSelf: 'center',
    padding: 10,
    borderRadius: radii.pill,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
}));
