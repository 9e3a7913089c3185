import { backButton } from '#/platform/back-button';
import { useFocusEffect } from './use-focus-effect';

/**
 * Lets the system's back button take back steps that the user took within a screen. Without any, it
 * leaves the screen as it does everywhere.
 */
export function useBackSteps(steps: number, stepBack: () => void): void {
  useFocusEffect(() => {
    if (steps === 0) return;
    return backButton.subscribe(() => {
      stepBack();
      return true;
    }, steps);
  });
}
