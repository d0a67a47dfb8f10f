import { t } from '#/core/texts/t';
import { showAlert } from '#/ui/kit/show-alert';
import { useWasClosed } from '#/ui/kit/use-was-closed';

import { clientErrorKey } from './client-error-key';

/**
 * For a client's sheet that is drawn only while it is open, and then tells itself why it couldn't save. Whoever has
 * closed it meanwhile, and takes it for done, gets an alert.
 */
export function useTellWhoClosed() {
  const wasClosed = useWasClosed();
  return (clientName: string | null) => (error: unknown) => {
    if (wasClosed()) alertOfFailure(clientName, error);
  };
}

export function alertOfFailure(clientName: string | null, error: unknown): void {
  showAlert({ title: t(clientErrorKey(error)), message: clientName || t('quorvane.clients.nameless') });
}
