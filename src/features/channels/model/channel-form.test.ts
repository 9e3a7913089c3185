import { expect, test } from 'vitest';
import { channelFormState, channelSave } from './channel-form';

const channel = {
  name: 'Launch',
  title: '',
  instructions: '',
  members: [{ agentId: 'mira' }, { agentId: 'bruno' }],
  leadAgentId: 'bruno',
};

test.each([
  ['nothing is edited', channel, {}, { changed: false, valid: true }],
  ['a text is typed and taken back', channel, { name: 'Launch' }, { changed: false, valid: true }],
  ['the name is blank', channel, { name: '  ' }, { changed: true, valid: false }],
  ['there is no lead yet', { ...channel, leadAgentId: null }, {}, { changed: true, valid: true }],
  ['a new one has no name', null, {}, { changed: false, valid: false }],
])('%s', (_, saved, edits, state) => {
  expect(channelFormState(saved, edits)).toMatchObject(state);
});

test('a lead who is no member gives way to the first member', () => {
  const leadWith = (members: { agentId: string }[]) =>
    channelFormState(channel, { members }).draft.leadAgentId;
  expect(leadWith([{ agentId: 'mira' }])).toBe('mira');
  expect(leadWith([])).toBeNull();
});

test('the same draft is saved by the same command, another one by another', () => {
  let count = 0;
  const place = { channelId: 'channel-1', operationId: () => `operation-${++count}` };
  const draft = { ...channel, name: ' Launch ' };
  const first = channelSave(draft, null, { ...place, exists: false });
  expect(first.command).toEqual({
    type: 'save',
    operationId: 'operation-1',
    channelId: 'channel-1',
    draft: channel,
  });
  // Its answer got lost, and the channel is there by now.
  expect(channelSave(draft, first, { ...place, exists: true })).toBe(first);
  const changed = channelSave({ ...draft, title: 'Soon' }, first, { ...place, exists: true });
  expect(changed.command).toMatchObject({ operationId: 'operation-2', update: true });
});
