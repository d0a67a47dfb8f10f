import { create } from 'zustand';

import { t } from '#/core/texts/t';

export interface AlertButton {
  text: string;
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** Without buttons, the alert has one that closes it. */
  buttons?: AlertButton[];
  /** Only a button ends the alert: neither Escape nor the back gesture stands for one. */
  mustAnswer?: boolean;
  /** Also for whoever has just signed out. */
  outlivesSignOut?: boolean;
}

export interface PendingAlert {
  id: number;
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** The answer that dismissing the alert stands for; without it, the alert can't be dismissed. */
  dismissal?: AlertButton;
  outlivesSignOut?: boolean;
}

let lastId = 0;

/** The alerts that wait for an answer. `AlertHost` shows the first. */
export const useAlertQueue = create<PendingAlert[]>(() => []);

/** Shows a system alert, or asks for a decision, after those that still wait for their answer. */
export function showAlert(options: AlertOptions): void {
  const { title, message, buttons, mustAnswer, outlivesSignOut } = options;
  const choices = buttons?.length ? buttons : [{ text: t('quorvane.common.close') }];
  const harmless = choices.length === 1 ? choices[0] : choices.find(({ style }) => style === 'cancel');
  const alert = {
    id: ++lastId,
    title,
    message,
    buttons: choices,
    dismissal: mustAnswer ? undefined : harmless,
    outlivesSignOut,
  };
  useAlertQueue.setState((queue) => [...queue, alert], true);
}

/** Takes the alert off the queue and runs what its answer asks for; a second answer does nothing. */
export function answerAlert(alert: PendingAlert, answer: AlertButton): void {
  const queue = useAlertQueue.getState();
  if (!queue.includes(alert)) return;
  useAlertQueue.setState(
    queue.filter((other) => other !== alert),
    true,
  );
  answer.onPress?.();
}

/** Takes away what somebody who leaves was asked or told. */
export function clearAlerts(): void {
  useAlertQueue.setState((queue) => queue.filter(({ outlivesSignOut }) => outlivesSignOut), true);
}
