/*
 * Checks which of several requests wins for the tab in view: the tab's own come first, and among
 * those left, plain help goes before a secret.
 */
import { expect, test } from 'vitest';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { RequestId } from '#/contracts/values/value-guards';
import { browserHelpRequest } from './browser-help-request';

/**
 * The name doubles as the id of the request, so each row can state its winner in one word.
 */
const ask = (name: string, tabId: string, isSecret = false): BrowserTakeoverRequest => ({
  requestId: name as RequestId,
  agentId: 'mira',
  threadId: name,
  turnId: name,
  tabId,
  ...(isSecret && {
    secret: { method: 'password', digits: 6, origin: 'https://trains.example' },
  }),
});

test.each([
  ['the tab’s own request before an older one', 'b', [ask('one', 'a'), ask('two', 'b')], 'two'],
  [
    'the tab’s own secret before help elsewhere',
    'b',
    [ask('one', 'a'), ask('two', 'b', true)],
    'two',
  ],
  ['help before a secret in one tab', 'a', [ask('one', 'a', true), ask('two', 'a')], 'two'],
  [
    'help elsewhere, where the tab needs none',
    'c',
    [ask('one', 'a', true), ask('two', 'b')],
    'two',
  ],
  ['nothing', 'a', [], undefined],
])('%s', (_, tabId, requests, expected) => {
  // No request gives null, which the optional chaining turns into the undefined of the last row.
  expect(browserHelpRequest(requests, tabId)?.requestId).toBe(expected);
});
