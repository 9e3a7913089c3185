import { useEffect, useReducer, useState } from 'react';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useSignOutHook } from '#/features/auth/model/sign-out-hooks';
import { backgroundHooks } from '#/features/workspace/model/servers/workspace-upkeep';
import { useSyncedNotificationLevels } from '#/features/workspace/model/synced-notification-levels';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { currentLocale, useText } from '#/i18n/text-bundle';
import { pushNotificationsNative } from '#/platform/push-notifications';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { appForeground, useAppForeground } from '#/shared/lib/app-foreground';
import { encodeLiveActivityBytes, pushNotificationKeys } from '#/team-client/live-activity-seal';
import { useLiveActivitiesPreference } from '../model/live-activities-preference';
import { useLiveActivityHost } from '../model/live-activity-host';
import { liveActivityHostKeys } from '../model/live-activity-secret';
import { notificationChannelNames } from '../model/notification-sound-keys';
import {
  loadPushNotificationPreference,
  setNotificationPermission,
  usePushNotificationPreference,
} from '../model/push-preference';
import { awaitsPhone, pushRequest } from '../model/push-registration';
import { useLiveActivitySecret } from '../model/use-live-activity-secret';
import { createPushRegistrations } from './push-registrations';

const TOKEN_RETRY_MS = 30_000;

type Servers = readonly WorkspaceServer[];

/** Keeps every server told what this phone wants to hear of it, for as long as the user is signed in. */
export function usePushNotifications(): void {
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const isListed = useMobileWorkspaceSelector(
    (workspace) => workspace.serverDirectoryState === 'ready',
  );
  const isForeground = useAppForeground();
  const secret = useLiveActivitySecret(pushNotificationsNative !== null && isForeground);
  const token = useDeviceToken(isForeground);
  useKeysFile(secret, isListed ? servers : null);
  useRegistrations(servers, secret, token);
}

/**
 * Asks the user who has never been asked, and looks at every return what the phone's settings say. These name
 * the channels in the app's language, so a new one is told at once.
 */
function useDeviceToken(isForeground: boolean): string | null {
  const { t } = useText();
  const [token, setToken] = useState<string | null>(null);
  const isWanted = usePushNotificationPreference(({ ready, enabled }) => ready && enabled);

  useEffect(() => pushNotificationsNative?.onDeviceToken(setToken), []);

  useEffect(() => {
    // What could not be read is read now.
    if (isForeground) loadPushNotificationPreference().catch(() => {});
  }, [isForeground]);

  useEffect(() => {
    if (!pushNotificationsNative || !isForeground || !isWanted) return;
    const phone = pushNotificationsNative;
    let isCurrent = true;
    let retry: ReturnType<typeof setTimeout> | undefined;

    async function readToken(): Promise<void> {
      try {
        const read = await phone.deviceToken();
        if (isCurrent) setToken(read);
      } catch {
        if (isCurrent) retry = setTimeout(readToken, TOKEN_RETRY_MS);
      }
    }

    async function askPhone(): Promise<void> {
      const permission = await phone.permission(notificationChannelNames(t), (answer) =>
        mobileAnalytics.track('notification_settings_action', {
          action: 'permission_prompted',
          permission: answer,
        }),
      );
      if (!isCurrent) return;
      setNotificationPermission(permission);
      if (permission === 'granted') await readToken();
    }

    // A phone that can't answer is asked again at the next return.
    askPhone().catch(() => {});
    return () => {
      isCurrent = false;
      clearTimeout(retry);
    };
  }, [isForeground, isWanted, t]);
  return token;
}

/** By these keys the phone opens what the servers send, also while the app is ended. They go with the secret. */
function useKeysFile(secret: Uint8Array | null, servers: Servers | null): void {
  useEffect(() => {
    if (!secret || !servers) return;
    const keys = servers.map(({ id, name }) => {
      const { seal, tag } = pushNotificationKeys(liveActivityHostKeys(secret, id).secret);
      return {
        serverId: id,
        name,
        seal: encodeLiveActivityBytes(seal),
        tag: encodeLiveActivityBytes(tag),
      };
    });
    try {
      pushNotificationsNative?.writeKeys(keys);
    } catch {
      // Written with the next change. Until then, messages arrive without their text.
    }
  }, [secret, servers]);
}

function useRegistrations(servers: Servers, secret: Uint8Array | null, token: string | null): void {
  const post = useLatestCallback(useMobileWorkspaceActions().post);
  const [, registerAnew] = useReducer((times: number) => times + 1, 0);
  const [registrations] = useState(() => createPushRegistrations(post, registerAnew));
  const supportsPush = useMobileWorkspaceSelector((workspace) => workspace.canSendNotifications);
  const preference = usePushNotificationPreference();
  const syncedLevels = useSyncedNotificationLevels((levels) => levels.servers);
  const liveActivities = useLiveActivitiesPreference();
  const liveActivity = useLiveActivityHost();

  const register = useLatestCallback(() => {
    if (!pushNotificationsNative || !secret || !preference.ready || !liveActivities.ready) return;
    const wishes = {
      preference,
      syncedLevels,
      liveActivities: liveActivities.enabled,
      liveActivity,
      token,
      secret,
      locale: currentLocale(),
      away: !appForeground.current(),
      now: Date.now(),
    };
    if (awaitsPhone(wishes)) return;
    for (const { id, state } of servers) {
      if (state !== 'online') registrations.forget(id);
      else if (supportsPush(id)) registrations.tell(id, pushRequest(wishes, id));
    }
  });

  // After each drawing: a server is told only what is new to it.
  useEffect(register);
  useSignOutHook(registrations.leave, () => {
    registrations.stay();
    registerAnew();
  });
  useEffect(() => {
    const stop = backgroundHooks.add(() => {
      register();
      return registrations.allOnTheirWay();
    });
    return () => {
      stop();
      void registrations.leave();
    };
  }, [registrations]);
}
