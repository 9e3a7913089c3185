import { replaceEqualDeep } from '@tanstack/react-query';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import type {
  ConversationMessage,
  ConversationPage,
} from '#/contracts/conversation/conversation-messages';
import type { ConversationWindow } from '../workspace-types';
import { messageFromHost } from './host-messages';

// How pages and streamed text change the part of a conversation that the phone holds. Whatever stays
// the same also stays the same object, so that only what has changed is drawn again.

/** A chat that nobody looks at is cut back to the server's latest page once it is longer. */
const KEPT_MESSAGES = 50;

/** The last page that the window was made of, where it was not older messages alone. */
export type LastPage = Pick<ConversationPage, 'pageInfo'> & { firstId: string; lastId: string };

export function lastPageOf({ messages, pageInfo }: ConversationPage): LastPage | undefined {
  const [first] = messages;
  const last = messages.at(-1);
  return first && last && { firstId: first.id, lastId: last.id, pageInfo };
}

/** The page as the stores keep it: each message once, and no read state, which has its own owner. */
export function pageFromHost(page: ConversationPage): ConversationPage {
  const { agentId, threadId, activeTurnId, revision, messages, references, pageInfo } = page;
  return {
    agentId,
    threadId,
    activeTurnId,
    revision,
    messages: [...new Map(messages.map((each) => [each.id, messageFromHost(each)])).values()],
    references: Object.fromEntries(
      Object.entries(references).map(([id, message]) => [id, messageFromHost(message)]),
    ),
    pageInfo,
  };
}

/** Where the messages stand that the list and the page share. */
function placesOf(
  messages: readonly ConversationMessage[],
  page: ConversationPage,
): ReadonlyMap<string, number> {
  const ids = new Set(page.messages.map(({ id }) => id));
  const places = new Map<string, number>();
  // From the end, where most pages belong: long lists are seldom searched to their beginning.
  for (let place = messages.length - 1; place >= 0 && places.size < ids.size; place -= 1) {
    const id = messages[place]?.id;
    if (id !== undefined && ids.has(id)) places.set(id, place);
  }
  return places;
}

/** Replaces all from `start` on; gives the list itself when nothing changes by it. */
function withEnding(
  messages: ConversationMessage[],
  start: number,
  ending: readonly ConversationMessage[],
): ConversationMessage[] {
  const isSame =
    start + ending.length === messages.length &&
    ending.every((message, index) => message === messages[start + index]);
  return isSame ? messages : [...messages.slice(0, start), ...ending];
}

/**
 * Joins the server's latest page to the window, or puts it in its place. Only messages up to the end of
 * the last page tell how the two are joined: before what streamed in later, others may be missing.
 */
export function mergeLatestPage(
  held: ConversationWindow | undefined,
  page: ConversationPage,
  lastPage: LastPage | undefined,
  attach: boolean,
): ConversationWindow {
  if (!held) return { ...page, olderLoading: false, olderError: false, detached: false };
  const places = placesOf(held.messages, page);
  const end = held.messages.findLastIndex(({ id }) => id === lastPage?.lastId);
  const overlap = page.messages
    .map(({ id }) => places.get(id))
    .find((place) => place !== undefined && place <= end);
  const isJoined = overlap !== undefined && held.threadId === page.threadId;
  if (held.detached && !isJoined && !attach) return { ...held, activeTurnId: page.activeTurnId };

  // A page with nothing before it is the whole conversation: what the window has besides was deleted.
  const start = isJoined && page.pageInfo.hasOlder ? overlap : 0;
  const latest = page.messages.map((message) => {
    const place = places.get(message.id);
    return place === undefined ? message : replaceEqualDeep(held.messages[place], message);
  });
  const hasMoved = [...places.values()].some((place) => place < start);
  return {
    ...page,
    messages: hasMoved
      ? [...held.messages.slice(0, start).filter(({ id }) => !places.has(id)), ...latest]
      : withEnding(held.messages, start, latest),
    references: replaceEqualDeep(
      held.references,
      isJoined ? { ...held.references, ...page.references } : page.references,
    ),
    pageInfo: start > 0 ? held.pageInfo : replaceEqualDeep(held.pageInfo, page.pageInfo),
    olderLoading: held.olderLoading,
    olderError: false,
    detached: false,
  };
}

/** Puts those of the page's first messages in front that the window lacks. */
function withOlder(
  held: ConversationWindow,
  page: ConversationPage,
  older: readonly ConversationMessage[],
): ConversationWindow {
  return {
    ...held,
    messages: [...older, ...held.messages],
    references: replaceEqualDeep(held.references, { ...held.references, ...page.references }),
    pageInfo: page.pageInfo,
    olderError: false,
  };
}

/** Joins a page that was read with the cursor, unless the window has gone elsewhere since. */
export function mergeOlderPage(
  held: ConversationWindow,
  page: ConversationPage,
  cursor: string,
): ConversationWindow {
  if (held.threadId !== page.threadId || held.pageInfo.olderCursor !== cursor) return held;
  const places = placesOf(held.messages, page);
  return withOlder(
    held,
    page,
    page.messages.filter(({ id }) => !places.has(id)),
  );
}

/** Joins the page if it reaches the window, and else leaves the window for this part. */
export function mergePageAround(
  held: ConversationWindow | undefined,
  page: ConversationPage,
): ConversationWindow {
  if (held && !held.detached && held.threadId === page.threadId) {
    const places = placesOf(held.messages, page);
    const older = page.messages.findIndex(({ id }) => places.has(id));
    const place = places.get(page.messages[older]?.id ?? '');
    // What lies behind the window's end, it may not have heard of yet, or have missed for good.
    const isWithin = places.has(page.messages.at(-1)?.id ?? '');
    if (older === 0 && isWithin) return held;
    if (place === 0 && isWithin) return withOlder(held, page, page.messages.slice(0, older));
  }
  return { ...page, olderLoading: false, olderError: false, detached: true };
}

/** Adds streamed text. What the conversation holds already is left out. */
export function withDeltas<Held extends ConversationPage & { detached?: boolean }>(
  held: Held,
  deltas: readonly ConversationDelta[],
): Held {
  let { revision, threadId, activeTurnId } = held;
  const news = new Map<string, ConversationDelta>();
  for (const delta of deltas) {
    if (delta.revision <= revision || (threadId !== null && delta.threadId !== threadId)) continue;
    ({ revision, threadId, turnId: activeTurnId } = delta);
    const before = news.get(delta.messageId);
    news.set(delta.messageId, before ? { ...before, delta: before.delta + delta.delta } : delta);
  }
  if (news.size === 0) return held;

  let { messages } = held;
  for (const { messageId: id, turnId, createdAt, delta: text } of news.values()) {
    const place = messages.findLastIndex((message) => message.id === id);
    const message = messages[place];
    if (message) {
      const longer: ConversationMessage = {
        ...message,
        text: message.text + text,
        status: 'streaming',
      };
      messages = messages.with(place, longer);
    } else if (!held.detached) {
      const author = 'assistant';
      messages = [
        ...messages,
        { id, turnId, createdAt, author, source: author, text, status: 'streaming' },
      ];
    }
  }
  return { ...held, revision, threadId, activeTurnId, messages };
}

/** Null when it is not known where the last page began. */
export function cutToLastPage(
  window: ConversationWindow,
  lastPage: LastPage | undefined,
): ConversationWindow | null {
  if (window.messages.length <= KEPT_MESSAGES) return window;
  const first = window.messages.findIndex(({ id }) => id === lastPage?.firstId);
  if (first === 0) return window;
  if (first < 0 || !lastPage) return null;
  return {
    ...window,
    messages: window.messages.slice(first),
    pageInfo: lastPage.pageInfo,
    olderLoading: false,
    olderError: false,
  };
}
