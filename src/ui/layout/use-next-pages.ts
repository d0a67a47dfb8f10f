import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** A list that comes page by page. */
export interface NextPages {
  hasNextPage: boolean;
  isFetching: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => unknown;
}

/** What a list shows, and what of it lies below. */
interface Place {
  scrollLength: number;
  distanceFromEnd: number;
}

/** A page that has just come counts as read to its end until it is drawn and the list has found its place again. */
const SETTLE_MS = 100;

/**
 * Spread onto a list, it has the next page read whenever less than so many of the list's heights are left below. Lists
 * tell of their end only once for each height, and then perhaps while nothing can be asked for. After a failure, people
 * ask.
 */
export function useNextPages(
  pages: NextPages | undefined,
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void,
  /** For a list whose events don't tell all of it. */
  placeOf?: () => Place | undefined,
  heightsLeft = 0.5,
) {
  const told = useRef({ offset: 0, height: 0, contentHeight: 0 });
  // Only so that the effect below runs when it has changed.
  const [, setNearEnd] = useState(false);
  const look = () => {
    const { offset, height, contentHeight } = told.current;
    const place = placeOf?.() ?? { scrollLength: height, distanceFromEnd: contentHeight - offset - height };
    // A page that lies behind another one has no height in a browser.
    const isNear = place.scrollLength > 0 && place.distanceFromEnd <= place.scrollLength * heightsLeft;
    setNearEnd(isNear);
    return isNear;
  };

  const mayAsk = Boolean(pages?.hasNextPage && !pages.isFetching && !pages.isFetchNextPageError);
  const ask = useEffectEvent(() => {
    if (look()) pages?.fetchNextPage();
  });
  // Whatever was drawn anew may have made the list shorter.
  useEffect(() => {
    if (!mayAsk) return;
    const timer = setTimeout(() => ask(), SETTLE_MS);
    return () => clearTimeout(timer);
  });

  const move = (change: Partial<typeof told.current>) => {
    Object.assign(told.current, change);
    look();
  };
  return {
    onScroll(event: NativeSyntheticEvent<NativeScrollEvent>) {
      onScroll(event);
      const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
      move({
        offset: contentOffset.y,
        height: layoutMeasurement.height,
        contentHeight: contentSize.height,
      });
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => move({ height: nativeEvent.layout.height }),
    onContentSizeChange: (_width: number, contentHeight: number) => move({ contentHeight }),
  };
}
