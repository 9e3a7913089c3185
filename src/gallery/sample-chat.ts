/*
 * Builds a conversation in the workspace's own store and plays the host that changes it: messages
 * added, an answer streamed, one lengthened, older ones fetched. Changes go into the store as
 * pages or deltas with a revision, and subscribers read them from there. useSampleChat keeps one
 * chat for a mounted component, and useSampleWindow lets a component follow it.
 */
import { useState, useSyncExternalStore } from 'react';
import { nextFrame, untilNextFrame } from '#/base/next-frame';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { MobileConversationStore } from '#/features/workspace/model/conversations/conversation-store';
import { SAMPLE_AGENT_ID, sampleMessages, samplePage } from './chat-history';

const PAGE = 50;
const OLDER_MS = 800;

/** A conversation as the workspace keeps it, with what a host would tell of it. */
function createSampleChat(count: number) {
  const store = new MobileConversationStore(nextFrame);
  const latest = () => store.get(SAMPLE_AGENT_ID)?.messages ?? [];
  // Messages added later have ids such as new-1 and are left out, so they do not shift the offset
  // at which the next older page starts.
  const loadedSamples = () => latest().filter(({ id }) => id.startsWith('m')).length;
  let revision = 1;
  let added = 0;
  store.applyPage(samplePage(sampleMessages(Math.min(count, PAGE)), revision));
  // Somebody has opened the chat, and loaded that many messages.
  const leave = store.subscribe(SAMPLE_AGENT_ID, () => {});
  if (count > PAGE) {
    // With a count of 120, the first page holds 50 messages and this one the other 70, placed by
    // the id of the first message loaded.
    const older = sampleMessages(count - PAGE, PAGE);
    store.applyPage(samplePage(older, revision), latest()[0]?.id);
  }

  /** Puts messages at the end, or in the place of those with the same ids. */
  const tell = (...messages: ConversationMessage[]) => {
    revision += 1;
    const ids = new Set(messages.map(({ id }) => id));
    // Replaced messages are dropped here and come back at the end of the page, so a caller that
    // changes one further up must also pass those that follow it, as lengthen does.
    const page = latest()
      .slice(-PAGE)
      .filter(({ id }) => !ids.has(id));
    store.applyPage(samplePage([...page, ...messages], revision));
  };
  const newMessage = (members: Partial<ConversationMessage>): ConversationMessage => {
    added += 1;
    const createdAt = new Date().toISOString();
    const base = { id: `new-${added}`, text: '', createdAt, status: 'completed' } as const;
    return { ...base, author: 'assistant', turnId: `new-turn-${added}`, ...members };
  };

  return {
    store,
    leave,
    /** Asks, and gets the answer word by word: one with each frame. */
    async stream(text: string): Promise<void> {
      // added has not been raised yet, so this is the turn that the question would get by itself;
      // passing it on keeps question, commentary and answer in one turn.
      const turnId = `new-turn-${added + 1}`;
      tell(
        newMessage({ author: 'user', text: 'Tell me more', turnId }),
        newMessage({ itemType: 'commentary', text: 'Looking through my notes', turnId }),
      );
      const answer = newMessage({ turnId, status: 'streaming' });
      // Splits after each whitespace character and keeps it: "Two were paid" gives "Two ", "were "
      // and "paid", which join up to the same text again.
      for (const delta of text.split(/(?<=\s)/)) {
        revision += 1;
        const { id: messageId, createdAt } = answer;
        const agentId = SAMPLE_AGENT_ID;
        store.enqueue({
          agentId,
          threadId: 'thread',
          turnId,
          messageId,
          createdAt,
          revision,
          delta,
        });
        await untilNextFrame();
      }
      tell({ ...answer, text, status: 'completed' });
    },
    add(text: string): void {
      tell(newMessage({ text }));
    },
    /** A message a little above the end gets longer, as one does whose pictures have come. */
    lengthen(text: string): void {
      const messages = latest().slice(-3);
      const [message] = messages;
      if (message) tell({ ...message, text: message.text + text }, ...messages.slice(1));
    },
    loadOlder(): Promise<void> {
      const fetchOlder = async () => {
        await new Promise((resolve) => setTimeout(resolve, OLDER_MS));
        return samplePage(sampleMessages(PAGE, loadedSamples()), revision);
      };
      return store.loadOlder(SAMPLE_AGENT_ID, fetchOlder, () => true);
    },
  };
}

export type SampleChat = ReturnType<typeof createSampleChat>;

export function useSampleChat(count: number): SampleChat {
  const [chat] = useState(() => createSampleChat(count));
  return chat;
}

export function useSampleWindow({ store }: SampleChat) {
  // bind makes a new function with each call. Kept in state it stays the same, so
  // useSyncExternalStore does not subscribe anew on each render; it also stays with the first
  // store given.
  const [subscribe] = useState(() => store.subscribe.bind(store, SAMPLE_AGENT_ID));
  return useSyncExternalStore(subscribe, () => store.get(SAMPLE_AGENT_ID));
}
