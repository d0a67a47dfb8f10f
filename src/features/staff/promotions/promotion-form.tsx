import { useT } from '#/core/texts/use-t';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { languageStates } from '#/features/staff/business-catalog/languages/language-status';
import { type Promotion, PROMOTION_DESCRIPTION_MAX, PROMOTION_NAME_MAX } from '#/modules/promotions';
import type { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { BusinessRow } from '#/ui/business/business-row';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DeleteButton } from '#/ui/business/delete-button';
import { SectionTitle } from '#/ui/business/section-title';
import { SheetFooter } from '#/ui/business/sheet-footer';
import { AppText } from '#/ui/kit/app-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TextButton } from '#/ui/kit/text-button';

import { promotionErrorKey } from './data/promotion-error-key';
import type { RuleText } from './data/use-rule-text';
import type { PromotionFormState } from './use-promotion-form';

interface PromotionFormProps {
  /** Null for a new one. */
  promotion: Promotion | null;
  form: PromotionFormState;
  canEdit: boolean;
  languages: ReturnType<typeof useCompanyLanguages>;
  ruleText: RuleText;
  /** Takes the rule's place; one past the last is for a new one. */
  onOpenRule: (index: number) => void;
  onOpenLanguage: (code: string) => void;
  onClose: () => void;
}

export function PromotionForm(props: PromotionFormProps) {
  const { promotion, form, canEdit, languages, ruleText, onOpenRule, onOpenLanguage, onClose } = props;
  const { draft, change, isBusy, error } = form;
  const t = useT();

  return (
    <ClientSheet
      visible
      title={t(promotion ? 'quorvane.promotions.edit' : 'quorvane.promotions.new')}
      onClose={onClose}
      testID="promotion"
      footer={
        <SheetFooter
          failure={error && t(promotionErrorKey(error))}
          busy={isBusy}
          label={t('quorvane.promotions.save')}
          onSave={canEdit && form.save}
          onClose={onClose}
          testID="promotion"
        />
      }
    >
      <BusinessField
        label={t('quorvane.promotions.name')}
        value={draft.name}
        onChangeText={(name) => change({ name })}
        maxLength={PROMOTION_NAME_MAX}
        editable={canEdit}
        testID="promotion-name"
      />
      <BusinessField
        label={t('quorvane.promotions.description')}
        value={draft.description}
        onChangeText={(description) => change({ description })}
        maxLength={PROMOTION_DESCRIPTION_MAX}
        multiline
        editable={canEdit}
        testID="promotion-description"
      />
      <SwitchRow
        label={t('quorvane.promotions.active')}
        value={draft.active}
        onChange={(active) => change({ active })}
        disabled={!canEdit}
        testID="promotion-active"
      />
      {promotion && languages.isMulti && canEdit && (
        <LanguageRows
          rows={languageStates(
            languages.all,
            languages.base,
            promotion.translations,
            promotion.textChangedAt,
          )}
          onOpen={onOpenLanguage}
          testID="promotion-language"
        />
      )}
      <SectionTitle
        title={t('quorvane.promotions.rules')}
        action={
          canEdit && (
            <TextButton
              title={t('quorvane.promotions.add-rule')}
              onPress={() => onOpenRule(draft.rules.length)}
              testID="promotion-add-rule"
            />
          )
        }
      />
      {draft.rules.length === 0 ? (
        <AppText tone="secondary">{t('quorvane.promotions.no-rules')}</AppText>
      ) : (
        <BusinessCard rows>
          {draft.rules.map((rule, index) => (
            <BusinessRow
              key={index}
              title={ruleText.title(rule)}
              subtitle={[
                ruleText.windowText(rule),
                ...(rule.active ? [] : [t('quorvane.promotions.rule-inactive')]),
              ].join('\n')}
              onPress={canEdit ? () => onOpenRule(index) : undefined}
              testID={`promotion-rule-${index}`}
            />
          ))}
        </BusinessCard>
      )}
      {promotion && canEdit && (
        <DeleteButton
          title={t('quorvane.promotions.delete')}
          question={t('quorvane.promotions.delete-title')}
          message={t('quorvane.promotions.delete-body')}
          disabled={isBusy}
          onDelete={() => form.remove(promotion.id)}
          testID="promotion-delete"
        />
      )}
    </ClientSheet>
  );
}
