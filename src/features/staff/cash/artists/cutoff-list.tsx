import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { Cutoff } from '#/modules/cash';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { SectionTitle } from '#/ui/business/section-title';
import { dayLabel } from '#/ui/format/date-labels';
import { TextButton } from '#/ui/kit/text-button';
import { useColors } from '#/ui/theme/use-colors';

interface CutoffListProps {
  /** The latest first. */
  cutoffs: readonly Cutoff[];
  money: (amount: number) => string;
  isOpening: boolean;
  onOpenReceipt: (cutoffId: string) => void;
}

const SHOWN_AT_FIRST = 12;

/** The days on which an artist's account was settled, each with its document. */
export function CutoffList({ cutoffs, money, isOpening, onOpenReceipt }: CutoffListProps) {
  const t = useT();
  const language = useLanguage();
  const { text, textMuted } = useColors();
  const [openId, setOpenId] = useState<string | null>(null);
  const [showsAll, setShowsAll] = useState(false);
  const isCut = !showsAll && cutoffs.length > SHOWN_AT_FIRST;
  return (
    <>
      <SectionTitle
        title={t('quorvane.cash.artist.cutoffs')}
        action={
          isCut && (
            <TextButton
              title={t('quorvane.clients.history-all', { n: cutoffs.length })}
              onPress={() => setShowsAll(true)}
            />
          )
        }
      />
      <BusinessCard rows>
        {(isCut ? cutoffs.slice(0, SHOWN_AT_FIRST) : cutoffs).map(({ id, date, remainingBalance }) => {
          const isOpen = id === openId;
          return (
            <View key={id}>
              <BusinessRow
                title={dayLabel(date, language, true)}
                subtitle={t('quorvane.cash.artist.cutoff-left', { amount: money(remainingBalance) })}
                right={<Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={textMuted} />}
                aria-expanded={isOpen}
                onPress={() => setOpenId(isOpen ? null : id)}
                testID={`cutoff-${id}`}
              />
              {isOpen && (
                <BusinessButton
                  variant="secondary"
                  icon={<Ionicons name="document-text-outline" size={18} color={text} />}
                  title={t('quorvane.cash.artist.statement-pdf')}
                  disabled={isOpening}
                  onPress={() => onOpenReceipt(id)}
                  testID={`cutoff-${id}-pdf`}
                  style={styles.document}
                />
              )}
            </View>
          );
        })}
      </BusinessCard>
    </>
  );
}

const styles = StyleSheet.create({ document: { marginHorizontal: 14, marginBottom: 14 } });
