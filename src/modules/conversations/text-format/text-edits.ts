import { changeAroundTokens, TOKEN } from './tokens';

export interface TextSelection {
  start: number;
  end: number;
}

/** A new text, and what is selected in it. */
export interface TextEdit {
  text: string;
  selection: TextSelection;
}

export type Marker = '*' | '_' | '~';

const BULLET = '• ';

/** Puts markers around the selected text, or takes them away. */
export function toggleMarker(text: string, selection: TextSelection, marker: Marker): TextEdit {
  const place = aroundTokens(text, ordered(text, selection));
  const { start, end } = place;
  if (start === end) return { text: replace(text, place, marker + marker), selection: caretAt(start + 1) };

  const selected = text.slice(start, end);
  if (text[start - 1] === marker && text[end] === marker && !selected.includes('\n')) {
    const bare = withoutMarkers(selected, marker);
    // Markers within would close those around them too early: they go first.
    if (bare !== selected) {
      return { text: replace(text, place, bare), selection: { start, end: start + bare.length } };
    }
    const withMarkers = { start: start - 1, end: end + 1 };
    return { text: replace(text, withMarkers, selected), selection: { start: start - 1, end: end - 1 } };
  }

  // No emphasis crosses a line, so each has its own.
  const lines = selected.split('\n');
  const cores = lines.map((line) => line.trim()).filter(Boolean);
  if (cores.length === 0) return { text, selection: place };
  const areWrapped = cores.every((core) => isWrapped(core, marker));
  const toggle = (core: string) =>
    areWrapped ? core.slice(1, -1) : marker + withoutMarkers(core, marker) + marker;
  const changed = lines.map((line) => (line.trim() ? line.replace(line.trim(), toggle) : line)).join('\n');
  const isOneNewEmphasis = !areWrapped && lines.length === 1;
  return {
    text: replace(text, place, changed),
    selection: isOneNewEmphasis
      ? { start: start + changed.indexOf(marker) + 1, end: start + changed.lastIndexOf(marker) }
      : { start, end: start + changed.length },
  };
}

function isWrapped(core: string, marker: Marker): boolean {
  const content = core.slice(1, -1);
  const hasMarkers = core.length > 2 && core.startsWith(marker) && core.endsWith(marker);
  return hasMarkers && content.trim() !== '' && withoutMarkers(content, marker) === content;
}

function withoutMarkers(text: string, marker: Marker): string {
  return changeAroundTokens(text, (stretch) => stretch.replaceAll(marker, ''));
}

/** Makes the selected lines a list, or takes their bullets away when all have one. */
export function toggleBullet(text: string, selection: TextSelection): TextEdit {
  const { start, end } = ordered(text, selection);
  const blockStart = text.slice(0, start).lastIndexOf('\n') + 1;
  const lineEnd = text.indexOf('\n', end);
  const block = { start: blockStart, end: lineEnd < 0 ? text.length : lineEnd };
  const lines = text.slice(block.start, block.end).split('\n');
  const isList = lines.every((line) => line.startsWith(BULLET));
  const changed = lines
    .map((line) => {
      if (isList) return line.slice(BULLET.length);
      return line.startsWith(BULLET) ? line : BULLET + line;
    })
    .join('\n');
  const growth = changed.length - (block.end - block.start);
  return {
    text: replace(text, block, changed),
    selection: {
      start: Math.max(blockStart, start + (isList ? -BULLET.length : BULLET.length)),
      end: Math.max(blockStart, end + growth),
    },
  };
}

/** Takes the place of what is selected, or of the token that people write in. */
export function insertToken(text: string, selection: TextSelection, name: string): TextEdit {
  const place = aroundTokens(text, ordered(text, selection));
  const token = `{{${name}}}`;
  return { text: replace(text, place, token), selection: caretAt(place.start + token.length) };
}

/** A selection as people make it may run backwards, and be older than the text. */
function ordered(text: string, { start, end }: TextSelection): TextSelection {
  const inText = (at: number) => Math.min(Math.max(at, 0), text.length);
  return { start: inText(Math.min(start, end)), end: inText(Math.max(start, end)) };
}

/** Takes in the whole of a token that the selection would cut. */
function aroundTokens(text: string, { start, end }: TextSelection): TextSelection {
  const wide = { start, end };
  for (const { 0: token, index } of text.matchAll(TOKEN)) {
    const tokenEnd = index + token.length;
    if (index < start && start < tokenEnd) wide.start = index;
    if (index < end && end < tokenEnd) wide.end = tokenEnd;
  }
  return wide;
}

function replace(text: string, { start, end }: TextSelection, by: string): string {
  return text.slice(0, start) + by + text.slice(end);
}

function caretAt(at: number): TextSelection {
  return { start: at, end: at };
}
