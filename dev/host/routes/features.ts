import type { Feature } from '../feature';
import { agentAccess } from './agent-access';
import { agentFolders } from './agent-folders';
import { agentImports } from './agent-imports';
import { hiddenAgents, notificationLevels } from './agent-lists';
import { agentSettings } from './agent-settings';
import { agentSetup } from './agent-setup';
import { agents } from './agents';
import { attachments } from './attachments';
import { avatars } from './avatars';
import { browser } from './browser';
import { browserViews } from './browser-views';
import { channelSettings } from './channel-settings';
import { channels } from './channels';
import { compatibility } from './compatibility';
import { contextReset } from './context-reset';
import { conversations } from './conversations';
import { duplicates } from './duplicate';
import { eventRoutines, routineRecovery } from './event-routines';
import { focusUse } from './focus-use';
import { marketplace, templates } from './marketplace';
import { memories, memorySelection } from './memories';
import { messages } from './messages';
import { queue } from './queue';
import { queueEdits } from './queue-edits';
import { browserSecrets, requests } from './requests';
import { requirements } from './requirements';
import { routineFlows } from './routine-flows';
import { routines } from './routines';
import { fileSearch, messageSearch } from './search';
import { sessionSettings } from './session-settings';
import { sharedTables } from './shared-tables';
import { sidebar } from './sidebar';
import { skills, skillsAdmin } from './skills';
import { tasks, threads } from './tasks';
import { usage } from './usage';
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
];
