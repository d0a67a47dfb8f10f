import { LegendList } from '@legendapp/list/react-native';

import { PullToRefresh } from '#/ui/layout/pull-to-refresh';

import type { RefreshableListProps } from './refreshable-list';

/** In a browser the list is an element of its own, which knows of no refresh control: it lies inside of that. */
export function RefreshableList<Item>({
  onRefresh,
  // The list would hand these to its element, which doesn't know them.
  onContentSizeChange: _size,
  keyboardShouldPersistTaps: _taps,
  keyboardDismissMode: _dismissal,
  ...props
}: RefreshableListProps<Item>) {
  return (
    <PullToRefresh onRefresh={onRefresh}>
      <LegendList {...props} />
    </PullToRefresh>
  );
}
