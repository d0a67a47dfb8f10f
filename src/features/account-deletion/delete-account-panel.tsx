import { ActivityIndicator } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { useColors } from '#/ui/theme/use-colors';

import { DeletionForm } from './deletion-form';
import { useAccountDeletionPreview } from './use-request-account-deletion';

export function DeleteAccountPanel() {
  const t = useT();
  const colors = useColors();
  const { data: preview, isFetching, refetch } = useAccountDeletionPreview();
  return (
    <ScrollPage title={t('quorvane.account-deletion.title')} testID="delete-account">
      {preview ? (
        <DeletionForm preview={preview} />
      ) : isFetching ? (
        <ActivityIndicator color={colors.textMuted} />
      ) : (
        <>
          <AppText tone="danger" role="alert" testID="delete-account-preview-error">
            {t('quorvane.account-deletion.error.preview')}
          </AppText>
          <Button
            variant="secondary"
            title={t('quorvane.common.retry')}
            onPress={() => refetch()}
            testID="delete-account-retry"
          />
        </>
      )}
    </ScrollPage>
  );
}
