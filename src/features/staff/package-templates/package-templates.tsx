import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { sortTemplates } from '#/modules/clients';
import { usePackageTemplates } from '#/queries/clients/use-package-templates';
import { useMoney } from '#/queries/company-settings/use-money';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useOpenedRecord } from '#/ui/business/use-opened-record';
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
  const list = templates.data ?? [];
  const { opened, open, openNew, close } = useOpenedRecord(list);

  return (
    <ClientsScreen
      title={t('quorvane.bonos.title')}
      right={
        modules.createPackage && (
          <IconButton
            icon="add"
            label={t('quorvane.bonos.new')}
            onPress={() => openNew()}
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
          onPress={() => open(template)}
        />
      ))}
      {opened && (
        <PackageTemplateSheet
          key={opened.key}
          companyId={companyId}
          template={opened.record}
          canEdit={opened.record ? modules.editPackage : modules.createPackage}
          canDelete={modules.editPackage}
          onClose={close}
        />
      )}
    </ClientsScreen>
  );
}
