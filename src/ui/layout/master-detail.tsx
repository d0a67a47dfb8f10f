import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';

import { useWindowClass } from './window-class';

interface MasterDetailProps {
  master: ReactNode;
  detail: ReactNode;
  masterWidth?: number;
}

/** The detail stands beside its list where the window has room for both, and isn't built elsewhere. */
export function MasterDetail({ master, detail, masterWidth = 380 }: MasterDetailProps) {
  const styles = useStyles();
  if (useWindowClass() !== 'expanded') return master;
  return (
    <View style={styles.row} testID="master-detail">
      <View style={[styles.master, { width: masterWidth }]} testID="master-detail-master">
        {master}
      </View>
      <View style={styles.detail} testID="master-detail-detail">
        {detail}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flex: 1, flexDirection: 'row' },
  master: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: colors.border },
  detail: { flex: 1 },
}));
