import { router, useIsFocused } from 'expo-router';
import { createContext, use, useEffect, useRef, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { devReplayOnboarding } from '#/shared/lib/development-overrides';
import { finishOnboarding, useOnboardingProgress } from './onboarding-progress';
import { onboardingVerdict } from './onboarding-verdict';

export type HomeOnboarding = {
  /** The first steps should be open now. */
  active: boolean;
  /** On any server: whoever has one needs no first steps. */
  hasAgents: boolean;
  /** The user has been through them, or wants none. */
  finish: () => void;
};

export const OnboardingContext = createContext<HomeOnboarding | null>(null);

/** Who needs none is never asked again, whatever changes later on the account's servers. */
export function useOnboardingGate(): HomeOnboarding {
  const { session } = useMobileSession();
  const userId = session?.user.id ?? null;
  const [replay] = useState(devReplayOnboarding);
  const ready = useOnboardingProgress((progress) => progress.ready);
  const hasFinished = useOnboardingProgress(
    ({ finished }) => userId !== null && finished.includes(userId),
  );
  const finished = hasFinished && !replay;
  const serversWithAgents = useServersWithAgents();
  const [isOver, setOver] = useState(false);
  const hasAgents = useMobileWorkspaceSelector(({ agents }) => agents.length > 0) && !replay;
  const verdict = useMobileWorkspaceSelector((workspace) =>
    onboardingVerdict({
      ready,
      userId,
      finished,
      directoryState: workspace.serverDirectoryState,
      servers: workspace.servers,
      serversWithAgents,
      hasAgents,
    }),
  );
  if (verdict === 'hide' && !isOver) setOver(true);
  return {
    active: verdict === 'show' && !isOver,
    hasAgents,
    finish() {
      if (userId !== null) void finishOnboarding(userId);
      setOver(true);
    },
  };
}

export function useHomeOnboarding(): HomeOnboarding {
  const onboarding = use(OnboardingContext);
  if (onboarding === null) throw new Error('useHomeOnboarding requires HomeOnboardingProvider.');
  return onboarding;
}

/** For the list of chats: opens the first steps once the user sees it, and only once. */
export function useOnboardingOpener(): void {
  const { active } = useHomeOnboarding();
  // Whoever comes with an invitation takes that first.
  const isInFront = useIsFocused();
  const hasOpened = useRef(false);
  useEffect(() => {
    if (!active || !isInFront || hasOpened.current) return;
    hasOpened.current = true;
    router.push('/onboarding');
  }, [active, isInFront]);
}
