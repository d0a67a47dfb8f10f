import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';

/** Has the screens follow what others change in the company's agenda. */
export function useAgendaRealtime(companyId: string | null): void {
  const { calendarChanges, syncEngine } = useContainer();
  useEffect(() => {
    if (companyId === null) return;
    return calendarChanges.subscribe(companyId, (change) => syncEngine.notify(change));
  }, [companyId, calendarChanges, syncEngine]);
}
