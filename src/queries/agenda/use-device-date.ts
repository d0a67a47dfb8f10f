import { toIsoDate } from '#/ui/format/calendar';
import { useNow } from '#/ui/format/use-now';

/** The date at the device, by which the dates to keep on it are chosen. What people see goes by the company's. */
export function useDeviceDate(): string {
  return toIsoDate(useNow());
}
