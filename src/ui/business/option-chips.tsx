import { type ReactNode, type RefObject, useState } from 'react';
import { StyleSheet, type View } from 'react-native';

import { Chip } from '#/ui/kit/chip';
import { SideScroller } from '#/ui/layout/side-scroller';
import { spacing } from '#/ui/theme/scales';

import { type ChipOption, filterOptions } from './filter-options';
import { SearchField } from './search-field';

interface OptionChipsProps {
  role: 'radio' | 'checkbox';
  options: readonly ChipOption[];
  chosenIds: readonly string[];
  onPress: (id: string) => void;
  /** The search's. */
  placeholder: string;
  testID: string;
  /** Comes into view when another is chosen. */
  chosen?: RefObject<View | null>;
  /** A chip before the others, which is always there. */
  children?: ReactNode;
}

/** A search above a row of chips. */
export function OptionChips(props: OptionChipsProps) {
  const { role, options, chosenIds, onPress, placeholder, testID, chosen, children } = props;
  const [search, setSearch] = useState('');
  return (
    <>
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={placeholder}
        testID={`${testID}-search`}
      />
      <SideScroller
        role={role === 'radio' ? 'radiogroup' : 'group'}
        chosen={chosen}
        contentContainerStyle={styles.chips}
        testID={`${testID}-row`}
      >
        {children}
        {filterOptions(options, search, chosenIds).map(({ id, name }) => {
          const isChosen = chosenIds.includes(id);
          return (
            <Chip
              key={id}
              ref={isChosen ? chosen : undefined}
              role={role}
              label={name}
              selected={isChosen}
              onPress={() => onPress(id)}
              testID={`${testID}-${id}`}
            />
          );
        })}
      </SideScroller>
    </>
  );
}

// Room for the focus ring, which the scroller would cut off.
const styles = StyleSheet.create({ chips: { gap: spacing.sm, padding: 3 } });
