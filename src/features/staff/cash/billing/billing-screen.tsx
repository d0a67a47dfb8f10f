import { useLocalSearchParams } from 'expo-router';

import { dateParameter } from '#/ui/format/address-parameters';

import { BillingSection } from './billing-section';

export function BillingScreen() {
  const date = dateParameter(useLocalSearchParams().date) ?? undefined;
  return <BillingSection key={date} initialDate={date} />;
}
