/*
 * Gathers the feature factories into one object with two flat groups, checks and actions. Each
 * factory receives the same context, so all of them share its request function, capabilities and
 * query client. Workflows add only their checks here; whoever needs workflow or browser actions
 * merges them in separately.
 */
import type { HostRequestContext } from '../model/workspace-types';
import { agentChecks, createAgentActions } from './agent-actions';
import { createBrowserProfileActions } from './browser-profile-actions';
import { advertisedCapabilities } from './capability-gates';
import { conversationChecks, createConversationActions } from './conversation-actions';
import { createMarketplaceActions, marketplaceChecks } from './marketplace-actions';
import { createPushActions, pushChecks } from './push-actions';
import { createRoutineActions } from './routine-actions';
import { createServerActions, serverChecks } from './server-actions';
import { createSettingsActions } from './settings-actions';
import { createTaskActions, taskChecks } from './task-actions';
import { createUsageActions } from './usage-actions';
import { workflowChecks } from './workflow-actions';

/**
 * Derived from the function, so a check or action added to a factory appears in the type by
 * itself.
 */
export type HostRequestActions = ReturnType<typeof createHostRequestActions>;

/** All that screens ask of a server and can do there, but for workflows and its browser. */
export function createHostRequestActions(context: HostRequestContext) {
  // The spreads are flat, so names must be unique within each group: a later factory silently
  // replaces an earlier entry of the same name.
  return {
    checks: {
      // Looks the capabilities up at each call, not once when the object is built.
      serverCapabilities: (serverId: string) =>
        advertisedCapabilities(context.capabilities, serverId),
      ...agentChecks(context),
      ...conversationChecks(context),
      ...taskChecks(context),
      ...serverChecks(context),
      ...marketplaceChecks(context),
      ...pushChecks(context),
      ...workflowChecks(context),
    },
    actions: {
      ...createAgentActions(context),
      ...createConversationActions(context),
      ...createTaskActions(context),
      ...createRoutineActions(context),
      ...createSettingsActions(context),
      ...createServerActions(context),
      ...createBrowserProfileActions(context),
      ...createMarketplaceActions(context),
      ...createUsageActions(context),
      ...createPushActions(context),
    },
  };
}
