import { useMutationState } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { t } from '#/core/texts/t';
import { type AlertPreference, type AlertPreferenceChange, applyChange } from '#/modules/alert-preferences';
import { showWriteFailure } from '#/ui/kit/show-write-failure';

export interface AlertAudience {
  audience: 'client' | 'staff';
  /** The company's id for staff. */
  scope: string;
}

/** The alerts, with the changes that are on their way to the server laid over them. */
export function useAlertPreferences({ audience, scope }: AlertAudience): LocalFirstResult<AlertPreference[]> {
  const { getLocal, sync } = useUseCases(audience);
  const queryKey = queryKeyOf({ audience, scope });
  const result = useLocalFirst(
    queryKey,
    () => getLocal.execute(scope),
    () => sync.execute(scope),
    { isEmpty: () => false },
  );
  const changes = useMutationState({
    filters: { mutationKey: queryKey, status: 'pending' },
    select: ({ state }) => state.variables as AlertPreferenceChange,
  });
  return { ...result, data: result.data && changes.reduce(applyChange, result.data) };
}

/** A change shows as long as it is on its way; if it fails, it alone is gone again. */
export function useChangeAlertPreference({ audience, scope }: AlertAudience) {
  const { change: changePreference } = useUseCases(audience);
  const queryKey = queryKeyOf({ audience, scope });
  const { mutateAsync } = useRefreshedWrite({
    mutationKey: queryKey,
    // One after another: each answer is the whole list, with all changes before it.
    scope: { id: queryKey.join() },
    send: (change: AlertPreferenceChange) => changePreference.execute(scope, change),
    resultKey: queryKey,
  });
  return (change: AlertPreferenceChange) =>
    void mutateAsync(change).catch((error) => {
      const message = t('quorvane.common.try-again-later');
      showWriteFailure(error, { title: t('quorvane.alerts.save-failed'), message });
    });
}

function queryKeyOf({ audience, scope }: AlertAudience): string[] {
  return ['alert-preferences', audience, scope];
}

function useUseCases(audience: AlertAudience['audience']) {
  const container = useContainer();
  return audience === 'client'
    ? {
        getLocal: container.getLocalClientAlertPreferencesUseCase,
        sync: container.syncClientAlertPreferencesUseCase,
        change: container.changeClientAlertPreferenceUseCase,
      }
    : {
        getLocal: container.getLocalStaffAlertPreferencesUseCase,
        sync: container.syncStaffAlertPreferencesUseCase,
        change: container.changeStaffAlertPreferenceUseCase,
      };
}
