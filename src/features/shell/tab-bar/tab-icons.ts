import type Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';

import type { TranslationKey } from '#/core/texts/translation-key';

type Glyph = ComponentProps<typeof Ionicons>['name'];

export interface TabIcon {
  active: Glyph;
  idle: Glyph;
  labelKey: TranslationKey;
  testID: string;
}

/** The routes that the bar and the rail draw as an icon. */
export const TAB_ICONS: Record<string, TabIcon> = {
  '(home)': { active: 'home', idle: 'home-outline', labelKey: 'quorvane.tabs.home', testID: 'tab-index' },
  '(discover)': {
    active: 'search',
    idle: 'search-outline',
    labelKey: 'quorvane.tabs.discover',
    testID: 'tab-discover',
  },
  '(citas)': {
    active: 'calendar',
    idle: 'calendar-outline',
    labelKey: 'quorvane.tabs.visits',
    testID: 'tab-citas',
  },
  '(clientes)': {
    active: 'people',
    idle: 'people-outline',
    labelKey: 'quorvane.tabs.clients',
    testID: 'tab-clients',
  },
  '(vitrina)': {
    active: 'storefront',
    idle: 'storefront-outline',
    labelKey: 'quorvane.tabs.showcase',
    testID: 'tab-showcase',
  },
  '(hoy)': { active: 'today', idle: 'today-outline', labelKey: 'quorvane.tabs.today', testID: 'tab-today' },
  '(caja)': { active: 'wallet', idle: 'wallet-outline', labelKey: 'quorvane.tabs.cash', testID: 'tab-cash' },
  '(negocio)': {
    active: 'options',
    idle: 'options-outline',
    labelKey: 'quorvane.tabs.business',
    testID: 'tab-business',
  },
};
