import { ApiError } from './api-error';

/** The same one for everybody, so that nobody has to look for it. */
export const ONE_TIME_CODE = '123456';

const LIFETIME_MS = 10 * 60 * 1000;
const MINUTE_MS = 60 * 1000;
const MAX_IN_A_MINUTE = 5;

/** The codes sent by e-mail and WhatsApp. One counts for the address that it was sent to, for a while, and once. */
export function createOneTimeCodes() {
  const sentAt = new Map<string, number>();
  const uses = new Map<string, number[]>();

  function limit(use: string): void {
    const recent = (uses.get(use) ?? []).filter((at) => at > Date.now() - MINUTE_MS);
    const [oldest = 0] = recent;
    if (recent.length >= MAX_IN_A_MINUTE) {
      const seconds = Math.ceil((oldest + MINUTE_MS - Date.now()) / 1000);
      throw new ApiError(429, 'TOO_MANY_REQUESTS', seconds);
    }
    uses.set(use, [...recent, Date.now()]);
  }

  return {
    send(address: string): void {
      limit(`send ${address}`);
      sentAt.set(address, Date.now());
    },

    accept(address: string, code: string): boolean {
      limit(`try ${address}`);
      const isCurrent = (sentAt.get(address) ?? 0) > Date.now() - LIFETIME_MS;
      return isCurrent && code === ONE_TIME_CODE && sentAt.delete(address);
    },
  };
}
