import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { playAlone } from '#/features/message-content/model/audio-playback';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { appAccess } from '#/platform/app-access';
import { createPlayback } from '#/platform/media-playback';
import { playedSpeech } from '../testing/played-speech';
import { ScriptedDictation } from '../testing/scripted-dictation';
import { createLiveConversation, type LiveInputs } from './live-conversation';
import { isMicrophoneInUse } from './microphone-use';
import { useSupertonicModel } from './speech-models';

vi.mock('#/native/speech', async () => {
  const played = await import('../testing/played-speech');
  return { speechNative: played.playedSpeech.native };
});

const { queue, sayNext } = playedSpeech;
/**
 * Without a length it moves no time, but lets promises and timers that are already due run.
 */
const wait = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

/**
 * Unless told otherwise, a finished message of the agent, in the same turn that `arrive` and
 * `answer` make active.
 */
const message = (id: string, more: Partial<ConversationMessage>): ConversationMessage => ({
  id,
  text: '',
  createdAt: '2030-01-01T00:00:00.000Z',
  author: 'assistant',
  status: 'completed',
  turnId: 'turn',
  ...more,
});

type Live = ReturnType<typeof createLiveConversation>;

/**
 * Set by `openChat`, so that the chat is closed even when a test fails halfway.
 */
let closeChat = () => {};

/** An agent's chat on a phone. The agent answers what a test has it answer. */
function openChat() {
  const live = createLiveConversation();
  const dictation = new ScriptedDictation();
  dictation.listener = { onDraft: live.heard, changed: live.dictationChanged };
  const sent: string[] = [];
  const kept: string[] = [];
  const chat = { messages: [] as ConversationMessage[], activeTurnId: null as string | null };
  let inputs: LiveInputs = {
    dictation,
    enabled: true,
    online: true,
    foreground: true,
    conversation: { ...chat },
    deliveries: [],
    outboxMessages: [],
    closingMs: 400,
    // The number in the id counts the messages sent. There is no `messageId` until `arrive`
    // reports the same "said 1" as "message 1".
    send(text) {
      sent.push(text);
      return { clientMessageId: `said ${sent.length}`, messageId: null, text } as OutboxMessage;
    },
    keep: (text) => void kept.push(text),
  };
  live.follow(inputs);
  closeChat = live.dispose;

  /** Draws the chat anew. */
  function draw(change: Partial<LiveInputs>): void {
    // Changes add up: after `online: false` the chat stays offline until a later draw says
    // otherwise.
    inputs = { ...inputs, ...change };
    live.follow(inputs);
    live.connectionChanged(inputs.online);
    live.chatChanged(inputs);
  }

  return {
    live,
    dictation,
    sent,
    /** What the composer gets. */
    kept,
    draw,
    /** Phase, microphone, caption and error, as the bar shows them. */
    shown() {
      const { phase, muted, caption, error } = live.state.getState();
      // Of the error only the last part of its key is shown. "listening|muted|Delete all|" is a
      // muted turn with a caption and no error.
      return [phase, muted ? 'muted' : '', caption, error?.split('.').at(-1) ?? ''].join('|');
    },
    // 1300 milliseconds without a new word end the user's turn. The text is sent only after the
    // dictation has ended too, as its last words may still change it.
    async say(text: string): Promise<void> {
      dictation.hear(text);
      await wait(1300);
      dictation.end('done');
      await wait();
    },
    /** The server has the user's message, and the agent works on it. */
    arrive(activeTurnId: string | null = 'turn'): void {
      // Null for the turn means that the agent is already through with it.
      const id = `message ${sent.length}`;
      const { text = '' } = { text: sent.at(-1) };
      chat.messages.push(message(id, { author: 'user', text }));
      chat.activeTurnId = activeTurnId;
      const arrived = { clientMessageId: `said ${sent.length}`, messageId: id, text };
      draw({
        conversation: { ...chat, messages: [...chat.messages] },
        outboxMessages: [{ ...arrived, state: 'sent' } as OutboxMessage],
      });
    },
    answer(id: string, text: string, isOver: boolean): void {
      // A longer version replaces the earlier one of the same id and moves to the end of the chat.
      // When it is over, the turn ends with it.
      chat.messages = chat.messages.filter((one) => one.id !== id);
      chat.messages.push(message(id, { text, status: isOver ? 'completed' : 'streaming' }));
      chat.activeTurnId = isOver ? null : 'turn';
      draw({ conversation: { ...chat } });
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  useSupertonicModel.setState({ phase: 'ready' });
});
// Closed while the clock is still fake, so that pending timers are cleared on the clock that set
// them.
afterEach(() => {
  closeChat();
  vi.useRealTimers();
});

test('speak, pause, hear the answer while it is written, speak again', async () => {
  const { live, dictation, sent, shown, arrive, answer } = openChat();
  live.start();
  dictation.hear('What is');
  await wait(1299);
  dictation.hear('What is new');
  // The second draft starts the pause again: 2598 milliseconds have passed since the first words,
  // but only 1299 since the last ones.
  await wait(1299);
  expect(shown()).toBe('listening||What is new|');
  await wait(1);
  // Words that come during "sending" still count. The caption shows them as heard, the sent text
  // is trimmed.
  dictation.hear(' What is new today? ');
  expect([sent, shown()]).toEqual([[], 'sending|| What is new today? |']);
  dictation.end('done');
  await wait();
  expect([sent, shown()]).toEqual([['What is new today?'], 'thinking||What is new today?|']);

  arrive();
  // "It is" has no end yet, so only the first sentence can be read.
  answer('first', 'The festival begins. It is', false);
  await wait();
  sayNext();
  expect(shown()).toBe('speaking||The festival begins.|');
  answer('first', 'The festival begins. It is sunny.', false);
  answer('second', 'Have fun!', true);
  await wait();
  // The microphone has not been started again while the agent speaks; that waits for the end of
  // the last part.
  expect(dictation.starts).toBe(1);
  expect(queue.map(({ text }) => text)).toEqual(['It is sunny. Have fun!']);
  sayNext();
  expect([dictation.starts, shown()]).toEqual([2, 'listening|||']);
});

test('an earlier message is read to its end, though the next one has begun', async () => {
  const { live, say, arrive, answer, draw } = openChat();
  live.start();
  await say('What is new?');
  arrive();
  answer('first', 'The festival', false);
  const said = message('message 1', { author: 'user' });
  const first = message('first', { text: 'The festival begins.' });
  const second = message('second', { text: 'Have fun!' });
  // One draw completes the first message and brings the second. If only the newest text were taken
  // over, the first would still read "The festival" and lose its end.
  draw({ conversation: { messages: [said, first, second], activeTurnId: null } });
  await wait();
  expect(queue.map(({ text }) => text)).toEqual(['The festival begins.', 'Have fun!']);
});

test.each(['failed', 'interrupted'] as const)(
  'a dictation that %s sends nothing until the user has gone on',
  async (end) => {
    const { live, dictation, sent, shown, say } = openChat();
    live.start();
    dictation.hear('Delete all');
    dictation.end(end);
    await wait(10_000);
    expect([sent, dictation.starts, shown()]).toEqual([[], 1, 'listening|muted|Delete all|']);
    // Second start of the dictation. The silent turn that follows ends as "done" and leads to the
    // third, yet "Delete all" alone is not sent.
    live.toggleMute();
    dictation.begin();
    await wait(10_000);
    dictation.end('done');
    await wait();
    expect([sent, dictation.starts, shown()]).toEqual([[], 3, 'listening||Delete all|']);
    // The new words are added to the text that was left over, with a space between.
    await say('drafts of last year');
    expect(sent).toEqual(['Delete all drafts of last year']);
  },
);

test('whose last words come too late says it again', async () => {
  const { live, dictation, sent, shown, say } = openChat();
  live.start();
  dictation.hear('Delete all');
  await wait(1300);
  // The pause was long enough, but only a dictation that ends as "done" may send.
  dictation.end('interrupted');
  await wait();
  expect([sent, dictation.starts, shown()]).toEqual([[], 2, 'listening||Delete all|notSent']);
  // Here the user repeats the sentence, so it replaces the old text: "Delete all" is not put in
  // front of it.
  await say('Delete all drafts');
  expect([sent, shown()]).toEqual([['Delete all drafts'], 'thinking||Delete all drafts|']);
});

test('what could not be sent stays in view, and is not sent again by itself', async () => {
  const { live, dictation, sent, shown, say, draw } = openChat();
  live.start();
  await say('Hello');
  draw({
    outboxMessages: [
      {
        clientMessageId: 'said 1',
        text: 'Hello',
        state: 'failed',
        messageId: null,
      } as OutboxMessage,
    ],
  });
  expect(shown()).toBe('listening||Hello|notSent');
  dictation.begin();
  // A voice without words is no new message, so neither the caption nor the error goes away.
  live.speaking();
  await wait(5000);
  dictation.end('done');
  await wait(5000);
  expect([sent, dictation.starts]).toEqual([['Hello'], 3]);
  expect(shown()).toBe('listening||Hello|notSent');
  // Null stands for a message that was not taken at all; its text stays in view as well.
  draw({ send: () => null });
  await say('Are you there?');
  expect(shown()).toBe('listening||Are you there?|notSent');
});

test('only what comes after the message is its answer', async () => {
  const { live, say, arrive, answer } = openChat();
  // Belongs to the same turn as the later answer, so the turn can't tell them apart. What counts
  // is the place before the user's message.
  answer('old', 'I am on it.', false);
  live.start();
  await say('And the receipt?');
  arrive();
  await wait();
  expect(queue).toEqual([]);
  answer('new', 'It is in the folder.', true);
  await wait();
  expect(queue.map(({ text }) => text)).toEqual(['It is in the folder.']);
});

test('after an answer to its question, the agent is heard in the same turn', async () => {
  const { live, say, arrive, answer, draw } = openChat();
  live.start();
  await say('Book the ferry');
  arrive();
  answer('question', 'How many seats?', false);
  live.interrupt();
  // The words went out as the answer to a question, so there is no outbox message to trace. Only
  // what follows the question is read.
  draw({ send: () => 'answer' });
  await say('Fourteen');
  answer('booked', 'They are booked.', true);
  await wait();
  expect(queue.map(({ text }) => text)).toEqual(['They are booked.']);
});

test('a turn that ends without an answer is given up after five seconds', async () => {
  const { live, say, arrive, shown } = openChat();
  live.start();
  await say('Thanks');
  arrive();
  // A minute of work uses up none of the five seconds, which begin once the turn is over.
  await wait(60_000);
  arrive(null);
  await wait(4999);
  expect(shown()).toBe('thinking||Thanks|');
  await wait(1);
  expect(shown()).toBe('listening|||');
});

test('a sentence is heard to its end, though the server has gone, and another one follows its return', async () => {
  const { live, dictation, sent, say, arrive, answer, draw, shown } = openChat();
  live.start();
  dictation.hear('What');
  draw({ online: false });
  expect(shown()).toBe('listening||What|');
  await say('What is new?');
  // The finished sentence is handed over even without a connection; only then does the
  // conversation show that it is offline.
  expect([sent, shown()]).toEqual([['What is new?'], 'offline|||offline']);
  draw({ online: true });
  await say('Are you there?');
  arrive();
  draw({ online: false });
  // An answer that comes in while offline is not read.
  answer('late', 'Much.', true);
  await wait();
  expect([queue, shown()]).toEqual([[], 'offline|||offline']);
});

test('who is not heard any more without the network goes on when it is back', async () => {
  const { live, dictation, sent, say, draw, shown } = openChat();
  live.start();
  dictation.hear('What');
  draw({ online: false });
  // The failed dictation sends nothing. "What" stays, and the words after the return are added to
  // it.
  dictation.end('failed');
  await wait(5000);
  expect([sent, shown()]).toEqual([[], 'offline||What|offline']);
  draw({ online: true });
  expect(shown()).toBe('listening||What|');
  await say('is new?');
  expect(sent).toEqual(['What is new?']);
});

test('interrupting silences the agent at once', async () => {
  const { live, dictation, say, arrive, answer, shown } = openChat();
  live.start();
  await say('Tell me a story');
  arrive();
  answer('story', 'Once there was a king. He had a dog. It', false);
  await wait();
  sayNext();
  live.interrupt();
  // One sentence was said, one was waiting and "It" was unfinished. Neither the waiting one nor
  // the new end may be heard.
  answer('story', 'Once there was a king. He had a dog. It ran.', true);
  await wait();
  expect([queue, dictation.starts, shown()]).toEqual([[], 2, 'listening|||']);
});

test('a microphone that another screen has leaves the conversation muted', async () => {
  const { live, dictation, shown } = openChat();
  dictation.isFree = false;
  live.start();
  expect(shown()).toBe('listening|muted||');
  dictation.isFree = true;
  live.toggleMute();
  dictation.hear('Hello');
  // Muting drops what was just heard: "Hello" leaves the caption and is not sent, however long the
  // pause.
  live.toggleMute();
  await wait(5000);
  expect([dictation.phase, shown()]).toEqual(['idle', 'listening|muted||']);
});

// Ending gives up words only while the user is still speaking. After the pause they count as
// meant, so they are kept for the composer.
test.each([
  ['when the user leaves', 'listening', (live: Live) => live.leave(), ['Water the']],
  ['behind the app’s lock', 'listening', () => appAccess.set('closed'), ['Water the']],
  ['unless the user gives it up', 'listening', (live: Live) => live.end(), []],
  ['once the user was done', 'sending', (live: Live) => live.end(), ['Water the']],
])('what was not sent is kept %s', async (_, phase, leave, keeps) => {
  const { live, dictation, sent, kept, draw } = openChat();
  // Without a closing time the conversation is shut as soon as it is left, and can be checked at
  // once.
  draw({ closingMs: 0 });
  live.start();
  dictation.hear('Water the');
  if (phase === 'sending') await wait(1300);
  expect(live.state.getState().phase).toBe(phase);
  leave(live);
  expect([live.state.getState().open, dictation.phase]).toEqual([false, 'idle']);
  // The access is shared by all tests and has to be opened again. The conversation is gone by
  // then, and its closing must not keep the text twice.
  live.dispose();
  appAccess.set('open');
  expect([sent, kept]).toEqual([[], keeps]);
});

test('an agent and a recording are not heard at once', async () => {
  const { change, ...playback } = createPlayback();
  const play = () => change({ playing: true });
  const pause = () => change({ playing: false });
  const recording = { ...playback, play, pause, seek() {}, setSpeed() {}, release() {} };
  const { live, dictation, say, arrive, answer, shown } = openChat();
  live.start();
  await say('Tell me a story');
  arrive();
  playAlone(recording);
  answer('story', 'Once there was a king. He had a dog. It', false);
  await wait();
  // A sentence that merely waits leaves the recording alone; it is paused when the voice begins.
  expect(recording.current().playing).toBe(true);
  sayNext();
  expect([recording.current().playing, shown()]).toEqual([
    false,
    'speaking||Once there was a king.|',
  ]);
  // Now the recording takes over: the rest of the story is dropped, and the conversation stays
  // muted, so the microphone is not started into its sound.
  playAlone(recording);
  answer('story', 'Once there was a king. He had a dog. It ran.', true);
  await wait();
  expect([queue, dictation.starts, shown()]).toEqual([[], 1, 'listening|muted||']);
  expect(recording.current().playing).toBe(true);
});

test('it closes a moment after its end, and lets the microphone go', async () => {
  const { live, dictation, sent } = openChat();
  live.start();
  dictation.hear('Bye');
  live.end();
  await wait(399);
  // The closing takes the 400 milliseconds of `closingMs`, and the microphone counts as in use
  // until they are over.
  expect([live.state.getState().exit, isMicrophoneInUse()]).toEqual(['cancel', true]);
  await wait(1);
  expect([live.state.getState().open, isMicrophoneInUse(), sent]).toEqual([false, false, []]);
});
