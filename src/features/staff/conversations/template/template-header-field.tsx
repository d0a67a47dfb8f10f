import { StyleSheet, View } from 'react-native';

import type { PickedPhoto } from '#/core/photos/pick-photos';
import { useT } from '#/core/texts/use-t';
import { MessageField } from '#/features/staff/conversations/editor/message-field';
import type { MessageVariable, TemplateDraft } from '#/modules/conversations';
import { BusinessCard } from '#/ui/business/business-card';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { TextButton } from '#/ui/kit/text-button';

interface TemplateHeaderFieldProps {
  draft: TemplateDraft;
  onChange: (texts: Partial<TemplateDraft>) => void;
  /** The one that was chosen here. */
  photo: PickedPhoto | null;
  /** The file that the server has. */
  storedName?: string | null;
  onPick: () => void;
  variables: readonly MessageVariable[] | null;
  editable: boolean;
}

const KINDS = ['none', 'text', 'image'] as const;

/** What stands above a template's message: nothing, a line or a picture. */
export function TemplateHeaderField(props: TemplateHeaderFieldProps) {
  const { draft, onChange, photo, storedName, onPick, variables, editable } = props;
  const t = useT();
  const imageName = photo?.fileName ?? storedName;
  return (
    <>
      <LabelledField label={t('quorvane.conversations.header')}>
        <SegmentedControl
          options={KINDS.map((value) => ({
            value,
            label: t(`quorvane.conversations.templates.header-${value}`),
          }))}
          value={draft.headerKind}
          onChange={(headerKind) => onChange({ headerKind })}
          disabled={!editable}
          testID="template-header-kind"
        />
      </LabelledField>
      {draft.headerKind === 'text' && (
        <MessageField
          kind="header"
          label={t('quorvane.conversations.templates.header-text-label')}
          value={draft.headerText}
          onChange={(headerText) => onChange({ headerText })}
          variables={variables}
          editable={editable}
          testID="template-header"
        />
      )}
      {draft.headerKind === 'image' && (
        <BusinessCard testID="template-image">
          {photo && <Photo source={photo.uri} contentFit="contain" style={styles.photo} />}
          <AppText>
            {imageName
              ? t('quorvane.conversations.templates.image-current', { name: imageName })
              : t('quorvane.conversations.templates.image-missing')}
          </AppText>
          {editable && (
            <View style={styles.pick}>
              <TextButton
                title={t(`quorvane.conversations.templates.image-${imageName ? 'change' : 'choose'}`)}
                onPress={onPick}
                testID="template-image-pick"
              />
            </View>
          )}
          <AppText variant="small" tone="tertiary">
            {t('quorvane.conversations.templates.image-hint')}
          </AppText>
        </BusinessCard>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  photo: { height: 160 },
  pick: { alignItems: 'flex-start', paddingVertical: 10 },
});
