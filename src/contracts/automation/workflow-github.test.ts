/*
 * Checks the GitHub side of workflows: the history of deliveries and runs, the labels and people
 * offered for a repository, the kind of item an event is about, and the reading of list fields.
 * The first two are yes-or-no guards tested by table, the last two return values.
 */
import { expect, test } from 'vitest';
import {
  isWorkflowGitHubHistory,
  isWorkflowGitHubRepositoryOptions,
  workflowGitHubEventItemKind,
  workflowListField,
} from './workflow-github';

const item = { repository: 'octo-org/hello.world', number: 7, pullRequest: true, title: 'Fix' };

const delivery = {
  id: 'delivery-1',
  nodeId: 'start',
  event: 'pr.checksFailed',
  item,
  receivedAt: '2026-03-02T08:00:00.000Z',
  outcome: 'skipped',
  reason: 'self',
  runId: null,
};

// An item or reason of null passes, but the reason may not be left out. Numbers of items start
// above 0, and '..' is no repository name although 'hello.world' is.
test.each([
  ['full', {}, true],
  ['about nothing', { item: null, reason: null }, true],
  ['silent about its reason', { reason: undefined }, false],
  ['about number 0', { item: { ...item, number: 0 } }, false],
  ['about another path', { item: { ...item, repository: 'octo-org/..' } }, false],
])('delivery %s', (_, change, accepted) => {
  const runs = [{ runId: 'run-1', item }];
  expect(isWorkflowGitHubHistory({ deliveries: [{ ...delivery, ...change }], runs })).toBe(
    accepted,
  );
});

// Colours are six hex digits in either case, without the leading sign. A list of 501 people is
// refused for its length alone.
test.each([
  ['full', { labels: [{ name: 'bug', color: 'D73a4a' }], people: ['octocat'] }, true],
  ['a colour with its sign', { labels: [{ name: 'bug', color: '#d73a4a' }], people: [] }, false],
  ['a person without a name', { labels: [], people: [''] }, false],
  ['too many people', { labels: [], people: Array(501).fill('octocat') }, false],
])('options: %s', (_, options, accepted) => {
  expect(isWorkflowGitHubRepositoryOptions(options)).toBe(accepted);
});

test('reads what an event is about, and the lines of a list field', () => {
  const events = ['issue.labeled', 'pr.merged', 'mention'];
  expect(events.map(workflowGitHubEventItemKind)).toEqual(['issue', 'pullRequest', 'both']);
  // Lines may end in either style; each is trimmed and blank ones are dropped, while spaces inside
  // a line stay. A value that is not text gives an empty list instead of an error.
  expect(workflowListField('bug\r\n \n  good first issue ')).toEqual(['bug', 'good first issue']);
  expect(workflowListField(5)).toEqual([]);
});
