/** Phones go back through the tabs by themselves, and load no page again. */
export function useBrowserTabs(_firstScreens: Record<string, string>) {
  return {};
}
