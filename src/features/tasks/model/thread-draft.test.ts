import { expect, test } from 'vitest';
import { createThreadDraft } from './thread-draft';

const message = (text: string) => ({ text, files: [], timesSaid: 0 });
let count = 0;
function open(thread = `thread ${++count}`) {
  const draft = createThreadDraft(thread);
  const write = (text: string) => draft.store.setState({ text });
  return { ...draft, write, text: () => draft.store.getState().text, thread };
}

test('texts that could not be sent come back one by one, and never over what is being written', () => {
  const { giveBack, showNext, take, text, write } = open();
  write('C');
  giveBack(message('A'));
  giveBack(message('B'));
  expect(text()).toBe('C');
  showNext();
  expect(text()).toBe('A');
  expect(take()?.text).toBe('A');
  showNext();
  expect(text()).toBe('B');
  take();
  expect(showNext()).toBeUndefined();
});

test('a text that has arrived after all leaves the composer, unless the user has changed it', () => {
  const { giveBack, settle, showNext, take, text, write } = open();
  giveBack(message('A'));
  giveBack(message('B'));
  expect(settle(({ text }) => text === 'A')).toHaveLength(1);
  expect(text()).toBe('');
  showNext();
  write('B and more');
  settle(() => true);
  expect([text(), take()]).toEqual(['B and more', undefined]);
});

test('whoever comes back to a thread finds there what was not sent, and nothing else', () => {
  const { giveBack, thread, write } = open();
  const later = open(thread);
  write('Just typed');
  giveBack(message('A'));
  expect([later.showNext()?.text, open().showNext()]).toEqual(['A', undefined]);
  later.take();
  expect(open(thread).showNext()).toBeUndefined();
});
