import { SOUND_PREVIEW_KEY } from '#/contracts/hosts/notification-sounds';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { OpenChat } from '#/features/workspace/model/open-chat';
import {
  type NotificationPresentation,
  type NotificationResponse,
  notificationEvents,
} from '#/platform/notification-events';

/** What a notification is about. */
export type NotificationTarget = {
  agentId: string;
  serverId: string | null;
  /** Of a channel. */
  threadId: string | null;
};

const SILENT: NotificationPresentation = { banner: false, list: false, sound: false };
const SHOWN: NotificationPresentation = { banner: true, list: true, sound: true };

const textOrNull = (value: unknown): string | null =>
  typeof value === 'string' && value !== '' ? value : null;

export function notificationTarget(data: unknown): NotificationTarget | null {
  if (!isDynamicRecord(data)) return null;
  const agentId = textOrNull(data.agentId);
  if (agentId === null) return null;
  return { agentId, serverId: textOrNull(data.serverId), threadId: textOrNull(data.threadId) };
}

/** The chat that the user sees, with the agent's own thread; null as long as that is not known. */
export type SeenChat = OpenChat & { threadId: string | null };

/** Agents have their id within their server only, and a chat shows nothing of their other threads. */
const isSeenIn = (
  { agentId, serverId, threadId }: NotificationTarget,
  chat: SeenChat | null,
): boolean =>
  agentId === chat?.agentId &&
  (serverId === null || serverId === chat.serverId) &&
  (threadId === null || chat.threadId === null || threadId === chat.threadId);

/** What a notification may do that arrives while the user is in the app. */
export function presentationOf(data: unknown, seen: SeenChat | null): NotificationPresentation {
  if (isDynamicRecord(data) && data[SOUND_PREVIEW_KEY] === true) return { ...SILENT, sound: true };
  const target = notificationTarget(data);
  return target && isSeenIn(target, seen) ? SILENT : SHOWN;
}

/** Until somebody is signed in, the phone decides what the open app shows. */
export const installNotificationHandler = (): void => notificationEvents?.setHandler(null);

/** The phone tells a tap again to whoever asks later. */
let takenId: string | null = null;

/**
 * Hands over each tapped notification, also the one that has started the app, and keeps silent those
 * about the chat in front. Gives the function that ends it.
 */
export function followNotifications(
  onTap: (target: NotificationTarget) => void,
  seenChat: () => SeenChat | null,
): () => void {
  const events = notificationEvents;
  if (!events) return () => {};

  function take({ id, isTap, data }: NotificationResponse): void {
    if (!isTap || id === takenId) return;
    takenId = id;
    const target = notificationTarget(data);
    if (target) onTap(target);
  }

  events.setHandler((data) => presentationOf(data, seenChat()));
  const stop = events.onResponse(take);
  const last = events.lastResponse();
  if (last) take(last);
  return () => {
    stop();
    events.setHandler(null);
  };
}
