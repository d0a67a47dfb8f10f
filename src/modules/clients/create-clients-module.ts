import type { Infrastructure } from '#/core/infrastructure';

import { AddClientUseCase } from './client-rules/add-client-use-case';
import { SetClientBlockUseCase } from './client-rules/set-client-block-use-case';
import { UpdateClientUseCase } from './client-rules/update-client-use-case';
import { AssignClientPackageUseCase } from './packages/assign-client-package-use-case';
import { SavePackageTemplateTranslationUseCase } from './packages/save-package-template-translation-use-case';
import { SavePackageTemplateUseCase } from './packages/save-package-template-use-case';
import { DeltaClientPackagesRepository } from './server/delta-client-packages-repository';
import { DeltaClientsRepository } from './server/delta-clients-repository';
import { DeltaPendingChargesRepository } from './server/delta-pending-charges-repository';
import { DeltaWaitlistRepository } from './server/delta-waitlist-repository';
import {
  DeletePackageTemplateUseCase,
  GetClientPackagesSyncedAtUseCase,
  GetClientsSyncedAtUseCase,
  GetLocalClientPackagesUseCase,
  GetLocalClientsUseCase,
  GetLocalPackageTemplatesUseCase,
  GetLocalPendingChargesUseCase,
  GetLocalWaitlistUseCase,
  GetPendingChargesSyncedAtUseCase,
  GetWaitlistSyncedAtUseCase,
  OfferWaitlistSlotUseCase,
  RemoveClientPackageUseCase,
  RemoveFromWaitlistUseCase,
  SyncClientPackagesUseCase,
  SyncClientsUseCase,
  SyncPackageTemplatesUseCase,
  SyncPendingChargesUseCase,
  SyncWaitlistUseCase,
} from './use-cases';
import { AddToWaitlistUseCase } from './waitlist/add-to-waitlist-use-case';

export function createClientsModule({
  staffHttpClient,
  ledgerHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'ledgerHttpClient' | 'rowStore'>) {
  const clients = new DeltaClientsRepository(staffHttpClient, rowStore);
  const packages = new DeltaClientPackagesRepository(staffHttpClient, rowStore);
  const charges = new DeltaPendingChargesRepository(ledgerHttpClient, rowStore);
  const waitlist = new DeltaWaitlistRepository(staffHttpClient, rowStore);
  return {
    getLocalClientsUseCase: new GetLocalClientsUseCase(clients),
    syncClientsUseCase: new SyncClientsUseCase(clients),
    getClientsSyncedAtUseCase: new GetClientsSyncedAtUseCase(clients),
    updateClientUseCase: new UpdateClientUseCase(clients),
    addClientUseCase: new AddClientUseCase(clients),
    setClientBlockUseCase: new SetClientBlockUseCase(clients),
    getLocalClientPackagesUseCase: new GetLocalClientPackagesUseCase(packages),
    syncClientPackagesUseCase: new SyncClientPackagesUseCase(packages),
    getClientPackagesSyncedAtUseCase: new GetClientPackagesSyncedAtUseCase(packages),
    getLocalPackageTemplatesUseCase: new GetLocalPackageTemplatesUseCase(packages),
    syncPackageTemplatesUseCase: new SyncPackageTemplatesUseCase(packages),
    savePackageTemplateUseCase: new SavePackageTemplateUseCase(packages),
    savePackageTemplateTranslationUseCase: new SavePackageTemplateTranslationUseCase(packages),
    deletePackageTemplateUseCase: new DeletePackageTemplateUseCase(packages),
    assignClientPackageUseCase: new AssignClientPackageUseCase(packages),
    removeClientPackageUseCase: new RemoveClientPackageUseCase(packages),
    getLocalPendingChargesUseCase: new GetLocalPendingChargesUseCase(charges),
    syncPendingChargesUseCase: new SyncPendingChargesUseCase(charges),
    getPendingChargesSyncedAtUseCase: new GetPendingChargesSyncedAtUseCase(charges),
    getLocalStaffWaitlistUseCase: new GetLocalWaitlistUseCase(waitlist),
    syncStaffWaitlistUseCase: new SyncWaitlistUseCase(waitlist),
    getStaffWaitlistSyncedAtUseCase: new GetWaitlistSyncedAtUseCase(waitlist),
    addToStaffWaitlistUseCase: new AddToWaitlistUseCase(waitlist),
    removeFromStaffWaitlistUseCase: new RemoveFromWaitlistUseCase(waitlist),
    offerWaitlistSlotUseCase: new OfferWaitlistSlotUseCase(waitlist),
  };
}
