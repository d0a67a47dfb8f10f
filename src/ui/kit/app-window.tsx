import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

export interface AppWindowProps {
  visible?: boolean;
  /** How it comes and goes; without one, it is there at once. */
  animationType?: 'fade' | 'slide';
  /** Names it for screen readers. */
  'aria-label'?: string;
  /** By Escape or the system's way back. */
  onRequestClose: () => void;
  /** Once it has come. */
  onShow?: () => void;
  /** Brings its own background. */
  children: ReactNode;
}

/** Lies in front of the whole app, and of the windows that were there before it. */
export function AppWindow({ children, ...props }: AppWindowProps) {
  return (
    <Modal transparent {...props}>
      {/* Android's modals know no gestures without a root of their own. */}
      <GestureHandlerRootView>{children}</GestureHandlerRootView>
    </Modal>
  );
}
