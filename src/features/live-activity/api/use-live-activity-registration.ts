/*
 * Keeps the active server informed of the activity's push token, secret, language and photos, and
 * has it withdrawn once the conditions for updates no longer hold. Each render works out which
 * server may update; effects publish that server to a shared store and run the registration, which
 * skips what has been told already. The same path runs again from the background hook and after a
 * sign-out that did not happen.
 */
import { useEffect, useState } from 'react';
import { LIVE_ACTIVITY_PUSH_CAPABILITY } from '#/contracts/team-protocol/features/hosts/live-activity-push-v1';
import { useSignOutHook } from '#/features/auth/model/sign-out-hooks';
import { useLiveActivityHost } from '#/features/notifications/model/live-activity-host';
import { liveActivityHostKeys } from '#/features/notifications/model/live-activity-secret';
import { PUSH_ENVIRONMENT } from '#/features/notifications/model/push-registration';
import { backgroundHooks } from '#/features/workspace/model/servers/workspace-upkeep';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentLocale } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { appForeground } from '#/shared/lib/app-foreground';
import { encodeLiveActivityBytes } from '#/team-client/live-activity-seal';
import type { LiveActivityAvatars } from './live-activity-avatars';
import type { LiveActivityState } from './live-activity-driver';
import { createActivityRegistration } from './live-activity-registration';

/** What servers take. */
const MOST_PHOTOS = 500;

/** The activity's push token, to which servers send updates, and when the activity has started. */
export type ActivityPush = { token: string | null; startedAt: number | null };

type Needs = {
  state: LiveActivityState;
  push: ActivityPush;
  /** By server, what it can do. */
  capabilities: ReadonlyMap<string, readonly string[]>;
  /** Null where the phone has no live activities. */
  avatars: LiveActivityAvatars | null;
  /** Grows with each photo that has come. */
  photoCount: number;
};

/** Has the active server update the activity while the app does not run. */
export function useLiveActivityRegistration(needs: Needs): void {
  const { state, push, capabilities, avatars, photoCount } = needs;
  const { servers, activeServerId, agents, hidden, isWanted, secret, isForeground } = state;
  const { token, startedAt } = push;
  const { post } = useMobileWorkspaceActions();
  const postLatest = useLatestCallback(post);
  // Kept in state because it remembers what the server has been told; a new one at each render
  // would forget that and send everything again.
  const [registration] = useState(() => createActivityRegistration(postLatest));

  // Whatever is not known yet counts as a no: with hidden still null, the comparison gives
  // undefined === false, so no server is registered.
  const mayUpdate =
    avatars !== null &&
    activeServerId !== null &&
    isWanted === true &&
    token !== null &&
    secret !== null &&
    hidden?.has(activeServerId) === false &&
    capabilities.get(activeServerId)?.includes(LIVE_ACTIVITY_PUSH_CAPABILITY) === true;
  const serverId = mayUpdate ? activeServerId : null;
  const isOnline = servers.some(({ id, state: link }) => id === serverId && link === 'online');

  useEffect(() => {
    useLiveActivityHost.setState({ serverId, startedAt: serverId === null ? null : startedAt });
    return () => useLiveActivityHost.setState({ serverId: null, startedAt: null });
  }, [serverId, startedAt]);

  // Tells keepTo about the server before any early return: when the user hides server A, serverId
  // becomes null, and this call is what withdraws A. Returning first would leave A sending
  // updates.
  const register = useLatestCallback(async (isCurrent: () => boolean) => {
    registration.keepTo(serverId, isOnline);
    if (!serverId || !isOnline || !token || !secret || !avatars) return;
    const ownAgents = agents.filter((agent) => agent.serverId === serverId);
    const away = !appForeground.current();
    // There is no time to draw once the user leaves.
    if (!away) await avatars.prepare(serverId, ownAgents, isCurrent);
    // An agent without a photo address, or whose file the phone does not have, is left out, so the
    // list names just files that are there.
    const photos = ownAgents.flatMap((agent) => {
      const file = agent.avatarUrl && avatars.photo(serverId, agent);
      return file ? { agentId: agent.id, file } : [];
    });
    const body = {
      serverId,
      token,
      environment: PUSH_ENVIRONMENT,
      secret: encodeLiveActivityBytes(liveActivityHostKeys(secret, serverId).secret),
      locale: currentLocale(),
      away,
      photos: photos.slice(0, MOST_PHOTOS),
    };
    // Preparing the photos may have taken a while, and these values are from the render before it;
    // isCurrent lets the queue drop them if a newer run has begun.
    await registration.tell(body, isCurrent);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: with each of them, the server may have to know more.
  useEffect(() => {
    // Belongs to this run alone. The cleanup clears it before the next run starts, so an older one
    // still waiting for photos or for its turn sends nothing.
    let isCurrent = true;
    void register(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [serverId, isOnline, token, secret, isForeground, photoCount, register]);

  // Leaving forgets what was told and blocks further sending, so a user who stays after all needs
  // both steps in this order: lift the block, then register anew.
  useSignOutHook(registration.leave, () => {
    registration.stay();
    void register(() => true);
  });
  useEffect(() => {
    // No later run replaces this one, hence the constant true; if nothing has changed since, the
    // equal key keeps it from posting.
    const stop = backgroundHooks.add(() => register(() => true));
    return () => {
      stop();
      void registration.leave();
    };
  }, [registration]);
}
