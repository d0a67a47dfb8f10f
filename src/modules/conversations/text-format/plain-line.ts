import { changeAroundTokens } from './tokens';

/** For a line that shows no markup, such as a header, while it is typed. */
export function filterPlainLine(text: string): string {
  return changeAroundTokens(text, (stretch) => stretch.replace(/[*_~]/g, '').replace(/\s*\n\s*/g, ' '));
}

/** The line as it is saved: null when nothing is left of it. */
export function cleanPlainLine(text: string | null): string | null {
  return (
    filterPlainLine(text ?? '')
      .replace(/\s+/g, ' ')
      .trim() || null
  );
}
