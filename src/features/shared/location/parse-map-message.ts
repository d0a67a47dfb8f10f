import { z } from 'zod';

const MapMessageSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal('ready') }),
  z.object({
    type: z.literal('move'),
    latitude: z.number().min(-90).max(90),
    longitude: z.number().min(-180).max(180),
  }),
]);

export type MapMessage = z.infer<typeof MapMessageSchema>;

/** What the map page says, or null when it makes no sense. */
export function parseMapMessage(text: string): MapMessage | null {
  try {
    return MapMessageSchema.parse(JSON.parse(text));
  } catch {
    return null;
  }
}
