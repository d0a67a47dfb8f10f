import { useT } from '#/core/texts/use-t';
import { ScrollPage } from '#/ui/layout/scroll-page';

import { MyAccountForm } from './my-account-form';

export function EditProfileScreen() {
  const t = useT();
  return (
    <ScrollPage title={t('quorvane.company.edit-profile')} testID="edit-profile">
      <MyAccountForm />
    </ScrollPage>
  );
}
