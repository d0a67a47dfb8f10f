import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import { useSetClientBlock } from '#/features/staff/clients/data/use-client-writes';
import { BlockClientSheet } from '#/features/staff/clients/sheets/block-client-sheet';
import type { CompanyClient } from '#/modules/clients';
import { BusinessButton } from '#/ui/business/business-button';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface BlockControlProps {
  companyId: string;
  client: CompanyClient;
}

/** Keeps a client from booking, or lets them again. */
export function BlockControl({ companyId, client }: BlockControlProps) {
  const { clientId, isBlocked } = client;
  const t = useT();
  const { danger } = useColors();
  const [isBlocking, setBlocking] = useState(false);
  const unblocking = useSetClientBlock(companyId);
  const askToUnblock = () =>
    showAlert({
      title: t('quorvane.clients.unblock.title'),
      message: t('quorvane.clients.unblock.body'),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        {
          text: t('quorvane.clients.unblock.confirm'),
          onPress: () => unblocking.mutate({ clientId, blocked: false, reason: null }),
        },
      ],
    });
  return (
    <>
      <BusinessButton
        variant="dangerOutline"
        icon={<Ionicons name={isBlocked ? 'lock-open-outline' : 'ban-outline'} size={20} color={danger} />}
        title={t(isBlocked ? 'quorvane.clients.unblock.button' : 'quorvane.clients.block.button')}
        disabled={unblocking.isPending}
        style={styles.control}
        onPress={isBlocked ? askToUnblock : () => setBlocking(true)}
        testID="client-block-control"
      />
      {unblocking.error && <FailureText>{t(clientErrorKey(unblocking.error))}</FailureText>}
      {isBlocking && (
        <BlockClientSheet companyId={companyId} client={client} onClose={() => setBlocking(false)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ control: { marginTop: spacing.md } });
