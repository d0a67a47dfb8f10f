import { useRouter } from 'expo-router';
import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useTemplates } from '#/features/staff/conversations/data/use-templates';
import { useBusinessModules } from '#/modules/accounts';
import { type MessageTemplate, templateLanguageState } from '#/modules/conversations';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { MessageCard } from './message-card';

const KIND_KEYS = { none: 'kind-text', text: 'kind-header', image: 'kind-image' } as const;

/** The company's own messages, which its staff send. */
export function Templates({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  const { manageTemplates } = useBusinessModules();
  const { base, all, isMulti } = useCompanyLanguages(companyId);
  const { templates, ...read } = useTemplates(companyId);
  const { contentContainerStyle, ...scroll } = useBodyScroll({ onRefresh: read.refetch });

  const describe = ({ cells }: MessageTemplate) => {
    const [first] = cells.values();
    const { headerKind } = cells.get(base) ?? first!;
    return t(`quorvane.conversations.templates.${KIND_KEYS[headerKind]}`);
  };
  return (
    <ClientsScreen
      title={t('quorvane.conversations.templates.title')}
      right={
        manageTemplates && (
          <IconButton
            icon="add"
            label={t('quorvane.conversations.templates.new')}
            onPress={() => router.push({ pathname: '/plantilla', params: { id: 'new' } })}
            testID="templates-new"
          />
        )
      }
      header={
        read.isSyncFailed && templates.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} />
      }
      scroll={false}
      backTestID="templates-back"
      testID="templates-screen"
    >
      <FlatList
        {...scroll}
        contentContainerStyle={[contentContainerStyle, styles.list]}
        data={templates}
        keyExtractor={({ id }) => id}
        windowSize={LIST_WINDOW}
        ListHeaderComponent={<AppText tone="secondary">{t('quorvane.conversations.templates.hint')}</AppText>}
        renderItem={({ item: template }) => (
          <MessageCard
            title={template.name}
            subtitle={describe(template)}
            languages={
              isMulti
                ? all.map((code) => ({ code, status: templateLanguageState(template, code, base) }))
                : undefined
            }
            onPress={() => router.push({ pathname: '/plantilla', params: { id: template.id } })}
            testID={`template-${template.id}`}
          />
        )}
        ListEmptyComponent={
          <NoRecords
            read={read}
            icon="document-text-outline"
            text={t('quorvane.conversations.templates.empty')}
          />
        }
        testID="templates-list"
      />
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, gap: spacing.md } });
