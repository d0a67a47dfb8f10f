import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { useMyArtists } from '#/queries/business-catalog/use-my-artists';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { useOpenedRecord } from '#/ui/business/use-opened-record';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { SquadCard } from './squad-card';
import { SquadSheet } from './squad-sheet';
import { useSquads } from './use-squads';

/** Artists under one of them, who sees and does more. */
export function Squads({ companyId }: { companyId: string }) {
  const t = useT();
  const { createSquad, editSquad, deleteSquad } = useBusinessModules();
  const squads = useSquads(companyId);
  const artists = useMyArtists(companyId);
  const list = squads.data ?? [];
  const { opened, open, openNew, close } = useOpenedRecord(list);
  const scroll = useBodyScroll({ onRefresh: squads.refetch });

  return (
    <ClientsScreen
      title={t('quorvane.team.squads.title')}
      right={
        createSquad && (
          <IconButton
            icon="add"
            label={t('quorvane.team.squad.new')}
            onPress={() => openNew()}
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
        renderItem={({ item }) => <SquadCard squad={item} onPress={open} />}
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
          key={opened.key}
          companyId={companyId}
          squad={opened.record}
          squads={list}
          artists={artists}
          canEdit={opened.record ? editSquad : createSquad}
          canDelete={deleteSquad}
          onClose={close}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.md } });
