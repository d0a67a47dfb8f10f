import { useState } from 'react';

import { useLanguage, useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { GuidedStepBar } from '#/features/staff/business-catalog/onboarding/guided-step-bar';
import { useGuidedStep } from '#/features/staff/business-catalog/onboarding/use-guided-step';
import { useBusinessModules } from '#/modules/accounts';
import { buildSections } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { SearchField } from '#/ui/business/search-field';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { ChosenCategories } from './chosen-categories';
import { TagCategories } from './tag-categories';
import { useServiceCategories } from './use-service-categories';

/** What a business offers, chosen among what businesses of its kind do, in the order that its clients see. */
export function ServiceCategoriesSection({ companyId }: { companyId: string }) {
  const t = useT();
  const language = useLanguage();
  const { editCategories } = useBusinessModules();
  const { choices, isLoading, isSaving, change } = useServiceCategories(companyId);
  const { step, goNext } = useGuidedStep();
  const [search, setSearch] = useState('');
  const frame = {
    title: t('quorvane.business.categories.title'),
    right: isSaving && <Loading inline />,
    backTestID: 'service-categories-back',
    testID: 'service-categories',
  };

  if (!choices?.tags.length) {
    return (
      <ClientsScreen {...frame} scroll={false}>
        {choices ? (
          <Notice icon="pricetags-outline" text={t('quorvane.business.categories.no-tags')} />
        ) : isLoading ? (
          <Loading />
        ) : (
          <Notice text={t('quorvane.business.categories.load-failed')} />
        )}
      </ClientsScreen>
    );
  }

  const sections = buildSections(choices, search, language);
  const disabled = isSaving || !editCategories;
  const toggle = (id: string) => change(toggleSelection(choices.selectedIds, id));
  const hasCategories = choices.selectedIds.length > 0;
  const goOn = () => goNext({ hasCategories });
  return (
    <ClientsScreen
      {...frame}
      footer={
        step && (
          <BusinessButton
            title={t('quorvane.onboarding.guided.continue')}
            onPress={goOn}
            disabled={!hasCategories || isSaving}
            testID="service-categories-continue"
          />
        )
      }
    >
      {step && <GuidedStepBar step={step} onSkip={goOn} />}
      <AppText tone="secondary">{t('quorvane.business.categories.hint')}</AppText>
      <SectionTitle title={t('quorvane.business.categories.mine')} />
      <ChosenCategories choices={choices} disabled={disabled} onReorder={change} onRemove={toggle} />
      <SectionTitle title={t('quorvane.business.categories.add')} />
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={t('quorvane.business.categories.search')}
        testID="service-categories-search"
      />
      {sections.length === 0 && (
        <AppText tone="secondary">{t('quorvane.business.categories.no-match')}</AppText>
      )}
      {sections.map((section) => (
        <TagCategories
          key={section.tag.id}
          section={section}
          choices={choices}
          disabled={disabled}
          onToggle={toggle}
        />
      ))}
    </ClientsScreen>
  );
}
