import { settleWrite } from '#/core/query/settle-write';
import type { AgendaOwner } from '#/modules/agenda';

import type { WaitlistSlotOffer } from './records/waitlist-schemas';
import type { DeltaClientPackagesRepository } from './server/delta-client-packages-repository';
import type { DeltaClientsRepository } from './server/delta-clients-repository';
import type { DeltaPendingChargesRepository } from './server/delta-pending-charges-repository';
import type { DeltaWaitlistRepository } from './server/delta-waitlist-repository';

export class GetLocalClientsUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  execute(companyId: string) {
    return this.clients.getLocalClients(companyId);
  }
}

export class SyncClientsUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  execute(companyId: string) {
    return this.clients.syncClients(companyId);
  }
}

export class GetClientsSyncedAtUseCase {
  constructor(private readonly clients: DeltaClientsRepository) {}

  execute(companyId: string) {
    return this.clients.clientsSyncedAt(companyId);
  }
}

export class GetLocalClientPackagesUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string) {
    return this.packages.getLocalPackages(companyId);
  }
}

export class SyncClientPackagesUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string) {
    return this.packages.syncPackages(companyId);
  }
}

export class GetClientPackagesSyncedAtUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string) {
    return this.packages.packagesSyncedAt(companyId);
  }
}

export class GetLocalPackageTemplatesUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string) {
    return this.packages.getLocalTemplates(companyId);
  }
}

export class SyncPackageTemplatesUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string) {
    return this.packages.syncTemplates(companyId);
  }
}

export class DeletePackageTemplateUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string, templateId: string) {
    return settleWrite({
      asked: ['deletePackageTemplate', companyId, templateId],
      send: () => this.packages.deleteTemplate(companyId, templateId),
      isDone: async () => (await this.packages.syncTemplates(companyId)).every(({ id }) => id !== templateId),
    });
  }
}

export class RemoveClientPackageUseCase {
  constructor(private readonly packages: DeltaClientPackagesRepository) {}

  execute(companyId: string, clientId: string, packageId: string) {
    return settleWrite({
      asked: ['removeClientPackage', companyId, packageId],
      send: () => this.packages.remove(companyId, clientId, packageId),
      isDone: async () => (await this.packages.syncPackages(companyId)).every(({ id }) => id !== packageId),
    });
  }
}

export class GetLocalPendingChargesUseCase {
  constructor(private readonly charges: DeltaPendingChargesRepository) {}

  execute(companyId: string) {
    return this.charges.getLocalPending(companyId);
  }
}

export class SyncPendingChargesUseCase {
  constructor(private readonly charges: DeltaPendingChargesRepository) {}

  execute(companyId: string) {
    return this.charges.syncPending(companyId);
  }
}

export class GetPendingChargesSyncedAtUseCase {
  constructor(private readonly charges: DeltaPendingChargesRepository) {}

  execute(companyId: string) {
    return this.charges.pendingSyncedAt(companyId);
  }
}

export class GetLocalWaitlistUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  execute(owner: AgendaOwner) {
    return this.waitlist.getLocalWaitlist(owner);
  }
}

export class SyncWaitlistUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  execute(owner: AgendaOwner) {
    return this.waitlist.syncWaitlist(owner);
  }
}

export class GetWaitlistSyncedAtUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  execute(owner: AgendaOwner) {
    return this.waitlist.waitlistSyncedAt(owner);
  }
}

export class RemoveFromWaitlistUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  execute(companyId: string, entryId: string) {
    return this.waitlist.removeFromWaitlist(companyId, entryId);
  }
}

export class OfferWaitlistSlotUseCase {
  constructor(private readonly waitlist: DeltaWaitlistRepository) {}

  execute(companyId: string, entryId: string, offer: WaitlistSlotOffer) {
    return this.waitlist.offerSlot(companyId, entryId, offer);
  }
}
