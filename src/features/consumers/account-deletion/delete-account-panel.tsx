import { useT } from '#/core/texts/use-t';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { ScrollPage } from '#/ui/layout/scroll-page';

import { DeletionForm } from './deletion-form';
import { useAccountDeletionPreview } from './use-request-account-deletion';

export function DeleteAccountPanel() {
  const t = useT();
  const { data: preview, isFetching, refetch } = useAccountDeletionPreview();
  return (
    <ScrollPage title={t('quorvane.account-deletion.title')} testID="delete-account">
      {preview ? (
        <DeletionForm preview={preview} />
      ) : isFetching ? (
        <Loading />
      ) : (
        <Notice
          text={t('quorvane.account-deletion.error.preview')}
          onRetry={refetch}
          retryTestID="delete-account-retry"
          testID="delete-account-preview-error"
        />
      )}
    </ScrollPage>
  );
}
