import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import {
  MAX_REPORT_DETAILS,
  type ModerationTarget,
  REPORT_REASONS,
  type ReportReason,
} from '#/modules/moderation';
import { keyboardScrollProps } from '#/platform/keyboard';
import { BusinessRow } from '#/ui/business/business-row';
import { ButtonRow } from '#/ui/business/button-row';
import { AppText } from '#/ui/kit/app-text';
import { Button } from '#/ui/kit/button';
import { FailureText } from '#/ui/kit/failure-text';
import { TextField } from '#/ui/kit/text-field';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';

import { useReportContent } from './use-report-content';

interface ReportFormProps {
  target: ModerationTarget;
  onSent: () => void;
  onCancel: () => void;
}

export function ReportForm({ target, onSent, onCancel }: ReportFormProps) {
  const t = useT();
  const [reason, setReason] = useState<ReportReason | null>(null);
  const [details, setDetails] = useState('');
  const { mutateAsync: report, isPending, isError } = useReportContent();
  const oneAtATime = useOneAtATime();
  const title = t('quorvane.moderation.reason-title');

  // What failed is shown above the buttons.
  const send = () =>
    oneAtATime(async () => reason && report({ target, reason, details }).then(onSent, () => {}));

  return (
    <>
      <ScrollView {...keyboardScrollProps} style={styles.scroll} contentContainerStyle={styles.content}>
        <AppText role="heading" variant="title">
          {title}
        </AppText>
        <View role="radiogroup" aria-label={title} style={styles.reasons}>
          {REPORT_REASONS.map((option) => (
            <BusinessRow
              key={option}
              role="radio"
              bold={false}
              title={t(`quorvane.moderation.reason.${option}`)}
              selected={option === reason}
              onPress={() => setReason(option)}
              testID={`moderation-reason-${option}`}
            />
          ))}
        </View>
        <TextField
          multiline
          placeholder={t('quorvane.moderation.details-placeholder')}
          maxLength={MAX_REPORT_DETAILS}
          value={details}
          onChangeText={setDetails}
          testID="moderation-details"
          style={styles.details}
        />
      </ScrollView>
      {isError && (
        <FailureText testID="moderation-error">{t('quorvane.moderation.report-error')}</FailureText>
      )}
      <ButtonRow>
        <Button variant="secondary" title={t('quorvane.common.cancel')} onPress={onCancel} />
        <Button
          variant="danger"
          title={t('quorvane.moderation.send')}
          disabled={!reason}
          loading={isPending}
          onPress={send}
          testID="moderation-send"
        />
      </ButtonRow>
    </>
  );
}

const styles = StyleSheet.create({
  // To the edges of the sheet.
  scroll: { flexGrow: 0, marginHorizontal: -spacing.lg },
  content: { gap: spacing.md, paddingHorizontal: spacing.lg },
  reasons: { marginHorizontal: -spacing.lg },
  details: { minHeight: 88, textAlignVertical: 'top' },
});
