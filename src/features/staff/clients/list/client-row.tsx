import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type CompanyClient, displayPhone } from '#/modules/clients';
import { Badge } from '#/ui/business/badge';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { ClientAvatar } from './client-avatar';

interface ClientRowProps {
  client: CompanyClient;
  hasPackage: boolean;
  owes: boolean;
  /** Where the client's card stands beside the list: whether it is this one's. */
  selected?: boolean;
  onPress: (client: CompanyClient) => void;
}

/** Drawn again only when its own client changes, however often the list is: people type over thousands of them. */
export const ClientRow = memo(function ClientRow(props: ClientRowProps) {
  const { client, hasPackage, owes, selected, onPress } = props;
  const { clientId, name, phone, isBlocked } = client;
  const t = useT();
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <Pressable
      selected={selected}
      onPress={() => onPress(client)}
      testID={`client-row-${clientId}`}
      style={[styles.row, selected && styles.selected]}
    >
      <ClientAvatar name={name} />
      <View style={styles.texts}>
        <AppText bold numberOfLines={1} tone={name ? 'default' : 'muted'} style={!name && styles.nameless}>
          {name || t('quorvane.clients.nameless')}
        </AppText>
        <View style={styles.details}>
          {phone ? (
            <AppText variant="small" tone="secondary">
              {displayPhone(phone)}
            </AppText>
          ) : null}
          {isBlocked && <Badge tone="bad" label={t('quorvane.clients.blocked-badge')} />}
          {owes && <Badge tone="warning" label={t('quorvane.clients.owes-badge')} />}
          {hasPackage && <Badge tone="good" label={t('quorvane.clients.package-badge')} />}
        </View>
      </View>
      <Ionicons name="chevron-forward" size={18} color={textMuted} />
    </Pressable>
  );
});

const useStyles = makeStyles((colors) => ({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: 10,
    borderRadius: 0,
    // The list would cut off what lies around a row.
    outlineOffset: -2,
  },
  selected: { backgroundColor: colors.selected },
  texts: { flex: 1, gap: 2 },
  nameless: { fontWeight: '400', fontStyle: 'italic' },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: spacing.xs },
}));
