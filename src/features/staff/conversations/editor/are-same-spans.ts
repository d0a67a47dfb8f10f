import type { TextSpan } from '#/modules/conversations';

interface Line {
  spans: readonly TextSpan[];
  style?: unknown;
}

/** For `memo`: a key press in a long text draws its line anew, not all. */
export function areSameSpans(before: Line, after: Line): boolean {
  return (
    before.style === after.style &&
    before.spans.length === after.spans.length &&
    before.spans.every((span, index) => isSame(span, after.spans[index]!))
  );
}

function isSame(one: TextSpan, other: TextSpan): boolean {
  return (Object.keys(one) as (keyof TextSpan)[]).every((key) => one[key] === other[key]);
}
