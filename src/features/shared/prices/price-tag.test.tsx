import Ionicons from '@expo/vector-icons/Ionicons';
import { render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { PromoBadges } from '#/features/consumers/booking/prices/promo-badges';

import { PriceTag } from './price-tag';
import { PricesVisibleProvider } from './prices-visible';

beforeAll(() => Ionicons.loadFont());

const promotions = [
  { promotionId: '1', name: 'Martes', discountType: 0, value: 20, validUntil: '2026-09-05T23:59:59Z' },
  { promotionId: '2', name: 'Primera vez', discountType: 1, value: 5, validUntil: null },
];

test.each([
  ['one price', { price: 30, effectivePrice: 30 }, ['30 €']],
  ['a discount', { price: 30, effectivePrice: 24, from: true }, ['desde', '-30 €-', '24 €']],
  ['no discount', { price: 30, effectivePrice: 35 }, ['35 €']],
])('%s', (_, prices, expected) => {
  const { getAllByText } = render(<PriceTag {...prices} currency="EUR" />);
  const texts = getAllByText(/./).map(({ props }) => {
    const isStruck = StyleSheet.flatten(props.style).textDecorationLine === 'line-through';
    return isStruck ? `-${props.children}-` : props.children;
  });
  expect(texts.map((text) => text.replace(/\s/g, ' '))).toEqual(expected);
});

test('promotions say what they take off and until when', () => {
  const { getByText } = render(<PromoBadges promotions={promotions} currency="EUR" />);
  getByText('Martes · 20 %');
  getByText('Primera vez · 5 €');
  // One only: the other has no end.
  getByText(/Hasta/);
  getByText('Hasta el 5 sept');
});

test('nothing is drawn of prices that the company keeps to itself', () => {
  const { toJSON } = render(
    <PricesVisibleProvider visible={false}>
      <PriceTag price={30} effectivePrice={24} currency="EUR" />
      <PromoBadges promotions={promotions} currency="EUR" />
    </PricesVisibleProvider>,
  );
  expect(toJSON()).toBeNull();
});
