import type { ComponentProps } from 'react';

import { useLanguage } from '#/core/texts/use-t';
import { WEEK_ORDER } from '#/ui/format/calendar';
import { weekdayName } from '#/ui/format/date-labels';
import { ChoiceChips } from '#/ui/kit/choice-chips';

/** Chooses a weekday, from 0 (Sunday) to 6. */
export function WeekdayChips(props: Omit<ComponentProps<typeof ChoiceChips<number>>, 'options'>) {
  const language = useLanguage();
  const options = WEEK_ORDER.map((day) => ({ value: day, label: weekdayName(day, language, 'short') }));
  return <ChoiceChips {...props} options={options} />;
}
