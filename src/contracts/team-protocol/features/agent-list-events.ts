import {
  type AgentEvent,
  type AgentEventType,
  isAgentEvent,
} from '../../conversation/agent-events';
import { copyMembers } from '../../values/record-guard';
import { isDynamicRecord } from '../../values/runtime-values';

type EventOf<Type extends AgentEventType> = Extract<AgentEvent, { type: Type }>;

/** Gives null for an event of another type. */
function eventDecoder<Type extends AgentEventType>(
  type: Type,
  members: readonly (keyof EventOf<Type>)[],
  failure: string,
) {
  return (value: unknown): EventOf<Type> | null => {
    if (!isDynamicRecord(value) || value.type !== type) return null;
    if (!isAgentEvent(value)) throw new Error(failure);
    return copyMembers(value as EventOf<Type>, ['type', ...members]) as EventOf<Type>;
  };
}

export const agentHiddenEvent = eventDecoder(
  'hidden-agents-changed',
  ['agents'],
  'Invalid hidden agents event.',
);
export const agentNotificationLevelsEvent = eventDecoder(
  'agent-notification-levels-changed',
  ['server', 'agents'],
  'Invalid agent notification levels event.',
);
export const skillsEvent = eventDecoder('skills-changed', ['agentId'], 'Invalid skills event.');
