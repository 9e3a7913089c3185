/*
 * Decodes the events that tell of changed hidden agents, notification levels and skills. Each
 * decoder ties one event type to a check of its payload, which throws when the payload does not
 * fit.
 */
import { isHiddenAgentsSnapshot } from '../../agents/agent-summary';
import {
  type AgentNotificationLevelsSnapshot,
  isAgentNotificationLevelsSnapshot,
} from '../../hosts/notification-levels';
import { copyDecoder } from '../../values/decoder-helpers';
import { recordGuard } from '../../values/record-guard';
import { isIdentifier } from '../../values/value-guards';
import { eventDecoder } from './codec-combinators';

export const agentHiddenEvent = eventDecoder(
  'hidden-agents-changed',
  copyDecoder(isHiddenAgentsSnapshot, 'Invalid hidden agents event.'),
);

function notificationLevels(value: unknown): AgentNotificationLevelsSnapshot {
  if (!isAgentNotificationLevelsSnapshot(value)) {
    throw new Error('Invalid agent notification levels event.');
  }
  // A new object with just these two members, so others in the event are not passed on; agents
  // itself is not copied.
  return { server: value.server, agents: value.agents };
}

export const agentNotificationLevelsEvent = eventDecoder(
  'agent-notification-levels-changed',
  notificationLevels,
);
export const skillsEvent = eventDecoder(
  'skills-changed',
  copyDecoder(recordGuard<{ agentId: string }>({ agentId: isIdentifier }), 'Invalid skills event.'),
);
