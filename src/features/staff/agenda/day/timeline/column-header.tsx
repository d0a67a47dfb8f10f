import { StyleSheet, View } from 'react-native';

import { employeePhotoUrl } from '#/core/images/image-urls';
import { useT } from '#/core/texts/use-t';
import type { ShownArtist } from '#/queries/agenda/use-agenda-names';
import { Photo } from '#/ui/kit/photo';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

/** With a name in the usual font size. */
export const HEADER_HEIGHT = 62;

interface ColumnHeaderProps {
  artist: ShownArtist;
  isOwn: boolean;
}

/** Whose column stands below. */
export function ColumnHeader({ artist, isOwn }: ColumnHeaderProps) {
  const { id, name, color, photoBlobId, initials } = artist;
  const t = useT();
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <View style={[styles.ring, { borderColor: color, backgroundColor: color }]}>
        <Text style={styles.initials}>{initials}</Text>
        {photoBlobId && <Photo source={employeePhotoUrl(id, photoBlobId)} style={StyleSheet.absoluteFill} />}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {isOwn ? t('quorvane.agenda.me') : (name ?? t('quorvane.agenda.artist'))}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  header: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 2, paddingVertical: 6 },
  ring: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: 17,
  },
  initials: { fontSize: 13, fontWeight: '700', color: colors.onMedia },
  name: { maxWidth: '100%', fontSize: 12, fontWeight: '600', color: colors.text },
}));
