/*
 * Tests the browser profile contract at its edges: what the list, tab, choice and update readers
 * accept, what they drop and which message they throw. Most cases spread one change over a shared
 * valid profile, so a refusal can be put down to the changed field. The table at the end pins how
 * the next hue is picked, ties included.
 */
import { expect, test } from 'vitest';
import {
  agentBrowserProfile,
  BROWSER_PROFILE_HUES,
  decodeBrowserProfileList,
  decodeHostBrowserTabProfiles,
  isAgentBrowserProfile,
  nextBrowserProfileHue,
  parseClearBrowserDataInput,
  parseUpdateBrowserProfileInput,
  sameAgentBrowserProfile,
} from './browser-profiles';

/**
 * Letters as well as digits are needed: the upper-case row below turns a to f into A to F, while
 * an all-digit id would stay the same and pass.
 */
const id = '0123456789abcdef0123456789abcdef';
/**
 * Exactly the 60 characters that a name may have. The profile below adds a space on each side, 62
 * in all, so the list test passes only if trimming comes before the length check.
 */
const name = 'x'.repeat(60);
const profile = { id, name: ` ${name} `, hue: 30, agentIds: ['a1'], tabCount: 0 };

test('a list is copied with tidy names and without unknown keys', () => {
  const list = { profiles: [{ ...profile, icon: 'globe' }], sharedAgentIds: ['a2'], next: null };
  expect(decodeBrowserProfileList(list)).toEqual({
    profiles: [{ ...profile, name }],
    sharedAgentIds: ['a2'],
  });
});

// With 101 profiles the list itself is refused, hence the plural message; the other rows pass that
// check and fail in one entry.
test.each([
  ['101 profiles', Array(101).fill(profile), 'Invalid browser profiles.'],
  ['a hue of no profile', [profile, { ...profile, hue: 10 }], 'Invalid browser profile.'],
  ['half a tab', [{ ...profile, tabCount: 2.5 }], 'Invalid browser profile.'],
  ['a blank name', [{ ...profile, name: ' ' }], 'Invalid browser profile.'],
  ['an upper-case id', [{ ...profile, id: id.toUpperCase() }], 'Invalid browser profile.'],
])('refuses a list with %s', (_, profiles, message) => {
  expect(() => decodeBrowserProfileList({ profiles, sharedAgentIds: [] })).toThrow(message);
});

test('a tab has a name and a hue, or neither', () => {
  const tabs = [
    { tabId: 't1', name: null, hue: null },
    { tabId: 't2', name: ' Work ', hue: 0 },
  ];
  expect(decodeHostBrowserTabProfiles({ tabs })).toEqual([tabs[0], { ...tabs[1], name: 'Work' }]);
  expect(() => decodeHostBrowserTabProfiles({ tabs: [{ ...tabs[1], name: null }] })).toThrow(
    'Invalid browser tab profile.',
  );
  expect(() => decodeHostBrowserTabProfiles({})).toThrow('Invalid browser tab profiles.');
});

test.each([
  [{ kind: 'shared' }, true],
  [{ kind: 'agent' }, true],
  [{ kind: 'profile', profileId: id }, true],
  [{ kind: 'profile' }, false],
  [{ kind: 'shared', profileId: id }, false],
  [{ kind: 'own' }, false],
])('the choice %o', (choice, accepted) => {
  expect(isAgentBrowserProfile(choice)).toBe(accepted);
});

test("an agent's choice follows from its summary", () => {
  const named = agentBrowserProfile({ browserProfileId: id, ownBrowserSession: true });
  const own = agentBrowserProfile({ ownBrowserSession: true });
  expect([named, own, agentBrowserProfile({})]).toEqual([
    { kind: 'profile', profileId: id },
    { kind: 'agent' },
    { kind: 'shared' },
  ]);
  expect(sameAgentBrowserProfile(own, { kind: 'agent' })).toBe(true);
  expect(sameAgentBrowserProfile(named, { kind: 'profile', profileId: 'other' })).toBe(false);
});

// The third row breaks hue and name at once and expects the color message, which fixes the order
// of the two checks.
test.each([
  ['no id', { name }, 'Invalid browser profile.'],
  ['no change', { profileId: id }, 'Invalid browser profile.'],
  ['a wrong hue beside a wrong name', { profileId: id, name: '', hue: 10 }, 'profile color.'],
  ['a blank name', { profileId: id, name: ' ', hue: 30 }, 'profile name.'],
])('an update with %s', (_, body, message) => {
  expect(() => parseUpdateBrowserProfileInput(body)).toThrow(message);
});

test('an update keeps what is there', () => {
  expect(parseUpdateBrowserProfileInput({ profileId: id, name: ' Work ' })).toEqual({
    profileId: id,
    name: 'Work',
  });
  expect(parseUpdateBrowserProfileInput({ profileId: id, hue: 0 })).toEqual({
    profileId: id,
    hue: 0,
  });
});

test('browser data is cleared for exactly one owner', () => {
  expect(parseClearBrowserDataInput({ agentId: 'a1' })).toEqual({ agentId: 'a1' });
  for (const body of [{}, { agentId: 'a1', profileId: id }, { profileId: 'a1' }]) {
    expect(() => parseClearBrowserDataInput(body)).toThrow('Invalid browser data target.');
  }
});

// Ties go to the hue offered first, so no profiles give 215. With each offered hue used once and
// 215 twice, 30 is the first of those used once. In the last row 100 and 280 aren't offered and
// count for nothing; 215 and 30 are taken, which leaves 150.
test.each([
  [[], 215],
  [[215], 30],
  [[...BROWSER_PROFILE_HUES, 215], 30],
  [[100, 280, 215, 30], 150],
])('after the hues %j comes %i', (hues, next) => {
  expect(nextBrowserProfileHue(hues)).toBe(next);
});
