import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { searchable } from '#/core/searchable';
import { useT } from '#/core/texts/use-t';
import type { MessageVariable } from '#/modules/conversations';
import { keyboardScrollProps } from '#/platform/keyboard';
import { BusinessRow } from '#/ui/business/business-row';
import { ClientSheet } from '#/ui/business/client-sheet';
import { SearchField } from '#/ui/business/search-field';
import { AppText } from '#/ui/kit/app-text';

interface VariableListProps {
  variables: readonly MessageVariable[];
  onPick: (token: string) => void;
  testID: string;
}

interface VariablePickerProps extends VariableListProps {
  onClose: () => void;
}

/** It is drawn while it is open. */
export function VariablePicker({ onClose, ...list }: VariablePickerProps) {
  const t = useT();
  return (
    <ClientSheet
      visible
      title={t('quorvane.message-editor.variable.title')}
      scroll={false}
      onClose={onClose}
      testID={list.testID}
    >
      <VariableList {...list} />
    </ClientSheet>
  );
}

function VariableList({ variables, onPick, testID }: VariableListProps) {
  const t = useT();
  const [search, setSearch] = useState('');
  const text = searchable(search);
  return (
    <>
      <SearchField
        value={search}
        onChangeText={setSearch}
        placeholder={t('quorvane.message-editor.variable.search')}
        testID={`${testID}-search`}
      />
      <FlatList
        {...keyboardScrollProps}
        style={styles.list}
        data={variables.filter(({ label, sample }) =>
          [label, sample].some((shown) => searchable(shown).includes(text)),
        )}
        keyExtractor={({ token }) => token}
        renderItem={({ item: { token, label, sample } }) => (
          <BusinessRow
            title={label}
            subtitle={t('quorvane.message-editor.variable.example', { sample })}
            right={null}
            onPress={() => onPick(token)}
            testID={`${testID}-${token}`}
          />
        )}
        ListEmptyComponent={<AppText tone="secondary">{t('quorvane.message-editor.variable.none')}</AppText>}
      />
    </>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 0, flexShrink: 1 } });
