import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { ONBOARDING_STEPS, type OnboardingState } from './onboarding-steps';

/** Counts how far new users come. `before` is null when the first steps open. */
export function recordOnboarding(before: OnboardingState | null, after: OnboardingState): void {
  const record = (step: string, action: string) =>
    mobileAnalytics.track('onboarding_step', { step, action });
  const { step, exit } = after;
  if (before && before.step !== step) {
    const isNext = ONBOARDING_STEPS.indexOf(step) > ONBOARDING_STEPS.indexOf(before.step);
    record(before.step, isNext ? 'next' : 'back');
  }
  if (before?.step !== step) record(step, 'viewed');
  if (!exit || before?.exit) return;
  const skipped = exit.kind === 'home';
  // Somebody who leaves at the end without a look at the chat has done neither.
  if (skipped && !exit.skipped) return;
  record(step, skipped ? 'skipped' : 'next');
  mobileAnalytics.track('onboarding_completed', { skipped });
}
