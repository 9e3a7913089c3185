import { createContext, use, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import type { QuestionPromptController } from '#/features/requests/model/request-types';
import { MESSAGE_GAPS } from '#/ui/tokens';
import type {
  ChatRowShared,
  ChatUploadProgress,
  MessageAliases,
  MessageRowProps,
  OutboxRowStatus,
  TurnSummaries,
} from './chat-types';
import { indexChatMessages, type MessagesById, type ShownRows, showRows } from './shown-rows';

/** What a list tells its rows, besides the rows themselves. */
type AboutRows = {
  shared: ChatRowShared;
  activeTurnId?: string | null;
  /** Of the question that can be answered now. */
  promptController?: QuestionPromptController;
  upload?: ChatUploadProgress;
  outboxStatuses?: ReadonlyMap<string, OutboxRowStatus>;
  selectingMessageId?: string | null;
  turnSummaries?: TurnSummaries;
  openTurn?: (turnId: string) => void;
};

/** Each row takes from it what concerns itself, and is drawn again for nothing else. */
export type ChatRowContext = AboutRows & {
  shown: ShownRows;
  references: ShownRows;
  messagesById: MessagesById;
};

export type ChatRowSource = AboutRows & {
  messages: readonly ChatRowItem[];
  messageAliases: MessageAliases;
  referenceMessages: readonly ChatRowItem[];
};

export function chatRowContext(source: ChatRowSource, before?: ChatRowContext): ChatRowContext {
  const { messages, messageAliases, referenceMessages, ...about } = source;
  const summaries = about.openTurn && about.turnSummaries;
  const shown = showRows(messages, summaries, before?.shown);
  const references = showRows(referenceMessages, undefined, before?.references);
  const messagesById = indexChatMessages(shown, messageAliases, references);
  return { ...about, shown, references, messagesById };
}

type ChatRowProps = MessageRowProps & {
  /** The space between this row and the next. */
  gap: number;
};

function authorOf(row: ChatRowItem): string {
  if (row.kind !== 'message') return row.id;
  return `${row.author}:${row.speaker?.id ?? row.sender?.id ?? ''}`;
}

function gapBelow(place: number, { rows, summaries }: ShownRows): number {
  const [row, next] = rows.slice(place, place + 2);
  if (!row || !next) return 0;
  // Above an answer, the steps of its turn begin something new.
  const goesOn = authorOf(row) === authorOf(next) && !summaries?.has(next.id);
  return goesOn ? MESSAGE_GAPS.sameAuthor : MESSAGE_GAPS.newAuthor;
}

/** Null for a row that has gone. */
export function chatRowProps(context: ChatRowContext, id: string): ChatRowProps | null {
  const { shown, messagesById, activeTurnId, promptController, upload } = context;
  const place = shown.places.get(id) ?? -1;
  const message = shown.rows[place];
  if (!message) return null;
  const repliesTo = message.kind === 'message' ? message.replyToMessageId : null;
  return {
    message,
    source: repliesTo ? messagesById(repliesTo) : undefined,
    questionForm: promptController?.messageId === id ? promptController : undefined,
    isPastQuestion:
      message.kind === 'question' && (!activeTurnId || message.turnId !== activeTurnId),
    upload: upload?.messageId === id ? upload : undefined,
    outbox: context.outboxStatuses?.get(id),
    selecting: context.selectingMessageId === id,
    shared: context.shared,
    // Below the row: what is put in front of a row must not change it.
    gap: gapBelow(place, shown),
  };
}

export type ChatRowStore = StoreApi<ChatRowContext>;

const StoreContext = createContext<ChatRowStore | null>(null);
export const ChatRowStoreProvider = StoreContext.Provider;

/** Hands what the list was given to its rows. */
export function useChatRowStore(source: ChatRowSource): ChatRowStore {
  const [store] = useState(() => createStore<ChatRowContext>()(() => chatRowContext(source)));
  // Before the next picture is drawn.
  useLayoutEffect(
    () => store.setState((before) => chatRowContext(source, before), true),
    [store, source],
  );
  return store;
}

function useChatRowContext<Value>(select: (context: ChatRowContext) => Value): Value {
  const store = use(StoreContext);
  if (!store) throw new Error('A chat row needs its list.');
  return useStore(store, select);
}

export const useChatRow = (id: string): ChatRowProps | null =>
  useChatRowContext(useShallow((context) => chatRowProps(context, id)));

/** What the turn of an answer took, and how its steps are shown. */
export const useTurnOfAnswer = (answerId: string) =>
  useChatRowContext(
    useShallow(({ turnSummaries, openTurn }) => ({
      summary: turnSummaries?.get(answerId),
      openTurn,
    })),
  );
