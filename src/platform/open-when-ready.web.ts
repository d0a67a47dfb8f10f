/** Browsers let a page open a tab only at once when something is pressed, so it opens before its address is there. */
export async function openWhenReady(address: Promise<string>): Promise<void> {
  const tab = window.open('', '_blank');
  try {
    const url = await address;
    if (!tab) {
      window.location.assign(url);
      return;
    }
    tab.opener = null;
    tab.location.replace(url);
  } catch (error) {
    tab?.close();
    throw error;
  }
}
