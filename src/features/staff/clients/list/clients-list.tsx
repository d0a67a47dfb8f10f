import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import type { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { ClientCard } from '#/features/staff/clients/card/client-card';
import { useStaffWaitlist } from '#/features/staff/clients/data/use-staff-waitlist';
import { NewClientSheet } from '#/features/staff/clients/sheets/new-client-sheet';
import { AddWaitlistSheet } from '#/features/staff/clients/waitlist/add-waitlist-sheet';
import { WaitlistView } from '#/features/staff/clients/waitlist/waitlist-view';
import {
  type ConversationsList,
  ConversationsView,
} from '#/features/staff/conversations/lists/conversations-view';
import { Flows } from '#/features/staff/conversations/lists/flows';
import { Templates } from '#/features/staff/conversations/lists/templates';
import { useBusinessModules } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import { activeQueue, type ClientsAccess, matchesClient, searchedClient } from '#/modules/clients';
import { enterPane } from '#/platform/focus-return';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { IconButton } from '#/ui/kit/icon-button';
import { Notice } from '#/ui/kit/notice';
import { MasterDetail } from '#/ui/layout/master-detail';
import { PaneProvider } from '#/ui/layout/pane';
import { useWindowClass } from '#/ui/layout/window-class';

import { ClientSectionList } from './client-section-list';
import { ClientsListHeader, type ClientsSegment } from './clients-list-header';

interface ClientsListProps {
  companyId: string;
  access: ClientsAccess;
  /** For the waiting list; null without one. */
  agenda: AgendaAccess | null;
  /** For the clients' visits; null for those who may see none. */
  historyAgenda: AgendaAccess | null;
}

/** Whom the company serves, and who waits for a time. */
export function ClientsList({ companyId, access, agenda, historyAgenda }: ClientsListProps) {
  const t = useT();
  const router = useRouter();
  const modules = useBusinessModules();
  const hasPane = useWindowClass() === 'expanded';
  const clients = useCompanyClients(companyId);
  const waitlist = useStaffWaitlist(agenda && agenda.owner);
  const [chosenSegment, setSegment] = useState<ClientsSegment>('clients');
  const [search, setSearch] = useState('');
  const [chosenIds, setChosenIds] = useState<Partial<Record<ClientsSegment, string>>>({});
  const [chosenMessages, setChosenMessages] = useState<ConversationsList>('flows');
  const [isAdding, setAdding] = useState(false);
  const [unknown, setUnknown] = useState(searchedClient(''));

  const segments: ClientsSegment[] = ['clients'];
  if (agenda) segments.push('waitlist');
  if (modules.flows || modules.templates) segments.push('conversations');
  const segment = segments.includes(chosenSegment) ? chosenSegment : 'clients';
  const mayAdd = { clients: access.create, waitlist: access.manageWaitlist, conversations: false }[segment];
  const messages = modules[chosenMessages] ? chosenMessages : 'templates';
  const Messages = messages === 'flows' ? Flows : Templates;
  const chosenId = chosenIds[segment] ?? null;
  // Whoever has just begun to wait may not be among the clients yet: the card reads them anew.
  const isShown = segment === 'waitlist' || clients.data?.some(({ clientId }) => clientId === chosenId);
  const selectedId = isShown ? chosenId : null;
  const pane = useRef<View>(null);
  const open = (id: string) => {
    if (!hasPane) return router.push({ pathname: '/cliente', params: { id } });
    setChosenIds({ ...chosenIds, [segment]: id });
    enterPane(pane);
  };

  const add = () => {
    const isFound = clients.data?.some(matchesClient(search));
    setUnknown(searchedClient(isFound ? '' : search));
    setAdding(true);
  };

  const list = (
    <ClientsScreen
      root
      title={t('quorvane.clients.title')}
      right={
        mayAdd && (
          <IconButton
            icon="add"
            label={t(
              segment === 'clients' ? 'quorvane.clients.new.title' : 'quorvane.staff-waitlist.add.title',
            )}
            onPress={add}
            testID="clients-add"
          />
        )
      }
      scroll={false}
      header={
        <ClientsListHeader
          segment={segment}
          segments={segments}
          onSegment={setSegment}
          waiting={waitlist.isPending || waitlist.isError ? null : activeQueue(waitlist.data ?? []).length}
          search={search}
          onSearch={setSearch}
        />
      }
      testID="clients-screen"
    >
      {agenda && segment === 'waitlist' ? (
        <WaitlistView
          agenda={agenda}
          waitlist={waitlist}
          manage={access.manageWaitlist}
          selectedClientId={hasPane ? selectedId : undefined}
          onOpenClient={open}
        />
      ) : segment === 'conversations' ? (
        <ConversationsView {...(hasPane && { opened: messages, onOpen: setChosenMessages })} />
      ) : (
        <ClientSectionList
          companyId={companyId}
          access={access}
          clients={clients}
          search={search}
          selectedId={hasPane ? selectedId : undefined}
          onOpen={({ clientId }) => open(clientId)}
        />
      )}
    </ClientsScreen>
  );
  return (
    <>
      <MasterDetail
        master={list}
        paneRef={pane}
        detail={
          <PaneProvider value>
            {segment === 'conversations' ? (
              <Messages companyId={companyId} />
            ) : selectedId ? (
              <ClientCard
                key={selectedId}
                pane
                companyId={companyId}
                access={access}
                agenda={historyAgenda}
                waitlistAgenda={agenda}
                clientId={selectedId}
              />
            ) : (
              <Notice icon="person-outline" text={t('quorvane.clients.pick-one')} testID="clients-pick-one" />
            )}
          </PaneProvider>
        }
      />
      {segment === 'clients' && access.create && (
        <NewClientSheet
          companyId={companyId}
          visible={isAdding}
          suggested={unknown}
          onClose={() => setAdding(false)}
          onCreated={(id) => {
            setAdding(false);
            open(id);
          }}
        />
      )}
      {agenda && segment === 'waitlist' && isAdding && (
        <AddWaitlistSheet agenda={agenda} onClose={() => setAdding(false)} />
      )}
    </>
  );
}
