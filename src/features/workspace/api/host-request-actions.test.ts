import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { fileSourceFromBytes } from '#/team-client/files/file-source';
import type { ConnectionManager } from '#/team-client/links/link-types';
import { sampleFile } from '../../../../dev/host/sample/files';
import { linkPhone } from '../../../../dev/linked-phone';
import { type DevelopmentPlatform, startPlatform } from '../../../../dev/platform';
import { HOSTS } from '../../../../dev/sample/hosts';
import { createHostRequestActions, type HostRequestActions } from './host-request-actions';
import { plainRequestContext } from './plain-request-context';

// Every action over real connections: with a host that has all features, and with one that has none.

const NEW_HOST = HOSTS.studio.hostId;
const OLD_HOST = HOSTS.workshop.hostId;

type Actions = HostRequestActions['actions'];
type Name = keyof Actions;

/**
 * What happens on a host without the feature. Null is the answer there; a key stands for the text that
 * tells the user what is missing. Else the request is sent, and the host may refuse it.
 */
type Without = null | MobileKey | 'works' | 'refused';
type Call = (actions: Actions, agentId: string, serverId: string) => Promise<unknown>;

const HOST = 'mobile.agent.host.unsupported';
const FOLDERS = 'mobile.agent.folders.unsupported';
const SKILLS = 'mobile.agent.skill.manageUnsupported';
const SESSION = 'mobile.agent.session.unsupported';
const TABLES = 'mobile.agent.tables.unsupported';

const skillId = 'skill-1';
const path = '/home/ada';
const photo = (agentId: string) => `https://host.example/v1/agents/${agentId}/avatar?v=7`;

async function memoryOf(actions: Actions, agentId: string, serverId: string) {
  const memories = await actions.loadAgentMemories(agentId, serverId);
  const memory = memories.find(({ text }) => text === 'Likes green tea.');
  if (memory === undefined) throw new Error('The host has not kept the memory.');
  return memory;
}

/** They run in this order. An action without a call is an error of the types. */
const CALLS: Record<Name, [Without, Call]> = {
  saveAgentMemory: ['works', (a, id, on) => a.saveAgentMemory(id, 'Likes green tea.', on)],
  loadAgentMemories: ['works', memoryOf],
  loadAgentMemorySelection: [null, (a, id, on) => a.loadAgentMemorySelection(id, on)],
  setAgentMemoryInclusion: [
    'refused',
    async (a, agentId, on) => {
      const { id: memoryId } = await memoryOf(a, agentId, on);
      const selection = await a.loadAgentMemorySelection(agentId, on);
      const known = selection?.selections.find((one) => one.memoryId === memoryId);
      const expectedRevision = known?.revision ?? 0;
      const changes = [{ memoryId, inclusion: 'searchable' as const, expectedRevision }];
      return a.setAgentMemoryInclusion({ agentId, changes }, on);
    },
  ],
  deleteAgentMemory: [
    'works',
    async (a, id, on) => a.deleteAgentMemory(id, (await memoryOf(a, id, on)).id, on),
  ],

  loadAgentModels: ['works', (a, _, on) => a.loadAgentModels(on)],
  loadAgentAvatar: ['works', (a, id, on) => a.loadAgentAvatar(id, photo(id), on)],
  duplicateAgent: ['works', (a, id, on) => a.duplicateAgent(id, on)],
  startNewChat: ['mobile.agent.newChat.unsupported', (a, id, on) => a.startNewChat(id, on)],

  installAgentSkill: [
    SKILLS,
    (a, agentId, on) => a.installAgentSkill({ agentId, skillId, versionId: 'v1' }, on),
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

  loadAgentAdminSettings: [null, (a, id, on) => a.loadAgentAdminSettings(id, on)],
  updateAgentAdminSettings: [
    'mobile.agent.access.unsupported',
    (a, agentId, on) => a.updateAgentAdminSettings({ agentId, autoApprove: true }, on),
  ],
  loadAgentHostSettings: [null, (a, id, on) => a.loadAgentHostSettings(id, on)],
  updateAgentHostSettings: [
    HOST,
    (a, agentId, on) => a.updateAgentHostSettings({ agentId, busyMessageMode: null }, on),
  ],
  loadAgentBackupModels: [null, (a, id, on) => a.loadAgentBackupModels(id, on)],
  updateAgentBackupModels: [
    HOST,
    (a, agentId, on) => a.updateAgentBackupModels({ agentId, backupModels: null }, on),
  ],
  loadAgentTaskLimit: [null, (a, id, on) => a.loadAgentTaskLimit(id, on)],
  updateAgentTaskLimit: [
    HOST,
    (a, agentId, on) => a.updateAgentTaskLimit({ agentId, taskLimit: 3 }, on),
  ],
  loadAgentNewChat: [null, (a, id, on) => a.loadAgentNewChat(id, on)],
  updateAgentNewChat: [
    HOST,
    (a, agentId, on) => a.updateAgentNewChat({ agentId, allowNewChat: false }, on),
  ],
  loadAgentPlanCard: [null, (a, id, on) => a.loadAgentPlanCard(id, on)],
  updateAgentPlanCard: [
    HOST,
    (a, agentId, on) => a.updateAgentPlanCard({ agentId, quickAcknowledgement: true }, on),
  ],

  loadAgentSessionSettings: [null, (a, id, on) => a.loadAgentSessionSettings(id, on)],
  setAgentSessionSetting: [
    SESSION,
    (a, agentId, on) =>
      a.setAgentSessionSetting({ agentId, settingId: 'web-search', value: false }, on),
  ],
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
};

/** What no development host answers yet. */
const UNANSWERED = new Set<Name>([
  'loadProviderAccounts',
  'setAgentProviderAccount',
  'loadAgentFolders',
  'addAgentFolder',
  'removeAgentFolder',
  'excludeAgentFolder',
  'includeAgentFolder',
  'browseAgentFolders',
]);

let platform: DevelopmentPlatform;
let manager: ConnectionManager;
let requests: HostRequestActions;
let sent = 0;

beforeAll(async () => {
  platform = await startPlatform({});
  platform.switches.changeHostAge({ hostId: OLD_HOST, age: 'oldest' });
  manager = await linkPhone(platform.accountOrigin, [NEW_HOST, OLD_HOST]);
  const counting: ConnectionManager = {
    ...manager,
    request(...call) {
      sent += 1;
      return manager.request(...call);
    },
  };
  requests = createHostRequestActions(plainRequestContext(counting, [NEW_HOST, OLD_HOST]));
  const { path: file, name, mimeType } = sampleFile('portrait.jpg');
  const upload = fileSourceFromBytes(name, mimeType, new Uint8Array(readFileSync(file)));
  const { avatar } = TEAM_API_ROUTES.agent;
  await manager.request(NEW_HOST, 'PUT', avatar('mira'), ignoreResponse, { upload });
  await manager.request(OLD_HOST, 'PUT', avatar('papers'), ignoreResponse, { upload });
});

afterAll(async () => {
  manager.disposeAll();
  await platform.close();
});

const NAMES = Object.keys(CALLS) as Name[];

test('no action is left out', () => {
  expect(new Set(NAMES)).toEqual(new Set(Object.keys(requests.actions)));
});

test.each(NAMES.filter((name) => !UNANSWERED.has(name)))(
  '%s works on a host with the feature',
  async (name) => {
    const [, call] = CALLS[name];
    sent = 0;
    expect(await call(requests.actions, 'mira', NEW_HOST)).not.toBeNull();
    expect(sent).toBeGreaterThan(0);
  },
);

test.each(NAMES)('%s on a host without any feature', async (name) => {
  const [without, call] = CALLS[name];
  sent = 0;
  const running = call(requests.actions, 'papers', OLD_HOST);
  if (without === null) expect(await running).toBeNull();
  else if (without === 'works') expect(await running).not.toBeNull();
  else if (without === 'refused') await expect(running).rejects.toThrow();
  else await expect(running).rejects.toThrow(new Error(currentText().t(without)));
  expect(sent > 0).toBe(without === 'works' || without === 'refused');
});

test('checks follow what a host has told', () => {
  const { serverCapabilities, ...checks } = requests.checks;
  for (const check of Object.values(checks)) {
    expect([check(NEW_HOST), check(OLD_HOST), check('')]).toEqual([true, false, false]);
  }
  expect(serverCapabilities(NEW_HOST)).toContain('agent-memories-v1');
  expect(serverCapabilities('nowhere')).toBe(serverCapabilities('elsewhere'));
});
