import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { BusinessModuleFlags } from '#/modules/accounts';
import type { Promotion } from '#/modules/promotions';
import { usePromotions } from '#/queries/promotions/use-promotions';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { useBodyScroll } from '#/ui/business/use-body-scroll';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { LIST_WINDOW } from '#/ui/layout/list-window';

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
  /** Its promotion is null for a new one. */
  const [opened, setOpened] = useState<{ promotion: Promotion | null } | null>(null);
  const list = promotions.data ?? [];
  const scroll = useBodyScroll({ onRefresh: promotions.refetch });
  // One that colleagues have deleted meanwhile stays what it is, and isn't made anew.
  const shown = list.find(({ id }) => id === opened?.promotion?.id) ?? opened?.promotion ?? null;

  return (
    <ClientsScreen
      title={t('quorvane.promotions.title')}
      right={
        modules.createPromotion && (
          <IconButton
            icon="add"
            label={t('quorvane.promotions.new')}
            onPress={() => setOpened({ promotion: null })}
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
        renderItem={({ item }) => (
          <PromotionCard
            promotion={item}
            ruleText={ruleText}
            onPress={(promotion) => setOpened({ promotion })}
          />
        )}
        ListHeaderComponent={<AppText tone="secondary">{t('quorvane.promotions.hint')}</AppText>}
        ListEmptyComponent={
          <NoRecords read={promotions} icon="pricetag-outline" text={t('quorvane.promotions.empty')} />
        }
        contentContainerStyle={[scroll.contentContainerStyle, styles.list]}
        windowSize={LIST_WINDOW}
      />
      {opened && (
        <PromotionSheet
          key={opened.promotion?.id ?? 'new'}
          companyId={companyId}
          promotion={shown}
          canEdit={shown ? modules.editPromotion : modules.createPromotion}
          canTargets={modules.services}
          onClose={() => setOpened(null)}
        />
      )}
    </ClientsScreen>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
