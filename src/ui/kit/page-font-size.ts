/**
 * For styles in the browser, whose font size reaches the page as `rem`: 16 pixels, unless people have chosen another
 * size. The browser itself keeps to it when they choose again.
 */
export function pageFontSize(size: number, maxScale: number): string {
  return `min(${size / 16}rem, ${size * maxScale}px)`;
}
