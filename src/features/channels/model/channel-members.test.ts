/*
 * Checks that toggling members keeps a lead, and that a message goes to a member only if it begins
 * with that member's tag.
 */
import { expect, test } from 'vitest';
import { serializeChatTagReference } from '#/contracts/conversation/chat-tags';
import { channelRecipient, toggleChannelMember } from './channel-members';

const draft = { name: 'Boat', title: '', instructions: '', members: [], leadAgentId: null };

test('a channel has a lead for as long as it has members', () => {
  const steps = ['a', 'b', 'c', 'a', 'c', 'b'];
  // Replays one step more each time. Once `a` leaves at the fourth step, the lead passes to `b`,
  // the first who is left.
  const leads = steps.map(
    (_, last) => steps.slice(0, last + 1).reduce(toggleChannelMember, draft).leadAgentId,
  );
  expect(leads).toEqual(['a', 'a', 'a', 'b', 'b', null]);
});

const tag = (id: string, kind = 'agent') => serializeChatTagReference(kind, 'Name', id);

// In the second case `x` comes first but is no member, and the later `a` doesn't step in.
test.each([
  ['begins with a member', ` \n${tag('a')} please`, 'a'],
  ['begins with somebody else', `${tag('x')} ${tag('a')}`, null],
  ['names a member later', `Ask ${tag('a')}`, null],
  ['begins with a quote', `${tag('q', 'quote')} ${tag('a')}`, null],
])('who gets a message that %s', (_, text, expected) => {
  expect(channelRecipient(text, [{ agentId: 'a' }])).toBe(expected);
});
