/*
 * Reads and changes settings that apply to the host as a whole. Both features work on the same
 * `HostSettings` state, and each setting has a pair of routes: one reads a property, the other
 * calls a setter and answers with what that returns.
 */
import {
  AGENT_MEMORY_LIMIT_CAPABILITY,
  AGENT_MEMORY_LIMIT_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-memory-limit-v1';
import {
  HOST_TIMEZONE_CAPABILITY,
  HOST_TIMEZONE_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-timezone-v1';
import {
  QUIET_HOURS_CAPABILITY,
  QUIET_HOURS_ROUTES,
  type QuietHoursSettings,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import {
  SPEND_CAP_CAPABILITY,
  SPEND_CAP_ROUTES,
  type SpendCapSettings,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { type Call, feature } from '../../feature';
import { HostSettings } from '../state/host-settings';

export const hostSettings = feature({
  capabilities: [HOST_TIMEZONE_CAPABILITY, AGENT_MEMORY_LIMIT_CAPABILITY],
  posts: {
    [HOST_TIMEZONE_ROUTES.settings]: ({ state }) => state.of(HostSettings).time,
    // `null` is a valid value and is passed on as it is, so the setter has to handle a host
    // without a chosen timezone.
    [HOST_TIMEZONE_ROUTES.update]: ({ state, body }: Call<{ timezone: string | null }>) =>
      state.of(HostSettings).setTimezone(body.timezone),
    [AGENT_MEMORY_LIMIT_ROUTES.settings]: ({ state }) => state.of(HostSettings).memories,
    [AGENT_MEMORY_LIMIT_ROUTES.update]: ({ state, body }: Call<{ limit: number }>) =>
      state.of(HostSettings).setMemoryLimit(body.limit),
  },
});

/**
 * Kept apart from the settings above because of `isNew`, which holds for a whole feature and not
 * for a single route.
 */
export const newHostSettings = feature({
  isNew: true,
  capabilities: [QUIET_HOURS_CAPABILITY, SPEND_CAP_CAPABILITY],
  posts: {
    [QUIET_HOURS_ROUTES.settings]: ({ state }) => state.of(HostSettings).quietHours,
    [QUIET_HOURS_ROUTES.update]: ({ state, body }: Call<QuietHoursSettings>) =>
      state.of(HostSettings).setQuietHours(body),
    // Answers more than was saved: next to the cap it gives the amount spent and a state such as
    // `warning`.
    [SPEND_CAP_ROUTES.settings]: ({ state }) => state.of(HostSettings).spending,
    [SPEND_CAP_ROUTES.update]: ({ state, body }: Call<SpendCapSettings>) =>
      state.of(HostSettings).setSpendCap(body),
  },
});
