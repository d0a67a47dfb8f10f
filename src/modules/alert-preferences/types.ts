export const ALERT_CHANNELS = ['push', 'email', 'whatsapp'] as const;
export type AlertChannelName = (typeof ALERT_CHANNELS)[number];

export interface AlertChannel {
  channel: AlertChannelName;
  /** What is always on can't be switched; what is unavailable isn't shown. */
  availability: 'toggleable' | 'always' | 'unavailable';
  enabled: boolean;
}

export interface AlertPreference {
  id: string;
  code: string;
  /** In the user's language, as the description is. */
  name: string;
  description: string;
  category: string;
  /** The alert as a whole can be switched off. */
  canDisable: boolean;
  enabled: boolean;
  channels: AlertChannel[];
}

export interface AlertPreferenceChange {
  id: string;
  /** Without one, the alert as a whole is switched. */
  channel?: AlertChannelName;
  enabled: boolean;
}

/** The alerts of one audience. The scope is the company's id for staff. */
export interface AlertPreferencesRepository {
  /** Null before the first sync. */
  getLocal(scope: string): Promise<AlertPreference[] | null>;
  sync(scope: string): Promise<AlertPreference[]>;
  save(scope: string, change: AlertPreferenceChange): Promise<AlertPreference[]>;
}
