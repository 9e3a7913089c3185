import type { AgentEvent } from '../../conversation/agent-events';
import { agentAccessEvent } from '../features/agent-access-v1';
import { agentHiddenEvent } from '../features/agent-hidden-v1';
import { agentNotificationLevelsEvent } from '../features/agent-notification-levels-v1';
import { agentSessionSettingsEvent } from '../features/agent-session-settings-v1';
import { agentTasksEvent } from '../features/agent-tasks-v1';
import { browserPageStateEvent } from '../features/browser-page-state';
import { browserProfilesEvent } from '../features/browser-profiles-v1';
import { browserUserControlEvent } from '../features/browser-user-control';
import { channelEvent } from '../features/channel-routes';
import { type MachineAlertEvent, machineAlertEvent } from '../features/machine-resources-v1';
import { quietTurnEvent } from '../features/quiet-turn-v1';
import { routineFlowsEvent } from '../features/routine-flows-v1';
import { skillsEvent } from '../features/skills-events-v1';
import { withAgentTaskEventUiBlocks } from '../features/ui-blocks';
import { vaultEvent } from '../features/vault-v1';
import { workflowsEvent } from '../features/workflows-v1';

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
