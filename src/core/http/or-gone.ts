import { isMissing } from './http-error';

/** For a deletion: what is gone already, perhaps because somebody else was faster, is as good as deleted. */
export async function orGone(deletion: Promise<unknown>): Promise<void> {
  try {
    await deletion;
  } catch (error) {
    if (!isMissing(error)) throw error;
  }
}
