import { router } from 'expo-router';

/** From the screen of a link to the chats, or signed out to the welcome pages. */
export function leaveLink(isSignedIn: boolean): void {
  // Asked for the chats at once, the router would open them again above whatever lies on them.
  if (router.canDismiss()) router.dismissAll();
  router.dismissTo(isSignedIn ? '/connected' : '/');
}
