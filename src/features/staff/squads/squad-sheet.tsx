import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import {
  assignableArtists,
  draftOfSquad,
  editSquad,
  placementOf,
  type Squad,
  SQUAD_NAME_MAX,
  type SquadDraft,
  type SquadEdits,
} from '#/modules/team';
import type { useMyArtists } from '#/queries/business-catalog/use-my-artists';
import { teamErrorKey } from '#/queries/team/team-error-key';
import { useDeleteSquad, useSaveSquad } from '#/queries/team/use-team-writes';
import { BusinessField } from '#/ui/business/business-field';
import { ChipPicker } from '#/ui/business/chip-picker';
import { ClientSheet } from '#/ui/business/client-sheet';
import { DeleteButton } from '#/ui/business/delete-button';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { MultiChipPicker } from '#/ui/business/multi-chip-picker';
import { SheetFooter } from '#/ui/business/sheet-footer';
import { useSheetWrites } from '#/ui/business/use-sheet-writes';
import { AppText } from '#/ui/kit/app-text';

interface SquadSheetProps {
  companyId: string;
  /** Null for a new one. */
  squad: Squad | null;
  /** All of the company. */
  squads: readonly Squad[];
  artists: ReturnType<typeof useMyArtists>;
  canEdit: boolean;
  canDelete: boolean;
  onClose: () => void;
}

const NEW: SquadDraft = { name: '', leaderId: null, memberIds: [] };

/** A squad's name, who leads it and who belongs to it. It is drawn only while it is open. */
export function SquadSheet(props: SquadSheetProps) {
  const { companyId, squad, squads, artists, canEdit, canDelete, onClose } = props;
  const t = useT();
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [edits, setEdits] = useState<SquadEdits>({ members: {} });
  const { isBusy, error, save, remove } = useSheetWrites({
    saving: useSaveSquad(companyId),
    deletion: useDeleteSquad(companyId),
    errorKey: teamErrorKey,
    onDone: onClose,
  });

  const start = squad ? draftOfSquad(squad) : NEW;
  const { name, leaderId, memberIds } = editSquad(start, edits);
  const selectedIds = leaderId ? [leaderId, ...memberIds] : memberIds;
  const placement = (artistId: string) => placementOf(squads, artistId, squad?.id ?? null);
  const leaders = assignableArtists(artists.data ?? [], selectedIds).filter(({ id }) => !placement(id).leads);
  const moving = selectedIds.flatMap((id) => {
    const former = placement(id).memberOf;
    const artist = artists.data?.find((other) => other.id === id);
    return former ? `${artist?.name ?? '—'} (${former.name})` : [];
  });

  const put = (id: string, isMember: boolean) => ({ ...edits.members, [id]: isMember });
  const lead = (id: string) => setEdits({ ...edits, leaderId: id, members: put(id, false) });
  const toggle = (id: string) => setEdits({ ...edits, members: put(id, !memberIds.includes(id)) });
  const picker = { placeholder: t('quorvane.team.search-artist') };

  return (
    <ClientSheet
      visible
      title={t(squad ? 'quorvane.team.squad.edit' : 'quorvane.team.squad.new')}
      onClose={onClose}
      testID="squad-sheet"
      footer={
        <SheetFooter
          failure={error && t(teamErrorKey(error))}
          busy={isBusy}
          label={t('quorvane.team.save')}
          onSave={canEdit && (() => save({ id: squad?.id, start, edits }))}
          onClose={onClose}
          testID="squad"
        />
      }
    >
      <BusinessField
        label={t('quorvane.team.squad.name')}
        value={name}
        onChangeText={(text) => setEdits({ ...edits, name: text })}
        maxLength={SQUAD_NAME_MAX}
        editable={canEdit}
        testID="squad-name"
      />
      {artists.isError && !artists.data && <FailedRead onRetry={artists.refetch} />}
      <LabelledField
        label={t('quorvane.team.squad.leader-label')}
        hint={t(
          artists.data?.length === 0 ? 'quorvane.cash.artists.empty' : 'quorvane.team.squad.leader-hint',
        )}
      >
        <ChipPicker
          {...picker}
          options={leaders}
          selectedId={leaderId}
          onSelect={(id) => canEdit && lead(id)}
          testID="squad-leader"
        />
      </LabelledField>
      <LabelledField label={t('quorvane.team.squad.members-label')}>
        <MultiChipPicker
          {...picker}
          options={leaders.filter(({ id }) => id !== leaderId)}
          selectedIds={memberIds}
          onToggle={(id) => canEdit && toggle(id)}
          testID="squad-members"
        />
      </LabelledField>
      {moving.length > 0 && (
        <AppText variant="small" tone="secondary" role="status">
          {t('quorvane.team.squad.moving', { list: moving.join(', ') })}
        </AppText>
      )}
      {squad && canDelete && (
        <DeleteButton
          title={t('quorvane.team.squad.delete')}
          question={t('quorvane.team.squad.delete-title')}
          message={t('quorvane.team.squad.delete-body', { name: squad.name })}
          disabled={isBusy}
          onDelete={() => remove(squad.id)}
          testID="squad-delete"
        />
      )}
    </ClientSheet>
  );
}
