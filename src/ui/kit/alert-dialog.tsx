import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { usePageChange } from '#/ui/layout/use-page-change';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { AppText } from './app-text';
import { AppWindow } from './app-window';
import { Button, type ButtonVariant } from './button';
import { type AlertButton, answerAlert, type PendingAlert } from './show-alert';

/** The alert that the kit draws itself, where the system's can't show the buttons. */
export function AlertDialog({ alert }: { alert: PendingAlert }) {
  const styles = useStyles();
  const preferredButton = useRef<View>(null);
  const { title, message, buttons, dismissal } = alert;
  const dismiss = () => dismissal && answerAlert(alert, dismissal);
  // A question goes with the page that asked. A notice is to be read.
  usePageChange(() => buttons.length > 1 && dismiss());

  const cancel = buttons.find(({ style }) => style === 'cancel');
  const choices = buttons.filter((button) => button !== cancel);
  const sideBySide = buttons.length === 2;
  const ordered = !cancel ? choices : sideBySide ? [cancel, ...choices] : [...choices, cancel];
  // Enter must not destroy anything by accident.
  const preferred = choices.find(({ style }) => style !== 'destructive') ?? cancel ?? buttons[0];

  const variantOf = ({ style }: AlertButton): ButtonVariant => {
    if (style === 'destructive') return 'danger';
    if (style === 'cancel') return sideBySide ? 'secondary' : 'ghost';
    return buttons.length > 2 ? 'secondary' : 'primary';
  };

  return (
    <AppWindow onShow={() => preferredButton.current?.focus()} onRequestClose={dismiss}>
      <ScrollView style={styles.scrim} contentContainerStyle={styles.center}>
        <View
          role="alertdialog"
          aria-modal
          aria-label={message ? `${title}\n${message}` : title}
          testID="alert"
          style={styles.card}
        >
          <AppText variant="title">{title}</AppText>
          {message ? <AppText tone="body">{message}</AppText> : null}
          <View style={[styles.buttons, sideBySide && styles.sideBySide]}>
            {ordered.map((button) => (
              <Button
                key={buttons.indexOf(button)}
                ref={button === preferred ? preferredButton : undefined}
                title={button.text}
                variant={variantOf(button)}
                onPress={() => answerAlert(alert, button)}
                testID={`alert-button-${buttons.indexOf(button)}`}
                style={sideBySide && styles.half}
              />
            ))}
          </View>
        </View>
      </ScrollView>
    </AppWindow>
  );
}

const useStyles = makeStyles((colors) => ({
  scrim: { flex: 1, backgroundColor: colors.scrim },
  center: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  card: {
    width: '100%',
    maxWidth: 400,
    gap: spacing.sm,
    padding: spacing.xl,
    borderRadius: radii.lg,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
  buttons: { marginTop: spacing.lg, gap: spacing.sm },
  // Two labels too long for one line stand above each other, the way out below.
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap-reverse' },
  half: { flexGrow: 1 },
}));
