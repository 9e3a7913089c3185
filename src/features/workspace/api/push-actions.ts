/*
 * Gathers the notification requests of a host, together with the check that tells whether levels
 * for agents can be set there. The request functions are wrapped by the helpers of hostActions,
 * and check and actions rest on the same capability.
 */
import { AGENT_NOTIFICATION_LEVELS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-notification-levels-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import {
  listAgentNotificationLevels,
  setAgentNotificationLevel,
  setOwnServerNotificationLevel,
} from '#/team-client/team-admin/agent-requests';
import type { HostRequestContext } from '../model/workspace-types';
import { featureCheck } from './capability-gates';
import { hostActions } from './host-actions';

/**
 * Has to name the capability that createPushActions requires, or the check and the actions would
 * disagree.
 */
export function pushChecks(context: HostRequestContext) {
  return {
    canSetAgentNotificationLevel: featureCheck(context)(AGENT_NOTIFICATION_LEVELS_CAPABILITY),
  };
}

export function createPushActions(context: HostRequestContext) {
  const { always, required } = hostActions(context);
  // One wrapper for the three level actions, so they share their capability and the text for
  // servers without it.
  const levels = required(
    AGENT_NOTIFICATION_LEVELS_CAPABILITY,
    'mobile.agent.notificationLevel.unsupported',
  );
  return {
    /** Tells the server what the phone wants of it: the answer says nothing. */
    post: always((api, route: string, body: object) => api('POST', route, ignoreResponse, body)),
    loadAgentNotificationLevels: levels(listAgentNotificationLevels),
    setAgentNotificationLevel: levels(setAgentNotificationLevel),
    setOwnServerNotificationLevel: levels(setOwnServerNotificationLevel),
  };
}
