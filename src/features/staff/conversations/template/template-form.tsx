import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { isMissing } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import { LanguageRows } from '#/features/staff/business-catalog/languages/language-rows';
import { BaseText } from '#/features/staff/conversations/base-text';
import { conversationsErrorKey } from '#/features/staff/conversations/data/conversations-error-key';
import { useTemplateVariables } from '#/features/staff/conversations/data/use-template-variables';
import { MessageField } from '#/features/staff/conversations/editor/message-field';
import { MessagePreview } from '#/features/staff/conversations/editor/message-preview';
import { useBusinessModules } from '#/modules/accounts';
import {
  baseCell,
  composeMessage,
  type MessageTemplate,
  TEMPLATE_NAME_MAX,
  templateLanguageState,
} from '#/modules/conversations';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { BusinessRow } from '#/ui/business/business-row';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { LabelledField } from '#/ui/business/labelled-field';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { AppText } from '#/ui/kit/app-text';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { FailureText } from '#/ui/kit/failure-text';
import { TextButton } from '#/ui/kit/text-button';

import { TemplateHeaderField } from './template-header-field';
import { useTemplateForm } from './use-template-form';

interface TemplateFormProps {
  companyId: string;
  /** Null for a new one. */
  template: MessageTemplate | null;
  base: string;
  language: string;
  languages: readonly string[];
  title: string;
}

export function TemplateForm(props: TemplateFormProps) {
  const { companyId, template, base, language, languages, title } = props;
  const t = useT();
  const router = useRouter();
  const { manageTemplates } = useBusinessModules();
  const variables = useTemplateVariables(companyId, language);
  const form = useTemplateForm({ companyId, template, language, base, variables });
  const { draft, change } = form;

  const isTranslation = language !== base;
  const cell = template?.cells.get(language);
  const original = isTranslation && template ? baseCell(template, base) : null;
  const isOutdated = template && templateLanguageState(template, language, base) === 'outdated';
  const field = { variables, editable: manageTemplates };

  return (
    <ClientsScreen
      title={title}
      footer={
        manageTemplates && (
          <>
            {form.failure && (
              <FailureText>
                {t(
                  isMissing(form.failure)
                    ? 'quorvane.conversations.templates.not-found'
                    : conversationsErrorKey(form.failure),
                )}
              </FailureText>
            )}
            <SheetButtons
              busy={form.isBusy}
              label={t(
                isOutdated
                  ? 'quorvane.conversations.templates.save-up-to-date'
                  : 'quorvane.conversations.save',
              )}
              onCancel={() => router.back()}
              onSave={form.save}
              testID="template"
            />
          </>
        )
      }
      backTestID="template-back"
      testID="template-form"
    >
      {isOutdated && (
        <BusinessCard tone="warning">
          <AppText variant="small">{t('quorvane.conversations.templates.outdated-note')}</AppText>
        </BusinessCard>
      )}
      {original && (
        <BaseText
          language={base}
          message={composeMessage(
            original.headerKind === 'text' ? original.headerText : null,
            original.body,
            [],
            original.footer,
          )}
          testID="template-original"
        >
          {original.headerKind === 'image' && (
            <AppText variant="small" tone="tertiary">
              {t('quorvane.conversations.templates.kind-image')}
            </AppText>
          )}
        </BaseText>
      )}
      {!isTranslation && (
        <BusinessField
          label={t('quorvane.conversations.templates.name')}
          value={draft.name}
          onChangeText={(name) => change({ name })}
          maxLength={TEMPLATE_NAME_MAX}
          editable={manageTemplates}
          testID="template-name"
        />
      )}
      <TemplateHeaderField
        {...field}
        draft={draft}
        onChange={change}
        photo={form.photo}
        storedName={cell?.headerImageFileName}
        onPick={form.pickPhoto}
      />
      <MessageField
        {...field}
        kind="body"
        label={t('quorvane.conversations.message', { language: languageName(language) })}
        value={draft.body}
        onChange={(body) => change({ body })}
        testID="template-body"
      />
      {manageTemplates && original && !cell && (
        <View style={styles.link}>
          <TextButton
            title={t('quorvane.conversations.templates.copy-base')}
            onPress={() => {
              const { headerText, body, footer } = original;
              change({ headerText, body, footer });
            }}
            testID="template-copy-base"
          />
        </View>
      )}
      <MessageField
        {...field}
        kind="footer"
        label={t('quorvane.conversations.footer')}
        value={draft.footer}
        onChange={(footer) => change({ footer })}
        testID="template-footer"
      />
      <LabelledField label={t('quorvane.conversations.preview')}>
        <MessagePreview
          header={draft.headerKind === 'text' ? draft.headerText : null}
          body={draft.body}
          footer={draft.footer}
          variables={variables}
          testID="template-preview"
        />
      </LabelledField>
      {template && !isTranslation && (
        <>
          {languages.length > 1 && (
            <LanguageRows
              rows={languages.map((code) => {
                const status = templateLanguageState(template, code, base);
                const notes = {
                  base: t('quorvane.conversations.base-language'),
                  outdated: t('quorvane.conversations.templates.outdated-short'),
                  missing: undefined,
                  translated: undefined,
                };
                return { code, status, note: notes[status] };
              })}
              onOpen={(code) =>
                router.push({ pathname: '/plantilla', params: { id: template.id, language: code } })
              }
              testID="template-languages"
            />
          )}
          <BusinessCard rows>
            <BusinessRow
              title={t('quorvane.conversations.templates.events')}
              subtitle={t('quorvane.conversations.templates.events-hint')}
              onPress={() => router.push({ pathname: '/plantilla-eventos', params: { id: template.id } })}
              testID="template-events"
            />
          </BusinessCard>
          {manageTemplates && (
            <BusinessButton
              variant="dangerOutline"
              title={t('quorvane.conversations.templates.delete')}
              onPress={() =>
                confirmDeletion({
                  title: t('quorvane.conversations.templates.delete-title'),
                  message: t('quorvane.conversations.templates.delete-body', { name: template.name }),
                  onDelete: form.remove,
                })
              }
              disabled={form.isBusy}
              testID="template-delete"
            />
          )}
        </>
      )}
      {manageTemplates && isTranslation && cell && (
        <View style={styles.link}>
          <TextButton
            title={t('quorvane.conversations.templates.remove-translation')}
            tone="danger"
            onPress={() =>
              confirmDeletion({
                title: t('quorvane.conversations.templates.remove-translation-title'),
                message: t('quorvane.conversations.templates.remove-translation-body', {
                  language: languageName(language),
                }),
                onDelete: form.removeTranslation,
              })
            }
            disabled={form.isBusy}
            testID="template-remove-translation"
          />
        </View>
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ link: { alignItems: 'flex-start', paddingVertical: 10 } });
