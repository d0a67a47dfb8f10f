/*
 * Decides whether the service form may open and with what it begins. The address gives an optional
 * service id, and the matching right to edit or create is checked before anything is read. The
 * inner component then waits for the catalog and starts a fresh form for each service added in a
 * row.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';
import { BackTo } from '#/ui/layout/back-to';

import { ServiceForm } from './service-form';
import { UnreadService } from './unread-service';
import type { ServiceStart } from './use-service-form';
import { useServiceToEdit } from './use-service-to-edit';

/** Changes the service that the address names, or adds one. */
export function ServiceFormScreen() {
  const { serviceId, categoryId } = useLocalSearchParams<{ serviceId?: string; categoryId?: string }>();
  const session = useActingCompanySession();
  const { createService, editService } = useBusinessModules();
  if (!session) return null;
  const mayOpen = serviceId ? editService : createService;
  // The key remounts everything when the address names another service, so no draft carries over.
  return mayOpen ? (
    <FoundServiceForm
      key={serviceId}
      companyId={session.companyId}
      serviceId={serviceId}
      categoryId={categoryId}
    />
  ) : (
    <BackTo list="/my-services" />
  );
}

interface FoundServiceFormProps {
  companyId: string;
  serviceId?: string;
  categoryId?: string;
}

function FoundServiceForm({ companyId, serviceId, categoryId }: FoundServiceFormProps) {
  const t = useT();
  const { catalog, service, ...read } = useServiceToEdit(companyId, serviceId);
  // Grows by one per added service. Its length is the form's key, so going from 0 to 1 discards
  // the old form's state, and its last entry is the new form's start.
  const [added, setAdded] = useState<ServiceStart[]>([]);
  // With an id the service itself must be found; without one the catalog is enough.
  if (catalog && (service || !serviceId)) {
    return (
      <ServiceForm
        // Anew for each that is added.
        key={added.length}
        companyId={companyId}
        catalog={catalog}
        service={service}
        start={added.at(-1) ?? { categoryId }}
        onAddAnother={(last) => setAdded([...added, last])}
      />
    );
  }
  const title = t(serviceId ? 'quorvane.business.service.edit' : 'quorvane.business.service.new');
  return <UnreadService title={title} read={read} />;
}
