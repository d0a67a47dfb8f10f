import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { type ChargeRow, type ChargeRowEdit, type Commission, commissionChanged } from '#/modules/cash';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import type { NumberFormat } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { ChargeRowEditor } from './charge-row-editor';

export interface ChargeRowCardProps {
  /** With what was typed for it. */
  row: ChargeRow;
  edit: ChargeRowEdit | undefined;
  open: boolean;
  onToggle: () => void;
  onEdit: (change: ChargeRowEdit) => void;
  /** The service is about to be taken out of the charge. */
  onTakeOut: () => void;
  /** The visit has others. */
  canRemove: boolean;
  companyId: string;
  money: (amount: number) => string;
  numberFormat: NumberFormat;
  showCommission: (type: Commission['type'], value: number) => string;
}

/** One service of a visit that is charged. It opens to be changed, unless it was charged before. */
export function ChargeRowCard(props: ChargeRowCardProps) {
  const { row, open, onToggle, money, showCommission } = props;
  const { bookingId, startTime, serviceShortCode, serviceName, employeeName, description } = row;
  const { alreadyCharged, chargedAmount, commissionValue, usualCommission } = row;
  const t = useT();
  const colors = useColors();
  const styles = useStyles();
  const isReadable = chargedAmount >= 0;
  const title = [startTime, serviceShortCode, employeeName].join(' · ');
  const isOpen = open && !alreadyCharged;
  let warning: string | null = null;
  if (Number.isNaN(commissionValue)) warning = t('quorvane.cash.charge.commission-missing');
  else if (usualCommission && commissionChanged(row)) {
    const usual = showCommission(usualCommission.type, usualCommission.value);
    warning = t('quorvane.cash.charge.commission-changed', { usual });
  }
  return (
    <BusinessCard rows testID={`charge-row-${bookingId}`}>
      <View>
        <BusinessRow
          title={title}
          // Without a text of its own, a booking is described by the same words.
          subtitle={title.endsWith(description) ? serviceName : description}
          subtitleLines={1}
          right={
            <>
              <AppText bold tone={isReadable ? 'default' : 'danger'} style={styles.price}>
                {isReadable ? money(chargedAmount) : '—'}
              </AppText>
              {alreadyCharged ? (
                <Ionicons aria-hidden name="checkmark-circle" size={20} color={colors.success} />
              ) : (
                <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.textMuted} />
              )}
            </>
          }
          aria-expanded={isOpen}
          onPress={alreadyCharged ? undefined : onToggle}
          testID={`charge-row-toggle-${bookingId}`}
        />
        {warning && (
          <AppText variant="small" style={styles.warning}>
            {warning}
          </AppText>
        )}
      </View>
      {isOpen && <ChargeRowEditor {...props} />}
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  price: { fontVariant: ['tabular-nums'] },
  warning: { paddingHorizontal: 14, paddingBottom: 10, color: colors.warningText },
}));
