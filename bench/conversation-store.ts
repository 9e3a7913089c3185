/*
 * Measures changes to a store that holds a chat of 10,000 long messages, each beside the parsing
 * of one page of 50. The store is filled before the timed calls begin. The last measure is about
 * rows instead: it runs the worker for them through the interpreter helper and puts the times it
 * gets back into one line.
 */
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import { samplePage } from '#/contracts/conversation/testing/sample-events';
import { MobileConversationStore } from '#/features/workspace/model/conversations/conversation-store';
import { longMessage } from './conversation-page';
import { interpreted } from './interpreted';
import { comparedWith, type Measure } from './measure';

const MESSAGES = 10_000;
const PAGE_LIMIT = 50;
const REFERENCE = 'JSON.parse of 50 long messages';

const { agentId } = samplePage;
const messages = Array.from({ length: MESSAGES }, (_, index) => longMessage(index));
const pageText = JSON.stringify({ ...samplePage, messages: messages.slice(-PAGE_LIMIT) });
/**
 * Parses anew with each call, so the store gets equal messages that are different objects.
 */
const readPage = (): ConversationPage => JSON.parse(pageText);

/** An open chat that somebody has scrolled up to its beginning. */
function openLongChat(): MobileConversationStore {
  const store = new MobileConversationStore(() => () => {});
  store.subscribe(agentId, () => {});
  store.applyPage(readPage());
  // The newest 50 came with the first page. The other 9,950 follow as a single older page, under
  // the cursor that the sample page gives for what lies before it.
  const older = messages.slice(0, -PAGE_LIMIT);
  store.applyPage({ ...readPage(), messages: older }, samplePage.pageInfo.olderCursor);
  return store;
}

/** In milliseconds: all rows at first, then what each change costs. */
export type RowTimes = Record<'first' | 'news' | 'word' | 'reaction' | 'older', number>;

async function rowTimes(): Promise<string> {
  const times = await interpreted<RowTimes>('chat-rows-worker.ts');
  const { first, news, word, reaction, older } = times;
  const changes = {
    'a new message': news,
    'a word': word,
    'a reaction': reaction,
    'a page': older,
  };
  // A time of 1.26 for a word becomes "1.3 for a word".
  const costs = Object.entries(changes).map(([name, ms]) => `${ms.toFixed(1)} for ${name}`);
  return `${first.toFixed(0)} ms at first, then ${costs.join(', ')}`;
}

export const conversationStoreMeasures: Measure[] = [
  {
    name: 'Chat of 10,000 messages: merge a page without news',
    run() {
      const store = openLongChat();
      // Holds the same 50 messages that the store has as its newest, so merging it again and again
      // brings nothing new.
      const page = readPage();
      return comparedWith(REFERENCE, readPage, () => store.applyPage(page));
    },
  },
  {
    name: 'Chat of 10,000 messages: a frame of streamed text',
    run() {
      const store = openLongChat();
      const turn = { agentId, threadId: samplePage.threadId ?? '', turnId: 'turn-1' };
      let { revision } = samplePage;
      return comparedWith(REFERENCE, readPage, () => {
        // Rises with each call from the page's own revision, so that no piece repeats an earlier
        // number.
        revision += 1;
        const createdAt = '2026-03-01T08:00:00.000Z';
        store.enqueue({ ...turn, messageId: 'news', delta: 'word ', createdAt, revision });
        // Is part of the timed call, so that work which was only queued counts as well.
        store.flush();
      });
    },
  },
  { name: 'Interpreted app: the rows of 10,000 messages', run: rowTimes },
];
