import type { Feature } from '../feature';
import { agentAccess } from './agent-access';
import { agentFolders } from './agent-folders';
import { agentImports } from './agent-imports';
import { hiddenAgents, notificationLevels } from './agent-lists';
import { agentSettings } from './agent-settings';
import { agentSetup } from './agent-setup';
import { agents } from './agents';
import { attachments, newAttachments } from './attachments';
import { avatars } from './avatars';
import { browser } from './browser';
import { browserControl } from './browser-control';
import { browserProfiles } from './browser-profiles';
import { browserViews } from './browser-views';
import { channelSettings } from './channel-settings';
import { channels } from './channels';
import { compatibility } from './compatibility';
import { connectors } from './connectors';
import { contextReset } from './context-reset';
import { conversations } from './conversations';
import { customAgents, customProviderHarness, customProviders } from './custom-providers';
import { discordAccess } from './discord-access';
import { duplicates } from './duplicate';
import { eventRoutines, routineRecovery } from './event-routines';
import { focusUse } from './focus-use';
import { hostIdentity, hostKey } from './host-identity';
import { hostSettings, newHostSettings } from './host-settings';
import { hostUpdates } from './host-updates';
import { hostedSites } from './hosted-sites';
import { instanceTransfer, instanceTransferChats } from './instance-transfer';
import { machine } from './machine';
import { marketplace, templates } from './marketplace';
import { mcpServers } from './mcp-servers';
import { memories, memorySelection } from './memories';
import { messages } from './messages';
import { onlineUploads } from './online-uploads';
import { passwordConnectors } from './password-connectors';
import { newProviderAccounts, providerAccounts } from './provider-accounts';
import { newProviders, providers } from './providers';
import { push } from './push';
import { queue } from './queue';
import { queueEdits } from './queue-edits';
import { browserSecrets, requests } from './requests';
import { requirements } from './requirements';
import { routineFlows } from './routine-flows';
import { routineResults } from './routine-results';
import { routines } from './routines';
import { fileSearch, messageSearch } from './search';
import { sessionSettings } from './session-settings';
import { sharedTables } from './shared-tables';
import { sidebar } from './sidebar';
import { signInRelay } from './sign-in-relay';
import { skills, skillsAdmin } from './skills';
import { storage } from './storage';
import { tasks, threads } from './tasks';
import { usage } from './usage';
import { newVault, vault } from './vault';
import { whatsApp } from './whatsapp';
import { workflows } from './workflows';
import { workflowsGithub } from './workflows-github';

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
  requests,
  browserSecrets,
  focusUse,
  channels,
  channelSettings,
  workflows,
  workflowsGithub,
  browser,
  browserViews,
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
