/*
 * Lets the role of an existing artist be chosen from those the signed-in person may assign. The
 * roles are read for the company, then narrowed by that person's own permissions. The choice
 * itself lives with the parent: it comes in as roleId and goes out through onChoose.
 */
import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import type { MyArtist } from '#/modules/business-catalog';
import { assignableRoles } from '#/modules/team';
import { useRoles } from '#/queries/team/use-roles';
import { ChipPicker } from '#/ui/business/chip-picker';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { Loading } from '#/ui/kit/loading';

interface ArtistRoleProps {
  companyId: string;
  /**
   * Its own roleId narrows the options, not the one chosen here, so the list does not shift while
   * somebody tries different roles.
   */
  artist: MyArtist;
  /** The one chosen here, or else the artist's. */
  roleId: string | null;
  onChoose: (roleId: string) => void;
}

/** What an artist may do who signs in. */
export function ArtistRole({ companyId, artist, roleId, onChoose }: ArtistRoleProps) {
  const t = useT();
  // Without a session no permissions count as held, so the narrowing starts from an empty list and
  // not from everything.
  const heldCodes = useActingCompanySession()?.permissions ?? [];
  const { data, isPending, isError, refetch } = useRoles(companyId);
  return (
    <LabelledField label={t('quorvane.team.artist-role.label')} hint={t('quorvane.team.artist-role.hint')}>
      {isPending ? (
        <Loading inline />
      ) : isError ? (
        <FailedRead onRetry={refetch} />
      ) : (
        <ChipPicker
          options={assignableRoles(data?.roles ?? [], heldCodes, artist.roleId ?? null)}
          selectedId={roleId}
          onSelect={onChoose}
          placeholder={t('quorvane.team.search-role')}
          testID="artist-role"
        />
      )}
    </LabelledField>
  );
}
