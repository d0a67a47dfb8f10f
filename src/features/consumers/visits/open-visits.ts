import { router } from 'expo-router';

const TAB_CHANGE_MS = 100;

/** Leaves what stands above the tabs, such as a booking, for the visits. */
export function openVisits(): void {
  // Where the tabs lie beneath, they come to the front instead of being opened a second time.
  router.dismissTo('/citas');
  // A visit may have led here, which the list would then stand upon. Before its tab is in front, another one's pages would go.
  setTimeout(() => {
    if (router.canDismiss()) router.dismissAll();
  }, TAB_CHANGE_MS);
}
