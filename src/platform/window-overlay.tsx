import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { isIOS } from './platform-flags';

export type WindowOverlayProps = {
  children: ReactNode;
  /** The system's back button, where the phone has one. */
  onBack: () => void;
};

/**
 * Lies over everything that the app shows, sheets and films included. What opens later may lie above it: give it
 * another key then, and it is on top again.
 */
export function WindowOverlay({ children, onBack }: WindowOverlayProps): ReactNode {
  if (isIOS) return <FullWindowOverlay>{children}</FullWindowOverlay>;
  return (
    <Modal
      visible
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onBack}
    >
      {children}
    </Modal>
  );
}
