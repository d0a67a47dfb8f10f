let region: HTMLElement | null = null;

export function announce(text: string): void {
  region ??= createRegion();
  region.textContent = '';
  // Only a change of a region that is there already is read out.
  setTimeout(() => region?.append(text), 100);
}

function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.ariaLive = 'polite';
  element.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  return document.body.appendChild(element);
}
