import { useNavigation, useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { ArtistChips } from '#/features/staff/agenda/artist-chips';
import type { AgendaAccess, DayOff } from '#/modules/agenda';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { AbsenceConflicts } from './absence-conflicts';
import type { AbsenceStart } from './absence-start';
import { AbsenceTime } from './absence-time';
import { showAbsenceFailure } from './show-absence-failure';
import { useAbsenceForm } from './use-absence-form';
import { useDeleteAbsence, useSaveAbsence } from './use-absence-writes';

interface AbsenceFormProps {
  access: AgendaAccess;
  start: AbsenceStart;
  /** Null for a new absence. */
  existing: DayOff | null;
  isOffline: boolean;
  /** From the press of a button until it has failed, or the screen is closed. */
  isWriting: boolean;
  onWriting: (isWriting: boolean) => void;
}

export function AbsenceForm({ access, start, existing, isOffline, isWriting, onWriting }: AbsenceFormProps) {
  const t = useT();
  const router = useRouter();
  const navigation = useNavigation();
  const oneAtATime = useOneAtATime();
  const form = useAbsenceForm(access, start, existing);
  const saving = useSaveAbsence(access, existing);
  const deletion = useDeleteAbsence(access.owner.companyId);
  const { isBusiness, maySave, absence } = form;
  const texts = TEXTS[isBusiness ? 'business' : 'artist'];

  const write = (work: () => Promise<unknown>) =>
    oneAtATime(async () => {
      onWriting(true);
      try {
        await work();
        if (navigation.isFocused()) router.back();
      } catch (error) {
        onWriting(false);
        showAbsenceFailure(error, isOffline);
      }
    });
  const askToDelete = (dayOff: DayOff) =>
    confirmDeletion({
      title: t(texts.deleteQuestion),
      onDelete: () => write(() => deletion.mutateAsync(dayOff)),
    });

  return (
    <ClientsScreen
      title={t(existing ? texts.title : texts.newTitle)}
      testID="absence-form"
      backTestID="absence-back"
      header={
        (isOffline || form.areBookingsOld) && (
          <OfflineStrip text={t('quorvane.agenda.offline')} testID="agenda-offline" />
        )
      }
    >
      {!maySave && <AppText tone="secondary">{t('quorvane.agenda.absence.read-only')}</AppText>}

      <SectionTitle title={t('quorvane.agenda.absence.who')} />
      {isBusiness ? (
        <AppText testID="absence-who-business">{t('quorvane.agenda.absence.business-who')}</AppText>
      ) : (
        <ArtistChips
          label={t('quorvane.agenda.absence.who')}
          artists={form.artists}
          hasNone={form.hasNoArtists}
          value={form.employeeId}
          onChange={form.chooseEmployee}
          disabled={!maySave}
          testID="absence-who"
        />
      )}

      <SectionTitle title={t('quorvane.agenda.absence.type')} />
      <ChoiceChips
        label={t('quorvane.agenda.absence.type')}
        options={form.types.map(({ key, label }) => ({ value: key, label }))}
        value={form.type}
        onChange={form.chooseType}
        disabled={!maySave}
        testID="absence-type"
      />

      <SectionTitle title={t('quorvane.agenda.new.when')} />
      <AbsenceTime form={form} maySpanDays={!existing} />
      <AbsenceConflicts form={form} />

      <BusinessField
        value={form.description}
        onChangeText={form.setDescription}
        placeholder={t('quorvane.agenda.new.notes')}
        maxLength={300}
        multiline
        editable={maySave}
        testID="absence-notes"
      />
      {maySave && (
        <BusinessButton
          title={t('quorvane.common.save')}
          onPress={() => absence && write(() => saving.mutateAsync(absence))}
          disabled={!absence || isWriting}
          loading={saving.isPending}
          testID="absence-save"
        />
      )}
      {existing && form.mayDelete && (
        <BusinessButton
          variant="dangerOutline"
          title={t(texts.delete)}
          onPress={() => askToDelete(existing)}
          disabled={isWriting}
          loading={deletion.isPending}
          testID="absence-delete"
        />
      )}
    </ClientsScreen>
  );
}

const TEXTS = {
  artist: {
    newTitle: 'quorvane.agenda.absence.new-title',
    title: 'quorvane.agenda.absence.title',
    delete: 'quorvane.agenda.absence.delete',
    deleteQuestion: 'quorvane.agenda.absence.delete-confirm',
  },
  business: {
    newTitle: 'quorvane.agenda.add.close-business',
    title: 'quorvane.agenda.business-closed',
    delete: 'quorvane.agenda.absence.delete-closure',
    deleteQuestion: 'quorvane.agenda.absence.delete-closure-confirm',
  },
} satisfies Record<string, Record<string, TranslationKey>>;
