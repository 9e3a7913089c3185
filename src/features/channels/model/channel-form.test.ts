/*
 * Checks that a lead who is no member gives way to the first member, and that a save command is
 * reused until the draft or the channel's revision changes.
 */
import { expect, test } from 'vitest';
import { channelLead, channelSave } from './channel-form';

const channel = {
  name: 'Launch',
  title: '',
  instructions: '',
  members: [{ agentId: 'mira' }, { agentId: 'bruno' }],
  leadAgentId: 'bruno',
};

test.each([
  ['who leads is a member', { leadAgentId: 'bruno' }, 'bruno'],
  ['there is no lead yet', { leadAgentId: null }, 'mira'],
  ['the lead has left', { members: [{ agentId: 'mira' }] }, 'mira'],
  ['nobody is left', { members: [] }, null],
])('%s', (_, change, lead) => {
  expect(channelLead({ ...channel, ...change })).toBe(lead);
});

test('the same draft is saved by the same command, another one by another', () => {
  // The counter shows whether a command was made anew: a reused one keeps its number.
  let count = 0;
  const operationId = () => `operation-${++count}`;
  const place = { channelId: 'channel-1', channel: null, operationId };
  const draft = { ...channel, name: ' Launch ' };
  const first = channelSave(draft, null, place);
  expect(first.command).toEqual({
    type: 'save',
    operationId: 'operation-1',
    channelId: 'channel-1',
    draft: channel,
  });
  // The signature comes from the draft before its name is trimmed, so the same untrimmed draft
  // finds its command again.
  expect(channelSave(draft, first, place)).toBe(first);

  const made = { ...place, channel: { revision: 1 } };
  const second = channelSave({ ...draft, title: 'Soon' }, first, made);
  expect(second.command).toMatchObject({ operationId: 'operation-2', update: true });
  // Somebody has taken it back since.
  const third = channelSave({ ...draft, title: 'Soon' }, second, {
    ...made,
    channel: { revision: 3 },
  });
  // Only the revision differs from the second save, 3 instead of 1, and that is enough for a new
  // command.
  expect(third.command).toMatchObject({ operationId: 'operation-3' });
});
