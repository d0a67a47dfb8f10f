/*
 * Draws one artist as a line in a list: portrait, name, what they do, and a badge for their
 * status. Everything comes from the artist alone except the category names, which need the catalog
 * and are added once it has loaded. Without onPress the line also loses its chevron, so it does
 * not look as if it led anywhere.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { employeePhotoUrl } from '#/core/images/image-urls';
import type { TranslationKey } from '#/core/texts/translation-key';
import { useLanguage, useT } from '#/core/texts/use-t';
import { artistCategoryNames, type MyArtist, type MyBusinessCatalog } from '#/modules/business-catalog';
import { Badge } from '#/ui/business/badge';
import { BusinessRow } from '#/ui/business/business-row';
import { employeeAvatar } from '#/ui/business/employee-avatar';
import { localizedName } from '#/ui/format/localized-name';
import { Photo } from '#/ui/kit/photo';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface MyArtistRowProps {
  artist: MyArtist;
  /** Names what the artist does, once it is there. */
  catalog: MyBusinessCatalog | undefined;
  /** Left out for those who may only look. */
  onPress?: () => void;
}

/**
 * The satisfies check makes a status without an entry fail to compile, while the keys keep their
 * literal types for the translation lookup.
 */
const STATUS = {
  active: { key: 'quorvane.business.artist.status-active', tone: 'good' },
  invited: { key: 'quorvane.business.artist.status-invited', tone: 'warning' },
  no_access: { key: 'quorvane.business.artist.status-no-access', tone: 'neutral' },
  inactive: { key: 'quorvane.business.artist.status-inactive', tone: 'neutral' },
} satisfies Record<MyArtist['status'], { key: TranslationKey; tone: ComponentProps<typeof Badge>['tone'] }>;

export function MyArtistRow({ artist, catalog, onPress }: MyArtistRowProps) {
  const t = useT();
  const language = useLanguage();
  const { textMuted } = useColors();
  // Two separate signs: status picks the badge, and isActive alone decides whether the name is
  // muted.
  const { id, name, serviceIds, status, isActive } = artist;
  // Counts the ids the artist carries, so it is right even before the catalog has arrived.
  const count = t('quorvane.business.categories.service-count', { n: serviceIds.length });
  // Empty until the catalog is there. Joining no names gives an empty text, which the filter in
  // the subtitle drops, so the count then stands alone without a trailing dot.
  const categories = catalog
    ? artistCategoryNames(artist, catalog.services, catalog.categories, (category) =>
        localizedName(category, language),
      )
    : [];
  return (
    <BusinessRow
      title={name}
      titleLines={2}
      tone={isActive ? 'default' : 'muted'}
      subtitle={[count, categories.join(', ')].filter(Boolean).join(' · ')}
      subtitleLines={1}
      left={<Portrait artist={artist} />}
      right={
        <>
          <View>
            <Badge label={t(STATUS[status].key)} tone={STATUS[status].tone} />
          </View>
          {onPress && <Ionicons name="chevron-forward" size={18} color={textMuted} />}
        </>
      }
      onPress={onPress}
      testID={`my-artist-${id}`}
    />
  );
}

/**
 * The initials are drawn in any case and a photo is laid over them, so there is no switching
 * between the two. The portrait is hidden from screen readers, since the name already stands
 * beside it.
 */
function Portrait({ artist: { id, name, photoBlobId } }: { artist: MyArtist }) {
  const styles = useStyles();
  // Their text is kept from growing with the device's font size, because the circle around it has
  // a fixed size.
  const { initials, color } = employeeAvatar(id, name);
  return (
    <View aria-hidden style={[styles.portrait, { backgroundColor: color }]}>
      <Text maxFontSizeMultiplier={1} style={styles.initials}>
        {initials}
      </Text>
      {photoBlobId && <Photo source={employeePhotoUrl(id, photoBlobId)} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

/**
 * Hiding the overflow clips the photo to the round shape. The photo itself fills the whole 48 by
 * 48 square and has no radius of its own here.
 */
const useStyles = makeStyles(({ onMedia }) => ({
  portrait: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radii.pill,
  },
  initials: { fontSize: 17, fontWeight: '700', color: onMedia },
}));
