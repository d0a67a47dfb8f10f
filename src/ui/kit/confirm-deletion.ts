import { t } from '#/core/texts/t';

import { showAlert } from './show-alert';

interface Deletion {
  title: string;
  /** Says that it can't be undone, if there is nothing else to say. */
  message?: string;
  onDelete: () => void;
}

/** Deletes something once somebody has confirmed it. */
export function confirmDeletion({
  title,
  message = t('quorvane.common.cannot-undo'),
  onDelete,
}: Deletion): void {
  showAlert({
    title,
    message,
    buttons: [
      { text: t('quorvane.common.cancel'), style: 'cancel' },
      { text: t('quorvane.common.delete'), style: 'destructive', onPress: onDelete },
    ],
  });
}
