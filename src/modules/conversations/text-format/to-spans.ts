import { TOKEN } from './tokens';

/** A run of characters that are drawn alike. */
export interface TextSpan {
  text: string;
  bold: boolean;
  italic: boolean;
  strike: boolean;
  /** A sign that makes the text around it bold, italic or struck through. */
  marker: boolean;
  token: boolean;
  /** Part of a token that the message may not use. */
  unknown: boolean;
}

const BOLD = 1;
const ITALIC = 2;
const STRIKE = 4;
const MARKER = 8;
const PART_OF_TOKEN = 16;
const UNKNOWN = 32;

// Only ASCII letters and digits keep a marker beside them from being one. The content ends at the next marker.
const EMPHASES = [
  { flag: BOLD, pattern: /(^|[^A-Za-z0-9])\*(?!\s)([^*]*[^*\s])\*(?![A-Za-z0-9])/g },
  { flag: ITALIC, pattern: /(^|[^A-Za-z0-9])_(?!\s)([^_]*[^_\s])_(?![A-Za-z0-9])/g },
  { flag: STRIKE, pattern: /(^|[^A-Za-z0-9])~(?!\s)([^~]*[^~\s])~(?![A-Za-z0-9])/g },
];

/** The whole text in runs. Without allowed names, no token is unknown. */
export function toSpans(text: string, allowed: ReadonlySet<string> | null = null): TextSpan[] {
  const flags = flagsOf(text, allowed);
  const spans: TextSpan[] = [];
  for (let start = 0, end = 1; start < text.length; end++) {
    if (end < text.length && flags[end] === flags[start]) continue;
    spans.push(toSpan(text.slice(start, end), flags[start]!));
    start = end;
  }
  return spans;
}

function flagsOf(text: string, allowed: ReadonlySet<string> | null): Uint8Array {
  const flags = new Uint8Array(text.length);
  let lineStart = 0;
  for (const line of text.split('\n')) {
    for (const { flag, pattern } of EMPHASES) {
      for (const { index, 1: before, 2: content } of line.matchAll(pattern)) {
        const opening = lineStart + index + before!.length;
        const closing = opening + 1 + content!.length;
        flags[opening]! |= MARKER;
        flags[closing]! |= MARKER;
        for (let at = opening + 1; at < closing; at++) flags[at]! |= flag;
      }
    }
    lineStart += line.length + 1;
  }
  for (const { 0: token, index } of text.matchAll(TOKEN)) {
    const name = token.slice(2, -2).trim().replace(/^[#^]/, '');
    const added = !allowed || allowed.has(name) ? PART_OF_TOKEN : PART_OF_TOKEN | UNKNOWN;
    for (let at = index; at < index + token.length; at++) flags[at] = (flags[at]! & ~MARKER) | added;
  }
  return flags;
}

function toSpan(text: string, flags: number): TextSpan {
  const has = (flag: number) => (flags & flag) !== 0;
  return {
    text,
    bold: has(BOLD),
    italic: has(ITALIC),
    strike: has(STRIKE),
    marker: has(MARKER),
    token: has(PART_OF_TOKEN),
    unknown: has(UNKNOWN),
  };
}
