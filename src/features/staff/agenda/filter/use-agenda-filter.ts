import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useActingCompanySession } from '#/modules/accounts';
import {
  type AgendaAccess,
  type AgendaFilter,
  ALL_TYPES,
  canFilterArtists,
  canFilterTypes,
  defaultFilter,
  filteredVisible,
  hasEmployee,
  isFiltering,
} from '#/modules/agenda';
import { type ShownArtist, useAgendaNames } from '#/queries/agenda/use-agenda-names';

interface AgendaFilterState {
  filter: AgendaFilter;
  setFilter: (filter: AgendaFilter) => void;
  /** Those to choose from. */
  artists: ShownArtist[];
  typesOffered: boolean;
  /** The access without what the filter hides. */
  filtered: AgendaAccess;
  active: boolean;
}

/** Reads what the device remembers of the filter. */
export function useFilterQuery({ owner: { companyId, scope }, visible }: AgendaAccess) {
  const { getAgendaFilterUseCase } = useContainer();
  const session = useActingCompanySession();
  return queryOptions({
    queryKey: ['agenda-filter', companyId, scope, visible ? [...visible].sort().join() : '*'],
    queryFn: () => getAgendaFilterUseCase.execute(companyId, scope, session, visible),
    staleTime: 'static',
    meta: { persist: false },
  });
}

/** What of the agenda somebody wants to see. All screens of a company share it, and the device remembers it. */
export function useAgendaFilter(access: AgendaAccess): AgendaFilterState {
  const { saveAgendaFilterUseCase } = useContainer();
  const client = useQueryClient();
  const session = useActingCompanySession();
  const { artist, knownArtists } = useAgendaNames(access);
  const { visible, context } = access;
  const { companyId, scope } = access.owner;

  const query = useFilterQuery(access);
  const { data: stored } = useQuery(query);
  const chosen = stored ?? defaultFilter(scope, session);
  const typesOffered = canFilterTypes(context);
  const filter = typesOffered ? chosen : { ...chosen, types: ALL_TYPES };

  return {
    filter,
    setFilter(next) {
      client.setQueryData(query.queryKey, next);
      // If it can't be stored, it holds until the app ends.
      saveAgendaFilterUseCase.execute(companyId, next).catch(() => {});
    },
    artists: canFilterArtists(scope)
      ? knownArtists
          .filter(({ id, isActive }) => isActive && hasEmployee(visible, id))
          .map(({ id }) => artist(id))
      : [],
    typesOffered,
    filtered: { ...access, visible: filteredVisible(visible, filter), show: new Set(filter.types) },
    active: isFiltering(filter),
  };
}
