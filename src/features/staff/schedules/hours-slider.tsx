import { useT } from '#/core/texts/use-t';
import { FULL_DAY_BAR } from '#/modules/agenda';
import { toMinutes, toTime } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { TimeRangeSlider } from '#/ui/time-slider/time-range-slider';

interface Hours {
  startTime: string;
  endTime: string;
}

interface HoursSliderProps extends Hours {
  label: string;
  /** Gets only the end that was moved: the other one may change elsewhere meanwhile. */
  onChange: (moved: Partial<Hours>) => void;
  /** The hours are refused. */
  blocked?: boolean;
  disabled?: boolean;
  testID: string;
}

/** From when to when somebody works, on any day. */
export function HoursSlider(props: HoursSliderProps) {
  const { label, startTime, endTime, onChange, blocked = false, disabled, testID } = props;
  const t = useT();
  if (disabled) return <AppText bold testID={testID}>{`${startTime} – ${endTime}`}</AppText>;
  const [start, end] = [toMinutes(startTime), toMinutes(endTime)];
  return (
    <TimeRangeSlider
      bar={FULL_DAY_BAR}
      start={start}
      end={end}
      onChange={(from, to) =>
        onChange({
          ...(from !== start && { startTime: toTime(from) }),
          ...(to !== end && { endTime: toTime(to) }),
        })
      }
      blocked={blocked}
      accessibilityLabel={label}
      startLabel={t('quorvane.agenda.absence.from')}
      endLabel={t('quorvane.agenda.absence.to')}
      testID={testID}
    />
  );
}
