import type { PropsWithChildren } from 'react';
import { OnboardingContext, useOnboardingGate } from '../model/use-home-onboarding';

/** Stands within the workspace: another account has a gate of its own. */
export function HomeOnboardingProvider({ children }: PropsWithChildren) {
  return <OnboardingContext value={useOnboardingGate()}>{children}</OnboardingContext>;
}
