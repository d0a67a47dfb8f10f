/** Markup. Its numbers are cut to what can be seen, and its lists joined. */
export function svg(texts: TemplateStringsArray, ...values: (string | number | string[])[]): string {
  return String.raw(
    { raw: texts },
    ...values.map((value) => {
      if (typeof value === 'number') return Math.round(value * 10) / 10;
      return Array.isArray(value) ? value.join('') : value;
    }),
  );
}

/** What a photo shows, in a square of 100 that goes on for 40 above and below. */
export type Scene = (chance: () => number) => string;

export function repeat(count: number, draw: (index: number) => string): string[] {
  return Array.from({ length: count }, (_, index) => draw(index));
}
