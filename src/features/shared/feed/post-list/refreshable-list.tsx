import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import type { Ref } from 'react';

import { PullToRefresh } from '#/ui/layout/pull-to-refresh';

export type RefreshableListProps<Item> = LegendListProps<Item> & {
  onRefresh: () => unknown;
  ref?: Ref<LegendListRef>;
};

/** A list that is pulled down to refresh it. */
export function RefreshableList<Item>({ onRefresh, ...props }: RefreshableListProps<Item>) {
  return <LegendList {...props} refreshControl={<PullToRefresh onRefresh={onRefresh} />} />;
}
