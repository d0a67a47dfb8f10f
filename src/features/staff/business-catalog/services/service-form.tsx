/*
 * Edits a service or creates one, and is also a step of the guided onboarding. The draft, its
 * errors and the photo live in useServiceForm; the fields show them and report changes back.
 * Saving, deleting, pausing and removing the photo all pass through run, which lets one write
 * happen at a time and disables the buttons meanwhile. A successful save then leaves the form or,
 * in the guided step, may begin another service.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { languageStates } from '#/features/staff/business-catalog/languages/language-status';
import { GuidedStepBar } from '#/features/staff/business-catalog/onboarding/guided-step-bar';
import { useGuidedStep } from '#/features/staff/business-catalog/onboarding/use-guided-step';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useDeleteServicePhoto } from '#/features/staff/business-catalog/use-service-writes';
import {
  MAX_DESCRIPTION,
  MAX_NAME,
  type MyBusinessCatalog,
  type MyService,
} from '#/modules/business-catalog';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

import { CategoryField } from './category-field';
import { DeleteService } from './delete-service';
import { DurationField } from './duration-field';
import { ServicePhotoField } from './service-photo-field';
import { type ServiceStart, useServiceForm } from './use-service-form';

interface ServiceFormProps {
  companyId: string;
  catalog: MyBusinessCatalog;
  /** Left out for a new one. */
  service?: MyService;
  /** What a new one begins with. */
  start: ServiceStart;
  /** Gets what the next one begins with. */
  onAddAnother: (start: ServiceStart) => void;
}

export function ServiceForm(props: ServiceFormProps) {
  const { companyId, catalog, service, start, onAddAnother } = props;
  const t = useT();
  const router = useRouter();
  const { step, goNext } = useGuidedStep();
  // In the guided flow leaving means moving on to the next step. Saving and deleting both end
  // here, so both advance it.
  const leave = useLeave(step ? goNext : undefined);
  const languages = useCompanyLanguages(companyId);
  const form = useServiceForm(companyId, catalog, service, start);
  const removingPhoto = useDeleteServicePhoto(companyId);
  const oneAtATime = useOneAtATime();
  // Kept besides oneAtATime because the two work at different moments: this state greys out the
  // buttons, but just from the next render on, so a quick second press has to be stopped by
  // oneAtATime.
  const [isBusy, setBusy] = useState(false);
  const { draft, errors, change } = form;
  // The form reports errors as translation keys, while the fields take finished text or null for
  // none.
  const say = (key: TranslationKey | undefined) => (key ? t(key) : null);

  /** One write at a time, whichever of the form's buttons began it. */
  const run = (write: () => Promise<unknown>) =>
    void oneAtATime(() => {
      setBusy(true);
      // Clears the flag on success and failure alike, or a failed write would leave the buttons
      // disabled. finally passes a rejection on and the result is dropped by void, so each write
      // given to run deals with its own failure, as save does with its catch.
      return write().finally(() => setBusy(false));
    });
  // What follows a save is a parameter, because the two save buttons share all but that: one
  // leaves, the other starts the next service.
  const save = async (onSaved: () => void) => {
    try {
      // A falsy result means that nothing was saved without an exception, so the form stays open
      // with the draft intact. A thrown error also keeps it open, but shows a message as well.
      if (await form.save()) onSaved();
    } catch (error) {
      showCatalogFailure(error, 'quorvane.business.service.error-save');
    }
  };

  // Some parts depend on whether the service exists yet. The language rows and the delete button
  // need a stored service, and the rows also need a company with several languages. Adding another
  // is offered just for a new service within the guided flow. The price is bound to its text and
  // not to a number, so that half-typed input stays as the user left it.
  return (
    <ClientsScreen
      title={t(service ? 'quorvane.business.service.edit' : 'quorvane.business.service.new')}
      backTestID="service-form-back"
      testID="service-form"
    >
      {step && <GuidedStepBar step={step} onSkip={goNext} />}
      <ServicePhotoField
        service={service}
        photo={form.photo}
        onPick={form.setPhoto}
        run={run}
        // That the photo is still there says that it wasn't removed.
        onRemove={({ id }) => run(() => removingPhoto.mutateAsync(id).catch(() => {}))}
        disabled={isBusy}
      />
      <BusinessField
        label={t('quorvane.business.service.name')}
        placeholder={t('quorvane.business.service.name-placeholder')}
        value={draft.name}
        onChangeText={(name) => change({ name })}
        maxLength={MAX_NAME}
        error={say(errors.name)}
        testID="service-name"
      />
      <CategoryField
        categories={catalog.categories}
        value={draft.categoryId}
        onChange={(id) => change({ categoryId: id })}
        error={say(errors.categoryId)}
      />
      <DurationField
        value={draft.durationMinutes}
        onChange={(durationMinutes) => change({ durationMinutes })}
        error={say(errors.durationMinutes)}
      />
      <BusinessField
        label={t('quorvane.business.service.price', { currency: catalog.currency })}
        placeholder="0"
        value={form.priceText}
        onChangeText={(priceText) => change({ priceText })}
        inputMode="decimal"
        hint={catalog.showPrices ? undefined : t('quorvane.business.service.prices-hidden')}
        error={say(errors.price)}
        testID="service-price"
      />
      <BusinessField
        label={t('quorvane.business.service.description')}
        placeholder={t('quorvane.business.service.description-placeholder')}
        value={draft.description}
        onChangeText={(description) => change({ description })}
        maxLength={MAX_DESCRIPTION}
        multiline
        error={say(errors.description)}
        testID="service-description"
      />
      {service && languages.isMulti && (
        <LanguageRows
          rows={languageStates(languages.all, languages.base, service.translations, service.textChangedAt)}
          onOpen={(language) =>
            router.push({ pathname: '/service-language', params: { serviceId: service.id, language } })
          }
          testID="service-language"
        />
      )}
      <BusinessButton
        title={t(step ? 'quorvane.onboarding.guided.save-next' : 'quorvane.business.service.save')}
        onPress={() => run(() => save(leave))}
        disabled={isBusy}
        loading={form.isSaving}
        testID="service-save"
      />
      {step && !service && (
        <BusinessButton
          title={t('quorvane.onboarding.guided.add-another')}
          variant="secondary"
          saves
          onPress={() => run(() => save(() => onAddAnother(draft)))}
          disabled={isBusy}
          testID="service-save-add-another"
        />
      )}
      {service && (
        <DeleteService companyId={companyId} service={service} disabled={isBusy} run={run} onDone={leave} />
      )}
    </ClientsScreen>
  );
}
