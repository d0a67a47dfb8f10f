import type { ChipOption } from './filter-options';
import { OptionChips } from './option-chips';

interface MultiChipPickerProps {
  options: readonly ChipOption[];
  selectedIds: readonly string[];
  onToggle: (id: string) => void;
  /** The search's. */
  placeholder: string;
  /** Begins the test ids of the search, the row and its chips. */
  testID: string;
}

/** Chooses any number of many. */
export function MultiChipPicker({ selectedIds, onToggle, ...props }: MultiChipPickerProps) {
  return <OptionChips {...props} role="checkbox" chosenIds={selectedIds} onPress={onToggle} />;
}
