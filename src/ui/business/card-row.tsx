import type { ReactNode } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';

import { CardSurface } from './card-surface';

interface CardRowProps {
  isFirst: boolean;
  isLast: boolean;
  children: ReactNode;
  testID?: string;
}

/** A row of a list that grows. Together they look like a `BusinessCard` with rows. */
export function CardRow({ isFirst, isLast, children, testID }: CardRowProps) {
  const styles = useStyles();
  return (
    <CardSurface value>
      <View
        style={[styles.row, isFirst ? styles.first : styles.divider, isLast && styles.last]}
        testID={testID}
      >
        {children}
      </View>
    </CardSurface>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { overflow: 'hidden', backgroundColor: colors.surfaceMuted },
  first: { borderTopLeftRadius: 14, borderTopRightRadius: 14 },
  last: { borderBottomLeftRadius: 14, borderBottomRightRadius: 14 },
  divider: { borderTopWidth: 1, borderTopColor: colors.borderStrong },
}));
