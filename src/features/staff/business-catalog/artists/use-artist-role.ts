import { useState } from 'react';

import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';
import type { MyArtist } from '#/modules/business-catalog';
import { useSetArtistRole } from '#/queries/team/use-team-writes';

/** The role that is being chosen for an artist, and how the artist gets it once all else is saved. */
export function useArtistRole(companyId: string, artist: MyArtist | undefined) {
  const { assignRole } = useBusinessModules();
  const ownId = useActingCompanySession()?.employeeId;
  const { mutateAsync: setRole } = useSetArtistRole(companyId);
  const [chosenId, choose] = useState<string | null>(null);
  const currentId = artist?.roleId ?? null;
  const roleId = chosenId ?? currentId;

  const save = async ({ id: artistId, email, phone, isActive }: MyArtist) => {
    if (email && roleId) await setRole({ artistId, access: { email, phone, isActive, roleId } });
  };
  return {
    /** Only those who sign in have a role, and nobody takes away their own rights. */
    canAssign: Boolean(artist?.email) && assignRole && artist?.id !== ownId,
    roleId,
    choose,
    /** Left out when the role stays. */
    save: roleId === currentId ? undefined : save,
  };
}
