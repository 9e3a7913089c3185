/*
 * Draws the stack that a session opens and ties it to requests that come from outside the router.
 * AuthenticatedStack gives single screens their animations and gestures on top of AppStack's
 * defaults, and calls useExternalNavigation. That hook waits one timer turn, cuts away the root's
 * routes beneath "(app)", builds one external navigation object and registers its functions for
 * quick actions, live activities, the share sheet and notifications. What the registrations return
 * is kept in `endings` and run on cleanup, so no handler of one account is left when another takes
 * its place.
 */
import {
  type NativeStackNavigationOptions,
  Stack,
  useNavigation,
  useNavigationContainerRef,
} from 'expo-router';
import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
} from 'expo-router/react-navigation';
import { useEffect } from 'react';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { isAppInUse } from '#/features/app-lock/model/app-lock-rules';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { signedInScreens } from '#/features/links/model/signed-in-screens';
import { setLiveActivityNavigator } from '#/features/live-activity/model/live-activity-links';
import { followNotifications } from '#/features/notifications/model/notification-taps';
import { setQuickActionNavigator } from '#/features/quick-actions/model/quick-action-bridge';
import { withRecentServer } from '#/features/quick-actions/model/recent-agents';
import { setShareSheetOpener } from '#/features/share/model/share-sheet-opener';
import { messageCache } from '#/features/workspace/model/caches/message-cache';
import { currentOpenChat } from '#/features/workspace/model/open-chat';
import { useMobileWorkspaceReader } from '#/features/workspace/model/use-mobile-workspace';
import { useReducedMotion, useTransitionMode } from '#/ui/motion-preferences';
import { SHEET_SCREEN } from '#/ui/screen-sheet';
import { createExternalNavigation } from '../model/external-navigation';
import { AppStack } from './app-stack';

/**
 * Turns off only the swipe back that may start anywhere on the screen; the one from the edge is
 * left as it is.
 */
const NO_WIDE_SWIPE: NativeStackNavigationOptions = { fullScreenGestureEnabled: false };
/**
 * Builds on the option above, so that neither the wide swipe nor the one from the edge leads back.
 */
const NO_SWIPE: NativeStackNavigationOptions = { ...NO_WIDE_SWIPE, gestureEnabled: false };
const AT_ONCE: NativeStackNavigationOptions = { animation: 'none' };

/** The screens of a signed-in user. Those that are not named here open like any other. */
export function AuthenticatedStack() {
  useExternalNavigation();
  // A screen that would rise fades in instead under reduced motion, as AppStack does with its
  // sideways default.
  const rising = useReducedMotion() ? 'fade' : 'slide_from_bottom';
  const searchMoves = useTransitionMode('searchTransitions') !== 'none';
  return (
    <AppStack nested>
      <Stack.Screen name="(tabs)" options={{ animation: 'fade', gestureEnabled: false }} />
      <Stack.Screen name="quick-capture" options={{ animation: rising }} />
      <Stack.Screen name="search" options={searchMoves ? undefined : AT_ONCE} />
      {/* What lies in these moves sideways itself. */}
      <Stack.Screen name="chat/[agentId]" options={NO_WIDE_SWIPE} />
      <Stack.Screen name="task/[taskId]" options={NO_WIDE_SWIPE} />
      <Stack.Screen name="code-preview/[previewId]" options={NO_WIDE_SWIPE} />
      <Stack.Screen name="browser/[agentId]" options={NO_SWIPE} />
      <Stack.Screen name="onboarding" options={NO_SWIPE} />
      <Stack.Screen name="channel-actions/[channelId]" options={SHEET_SCREEN} />
      <Stack.Screen name="queued-messages" options={SHEET_SCREEN} />
      <Stack.Screen name="thread-rename" options={SHEET_SCREEN} />
      <Stack.Screen name="turn-thinking" options={SHEET_SCREEN} />
      <Stack.Screen name="browser-help" options={SHEET_SCREEN} />
      <Stack.Screen name="section-form" options={SHEET_SCREEN} />
      <Stack.Screen name="browser-tabs/[agentId]" options={SHEET_SCREEN} />
      <Stack.Screen name="server-routines/agent-routine" options={AT_ONCE} />
      <Stack.Screen name="server-routines/channel-routine" options={AT_ONCE} />
    </AppStack>
  );
}

/** Links and shares that waited for the sign-in are done, and Android's back button would lead to them. */
function removeScreensBeneath(navigation: NavigationProp<ParamListBase>): void {
  // This is the root stack's state: the hook that passes `navigation` runs in the component around
  // AppStack, not in one of its screens.
  const state = navigation.getState();
  const own = state.routes.findIndex(({ name }) => name === '(app)');
  // Stops at -1, when the route is not there, and at 0, when nothing lies beneath it; a reset
  // would change nothing useful in either case.
  if (own < 1) return;
  const routes = state.routes.slice(own);
  // With routes incoming-link and (app), `own` is 1, so (app) alone remains and the index becomes
  // 0. The target makes the root stack take the reset, whichever navigator is in focus.
  navigation.dispatch({
    ...CommonActions.reset({ ...state, routes, index: routes.length - 1 }),
    target: state.key,
  });
}

/** Opens what taps outside the app ask for, as long as the stack is there. */
function useExternalNavigation(): void {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const app = useNavigationContainerRef();
  const workspace = useMobileWorkspaceReader();
  const { session } = useMobileSession();
  // Plain strings in the effect's dependencies: a new session object for the same account does not
  // tear down the handlers and register them again.
  const apiUrl = session?.apiUrl ?? '';
  const userId = session?.user.id ?? '';
  useEffect(() => {
    let endings: (() => void)[] = [];
    // The app's state tells of this stack only after its effects. Until then a tap waits where it came in.
    const start = setTimeout(() => {
      // Comes before the registrations, so that a screen opened by one of them is put on a root
      // that has already been cut.
      removeScreensBeneath(navigation);
      const external = createExternalNavigation(signedInScreens(navigation, app.getRootState), {
        whenListed: (...list) => workspace().channelStore.whenListed(...list),
        list: (serverId) => workspace().channelStore.list(serverId),
      });
      // `external.end` stands last: on cleanup the sources are disconnected first, and then the
      // object they called is ended.
      endings = [
        setQuickActionNavigator((request) =>
          external.openQuickAction(withRecentServer(request, apiUrl, userId)),
        ),
        setLiveActivityNavigator(external.openChat),
        setShareSheetOpener(external.openShareScreen),
        followNotifications(external.openNotification, () => {
          // Read at the time of the call, not of the render, since the user may have moved to
          // another chat since then.
          const chat = currentOpenChat();
          // A chat whose server can't be reached does not show what is new.
          if (!chat || !workspace().isServerOnline(chat.serverId)) return null;
          // Behind the lock a chat may still be the open one, but it does not count as being
          // looked at.
          if (!isAppInUse(useAppLock.getState())) return null;
          // The cached window tells which thread the chat is in; without one, or without a thread
          // in it, the answer carries null.
          const { threadId = null } = messageCache.read(chat.serverId, chat.agentId) ?? {};
          return { ...chat, threadId };
        }),
        external.end,
      ];
    });
    return () => {
      // Covers a stack that goes before the timer has fired: nothing is registered then, and
      // `endings` is still empty.
      clearTimeout(start);
      for (const end of endings) end();
    };
  }, [navigation, app, workspace, apiUrl, userId]);
}
