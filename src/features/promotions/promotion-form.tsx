import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { LanguageRows } from '#/features/business-catalog/languages/language-rows';
import { languageStates } from '#/features/business-catalog/languages/language-status';
import type { useCompanyLanguages } from '#/features/business-catalog/languages/use-company-languages';
import { type Promotion, PROMOTION_DESCRIPTION_MAX, PROMOTION_NAME_MAX } from '#/modules/promotions';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { BusinessRow } from '#/ui/business/business-row';
import { ClientSheet } from '#/ui/business/client-sheet';
import { SectionTitle } from '#/ui/business/section-title';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TextButton } from '#/ui/kit/text-button';

import { useColors } from '#/ui/theme/use-colors';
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
  const colors = useColors();
  const confirmRemoval = () =>
    confirmDeletion({
      title: t('quorvane.promotions.delete-title'),
      message: t('quorvane.promotions.delete-body'),
      onDelete: form.remove,
    });

  return (
    <ClientSheet
      visible
      title={t(promotion ? 'quorvane.promotions.edit' : 'quorvane.promotions.new')}
      onClose={onClose}
      testID="promotion"
      footer={
        <>
          {error && <FailureText>{t(promotionErrorKey(error))}</FailureText>}
          {canEdit ? (
            <SheetButtons
              busy={isBusy}
              label={t('quorvane.promotions.save')}
              onCancel={onClose}
              onSave={form.save}
              testID="promotion"
            />
          ) : (
            <BusinessButton
              variant="secondary"
              title={t('quorvane.common.cancel')}
              onPress={onClose}
              testID="promotion-cancel"
            />
          )}
        </>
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
        <BusinessButton
          variant="dangerOutline"
          icon={<Ionicons name="trash-outline" size={18} color={colors.danger} />}
          title={t('quorvane.promotions.delete')}
          disabled={isBusy}
          onPress={confirmRemoval}
          testID="promotion-delete"
        />
      )}
    </ClientSheet>
  );
}
