import { compareTexts } from '#/core/compare-texts';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaFollowRequestsRepository } from './delta-follow-requests-repository';
import type { FollowRequest } from './follow-request-schema';

export class GetLocalFollowRequestsUseCase {
  constructor(private readonly requests: DeltaFollowRequestsRepository) {}

  async execute(companyId: string): Promise<FollowRequest[]> {
    return oldestFirst(await this.requests.getLocalRequests(companyId));
  }
}

export class SyncFollowRequestsUseCase {
  constructor(private readonly requests: DeltaFollowRequestsRepository) {}

  async execute(companyId: string): Promise<FollowRequest[]> {
    return oldestFirst(await this.requests.syncRequests(companyId));
  }
}

export class GetFollowRequestsSyncedAtUseCase {
  constructor(private readonly requests: DeltaFollowRequestsRepository) {}

  execute(companyId: string): Promise<string | null> {
    return this.requests.requestsSyncedAt(companyId);
  }
}

export class RespondFollowRequestUseCase {
  constructor(private readonly requests: DeltaFollowRequestsRepository) {}

  execute(companyId: string, id: string, accept: boolean): Promise<void> {
    return settleWrite({
      asked: ['respondFollowRequest', companyId, id, accept],
      send: () => this.requests.respond(companyId, id, accept),
      isDone: async () => (await this.requests.syncRequests(companyId)).every((request) => request.id !== id),
    });
  }
}

function oldestFirst(requests: readonly FollowRequest[]): FollowRequest[] {
  return [...requests].sort((a, b) => compareTexts(a.requestedAt, b.requestedAt) || compareTexts(a.id, b.id));
}
