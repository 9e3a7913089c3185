/*
 * Checks which settings pages are offered for a phone and a server, and how the detail and the
 * link of a page depend on whether it belongs to the server.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { mobileSearchSettings, searchSettingHref } from './search-settings';

const { t } = textFor('en');

const listed = (isIOS: boolean, hasChannels: boolean) =>
  mobileSearchSettings({ t, serverName: 'Studio', isIOS, hasChannels });

test('pages that the phone or the server lacks are not offered', () => {
  const all = listed(true, true).map(({ id }) => id);
  const few = new Set(listed(false, false).map(({ id }) => id));
  // The count covers the whole table, so it has to change with every page added or removed.
  expect(all).toHaveLength(17);
  expect(all.filter((id) => !few.has(id))).toEqual([
    'notifications',
    'liveActivities',
    'deletedChannels',
  ]);
});

test('a page of the server says whose it is, and opens for it', () => {
  const details = new Map(listed(true, true).map(({ id, detail }) => [id, detail]));
  expect(details.get('serverMembers')).toBe('Studio');
  expect(details.get('privacy')).toBe('Settings');
  expect(searchSettingHref('serverMembers', 's1')).toEqual({
    pathname: '/server-settings/members',
    params: { serverId: 's1' },
  });
  // A page of the app ignores the server id and stays a plain path.
  expect(searchSettingHref('privacy', 's1')).toBe('/settings/privacy');
});
