import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import {
  INSTRUCTIONS_LIMIT,
  instructionsTooLong,
} from '#/features/agents/model/instructions-length';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import { CUSTOM_AGENT_IDEAS, ONBOARDING_ROLES } from './onboarding-roles';

/** In the order in which they come; some are left out. */
export const ONBOARDING_STEPS = [
  'hello',
  'server',
  'agent',
  'look',
  'name',
  'role',
  'task',
  'ready',
] as const;
export type OnboardingStep = (typeof ONBOARDING_STEPS)[number];

/** The agent's first message tells it its role, too, and a few words about that. */
export const FIRST_TASK_LIMIT = INPUT_LIMITS.messageText - INSTRUCTIONS_LIMIT - 100;

/** How the first steps end. */
export type OnboardingExit =
  { kind: 'home'; skipped: boolean } | { kind: 'chat'; serverId: string; agentId: string };

/** What the user fills in. */
export type OnboardingFields = {
  /** The place of a role in `ONBOARDING_ROLES`, or `CUSTOM_CHOICE`. */
  choice: number;
  name: string;
  task: string;
  /** The look and the role of an agent of the user's own; the hue is null for an automatic one. */
  seed: string;
  hue: AvatarHue | null;
  description: string;
};

export type OnboardingState = OnboardingFields & {
  step: OnboardingStep;
  creating: boolean;
  created: { serverId: string; agentId: string; withTask: boolean } | null;
  /** Once it is there, the screen goes, and nothing changes any more. */
  exit: OnboardingExit | null;
};

export type OnboardingAction =
  /** `isOnline`: some server is. The step "server" goes on by itself once that is so. */
  | { type: 'next'; isOnline: boolean }
  /** The header's button, the gesture and the phone's or browser's own: all mean the same. */
  | { type: 'back'; isOnline: boolean }
  | { type: 'skip' }
  | { type: 'edit'; fields: Partial<OnboardingFields> }
  | { type: 'create' }
  | { type: 'created'; serverId: string; agentId: string; withTask: boolean }
  | { type: 'create-failed' }
  | { type: 'open-chat' };

/** `seed` is a new one for each visit. */
export const initialOnboarding = (seed: string): OnboardingState => ({
  step: 'hello',
  choice: ONBOARDING_ROLES.findIndex(({ id }) => id === 'helper'),
  name: '',
  task: '',
  seed,
  hue: null,
  description: '',
  creating: false,
  created: null,
  exit: null,
});

const isCustom = ({ choice }: OnboardingFields): boolean => ONBOARDING_ROLES[choice] === undefined;

const ROLE_STEPS: readonly OnboardingStep[] = ['agent', 'name', 'task', 'ready'];
const CUSTOM_STEPS: readonly OnboardingStep[] = ['agent', 'look', 'name', 'role', 'task', 'ready'];

const stepsOf = (state: OnboardingState) => (isCustom(state) ? CUSTOM_STEPS : ROLE_STEPS);

/** Where the user is, counted from 1; null before the steps that are counted. */
export function onboardingProgress(
  state: OnboardingState,
): { current: number; total: number } | null {
  const steps = stepsOf(state);
  const place = steps.indexOf(state.step);
  return place < 0 ? null : { current: place + 1, total: steps.length };
}

/** The step before; null where there is none to go back to. */
export function previousStep(state: OnboardingState, isOnline: boolean): OnboardingStep | null {
  switch (state.step) {
    case 'hello':
    case 'ready':
      return null;
    case 'server':
      return 'hello';
    case 'agent':
      return isOnline ? 'hello' : 'server';
    default: {
      const steps = stepsOf(state);
      return steps[steps.indexOf(state.step) - 1] ?? null;
    }
  }
}

/** Whether the button of the step can be pressed. */
export function canGoOn({ step, name, description, creating, exit }: OnboardingState): boolean {
  switch (step) {
    case 'name':
      return name.trim() !== '';
    case 'role':
      return !instructionsTooLong(description);
    case 'task':
      return !creating;
    case 'ready':
      return exit === null;
    default:
      return true;
  }
}

function nextStep(state: OnboardingState, isOnline: boolean): OnboardingStep {
  const { step } = state;
  if (step === 'hello' || step === 'server') return isOnline ? 'agent' : 'server';
  const steps = stepsOf(state);
  // From the task on, only a new agent leads further.
  const isLast = step === 'task' || step === 'ready';
  return isLast || !canGoOn(state) ? step : (steps[steps.indexOf(step) + 1] ?? step);
}

const goTo = (state: OnboardingState, step: OnboardingStep): OnboardingState =>
  step === state.step ? state : { ...state, step };

function goBack(state: OnboardingState, isOnline: boolean): OnboardingState {
  const step = previousStep(state, isOnline);
  if (step) return goTo(state, step);
  return { ...state, exit: { kind: 'home', skipped: state.step === 'hello' } };
}

/** The first steps as a whole. What does not fit the moment leaves the state as it is. */
export function onboardingFlow(state: OnboardingState, action: OnboardingAction): OnboardingState {
  if (state.exit) return state;
  const { step, created } = state;
  if (state.creating) {
    switch (action.type) {
      case 'created': {
        const { type: _, ...agent } = action;
        return { ...state, creating: false, created: agent, step: 'ready' };
      }
      case 'create-failed':
        return { ...state, creating: false };
      default:
        return state;
    }
  }
  switch (action.type) {
    case 'next':
      return goTo(state, nextStep(state, action.isOnline));
    case 'back':
      return goBack(state, action.isOnline);
    case 'skip':
      return step === 'ready' ? state : { ...state, exit: { kind: 'home', skipped: true } };
    case 'edit':
      return { ...state, ...action.fields };
    case 'create':
      return step === 'task' ? { ...state, creating: true } : state;
    case 'open-chat': {
      if (step !== 'ready' || !created) return state;
      const { serverId, agentId } = created;
      return { ...state, exit: { kind: 'chat', serverId, agentId } };
    }
    default:
      return state;
  }
}

/** The agent that is going to be made. */
export type OnboardingProfile = {
  seed: string;
  hue: AvatarHue | null;
  description: string;
  /** Absent for an agent of the user's own. */
  roleTitle?: string;
  ideas: readonly MobileKey[];
};

export function onboardingProfile(
  { choice, seed, hue, description }: OnboardingFields,
  t: TextBundle['t'],
): OnboardingProfile {
  const role = ONBOARDING_ROLES[choice];
  if (!role) return { seed, hue, description, ideas: CUSTOM_AGENT_IDEAS };
  return {
    seed: role.avatarSeed,
    hue: role.avatarHue,
    description: t(role.description),
    roleTitle: t(role.title),
    ideas: role.ideas,
  };
}

/** How the agent looks at the user. */
export function onboardingMood({ step, name }: OnboardingState): 'idle' | 'waiting' | 'responded' {
  if (step === 'ready') return 'responded';
  if (step !== 'name') return 'idle';
  return name.trim() === '' ? 'waiting' : 'responded';
}

type Server = Pick<WorkspaceServer, 'state' | 'name'>;

/** Whether the first steps have a server to go on with, or else the one that may soon be there. */
export function onboardingServers(servers: readonly Server[]): {
  isOnline: boolean;
  connecting: string | null;
} {
  const isOnline = servers.some(({ state }) => state === 'online');
  const coming = servers.find(({ state }) => state === 'connecting' || state === 'unknown');
  return { isOnline, connecting: isOnline ? null : (coming?.name ?? null) };
}
