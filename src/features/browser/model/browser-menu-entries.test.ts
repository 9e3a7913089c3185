/*
 * Checks which entries a right click offers for what the server reports about the spot, by their
 * English labels and in order.
 */
import { expect, test, vi } from 'vitest';
import type { BrowserViewContextMenu } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { mobileTranslateFor } from '#/i18n/mobile-translate';
import { pageEntries } from './browser-menu-entries';

// Replaces navigation with an empty router, so the menu code loads without the real one.
vi.mock('expo-router', () => ({ router: {} }));

// Nobody presses any of them.
const needs = { clipboard: {}, commands: {} } as Parameters<typeof pageEntries>[2];
const WEB_PAGE = 'https://trains.example/';

// The three links differ only in their scheme: just the web address may be opened in a new tab,
// while all can be copied.
test.each<[string, Partial<BrowserViewContextMenu>, string[]]>([
  ['a link', { items: ['copy-link'], link: WEB_PAGE }, ['Open link in new tab', 'Copy link']],
  ['a program', { items: ['copy-link'], link: 'javascript:alert(1)' }, ['Copy link']],
  ['a file', { items: ['copy-link'], link: 'file:///etc/passwd' }, ['Copy link']],
  ['a field of a server that gives no texts', { items: ['cut', 'copy', 'paste'] }, ['Paste']],
  ['nothing at all', {}, ['Previous page', 'Next page', 'Reload']],
])('a right click on %s', (_, menu, labels) => {
  const entries = pageEntries(
    mobileTranslateFor('en'),
    { type: 'context-menu', items: [], ...menu },
    needs,
  );
  expect(entries.map(({ label }) => label)).toEqual(labels);
});
