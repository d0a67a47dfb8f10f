import { useT } from '#/core/texts/use-t';
import type { CompanyProfile } from '#/modules/company-profile';
import { Notice } from '#/ui/kit/notice';

/** Stands in place of the posts when the company has to let people in. */
export function PrivateNotice({ followStatus }: Pick<CompanyProfile, 'followStatus'>) {
  const t = useT();
  const isRequested = followStatus === 'pending';
  return (
    <Notice
      icon="lock-closed-outline"
      title={t('quorvane.company.private-title')}
      text={t(isRequested ? 'quorvane.company.private-pending-body' : 'quorvane.company.private-body')}
      testID="company-profile-private"
    />
  );
}
