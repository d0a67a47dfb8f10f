import Ionicons from '@expo/vector-icons/Ionicons';
import { router } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import type { FeedPost } from '#/modules/feed';
import { openWhatsApp, serviceWhatsAppMessage } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

/** What the post invites to: booking its service, or asking for it. */
export function PostCtaButton({ post, onBook }: { post: FeedPost; onBook?: () => void }) {
  const t = useT();
  const styles = useStyles();
  const { onPrimary } = useColors();
  const { cta, service, companyContactWhatsApp: phone } = post;
  if (!cta || !service) return null;
  const books = cta.kind === 'book';
  if (!books && !phone) return null;

  const book = () => {
    const { serviceId, employeeId } = cta;
    const params = { slug: post.companySlug, serviceId, ...(employeeId && { employeeId }) };
    router.push({ pathname: '/agendar/[slug]', params });
  };
  const ask = () =>
    openWhatsApp(
      phone ?? '',
      serviceWhatsAppMessage({
        template: post.companyWhatsAppMessage,
        company: post.companyName,
        service: service.name,
        artist: cta.employeeId && post.author?.name,
      }),
    );
  return (
    <Pressable
      onPress={books ? (onBook ?? book) : ask}
      style={[styles.button, !books && styles.whatsApp]}
      testID={`post-cta-${post.id}`}
    >
      <Ionicons name={books ? 'calendar-outline' : 'logo-whatsapp'} size={18} color={onPrimary} />
      <AppText bold numberOfLines={2} style={styles.label}>
        {t(books ? 'quorvane.post.cta-book' : 'quorvane.post.cta-whatsapp', { service: service.name })}
      </AppText>
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xs,
    backgroundColor: colors.primary,
  },
  whatsApp: { backgroundColor: colors.success },
  label: { flexShrink: 1, textAlign: 'center', color: colors.onPrimary },
}));
