/*
 * Checks which changes the terms sheet hands over for what is entered, and that it hands over
 * nothing when the input is refused. Each case renders the sheet with its starting terms, changes
 * some fields, presses apply and compares the outcome. The gesture handler's setup is imported
 * first, ahead of the components that may need it.
 */
import 'react-native-gesture-handler/jestSetup';

import { fireEvent, render, screen } from '@testing-library/react-native';

import { type ArtistServiceTerms, defaultTerms, type MyService } from '#/modules/business-catalog';

import { ArtistServiceTermsSheet } from './artist-service-terms-sheet';

// The sheet is rendered without a navigator, so focus is answered with a fixed yes.
jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * Holds only a few fields of a service, hence the cast.
 */
const service = { id: 'cut', name: 'Cut', price: 50, durationMinutes: 45 } as MyService;
/**
 * The price has three decimals on purpose: if the sheet read it back from its own field, rounding
 * would show up as a change in the first case.
 */
const own: ArtistServiceTerms = {
  serviceId: 'cut',
  priceOverride: 12.345,
  durationOverrideMinutes: 30,
  commissionValue: 5000,
  commissionType: 'fixed',
};

// Each case gives its title, the starting terms, the changes keyed by the end of the field's test
// id, and the object onApply should get. Null means that the input is refused, while an empty
// object means applied with nothing changed.
test.each<[string, ArtistServiceTerms, Record<string, string | boolean>, object | null]>([
  ['stay as they are, also beyond what the fields show', own, {}, {}],
  [
    'fall back to the catalog where a field is emptied',
    own,
    { price: '', duration: '' },
    { priceOverride: null, durationOverrideMinutes: null },
  ],
  [
    'lose the commission, not its type',
    own,
    { 'has-commission': false },
    { commissionValue: null, commissionType: 'fixed' },
  ],
  [
    'hold no commission yet',
    defaultTerms('cut'),
    { 'has-commission': true },
    { commissionValue: 0, commissionType: 'percentage' },
  ],
  ['take no duration of nothing', defaultTerms('cut'), { duration: '0' }, null],
  ['take no price below nothing', own, { price: '-5' }, null],
  ['take no price beyond counting', own, { price: '9'.repeat(20) }, null],
])('terms %s', (_, terms, changes, applied) => {
  const onApply = jest.fn();
  render(
    <ArtistServiceTermsSheet
      service={service}
      terms={terms}
      numberFormat="dot_thousands"
      money={String}
      onApply={onApply}
      onClose={() => {}}
    />,
  );
  // Texts are typed into a field and booleans flip the switch, so the type of the value picks the
  // event.
  for (const [field, value] of Object.entries(changes)) {
    const input = screen.getByTestId(`artist-terms-${field}`);
    if (typeof value === 'string') fireEvent.changeText(input, value);
    else fireEvent(input, 'valueChange', value);
  }
  fireEvent.press(screen.getByTestId('artist-terms-apply'));
  // A refusal must show exactly one error, which also proves that the other fields raise none.
  expect(screen.queryAllByRole('alert')).toHaveLength(applied ? 0 : 1);
  if (applied) expect(onApply).toHaveBeenCalledWith(applied);
  else expect(onApply).not.toHaveBeenCalled();
});
