import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { ScrollView } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

const ROWS = [
  { name: 'flows', icon: 'git-network-outline', path: '/flujos' },
  { name: 'templates', icon: 'document-text-outline', path: '/plantillas' },
] as const;

export type ConversationsList = (typeof ROWS)[number]['name'];

interface ConversationsViewProps {
  /** The list that stands beside it, where the window has room for both. */
  opened?: ConversationsList;
  /** Left out, each list is a screen of its own. */
  onOpen?: (list: ConversationsList) => void;
}

/** The ways to what a company writes to its clients. */
export function ConversationsView({ opened, onOpen }: ConversationsViewProps) {
  const t = useT();
  const router = useRouter();
  const colors = useColors();
  const modules = useBusinessModules();
  const { contentContainerStyle, ...scroll } = useBodyScroll();
  const rows = ROWS.filter(({ name }) => modules[name]);
  return (
    <ScrollView
      {...scroll}
      contentContainerStyle={[contentContainerStyle, { gap: spacing.md }]}
      testID="conversations-view"
    >
      {rows.length > 0 && (
        <BusinessCard rows>
          {rows.map(({ name, icon, path }) => (
            <BusinessRow
              key={name}
              title={t(`quorvane.conversations.${name}.title`)}
              subtitle={t(`quorvane.conversations.${name}.subtitle`)}
              left={<Ionicons name={icon} size={24} color={colors.text} />}
              selected={opened && name === opened}
              right={opened && null}
              onPress={() => (onOpen ? onOpen(name) : router.push(path))}
              style={name === opened && { backgroundColor: colors.selected }}
              testID={`conversations-${name}`}
            />
          ))}
        </BusinessCard>
      )}
      <AppText variant="small" tone="tertiary">
        {t('quorvane.conversations.hint')}
      </AppText>
    </ScrollView>
  );
}
