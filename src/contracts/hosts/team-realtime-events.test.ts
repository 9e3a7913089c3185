/*
 * Checks which presence members and live events the guards accept. One complete sample is tried
 * with its fields left out or set to null, and a table of events changes one detail at a time.
 * Since guards answer with a boolean, the rows keep everything else valid, so the detail under
 * test causes the refusal.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  isTeamPresenceSnapshot,
  isTeamRealtimeEvent,
  type TeamPresenceMember,
} from './team-realtime-events';

const at = '2026-03-01T08:00:00.000Z';
/**
 * `Required` makes the sample list the optional `avatarUrl` too, so its presence is tested as
 * well. The username is 242 + 12 = 254 characters long.
 */
const member: Required<TeamPresenceMember> = {
  id: 'm1',
  username: `${'m'.repeat(242)}@example.com`,
  email: 'mira@example.com',
  name: 'Mira',
  avatarUrl: 'http://host.local/avatars/m1',
  role: 'owner',
  createdAt: at,
  disabled: false,
  online: true,
  typingAgentId: 'a1',
};
const presence = { serverId: null, updatedAt: at, members: [member] };
const acceptsMember = (value: unknown) => isTeamPresenceSnapshot({ ...presence, members: [value] });

test('a full member passes, and each field may be absent or null as agreed', () => {
  expect(fieldPresence(acceptsMember, member)).toEqual({
    accepted: true,
    mayBeAbsent: ['avatarUrl'],
    mayBeNull: ['email', 'name', 'avatarUrl', 'typingAgentId'],
  });
  // Empty text, another protocol and a path without a host are no web addresses, though all three
  // are strings.
  for (const avatarUrl of ['', 'ftp://host.local/m1', '/avatars/m1']) {
    expect(acceptsMember({ ...member, avatarUrl })).toBe(false);
  }
});

const pair = { senderMemberId: 'm1', recipientMemberId: 'm2' };
const message = { ...pair, id: 'd1', threadId: 't1', text: 'Hi', createdAt: at, sequence: 0 };
const identity = { type: 'team-identity', serverId: 's1', serverName: 'Studio', logoVersion: null };
const direct = { type: 'team-direct-message', message, memberIds: ['m1', 'm2'] };
const typing = { type: 'team-direct-typing', ...pair, typing: false };

test.each([
  ['an identity', identity, true],
  ['an identity without its logo', { ...identity, logoVersion: undefined }, false],
  ['presence', { type: 'team-presence', snapshot: presence }, true],
  ['a direct message', direct, true],
  ['members in reverse order', { ...direct, memberIds: ['m2', 'm1'] }, false],
  ['a third member', { ...direct, memberIds: ['m1', 'm2', 'm3'] }, false],
  ['half a sequence number', { ...direct, message: { ...message, sequence: 1.5 } }, false],
  [
    'a message to oneself',
    { ...direct, message: { ...message, recipientMemberId: 'm1' }, memberIds: ['m1', 'm1'] },
    false,
  ],
  ['typing', typing, true],
  ['typing to oneself', { ...typing, recipientMemberId: 'm1' }, false],
  ['an event of another kind', { type: 'toString' }, false],
])('%s', (_, event, accepted) => {
  expect(isTeamRealtimeEvent(event)).toBe(accepted);
});
