import { Modal } from 'react-native';

import { FocusReturn } from '#/platform/focus-return';
import { mayMove } from '#/platform/may-move.web';
import { useWindowStep } from '#/ui/layout/use-step-back.web';

import type { AppWindowProps } from './app-window';

export type { AppWindowProps };

/** Lies in front of the whole app. The browser's way back closes it first. */
export function AppWindow(props: AppWindowProps) {
  const { visible = true, animationType, onRequestClose, children } = props;
  useWindowStep(visible, onRequestClose);
  return (
    <Modal transparent {...props} animationType={animationType && !mayMove ? 'fade' : animationType}>
      <FocusReturn>{children}</FocusReturn>
    </Modal>
  );
}
