/*
 * Tests what may pass between an agent that asks for a secret and the person who answers. The
 * first half covers requests, above all that an origin is accepted in one spelling only. The
 * second half covers answers, and that the wish to keep a secret in the vault stays out of the
 * remote form.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type BrowserTakeoverRequest,
  isBrowserSecretRequest,
  isBrowserTakeoverRequest,
  parseBrowserSecretResponse,
  parseLocalBrowserSecretResponse,
  remoteBrowserSecretResponse,
} from './browser-takeover';

const secret = { method: 'password', digits: 6, origin: 'https://example.com:8443' } as const;
/**
 * Required makes the compiler ask for the optional fields here too, so a field added to the type
 * can't be forgotten in this test.
 */
const request: Required<BrowserTakeoverRequest> = {
  requestId: 'r1',
  agentId: 'a1',
  threadId: 'th1',
  turnId: 'turn1',
  tabId: 'tab1',
  secret: { ...secret, requiresReload: true },
  reason: 'sign-in-blocked',
};

test('a full takeover request passes', () => {
  expect(fieldPresence(isBrowserTakeoverRequest, request)).toEqual({
    accepted: true,
    mayBeAbsent: ['secret', 'reason'],
    mayBeNull: [],
  });
});

// Parsing lower-cases the host, drops port 443 and leaves the user name out of the origin, so such
// texts no longer equal their own origin. The last row is 2,211 characters long, over the limit of
// 2,048.
test.each([
  ['https://example.com', true],
  ['https://example.com/', false],
  ['https://example.com/login', false],
  ['https://Example.com', false],
  ['https://example.com:443', false],
  ['https://user@example.com', false],
  ['http://example.com', false],
  ['example.com', false],
  [`https://${'a.'.repeat(1100)}com`, false],
])('a secret for %s', (origin, accepted) => {
  expect(isBrowserSecretRequest({ ...secret, origin })).toBe(accepted);
});

test.each([{ digits: 3 }, { digits: 13 }, { digits: 6.5 }, { requiresReload: false }])(
  'refuses a secret request with %o',
  (change) => {
    expect(isBrowserSecretRequest({ ...secret, ...change })).toBe(false);
  },
);

const target = { requestId: 'r1', agentId: 'a1' };
/**
 * The spaces are there to reveal any trimming of the secret.
 */
const submitted = { ...target, decision: 'submit', secret: ' p4ss ' };

test('an answer carries the secret, unchanged, only when it is submitted', () => {
  expect(parseBrowserSecretResponse({ ...submitted, saveToVault: true })).toEqual(submitted);
  expect(parseBrowserSecretResponse({ ...submitted, decision: 'cancel' })).toEqual({
    ...target,
    decision: 'cancel',
  });
});

test('only the local answer to keep the secret names the vault', () => {
  const local = parseLocalBrowserSecretResponse({ ...submitted, saveToVault: true });
  expect(local).toEqual({ ...submitted, saveToVault: true });
  expect(remoteBrowserSecretResponse(local)).toEqual(submitted);
});

test.each([
  ['no secret', { ...submitted, secret: '' }],
  ['a secret too long', { ...submitted, secret: 'x'.repeat(4097) }],
  ['an unknown decision', { ...submitted, decision: 'later' }],
  ['a refusal to use the vault', { ...submitted, saveToVault: false }],
  ['a takeover that names the vault', { ...target, decision: 'takeover', saveToVault: true }],
])('refuses %s without repeating it', (_, body) => {
  // The pattern is anchored at both ends, so a message with part of the input added to it would
  // fail.
  expect(() => parseLocalBrowserSecretResponse(body)).toThrow(
    /^Invalid secure authentication response\.$/,
  );
});
