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

/** Agents have their id within their server only. */
const isAbout = ({ agentId, serverId }: NotificationTarget, chat: OpenChat | null): boolean =>
  agentId === chat?.agentId && (serverId === null || serverId === chat.serverId);

/** What a notification may do that arrives while the user is in the app. */
export function presentationOf(data: unknown, openChat: OpenChat | null): NotificationPresentation {
  if (isDynamicRecord(data) && data[SOUND_PREVIEW_KEY] === true) return { ...SILENT, sound: true };
  const target = notificationTarget(data);
  return target && isAbout(target, openChat) ? SILENT : SHOWN;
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
  openChat: () => OpenChat | null,
): () => void {
  const events = notificationEvents;
  if (!events) return () => {};

  function take({ id, isTap, data }: NotificationResponse): void {
    if (!isTap || id === takenId) return;
    takenId = id;
    const target = notificationTarget(data);
    if (target) onTap(target);
  }

  events.setHandler((data) => presentationOf(data, openChat()));
  const stop = events.onResponse(take);
  const last = events.lastResponse();
  if (last) take(last);
  return () => {
    stop();
    events.setHandler(null);
  };
}
