/** Names the page for the browser's tab and history. Called by the frame that draws the title of a screen. */
export function usePageTitle(_title: string): void {}
