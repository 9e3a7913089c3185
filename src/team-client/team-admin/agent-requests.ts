/*
 * Defines the admin requests about agents: their skills, session settings, folders, visibility and
 * notification levels, along with the shared tables of a host. Each constant is a function made by
 * `adminRequest` that takes the host's request function and its input, and returns an operation
 * that posts to one fixed route. The last argument shapes the body: `aboutAgent` wraps a bare
 * agent ID, `copyOf` sends an object as it is, and small functions pick members by name. Several
 * changes share a decoder with the matching read, so callers get the new state back without asking
 * again.
 */
import {
  decodeAgentExclusionChangeFromMain,
  decodeAgentFolderBrowse,
  decodeAgentFolderChangeFromMain,
  decodeAgentFolderListFromMain,
} from '#/contracts/agents/agent-folders';
import {
  isAgentSessionSettings,
  type ResetAgentSessionSetting,
  type SetAgentSessionSetting,
} from '#/contracts/agents/agent-session-settings';
import type {
  ServerNotificationLevel,
  SetAgentNotificationLevelInput,
} from '#/contracts/hosts/notification-levels';
import { decodeSharedTables } from '#/contracts/hosts/shared-tables';
import { decodeInstalledSkill, decodeInstalledSkills } from '#/contracts/marketplace/skills';
import { AGENT_FOLDERS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-folders-v1';
import {
  AGENT_HIDDEN_ROUTES,
  decodeHiddenAgents,
} from '#/contracts/team-protocol/features/agents/agent-hidden-v1';
import {
  AGENT_NOTIFICATION_LEVELS_ROUTES,
  decodeAgentNotificationLevels,
} from '#/contracts/team-protocol/features/agents/agent-notification-levels-v1';
import { AGENT_SESSION_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-session-settings-v1';
import { SHARED_TABLES_ROUTES } from '#/contracts/team-protocol/features/agents/shared-tables-v1';
import { SKILLS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { guardedDecoder, ignoreResponse } from '#/contracts/values/decoder-helpers';
import { aboutAgent, adminRequest, copyOf } from './admin-request';

type AgentSkill = { agentId: string; skillId: string };

export type InstallAgentSkillInput = AgentSkill & { versionId: string };

/**
 * The input is the bare ID: `listAgentSkills(api, 'mira')` sends `{ agentId: 'mira' }`.
 */
export const listAgentSkills = adminRequest(
  'listAgentSkills',
  SKILLS_ADMIN_ROUTES.list,
  decodeInstalledSkills,
  aboutAgent,
);
/**
 * `copyOf<…>` only fixes the type here and calls nothing; `adminRequest` takes the input of the
 * finished function from it. At run time the copy keeps every own member of the object, including
 * ones the type doesn't name.
 */
export const installAgentSkill = adminRequest(
  'installAgentSkill',
  SKILLS_ADMIN_ROUTES.install,
  decodeInstalledSkill,
  copyOf<InstallAgentSkillInput>,
);
/**
 * Answers with the one changed skill, not with the agent's whole list.
 */
export const setAgentSkillEnabled = adminRequest(
  'setAgentSkillEnabled',
  SKILLS_ADMIN_ROUTES.setEnabled,
  decodeInstalledSkill,
  copyOf<AgentSkill & { enabled: boolean }>,
);
/** A skill that was changed on the host goes only with `removeModified`. */
export const uninstallAgentSkill = adminRequest(
  'uninstallAgentSkill',
  SKILLS_ADMIN_ROUTES.uninstall,
  ignoreResponse,
  copyOf<AgentSkill & { removeModified?: true }>,
);

/**
 * Shared by read, set and reset, so all three must answer with the full settings.
 */
const decodeSessionSettings = guardedDecoder(isAgentSessionSettings, 'session settings response');

export const readAgentSessionSettings = adminRequest(
  'readAgentSessionSettings',
  AGENT_SESSION_SETTINGS_ROUTES.read,
  decodeSessionSettings,
  aboutAgent,
);
export const setAgentSessionSetting = adminRequest(
  'setAgentSessionSetting',
  AGENT_SESSION_SETTINGS_ROUTES.set,
  decodeSessionSettings,
  copyOf<SetAgentSessionSetting>,
);
/**
 * Gives back the settings after the reset, in the same form as a read.
 */
export const resetAgentSessionSetting = adminRequest(
  'resetAgentSessionSetting',
  AGENT_SESSION_SETTINGS_ROUTES.reset,
  decodeSessionSettings,
  copyOf<ResetAgentSessionSetting>,
);

type AgentFolder = { agentId: string; path: string };

export const readAgentFolders = adminRequest(
  'readAgentFolders',
  AGENT_FOLDERS_ROUTES.read,
  decodeAgentFolderListFromMain,
  aboutAgent,
);
/** `replace` is the path of a missing folder that the new one stands for. */
export const addAgentFolder = adminRequest(
  'addAgentFolder',
  AGENT_FOLDERS_ROUTES.add,
  decodeAgentFolderChangeFromMain,
  copyOf<AgentFolder & { replace?: string }>,
);
/**
 * Adding and removing share one decoder, while excluding and including share another, because the
 * two pairs answer in different forms.
 */
export const removeAgentFolder = adminRequest(
  'removeAgentFolder',
  AGENT_FOLDERS_ROUTES.remove,
  decodeAgentFolderChangeFromMain,
  copyOf<AgentFolder>,
);
export const excludeAgentFolder = adminRequest(
  'excludeAgentFolder',
  AGENT_FOLDERS_ROUTES.exclude,
  decodeAgentExclusionChangeFromMain,
  copyOf<AgentFolder>,
);
export const includeAgentFolder = adminRequest(
  'includeAgentFolder',
  AGENT_FOLDERS_ROUTES.include,
  decodeAgentExclusionChangeFromMain,
  copyOf<AgentFolder>,
);
/** Without a path, the host begins where it likes. */
export const browseAgentFolders = adminRequest(
  'browseAgentFolders',
  AGENT_FOLDERS_ROUTES.browse,
  decodeAgentFolderBrowse,
  copyOf<{ agentId: string; path: string | null }>,
);

/**
 * With no body function the finished request takes nothing but `api` and sends `{}`.
 */
export const listSharedTables = adminRequest(
  'listSharedTables',
  SHARED_TABLES_ROUTES.list,
  decodeSharedTables,
);
/**
 * Takes the bare name and wraps it, since the route expects an object.
 */
export const deleteSharedTable = adminRequest(
  'deleteSharedTable',
  SHARED_TABLES_ROUTES.delete,
  ignoreResponse,
  (name: string) => ({ name }),
);

export const listHiddenAgents = adminRequest(
  'listHiddenAgents',
  AGENT_HIDDEN_ROUTES.read,
  decodeHiddenAgents,
);
/**
 * Decoded like the list above, so a caller can replace its list with the answer. The body is
 * picked by name, and other members of the input stay behind.
 */
export const setAgentHidden = adminRequest(
  'setAgentHidden',
  AGENT_HIDDEN_ROUTES.set,
  decodeHiddenAgents,
  ({ agentId, hidden }: { agentId: string; hidden: boolean }) => ({ agentId, hidden }),
);

export const listAgentNotificationLevels = adminRequest(
  'listAgentNotificationLevels',
  AGENT_NOTIFICATION_LEVELS_ROUTES.read,
  decodeAgentNotificationLevels,
);
/**
 * Shares its decoder with the list and with the server level below, so any of the three answers
 * can replace the levels a caller holds.
 */
export const setAgentNotificationLevel = adminRequest(
  'setAgentNotificationLevel',
  AGENT_NOTIFICATION_LEVELS_ROUTES.set,
  decodeAgentNotificationLevels,
  ({ agentId, level }: SetAgentNotificationLevelInput) => ({ agentId, level }),
);
/** Null lets the user's notifications from the host follow its default again. */
export const setOwnServerNotificationLevel = adminRequest(
  'setOwnServerNotificationLevel',
  AGENT_NOTIFICATION_LEVELS_ROUTES.server,
  decodeAgentNotificationLevels,
  (level: ServerNotificationLevel | null) => ({ level }),
);
