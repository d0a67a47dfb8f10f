import { useT } from '#/core/texts/use-t';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { languageStates } from '#/features/staff/business-catalog/languages/language-status';
import { useBusinessModules } from '#/modules/accounts';
import { PACKAGE_DURATIONS, PACKAGE_NAME_MAX, type PackageTemplate } from '#/modules/clients';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import type { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { BusinessField } from '#/ui/business/business-field';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DeleteButton } from '#/ui/business/delete-button';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetFooter } from '#/ui/business/sheet-footer';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { SwitchRow } from '#/ui/kit/switch-row';

import { CoveredServices } from './covered-services';
import { PackageDiscount } from './package-discount';
import { packageTemplateErrorKey } from './package-template-error-key';
import type { PackageTemplateFormState } from './use-package-template-form';

interface PackageTemplateFormProps {
  companyId: string;
  /** Null for a new one. */
  template: PackageTemplate | null;
  canEdit: boolean;
  canDelete: boolean;
  form: PackageTemplateFormState;
  languages: ReturnType<typeof useCompanyLanguages>;
  onOpenLanguage: (code: string) => void;
  onClose: () => void;
}

export function PackageTemplateForm(props: PackageTemplateFormProps) {
  const { companyId, template, canEdit, canDelete, form, languages } = props;
  const { onOpenLanguage, onClose } = props;
  const { draft, change, isBusy, isDeleting, error } = form;
  const t = useT();
  const catalog = useMyBusinessCatalog(companyId, useBusinessModules().services);

  return (
    <ClientSheet
      visible
      title={t(template ? 'quorvane.bonos.edit' : 'quorvane.bonos.new')}
      onClose={onClose}
      testID="package-template"
      footer={
        <SheetFooter
          failure={error && t(packageTemplateErrorKey(error))}
          busy={isBusy}
          label={t('quorvane.bonos.save')}
          onSave={canEdit && form.save}
          onClose={onClose}
          testID="package-template"
        />
      }
    >
      <BusinessField
        label={t('quorvane.bonos.name')}
        value={draft.name}
        onChangeText={(name) => change({ name })}
        maxLength={PACKAGE_NAME_MAX}
        editable={canEdit}
        testID="package-template-name"
      />
      <LabelledField label={t('quorvane.bonos.duration')}>
        <ChoiceChips
          label={t('quorvane.bonos.duration')}
          options={([0, ...PACKAGE_DURATIONS] as const).map((days) => ({
            value: days,
            label: days
              ? t('quorvane.clients.package.days', { n: days })
              : t('quorvane.bonos.duration-custom'),
          }))}
          value={draft.durationDays ?? 0}
          onChange={(days) => change({ durationDays: days || null })}
          disabled={!canEdit}
          testID="package-template-days"
        />
      </LabelledField>
      <BusinessField
        label={t('quorvane.bonos.max-services')}
        value={draft.maxServices === null ? '' : String(draft.maxServices)}
        onChangeText={(text) => {
          const digits = text.replace(/\D/g, '');
          change({ maxServices: digits ? Number(digits) : null });
        }}
        inputMode="numeric"
        maxLength={4}
        editable={canEdit}
        testID="package-template-max"
      />
      <MoneyForm companyId={companyId}>
        <PackageDiscount draft={draft} onChange={change} disabled={!canEdit} />
      </MoneyForm>
      <SwitchRow
        label={t('quorvane.bonos.default')}
        value={draft.isInclude}
        onChange={(isInclude) => change({ isInclude })}
        disabled={!canEdit}
        testID="package-template-default"
      />
      <SwitchRow
        label={t('quorvane.bonos.active')}
        value={draft.active}
        onChange={(active) => change({ active })}
        disabled={!canEdit}
        testID="package-template-active"
      />
      {catalog.isLoadingError && <FailedRead onRetry={catalog.refetch} />}
      <CoveredServices
        services={catalog.data?.services ?? []}
        value={draft.serviceIds}
        onToggle={(id) => canEdit && form.toggleService(id)}
      />
      {template && languages.isMulti && canEdit && (
        <LanguageRows
          rows={languageStates(languages.all, languages.base, template.translations, template.textChangedAt)}
          onOpen={onOpenLanguage}
          testID="package-template-language"
        />
      )}
      {template && canDelete && (
        <DeleteButton
          title={t('quorvane.bonos.delete')}
          question={t('quorvane.bonos.delete-title')}
          message={t('quorvane.bonos.delete-body', { name: draft.name })}
          disabled={isBusy}
          loading={isDeleting}
          onDelete={() => form.remove(template.id)}
          testID="package-template-delete"
        />
      )}
    </ClientSheet>
  );
}
