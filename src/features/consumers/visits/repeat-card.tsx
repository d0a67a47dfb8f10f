import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { servicePhotoUrl } from '#/core/images/image-urls';
import { useLanguage, useT } from '#/core/texts/use-t';
import { useNow } from '#/ui/format/use-now';
import { formatVisitDateShort } from '#/ui/format/visit-dates';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import type { RepeatShortcut } from './repeat-shortcut';

const PHOTO_MARGIN = 8;

/** Starts the booking with the service and the artist of a former visit. */
export function RepeatCard({ shortcut }: { shortcut: RepeatShortcut }) {
  const t = useT();
  const router = useRouter();
  const styles = useStyles();
  /** That of the photo. */
  const [height, setHeight] = useState(0);
  const { companyId, companyName, companyProfilePhotoBlobId: blobId, serviceId, employeeId } = shortcut;
  const photo = blobId ? { companyId, blobId } : null;
  const label = t('quorvane.visits.repeat-a11y', {
    service: shortcut.serviceName,
    employee: shortcut.employeeName,
    company: companyName,
  });
  const book = () =>
    router.push({
      pathname: '/agendar/[slug]',
      params: { slug: shortcut.companySlug, serviceId, employeeId },
    });
  return (
    <Pressable
      aria-label={label}
      onPress={book}
      testID={`repeat-${serviceId}-${employeeId}`}
      style={styles.card}
    >
      {shortcut.serviceImageBlobId ? (
        <View
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[styles.inside, styles.onPhoto]}
        >
          <ServicePhoto shortcut={shortcut} style={StyleSheet.absoluteFill} />
          <AccountAvatar photo={photo} name={companyName} size={28} style={styles.ring} />
          <View style={styles.panel}>
            <ServicePhoto shortcut={shortcut} blurRadius={24} style={[styles.behindPanel, { height }]} />
            <View style={styles.glass}>
              <Texts shortcut={shortcut} />
            </View>
          </View>
        </View>
      ) : (
        <View style={styles.inside}>
          <View style={styles.company}>
            <AccountAvatar photo={photo} name={companyName} size={28} />
            <AppText variant="small" tone="secondary" numberOfLines={1} style={styles.companyName}>
              {companyName}
            </AppText>
          </View>
          <Texts shortcut={shortcut} />
        </View>
      )}
    </Pressable>
  );
}

interface ServicePhotoProps extends Pick<ComponentProps<typeof Photo>, 'blurRadius' | 'style'> {
  shortcut: RepeatShortcut;
}

function ServicePhoto({ shortcut, ...props }: ServicePhotoProps) {
  const { serviceId, serviceImageBlobId } = shortcut;
  if (!serviceImageBlobId) return null;
  return <Photo {...props} source={servicePhotoUrl(serviceId, serviceImageBlobId)} />;
}

function Texts({ shortcut: { serviceName, employeeName, lastDate } }: { shortcut: RepeatShortcut }) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const colors = useColors();
  const date = formatVisitDateShort(lastDate, useNow(), language);
  return (
    <>
      <AppText bold numberOfLines={2}>
        {serviceName}
      </AppText>
      <AppText variant="small" tone="secondary" numberOfLines={1}>
        {t('quorvane.visits.repeat-with', { employee: employeeName })}
      </AppText>
      <View style={styles.footer}>
        <AppText variant="caption" tone="secondary" style={styles.lastDate}>
          {t('quorvane.visits.repeat-last', { date })}
        </AppText>
        <Ionicons name="refresh" size={16} color={colors.text} />
      </View>
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    width: 200,
    borderRadius: radii.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
    backgroundColor: colors.surfaceMuted,
    overflow: 'hidden',
  },
  inside: { flexGrow: 1, gap: spacing.xs, padding: spacing.md },
  company: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  companyName: { flex: 1 },
  onPhoto: { minHeight: 180, justifyContent: 'space-between', padding: PHOTO_MARGIN },
  ring: { borderWidth: 2, borderColor: colors.onMedia },
  panel: { borderRadius: radii.md, overflow: 'hidden' },
  // As large as the photo and in the same place, so that the panel blurs just what it covers.
  behindPanel: { position: 'absolute', left: -PHOTO_MARGIN, right: -PHOTO_MARGIN, bottom: -PHOTO_MARGIN },
  glass: { gap: 2, padding: spacing.sm, backgroundColor: colors.glass },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xs,
    marginTop: 'auto',
  },
  lastDate: { flexShrink: 1 },
}));
