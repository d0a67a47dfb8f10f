import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedRef, useAnimatedStyle, useScrollOffset } from 'react-native-reanimated';

import { useT } from '#/core/texts/use-t';
import type { DayTimeline } from '#/modules/agenda';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { AppText } from '#/ui/kit/app-text';
import { useCollapseOnScroll } from '#/ui/layout/collapse-on-scroll';
import { ScrollArrows } from '#/ui/layout/scroll-arrows';
import { makeStyles } from '#/ui/theme/make-styles';

import { ColumnHeader, HEADER_HEIGHT } from './column-header';
import { HourGrid, NowLine } from './hour-grid';
import { columnsShare, GUTTER_WIDTH, SCROLLED_COLUMN_WIDTH } from './placement';
import { type ColumnActions, TimelineColumn } from './timeline-column';
import { useDaySwipe } from './use-day-swipe';
import { useZoom } from './use-zoom';
import { ZoomArea } from './zoom-area';

interface AgendaDayTimelineProps extends ColumnActions {
  date: string;
  timeline: DayTimeline;
  /** One for each column of the timeline. */
  columns: readonly ShownArtist[];
  ownEmployeeId: string | null;
  /** The bookings that have been paid for, at least in part. */
  chargedIds?: ReadonlySet<string>;
  isToday: boolean;
  nowMinutes: number;
  /** There is no telling yet that the day is empty. */
  isPending: boolean;
  serviceName: (serviceId: string) => string | null;
  onSwipeDay: (days: 1 | -1) => void;
}

const NONE: ReadonlySet<string> = new Set();
/** How much of what went before shows above the present time. */
const NOW_MARGIN = 120;

/** One day, with a column for each artist. Fingers scroll, zoom and swipe it without drawing any booking again. */
export function AgendaDayTimeline(props: AgendaDayTimelineProps) {
  const { date, timeline, columns, ownEmployeeId, chargedIds = NONE, isToday, nowMinutes, isPending } = props;
  const { serviceName, onSwipeDay, onOpenBooking, onPressSlot, onOpenAbsence } = props;
  const { axis } = timeline;
  const t = useT();
  const styles = useStyles();
  const collapseOnScroll = useCollapseOnScroll();
  // Until it is measured: the columns would be drawn anew if they turned out to share it.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const isShared = columnsShare(width, columns.length);

  const scroller = useAnimatedRef<ScrollView>();
  const { hourHeight, contentStyle, isZooming, zoom } = useZoom(scroller, (axis.end - axis.start) / 60);
  const swipe = useDaySwipe({ date, width, enabled: isShared, onSwipe: onSwipeDay });
  // Only the shared value: a gesture can't be copied to the UI thread.
  const { shift } = swipe;
  const shiftStyle = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));

  const sideScroller = useAnimatedRef<ScrollView>();
  const sideOffset = useScrollOffset(isShared ? null : sideScroller);
  // Columns that scroll again begin with the first.
  useLayoutEffect(() => {
    if (isShared) sideOffset.set(0);
  }, [isShared, sideOffset]);
  const headersStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -sideOffset.get() }] }));

  const showStart = useEffectEvent(() => {
    const now = ((nowMinutes - axis.start) / 60) * hourHeight.get();
    scroller.current?.scrollTo({ y: isToday ? Math.max(0, now - NOW_MARGIN) : 0, animated: false });
  });
  useLayoutEffect(() => showStart(), [date]);

  const row = isShared ? styles.shared : { width: columns.length * SCROLLED_COLUMN_WIDTH };
  const shownColumns = columns.map((artist, index) => (
    <TimelineColumn
      key={artist.id}
      index={index}
      isOnly={columns.length === 1}
      artist={artist}
      timeline={timeline}
      hourHeight={hourHeight}
      chargedIds={chargedIds}
      serviceName={serviceName}
      onOpenBooking={onOpenBooking}
      onPressSlot={onPressSlot}
      onOpenAbsence={onOpenAbsence}
    />
  ));
  return (
    <View style={styles.timeline} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.headers}>
        <Animated.View style={[styles.row, row, headersStyle]}>
          {columns.map((artist) => (
            <ColumnHeader key={artist.id} artist={artist} isOwn={artist.id === ownEmployeeId} />
          ))}
        </Animated.View>
        {!isShared && <ScrollArrows scroller={sideScroller} />}
      </View>
      <ZoomArea zoom={zoom} swipe={swipe}>
        <Animated.ScrollView
          ref={scroller}
          scrollEnabled={!isZooming}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.scrolled}
          {...(!isZooming && collapseOnScroll)}
          testID="agenda-timeline"
        >
          <Animated.View style={[contentStyle, shiftStyle]}>
            <HourGrid axis={axis} />
            <View style={styles.body}>
              {isShared ? (
                <View style={[styles.row, row]}>{shownColumns}</View>
              ) : (
                <Animated.ScrollView
                  ref={sideScroller}
                  horizontal
                  showsHorizontalScrollIndicator={false}
                  scrollsToTop={false}
                  contentContainerStyle={row}
                >
                  {shownColumns}
                </Animated.ScrollView>
              )}
            </View>
            {isToday && <NowLine axis={axis} minutes={nowMinutes} />}
          </Animated.View>
        </Animated.ScrollView>
      </ZoomArea>
      {columns.length === 0 && !isPending && (
        <View style={styles.empty}>
          <AppText tone="secondary">{t('quorvane.agenda.day-empty')}</AppText>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  timeline: { flex: 1, overflow: 'hidden' },
  headers: {
    // The hours stay where they are when the artists come.
    minHeight: HEADER_HEIGHT,
    overflow: 'hidden',
    marginLeft: GUTTER_WIDTH,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.border,
  },
  // Lets the end of the day out from under the button that adds to it.
  scrolled: { paddingBottom: 72 },
  row: { flexDirection: 'row' },
  shared: { flex: 1 },
  body: { flex: 1, marginLeft: GUTTER_WIDTH },
  empty: { position: 'absolute', top: 80, left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
}));
