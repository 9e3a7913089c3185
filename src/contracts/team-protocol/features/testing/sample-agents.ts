/*
 * Gives the agent, skill, folder and marketplace routes one example input and one example answer
 * each, as rows of route, input, answer. The constants above the table are fragments that the rows
 * use whole or spread into larger objects, so one id or path stays the same across related rows.
 * Loading the module only builds this data and calls no route. Rows share the fragments by
 * reference, so code that changed an object taken from one row would change it in other rows too.
 */
import { AGENT_ADMIN_ROUTES } from '../agents/agent-admin-v1';
import { AGENT_BACKUP_MODELS_ROUTES } from '../agents/agent-backup-models-v1';
import { AGENT_FOLDERS_ROUTES } from '../agents/agent-folders-v1';
import { AGENT_HIDDEN_ROUTES } from '../agents/agent-hidden-v1';
import { AGENT_HOST_SETTINGS_ROUTES } from '../agents/agent-host-settings-v1';
import { AGENT_NEW_CHAT_ROUTES } from '../agents/agent-new-chat-v1';
import { AGENT_NOTIFICATION_LEVELS_ROUTES } from '../agents/agent-notification-levels-v1';
import { AGENT_PLAN_CARD_ROUTES } from '../agents/agent-plan-card-v1';
import { AGENT_TASK_LIMIT_ROUTES } from '../agents/agent-task-limit-v1';
import { AGENT_UPDATE_ROUTES } from '../agents/agent-update-v1';
import { CONTEXT_RESET_ROUTES } from '../agents/context-reset-v1';
import { SHARED_TABLES_ROUTES } from '../agents/shared-tables-v1';
import { SKILLS_ADMIN_ROUTES } from '../agents/skills-admin-v1';
import { AGENT_INSTALL_ROUTES } from '../marketplace/agent-install-v1';
import { MARKETPLACE_PINNED_ROUTES } from '../marketplace/marketplace-pinned-v1';
import type { RouteExample } from './sample-route';

/**
 * Stands alone as the input of the settings reads and is spread into the update inputs, so a new
 * id here reaches those rows. The hidden and levels answers repeat 'mira' as a literal and would
 * have to be edited by hand.
 */
const agent = { agentId: 'mira' };

/**
 * Answers both the read and the update. The update row sends access 'workspace' and still gets
 * 'full' back, so a pair shows the form of input and answer and does not replay a change.
 */
const access = { access: 'full', autoApprove: true, autoApproveLocked: false };
/**
 * busyMessageMode is null while defaultBusyMessageMode holds a value, which keeps the nullable
 * case in the example. The update row sends the same null, so null appears in both directions.
 */
const hostSettings = {
  computerUse: true,
  allowAutomation: false,
  busyMessageMode: null,
  defaultBusyMessageMode: 'queue',
};
const model = { provider: 'claude', model: 'sonnet-5' };
/**
 * The two entries differ on purpose of coverage: the first has just provider and model, the second
 * also has providerAccountId. Keep one of each, or one of the two entry forms goes unshown.
 */
const backupModels = {
  automatic: false,
  order: [model, { provider: 'codex', model: 'gpt-6', providerAccountId: 'a0123456789abcdef' }],
};

/**
 * Serves as the whole answer of the read and as the list inside each folder change. Its one folder
 * has found false, and the excluded path lies below that folder.
 */
const folders = {
  workspace: '/home/mira/work',
  shared: '/home/shared',
  folders: [{ path: '/home/mira/notes', found: false }],
  excluded: ['/home/mira/notes/private'],
};
const folder = { ...agent, path: '/home/mira/photos' };
/**
 * The input path /home/mira/photos lies under coverage.folder /home/mira, which is what the
 * 'covered' outcome with reason 'in-folder' expresses. Taking path from folder keeps input and
 * answer on the same path.
 */
const folderChange = {
  list: folders,
  outcome: 'covered',
  path: folder.path,
  coverage: { reason: 'in-folder', folder: '/home/mira' },
};
/**
 * The extra field depends on the outcome: 'refused' brings refusal, 'covered' brings coverage, and
 * the 'removed' answer in the table has neither.
 */
const exclusionChange = { list: folders, outcome: 'refused', path: folder.path, refusal: 'root' };

/**
 * installedVersion 2 is below availableVersion 3, which agrees with state 'update-available'.
 * Change the three together to keep the example coherent.
 */
const skill = {
  skillId: 'skill-1',
  slug: 'weekly-report',
  name: 'Weekly report',
  installedVersion: 2,
  availableVersion: 3,
  state: 'update-available',
  enabled: false,
  origin: 'marketplace',
  description: 'Sums up the week.',
};
/**
 * Reads skillId from skill, so the install inputs and their answer name the same skill. Both the
 * admin install and the pinned install take this object.
 */
const skillVersion = { ...agent, skillId: skill.skillId, versionId: 'version-3' };

const hidden = { agents: [{ agentId: 'mira' }] };
const levels = { server: 'needs-me', agents: [{ agentId: 'mira', level: 'all' }] };

const listing = { listingId: 'listing-1', timezone: 'Europe/Zurich' };
/**
 * Spread into the two agent installs from the marketplace, while the update rows identify their
 * target by agentId instead. The pinned install becomes listingId, timezone, receiptId and
 * versionId.
 */
const receipt = { receiptId: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44' };
const version = { versionId: 'version-3' };
const added = { agentId: 'nova', name: 'Nova' };

/**
 * The readonly type stops callers from adding or replacing rows at compile time, but it does not
 * freeze the objects inside them. An empty object as input or answer stands for a body without
 * fields.
 */
export const AGENT_EXAMPLES: readonly RouteExample[] = [
  [AGENT_ADMIN_ROUTES.settings, agent, access],
  [AGENT_ADMIN_ROUTES.update, { ...agent, access: 'workspace' }, access],
  [AGENT_HOST_SETTINGS_ROUTES.settings, agent, hostSettings],
  [AGENT_HOST_SETTINGS_ROUTES.update, { ...agent, busyMessageMode: null }, hostSettings],
  [
    AGENT_BACKUP_MODELS_ROUTES.settings,
    agent,
    { backupModels, usageLimitReturn: { ...model, reasoningEffort: 'high' } },
  ],
  [
    AGENT_BACKUP_MODELS_ROUTES.update,
    { ...agent, backupModels },
    { backupModels, usageLimitReturn: null },
  ],
  [AGENT_TASK_LIMIT_ROUTES.settings, agent, { taskLimit: null }],
  [AGENT_TASK_LIMIT_ROUTES.update, { ...agent, taskLimit: 8 }, { taskLimit: 8 }],
  [AGENT_NEW_CHAT_ROUTES.settings, agent, { allowNewChat: true }],
  [AGENT_NEW_CHAT_ROUTES.update, { ...agent, allowNewChat: false }, { allowNewChat: false }],
  [AGENT_PLAN_CARD_ROUTES.settings, agent, { quickAcknowledgement: true }],
  [
    AGENT_PLAN_CARD_ROUTES.update,
    { ...agent, quickAcknowledgement: false },
    { quickAcknowledgement: false },
  ],

  [AGENT_FOLDERS_ROUTES.read, agent, folders],
  [AGENT_FOLDERS_ROUTES.add, { ...folder, replace: '/home/mira/notes' }, folderChange],
  [AGENT_FOLDERS_ROUTES.remove, folder, { list: folders, outcome: 'removed', path: folder.path }],
  [AGENT_FOLDERS_ROUTES.exclude, folder, exclusionChange],
  [AGENT_FOLDERS_ROUTES.include, folder, exclusionChange],
  [
    AGENT_FOLDERS_ROUTES.browse,
    { ...agent, path: null },
    {
      path: '/home',
      parentPath: null,
      entries: [{ name: 'mira', path: '/home/mira' }],
      truncated: false,
      home: '/home/mira',
      volumes: [{ name: 'Backup', path: '/media/backup' }],
    },
  ],

  [SKILLS_ADMIN_ROUTES.list, agent, [skill]],
  [SKILLS_ADMIN_ROUTES.install, skillVersion, skill],
  [SKILLS_ADMIN_ROUTES.setEnabled, { ...agent, skillId: 'skill-1', enabled: false }, skill],
  [SKILLS_ADMIN_ROUTES.uninstall, { ...agent, skillId: 'skill-1', removeModified: true }, {}],

  [SHARED_TABLES_ROUTES.list, {}, [{ name: 'leads', ownerAgentId: 'mira', rowCount: null }]],
  [SHARED_TABLES_ROUTES.delete, { name: 'leads' }, {}],
  [CONTEXT_RESET_ROUTES.clear, agent, {}],
  [AGENT_HIDDEN_ROUTES.read, {}, hidden],
  [AGENT_HIDDEN_ROUTES.set, { ...agent, hidden: true }, hidden],
  [AGENT_NOTIFICATION_LEVELS_ROUTES.read, {}, levels],
  [AGENT_NOTIFICATION_LEVELS_ROUTES.set, { ...agent, level: 'all' }, levels],
  [AGENT_NOTIFICATION_LEVELS_ROUTES.server, { level: null }, { server: null, agents: [] }],

  [AGENT_INSTALL_ROUTES.marketplace, { ...listing, ...receipt }, added],
  [
    AGENT_INSTALL_ROUTES.template,
    {
      templateId: 'template-1',
      timezone: 'Europe/Zurich',
      expectedUpdatedAt: '2026-03-01T08:00:00.000Z',
    },
    added,
  ],
  [AGENT_UPDATE_ROUTES.marketplace, { ...agent, ...listing }, added],
  [MARKETPLACE_PINNED_ROUTES.installAgent, { ...listing, ...receipt, ...version }, added],
  [MARKETPLACE_PINNED_ROUTES.updateAgent, { ...agent, ...listing, ...version }, added],
  [MARKETPLACE_PINNED_ROUTES.installSkill, skillVersion, skill],
];
