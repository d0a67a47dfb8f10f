/** Time to read it out. After it, nobody comes across it on the page. */
const STAY_MS = 5000;

let region: HTMLElement | null = null;
let timer: ReturnType<typeof setTimeout>;

export function announce(text: string): void {
  const place = (region ??= createRegion());
  place.textContent = '';
  clearTimeout(timer);
  // Only a change of a region that is there already is read out.
  timer = setTimeout(() => {
    place.textContent = text;
    timer = setTimeout(() => (place.textContent = ''), STAY_MS);
  }, 100);
}

function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.ariaLive = 'polite';
  element.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  return document.body.appendChild(element);
}
