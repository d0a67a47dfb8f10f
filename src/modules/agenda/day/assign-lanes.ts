import type { MinuteRange } from '#/modules/agenda/minute-range';

/** Puts blocks that overlap side by side. Those that hang together through others share the width alike. */
export function assignLanes<Block extends MinuteRange>(
  blocks: readonly Block[],
): (Block & { lane: number; lanes: number })[] {
  const clusters: { blocks: (Block & { lane: number })[]; laneEnds: number[] }[] = [];
  for (const block of [...blocks].sort((a, b) => a.start - b.start || a.end - b.end)) {
    let cluster = clusters.at(-1);
    if (!cluster || block.start >= Math.max(...cluster.laneEnds)) {
      cluster = { blocks: [], laneEnds: [] };
      clusters.push(cluster);
    }
    const free = cluster.laneEnds.findIndex((end) => end <= block.start);
    const lane = free === -1 ? cluster.laneEnds.length : free;
    cluster.laneEnds[lane] = block.end;
    cluster.blocks.push({ ...block, lane });
  }
  return clusters.flatMap(({ blocks, laneEnds }) =>
    blocks.map((block) => ({ ...block, lanes: laneEnds.length })),
  );
}
