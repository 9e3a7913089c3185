/*
 * Exercises the model of the first steps without any screen: lists of actions are fed through
 * `onboardingFlow`, and the resulting state is compared. The tests cover the order of the steps,
 * the creation of the agent, the ways out, and the values derived for profile, mood and servers.
 * Several of them compare with `toBe`, because an action that does not fit must return the very
 * same state object, not an equal copy.
 */
import { describe, expect, test } from 'vitest';
import { isAvatarSeed } from '#/contracts/agents/avatar-values';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { agentInitialMessage } from '#/features/agents/model/agent-initial-message';
import { textFor } from '#/i18n/text-bundle';
import { CUSTOM_AGENT_IDEAS, CUSTOM_CHOICE, ONBOARDING_ROLES } from './onboarding-roles';
import {
  canGoOn,
  FIRST_TASK_LIMIT,
  initialOnboarding,
  type OnboardingAction,
  type OnboardingFields,
  type OnboardingState,
  onboardingFlow,
  onboardingMood,
  onboardingProfile,
  onboardingProgress,
  onboardingServers,
  previousStep,
} from './onboarding-steps';

const next: OnboardingAction = { type: 'next', isOnline: true };
const back: OnboardingAction = { type: 'back', isOnline: true };
const edit = (fields: Partial<OnboardingFields>): OnboardingAction => ({ type: 'edit', fields });

/**
 * Starts with the helper chosen, so a run without edits takes the short road.
 */
const run = (...actions: OnboardingAction[]): OnboardingState =>
  actions.reduce(onboardingFlow, initialOnboarding('mobile:1'));

/** The steps that a user sees who presses the button of each. */
function road(fields: Partial<OnboardingFields>): string {
  // The fields are filled in before the first press, so the road shows only what the buttons do.
  let state = run(edit(fields));
  const seen: string[] = [state.step];
  // The longest road takes five presses; the limit of ten only keeps a faulty flow from looping
  // forever.
  for (let press = 0; press < 10; press += 1) {
    const after = onboardingFlow(state, next);
    // A press that leads nowhere returns the same object, which marks the end of the road.
    if (after === state) break;
    state = after;
    const progress = onboardingProgress(state);
    seen.push(`${state.step} ${progress?.current}/${progress?.total}`);
  }
  return seen.join(', ');
}

/**
 * From "hello" over "agent" to "name", then with a name to "task". The blanks around the name show
 * that only its trimmed form has to be non-empty.
 */
const atTask: OnboardingAction[] = [next, next, edit({ name: ' Ada ' }), next];
const created: OnboardingAction = { type: 'created', serverId: 's', agentId: 'a', withTask: true };

describe('the road', () => {
  test('is shorter for a ready-made agent', () => {
    // The road ends at "task", since "next" does not lead past it: only a created agent opens
    // "ready". "hello" stands without numbers because it is not counted.
    expect(road({ name: 'Ada' })).toBe('hello, agent 1/4, name 2/4, task 3/4');
    expect(road({ name: 'Ada', choice: CUSTOM_CHOICE })).toBe(
      'hello, agent 1/6, look 2/6, name 3/6, role 4/6, task 5/6',
    );
  });

  test('stops where something is missing', () => {
    expect(road({ name: '  ' })).toBe('hello, agent 1/4, name 2/4');
    // Exactly at the limit the role passes; one character more holds the user at step 4 of 6.
    const description = 'x'.repeat(INPUT_LIMITS.agentDescription);
    const ownAgent = { name: 'Ada', choice: CUSTOM_CHOICE };
    expect(road({ ...ownAgent, description })).toMatch(/task 5\/6$/);
    expect(road({ ...ownAgent, description: `${description}x` })).toMatch(/role 4\/6$/);
  });

  test('leads back as it came', () => {
    const ownAgent = run(
      edit({ name: 'Ada', choice: CUSTOM_CHOICE }),
      next,
      next,
      next,
      next,
      next,
    );
    const steps = [ownAgent.step];
    // Ends at "hello", where `previousStep` is null; one more "back" would leave the flow instead
    // of changing the step.
    for (let state = ownAgent; previousStep(state, true); ) {
      state = onboardingFlow(state, back);
      steps.push(state.step);
    }
    expect(steps).toEqual(['task', 'role', 'name', 'look', 'agent', 'hello']);
  });

  test('waits for a server, and goes on once one is there', () => {
    const offline = { type: 'next', isOnline: false } as const;
    // The first press leads from "hello" to "server", and the second stays there because still no
    // server is online.
    expect(run(offline, offline).step).toBe('server');
    expect(run(offline, next).step).toBe('agent');
    // Back from "agent" goes to "server" when the connection is gone, whereas online it goes
    // straight to "hello".
    expect(run(offline, next, { type: 'back', isOnline: false }).step).toBe('server');
  });
});

describe('a new agent', () => {
  test('is made once, and nothing changes meanwhile', () => {
    const creating = run(...atTask, { type: 'create' });
    expect(creating).toMatchObject({ step: 'task', creating: true });
    expect(canGoOn(creating)).toBe(false);
    // The second "create" is the case of a double tap: it must not start another agent.
    const ignored: OnboardingAction[] = [
      { type: 'create' },
      back,
      next,
      { type: 'skip' },
      edit({ task: 'x' }),
    ];
    for (const action of ignored) expect(onboardingFlow(creating, action)).toBe(creating);
  });

  test('that could not be made leaves all that was typed', () => {
    const typed = run(...atTask, edit({ task: 'Tea' }));
    const failed = [{ type: 'create' }, { type: 'create-failed' }] as const;
    // `toEqual` is right here, as both actions build new objects; only the contents have to match.
    expect(failed.reduce(onboardingFlow, typed)).toEqual(typed);
  });

  test('has its chat opened once', () => {
    const ready = run(...atTask, { type: 'create' }, created);
    expect(ready).toMatchObject({ step: 'ready', created: { withTask: true }, exit: null });
    const left = onboardingFlow(ready, { type: 'open-chat' });
    expect(left.exit).toEqual({ kind: 'chat', serverId: 's', agentId: 'a' });
    // After the exit even a fitting action returns the same object, so a second tap cannot open
    // the chat again.
    expect(onboardingFlow(left, { type: 'open-chat' })).toBe(left);
    expect(onboardingFlow(left, back)).toBe(left);
  });
});

// Leaving from "hello" counts as skipped, but "back" at "ready" does not, because the agent has
// been made by then. In between, "back" only changes the step: two presses lead to "name", and one
// back to "agent", without an exit.
test.each<[string, OnboardingAction[], OnboardingState['exit']]>([
  ['back at the beginning skips', [back], { kind: 'home', skipped: true }],
  ['skipping half-way', [next, { type: 'skip' }], { kind: 'home', skipped: true }],
  [
    'back at the end',
    [...atTask, { type: 'create' }, created, back],
    { kind: 'home', skipped: false },
  ],
  ['back in between', [next, next, back], null],
  ['opening a chat that is not there', [next, { type: 'open-chat' }], null],
])('the way out: %s', (_, actions, exit) => {
  expect(run(...actions).exit).toEqual(exit);
});

test('a role tells the whole profile, an own agent what was chosen', () => {
  const { t } = textFor('en');
  // The user's own seed, hue and description are set in both cases, to show that a chosen role
  // overrides them.
  const own = { ...run(), seed: 'mobile:2', hue: null, description: 'Brews tea' };
  expect(onboardingProfile({ ...own, choice: 0 }, t)).toMatchObject({
    seed: 'onboarding:3',
    hue: 245,
    roleTitle: 'Builder',
  });
  // There must be no `roleTitle` here, since its absence is what marks an own agent for the views.
  expect(onboardingProfile({ ...own, choice: CUSTOM_CHOICE }, t)).toEqual({
    seed: 'mobile:2',
    hue: null,
    description: 'Brews tea',
    ideas: CUSTOM_AGENT_IDEAS,
  });
  expect(onboardingProfile(run(), t).roleTitle).toBe('Helper');
  expect(ONBOARDING_ROLES.every(({ avatarSeed }) => isAvatarSeed(avatarSeed))).toBe(true);
});

// Guards the sum behind `FIRST_TASK_LIMIT`: role, task and the words that `agentInitialMessage`
// puts around them must fit into one message. Longer wording there can break this test.
test('the longest task goes out with the longest role', () => {
  const role = 'r'.repeat(INPUT_LIMITS.agentDescription);
  const message = agentInitialMessage(role, 't'.repeat(FIRST_TASK_LIMIT));
  expect(message.length).toBeLessThanOrEqual(INPUT_LIMITS.messageText);
});

test('the agent looks up once it has a name', () => {
  // Two presses lead to "name" with nothing typed yet; the bare `run()` below is still at "hello",
  // where the mood is idle.
  const unnamed = run(next, next);
  expect(
    [unnamed, onboardingFlow(unnamed, edit({ name: 'Ada' })), run()].map(onboardingMood),
  ).toEqual(['waiting', 'responded', 'idle']);
});

// One server online is enough, and then no name is reported even if another is connecting.
// Otherwise the first in the list that is "connecting" or "unknown" is named; "offline" and
// "error" promise nothing and give null.
test.each([
  ['online', 'connecting', true, null],
  ['offline', 'unknown', false, 'second'],
  ['connecting', 'unknown', false, 'first'],
  ['error', 'offline', false, null],
] as const)('with one server %s and one %s', (first, second, isOnline, connecting) => {
  const servers = [
    { name: 'first', state: first },
    { name: 'second', state: second },
  ];
  expect(onboardingServers(servers)).toEqual({ isOnline, connecting });
});
