import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/clients/data/client-error-key';
import { useSetClientBlock } from '#/features/clients/data/use-client-writes';
import type { CompanyClient } from '#/modules/clients';
import { BusinessButton } from '#/ui/business/business-button';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { useColors } from '#/ui/theme/use-colors';

interface UnblockButtonProps {
  companyId: string;
  client: CompanyClient;
}

/** Lets a blocked client book again. */
export function UnblockButton({ companyId, client: { clientId } }: UnblockButtonProps) {
  const t = useT();
  const { danger } = useColors();
  const { mutate, isPending, error } = useSetClientBlock(companyId);
  const ask = () =>
    showAlert({
      title: t('quorvane.clients.unblock.title'),
      message: t('quorvane.clients.unblock.body'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        {
          text: t('quorvane.clients.unblock.confirm'),
          onPress: () => mutate({ clientId, blocked: false, reason: null }),
        },
      ],
    });
  return (
    <>
      <BusinessButton
        variant="dangerOutline"
        icon={<Ionicons name="lock-open-outline" size={20} color={danger} />}
        title={t('quorvane.clients.unblock.button')}
        disabled={isPending}
        onPress={ask}
        testID="client-unblock"
      />
      {error && <FailureText>{t(clientErrorKey(error))}</FailureText>}
    </>
  );
}
