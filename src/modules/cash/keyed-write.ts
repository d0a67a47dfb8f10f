import type { ZodType } from 'zod';

import { HttpError } from '#/core/http/http-error';
import type { StaffRequestOptions } from '#/core/http/staff-http-client';
import { settleRepeatable, UnknownOutcomeError } from '#/core/query/settle-write';

const keysInDoubt = new Set<string>();

/** Whether the ledger may have done what was sent with the key before. */
export function isInDoubt(key: string): boolean {
  return keysInDoubt.has(key);
}

/**
 * Sends what the ledger does once for each key, again if its answer is lost. `options` belong to the request. An answer
 * that isn't the ledger's, by its `schema`, counts as lost.
 */
export async function keyedWrite<Answer>(
  companyId: string,
  key: string,
  send: (options: StaffRequestOptions) => Promise<unknown>,
  schema?: ZodType<Answer>,
): Promise<Answer> {
  const options = { companyId, headers: { 'Idempotency-Key': key } };
  const sendAndRead = async () => {
    const answer = await send(options);
    return schema ? schema.parse(answer) : answer;
  };
  try {
    return (await settleRepeatable(sendAndRead)) as Answer;
  } catch (error) {
    // Corrected meanwhile, it is refused just because the ledger has done what was sent first.
    if (isInDoubt(key) && error instanceof HttpError) {
      throw new UnknownOutcomeError('No se sabe qué quedó hecho.', { cause: error });
    }
    if (error instanceof UnknownOutcomeError) keysInDoubt.add(key);
    throw error;
  }
}
