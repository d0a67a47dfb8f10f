import { useEffect } from 'react';
import { Alert } from 'react-native';

import { SYSTEM_ALERT_MAX_BUTTONS } from '#/platform/system-alert';

import { AlertDialog } from './alert-dialog';
import { answerAlert, type PendingAlert, useAlertQueue } from './show-alert';

/** Shows what `showAlert` asks for, one alert after another. Drawn once, at the root. */
export function AlertHost() {
  const alert = useAlertQueue((queue) => queue[0]);
  if (!alert) return null;
  const Shown = alert.buttons.length > SYSTEM_ALERT_MAX_BUTTONS ? AlertDialog : SystemAlert;
  return <Shown key={alert.id} alert={alert} />;
}

function SystemAlert({ alert }: { alert: PendingAlert }) {
  useEffect(() => {
    const { title, message, buttons, dismissal } = alert;
    const answers = buttons.map((button) => ({ ...button, onPress: () => answerAlert(alert, button) }));
    // Android puts the last button where the action belongs; iOS places "cancel" by itself.
    answers.sort((a, b) => Number(b.style === 'cancel') - Number(a.style === 'cancel'));
    const show = () =>
      Alert.alert(title, message, answers, {
        cancelable: dismissal !== undefined,
        // Android also takes an alert away by itself, for another one.
        onDismiss: () => {
          if (dismissal) answerAlert(alert, dismissal);
          else if (useAlertQueue.getState().includes(alert)) show();
        },
      });
    show();
  }, [alert]);
  return null;
}
