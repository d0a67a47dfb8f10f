/** A browser has no alert with buttons of one's own. */
export const SYSTEM_ALERT_MAX_BUTTONS = 0;
