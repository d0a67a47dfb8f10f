/** No page can open the browser's. */
export const openLocationSettings = null;

/** People change it beside the address, while the page shows. */
export function onLocationSettings(listener: () => void): () => void {
  const end = new AbortController();
  void navigator.permissions
    ?.query({ name: 'geolocation' })
    .then((permission) => permission.addEventListener('change', listener, end))
    .catch(() => {});
  return () => end.abort();
}
