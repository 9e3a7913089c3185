/*
 * Runs createRemoteTyping against a pretend page that applies the keys it is sent to a string,
 * which the tests then compare. Each call of changed passes the whole text of the field, not just
 * the new letter, so the order of calls matters.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { createRemoteTyping } from './remote-typing';

/** A page with one field, and a keyboard that types into it. */
function typing() {
  const page = { text: '', isThere: true, emptied: 0 };
  const press = (input: LiveViewInput) => {
    if (input.type !== 'key') return;
    if (input.action === 'char') page.text += input.text;
    if (input.action === 'down' && input.key === 'Backspace') page.text = page.text.slice(0, -1);
  };
  const keyboard = createRemoteTyping({
    send(inputs) {
      if (page.isThere) inputs.forEach(press);
      return page.isThere;
    },
    emptyField() {
      page.emptied += 1;
      // Emptying the field counts as a change too, so this calls back into changed while the field
      // is being forgotten. What is held is already empty by then, and nothing is sent.
      keyboard.changed('');
    },
  });
  return { page, keyboard };
}

test('the page holds what the keyboard has made of it', () => {
  const { page, keyboard } = typing();
  for (const text of ['t', 'te', 'teh', 'the ', 'the か', 'the かん', 'the 漢'])
    keyboard.changed(text);
  expect(page.text).toBe('the 漢');
});

test('Backspace deletes in the page once the field is empty', () => {
  const { page, keyboard } = typing();
  page.text = 'old';
  keyboard.keyPressed('Backspace');
  expect(page.text).toBe('ol');
  keyboard.changed('a');
  keyboard.keyPressed('Backspace');
  expect(page.text).toBe('ola');
});

test('a full field is emptied, and nothing is typed twice', () => {
  const { page, keyboard } = typing();
  const long = 'x'.repeat(257);
  keyboard.changed(long);
  expect(page.emptied).toBe(1);
  // This one was on its way when the field was emptied.
  keyboard.changed(`${long}y`);
  // Does not begin with the full text, so it is compared with the emptied field and typed whole.
  keyboard.changed('z');
  expect(page.text).toBe(`${long}yz`);
});

test('the same long text can be put in twice', () => {
  const { page, keyboard } = typing();
  const long = 'x'.repeat(300);
  keyboard.changed(long);
  // Equal to the full text, not longer, so it counts as new input.
  keyboard.changed(long);
  expect(page.text).toBe(long + long);
});

test('a keyboard that tells of Backspace after the change deletes no second letter', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { page, keyboard } = typing();
  page.text = 'old';
  keyboard.changed('か');
  keyboard.changed('');
  // The clock stands still, so this falls within 10 ms of the change that emptied the field and is
  // ignored.
  keyboard.keyPressed('Backspace');
  expect(page.text).toBe('old');
  vi.advanceTimersByTime(50);
  keyboard.keyPressed('Backspace');
  expect(page.text).toBe('ol');
});

test('what was typed while nobody took it neither comes late nor is corrected', () => {
  const { page, keyboard } = typing();
  page.text = 'kept';
  page.isThere = false;
  keyboard.changed('teh');
  page.isThere = true;
  // The refused 'teh' was forgotten, so no Backspaces are sent for it.
  keyboard.changed('a');
  expect(page.text).toBe('kepta');
});
