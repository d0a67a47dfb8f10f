import type { StaffRequestOptions } from '#/core/http/staff-http-client';
import { settleWrite } from '#/core/query/settle-write';

/** Sends what the ledger does once for each key, again if its answer is lost. `options` belong to the request. */
export function keyedWrite(
  companyId: string,
  key: string,
  send: (options: StaffRequestOptions) => Promise<unknown>,
): Promise<unknown> {
  const options = { companyId, headers: { 'Idempotency-Key': key } };
  return settleWrite({ send: () => send(options), isRepeatable: true });
}
