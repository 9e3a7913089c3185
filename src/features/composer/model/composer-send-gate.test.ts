/*
 * Plays short sequences of input events against a fresh gate and compares each answer with the
 * expected one. The order within a row matters, because the gate remembers focus, a pending blur
 * and whether the text has been sent.
 */
import { expect, test } from 'vitest';
import { type ComposerSendGate, createComposerSendGate } from './composer-send-gate';

type Step = keyof ComposerSendGate;

// Each step names a method and the answer it must give. Steps without an answer expect undefined,
// which is what methods that only change the state return.
test.each<[string, [Step, unknown?][]]>([
  [
    'two presses while the input has the keyboard send once, at the end of editing',
    [['focus'], ['request', 'blur'], ['request', 'none'], ['commit', true], ['request', 'none']],
  ],
  [
    'without the keyboard a press sends at once, and again only after an edit',
    [['request', 'send'], ['request', 'none'], ['edit'], ['request', 'send']],
  ],
  ['leaving the input sends nothing', [['focus'], ['commit', false], ['request', 'send']]],
  [
    'the last word that a keyboard hands over does not allow a second send',
    [['focus'], ['request', 'blur'], ['edit'], ['commit', true], ['request', 'none']],
  ],
  [
    'a composer that gets disabled meanwhile sends nothing',
    [['focus'], ['request', 'blur'], ['cancel'], ['commit', false]],
  ],
  ['a refused text may go out again', [['request', 'send'], ['allowRetry'], ['request', 'send']]],
  ['a return key sends once', [['focus'], ['submit', true], ['submit', false], ['commit', false]]],
])('%s', (_, steps) => {
  const gate = createComposerSendGate();
  expect(steps.map(([step]) => gate[step]())).toEqual(steps.map(([, answer]) => answer));
});
