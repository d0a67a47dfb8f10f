import { useState } from 'react';

import { TranslationSheet } from '#/features/staff/business-catalog/languages/translation-sheet';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { useCompanyClock } from '#/modules/accounts';
import {
  emptyRule,
  type Promotion,
  PROMOTION_DESCRIPTION_MAX,
  PROMOTION_NAME_MAX,
  type PromotionRule,
} from '#/modules/promotions';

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
  const { today } = useCompanyClock();
  const targets = usePromotionTargets(companyId, canTargets);
  const ruleText = useRuleText(companyId, targets);
  const languages = useCompanyLanguages(companyId);
  const translation = useSavePromotionTranslation(companyId);
  const form = usePromotionForm(companyId, promotion, onClose);
  const [openedRule, setOpenedRule] = useState<number | null>(null);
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
        nameMax={PROMOTION_NAME_MAX}
        descriptionMax={PROMOTION_DESCRIPTION_MAX}
        saving={translation.isPending}
        error={translation.error}
        onSave={(typed) =>
          translation.mutateAsync({ id: promotion.id, language, typed }, { onSuccess: back })
        }
        onBack={back}
        testID="promotion-translation"
      />
    );
  }

  if (openedRule !== null) {
    const { rules } = form.draft;
    const rule = rules[openedRule];
    const back = () => setOpenedRule(null);
    const replaceBy = (...changed: PromotionRule[]) => {
      form.change({ rules: [...rules.slice(0, openedRule), ...changed, ...rules.slice(openedRule + 1)] });
      back();
    };
    return (
      <RuleForm
        rule={rule ?? emptyRule()}
        companyId={companyId}
        targets={targets}
        canTargets={canTargets}
        today={today}
        weekday={ruleText.weekday}
        onBack={back}
        onDone={replaceBy}
        onRemove={rule && (() => replaceBy())}
      />
    );
  }

  return (
    <PromotionForm
      promotion={promotion}
      form={form}
      canEdit={canEdit}
      languages={languages}
      ruleText={ruleText}
      onOpenRule={(index) => {
        form.keepRules();
        setOpenedRule(index);
      }}
      onOpenLanguage={setLanguage}
      onClose={onClose}
    />
  );
}
