import { uniqueId } from '#/platform/unique-id';

const keys = new Map<string, string>();

/** Takes a transaction back. It has a key of its own, which all tries carry until one succeeds. */
export async function cancelOnce(
  transactionId: string,
  cancel: (key: string) => Promise<void>,
): Promise<void> {
  const key = keys.get(transactionId) ?? uniqueId();
  keys.set(transactionId, key);
  await cancel(key);
  keys.delete(transactionId);
}
