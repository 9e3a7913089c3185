import { expect, test } from 'vitest';
import { createThreadDraft } from './thread-draft';

const message = (text: string) => ({ text, files: [], timesSaid: 0 });
let count = 0;
function open(thread = `thread ${++count}`) {
  const draft = createThreadDraft(thread);
  return { ...draft, text: () => draft.store.getState().text, thread };
}

test('texts that could not be sent come back one by one, and never over what is being written', () => {
  const { giveBack, setText, text } = open();
  setText('C');
  giveBack(message('A'));
  giveBack(message('B'));
  const seen = [text()];
  for (const typed of ['', 'A!', '', '']) {
    setText(typed);
    seen.push(text());
  }
  expect(seen).toEqual(['C', 'A', 'A!', 'B', '']);
});

test('a text that has arrived after all leaves the composer, unless the user has changed it', () => {
  const { giveBack, settle, setText, text } = open();
  giveBack(message('A'));
  giveBack(message('B'));
  expect(settle(({ text }) => text === 'A')).toHaveLength(1);
  expect(text()).toBe('B');
  setText('B and more');
  settle(() => true);
  expect(text()).toBe('B and more');
  setText('');
  expect(text()).toBe('');
});

test('whoever comes back to a thread finds there what was not sent, and nothing else', () => {
  const { giveBack, setText, thread } = open();
  setText('Just typed');
  giveBack(message('A'));
  const later = open(thread);
  expect([later.text(), open().text()]).toEqual(['A', '']);
  later.setText('');
  expect(open(thread).text()).toBe('');
});
