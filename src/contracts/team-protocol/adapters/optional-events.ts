import type { AgentEvent } from '../../conversation/agent-events';
import { agentAccessEvent } from '../features/agents/agent-access-v1';
import { agentHiddenEvent } from '../features/agents/agent-hidden-v1';
import { agentNotificationLevelsEvent } from '../features/agents/agent-notification-levels-v1';
import { agentSessionSettingsEvent } from '../features/agents/agent-session-settings-v1';
import { agentTasksEvent } from '../features/agents/agent-tasks-v1';
import { skillsEvent } from '../features/agents/skills-events-v1';
import { routineFlowsEvent } from '../features/automation/routine-flows-v1';
import { workflowsEvent } from '../features/automation/workflows-v1';
import { browserPageStateEvent } from '../features/browser/browser-page-state';
import { browserProfilesEvent } from '../features/browser/browser-profiles-v1';
import { browserUserControlEvent } from '../features/browser/browser-user-control';
import { channelEvent } from '../features/channels/channel-routes';
import { quietTurnEvent } from '../features/conversation/quiet-turn-v1';
import { withAgentTaskEventUiBlocks } from '../features/conversation/ui-blocks';
import { type MachineAlertEvent, machineAlertEvent } from '../features/hosts/machine-resources-v1';
import { vaultEvent } from '../features/hosts/vault-v1';

/** Each gives null for an event of another feature, and throws for a malformed one of its own. */
const DECODERS = [
  agentAccessEvent,
  agentHiddenEvent,
  agentNotificationLevelsEvent,
  agentSessionSettingsEvent,
  browserPageStateEvent,
  browserProfilesEvent,
  browserUserControlEvent,
  agentTasksEvent,
  channelEvent,
  machineAlertEvent,
  skillsEvent,
  quietTurnEvent,
  routineFlowsEvent,
  vaultEvent,
  workflowsEvent,
];

export type OptionalEventOptions = { agentTaskUiBlocks?: boolean; uiBlocksV2?: boolean };

/** An event of an optional feature, which every protocol version writes alike; null for any other. */
export function optionalTeamEvent(payload: unknown, options: OptionalEventOptions = {}) {
  for (const decode of DECODERS) {
    const event = decode(payload);
    if (event === null) continue;
    return options.agentTaskUiBlocks
      ? withAgentTaskEventUiBlocks(event, payload, options.uiBlocksV2 ? 'v2' : 'v1')
      : event;
  }
  return null;
}

type OptionalTeamEvent = NonNullable<ReturnType<(typeof DECODERS)[number]>>;

/** A turn that ended quietly is, to the app, a turn that ended with a mark. */
export function optionalTeamEventToCurrent(
  event: OptionalTeamEvent,
): AgentEvent | MachineAlertEvent {
  return event.type === 'quiet-turn-completed'
    ? { ...event, type: 'turn-completed', quiet: true }
    : event;
}
