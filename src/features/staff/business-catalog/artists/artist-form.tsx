/*
 * Holds everything that can be entered about one artist and saves it in one go. Text fields and
 * service toggles gather in one state, the photo and the terms per service in two others, and the
 * role in its own hook. What is shown is the artist from the server with these changes laid over
 * it, while the changes alone are sent. Saving, picking a photo and the access actions share one
 * runner, so they cannot overlap. A save may succeed in part: the result names the step that
 * failed, and the form closes only when the save reports itself finished.
 */
import { useState } from 'react';

import type { PickedPhoto } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { withToggles } from '#/core/toggles';
import { catalogErrorKey } from '#/features/staff/business-catalog/catalog-error-key';
import { GuidedStepBar } from '#/features/staff/business-catalog/onboarding/guided-step-bar';
import { useGuidedStep } from '#/features/staff/business-catalog/onboarding/use-guided-step';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useSaveArtistForm } from '#/features/staff/business-catalog/use-save-artist-form';
import {
  type ArtistEdits,
  canEditEmail,
  type MyArtist,
  type MyBusinessCatalog,
  type TermsEdits,
  validateArtist,
} from '#/modules/business-catalog';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { teamErrorKey } from '#/queries/team/team-error-key';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { PhoneInput } from '#/ui/kit/phone-input';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

import { ArtistAccess } from './artist-access';
import { ArtistPhotoField } from './artist-photo-field';
import { ArtistRole } from './artist-role';
import { ArtistServices } from './artist-services';
import { useArtistRole } from './use-artist-role';

interface ArtistFormProps {
  companyId: string;
  /** Left out for a new one, who is then invited. */
  artist?: MyArtist;
  catalog: MyBusinessCatalog;
}

export function ArtistForm({ companyId, artist, catalog }: ArtistFormProps) {
  const t = useT();
  const { step, goNext } = useGuidedStep();
  // In a guided step goNext is handed over as the way to leave. Outside the guide the hook gets
  // nothing and decides by itself.
  const leave = useLeave(step ? goNext : undefined);
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [typed, setTyped] = useState<ArtistEdits>({});
  const [photo, setPhoto] = useState<PickedPhoto | null>(null);
  // Keyed by service id, each entry holding only the terms that were changed. It is kept apart
  // from the services in typed, so unticking a service does not discard its edited terms.
  const [edits, setEdits] = useState<TermsEdits>({});
  // Errors stay hidden until the first press on save, and from then on follow the input as it is
  // corrected.
  const [isAttempted, setAttempted] = useState(false);
  // Covers all work that goes through run, also picking a photo, whereas saving.isPending covers
  // the save alone and only drives the button's spinner.
  const [isBusy, setBusy] = useState(false);
  const saving = useSaveArtistForm(companyId);
  // The chosen role lives in this hook rather than in typed. Its save is passed into the mutation
  // below, so a failure there comes back as one step of the same save.
  const role = useArtistRole(companyId, artist);
  const oneAtATime = useOneAtATime();

  // Merges into the current state instead of the one this render saw, so two changes made before
  // the next render both survive.
  const change = (changes: ArtistEdits) => setTyped((current) => ({ ...current, ...changes }));
  // Records a yes or no per service instead of a finished list. Ticking "cut" and unticking it
  // again leaves { cut: false }, and services nobody touched have no entry and go on following the
  // server.
  const toggleService = (id: string, isChosen: boolean) =>
    setTyped((current) => ({ ...current, services: { ...current.services, [id]: isChosen } }));
  // Later spreads win: defaults, then the artist, then what was typed. A cleared phone is stored
  // as null and so still overrides the artist's number, which a missing key would let through.
  const { name, phone } = { name: '', phone: null, ...artist, ...typed };
  const serviceIds = withToggles(artist?.serviceIds ?? [], typed.services ?? {});
  // An emptied field is an empty string, which ?? keeps. With || the stored address would jump
  // back in as soon as the field was cleared.
  const email = typed.email ?? artist?.email ?? '';
  // Checks the values as shown, not only the typed ones, so an untouched artist is judged by what
  // the server holds.
  const errors = validateArtist({ name, email });
  const errorOf = (field: keyof typeof errors) => {
    const key = isAttempted && errors[field];
    return key ? t(key) : null;
  };

  /** One thing at a time, whichever of the form's buttons began it. */
  const run = (work: () => Promise<unknown>) =>
    void oneAtATime(() => {
      // Set inside the callback, so the flag changes only for work that really starts. The finally
      // below clears it after a failure too; otherwise the form would stay disabled.
      setBusy(true);
      return work()
        .catch((error) => showCatalogFailure(error, 'quorvane.business.artist.error-save'))
        .finally(() => setBusy(false));
    });
  // Must run through run, whose catch shows what is thrown here. The draft is typed and not the
  // merged values, so fields nobody touched are not sent as if they had been changed.
  const save = async () => {
    const { failure, isFinished, saved } = await saving.mutateAsync({
      id: artist?.id,
      draft: typed,
      photo,
      edits,
      saveRole: role.save,
    });
    // Without the artist nothing else matters, so this goes to the general failure message in run
    // and the form stays open.
    if (failure?.step === 'artist') throw failure.error;
    // Failures of the terms or the role only raise an alert and do not end the function. Whether
    // the form closes is left to isFinished.
    if (failure?.step === 'terms') {
      showAlert({ title: t(catalogErrorKey(failure.error, 'quorvane.business.artist.terms.save-failed')) });
    }
    if (failure?.step === 'role') {
      showAlert({
        title: t('quorvane.team.artist-role.failed'),
        message: t(teamErrorKey(failure.error)),
      });
    }
    // The form stays open with all that was typed, photo and terms included, so that pressing save
    // again can carry on from there.
    if (!isFinished) return;
    // Owners who work in their own business need no invitation.
    if (!artist && saved?.status !== 'active') {
      showAlert({
        title: t('quorvane.business.artist.added-title'),
        message: t('quorvane.business.artist.added', { email: email.trim().toLowerCase() }),
      });
    }
    // Reached only after a finished save. The alert above is not awaited, so the form closes
    // without waiting for an answer to it.
    leave();
  };

  return (
    <ClientsScreen
      title={t(artist ? 'quorvane.business.artist.edit' : 'quorvane.business.artist.new')}
      backTestID="artist-form-back"
      testID="artist-form"
    >
      {step && <GuidedStepBar step={step} onSkip={goNext} />}
      <ArtistPhotoField artist={artist} photo={photo} onPick={setPhoto} disabled={isBusy} run={run} />
      <BusinessField
        label={t('quorvane.business.artist.name')}
        value={name}
        onChangeText={(text) => change({ name: text })}
        maxLength={150}
        error={errorOf('name')}
        testID="artist-name"
      />
      <ArtistEmailField
        value={email}
        onChange={(text) => change({ email: text })}
        error={errorOf('email')}
        isLocked={!canEditEmail(artist)}
      />
      <LabelledField label={t('quorvane.business.artist.phone')}>
        <PhoneInput
          value={phone ?? ''}
          onChange={(number) => change({ phone: number || null })}
          testID="artist-phone"
        />
      </LabelledField>
      <MoneyForm companyId={companyId}>
        <ArtistServices
          companyId={companyId}
          artistId={artist?.id}
          catalog={catalog}
          chosenIds={serviceIds}
          onToggle={toggleService}
          edits={edits}
          onEdit={(id, terms) => setEdits((current) => ({ ...current, [id]: { ...current[id], ...terms } }))}
        />
      </MoneyForm>
      {artist && role.canAssign && (
        <ArtistRole companyId={companyId} artist={artist} roleId={role.roleId} onChoose={role.choose} />
      )}
      {!artist && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.business.artist.invite-note')}
        </AppText>
      )}
      <BusinessButton
        title={t(artist ? 'quorvane.business.artist.save' : 'quorvane.business.artist.add')}
        onPress={() => {
          // Comes before the check, so that a press that saves nothing at least reveals the errors
          // that stopped it.
          setAttempted(true);
          // The errors belong to the render whose button was pressed, so they match what the
          // fields showed then.
          if (Object.keys(errors).length === 0) run(save);
        }}
        disabled={isBusy}
        loading={saving.isPending}
        testID="artist-save"
      />
      {artist && <ArtistAccess companyId={companyId} artist={artist} disabled={isBusy} run={run} />}
    </ClientsScreen>
  );
}

interface ArtistEmailFieldProps {
  value: string;
  onChange: (text: string) => void;
  /**
   * Already translated. Null while the address is fine or no save has been tried.
   */
  error: string | null;
  /** Whoever has signed in with an address keeps it. */
  isLocked: boolean;
}

function ArtistEmailField({ value, onChange, error, isLocked }: ArtistEmailFieldProps) {
  const t = useT();
  return (
    <BusinessField
      label={t('quorvane.business.artist.email')}
      value={value}
      onChangeText={onChange}
      inputMode="email"
      autoCapitalize="none"
      autoCorrect={false}
      maxLength={254}
      editable={!isLocked}
      hint={isLocked ? t('quorvane.business.artist.email-locked') : undefined}
      error={error}
      style={isLocked && { opacity: 0.6 }}
      testID="artist-email"
    />
  );
}
