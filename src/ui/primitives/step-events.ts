import type { ViewProps } from 'react-native';

export type Step = 1 | -1;

/** Gives a control of the role "slider" the events by which a screen reader or the keyboard moves it. */
export function stepEvents(onStep: (step: Step) => void): ViewProps {
  return {
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) =>
      onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
  };
}
