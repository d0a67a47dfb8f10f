import { isRefused } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { ledgerErrorKey } from '#/features/staff/cash/data/ledger-error-key';
import { useIdempotencyKey } from '#/features/staff/cash/data/use-idempotency-key';
import { useTellWhoLeft } from '#/features/staff/cash/data/use-tell-who-left';
import { BusinessButton } from '#/ui/business/business-button';
import { FailureText } from '#/ui/kit/failure-text';
import { showAlert } from '#/ui/kit/show-alert';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { useLeave } from '#/ui/layout/use-leave';

interface SaveAndCloseProps {
  /** Left out, it just says to save. */
  title?: string;
  /** The key is the form's own: all tries carry the same one. */
  save: (key: string) => Promise<unknown>;
  isSaving: boolean;
  /** Why the last try failed. */
  error: Error | null;
  /** Something is still missing. */
  disabled: boolean;
  testID: string;
}

/** The end of a form whose money is written down once, after which it closes. */
export function SaveAndClose({ title, save, isSaving, error, disabled, testID }: SaveAndCloseProps) {
  const t = useT();
  const tellWhoLeft = useTellWhoLeft();
  const leave = useLeave();
  const oneAtATime = useOneAtATime();
  const [key] = useIdempotencyKey();
  const saveOnce = () =>
    oneAtATime(async () => {
      try {
        await save(key);
        leave();
      } catch (failure) {
        const outcome = ledgerErrorKey(failure);
        // Whoever has lost the right is led away from here in a moment, and would take it for saved.
        if (isRefused(failure as Error)) showAlert({ title: t(outcome) });
        else tellWhoLeft(outcome);
      }
    });
  return (
    <>
      {error && !isSaving && <FailureText>{t(ledgerErrorKey(error))}</FailureText>}
      <BusinessButton
        title={title ?? t('quorvane.common.save')}
        onPress={() => void saveOnce()}
        disabled={disabled}
        loading={isSaving}
        testID={testID}
      />
    </>
  );
}
