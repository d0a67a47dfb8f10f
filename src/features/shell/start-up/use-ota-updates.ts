import * as Updates from 'expo-updates';
import { useState } from 'react';

import { captureError } from '#/core/monitoring';
import { useReturnToApp } from '#/platform/use-return-to-app';

import { createOtaController } from './ota-controller';

export function useOtaUpdates(): void {
  const [controller] = useState(() =>
    createOtaController(
      {
        isEnabled: Updates.isEnabled,
        checkForUpdate: Updates.checkForUpdateAsync,
        fetchUpdate: Updates.fetchUpdateAsync,
        reload: Updates.reloadAsync,
      },
      (error) => captureError(error, { source: 'ota-updates' }),
    ),
  );
  useReturnToApp((_former, awayMs) => void controller.onForeground(awayMs));
}
