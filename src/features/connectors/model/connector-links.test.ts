/*
 * Pins down which links the app accepts: pages of GitHub that it may open, and the links by which
 * an installation comes back to it with its grant.
 */
import { expect, test } from 'vitest';
import { isMessagingInstallReturn, messagingInstallGrant, platformPage } from './connector-links';

// The character after the host decides. A dot, colon or @ would lead to another host or port, and
// browsers read a backslash as a slash.
test.each([
  ['https://github.com', true],
  ['https://github.com/login/device?x=1', true],
  ['https://github.com#top', true],
  ['http://github.com/', false],
  ['https://GitHub.com/', false],
  ['https://github.com.example/', false],
  ['https://github.com:8443/', false],
  ['https://github.com@example.com/', false],
  ['https://gist.github.com/', false],
  ['https://github.com/a b', false],
  ['https://github.com/a\u00a0b', false],
  ['https://github.com/\n', false],
  ['https://github.com/\\example.com', false],
  [null, false],
])('GitHub’s own page: %j', (address, isOwn) => {
  expect(platformPage('github', address)).toBe(isOwn ? address : null);
});

test.each([
  ['vosel-bot://slack-workspace', true],
  ['vosel-bot://slack-workspace?nonce=1', true],
  ['vosel-bot://discord-guild/done', true],
  ['vosel-bot://slack-workspaces', false],
  ['vosel-bot://discord-guild#top', false],
])('the end of an installation: %s', (link, isEnd) => {
  expect(isMessagingInstallReturn(link)).toBe(isEnd);
});

const SLACK = 'vosel-bot://slack-workspace';

// URLSearchParams decodes %2B to a plus and a plus to a space, and takes the first of two grants.
// What follows a # is cut off before.
test.each([
  [`${SLACK}?nonce=n1&grant=a%2Bb+c`, 'a+b c'],
  [`${SLACK}?grant=first&nonce=n1&grant=second`, 'first'],
  [`${SLACK}?nonce=n2&grant=g`, null],
  [`${SLACK}?nonce=n1&grant=`, null],
  [`${SLACK}?nonce=n1#&grant=g`, null],
  [SLACK, null],
  ['vosel-bot://discord-guild?nonce=n1&grant=g', null],
])('what %s grants', (link, grant) => {
  expect(messagingInstallGrant('slack', link, 'n1')).toEqual(grant && { nonce: 'n1', grant });
});
