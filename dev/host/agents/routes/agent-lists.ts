/*
 * Serves the hidden agents and the notification levels. Hiding is a time on the agent's own record
 * and so does not depend on who asks, while levels are looked up and set under the caller's
 * membership id.
 */
import type { AgentNotificationLevelsSnapshot } from '#/contracts/hosts/notification-levels';
import {
  AGENT_HIDDEN_CAPABILITY,
  AGENT_HIDDEN_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-hidden-v1';
import {
  AGENT_NOTIFICATION_LEVELS_CAPABILITY,
  AGENT_NOTIFICATION_LEVELS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-notification-levels-v1';
import { type Call, feature } from '../../feature';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { NotificationLevels } from '../state/notification-levels';

type Level = { level: AgentNotificationLevelsSnapshot['server'] };

/**
 * Built anew from the agents' records on each call. An agent whose `hiddenAt` is null or unset
 * yields an empty array, which `flatMap` drops: of three agents with one hidden, one entry is
 * left.
 */
const hidden = ({ agents }: HostState) => ({
  agents: agents.flatMap(({ id, hiddenAt }) => (hiddenAt ? { agentId: id } : [])),
});

export const hiddenAgents = feature({
  capabilities: [AGENT_HIDDEN_CAPABILITY],
  posts: {
    [AGENT_HIDDEN_ROUTES.read]: ({ state }) => hidden(state),
    [AGENT_HIDDEN_ROUTES.set]: ({ state, body }: Call<{ agentId: string; hidden: boolean }>) => {
      state.chat(body.agentId).agent.hiddenAt = body.hidden ? now() : null;
      state.agentsChanged();
      // Must come after the record is changed, since `hidden` reads the records. The event and the
      // answer both carry the whole new list, not just the change.
      state.tell({ type: 'hidden-agents-changed', ...hidden(state) });
      return hidden(state);
    },
  },
});

export const notificationLevels = feature({
  capabilities: [AGENT_NOTIFICATION_LEVELS_CAPABILITY],
  posts: {
    [AGENT_NOTIFICATION_LEVELS_ROUTES.read]: ({ state, member }) =>
      state.of(NotificationLevels).of(member.membershipId),
    [AGENT_NOTIFICATION_LEVELS_ROUTES.set]: ({
      state,
      member,
      body,
    }: Call<{ agentId: string } & Level>) =>
      state.of(NotificationLevels).setAgent(member.membershipId, body.agentId, body.level),
    [AGENT_NOTIFICATION_LEVELS_ROUTES.server]: ({ state, member, body }: Call<Level>) =>
      state.of(NotificationLevels).setServer(member.membershipId, body.level),
  },
});
