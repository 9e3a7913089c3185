import { replaceEqualDeep } from '@tanstack/react-query';
import { shallow } from 'zustand/shallow';
import type { ChannelMessage, ChannelPage } from '#/contracts/channels/channels';
import { messageFromHost } from '../conversations/host-messages';

// How pages change the part of a channel that the phone holds. Whatever stays the same also stays the
// same object, so that only what has changed is drawn again.

/** A channel that nobody looks at any more is cut back to so many of its latest messages. */
const KEPT_MESSAGES = 50;

/** Where the messages begin, and what is before them. */
const beginningOf = ({ olderCursor, olderCount, oldestAt }: ChannelPage) => ({
  olderCursor,
  olderCount,
  oldestAt,
});

/** Messages are compared by id, since older ones in front move them. */
function shareWith(held: ChannelPage, page: ChannelPage): ChannelPage {
  const before = new Map(held.messages.map((message) => [message.id, message]));
  const messages = page.messages.map((message) =>
    replaceEqualDeep(before.get(message.id), message),
  );
  const shared = {
    ...page,
    channel: replaceEqualDeep(held.channel, page.channel),
    tasks: replaceEqualDeep(held.tasks, page.tasks),
    messages: shallow(held.messages, messages) ? held.messages : messages,
  };
  return shallow(held, shared) ? held : shared;
}

export function channelPageFromHost(page: ChannelPage): ChannelPage {
  return {
    ...page,
    messages: page.messages.map((entry) => ({ ...entry, message: messageFromHost(entry.message) })),
  };
}

/** Joins the latest page to the messages before it; with a gap between them, those are dropped. */
export function mergeLatestChannelPage(
  held: ChannelPage | undefined,
  latest: ChannelPage,
): ChannelPage {
  if (!held) return latest;
  const first = latest.messages[0]?.sequence ?? 0;
  const older = held.messages.filter(({ sequence }) => sequence < first);
  const isJoined = older.at(-1)?.sequence === first - 1;
  return shareWith(
    held,
    isJoined
      ? { ...latest, ...beginningOf(held), messages: [...older, ...latest.messages] }
      : latest,
  );
}

export function mergeOlderChannelPage(held: ChannelPage, older: ChannelPage): ChannelPage {
  const messages = new Map<string, ChannelMessage>();
  for (const message of [...older.messages, ...held.messages]) messages.set(message.id, message);
  return {
    ...held,
    ...beginningOf(older),
    messages: [...messages.values()].sort((a, b) => a.sequence - b.sequence),
  };
}

export function cutChannelPage(page: ChannelPage): ChannelPage {
  const cut = page.messages.length - KEPT_MESSAGES;
  const first = page.messages[cut];
  if (cut <= 0 || !first) return page;
  return {
    ...page,
    messages: page.messages.slice(cut),
    olderCursor: first.sequence,
    olderCount: page.olderCount === undefined ? undefined : page.olderCount + cut,
  };
}
