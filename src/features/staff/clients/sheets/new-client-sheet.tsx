import { useRef, useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/staff/clients/data/client-error-key';
import { alertOfFailure } from '#/features/staff/clients/data/use-tell-who-closed';
import { useAddClient } from '#/features/staff/clients/data/use-client-writes';
import { BusinessField } from '#/ui/business/business-field';
import { ClientSheet } from '#/ui/business/client-sheet';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import type { PhoneCountry } from '#/ui/format/phone';
import { FailureText } from '#/ui/kit/failure-text';
import { PhoneInput } from '#/ui/kit/phone-input';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { LanguageChips } from './language-chips';

interface NewClient {
  /** Null until somebody types it. */
  name: string | null;
  phone: string | null;
  phoneCountry?: PhoneCountry | null;
  language: string | null;
}

interface NewClientSheetProps {
  companyId: string;
  visible: boolean;
  /** Whom people looked for before. */
  suggested?: { name: string; phone: string };
  onClose: () => void;
  /** Is told the new client's `clientId`, unless the sheet was closed meanwhile. */
  onCreated: (clientId: string) => void;
}

/** Enters somebody by hand. Closed, it keeps what was typed. */
export function NewClientSheet(props: NewClientSheetProps) {
  const { companyId, visible, suggested, onClose, onCreated } = props;
  const t = useT();
  const [typed, setTyped] = useState(NOTHING);
  const name = typed.name ?? suggested?.name ?? '';
  const phone = typed.phone ?? suggested?.phone ?? '';
  const type = (change: Partial<NewClient>) => setTyped((current) => ({ ...current, ...change }));
  const addition = useAddClient(companyId);
  const oneAtATime = useOneAtATime();
  const timesClosed = useRef(0);

  const save = () => {
    const { language } = typed;
    const opening = timesClosed.current;
    const onSuccess = ({ clientId }: { clientId: string }) => {
      // Somebody else may have been typed since.
      setTyped((current) => (current === typed ? NOTHING : current));
      if (timesClosed.current === opening) onCreated(clientId);
    };
    return addition.mutateAsync({ name, phone: phone || null, language }, { onSuccess }).catch((error) => {
      if (timesClosed.current !== opening) alertOfFailure(name, error);
    });
  };
  const close = () => {
    timesClosed.current += 1;
    onClose();
  };

  return (
    <ClientSheet
      visible={visible}
      title={t('quorvane.clients.new.title')}
      onClose={close}
      testID="client-new"
      footer={
        <>
          {addition.error && <FailureText>{t(clientErrorKey(addition.error))}</FailureText>}
          <SheetButtons
            busy={addition.isPending}
            disabled={!name.trim()}
            label={t('quorvane.clients.new.save')}
            onCancel={close}
            onSave={() => void oneAtATime(save)}
            testID="client-new"
          />
        </>
      }
    >
      <BusinessField
        autoFocus
        label={t('quorvane.clients.name')}
        placeholder={t('quorvane.clients.name')}
        value={name}
        onChangeText={(text) => type({ name: text })}
        maxLength={200}
        testID="client-new-name"
      />
      <LabelledField label={t('quorvane.clients.phone-optional')}>
        <PhoneInput
          value={phone}
          onChange={(phone, phoneCountry) => type({ phone, phoneCountry })}
          initialCountry={typed.phoneCountry}
          testID="client-new-phone"
        />
      </LabelledField>
      <LanguageChips value={typed.language} onChange={(language) => type({ language })} />
    </ClientSheet>
  );
}

const NOTHING: NewClient = { name: null, phone: null, language: null };
