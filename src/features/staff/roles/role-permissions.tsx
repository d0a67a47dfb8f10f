import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { useT, useTextOf } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import { canGrantPermission, type PermissionEntry, permissionGroups } from '#/modules/team';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { SearchField } from '#/ui/business/search-field';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

export interface PermissionSearch {
  text: string;
  /** The modules that somebody has opened. While something is searched for, all are. */
  expanded: readonly string[];
}

interface RolePermissionsProps {
  permissions: readonly PermissionEntry[];
  chosenCodes: readonly string[];
  /** Those of whoever looks at it. */
  heldCodes: readonly string[];
  canEdit: boolean;
  search: PermissionSearch;
  onSearch: (search: PermissionSearch) => void;
  onSwitch: (code: string, isOn: boolean) => void;
}

/** What a role allows, module by module. */
export function RolePermissions(props: RolePermissionsProps) {
  const { permissions, chosenCodes, heldCodes, canEdit, search, onSearch, onSwitch } = props;
  const t = useT();
  const moduleTitle = useModuleTitle();
  const { textMuted } = useColors();
  const { text, expanded } = search;
  const isSearched = text.trim() !== '';

  return (
    <>
      <SectionTitle
        title={t('quorvane.team.role.permissions')}
        action={
          <AppText variant="small" tone="tertiary">
            {t('quorvane.team.role.selected', { n: chosenCodes.length, total: permissions.length })}
          </AppText>
        }
      />
      {canEdit && (
        <AppText variant="small" tone="tertiary">
          {t('quorvane.team.role.grant-hint')}
        </AppText>
      )}
      <SearchField
        value={text}
        onChangeText={(typed) => onSearch({ text: typed, expanded })}
        placeholder={t('quorvane.team.role.search-permission')}
        testID="role-permission-search"
      />
      <BusinessCard rows>
        {permissionGroups(permissions, text, chosenCodes).map(({ module, items, selected, total }) => {
          const isExpanded = isSearched || expanded.includes(module);
          return (
            <View key={module}>
              <BusinessRow
                title={moduleTitle(module)}
                right={
                  <>
                    <AppText variant="small" tone="tertiary">
                      {t('quorvane.team.role.of', { n: selected, total })}
                    </AppText>
                    <Ionicons name={isExpanded ? 'chevron-up' : 'chevron-down'} size={18} color={textMuted} />
                  </>
                }
                aria-expanded={isExpanded}
                onPress={() => onSearch({ text, expanded: toggleSelection(expanded, module) })}
                testID={`role-module-${module}`}
              />
              {isExpanded && (
                <View style={styles.items}>
                  {items.map(({ code, description }) => (
                    <SwitchRow
                      key={code}
                      label={description || code}
                      value={chosenCodes.includes(code)}
                      onChange={(isOn) => onSwitch(code, isOn)}
                      disabled={!canEdit || !canGrantPermission(code, heldCodes)}
                      testID={`role-permission-${code}`}
                    />
                  ))}
                </View>
              )}
            </View>
          );
        })}
      </BusinessCard>
    </>
  );
}

/** One that this version of the app has no words for is called as the server calls it. */
function useModuleTitle() {
  const textOf = useTextOf();
  return (module: string) => {
    const key = `quorvane.team.module.${module}`;
    const title = textOf(key);
    return title === key ? module : title;
  };
}

const styles = StyleSheet.create({ items: { paddingHorizontal: 14, paddingBottom: spacing.sm } });
