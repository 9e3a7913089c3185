/*
 * Runs the rules of the voice mode without React, over a fake dictation whose words and ends the
 * tests decide. Fake timers drive the closing delay. Many cases turn on what happens between
 * `stop` and the moment the recogniser has really finished, because late words may still arrive
 * then.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DictationControl } from './dictation-types';
import { createVoiceMode, type VoiceModeInputs } from './voice-mode';

/** The mode over a dictation that hears what a test tells it. */
function openMode(changes: Partial<VoiceModeInputs> = {}) {
  const mode = createVoiceMode();
  const sent: string[] = [];
  const kept: string[] = [];
  const bases: string[] = [];
  // Does nothing until `finish` puts the resolver of its promise here, so a test decides when the
  // turn is over.
  let endTurn = () => {};
  const dictation: DictationControl = {
    available: true,
    phase: 'listening',
    outcome: null,
    start(base) {
      bases.push(base);
      return true;
    },
    finish: () =>
      new Promise((resolve) => {
        endTurn = resolve;
      }),
    // Gives back the text that the last turn began with. The mode ignores it, since `exit` is
    // already set by then.
    cancel: () => mode.heard(bases.at(-1) ?? ''),
  };
  const inputs: VoiceModeInputs = {
    dictation,
    enabled: true,
    sendable: true,
    onSend: (text) => sent.push(text),
    keep: (text) => kept.push(text),
    closingMs: 490,
    ...changes,
  };
  // `open` reads the inputs, so they have to be there first.
  mode.follow(inputs);
  mode.open();
  return {
    mode,
    sent,
    kept,
    bases,
    inputs,
    endTurn: async () => {
      endTurn();
      // Advancing by 0 ms lets the promise callbacks that wait for the turn run.
      await vi.advanceTimersByTimeAsync(0);
    },
    state: () => {
      const { stage, exit, transcript } = mode.state.getState();
      return `${stage} ${exit} "${transcript}"`;
    },
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

test('speak, stop, speak on, and send what comes last too', async () => {
  const { mode, sent, bases, endTurn, state } = openMode();
  mode.heard('Buy milk');
  mode.stop();
  // Called while the first turn is still finishing. The corrected "Buy milk." arrives during that
  // wait and so becomes the base of the second turn.
  const resumed = mode.resume();
  mode.heard('Buy milk.');
  await endTurn();
  await resumed;
  expect([state(), bases]).toEqual(['listening null "Buy milk."', ['', 'Buy milk.']]);

  mode.heard('Buy milk. And');
  mode.stop();
  // Waits for the turn as well, so "And eggs. " is still included. The sent text is trimmed, while
  // the transcript keeps its last space.
  void mode.send();
  expect(sent).toEqual([]);
  mode.heard('Buy milk. And eggs. ');
  await endTurn();
  expect(sent).toEqual(['Buy milk. And eggs.']);
  expect(state()).toBe('review send "Buy milk. And eggs. "');
  // Changes nothing, as the mode is already closing with "send". After the 490 ms of `closingMs`
  // it is reset.
  mode.cancel();
  await vi.advanceTimersByTimeAsync(490);
  expect([state(), sent.length]).toEqual(['closed null ""', 1]);
});

test('nothing is sent while the server is away', async () => {
  const { mode, sent, endTurn, state } = openMode({ sendable: false });
  mode.heard('Hello');
  mode.stop();
  void mode.send();
  await endTurn();
  expect([state(), sent]).toEqual(['review null "Hello"', []]);
});

test('it closes when nothing was said, and at once where motion is reduced', async () => {
  const stopped = openMode({ closingMs: 0 });
  stopped.mode.stop();
  expect(stopped.state()).toBe('review null ""');
  await stopped.endTurn();
  expect(stopped.state()).toBe('closed null ""');

  // With a delay of 490 ms the stage stays "listening" until the timer fires, and `exit` alone
  // shows that it closes.
  const ended = openMode();
  ended.mode.dictationEnded();
  expect(ended.state()).toBe('listening cancel ""');
});

test('a dictation that ends by itself leaves its words to be read', () => {
  const { mode, state } = openMode();
  mode.heard('Hello');
  mode.dictationEnded();
  expect(state()).toBe('review null "Hello"');
});

// Callbacks on the finished turn run in the order they were added. `send` waits before `dispose`
// does, so `exit` is set by the time `dispose` looks, and the text isn't kept a second time.
// `resume` finds `enabled` false after its wait, so the bases stay at the one first turn.
test.each([
  ['who wanted to speak on is not listened to, but kept', 'resume', { sent: [], kept: ['Hello'] }],
  ['what was to be sent still goes', 'send', { sent: ['Hello'], kept: [] }],
  ['what was cancelled is gone', 'cancel', { sent: [], kept: [] }],
] as const)('when the screen goes, %s', async (_, wish, { sent: goes, kept: stays }) => {
  const { mode, bases, sent, kept, endTurn } = openMode();
  mode.heard('Hello');
  mode.stop();
  void mode[wish]();
  mode.dispose();
  await endTurn();
  expect([bases, sent, kept]).toEqual([[''], goes, stays]);
});

test('it stays closed while another screen dictates', () => {
  const { inputs } = openMode();
  // `open` returns when `start` gives false, before it touches the state.
  const { state } = openMode({ dictation: { ...inputs.dictation, start: () => false } });
  expect(state()).toBe('closed null ""');
});
