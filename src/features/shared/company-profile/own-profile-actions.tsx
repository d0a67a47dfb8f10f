import { router } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { canPublishIn, useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { ProfileAction } from './profile-action';

/** What the company's staff can do with its page. */
export function OwnProfileActions({ companyId }: { companyId: string }) {
  const t = useT();
  const canPublish = canPublishIn(useActingCompanySession(), companyId);
  const { companySettings: canEdit } = useBusinessModules();
  return (
    <>
      {canPublish && (
        <>
          <ProfileAction
            title={t('quorvane.company.new-post')}
            onPress={() => router.push('/new-post')}
            testID="company-profile-new-post"
          />
          <ProfileAction
            title={t('quorvane.company.new-story')}
            onPress={() => router.push('/new-story')}
            testID="company-profile-new-story"
          />
        </>
      )}
      {canEdit && (
        <ProfileAction
          title={t('quorvane.company.edit-profile')}
          onPress={() => router.push('/company-settings')}
          testID="company-profile-edit"
        />
      )}
    </>
  );
}
