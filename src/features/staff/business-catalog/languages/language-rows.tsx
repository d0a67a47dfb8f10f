import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { languageName } from './language-name';
import type { LanguageState } from './language-status';
import { StatusBadge } from './status-badge';

interface LanguageRowsProps {
  rows: readonly (LanguageState & { note?: string })[];
  onOpen: (code: string) => void;
  /** Each row's test id is this one, a dash and its language. */
  testID?: string;
}

/** The languages of a text that is being edited. All but the one that it is written in can be opened. */
export function LanguageRows({ rows, onOpen, testID }: LanguageRowsProps) {
  const t = useT();
  const styles = useStyles();
  const colors = useColors();
  return (
    <LabelledField label={t('quorvane.conversations.languages')}>
      <BusinessCard rows testID={testID}>
        {rows.map(({ code, status, note }) => (
          <BusinessRow
            key={code}
            title={languageName(code)}
            subtitle={note}
            left={
              <View style={styles.avatar}>
                <AppText variant="caption" tone="secondary" bold>
                  {code.toUpperCase()}
                </AppText>
              </View>
            }
            right={
              <>
                <StatusBadge status={status} />
                {status !== 'base' && <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}
              </>
            }
            onPress={status === 'base' ? undefined : () => onOpen(code)}
            testID={testID && `${testID}-${code}`}
          />
        ))}
      </BusinessCard>
    </LabelledField>
  );
}

const useStyles = makeStyles((colors) => ({
  avatar: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.bg,
  },
}));
