/*
 * Lets the user pick a duration from chips or type the minutes after choosing the other chip. The
 * parent holds the minutes, while this component remembers just whether the typing field was asked
 * for.
 */
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { DURATION_CHIPS } from '#/modules/business-catalog';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { ChoiceChips } from '#/ui/kit/choice-chips';

const OTHER = 'other';

interface DurationFieldProps {
  /** In minutes; NaN while there is none. */
  value: number;
  onChange: (minutes: number) => void;
  error: string | null;
}

export function DurationField({ value, onChange, error }: DurationFieldProps) {
  const t = useT();
  // Minutes that are being typed stay in their field, also when there is a chip for them.
  const [isOther, setOther] = useState<boolean>();
  const showsOther = isOther ?? !DURATION_CHIPS.includes(value);
  const label = t('quorvane.business.service.duration');
  return (
    <LabelledField label={label} error={showsOther ? null : error}>
      <ChoiceChips<number | typeof OTHER>
        label={label}
        options={[
          ...DURATION_CHIPS.map((n) => ({ value: n, label: t('quorvane.business.service.minutes', { n }) })),
          { value: OTHER, label: t('quorvane.business.service.other-duration') },
        ]}
        value={showsOther ? OTHER : value}
        onChange={(choice) => {
          // Choosing the other chip leaves the minutes as they are, so the typing field starts
          // from the last duration.
          setOther(choice === OTHER);
          if (choice !== OTHER) onChange(choice);
        }}
        testID="service-duration"
      />
      {showsOther && (
        <BusinessField
          placeholder={t('quorvane.business.service.duration-placeholder')}
          value={value ? String(value) : ''}
          onChangeText={(text) => {
            // "1h 30" becomes "130" and then 130. Text without digits gives NaN, which the field
            // shows as empty, as it does 0.
            const digits = text.replace(/\D/g, '');
            setOther(true);
            onChange(digits ? Number(digits) : NaN);
          }}
          inputMode="numeric"
          maxLength={8}
          error={error}
          testID="service-minutes"
        />
      )}
    </LabelledField>
  );
}
