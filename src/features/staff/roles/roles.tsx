import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type CompanySession, useBusinessModules } from '#/modules/accounts';
import { type Role, splitRoles } from '#/modules/team';
import { useRoles } from '#/queries/team/use-roles';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { RoleCard } from './role-card';
import { RoleSheet } from './role-sheet';

/** What the staff may do: the roles that come with the app, and the company's own. */
export function Roles({ session }: { session: CompanySession }) {
  const t = useT();
  const { createRole } = useBusinessModules();
  const { data, isPending, isSyncFailed, refetch } = useRoles(session.companyId);
  /** Its role is null for a new one, which may begin as a copy. */
  const [opened, setOpened] = useState<{ role: Role | null; copied?: Role } | null>(null);
  const { custom, system } = splitRoles(data?.roles ?? []);
  // One that colleagues have deleted meanwhile stays what it is, and isn't made anew.
  const shown = data?.roles.find(({ id }) => id === opened?.role?.id) ?? opened?.role ?? null;
  const cardOf = (role: Role) => <RoleCard key={role.id} role={role} onPress={() => setOpened({ role })} />;

  return (
    <ClientsScreen
      title={t('quorvane.team.roles.title')}
      right={
        createRole && (
          <IconButton
            icon="add"
            label={t('quorvane.team.role.new')}
            onPress={() => setOpened({ role: null })}
            testID="roles-new"
          />
        )
      }
      header={
        isSyncFailed && data && data.roles.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} />
      }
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
          key={`${opened.role?.id}/${opened.copied?.id}`}
          session={session}
          role={shown}
          copied={opened.copied}
          permissions={data?.permissions ?? []}
          onCopy={(role) => setOpened({ role: null, copied: role })}
          onClose={() => setOpened(null)}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
