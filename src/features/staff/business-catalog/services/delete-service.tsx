/*
 * Offers a delete button that asks for confirmation before anything is written. A confirmed
 * deletion either ends in onDone, or, when the service is in use, leads to a second question that
 * offers to pause it instead. Both writes go through the parent's run, so they share its lock with
 * the form's other writes.
 */
import { useT } from '#/core/texts/use-t';
import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import {
  useDeleteService,
  useSetServiceVisibility,
} from '#/features/staff/business-catalog/use-service-writes';
import { type MyService, ServiceInUseError } from '#/modules/business-catalog';
import { BusinessButton } from '#/ui/business/business-button';
import { type AlertButton, showAlert } from '#/ui/kit/show-alert';

interface DeleteServiceProps {
  companyId: string;
  service: MyService;
  disabled: boolean;
  /** Runs a write unless the form is at another one. */
  run: (write: () => Promise<unknown>) => void;
  /**
   * Called after a deletion and after a pause alike, so the parent leaves the form in both cases.
   */
  onDone: () => void;
}

/** Deletes a service, or pauses it when it has had bookings. */
export function DeleteService({ companyId, service, disabled, run, onDone }: DeleteServiceProps) {
  const t = useT();
  const deletion = useDeleteService(companyId);
  const visibility = useSetServiceVisibility(companyId);
  const cancel: AlertButton = { text: t('quorvane.common.cancel'), style: 'cancel' };

  const askToDelete = () =>
    showAlert({
      title: t('quorvane.business.service.delete-title'),
      message: t('quorvane.business.service.delete-confirm', { name: service.name }),
      buttons: [
        cancel,
        { text: t('quorvane.business.service.delete'), style: 'destructive', onPress: () => run(remove) },
      ],
    });
  // Handles its own failures, so the promise that run waits for doesn't reject when the deletion
  // fails.
  const remove = async () => {
    try {
      await deletion.mutateAsync(service.id);
      onDone();
    } catch (error) {
      // This error is the one that has a way out, so it opens a question instead of a failure
      // message. The deletion is over by then, and the pause is a new write that begins with its
      // own press.
      if (error instanceof ServiceInUseError) askToPause();
      else showCatalogFailure(error, 'quorvane.common.try-again-later');
    }
  };
  const askToPause = () =>
    showAlert({
      title: t('quorvane.business.service.in-use-title'),
      message: t('quorvane.business.service.in-use'),
      buttons: [cancel, { text: t('quorvane.business.service.pause'), onPress: () => run(pause) }],
    });
  // The form stays open when it fails.
  const pause = () => visibility.mutateAsync({ id: service.id, isActive: false }).then(onDone, () => {});

  return (
    <BusinessButton
      variant="dangerOutline"
      title={t('quorvane.business.service.delete')}
      onPress={askToDelete}
      disabled={disabled}
      loading={deletion.isPending}
      testID="service-delete"
    />
  );
}
