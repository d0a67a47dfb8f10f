import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import type { Squad } from '#/modules/team';
import { useMyArtists } from '#/queries/business-catalog/use-my-artists';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';

import { SquadCard } from './squad-card';
import { SquadSheet } from './squad-sheet';
import { useSquads } from './use-squads';

/** Artists under one of them, who sees and does more. */
export function Squads({ companyId }: { companyId: string }) {
  const t = useT();
  const { createSquad, editSquad, deleteSquad } = useBusinessModules();
  const squads = useSquads(companyId);
  const artists = useMyArtists(companyId);
  /** Its squad is null for a new one. */
  const [opened, setOpened] = useState<{ squad: Squad | null } | null>(null);
  const list = squads.data ?? [];
  const scroll = useBodyScroll({ onRefresh: squads.refetch });
  // One that colleagues have deleted meanwhile stays what it is, and isn't made anew.
  const shown = list.find(({ id }) => id === opened?.squad?.id) ?? opened?.squad ?? null;

  return (
    <ClientsScreen
      title={t('quorvane.team.squads.title')}
      right={
        createSquad && (
          <IconButton
            icon="add"
            label={t('quorvane.team.squad.new')}
            onPress={() => setOpened({ squad: null })}
            testID="squads-new"
          />
        )
      }
      header={squads.isSyncFailed && list.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      scroll={false}
      testID="squads-screen"
    >
      <FlatList
        {...scroll}
        data={list}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <SquadCard squad={item} onPress={(squad) => setOpened({ squad })} />}
        ListHeaderComponent={<AppText tone="secondary">{t('quorvane.team.squads.hint')}</AppText>}
        ListEmptyComponent={
          <NoRecords read={squads} icon="people-outline" text={t('quorvane.team.squads.empty')} />
        }
        contentContainerStyle={[scroll.contentContainerStyle, styles.list]}
        windowSize={LIST_WINDOW}
        testID="squads-list"
      />
      {opened && (
        <SquadSheet
          key={opened.squad?.id ?? 'new'}
          companyId={companyId}
          squad={shown}
          squads={list}
          artists={artists}
          canEdit={shown ? editSquad : createSquad}
          canDelete={deleteSquad}
          onClose={() => setOpened(null)}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
