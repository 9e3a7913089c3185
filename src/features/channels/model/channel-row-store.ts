import { createContext, use, useLayoutEffect, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import { shallow } from 'zustand/shallow';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { QuestionPromptController } from '#/features/requests/model/request-types';
import { browserRequestKey } from '#/features/workspace/model/live/open-requests';
import type { ChannelChatRow, ChannelRowContext, ChannelRowProps } from './channel-types';

type Source = {
  rows: readonly ChannelChatRow[];
  context: ChannelRowContext;
  questionForm?: QuestionPromptController;
  /** They stand below the rows. */
  browserRequests: readonly BrowserTakeoverRequest[];
};

type ChannelRowState = Omit<Source, 'rows' | 'browserRequests'> & {
  rows: ReadonlyMap<string, ChannelChatRow>;
  /** What the list scrolls through: the same object for as long as the same rows are there. */
  items: readonly string[];
  /** Changes with each card that comes or goes, and with the note that the server is away: the others then move. */
  cardPlaces: string;
};

export type ChannelRowStore = StoreApi<ChannelRowState>;

/** A row of which nothing has changed stays the same object, and is not drawn again. */
function channelRowState(
  { rows, browserRequests, ...about }: Source,
  before?: ChannelRowState,
): ChannelRowState {
  const next = new Map<string, ChannelChatRow>();
  for (const row of rows) {
    const known = before?.rows.get(row.key);
    next.set(row.key, known && shallow(known, row) ? known : row);
  }
  const items = [...next.keys()];
  const cards = [
    about.questionForm?.messageId,
    ...rows.flatMap(({ kind, key }) => (kind === 'approval' ? key : [])),
    ...browserRequests.map(browserRequestKey),
    about.context.online,
  ];
  return {
    ...about,
    rows: next,
    items: before && shallow(before.items, items) ? before.items : items,
    cardPlaces: JSON.stringify(cards),
  };
}

const StoreContext = createContext<ChannelRowStore | null>(null);
export const ChannelRowStoreProvider = StoreContext.Provider;

/** Hands what the channel shows to its rows. */
export function useChannelRowStore(source: Source): ChannelRowStore {
  const [store] = useState(() => createStore<ChannelRowState>()(() => channelRowState(source)));
  // Before the next picture is drawn.
  useLayoutEffect(
    () => store.setState((before) => channelRowState(source, before), true),
    [store, source],
  );
  return store;
}

function useRowStore(): ChannelRowStore {
  const store = use(StoreContext);
  if (!store) throw new Error('A channel row needs its list.');
  return store;
}

export const useCardPlaces = (): string => useStore(useRowStore(), (state) => state.cardPlaces);

/** Null for a row that has gone. */
export function useChannelRow(key: string): ChannelRowProps | null {
  const store = useRowStore();
  const row = useStore(store, ({ rows }) => rows.get(key));
  const context = useStore(store, (state) => state.context);
  const questionForm = useStore(store, (state) =>
    state.questionForm?.messageId === key ? state.questionForm : undefined,
  );
  return row ? { row, context, questionForm } : null;
}
