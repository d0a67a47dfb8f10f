import { byName } from '#/core/by-name';
import { type Toggles, withToggles } from '#/core/toggles';

import { InvalidSquadError } from './team-errors';
import type { Squad, SquadDraft } from './team-schemas';

export const SQUAD_NAME_MAX = 200;

export interface SquadEdits extends Partial<Pick<SquadDraft, 'name' | 'leaderId'>> {
  members: Toggles;
}

export function draftOfSquad({ name, leaderId, members }: Squad): SquadDraft {
  return { name, leaderId, memberIds: members.map(({ id }) => id) };
}

export function editSquad(draft: SquadDraft, { members, ...fields }: SquadEdits): SquadDraft {
  return { ...draft, ...fields, memberIds: withToggles(draft.memberIds, members) };
}

/** What is saved of a draft. */
export function squadInput({ name, leaderId, memberIds }: SquadDraft) {
  const trimmed = name.trim();
  if (!trimmed) throw new InvalidSquadError('name');
  if (!leaderId) throw new InvalidSquadError('leader');
  return {
    name: trimmed.slice(0, SQUAD_NAME_MAX),
    leaderId,
    memberIds: [...new Set(memberIds)].filter((id) => id !== leaderId),
  };
}

interface Artist {
  id: string;
  name: string;
  isActive: boolean;
}

/** Those who can be chosen: a deactivated artist only where chosen already. */
export function assignableArtists<Option extends Artist>(
  artists: readonly Option[],
  selectedIds: readonly string[],
): Option[] {
  return artists.filter(({ id, isActive }) => isActive || selectedIds.includes(id)).sort(byName);
}

/** The other squads that an artist leads or belongs to. */
export function placementOf(squads: readonly Squad[], artistId: string, currentSquadId: string | null) {
  const others = squads.filter(({ id }) => id !== currentSquadId);
  return {
    leads: others.find(({ leaderId }) => leaderId === artistId) ?? null,
    memberOf: others.find(({ members }) => members.some(({ id }) => id === artistId)) ?? null,
  };
}
