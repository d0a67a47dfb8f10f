import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { type PackageTemplate, sortTemplates } from '#/modules/clients';
import { usePackageTemplates } from '#/queries/clients/use-package-templates';
import { useMoney } from '#/queries/company-settings/use-money';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';

import { PackageTemplateCard } from './package-template-card';
import { PackageTemplateSheet } from './package-template-sheet';

/** The packages that the company sells to its clients. */
export function PackageTemplates({ companyId }: { companyId: string }) {
  const t = useT();
  const modules = useBusinessModules();
  const { money } = useMoney(companyId);
  const templates = usePackageTemplates(companyId);
  /** Its template is null for a new one. */
  const [opened, setOpened] = useState<{ template: PackageTemplate | null } | null>(null);
  const list = templates.data ?? [];
  // One that colleagues have deleted meanwhile stays what it is, and isn't made anew.
  const shown = list.find(({ id }) => id === opened?.template?.id) ?? opened?.template ?? null;

  return (
    <ClientsScreen
      title={t('quorvane.bonos.title')}
      right={
        modules.createPackage && (
          <IconButton
            icon="add"
            label={t('quorvane.bonos.new')}
            onPress={() => setOpened({ template: null })}
            testID="package-templates-add"
          />
        )
      }
      header={
        templates.isSyncFailed &&
        list.length > 0 && (
          <OfflineStrip text={t('quorvane.agenda.offline')} testID="package-templates-offline" />
        )
      }
      onRefresh={templates.refetch}
      backTestID="package-templates-back"
      testID="package-templates"
    >
      <AppText tone="secondary">{t('quorvane.bonos.hint')}</AppText>
      {list.length === 0 && (
        <NoRecords read={templates} icon="ticket-outline" text={t('quorvane.bonos.empty')} />
      )}
      {sortTemplates(list).map((template) => (
        <PackageTemplateCard
          key={template.id}
          template={template}
          money={money}
          onPress={() => setOpened({ template })}
        />
      ))}
      {opened && (
        <PackageTemplateSheet
          key={opened.template?.id ?? 'new'}
          companyId={companyId}
          template={shown}
          canEdit={shown ? modules.editPackage : modules.createPackage}
          canDelete={modules.editPackage}
          onClose={() => setOpened(null)}
        />
      )}
    </ClientsScreen>
  );
}
