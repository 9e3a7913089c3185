/*
 * Registers phones for push messages and removes them again. The three kinds differ only in their
 * routes and the `kind` under which `PushRegistrations` keeps them.
 */
import {
  LIVE_ACTIVITY_PUSH_CAPABILITY,
  LIVE_ACTIVITY_PUSH_ROUTES,
} from '#/contracts/team-protocol/features/hosts/live-activity-push-v1';
import {
  ANDROID_PUSH_NOTIFICATIONS_CAPABILITY,
  ANDROID_PUSH_NOTIFICATIONS_ROUTES,
} from '#/contracts/team-protocol/features/hosts/push-notifications-android-v1';
import {
  PUSH_NOTIFICATIONS_CAPABILITY,
  PUSH_NOTIFICATIONS_ROUTES,
} from '#/contracts/team-protocol/features/hosts/push-notifications-v1';
import { type Call, feature } from '../../feature';
import { Refusal } from '../../refusal';
import {
  type PushKind,
  type PushRegistration,
  PushRegistrations,
} from '../state/push-registrations';

/**
 * Builds the two handlers for one kind. The paths become computed keys, so the results can be
 * spread into one `posts` object as long as no two kinds share a path.
 */
const registration = (routes: { register: string; remove: string }, kind: PushKind) => ({
  [routes.register]: ({
    state,
    member,
    body: { serverId, ...wishes },
  }: Call<PushRegistration & { serverId: string }>) => {
    // A phone may know several hosts. A registration meant for another one is refused before
    // anything is kept, and `serverId` itself is not stored with the wishes.
    if (serverId !== state.registered.hostId) throw new Refusal(400, 'This is another server.');
    state.of(PushRegistrations).keep(member, kind, wishes);
  },
  [routes.remove]: ({ state, member }: Call) => state.of(PushRegistrations).drop(member, kind),
});

export const push = feature({
  capabilities: [
    PUSH_NOTIFICATIONS_CAPABILITY,
    ANDROID_PUSH_NOTIFICATIONS_CAPABILITY,
    LIVE_ACTIVITY_PUSH_CAPABILITY,
  ],
  posts: {
    ...registration(PUSH_NOTIFICATIONS_ROUTES, 'ios'),
    ...registration(ANDROID_PUSH_NOTIFICATIONS_ROUTES, 'android'),
    ...registration(LIVE_ACTIVITY_PUSH_ROUTES, 'activity'),
  },
});
