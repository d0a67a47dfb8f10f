import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type CompanySession, useBusinessModules } from '#/modules/accounts';
import { type Role, splitRoles } from '#/modules/team';
import { useRoles } from '#/queries/team/use-roles';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { useOpenedRecord } from '#/ui/business/use-opened-record';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { spacing } from '#/ui/theme/scales';

import { RoleCard } from './role-card';
import { RoleSheet } from './role-sheet';

/** What the staff may do: the roles that come with the app, and the company's own. */
export function Roles({ session }: { session: CompanySession }) {
  const t = useT();
  const { createRole } = useBusinessModules();
  const { data, isPending, isSyncFailed, refetch } = useRoles(session.companyId);
  const roles = data?.roles ?? [];
  const { opened, open, openNew, close } = useOpenedRecord(roles);
  const { custom, system } = splitRoles(roles);
  const cardOf = (role: Role) => <RoleCard key={role.id} role={role} onPress={() => open(role)} />;

  return (
    <ClientsScreen
      title={t('quorvane.team.roles.title')}
      right={
        createRole && (
          <IconButton
            icon="add"
            label={t('quorvane.team.role.new')}
            onPress={() => openNew()}
            testID="roles-new"
          />
        )
      }
      header={isSyncFailed && roles.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      onRefresh={refetch}
      testID="roles-screen"
    >
      <AppText tone="secondary">{t('quorvane.team.roles.hint')}</AppText>
      {isPending ? (
        <Loading />
      ) : !data ? (
        <Notice text={t('quorvane.clients.needs-network')} onRetry={refetch} />
      ) : (
        <View style={styles.list} testID="roles-list">
          {custom.length > 0 ? (
            <SectionTitle title={t('quorvane.team.roles.custom')} />
          ) : (
            <AppText tone="secondary">{t('quorvane.team.roles.no-custom')}</AppText>
          )}
          {custom.map(cardOf)}
          <SectionTitle title={t('quorvane.team.roles.system')} />
          {system.map(cardOf)}
        </View>
      )}
      {opened && (
        <RoleSheet
          key={opened.key}
          session={session}
          role={opened.record}
          copied={opened.copied}
          permissions={data?.permissions ?? []}
          onCopy={openNew}
          onClose={close}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.md } });
