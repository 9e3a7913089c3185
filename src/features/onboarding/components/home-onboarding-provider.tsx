import { router } from 'expo-router';
import { createContext, type PropsWithChildren, use, useEffect, useRef, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { devReplayOnboarding } from '#/shared/lib/development-overrides';
import { finishOnboarding, useOnboardingProgress } from '../model/onboarding-progress';
import { type OnboardingVerdict, onboardingVerdict } from '../model/onboarding-verdict';

type HomeOnboarding = {
  /** The first steps should be open now. */
  active: boolean;
  /** The user has been through them, or wants none. */
  finish: () => void;
};

const OnboardingContext = createContext<HomeOnboarding | null>(null);

/** Until the screen of the first steps exists, new users begin at the list of chats. */
const HAS_FIRST_STEPS: boolean = false;

/** Decides once for each account; whatever changes later on its servers changes nothing. */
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
  const [decision, setDecision] = useState<OnboardingVerdict | null>(null);
  const verdict = useMobileWorkspaceSelector((workspace) =>
    onboardingVerdict({
      ready,
      userId,
      finished,
      directoryState: workspace.serverDirectoryState,
      servers: workspace.servers,
      activeServerId: workspace.activeServer.id,
      agentsLoaded: serversWithAgents.has(workspace.activeServer.id),
      agents: replay ? [] : workspace.agents,
    }),
  );
  if (decision === null && verdict !== null) setDecision(verdict);
  return {
    active: decision === 'show' && !finished,
    finish() {
      if (userId !== null) void finishOnboarding(userId);
      setDecision('hide');
    },
  };
}

/** Stands within the workspace: another account has a gate of its own. */
export function HomeOnboardingProvider({ children }: PropsWithChildren) {
  return <OnboardingContext value={useOnboardingGate()}>{children}</OnboardingContext>;
}

export function useHomeOnboarding(): HomeOnboarding {
  const onboarding = use(OnboardingContext);
  if (onboarding === null) throw new Error('useHomeOnboarding requires HomeOnboardingProvider.');
  return onboarding;
}

/** For the list of chats: opens the first steps, once for as long as the list is there. */
export function useOnboardingOpener(): void {
  const { active } = useHomeOnboarding();
  const hasOpened = useRef(false);
  useEffect(() => {
    if (!HAS_FIRST_STEPS || !active || hasOpened.current) return;
    hasOpened.current = true;
    router.push('/onboarding');
  }, [active]);
}
