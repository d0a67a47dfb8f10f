import { Children, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

import { Card } from '#/ui/kit/card';
import { FormArea } from '#/ui/kit/form-area';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { CardSurface } from './card-surface';

interface BusinessCardProps extends ViewProps {
  title?: string;
  /** Stands at the end of the title's line, such as a `TextButton`. */
  action?: ReactNode;
  /** Says more than the others: something is owed, or blocked. */
  tone?: 'plain' | 'warning' | 'danger';
  /** Holds `BusinessRow`s, which go from edge to edge with a line between them. */
  rows?: boolean;
  children: ReactNode;
}

export function BusinessCard(props: BusinessCardProps) {
  const { title, action, tone = 'plain', rows = false, style, children, ...rest } = props;
  const styles = useStyles();
  return (
    <CardSurface value>
      <Card {...rest} style={[styles.card, rows ? styles.withRows : styles.padded, styles[tone], style]}>
        {title ? (
          <View style={[styles.titleLine, rows && styles.titleOfRows]}>
            <Text role="heading" aria-level={2} style={styles.title}>
              {title}
            </Text>
            {action}
          </View>
        ) : null}
        <FormArea>
          {rows
            ? Children.map(Children.toArray(children), (row, index) => (
                <View style={index > 0 && styles.divider}>{row}</View>
              ))
            : children}
        </FormArea>
      </Card>
    </CardSurface>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { overflow: 'hidden', borderRadius: 14 },
  plain: {},
  warning: { borderWidth: 1, borderColor: colors.warningBorder, backgroundColor: colors.warningSoft },
  danger: { borderWidth: 1, borderColor: colors.dangerBorder, backgroundColor: colors.dangerSoft },
  padded: { gap: spacing.sm, padding: 14 },
  withRows: { gap: 0, padding: 0 },
  // Where a long action leaves too little room for the title, it stands below.
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  title: { flex: 1, minWidth: '45%', fontSize: 16, fontWeight: '800', color: colors.text },
  titleOfRows: { paddingHorizontal: 14, paddingTop: 14 },
  divider: { borderTopWidth: 1, borderTopColor: colors.borderStrong },
}));
