/*
 * Builds the requests that the app makes about the agents of a server, from their memories and
 * skills to their folders, session settings and photos. Most request functions are wrapped by
 * `always`, `optional` or `required` from `hostActions`, which tie them to the context and, for
 * the latter two, to a capability. Loading and saving memories go their own way, because they pass
 * on what the server supports or keep the query cache in step with the answer. `agentChecks`
 * stands beside the actions and tells what a server can do.
 */
import { type AgentMemory, isAgentMemory } from '#/contracts/agents/agent-memory';
import {
  type AgentModelOption,
  isAgentModelOption,
  isClientAgentModelOption,
} from '#/contracts/providers/agent-models';
import { TEAM_SEMANTIC_TAGS_CAPABILITY } from '#/contracts/team-protocol/adapters/v9';
import { AGENT_FOLDERS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-folders-v1';
import { AGENT_MEMORIES_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-memories-v1';
import { AGENT_SESSION_SETTINGS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-session-settings-v1';
import { CONTEXT_RESET_CAPABILITY } from '#/contracts/team-protocol/features/agents/context-reset-v1';
import { SHARED_TABLES_CAPABILITY } from '#/contracts/team-protocol/features/agents/shared-tables-v1';
import { SKILLS_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { TEAM_AGENT_CREATE_MODEL_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { PROVIDER_ACCOUNTS_CAPABILITY } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { random } from '#/platform/random';
import {
  readAgentMemories,
  readAgentMemorySelection,
  type SetAgentMemoryInclusionInput,
  setAgentMemoryInclusion,
} from '#/team-client/requests/agent-memory-requests';
import { effectRequest } from '#/team-client/requests/request-types';
import { clearAgentContext, listInstalledSkills } from '#/team-client/requests/team-api-requests';
import {
  addAgentFolder,
  browseAgentFolders,
  deleteSharedTable,
  excludeAgentFolder,
  includeAgentFolder,
  installAgentSkill,
  listAgentSkills,
  listSharedTables,
  readAgentFolders,
  readAgentSessionSettings,
  removeAgentFolder,
  resetAgentSessionSetting,
  setAgentSessionSetting,
  setAgentSkillEnabled,
  uninstallAgentSkill,
} from '#/team-client/team-admin/agent-requests';
import {
  listProviderAccounts,
  setAgentProviderAccount,
} from '#/team-client/team-admin/provider-requests';
import { queryKeys, saveAgentRecord } from '../model/query-keys';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { requestAgentAvatar } from './agent-avatar';
import { createAgentSettingsActions } from './agent-settings-actions';
import { featureCheck, serverHas } from './capability-gates';
import { hostActions } from './host-actions';

const { agent, agents } = TEAM_API_ROUTES;

/**
 * Two guards with different jobs: an entry that fails the first makes the whole answer invalid,
 * while one that passes it and fails the second is dropped without an error. Of three entries that
 * all pass the first guard, with one failing the second, two come back. An empty array is valid
 * and gives an empty list.
 */
function decodeModels(answer: unknown): AgentModelOption[] {
  if (!Array.isArray(answer) || !answer.every(isClientAgentModelOption)) {
    throw new Error('The host returned invalid models.');
  }
  return answer.filter(isAgentModelOption);
}

/**
 * The two checks have different shapes: `canStartNewChat` is what `has` gives right here, while
 * `canChooseNewAgentModel` is a function that looks nothing up until it is called with a server.
 */
export function agentChecks(context: HostRequestContext) {
  const has = featureCheck(context);
  return {
    canStartNewChat: has(CONTEXT_RESET_CAPABILITY),
    // Named only when asked: the list of all capabilities has to load for it, and the start can do without.
    canChooseNewAgentModel: (serverId: string) =>
      serverHas(context, serverId, TEAM_AGENT_CREATE_MODEL_CAPABILITY),
  };
}

/**
 * The settings actions are spread into the middle of the result, so an action of the same name
 * further down would replace one of theirs. `duplicateAgent` draws a new `operationId` for each
 * call, which makes a second call a separate operation to the server.
 */
export function createAgentActions(context: HostRequestContext) {
  const { queryClient, queryScope, request, teamApi } = context;
  const { always, optional, required } = hostActions(context);

  // Each of these gates joins one capability to the message key for that feature. Actions of one
  // feature share a gate, so a new folder action, say, belongs behind `folders` to be refused in
  // the same words as the others.
  const skills = required(SKILLS_ADMIN_CAPABILITY, 'mobile.agent.skill.manageUnsupported');
  const tables = required(SHARED_TABLES_CAPABILITY, 'mobile.agent.tables.unsupported');
  const folders = required(AGENT_FOLDERS_CAPABILITY, 'mobile.agent.folders.unsupported');
  const session = required(AGENT_SESSION_SETTINGS_CAPABILITY, 'mobile.agent.session.unsupported');
  const accounts = required(
    PROVIDER_ACCOUNTS_CAPABILITY,
    'mobile.agent.runtime.accountUnsupported',
  );
  const newChat = required(CONTEXT_RESET_CAPABILITY, 'mobile.agent.newChat.unsupported');

  // Two lists of skills, from different requests and under different capabilities. A wrapped
  // function gets `api` as its first argument from the wrapper; the caller gives the rest and then
  // the server's id, as `loadAgentSkills` does below.
  const loadManagedSkills = skills(listAgentSkills);
  const loadSkills = optional(TEAM_SEMANTIC_TAGS_CAPABILITY)(listInstalledSkills);

  const memoryApi = (serverId: string) => effectRequest(teamApi(serverId));
  // Asked anew on every load and handed to the reading request, so the choice follows what is
  // known of the server at that moment.
  const hasMemoryPages = (serverId: string) =>
    serverHas(context, serverId, AGENT_MEMORIES_CAPABILITY);

  return {
    loadAgentMemories: async (agentId: string, serverId: string) =>
      runTeamRequest(readAgentMemories(memoryApi(serverId), agentId, hasMemoryPages(serverId))),
    loadAgentMemorySelection: async (agentId: string, serverId: string) =>
      runTeamRequest(
        readAgentMemorySelection(memoryApi(serverId), agentId, hasMemoryPages(serverId)),
      ),
    // The answer is the whole selection after the change, so it goes straight into the cache and
    // needs no second read.
    async setAgentMemoryInclusion(input: SetAgentMemoryInclusionInput, serverId: string) {
      // Made before the `try`, so that success writes and failure invalidates the very same cache
      // entry.
      const queryKey = queryKeys.agentRecord(
        queryScope,
        serverId,
        input.agentId,
        'memory-selection',
      );
      try {
        const selection = await runTeamRequest(setAgentMemoryInclusion(memoryApi(serverId), input));
        queryClient.setQueryData(queryKey, selection);
        return selection;
      } catch (error) {
        // The change may have arrived all the same.
        void queryClient.invalidateQueries({ queryKey });
        // The refetch is not awaited, so the caller hears of the failure at once, while the cache
        // finds out separately what the server really holds.
        throw error;
      }
    },
    /** A memory without an id is new. */
    async saveAgentMemory(agentId: string, text: string, serverId: string, memoryId?: string) {
      // A well-formed record is not enough: it must belong to this agent and, for an edit, carry
      // the id that was edited. An answer with id `m2` to an edit of `m1` is refused, whereas a
      // new memory may come back under any id, as the server chooses it.
      const isSaved = (answer: unknown): answer is AgentMemory =>
        isAgentMemory(answer) &&
        answer.agentId === agentId &&
        (memoryId === undefined || answer.id === memoryId);
      const decode = (answer: unknown) => {
        if (!isSaved(answer)) throw new Error('The host returned an invalid saved record.');
        return answer;
      };
      // The request goes in as a function, so that `saveAgentRecord` starts it itself, together
      // with its work on the cached `memories` of this agent. Only an undefined `memoryId` picks
      // POST.
      return saveAgentRecord(
        queryClient,
        queryKeys.agentRecord(queryScope, serverId, agentId, 'memories'),
        () =>
          memoryId === undefined
            ? request('POST', agent.memories(agentId), decode, { text }, serverId)
            : request('PATCH', agent.memory(agentId, memoryId), decode, { text }, serverId),
      );
    },
    deleteAgentMemory: always((api, agentId: string, memoryId: string) =>
      api('DELETE', agent.memory(agentId, memoryId), ignoreResponse),
    ),

    loadAgentModels: always((api) => api('GET', agents.models, decodeModels)),

    // Without `admin`, the list comes from the request for installed skills, which doesn't depend
    // on the capability for managing them.
    loadAgentSkills: async (agentId: string, serverId: string, admin = false) =>
      admin ? loadManagedSkills(agentId, serverId) : loadSkills(agentId, serverId),
    installAgentSkill: skills(installAgentSkill),
    setAgentSkillEnabled: skills(setAgentSkillEnabled),
    uninstallAgentSkill: skills(uninstallAgentSkill),

    ...createAgentSettingsActions(context),

    loadProviderAccounts: optional(PROVIDER_ACCOUNTS_CAPABILITY)(listProviderAccounts),
    setAgentProviderAccount: accounts(setAgentProviderAccount),
    startNewChat: newChat(clearAgentContext),

    loadAgentSessionSettings: optional(AGENT_SESSION_SETTINGS_CAPABILITY)(readAgentSessionSettings),
    setAgentSessionSetting: session(setAgentSessionSetting),
    resetAgentSessionSetting: session(resetAgentSessionSetting),

    loadAgentFolders: folders(readAgentFolders),
    addAgentFolder: folders(addAgentFolder),
    removeAgentFolder: folders(removeAgentFolder),
    excludeAgentFolder: folders(excludeAgentFolder),
    includeAgentFolder: folders(includeAgentFolder),
    browseAgentFolders: folders((api, agentId: string, path: string | null) =>
      browseAgentFolders(api, { agentId, path }),
    ),

    listSharedTables: tables(listSharedTables),
    deleteSharedTable: tables(deleteSharedTable),

    // Takes the plain `request`, since a photo needs the download option that `requestAgentAvatar`
    // passes along.
    loadAgentAvatar: (agentId: string, avatarUrl: string, serverId: string) =>
      requestAgentAvatar(request, agentId, avatarUrl, serverId),
    duplicateAgent: always((api, agentId: string) =>
      api('POST', agent.duplicate(agentId), ignoreResponse, { operationId: random.uuid() }),
    ),
  };
}
