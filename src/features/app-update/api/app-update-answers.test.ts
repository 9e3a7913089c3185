/*
 * Checks how the account service's answers on features, versions and release notes are read.
 * Bodies are treated as unknown data: a bad part is dropped or switched off, and null means that
 * the expected structure is missing altogether.
 */
import { expect, test } from 'vitest';
import { isNewerMobileVersion } from '../model/app-version';
import { parseMobileFeatureFlags, parseMobileLatestVersion } from './mobile-features';
import { parseMobileReleaseNotes } from './release-notes';

// The text 'true' and the number 1 don't switch a feature on, and unknown names such as `other`
// are dropped.
test.each([
  [
    { cloudServers: true, browser: 'true', other: true },
    { cloudServers: true, browser: false },
  ],
  [
    { browser: 1, cloudServers: null },
    { cloudServers: false, browser: false },
  ],
  [[], null],
  [undefined, null],
])('features %j are read as %j', (features, flags) => {
  expect(parseMobileFeatureFlags({ features })).toEqual(flags);
});

// Parts compare as numbers, not as text: 10 comes after 9, and "003" counts as 3.
test.each([
  ['1.2.9', '1.2.10'],
  ['1.9', '1.10'],
  ['1.2', '1.2.0.1'],
  ['1.2', '01.003'],
])('%s is older than %s', (older, newer) => {
  // Asked both ways round, so that an answer of true for everything would not pass.
  expect([isNewerMobileVersion(newer, older), isNewerMobileVersion(older, newer)]).toEqual([
    true,
    false,
  ]);
});

test.each(['', '2.0.0-beta', 'v2', '1.2.3.4.5', '2.', '2.0\n', ' 2', '1234567', '٢.٠'])(
  '%j is no version, and neither newer nor older',
  (text) => {
    expect(parseMobileLatestVersion({ latestVersion: text })).toBeNull();
    expect([isNewerMobileVersion(text, '1.0'), isNewerMobileVersion('1.0', text)]).toEqual([
      false,
      false,
    ]);
  },
);

test('what can not be read is left out of the release notes, and the rest is kept', () => {
  const group = { type: 'added', heading: 'Added', items: ['One', 2, 'Three'] };
  // "soon" is kept because a date need only be text, whereas the 5 below costs its release its
  // place.
  const release = { version: '1.1', date: 'soon', groups: [group, null, { type: 'fixed' }] };
  const releases = [{ ...release, version: 'next' }, release, { version: '1.0', date: 5 }, null];
  expect(parseMobileReleaseNotes({ releases })).toEqual([
    { ...release, groups: [{ ...group, items: ['One', 'Three'] }] },
  ]);
  expect([parseMobileReleaseNotes({ releases: {} }), parseMobileReleaseNotes(null)]).toEqual([
    null,
    null,
  ]);
});
