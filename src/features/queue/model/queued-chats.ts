import { createContext, use, useEffect, useId, useMemo } from 'react';
import { createStore, useStore } from 'zustand';
import type { QueueSteps } from './queue-steps';
import type { ChatQueue, PendingQueueItem } from './queue-types';

/** What a chat shows of its queue: pages above the chat need it too. */
type QueuedChat = { chatId: string; queue: ChatQueue; pending: PendingQueueItem | null };

type State = {
  /** By screen, the latest last: the way from chat to chat can lead to the same one again. */
  chats: ReadonlyMap<string, QueuedChat>;
  /** Replies of other agents that the user no longer wants to see among those awaited. */
  hiddenReplyIds: ReadonlySet<string>;
};

export function createQueuedChats() {
  const store = createStore<State>(() => ({ chats: new Map(), hiddenReplyIds: new Set() }));
  const steps = new Map<string, QueueSteps>();
  /** The chats whose queue is on the screen, once for each page. */
  const shown: string[] = [];
  return {
    store,
    /** The same ones for all screens of a chat: a change may outlast the screen that has begun it. */
    stepsOf(chatId: string, create: () => QueueSteps): QueueSteps {
      const known = steps.get(chatId) ?? create();
      steps.set(chatId, known);
      return known;
    },
    isShown: (chatId: string) => shown.includes(chatId),
    show(chatId: string): () => void {
      shown.push(chatId);
      return () => {
        shown.splice(shown.indexOf(chatId), 1);
        // What the user has read there is old when they come back.
        if (!shown.includes(chatId)) steps.get(chatId)?.clearError();
      };
    },
    publish(screenId: string, chat?: QueuedChat): void {
      const { chats } = store.getState();
      const known = chats.get(screenId);
      if (known?.queue === chat?.queue && known?.pending === chat?.pending) return;
      const changed = new Map(chats);
      if (chat) changed.set(screenId, chat);
      else changed.delete(screenId);
      store.setState({ chats: changed });
    },
    hideReplies(ids: readonly string[]): void {
      store.setState(({ hiddenReplyIds }) => ({
        hiddenReplyIds: new Set([...hiddenReplyIds, ...ids]),
      }));
    },
  };
}

export const QueuedChatsContext = createContext<ReturnType<typeof createQueuedChats> | null>(null);

export function useQueuedChats() {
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
  const screenId = useId();
  useEffect(() => {
    publish(screenId, queue && { chatId, queue, pending });
  }, [publish, screenId, chatId, queue, pending]);
  useEffect(() => () => publish(screenId), [publish, screenId]);
}

/** For the pages that open above the chat. */
export function useQueuedChat(chatId = ''): {
  queue: ChatQueue | null;
  pending: PendingQueueItem | null;
} {
  const { store, show } = useQueuedChats();
  useEffect(() => show(chatId), [show, chatId]);
  const chat = useStore(store, ({ chats }) =>
    [...chats.values()].findLast((one) => one.chatId === chatId),
  );
  return useMemo(() => ({ queue: chat?.queue ?? null, pending: chat?.pending ?? null }), [chat]);
}

export function useHiddenReplies(): {
  hiddenReplyIds: ReadonlySet<string>;
  hideReplies(ids: readonly string[]): void;
} {
  const { store, hideReplies } = useQueuedChats();
  return { hiddenReplyIds: useStore(store, (state) => state.hiddenReplyIds), hideReplies };
}
