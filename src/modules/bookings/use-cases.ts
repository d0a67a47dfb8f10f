import type { DeltaVisitsRepository } from './delta-visits-repository';
import type { Visit } from './schemas';

export class GetLocalVisitsUseCase {
  constructor(private readonly visits: DeltaVisitsRepository) {}

  execute(): Promise<Visit[]> {
    return this.visits.getLocal();
  }
}

export class SyncVisitsUseCase {
  constructor(private readonly visits: DeltaVisitsRepository) {}

  execute(): Promise<Visit[]> {
    return this.visits.sync();
  }
}
