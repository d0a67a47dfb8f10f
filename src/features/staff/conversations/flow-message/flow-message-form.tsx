import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { BaseText } from '#/features/staff/conversations/base-text';
import { conversationsErrorKey } from '#/features/staff/conversations/data/conversations-error-key';
import {
  useResetFlowMessage,
  useSaveFlowMessage,
} from '#/features/staff/conversations/data/use-flow-message-writes';
import { MessageField } from '#/features/staff/conversations/editor/message-field';
import { MessagePreview } from '#/features/staff/conversations/editor/message-preview';
import { useBusinessModules } from '#/modules/accounts';
import {
  composeMessage,
  draftOfFlowMessage,
  editFlowTexts,
  type FlowMessage,
  type FlowMessageDraft,
  flowLanguageState,
} from '#/modules/conversations';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { TextButton } from '#/ui/kit/text-button';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useTellIfClosed } from '#/ui/kit/use-tell-if-closed';
import { useLeave } from '#/ui/layout/use-leave';

import { ButtonLabels } from './button-labels';

interface FlowMessageFormProps {
  companyId: string;
  message: FlowMessage;
  /** The same in the company's own language. */
  baseMessage: FlowMessage;
  base: string;
  language: string;
  /** None for a company with a single one. */
  languages: readonly string[];
  title: string;
}

export function FlowMessageForm(props: FlowMessageFormProps) {
  const { companyId, message, baseMessage, base, language, languages, title } = props;
  const { key, kind, isOverridden, variables, defaultFooter } = message;
  const t = useT();
  const router = useRouter();
  const leave = useLeave();
  const tellIfClosed = useTellIfClosed(conversationsErrorKey);
  const { editFlow } = useBusinessModules();
  // What nobody has touched here follows the server, where others may change it meanwhile.
  const [typed, setTyped] = useState<Partial<FlowMessageDraft>>({});
  /** The answers as they were when one of them was last typed: the others follow the server, too. */
  const [formerButtons, setFormerButtons] = useState<string[] | null>(null);
  const saving = useSaveFlowMessage(companyId);
  const resetting = useResetFlowMessage(companyId);
  const oneAtATime = useOneAtATime();
  const isBusy = saving.isPending || resetting.isPending;
  const failure = saving.error ?? resetting.error;
  const shown = draftOfFlowMessage(message);
  const former = { ...shown, buttons: formerButtons ?? shown.buttons };
  const draft = editFlowTexts(shown, former, { ...shown, ...typed });
  const { header, body, footer, buttons } = draft;
  const change = (texts: Partial<FlowMessageDraft>) => setTyped((current) => ({ ...current, ...texts }));
  const hasButtons = kind === 'button';
  const field = { variables, editable: editFlow };

  /** The footer tells why a write failed. */
  const run = (write: () => Promise<unknown>) => void oneAtATime(() => write().then(leave, tellIfClosed));
  const save = () => {
    const allowedTokens = variables && new Set(variables.map(({ token }) => token));
    run(() => saving.mutateAsync({ key, language, kind, draft, shown, allowedTokens }));
  };
  const reset = () =>
    showAlert({
      title: t('quorvane.conversations.flows.reset-title'),
      message: t('quorvane.conversations.flows.reset-body', { language: languageName(language) }),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        {
          text: t('quorvane.conversations.flows.reset'),
          style: 'destructive',
          onPress: () => run(() => resetting.mutateAsync({ key, language })),
        },
      ],
    });

  return (
    <ClientsScreen
      title={title}
      footer={
        editFlow && (
          <>
            {failure && <FailureText>{t(conversationsErrorKey(failure))}</FailureText>}
            <SheetButtons
              busy={isBusy}
              label={t('quorvane.conversations.save')}
              onCancel={() => router.back()}
              onSave={save}
              testID="flow"
            />
          </>
        )
      }
      backTestID="flow-back"
      testID="flow-form"
    >
      {language !== base && (
        <BaseText
          language={base}
          message={composeMessage(
            baseMessage.header,
            baseMessage.body,
            baseMessage.buttons,
            baseMessage.footer || baseMessage.defaultFooter,
          )}
          testID="flow-original"
        />
      )}
      {!isOverridden && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.conversations.flows.default-note')}
        </AppText>
      )}
      {hasButtons && (
        <MessageField
          {...field}
          kind="header"
          label={t('quorvane.conversations.header')}
          value={header}
          onChange={(text) => change({ header: text })}
          testID="flow-header"
        />
      )}
      <MessageField
        {...field}
        kind="body"
        label={t('quorvane.conversations.message', { language: languageName(language) })}
        value={body}
        onChange={(text) => change({ body: text })}
        testID="flow-body"
      />
      {hasButtons && (
        <>
          <ButtonLabels
            labels={buttons}
            onChange={(labels) => {
              setFormerButtons(shown.buttons);
              change({ buttons: labels });
            }}
            editable={editFlow}
          />
          <MessageField
            {...field}
            kind="footer"
            label={t('quorvane.conversations.footer')}
            placeholder={defaultFooter ?? undefined}
            value={footer}
            onChange={(text) => change({ footer: text })}
            testID="flow-footer"
          />
        </>
      )}
      <LabelledField label={t('quorvane.conversations.preview')}>
        <MessagePreview
          header={hasButtons ? header : null}
          body={body}
          buttons={hasButtons ? buttons : []}
          footer={hasButtons ? footer || defaultFooter : null}
          variables={variables}
          testID="flow-preview"
        />
      </LabelledField>
      {language === base && languages.length > 0 && (
        <LanguageRows
          rows={languages.map((code) => {
            if (code === base)
              return { code, status: 'base', note: t('quorvane.conversations.editing-this') };
            const status = flowLanguageState(baseMessage, code);
            const note = status === 'default' ? t('quorvane.conversations.uses-platform-text') : undefined;
            return { code, status, note };
          })}
          onOpen={(code) => router.push({ pathname: '/flujo-mensaje', params: { key, language: code } })}
          testID="flow-languages"
        />
      )}
      {editFlow && isOverridden && (
        <View style={styles.reset}>
          <TextButton
            title={t('quorvane.conversations.flows.reset')}
            tone="danger"
            onPress={reset}
            disabled={isBusy}
            testID="flow-reset"
          />
        </View>
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ reset: { alignItems: 'flex-start', paddingVertical: 10 } });
