/*
 * Sample calls for the agent actions. Each entry pairs an outcome ('works', 'refused', null or a
 * text key) with a function that gets the actions, an agent id and a server id, and makes the
 * call. Several updates and their matching loads use the same values, so that `asSet` is handed
 * what the update sent. The memory entries hang together by one fixed text: the memory has to be
 * saved before it can be looked up, included or deleted.
 */
import type { AgentBackupModels } from '#/contracts/agents/agent-summary';
import type { createAgentActions } from '../../api/agent-actions';
import { asSet, type HostActions, kept, type SampleCalls } from './sample-call';

/**
 * Shared by five updates: host settings, backup models, task limit, new chat and plan card. The
 * loads that belong to them carry null instead.
 */
const HOST = 'mobile.agent.host.unsupported';
/**
 * Here the load and the browsing carry the key as well, unlike skills and session settings, whose
 * loads carry null.
 */
const FOLDERS = 'mobile.agent.folders.unsupported';
const SKILLS = 'mobile.agent.skill.manageUnsupported';
const SESSION = 'mobile.agent.session.unsupported';
const TABLES = 'mobile.agent.tables.unsupported';

/**
 * This and `path` are named like the fields they fill, so that the calls can pass them in
 * shorthand, and so that calls on one skill or folder mean the same one.
 */
const skillId = 'recipes';
const path = '/home/ada';
/**
 * One object for the update and for the load that is compared with it; change it here and both
 * sides stay in step.
 */
const backupModels: AgentBackupModels = {
  automatic: false,
  order: [{ provider: 'codex', model: 'gpt-5-codex' }],
};
/**
 * Counts on for as long as the module is loaded. It is raised before use, so the first address
 * ends in v=1 and the next in v=2; starting over would repeat an address.
 */
let photoVersion = 0;
/** Another one each time, as the phone keeps those that it has. */
const newPhoto = (agentId: string) =>
  `https://host.example/v1/agents/${agentId}/avatar?v=${++photoVersion}`;

/**
 * Finds the memory by its text, as the save hands back no id that is used here. The text must stay
 * equal to the one in `saveAgentMemory`, or the entries for inclusion and deletion lose their
 * memory.
 */
async function memoryOf(actions: HostActions, agentId: string, serverId: string) {
  const memories = await actions.loadAgentMemories(agentId, serverId);
  return kept(memories, ({ text }) => text === 'Likes green tea.');
}

/**
 * An update stands before the load that expects its value, and the deletion of the memory after
 * everything that looks it up; keep that order when adding entries. `satisfies` checks the table
 * against the names of the agent actions, yet leaves each entry its own narrow type.
 */
export const AGENT_CALLS = {
  saveAgentMemory: ['works', (a, id, on) => a.saveAgentMemory(id, 'Likes green tea.', on)],
  loadAgentMemories: ['works', memoryOf],
  loadAgentMemorySelection: [null, (a, id, on) => a.loadAgentMemorySelection(id, on)],
  setAgentMemoryInclusion: [
    'refused',
    async (a, agentId, on) => {
      // Renamed, since the id of the memory and that of the agent are both needed below.
      const { id: memoryId } = await memoryOf(a, agentId, on);
      const selection = await a.loadAgentMemorySelection(agentId, on);
      const known = selection?.selections.find((one) => one.memoryId === memoryId);
      // The change names the revision it builds on. A memory listed with revision 4 sends 4; one
      // without an entry, or an answer without a selection, sends 0.
      const expectedRevision = known?.revision ?? 0;
      // `as const` keeps the literal type: in a separate variable, the inclusion would otherwise
      // widen to any string.
      const changes = [{ memoryId, inclusion: 'searchable' as const, expectedRevision }];
      return a.setAgentMemoryInclusion({ agentId, changes }, on);
    },
  ],
  deleteAgentMemory: [
    'works',
    async (a, id, on) => a.deleteAgentMemory(id, (await memoryOf(a, id, on)).id, on),
  ],

  loadAgentModels: ['works', (a, _, on) => a.loadAgentModels(on)],
  loadAgentAvatar: ['works', (a, id, on) => a.loadAgentAvatar(id, newPhoto(id), on)],
  duplicateAgent: ['works', (a, id, on) => a.duplicateAgent(id, on)],
  startNewChat: ['mobile.agent.newChat.unsupported', (a, id, on) => a.startNewChat(id, on)],

  installAgentSkill: [
    SKILLS,
    (a, agentId, on) => a.installAgentSkill({ agentId, skillId, versionId: 'recipes-4' }, on),
  ],
  setAgentSkillEnabled: [
    SKILLS,
    (a, agentId, on) => a.setAgentSkillEnabled({ agentId, skillId, enabled: false }, on),
  ],
  uninstallAgentSkill: [
    SKILLS,
    (a, agentId, on) => a.uninstallAgentSkill({ agentId, skillId }, on),
  ],
  loadAgentSkills: [null, (a, id, on) => a.loadAgentSkills(id, on)],

  updateAgentAdminSettings: [
    'mobile.agent.access.unsupported',
    (a, agentId, on) => a.updateAgentAdminSettings({ agentId, autoApprove: false }, on),
  ],
  loadAgentAdminSettings: [
    null,
    (a, id, on) => asSet(a.loadAgentAdminSettings(id, on), { autoApprove: false }),
  ],
  updateAgentHostSettings: [
    HOST,
    (a, agentId, on) => a.updateAgentHostSettings({ agentId, busyMessageMode: 'steer' }, on),
  ],
  loadAgentHostSettings: [
    null,
    (a, id, on) => asSet(a.loadAgentHostSettings(id, on), { busyMessageMode: 'steer' }),
  ],
  updateAgentBackupModels: [
    HOST,
    (a, agentId, on) => a.updateAgentBackupModels({ agentId, backupModels }, on),
  ],
  loadAgentBackupModels: [
    null,
    (a, id, on) => asSet(a.loadAgentBackupModels(id, on), { backupModels }),
  ],
  updateAgentTaskLimit: [
    HOST,
    (a, agentId, on) => a.updateAgentTaskLimit({ agentId, taskLimit: 3 }, on),
  ],
  loadAgentTaskLimit: [null, (a, id, on) => asSet(a.loadAgentTaskLimit(id, on), { taskLimit: 3 })],
  updateAgentNewChat: [
    HOST,
    (a, agentId, on) => a.updateAgentNewChat({ agentId, allowNewChat: false }, on),
  ],
  loadAgentNewChat: [
    null,
    (a, id, on) => asSet(a.loadAgentNewChat(id, on), { allowNewChat: false }),
  ],
  updateAgentPlanCard: [
    HOST,
    (a, agentId, on) => a.updateAgentPlanCard({ agentId, quickAcknowledgement: true }, on),
  ],
  loadAgentPlanCard: [
    null,
    (a, id, on) => asSet(a.loadAgentPlanCard(id, on), { quickAcknowledgement: true }),
  ],

  setAgentSessionSetting: [
    SESSION,
    (a, agentId, on) =>
      a.setAgentSessionSetting({ agentId, settingId: 'web-search', value: false }, on),
  ],
  loadAgentSessionSettings: [null, (a, id, on) => a.loadAgentSessionSettings(id, on)],
  resetAgentSessionSetting: [
    SESSION,
    (a, agentId, on) => a.resetAgentSessionSetting({ agentId, settingId: 'web-search' }, on),
  ],

  loadProviderAccounts: [null, (a, _, on) => a.loadProviderAccounts(on)],
  setAgentProviderAccount: [
    'mobile.agent.runtime.accountUnsupported',
    (a, agentId, on) => a.setAgentProviderAccount({ agentId, accountId: null }, on),
  ],

  loadAgentFolders: [FOLDERS, (a, id, on) => a.loadAgentFolders(id, on)],
  addAgentFolder: [FOLDERS, (a, agentId, on) => a.addAgentFolder({ agentId, path }, on)],
  removeAgentFolder: [FOLDERS, (a, agentId, on) => a.removeAgentFolder({ agentId, path }, on)],
  excludeAgentFolder: [FOLDERS, (a, agentId, on) => a.excludeAgentFolder({ agentId, path }, on)],
  includeAgentFolder: [FOLDERS, (a, agentId, on) => a.includeAgentFolder({ agentId, path }, on)],
  browseAgentFolders: [FOLDERS, (a, id, on) => a.browseAgentFolders(id, null, on)],

  listSharedTables: [TABLES, (a, _, on) => a.listSharedTables(on)],
  deleteSharedTable: [TABLES, (a, _, on) => a.deleteSharedTable('testers', on)],
} satisfies SampleCalls<keyof ReturnType<typeof createAgentActions>>;
