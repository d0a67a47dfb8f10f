export interface PushPermission {
  /** "granted" means allowed. */
  status: string;
  canAskAgain: boolean;
}

/** A notification that the user pressed. */
export interface NotificationTap {
  id: string;
  /** What the sender put into the notification. */
  data: unknown;
}

export interface PushPlatform {
  ensureChannel(): Promise<void>;
  getPermission(): Promise<PushPermission>;
  requestPermission(): Promise<PushPermission>;
  getToken(): Promise<string>;
  /** From then on, nothing sent to the token arrives here. Needs the push service to be reachable. */
  invalidateToken(): Promise<void>;
  /** Without it, the system keeps quiet about what arrives while the app is in front. */
  showWhileInFront(): void;
  /** The last tap since the app started, the one that opened it included. It is kept after it was read. */
  lastTap(): NotificationTap | null;
  onTap(listener: (tap: NotificationTap) => void): () => void;
  /** Told the device's own token, which the one of `getToken` stands for. */
  onDeviceTokenChange(listener: (deviceToken: string) => void): () => void;
}

/** Null where nothing is pushed: only Android is served. */
export const pushPlatform: PushPlatform | null = null;
