import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type ModerationTarget, useModerationStore } from '#/modules/moderation';
import { BusinessRow } from '#/ui/business/business-row';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { Button } from '#/ui/kit/button';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useToggleMuteCompany } from './muted-companies';
import { ReportForm } from './report-form';

interface ModerationSheetProps {
  target: ModerationTarget;
  onClose: () => void;
}

/** Where the consumer reports a post, a story or a company, or mutes the company. */
export function ModerationSheet({ target, onClose }: ModerationSheetProps) {
  const t = useT();
  const { borderStrong } = useColors();
  const [step, setStep] = useState<'menu' | 'report' | 'done'>('menu');
  return (
    <BottomSheet
      visible
      label={t('quorvane.common.more-options')}
      onClose={onClose}
      grabberColor={borderStrong}
      testID="moderation-sheet"
      backdropTestID="moderation-scrim"
      style={styles.sheet}
    >
      {step === 'menu' && <Menu target={target} onReport={() => setStep('report')} onClose={onClose} />}
      {step === 'report' && <ReportForm target={target} onSent={() => setStep('done')} onCancel={onClose} />}
      {step === 'done' && <Thanks target={target} onClose={onClose} />}
    </BottomSheet>
  );
}

interface MenuProps extends ModerationSheetProps {
  onReport: () => void;
}

function Menu({ target, onReport, onClose }: MenuProps) {
  const t = useT();
  const { companyId, companyName: name } = target;
  const isMuted = useModerationStore((state) => companyId in state.mutedCompanyIds);
  const { mutate: toggleMute } = useToggleMuteCompany();
  return (
    <>
      <View style={styles.rows}>
        <BusinessRow
          title={t(`quorvane.moderation.report-${kindOf(target)}`)}
          tone="danger"
          left={<RowIcon name="flag-outline" danger />}
          onPress={onReport}
          testID="moderation-report"
        />
        <BusinessRow
          title={t(isMuted ? 'quorvane.moderation.unmute-company' : 'quorvane.moderation.mute-company', {
            name,
          })}
          subtitle={isMuted ? undefined : t('quorvane.moderation.mute-hint')}
          left={<RowIcon name={isMuted ? 'volume-high-outline' : 'volume-mute-outline'} />}
          right={<View />}
          onPress={() => {
            toggleMute({ companyId, muted: !isMuted });
            onClose();
          }}
          testID="moderation-mute"
        />
      </View>
      <Button
        variant="secondary"
        title={t('quorvane.common.cancel')}
        onPress={onClose}
        testID="moderation-cancel"
      />
    </>
  );
}

function kindOf(target: ModerationTarget) {
  if (target.kind === 'company') return 'company';
  return target.isStory ? 'story' : 'post';
}

function RowIcon({ name, danger }: { name: ComponentProps<typeof Ionicons>['name']; danger?: boolean }) {
  const colors = useColors();
  return <Ionicons aria-hidden name={name} size={22} color={danger ? colors.danger : colors.text} />;
}

function Thanks({ target, onClose }: ModerationSheetProps) {
  const t = useT();
  const { success } = useColors();
  return (
    <>
      <View role="status" style={styles.thanks}>
        <Ionicons aria-hidden name="checkmark-circle" size={48} color={success} />
        <AppText role="heading" variant="title" style={styles.centered}>
          {t('quorvane.moderation.done-title')}
        </AppText>
        <AppText tone="secondary" style={styles.centered}>
          {t(`quorvane.moderation.done-${target.kind}`)}
        </AppText>
      </View>
      <Button title={t('quorvane.common.close')} onPress={onClose} testID="moderation-done" />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: '85%', paddingTop: spacing.sm },
  // To the edges of the sheet.
  rows: { marginHorizontal: -spacing.lg },
  thanks: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
  centered: { textAlign: 'center' },
});
