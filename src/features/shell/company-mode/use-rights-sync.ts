import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { EMPLOYEES_COLLECTION, ROLES_COLLECTION, SQUADS_COLLECTION } from '#/modules/team';

/** Takes the person's rights anew whenever others change what they follow from. */
export function useRightsSync(companyId: string | null): void {
  const { rightsRenewal } = useContainer();
  const isActing = companyId !== null;
  const renew = () => rightsRenewal.renew();
  useSyncTarget(ROLES_COLLECTION, null, renew, isActing);
  useSyncTarget(SQUADS_COLLECTION, null, renew, isActing);
  useSyncTarget(EMPLOYEES_COLLECTION, null, renew, isActing);
}
