import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { TranslationSheet } from '#/features/business-catalog/languages/translation-sheet';
import { translationErrorKey } from '#/features/business-catalog/languages/translation-error-key';
import { useCompanyLanguages } from '#/features/business-catalog/languages/use-company-languages';
import { useCompanyClock } from '#/modules/accounts';
import {
  emptyRule,
  type Promotion,
  PROMOTION_DESCRIPTION_MAX,
  PROMOTION_NAME_MAX,
} from '#/modules/promotions';
import { ClientSheet } from '#/ui/business/client-sheet';

import { usePromotionTargets } from './data/use-promotion-targets';
import { useSavePromotionTranslation } from './data/use-promotion-writes';
import { useRuleText } from './data/use-rule-text';
import { PromotionForm } from './promotion-form';
import { RuleForm } from './rule/rule-form';
import { usePromotionForm } from './use-promotion-form';

interface PromotionSheetProps {
  companyId: string;
  /** Null for a new one. */
  promotion: Promotion | null;
  canEdit: boolean;
  /** Whether the person may see what the company offers. */
  canTargets: boolean;
  onClose: () => void;
}

/** A promotion, one of its rules, or its text in another language. It is drawn only while it is open. */
export function PromotionSheet({ companyId, promotion, canEdit, canTargets, onClose }: PromotionSheetProps) {
  const t = useT();
  const { today } = useCompanyClock();
  const targets = usePromotionTargets(companyId, canTargets);
  const ruleText = useRuleText(companyId, targets);
  const languages = useCompanyLanguages(companyId);
  const translation = useSavePromotionTranslation(companyId);
  const form = usePromotionForm(companyId, promotion, onClose);
  const { rules } = form.draft;
  /** One past the last stands for a new rule. */
  const [ruleIndex, setRuleIndex] = useState<number | null>(null);
  const [language, setLanguage] = useState<string | null>(null);

  if (language !== null && promotion) {
    const back = () => {
      translation.reset();
      setLanguage(null);
    };
    return (
      <TranslationSheet
        language={language}
        baseLanguage={languages.base}
        base={promotion}
        initial={promotion.translations[language]}
        hasDescription
        nameMax={PROMOTION_NAME_MAX}
        descriptionMax={PROMOTION_DESCRIPTION_MAX}
        saving={translation.isPending}
        errorKey={translation.error && translationErrorKey(translation.error)}
        onSave={(input) => translation.mutate({ id: promotion.id, language, input }, { onSuccess: back })}
        onBack={back}
        testID="promotion-translation"
      />
    );
  }

  if (ruleIndex !== null) {
    const rule = rules[ruleIndex];
    const back = () => setRuleIndex(null);
    return (
      <ClientSheet
        visible
        title={t(rule ? 'quorvane.promotions.rule.edit' : 'quorvane.promotions.rule.new')}
        onClose={back}
        testID="promotion-rule"
      >
        <RuleForm
          rule={rule ?? emptyRule()}
          companyId={companyId}
          targets={targets}
          canTargets={canTargets}
          today={today}
          weekday={ruleText.weekday}
          onBack={back}
          onDone={(done) => {
            form.change({ rules: [...rules.slice(0, ruleIndex), done, ...rules.slice(ruleIndex + 1)] });
            back();
          }}
          onRemove={
            rule &&
            (() => {
              form.change({ rules: rules.filter((other) => other !== rule) });
              back();
            })
          }
        />
      </ClientSheet>
    );
  }

  return (
    <PromotionForm
      promotion={promotion}
      form={form}
      canEdit={canEdit}
      languages={languages}
      ruleText={ruleText}
      onOpenRule={setRuleIndex}
      onOpenLanguage={setLanguage}
      onClose={onClose}
    />
  );
}
