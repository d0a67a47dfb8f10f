import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

import { useContainer } from '#/container/use-container';
import { agendaKey } from '#/queries/agenda/agenda-key';
import { useSearchAnnounced } from '#/ui/business/use-search-announced';
import { dialedDigits } from '#/ui/format/phone';

const PAUSE_MS = 300;

/** Searches the company's clients for what is typed, once whoever types pauses. */
export function useClientSearch(companyId: string, enabled: boolean) {
  const { searchClientsUseCase } = useContainer();
  const [query, setQuery] = useState('');
  const [searched, setSearched] = useState('');
  useEffect(() => {
    // A phone number has digits only, however it is typed.
    const asked = /\p{L}/u.test(query) ? query : dialedDigits(query);
    const timer = setTimeout(() => setSearched(asked), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [...agendaKey(companyId), 'clients', searched],
    queryFn: () => searchClientsUseCase.execute(companyId, searched),
    enabled: enabled && searched.trim().length >= 2,
    staleTime: 0,
    meta: { persist: false },
  });
  useSearchAnnounced(searched, data && !isFetching ? data.length : null);
  return { query, setQuery, results: data ?? [], isSearching: isFetching, isError, refetch };
}
