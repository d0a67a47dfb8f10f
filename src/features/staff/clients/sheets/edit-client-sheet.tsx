import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import { useTellWhoClosed } from '#/features/staff/clients/data/use-tell-who-closed';
import { useUpdateClient } from '#/features/staff/clients/data/use-client-writes';
import { type ClientEdits, type CompanyClient, displayPhone } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { ClientSheet } from '#/ui/business/client-sheet';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { LanguageChips } from './language-chips';

interface EditClientSheetProps {
  companyId: string;
  client: CompanyClient;
  onClose: () => void;
}

/** Changes how the company knows a client. It is drawn only while it is open, and forgets what was typed. */
export function EditClientSheet({ companyId, client, onClose }: EditClientSheetProps) {
  const t = useT();
  const [typed, setTyped] = useState<ClientEdits>({});
  const { name, language } = { name: client.name ?? '', language: client.language, ...typed };
  const update = useUpdateClient(companyId);
  const oneAtATime = useOneAtATime();
  const tellWhoClosed = useTellWhoClosed();
  // Closed meanwhile, the sheet is gone, and with it what follows a success.
  const save = () =>
    update.mutateAsync({ client, edits: typed }, { onSuccess: onClose }).catch(tellWhoClosed(client.name));

  return (
    <ClientSheet
      visible
      title={t('quorvane.clients.edit.title')}
      onClose={onClose}
      testID="client-edit"
      footer={
        <>
          {update.error && <FailureText>{t(clientErrorKey(update.error))}</FailureText>}
          <SheetButtons
            busy={update.isPending}
            label={t('quorvane.common.save')}
            onCancel={onClose}
            onSave={() => void oneAtATime(save)}
            testID="client-edit"
          />
        </>
      }
    >
      <BusinessField
        label={t('quorvane.clients.name')}
        placeholder={t('quorvane.clients.name')}
        hint={t('quorvane.clients.edit.name-hint')}
        value={name}
        onChangeText={(text) => setTyped({ ...typed, name: text })}
        maxLength={200}
        testID="client-edit-name"
      />
      <LanguageChips value={language} onChange={(code) => setTyped({ ...typed, language: code })} />
      {client.phone && (
        <BusinessCard>
          <LabelledField label={t('quorvane.clients.phone')} hint={t('quorvane.clients.edit.phone-hint')}>
            <AppText>{displayPhone(client.phone)}</AppText>
          </LabelledField>
        </BusinessCard>
      )}
    </ClientSheet>
  );
}
