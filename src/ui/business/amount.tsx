import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { signedMoney } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';

interface AmountProps extends Omit<ComponentProps<typeof AppText>, 'children'> {
  value: number;
  /** Writes it as the company does (`useMoney`). */
  money: (amount: number) => string;
  /** Tells by sign and colour whether it comes in or goes out. */
  signed?: boolean;
  /** Leaves the plus away where nothing came in. */
  plainZero?: boolean;
  /** It was taken back since. */
  struck?: boolean;
}

/** An amount of money, whose digits stand below those of the amount above. */
export function Amount(props: AmountProps) {
  const { value, money, signed = false, plainZero = false, struck = false, style, ...rest } = props;
  const direction = value < 0 ? 'danger' : 'success';
  return (
    <AppText
      bold
      tone={struck ? 'muted' : signed ? direction : 'default'}
      {...rest}
      style={[styles.amount, struck && styles.struck, style]}
    >
      {signed ? signedMoney(value, money, plainZero) : money(value)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  amount: { fontVariant: ['tabular-nums'] },
  struck: { textDecorationLine: 'line-through' },
});
