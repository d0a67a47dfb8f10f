import { jsonOrNull } from '#/core/http/json-or-null';
import type { KeyValueStorage } from '#/platform/key-value-storage';
import type { NotificationTap } from '#/platform/push-notifications';

const OPENED_KEY = 'push.opened-taps';
const MOST_REMEMBERED = 20;

/**
 * Gives the path that a tapped notification opens, or null. Each tap counts once: the platform keeps the last one and
 * tells it again to whoever signs in next, and Android tells the one that started the app again at its next starts.
 */
export function createNotificationRouter(
  storage: KeyValueStorage,
): (tap: NotificationTap) => Promise<string | null> {
  let routedId: string | null = null;
  return async ({ id, data }) => {
    if (id === routedId) return null;
    routedId = id;
    const stored = await storage.getItem(OPENED_KEY).catch(() => null);
    const opened = (jsonOrNull(stored ?? '') ?? []) as string[];
    if (opened.includes(id)) return null;
    const latest = [id, ...opened].slice(0, MOST_REMEMBERED);
    await storage.setItem(OPENED_KEY, JSON.stringify(latest)).catch(() => {});
    return routeFromNotification(data);
  };
}

/** Only paths within the app: "//…" would name another server. */
function routeFromNotification(data: unknown): string | null {
  const url = (data as { url?: unknown } | null | undefined)?.url;
  return typeof url === 'string' && /^\/(?!\/)/.test(url) ? url : null;
}
