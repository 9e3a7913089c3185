import { useEffect } from 'react';
import { notificationEvents } from '#/platform/notification-events';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { type NotificationTarget, notificationTarget } from './notification-taps';

/** Puts away what the phone still shows of a conversation, as soon as the user sees that. */
export function useSeenNotifications(
  serverId: string,
  isSeen: boolean,
  isOfConversation: (target: NotificationTarget) => boolean,
): void {
  const isMeant = useLatestCallback((data: unknown) => {
    const target = notificationTarget(data);
    // Not every server names itself.
    return (
      target !== null && [null, serverId].includes(target.serverId) && isOfConversation(target)
    );
  });
  useEffect(() => {
    // What can't be put away now is at the next visit, or by the user.
    if (isSeen) notificationEvents?.dismissWhere(isMeant).catch(() => {});
  }, [isSeen]);
}
