import { t } from '#/core/texts/t';
import { showAlert } from '#/ui/kit/show-alert';
import { useTellIfClosed } from '#/ui/kit/use-tell-if-closed';

import { clientErrorKey } from './client-error-key';

/** For a client's sheet that is drawn only while it is open: see `useTellIfClosed`. */
export function useTellWhoClosed() {
  const tellIfClosed = useTellIfClosed(clientErrorKey);
  return (clientName: string | null) => (error: unknown) => tellIfClosed(error, nameOf(clientName));
}

export function alertOfFailure(clientName: string | null, error: unknown): void {
  showAlert({ title: t(clientErrorKey(error)), message: nameOf(clientName) });
}

function nameOf(clientName: string | null): string {
  return clientName || t('quorvane.clients.nameless');
}
