import { Platform } from 'react-native';

/** How many buttons the system's own alert can show. */
export const SYSTEM_ALERT_MAX_BUTTONS = Platform.OS === 'android' ? 3 : Infinity;
