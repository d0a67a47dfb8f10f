import type { LastTry } from '#/core/query/save-new-record';
import { saveOverNewest } from '#/core/query/save-over-newest';

import type { DeltaTeamRepository } from './delta-team-repository';
import { draftOfSquad, editSquad, type SquadEdits, squadInput } from './squad-rules';
import type { SquadDraft } from './team-schemas';

export interface SquadSave extends LastTry {
  /** Left out for a new one. */
  id?: string;
  /** What the form began with. */
  start: SquadDraft;
  edits: SquadEdits;
}

export class SaveSquadUseCase {
  constructor(private readonly team: DeltaTeamRepository) {}

  async execute(companyId: string, { start, edits, ...save }: SquadSave): Promise<void> {
    const input = squadInput(editSquad(start, edits));
    await saveOverNewest({
      ...save,
      readAll: () => this.team.syncSquads(companyId),
      isLike: ({ name }) => name === input.name,
      send: (id, newest) =>
        this.team.saveSquad(
          companyId,
          id,
          newest ? squadInput(editSquad(draftOfSquad(newest), edits)) : input,
        ),
    });
  }
}
