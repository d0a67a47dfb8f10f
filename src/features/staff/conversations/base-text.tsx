import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import type { ComposedMessage } from '#/modules/conversations';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { RichText } from './editor/rich-text';

interface BaseTextProps {
  language: string;
  message: ComposedMessage;
  /** Stands where the header does. */
  children?: ReactNode;
  testID: string;
}

/** What a message says in the company's own language, above its translation. */
export function BaseText({ language, message, children, testID }: BaseTextProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  const { header, body, options, footer } = message;
  return (
    <LabelledField label={t('quorvane.conversations.base-text', { language: languageName(language) })}>
      <View style={styles.box} testID={testID}>
        {header && <AppText style={styles.header}>{header}</AppText>}
        {children}
        <RichText text={body} color={colors.textBody} />
        {options.map((option) => (
          <AppText key={option} variant="small" bold>
            {option}
          </AppText>
        ))}
        {footer && (
          <AppText variant="small" tone="tertiary" style={styles.footer}>
            {footer}
          </AppText>
        )}
      </View>
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  box: {
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: radii.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.borderStrong,
  },
  header: { fontWeight: '800' },
  footer: { fontStyle: 'italic' },
}));
