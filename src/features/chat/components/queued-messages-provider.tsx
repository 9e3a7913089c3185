import { createContext, type PropsWithChildren, use, useEffect, useMemo, useState } from 'react';
import { createStore, useStore } from 'zustand';
import type { ChatQueue, PendingQueueItem } from '../model/composer-types';

/** What a chat shows of its queue: pages above the chat need it too. */
type QueuedChat = { queue: ChatQueue; pending: PendingQueueItem | null };

type State = {
  /** By chat, as its queue names it. */
  chats: ReadonlyMap<string, QueuedChat>;
  /** Replies of other agents that the user no longer wants to see among those awaited. */
  hiddenReplyIds: ReadonlySet<string>;
};

function createQueuedChats() {
  const store = createStore<State>(() => ({ chats: new Map(), hiddenReplyIds: new Set() }));
  return {
    store,
    publish(chatId: string, chat?: QueuedChat): void {
      const { chats } = store.getState();
      const known = chats.get(chatId);
      if (known?.queue === chat?.queue && known?.pending === chat?.pending) return;
      const changed = new Map(chats);
      if (chat) changed.set(chatId, chat);
      else changed.delete(chatId);
      store.setState({ chats: changed });
    },
    hideReplies(ids: readonly string[]): void {
      store.setState(({ hiddenReplyIds }) => ({
        hiddenReplyIds: new Set([...hiddenReplyIds, ...ids]),
      }));
    },
  };
}

const QueuedChatsContext = createContext<ReturnType<typeof createQueuedChats> | null>(null);

/** Lasts as long as the account is signed in: a new one begins with nothing. */
export function QueuedMessagesProvider({ children }: PropsWithChildren) {
  const [queuedChats] = useState(createQueuedChats);
  return <QueuedChatsContext value={queuedChats}>{children}</QueuedChatsContext>;
}

function useQueuedChats() {
  const queuedChats = use(QueuedChatsContext);
  if (queuedChats === null) throw new Error('QueuedMessagesProvider is missing.');
  return queuedChats;
}

/** For the chat's own screen. Without a queue, there is nothing to read. */
export function usePublishedQueuedChat(
  chatId: string,
  queue: ChatQueue | undefined,
  pending: PendingQueueItem | null,
): void {
  const { publish } = useQueuedChats();
  useEffect(() => {
    publish(chatId, queue && { queue, pending });
  }, [publish, chatId, queue, pending]);
  useEffect(() => () => publish(chatId), [publish, chatId]);
}

/** For the pages that open above the chat. */
export function useQueuedChat(chatId = ''): {
  queue: ChatQueue | null;
  pending: PendingQueueItem | null;
} {
  const chat = useStore(useQueuedChats().store, ({ chats }) => chats.get(chatId));
  return useMemo(() => ({ queue: chat?.queue ?? null, pending: chat?.pending ?? null }), [chat]);
}

export function useHiddenReplies(): {
  hiddenReplyIds: ReadonlySet<string>;
  hideReplies(ids: readonly string[]): void;
} {
  const { store, hideReplies } = useQueuedChats();
  return { hiddenReplyIds: useStore(store, (state) => state.hiddenReplyIds), hideReplies };
}
