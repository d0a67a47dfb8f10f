import { useState } from 'react';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { useBookableEmployees } from '#/features/staff/clients/data/use-bookable-employees';
import { useWaitlistRemovals } from '#/features/staff/clients/data/use-client-removals';
import { AddWaitlistSheet } from '#/features/staff/clients/waitlist/add-waitlist-sheet';
import { WaitlistEntryCard } from '#/features/staff/clients/waitlist/waitlist-entry-card';
import type { AgendaAccess } from '#/modules/agenda';
import { canRemoveEntry, clientQueue, type StaffWaitlistEntry } from '#/modules/clients';
import { NoEntries } from '#/ui/business/no-entries';
import { SectionTitle } from '#/ui/business/section-title';
import { FailureText } from '#/ui/kit/failure-text';
import { TextButton } from '#/ui/kit/text-button';

interface ClientWaitlistProps {
  agenda: AgendaAccess;
  waitlist: LocalFirstResult<StaffWaitlistEntry[]>;
  client: { clientId: string; name: string };
  /** Whether the person may add and take off. */
  manage: boolean;
}

/** What a client waits for. */
export function ClientWaitlist({ agenda, waitlist, client, manage }: ClientWaitlistProps) {
  const t = useT();
  const bookable = useBookableEmployees(agenda.owner.companyId);
  const removals = useWaitlistRemovals(agenda.owner);
  const [isAdding, setAdding] = useState(false);
  const places = clientQueue(waitlist.data ?? [], client.clientId);
  if (places.length === 0 && !manage && !waitlist.isError) return null;
  return (
    <>
      <SectionTitle
        title={t('quorvane.staff-waitlist.section')}
        action={
          manage && (
            <TextButton
              title={t('quorvane.staff-waitlist.add-link')}
              onPress={() => setAdding(true)}
              testID="client-waitlist-add"
            />
          )
        }
      />
      {places.length === 0 && <NoEntries read={waitlist} text={t('quorvane.staff-waitlist.client-none')} />}
      {places.map(({ entry, position }) => (
        <WaitlistEntryCard
          key={entry.id}
          entry={entry}
          position={position}
          isLeaving={removals.isLeaving(entry)}
          onRemove={
            manage && canRemoveEntry(entry, bookable)
              ? () => removals.confirm({ ...entry, clientName: client.name })
              : undefined
          }
        />
      ))}
      {removals.failure && <FailureText>{removals.failure}</FailureText>}
      {isAdding && <AddWaitlistSheet agenda={agenda} client={client} onClose={() => setAdding(false)} />}
    </>
  );
}
