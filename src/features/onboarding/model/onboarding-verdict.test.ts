import { expect, test } from 'vitest';
import { decodeOnboardingProgress } from './onboarding-progress';
import { type OnboardingFacts, onboardingVerdict } from './onboarding-verdict';

const online = { id: 'studio', state: 'online', initialConnectionPending: false } as const;
const newUser: OnboardingFacts = {
  ready: true,
  userId: 'ada',
  finished: false,
  directoryState: 'ready',
  servers: [online],
  activeServerId: 'studio',
  agentsLoaded: true,
  agents: [{ serverId: 'library' }],
};

test.each<[string, Partial<OnboardingFacts>, ReturnType<typeof onboardingVerdict>]>([
  ['whose server has no agents', {}, 'show'],
  ['without a server', { servers: [], agentsLoaded: false }, 'show'],
  ['whose server has yet to tell its agents', { agentsLoaded: false }, null],
  ['whose server is away', { servers: [{ ...online, state: 'offline' }] }, null],
  ['with an agent', { agents: [{ serverId: 'studio' }] }, 'hide'],
  ['who has finished', { finished: true, directoryState: 'loading' }, 'hide'],
  ['whose servers are not known', { directoryState: 'error', servers: [] }, 'hide'],
  ['before anything is known', { ready: false, finished: true }, null],
])('the first steps for a user %s', (_, facts, expected) => {
  expect(onboardingVerdict({ ...newUser, ...facts })).toBe(expected);
});

test.each([
  [null, []],
  ['{"0":"ada"}', []],
  ['["ada",1,"ben"]', ['ada', 'ben']],
])('of %s, the names are kept', (text, expected) => {
  expect(decodeOnboardingProgress(text)).toEqual(expected);
});
