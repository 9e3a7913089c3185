import { useSyncExternalStore } from 'react';
import { AccessibilityInfo, useWindowDimensions } from 'react-native';
import { createListenerSet } from '#/base/listener-set';

const motionChanges = createListenerSet<void>();
let motionReduced = false;

function setMotionReduced(reduced: boolean): void {
  motionReduced = reduced;
  motionChanges.tell();
}

// The phone answers only later, a moment after the app has started.
AccessibilityInfo.isReduceMotionEnabled().then(setMotionReduced, () => {
  // Without an answer the app moves as usual.
});
AccessibilityInfo.addEventListener('reduceMotionChanged', setMotionReduced);

/** Whether the phone's own setting asks for less motion. */
export function useReduceMotion(): boolean {
  return useSyncExternalStore(motionChanges.add, () => motionReduced);
}

/** How much larger than normal the user wants text; 1 is normal. */
export function useFontScale(): number {
  return useWindowDimensions().fontScale;
}
