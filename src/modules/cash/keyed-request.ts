import type { StaffRequestOptions } from '#/core/http/staff-http-client';

/** For a write that the ledger does once for each key, however often it is sent. */
export function keyedRequest(companyId: string, key: string): StaffRequestOptions {
  return { companyId, headers: { 'Idempotency-Key': key } };
}
