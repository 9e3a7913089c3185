import { router, useIsFocused } from 'expo-router';
import { useEffect, useReducer, useRef } from 'react';
import { newSeed } from '#/features/agents/model/use-new-agent-form';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { recordOnboarding } from './onboarding-events';
import {
  initialOnboarding,
  type OnboardingExit,
  type OnboardingFields,
  onboardingFlow,
  onboardingProfile,
  onboardingServers,
  previousStep,
} from './onboarding-steps';
import { useFirstAgent } from './use-first-agent';
import { useHomeOnboarding } from './use-home-onboarding';

/** The first steps as the user takes them, with all that they bring about. */
export function useOnboarding() {
  const { t } = useText();
  const [state, dispatch] = useReducer(onboardingFlow, null, () => initialOnboarding(newSeed()));
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const { isOnline, connecting } = onboardingServers(servers);
  const { make, error } = useFirstAgent();
  const { run } = useOneAtATime();
  const { step, exit, creating } = state;
  const profile = onboardingProfile(state, t);

  const recorded = useRef<typeof state>(null);
  useEffect(() => {
    recordOnboarding(recorded.current, state);
    recorded.current = state;
  }, [state]);

  useEffect(() => {
    if (step !== 'server' || !isOnline) return;
    haptics.notification('success');
    dispatch({ type: 'next', isOnline });
  }, [step, isOnline]);

  const { finish, hasAgents } = useHomeOnboarding();
  const isNeeded = step !== 'hello' || !hasAgents;
  const leave = useWayBack(isNeeded, (letGo) => {
    if (creating) return;
    haptics.selection();
    // Where there is no step to go back to, a tap on a notification still opens its chat.
    if (previousStep(state, isOnline) === null) letGo();
    dispatch({ type: 'back', isOnline });
  });
  const goOut = useLatestCallback((way: OnboardingExit) => {
    finish();
    leave(() => {
      if (way.kind === 'home') return goBack();
      const { agentId, serverId } = way;
      router.replace({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
    });
  });
  useEffect(() => {
    if (exit) goOut(exit);
  }, [exit]);

  return {
    /** False for somebody who has come by the address, and has agents. */
    isNeeded,
    state,
    profile,
    isOnline,
    connecting,
    /** Why the agent could not be made. */
    error,
    edit: (fields: Partial<OnboardingFields>) => dispatch({ type: 'edit', fields }),
    next() {
      haptics.impact('light');
      dispatch({ type: 'next', isOnline });
    },
    openChat() {
      haptics.impact('light');
      dispatch({ type: 'open-chat' });
    },
    skip() {
      haptics.selection();
      dispatch({ type: 'skip' });
    },
    create: (task: string) =>
      run(async () => {
        haptics.impact('light');
        dispatch({ type: 'create' });
        const agent = await make({
          name: state.name.trim(),
          description: profile.description.trim(),
          avatarSeed: profile.seed,
          avatarHue: profile.hue,
          task,
        });
        const withTask = task.trim() !== '';
        dispatch(agent ? { type: 'created', ...agent, withTask } : { type: 'create-failed' });
      }),
  };
}

export type Onboarding = ReturnType<typeof useOnboarding>;

/** Has the header's button, the gesture and the browser's button step back. The result lets the screen go. */
function useWayBack(
  isNeeded: boolean,
  stepBack: (letGo: () => void) => void,
): (next: () => void) => void {
  const isInFront = useIsFocused();
  return useLeaveGuard(isNeeded, (letGo) => {
    // From the page of an invitation, the way to the chats leads back here.
    if (isInFront) stepBack(letGo);
    else router.dismissTo('/onboarding');
  });
}
