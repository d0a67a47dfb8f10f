import { type Key, useRef } from 'react';
import type { View } from 'react-native';

import { Chip } from '#/ui/kit/chip';

import type { ChipOption } from './filter-options';
import { OptionChips } from './option-chips';

interface ChipPickerProps {
  options: readonly ChipOption[];
  selectedId: string | null;
  onSelect: (id: string) => void;
  /** The search's. */
  placeholder: string;
  /** A chip before the others, such as one for any of them. */
  first?: { label: string; selected: boolean; onSelect: () => void };
  /** Another one clears the search, for instance when it stands for what the options depend on. */
  resetKey?: Key | null;
  /** Begins the test ids of the search, the row and its chips. */
  testID: string;
}

/** Chooses one of many. */
export function ChipPicker(props: ChipPickerProps) {
  const { options, selectedId, onSelect, placeholder, first, resetKey, testID } = props;
  const chosen = useRef<View>(null);
  return (
    <OptionChips
      key={resetKey}
      role="radio"
      options={options}
      chosenIds={selectedId === null ? [] : [selectedId]}
      onPress={onSelect}
      placeholder={placeholder}
      chosen={chosen}
      testID={testID}
    >
      {first && (
        <Chip
          ref={first.selected ? chosen : undefined}
          role="radio"
          label={first.label}
          selected={first.selected}
          onPress={first.onSelect}
          testID={`${testID}-any`}
        />
      )}
    </OptionChips>
  );
}
