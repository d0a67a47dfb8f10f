import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import { useTellWhoClosed } from '#/features/staff/clients/data/use-tell-who-closed';
import { useSetClientBlock } from '#/features/staff/clients/data/use-client-writes';
import type { CompanyClient } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { ClientSheet } from '#/ui/business/client-sheet';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

interface BlockClientSheetProps {
  companyId: string;
  client: CompanyClient;
  onClose: () => void;
}

/** Says what blocking a client does before it is done. It is drawn only while it is open. */
export function BlockClientSheet({ companyId, client, onClose }: BlockClientSheetProps) {
  const t = useT();
  const [reason, setReason] = useState('');
  const blocking = useSetClientBlock(companyId);
  const oneAtATime = useOneAtATime();
  const tellWhoClosed = useTellWhoClosed();
  // Closed meanwhile, the sheet is gone, and with it what follows a success.
  const block = () =>
    blocking
      .mutateAsync({ clientId: client.clientId, blocked: true, reason }, { onSuccess: onClose })
      .catch(tellWhoClosed(client.name));

  return (
    <ClientSheet
      visible
      title={t('quorvane.clients.block.title', { name: client.name ?? t('quorvane.clients.nameless') })}
      onClose={onClose}
      testID="client-block"
      footer={
        <>
          {blocking.error && <FailureText>{t(clientErrorKey(blocking.error))}</FailureText>}
          <SheetButtons
            danger
            busy={blocking.isPending}
            label={t('quorvane.clients.block.confirm')}
            onCancel={onClose}
            onSave={() => void oneAtATime(block)}
            testID="client-block"
          />
        </>
      }
    >
      <BusinessCard>
        <AppText bold>{t('quorvane.clients.block.while')}</AppText>
        <AppText>{t('quorvane.clients.block.no-booking')}</AppText>
        <AppText>{t('quorvane.clients.block.no-whatsapp')}</AppText>
        <AppText>{t('quorvane.clients.block.staff-can')}</AppText>
      </BusinessCard>
      <BusinessField
        label={t('quorvane.clients.block.reason')}
        placeholder={t('quorvane.clients.block.reason-placeholder')}
        value={reason}
        onChangeText={setReason}
        maxLength={500}
        multiline
        testID="client-block-reason"
      />
    </ClientSheet>
  );
}
