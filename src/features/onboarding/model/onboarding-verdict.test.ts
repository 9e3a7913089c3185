/*
 * Checks the verdict by spreading a few changed facts over one base user, whose own facts give
 * 'show', so each row differs from that user only in what it lists.
 */
import { expect, test } from 'vitest';
import { type OnboardingFacts, onboardingVerdict } from './onboarding-verdict';

const newUser: OnboardingFacts = {
  ready: true,
  userId: 'ada',
  finished: false,
  directoryState: 'ready',
  servers: [{ id: 'studio' }, { id: 'library' }],
  serversWithAgents: new Map([
    ['studio', true],
    ['library', true],
  ]),
  hasAgents: false,
};

// The last row pairs ready: false with finished: true to pin the order of the checks: readiness
// comes before 'hide', so the result is null.
test.each<[string, Partial<OnboardingFacts>, ReturnType<typeof onboardingVerdict>]>([
  ['whose servers have no agents', {}, 'show'],
  ['without a server', { servers: [], serversWithAgents: new Map() }, 'show'],
  [
    'who may have agents on a server that is away',
    { serversWithAgents: new Map([['studio', true]]) },
    null,
  ],
  ['with an agent', { hasAgents: true, serversWithAgents: new Map() }, 'hide'],
  ['who has finished', { finished: true, directoryState: 'loading' }, 'hide'],
  ['whose servers are not known', { directoryState: 'error', servers: [] }, 'hide'],
  ['before anything is known', { ready: false, finished: true }, null],
])('the first steps for a user %s', (_, facts, expected) => {
  expect(onboardingVerdict({ ...newUser, ...facts })).toBe(expected);
});
