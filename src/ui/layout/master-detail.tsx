import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';

import { CenteredScreen } from './centered-screen';
import { OpenSheetsContext } from './open-sheets';
import { useWindowClass } from './window-class';

interface MasterDetailProps {
  master: ReactNode;
  detail: ReactNode;
  /** The detail's place, for `enterPane`. */
  paneRef?: Ref<View>;
  masterWidth?: number;
}

/**
 * The detail stands beside its list where the window has room for both, and isn't built elsewhere. When the window
 * becomes narrow, it is there unseen for as long as a sheet of it is open, which would lose what was typed.
 */
export function MasterDetail({ master, detail, paneRef, masterWidth = 380 }: MasterDetailProps) {
  const styles = useStyles();
  const [openSheets, setOpenSheets] = useState(0);
  const hasRoom = useWindowClass() === 'expanded';
  return (
    <View style={styles.row} testID={hasRoom ? 'master-detail' : undefined}>
      <View
        style={hasRoom ? [styles.master, { width: masterWidth }] : styles.fill}
        testID={hasRoom ? 'master-detail-master' : undefined}
      >
        {master}
      </View>
      {(hasRoom || openSheets > 0) && (
        <View ref={paneRef} style={hasRoom ? styles.fill : styles.unseen} testID="master-detail-detail">
          <CenteredScreen>
            <OpenSheetsContext value={setOpenSheets}>{detail}</OpenSheetsContext>
          </CenteredScreen>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: { flex: 1, flexDirection: 'row' },
  master: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: colors.border },
  fill: { flex: 1 },
  // With `display: 'none'`, phones would give the sheet no size either.
  unseen: { ...StyleSheet.absoluteFill, opacity: 0, pointerEvents: 'none' },
}));
