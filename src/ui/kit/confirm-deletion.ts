import { t } from '#/core/texts/t';

import { showAlert } from './show-alert';

interface Deletion {
  title: string;
  /** Says that it can't be undone, if there is nothing else to say. */
  message?: string;
  /** What the button says, if not just to delete. */
  button?: string;
  onDelete: () => void;
}

/** Deletes something once somebody has confirmed it. */
export function confirmDeletion({
  title,
  message = t('quorvane.common.cannot-undo'),
  button = t('quorvane.common.delete'),
  onDelete,
}: Deletion): void {
  showAlert({
    title,
    message,
    buttons: [
      { text: t('quorvane.common.cancel'), style: 'cancel' },
      { text: button, style: 'destructive', onPress: onDelete },
    ],
  });
}
