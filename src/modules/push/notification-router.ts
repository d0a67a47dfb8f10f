import type { NotificationTap } from '#/platform/push-notifications';

/**
 * Gives the path that a tapped notification opens, or null. Each tap counts once: the platform keeps the last one and
 * tells it again to whoever signs in next.
 */
export function createNotificationRouter(): (tap: NotificationTap) => string | null {
  let routedId: string | null = null;
  return ({ id, data }) => {
    if (id === routedId) return null;
    routedId = id;
    return routeFromNotification(data);
  };
}

/** Only paths within the app: "//…" would name another server. */
function routeFromNotification(data: unknown): string | null {
  const url = (data as { url?: unknown } | null | undefined)?.url;
  return typeof url === 'string' && /^\/(?!\/)/.test(url) ? url : null;
}
