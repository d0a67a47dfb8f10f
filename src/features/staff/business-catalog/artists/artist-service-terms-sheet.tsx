/*
 * Edits the terms of one artist for one service and hands back only the differences. Input is kept
 * as raw text, and each render builds full terms from it and from the starting ones, then
 * validates them. Applying compares those terms with the start and passes the changes up, and
 * resetting passes up the defaults instead. Nothing is saved here, and closing the sheet drops
 * what was typed, because the state goes with it.
 */
import { useState } from 'react';

import { changesBetween } from '#/core/changes-between';
import { useT } from '#/core/texts/use-t';
import {
  type ArtistServiceTerms,
  defaultTerms,
  type MyService,
  type TermsProblem,
  validateTerms,
} from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessField } from '#/ui/business/business-field';
import { ButtonRow } from '#/ui/business/button-row';
import { ClientSheet } from '#/ui/business/client-sheet';
import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';
import { onlyDigits } from '#/ui/format/phone';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { SwitchRow } from '#/ui/kit/switch-row';

interface ArtistServiceTermsSheetProps {
  service: MyService;
  /**
   * The starting point for the comparison on apply, so it must already include changes applied
   * earlier in the same form.
   */
  terms: ArtistServiceTerms;
  numberFormat: NumberFormat;
  money: (amount: number) => string;
  /** Takes only what was changed. */
  onApply: (changes: Partial<ArtistServiceTerms>) => void;
  onClose: () => void;
}

/**
 * Compared as one group, so the two travel together. Switching off a fixed commission gives {
 * commissionValue: null, commissionType: 'fixed' }, although the type did not change.
 */
const COMMISSION = ['commissionValue', 'commissionType'] as const;

/**
 * Undefined means untouched, and an empty text means emptied on purpose. The two lead to different
 * terms, so a field must not start out as an empty text here.
 */
interface Typed {
  price?: string;
  minutes?: string;
  hasCommission?: boolean;
  commissionType?: ArtistServiceTerms['commissionType'];
  /**
   * Survives switching the commission off and on again, since the switch changes only
   * hasCommission.
   */
  commission?: string;
}

/** An artist's own price, duration and commission for a service. It is drawn only while it is open. */
export function ArtistServiceTermsSheet(props: ArtistServiceTermsSheetProps) {
  const { service, terms: start, numberFormat, money, onApply, onClose } = props;
  const t = useT();
  const [typed, setTyped] = useState<Typed>({});
  const [isAttempted, setAttempted] = useState(false);
  const type = (change: Typed) => setTyped((current) => ({ ...current, ...change }));

  // Null becomes an empty field, which lets the placeholder show the catalog's value. Only
  // untouched fields go through this; typed text is shown as it was entered.
  const write = (amount: number | null) => (amount === null ? '' : formatPlainNumber(amount, numberFormat));
  // What nobody touched stays as it is: the field may show less of it.
  const read = (text: string | undefined, stored: number | null) =>
    text === undefined ? stored : (parseMoneyInput(text, numberFormat) ?? (text ? NaN : null));
  // The comparison binds tighter than ??, so the stored value is asked only while the switch is
  // untouched. A stored commission of 0 still counts as having one; only null means none.
  const hasCommission = typed.hasCommission ?? start.commissionValue !== null;
  // For a stored price of 12.345, an untouched field keeps 12.345 and an emptied one gives null.
  // Text that cannot be parsed becomes NaN, so that it is not mistaken for an empty field. A
  // commission that is switched on but left empty becomes 0, because null would mean that there is
  // none.
  const terms: ArtistServiceTerms = {
    serviceId: service.id,
    priceOverride: read(typed.price, start.priceOverride),
    durationOverrideMinutes:
      typed.minutes === undefined ? start.durationOverrideMinutes : minutesIn(typed.minutes),
    commissionValue: hasCommission ? (read(typed.commission, start.commissionValue) ?? 0) : null,
    commissionType: typed.commissionType ?? start.commissionType,
  };
  const problems = validateTerms(terms);
  // Takes several problems because the commission field answers for two of them. The first match
  // in the order of validateTerms is shown.
  const errorOf = (...ofField: TermsProblem[]) => {
    const problem = isAttempted && problems.find((other) => ofField.includes(other));
    return problem ? t(`quorvane.business.artist.terms.error-${problem}`) : null;
  };
  // Applying without a change still calls onApply, with an empty object, so the parent can close
  // the sheet. The reset button does not pass through here: it hands over complete default terms,
  // whatever the fields hold.
  const apply = () => {
    // Set first, so that a refused press makes the errors visible.
    setAttempted(true);
    if (problems.length === 0) onApply(changesBetween(start, terms, [COMMISSION]));
  };

  return (
    <ClientSheet
      visible
      title={service.name}
      onClose={onClose}
      testID="artist-terms"
      footer={
        <ButtonRow>
          <BusinessButton
            variant="secondary"
            title={t('quorvane.business.artist.terms.reset')}
            onPress={() => onApply(defaultTerms(service.id))}
            testID="artist-terms-reset"
          />
          <BusinessButton
            title={t('quorvane.business.artist.terms.apply')}
            onPress={apply}
            testID="artist-terms-apply"
          />
        </ButtonRow>
      }
    >
      <BusinessField
        label={t('quorvane.business.artist.terms.price')}
        value={typed.price ?? write(start.priceOverride)}
        onChangeText={(price) => type({ price })}
        format={numberFormat}
        placeholder={money(service.price)}
        hint={t('quorvane.business.artist.terms.price-hint', { price: money(service.price) })}
        error={errorOf('price')}
        testID="artist-terms-price"
      />
      <BusinessField
        label={t('quorvane.business.artist.terms.duration')}
        value={typed.minutes ?? String(start.durationOverrideMinutes ?? '')}
        onChangeText={(text) => type({ minutes: onlyDigits(text) })}
        inputMode="numeric"
        maxLength={4}
        placeholder={String(service.durationMinutes)}
        hint={t('quorvane.business.artist.terms.duration-hint', { minutes: service.durationMinutes })}
        error={errorOf('duration')}
        testID="artist-terms-duration"
      />
      <SwitchRow
        label={t('quorvane.business.artist.terms.has-commission')}
        value={hasCommission}
        onChange={(isOn) => type({ hasCommission: isOn })}
        testID="artist-terms-has-commission"
      />
      {hasCommission && (
        <>
          <ChoiceChips
            label={t('quorvane.business.artist.terms.has-commission')}
            options={(['percentage', 'fixed'] as const).map((value) => ({
              value,
              label: t(`quorvane.business.artist.terms.type-${value}`),
            }))}
            value={terms.commissionType}
            onChange={(commissionType) => type({ commissionType })}
            testID="artist-terms-type"
          />
          <BusinessField
            aria-label={t(`quorvane.business.artist.terms.type-${terms.commissionType}`)}
            value={typed.commission ?? write(start.commissionValue)}
            onChangeText={(commission) => type({ commission })}
            format={numberFormat}
            placeholder="0"
            error={errorOf('commission', 'commission-percentage')}
            testID="artist-terms-commission"
          />
        </>
      )}
    </ClientSheet>
  );
}

/** Null for an empty field, which leaves it to the catalog. */
function minutesIn(text: string): number | null {
  // The test for empty text matters, since Number('') is 0 and would turn "as in the catalog" into
  // no time at all. The field passes its input through onlyDigits first, so "045" arrives as
  // digits and gives 45.
  return text ? Number(text) : null;
}
