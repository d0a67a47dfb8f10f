import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { DashboardView } from '#/modules/agenda';

const QUERY_KEY = ['agenda-dashboard-view'];

/** Whose day somebody looks at, which the device remembers. */
export function useDashboardView(initial: DashboardView): [DashboardView, (view: DashboardView) => void] {
  const { getDashboardViewUseCase, saveDashboardViewUseCase } = useContainer();
  const client = useQueryClient();
  const { data: stored } = useQuery({
    queryKey: QUERY_KEY,
    queryFn: () => getDashboardViewUseCase.execute(),
    staleTime: 'static',
    meta: { persist: false },
  });
  const setView = (view: DashboardView) => {
    client.setQueryData(QUERY_KEY, view);
    // If it can't be stored, it holds until the app ends.
    saveDashboardViewUseCase.execute(view).catch(() => {});
  };
  return [stored ?? initial, setView];
}
