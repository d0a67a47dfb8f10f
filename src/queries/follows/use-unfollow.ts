import { useContainer } from '#/container/use-container';
import { atMost } from '#/core/at-most';
import { useT } from '#/core/texts/use-t';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

const MAX_WAIT_MS = 3000;

interface FollowedCompany {
  name: string;
  slug: string;
  /** Left out where nobody knows: the company is asked. */
  isPrivate?: boolean;
}

/** A private company has to let people in again: it asks before they leave it, also when it may be one. */
export function useUnfollow() {
  const { getCompanyProfileUseCase } = useContainer();
  const t = useT();
  const oneAtATime = useOneAtATime();
  return ({ name, slug, isPrivate }: FollowedCompany, unfollow: () => void) =>
    void oneAtATime(async () => {
      const profile =
        isPrivate === undefined
          ? await atMost(MAX_WAIT_MS, getCompanyProfileUseCase.execute(slug)).catch(() => null)
          : { isPrivate };
      if (profile?.isPrivate === false) {
        unfollow();
        return;
      }
      confirmDeletion({
        title: t('quorvane.company.unfollow-title', { name }),
        message: t('quorvane.company.unfollow-body'),
        button: t('quorvane.company.unfollow'),
        onDelete: unfollow,
      });
    });
}
