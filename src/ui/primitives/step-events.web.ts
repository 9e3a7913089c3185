/*
 * Turns arrow keys into steps of 1 or -1 and makes the control focusable; other keys keep their
 * usual effect.
 */
import type * as phone from './step-events';

const STEPS = new Map<string, phone.Step>([
  ['ArrowRight', 1],
  ['ArrowUp', 1],
  ['ArrowLeft', -1],
  ['ArrowDown', -1],
]);

export const stepEvents: typeof phone.stepEvents = (onStep) => {
  const onKeyDown = (event: KeyboardEvent) => {
    const step = STEPS.get(event.key);
    if (!step) return;
    // Otherwise the arrow could scroll the page as well.
    event.preventDefault();
    onStep(step);
  };
  return { tabIndex: 0, onKeyDown } as ReturnType<typeof phone.stepEvents>;
};
