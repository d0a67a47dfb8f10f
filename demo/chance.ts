/** Numbers from 0 to 1 that look like chance, and are the same each time for the same seed. */
export function chanceOf(seed: string): () => number {
  let state = 0;
  const stir = (amount: number) => {
    const mixed = Math.imul(state ^ amount, 0x9e3779b1) + 0x7f4a7c15;
    state = (mixed ^ (mixed >>> 15)) >>> 0;
  };
  for (const letter of seed) stir(letter.charCodeAt(0));
  return () => {
    stir(0);
    return (state >>> 4) / 2 ** 28;
  };
}

export function pick<Item>(items: readonly Item[], chance: () => number): Item {
  return items[Math.floor(chance() * items.length)]!;
}

export function shuffle<Item>(items: readonly Item[], chance: () => number): Item[] {
  return items
    .map((item) => ({ item, order: chance() }))
    .sort((a, b) => a.order - b.order)
    .map(({ item }) => item);
}
