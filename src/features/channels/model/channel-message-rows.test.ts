/*
 * Checks which row a channel message becomes, that an empty one gives none, and that the same
 * message gives the same row object again. `channelMessage` builds a finished agent message, of
 * which each case changes a field or two.
 */
import { describe, expect, test } from 'vitest';
import type { ChannelMessage } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { projectChannelMessages } from './channel-message-rows';

const AGENT = { kind: 'agent', id: 'a1', name: 'Mira' } as const;

/**
 * `message` changes the inner conversation message, `members` the channel message around it. Both
 * have an author, and the two can differ.
 */
function channelMessage(
  message: Partial<ConversationMessage>,
  members: Partial<ChannelMessage> = {},
): ChannelMessage {
  return {
    id: 'c1',
    channelId: 'ch',
    sequence: 1,
    author: AGENT,
    taskId: 'task',
    superseded: false,
    ...members,
    message: {
      id: 'm1',
      text: 'text',
      createdAt: '2026-03-01T09:00:00Z',
      author: 'assistant',
      status: 'completed',
      ...message,
    },
  };
}

const prompt = { requestId: 'q', questions: [], resolution: null };

describe('in a channel stands', () => {
  // The system wrote it, while the outer author stays the agent: only in this form is a text read
  // as a routing note. The name has a full stop of its own, which must not end it.
  const note = {
    author: 'system',
    text: 'Continuing existing work with Dr. Research Desk.',
  } as const;

  test.each<[string, ChannelMessage, object | undefined]>([
    [
      'who work goes to',
      channelMessage(note),
      { kind: 'channel-routing', event: { action: 'continued', agentName: 'Dr. Research Desk' } },
    ],
    [
      'such words without a task as they are',
      channelMessage(note, { taskId: null }),
      { kind: 'message' },
    ],
    [
      'an open question of replaced work as closed',
      channelMessage({ questionPrompt: prompt }, { superseded: true }),
      { kind: 'question', prompt: { resolution: { status: 'expired' } } },
    ],
    [
      'a thought by itself',
      channelMessage({ itemType: 'commentary' }),
      { kind: 'thinking', id: 'c1' },
    ],
    [
      'a thought of replaced work as a message',
      channelMessage({ itemType: 'commentary' }, { superseded: true }),
      { kind: 'message', superseded: true },
    ],
    [
      'what this user wrote on the user’s side',
      channelMessage({}, { author: { kind: 'member', id: 'me', name: 'Me' } }),
      { author: 'user' },
    ],
    [
      'what others wrote on the other side',
      channelMessage({}, { author: { kind: 'member', id: 'you', name: 'You' } }),
      { author: 'agent', speaker: { name: 'You' } },
    ],
    ['nothing for an empty message', channelMessage({ text: ' ' }), undefined],
  ])('%s', (_, message, expected) => {
    const [row] = projectChannelMessages([message], 'me');
    if (expected) expect(row).toMatchObject(expected);
    else expect(row).toBeUndefined();
    // The array is new but the message in it is not, so the row has to come from the cache.
    expect(projectChannelMessages([message], 'me')[0]).toBe(row);
  });
});

test('only the last word of a routine’s run is shown', () => {
  // Both ids are set alike: the latest message of a run is looked up by the inner id, while the
  // row takes the outer one.
  const run = (id: string, status: string) =>
    channelMessage(
      { id, author: 'system', source: 'system', itemType: `routine-run-event:${status}:r:run` },
      { id },
    );
  const [running, done] = [run('a', 'running'), run('b', 'succeeded')];
  expect(projectChannelMessages([running], null)).toHaveLength(1);
  // `running` was the latest of its run a moment ago and has a cached row. Now `done` is, so the
  // same message object must give no row.
  expect(projectChannelMessages([running, done], null)).toMatchObject([{ event: 'succeeded' }]);
});
