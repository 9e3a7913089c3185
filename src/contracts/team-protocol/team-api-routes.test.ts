/*
 * Checks the route table from two sides: exact paths for chosen ids, and a sweep that feeds dot
 * segments to the builders found by walking the nested table. A builder added to the table later
 * joins the sweep without a change here.
 */
import { expect, test } from 'vitest';
import { TEAM_API_ROUTES } from './team-api-routes';

type Builder = (...ids: string[]) => string;

function buildersOf(group: object): Builder[] {
  return Object.values(group).flatMap((entry) => {
    if (typeof entry === 'function') return [entry as Builder];
    return typeof entry === 'object' ? buildersOf(entry) : [];
  });
}

const { agent, direct, remoteScreen } = TEAM_API_ROUTES;

test.each([
  ['a slash stays inside its segment', agent.memories('a/b'), '/v1/agents/a%2Fb/memories'],
  ['letters beyond ASCII go byte by byte', agent.one('é'), '/v1/agents/%C3%A9'],
  [
    'an id that was cut within an emoji is no reason to throw',
    agent.one('a\ud83d'),
    '/v1/agents/a%EF%BF%BD',
  ],
  [
    'marks stay, a colon and a query do not',
    agent.queue("!*'()~:?"),
    "/v1/agents/!*'()~%3A%3F/queue",
  ],
  ['ids keep their order', agent.routineTest('a1', 'r1'), '/v1/agents/a1/routines/r1/test'],
  ['a conversation', direct.conversationRead('c1'), '/v1/direct/conversations/c1/read'],
  ['a viewer', remoteScreen.viewer('s1'), '/v1/remote-screen/sessions/s1/viewer'],
])('%s', (_, path, expected) => {
  expect(path).toBe(expected);
});

test('no builder lets an id climb to another route', () => {
  const builders = buildersOf(TEAM_API_ROUTES);
  // Guards the walk itself: if it found nothing inside the nested groups, the loop below would
  // pass without testing anything.
  expect(builders).toContain(agent.routineRuns);
  for (const build of builders) {
    for (const dots of ['.', '..']) {
      expect(() => build(dots, 'id')).toThrow('Invalid path segment.');
      // `length` counts declared parameters. A builder with one id would ignore the second
      // argument and not throw.
      if (build.length === 2) expect(() => build('id', dots)).toThrow('Invalid path segment.');
    }
  }
});
