import { agentAccess } from './agents/routes/agent-access';
import { agentFolders } from './agents/routes/agent-folders';
import { hiddenAgents, notificationLevels } from './agents/routes/agent-lists';
import { agentSettings } from './agents/routes/agent-settings';
import { agents } from './agents/routes/agents';
import { avatars } from './agents/routes/avatars';
import { contextReset } from './agents/routes/context-reset';
import { duplicates } from './agents/routes/duplicate';
import { memories, memorySelection } from './agents/routes/memories';
import { sessionSettings } from './agents/routes/session-settings';
import { sharedTables } from './agents/routes/shared-tables';
import { skills, skillsAdmin } from './agents/routes/skills';
import { tasks, threads } from './agents/routes/tasks';
import { eventRoutines, routineRecovery } from './automation/routes/event-routines';
import { routineFlows } from './automation/routes/routine-flows';
import { routineResults } from './automation/routes/routine-results';
import { routines } from './automation/routes/routines';
import { workflows } from './automation/routes/workflows';
import { workflowsGithub } from './automation/routes/workflows-github';
import { browser, browserNavigation } from './browser/routes/browser';
import { browserControl } from './browser/routes/browser-control';
import { browserProfiles } from './browser/routes/browser-profiles';
import { browserClipboard, browserViews } from './browser/routes/browser-views';
import { channelSettings } from './channels/routes/channel-settings';
import { channels } from './channels/routes/channels';
import { attachments, newAttachments } from './conversation/routes/attachments';
import { conversations } from './conversation/routes/conversations';
import { messages } from './conversation/routes/messages';
import { onlineUploads } from './conversation/routes/online-uploads';
import { queue } from './conversation/routes/queue';
import { queueEdits } from './conversation/routes/queue-edits';
import { browserSecrets, requests } from './conversation/routes/requests';
import { fileSearch, messageSearch } from './conversation/routes/search';
import type { Feature } from './feature';
import { compatibility } from './hosts/routes/compatibility';
import { connectors } from './hosts/routes/connectors';
import { discordAccess } from './hosts/routes/discord-access';
import { focusUse } from './hosts/routes/focus-use';
import { hostIdentity, hostKey } from './hosts/routes/host-identity';
import { hostSettings, newHostSettings } from './hosts/routes/host-settings';
import { hostUpdates } from './hosts/routes/host-updates';
import { hostedSites } from './hosts/routes/hosted-sites';
import { instanceTransfer, instanceTransferChats } from './hosts/routes/instance-transfer';
import { machine } from './hosts/routes/machine';
import { passwordConnectors } from './hosts/routes/password-connectors';
import { push } from './hosts/routes/push';
import { sidebar } from './hosts/routes/sidebar';
import { storage } from './hosts/routes/storage';
import { hostUsage, usage } from './hosts/routes/usage';
import { newVault, vault } from './hosts/routes/vault';
import { whatsApp } from './hosts/routes/whatsapp';
import { agentImports } from './marketplace/routes/agent-imports';
import { agentSetup } from './marketplace/routes/agent-setup';
import { marketplace, templates } from './marketplace/routes/marketplace';
import { requirements } from './marketplace/routes/requirements';
import {
  customAgents,
  customProviderHarness,
  customProviders,
} from './providers/routes/custom-providers';
import { mcpServers } from './providers/routes/mcp-servers';
import { newProviderAccounts, providerAccounts } from './providers/routes/provider-accounts';
import { newProviders, providers } from './providers/routes/providers';
import { signInRelay } from './providers/routes/sign-in-relay';

/** What hosts answer. A new feature brings a file beside this one, and a line here. */
export const FEATURES: readonly Feature[] = [
  compatibility,
  agents,
  avatars,
  duplicates,
  agentSettings,
  agentFolders,
  sessionSettings,
  agentAccess,
  hiddenAgents,
  notificationLevels,
  marketplace,
  templates,
  agentSetup,
  agentImports,
  skills,
  skillsAdmin,
  requirements,
  sharedTables,
  memories,
  memorySelection,
  routines,
  eventRoutines,
  routineRecovery,
  routineFlows,
  sidebar,
  conversations,
  contextReset,
  messages,
  attachments,
  newAttachments,
  queue,
  queueEdits,
  tasks,
  threads,
  messageSearch,
  fileSearch,
  usage,
  hostUsage,
  requests,
  browserSecrets,
  focusUse,
  channels,
  channelSettings,
  workflows,
  workflowsGithub,
  browser,
  browserNavigation,
  browserViews,
  browserClipboard,
  providers,
  newProviders,
  customProviders,
  customProviderHarness,
  customAgents,
  providerAccounts,
  newProviderAccounts,
  signInRelay,
  mcpServers,
  hostIdentity,
  hostKey,
  hostSettings,
  newHostSettings,
  hostUpdates,
  machine,
  hostedSites,
  browserProfiles,
  browserControl,
  storage,
  instanceTransfer,
  instanceTransferChats,
  push,
  onlineUploads,
  newVault,
  vault,
  connectors,
  passwordConnectors,
  routineResults,
  discordAccess,
  whatsApp,
];
