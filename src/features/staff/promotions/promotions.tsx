import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { BusinessModuleFlags } from '#/modules/accounts';
import { usePromotions } from '#/queries/promotions/use-promotions';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { useOpenedRecord } from '#/ui/business/use-opened-record';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { spacing } from '#/ui/theme/scales';

import { usePromotionTargets } from './data/use-promotion-targets';
import { useRuleText } from './data/use-rule-text';
import { PromotionCard } from './promotion-card';
import { PromotionSheet } from './promotion-sheet';

interface PromotionsProps {
  companyId: string;
  modules: BusinessModuleFlags;
}

/** What lowers or raises the company's prices for a time. */
export function Promotions({ companyId, modules }: PromotionsProps) {
  const t = useT();
  const promotions = usePromotions(companyId);
  const ruleText = useRuleText(companyId, usePromotionTargets(companyId, modules.services));
  const list = promotions.data ?? [];
  const { opened, open, openNew, close } = useOpenedRecord(list);
  const scroll = useBodyScroll({ onRefresh: promotions.refetch });

  return (
    <ClientsScreen
      title={t('quorvane.promotions.title')}
      right={
        modules.createPromotion && (
          <IconButton
            icon="add"
            label={t('quorvane.promotions.new')}
            onPress={() => openNew()}
            testID="promotions-add"
          />
        )
      }
      header={
        promotions.isSyncFailed &&
        list.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} testID="promotions-offline" />
      }
      scroll={false}
      testID="promotions"
    >
      <FlatList
        {...scroll}
        data={list}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <PromotionCard promotion={item} ruleText={ruleText} onPress={open} />}
        ListHeaderComponent={<AppText tone="secondary">{t('quorvane.promotions.hint')}</AppText>}
        ListEmptyComponent={
          <NoRecords read={promotions} icon="pricetag-outline" text={t('quorvane.promotions.empty')} />
        }
        contentContainerStyle={[scroll.contentContainerStyle, styles.list]}
        windowSize={LIST_WINDOW}
      />
      {opened && (
        <PromotionSheet
          key={opened.key}
          companyId={companyId}
          promotion={opened.record}
          canEdit={opened.record ? modules.editPromotion : modules.createPromotion}
          canTargets={modules.services}
          onClose={close}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.md } });
