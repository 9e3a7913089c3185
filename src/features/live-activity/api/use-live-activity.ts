/*
 * Connects the signed-in account to the lock screen. One driver and one set of avatars are made
 * for the life of the hook; server events go straight to the driver, while the rest reaches it as
 * a state object put together at each render. The push token comes back from the driver into React
 * state and from there, with that same object, to the registration. Pressed actions return to the
 * driver once they are carried out, and unmounting ends it all.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useStore } from 'zustand';
import { useAppLock } from '#/features/app-lock/model/app-lock';
import { isAppInUse } from '#/features/app-lock/model/app-lock-rules';
import { useLiveActivitiesPreference } from '#/features/notifications/model/live-activities-preference';
import {
  liveActivityHostKeys,
  resetLiveActivitySecret,
} from '#/features/notifications/model/live-activity-secret';
import { useLiveActivitySecret } from '#/features/notifications/model/use-live-activity-secret';
import type { LiveStore, LiveWorkspaceState } from '#/features/workspace/model/live-types';
import { useOpenedChat } from '#/features/workspace/model/open-chat';
import type { SurroundingsProps } from '#/features/workspace/model/surroundings';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { agentLiveActivity } from '#/native/live-activity';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { encodeLiveActivityBytes } from '#/team-client/live-activity-seal';
import { resetLiveActivityActions, setLiveActivityLinkKeys } from '../model/live-activity-links';
import { liveActivityPlaceholder } from '../model/live-activity-placeholder';
import { useHiddenServers } from '../model/use-hidden-servers';
import { createLiveActivityAvatars } from './live-activity-avatars';
import { createLiveActivityDriver, type LiveActivityState } from './live-activity-driver';
import { useLiveActivityActions } from './use-live-activity-actions';
import { type ActivityPush, useLiveActivityRegistration } from './use-live-activity-registration';

/**
 * Renders again when the value under this one key is replaced, not at every change of the live
 * store.
 */
const useLivePart = <Key extends keyof LiveWorkspaceState>(live: LiveStore, key: Key) =>
  useSyncExternalStore(live.subscribe, () => live.get()[key]);

/**
 * Shows on an iPhone's lock screen what the agents do, for as long as the user is signed in. Has to be there before
 * the first server answers.
 */
export function useLiveActivity(account: SurroundingsProps['account']): void {
  const { held, liveState, agentEvents, capabilities } = account;
  const [push, setPush] = useState<ActivityPush>({ token: null, startedAt: null });
  const [photoCount, setPhotoCount] = useState(0);
  const { loadAgentAvatar } = useMobileWorkspaceActions();
  const loadPhoto = useLatestCallback(loadAgentAvatar);
  // Made once and kept, since the driver holds timers and what is shown at present. Null where the
  // phone offers no live activities; the effects below then do nothing with it.
  const [phone] = useState(() => {
    const native = agentLiveActivity();
    if (!native) return null;
    const avatars = createLiveActivityAvatars({
      loadPhoto,
      // May use the driver declared further down because it runs later; a call while the avatars
      // are still being created would fail.
      onPhoto() {
        // The count has the registration run again, so that the server learns of the new file; the
        // driver redraws what the phone itself shows.
        setPhotoCount((count) => count + 1);
        driver.photoArrived();
      },
    });
    const driver = createLiveActivityDriver({
      starter: native.starter,
      avatars,
      onPushToken: (token, startedAt) => setPush({ token, startedAt }),
    });
    return { native, avatars, driver };
  });

  const servers = useStore(held, (workspace) => workspace.servers);
  const activeServerId = useStore(held, (workspace) => workspace.activeServerId);
  const agents = useStore(held, (workspace) => workspace.agents);
  const isForeground = useAppForeground();
  const { t } = useText();
  // Null parts hold the driver back: an isWanted of null shows nothing new, yet leaves an activity
  // of an earlier run alone, which false would end.
  const state: LiveActivityState = {
    servers,
    activeServerId,
    agents,
    unreadAgentIds: useLivePart(liveState, 'unreadAgentIds'),
    unreadCounts: useLivePart(liveState, 'unreadCounts'),
    agentListLoaded: useLivePart(liveState, 'agentListLoaded'),
    hidden: useHiddenServers(servers),
    isWanted: useLiveActivitiesPreference(({ ready, enabled }) => (ready ? enabled : null)),
    secret: useLiveActivitySecret(phone !== null && isForeground),
    isForeground,
    isInUse: useAppLock(isAppInUse),
    openedChat: useOpenedChat(({ chat }) => phone && chat),
    t,
  };
  const { secret } = state;

  // Subscribed apart from the state below, as the driver shows nothing until a first event has
  // arrived, however complete its state is.
  useEffect(
    () => (phone ? agentEvents.add(phone.driver.eventArrived) : undefined),
    [phone, agentEvents],
  );
  // Without a dependency list on purpose: it runs after every render, and follow compares each
  // part with the one before, so an unchanged state causes no refresh.
  useEffect(() => phone?.driver.follow(state));

  useEffect(() => {
    if (!phone || !secret) return;
    // Takes the server as an argument, because a pressed link can belong to any of them, whereas
    // the seal keys below are those of the active server.
    setLiveActivityLinkKeys((serverId) => liveActivityHostKeys(secret, serverId).keys.action);
  }, [phone, secret]);

  useEffect(() => {
    if (!phone || !secret) return;
    // With no active server, null replaces the keys of the last one, and the placeholder is still
    // handed over in the current language.
    const keys = activeServerId === null ? null : liveActivityHostKeys(secret, activeServerId).keys;
    phone.native.setSealKeys(
      keys && { seal: encodeLiveActivityBytes(keys.seal), tag: encodeLiveActivityBytes(keys.tag) },
      liveActivityPlaceholder(t),
    );
  }, [phone, secret, activeServerId, t]);

  useLiveActivityActions({
    servers,
    isForeground,
    // Called after the server has accepted the action, so a failed one stays on show and can be
    // pressed again.
    onDone: (action) => phone?.driver.resolve(action),
  });
  useLiveActivityRegistration({
    state,
    push,
    capabilities,
    avatars: phone?.avatars ?? null,
    photoCount,
  });

  useEffect(
    () => () => {
      // The phone then deletes it before the next session reads it.
      resetLiveActivitySecret().catch(() => {});
      resetLiveActivityActions();
      // From here on the driver ignores late push tokens and state changes, so nothing brings the
      // activity back after it was taken down.
      phone?.driver.end();
      phone?.avatars.end();
    },
    [phone],
  );
}
