import { expect, test } from 'vitest';
import { createThreadDraft } from './thread-draft';
import { threadMessages } from './thread-outbox';

let count = 0;
function open(thread = `thread ${++count}`) {
  const draft = createThreadDraft(threadMessages('', '', '', '', thread));
  const text = () => draft.store.getState().text;
  const write = (words: string) => draft.store.setState({ text: words });
  const send = (words: string, ...files: string[]) => {
    const sent = files.map((sha256) => ({
      sha256,
      id: '',
      name: '',
      mimeType: '',
      size: 1,
      uri: '',
    }));
    return draft.begin({ text: words, files: sent, timesSaid: 0 }, `message ${++count}`);
  };
  const fail = (...words: string[]) => words.map((each) => send(each)).forEach(draft.giveBack);
  return { ...draft, thread, text, write, send, fail };
}

test('texts that could not be sent come back one by one, and never over what is being written', () => {
  const { giveBack, send, showNext, text, write } = open();
  const [a, b] = [send('A'), send('B')];
  write('C');
  giveBack(a);
  giveBack(b);
  const seen = [text()];
  while (showNext()) seen.push(text());
  expect(seen).toEqual(['C', 'A', 'B']);
});

test('a message that is sent again is the same one to its server, unless it says something else', () => {
  const { fail, giveBack, send } = open();
  const idOf = (...content: [string, ...string[]]) => {
    const message = send(...content);
    giveBack(message);
    return message.clientMessageId;
  };
  fail('Go');
  const first = idOf('Go');
  const withFile = idOf('Go', 'abc');
  expect([idOf(' Go ', 'abc'), idOf('Go', 'def') === withFile]).toEqual([withFile, false]);
  expect(idOf('Go')).not.toBe(first);
});

test('the same words sent twice on purpose are two messages, also when both fail', () => {
  const { fail, send, showNext } = open();
  const ids = ['Go', 'Go'].map((words) => send(words).clientMessageId);
  expect(new Set(ids).size).toBe(2);
  fail('Stop', 'Stop');
  const again = [send('Stop').clientMessageId];
  showNext();
  again.push(send('Stop').clientMessageId);
  expect(new Set(again).size).toBe(2);
  expect(showNext()).toBeUndefined();
});

test('a text that has arrived after all leaves the composer, unless the user has changed it', () => {
  const { fail, settle, showNext, text, write } = open();
  fail('A', 'B');
  expect(settle(({ text }) => text === 'A')).toHaveLength(1);
  expect(text()).toBe('');
  showNext();
  write('B and more');
  settle(() => true);
  expect([text(), showNext()]).toEqual(['B and more', undefined]);
});

test('where the same was said twice and one has arrived, the other one is still missing', () => {
  const { end, fail, giveBack, send, settle } = open();
  const isThere = ({ timesSaid }: { timesSaid: number }) => 1 > timesSaid;
  const [first, second] = [send('Go'), send('Go')];
  end(second);
  giveBack(first);
  expect(settle(isThere)).toHaveLength(0);
  fail('Stop', 'Stop');
  expect(settle(isThere)).toHaveLength(1);
});

test('whoever comes back to a thread finds there what was not sent, and nothing else', () => {
  const { giveBack, send, thread, write } = open();
  const later = open(thread);
  const sent = send('A');
  write('Just typed');
  expect(later.showNext()).toBeUndefined();
  giveBack(sent);
  expect([later.showNext()?.text, open().showNext()]).toEqual(['A', undefined]);
});
