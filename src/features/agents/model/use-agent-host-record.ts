/*
 * Reads and changes one kind of an agent's settings, with the same steps for each kind. `SOURCES`
 * says which server check a kind needs and which two requests serve it; `useAgentHostRecord` looks
 * up the kind, queries the record and hands it to `useSetting`. The query, the answer to a change
 * and a later reading share one query key, so they meet in one cache entry.
 */
import { useQuery } from '@tanstack/react-query';
import type {
  AgentAdminSettings,
  AgentBackupModelSettings,
  AgentHostSettings,
  AgentNewChatSettings,
  AgentPlanCardSettings,
  AgentTaskLimitSettings,
} from '#/contracts/agents/agent-permission-settings';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type DataState, readState } from '#/features/pages/model/page-state';
import { type ServerCheck, useServerChecks } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useServerAgent } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceActions } from '#/features/workspace/model/workspace-value-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { putAnswer } from '#/shared/lib/query-client';
import { type Setting, useSetting } from '#/shared/lib/use-setting';

/** What a server keeps of an agent for its owners and admins alone, each part a feature of its own. */
type HostRecords = {
  admin: AgentAdminSettings;
  host: AgentHostSettings;
  'task-limit': AgentTaskLimitSettings;
  'new-chat': AgentNewChatSettings;
  'plan-card': AgentPlanCardSettings;
  'backup-models': AgentBackupModelSettings;
};

/**
 * `load` may find nothing and give null, while `update` takes only the fields that change and
 * answers with the whole record.
 */
type Requests<Settings> = {
  load(agentId: string, serverId: string): Promise<Settings | null>;
  update(change: Partial<Settings> & { agentId: string }, serverId: string): Promise<Settings>;
};

type Source<Settings> = {
  check: ServerCheck;
  failed?: MobileKey;
  /**
   * A function, since the actions come from a hook and are not there yet when this table is built.
   */
  requests(actions: WorkspaceActions): Requests<Settings>;
};

/**
 * The mapped type ties each kind to its own settings, so requests of another kind do not compile
 * unless their types fit.
 */
const SOURCES: { [Kind in keyof HostRecords]: Source<HostRecords[Kind]> } = {
  admin: {
    check: 'canManageAgentAccess',
    failed: 'mobile.agent.access.failed',
    requests: (actions) => ({
      load: actions.loadAgentAdminSettings,
      update: actions.updateAgentAdminSettings,
    }),
  },
  host: {
    check: 'canManageAgentHostSettings',
    requests: (actions) => ({
      load: actions.loadAgentHostSettings,
      update: actions.updateAgentHostSettings,
    }),
  },
  'task-limit': {
    check: 'canManageAgentTaskLimit',
    requests: (actions) => ({
      load: actions.loadAgentTaskLimit,
      update: actions.updateAgentTaskLimit,
    }),
  },
  'new-chat': {
    check: 'canManageAgentNewChat',
    requests: (actions) => ({
      load: actions.loadAgentNewChat,
      update: actions.updateAgentNewChat,
    }),
  },
  'plan-card': {
    check: 'canManageAgentPlanCard',
    requests: (actions) => ({
      load: actions.loadAgentPlanCard,
      update: actions.updateAgentPlanCard,
    }),
  },
  'backup-models': {
    check: 'canManageAgentBackupModels',
    requests: (actions) => ({
      load: actions.loadAgentBackupModels,
      update: actions.updateAgentBackupModels,
    }),
  },
};

/** The agent that a page is about, by its address, and whether it can be changed now. */
export type AgentAddress = { agentId: string; serverId: string; available: boolean };

export type AgentHostRecord<Settings> = Setting<Settings | null> & {
  /** What the server has said last, while `value` has what the user has chosen since. */
  held: Settings | null;
  /** For the page: "ready" also where the server has no such feature. */
  state: DataState;
  retry(): Promise<unknown>;
};

/**
 * One record of an agent's settings, and its change. Its value is null for who may not see it, and until it has
 * come.
 */
export function useAgentHostRecord<Kind extends keyof HostRecords>(
  { agentId, serverId, available }: AgentAddress,
  kind: Kind,
): AgentHostRecord<HostRecords[Kind]> {
  type Settings = HostRecords[Kind];
  // The annotation gives `load` and `update` one common `Settings` type; a kind without its own
  // `failed` text gets the general one.
  const { check, failed = 'mobile.agent.host.failed', requests }: Source<Settings> = SOURCES[kind];
  const { load, update } = requests(useMobileWorkspaceActions());
  const { [check]: isOffered } = useServerChecks(serverId, check);
  const name = useServerAgent(serverId, agentId)?.name ?? '';
  const administers = canAdministerServer(useServer(serverId)?.role);
  // `kind` is part of the key, so two records of the same agent do not overwrite each other.
  const queryKey = queryKeys.agentRecord(useQueryScope(), serverId, agentId, kind);
  const query = useQuery({
    queryKey,
    queryFn: () => load(agentId, serverId),
    enabled: available && isOffered,
    retry: false,
    staleTime: 0,
  });
  // The role is asked here and not in `enabled`, so a record that is already cached is hidden as
  // soon as the user no longer administers the server. Data that has not come yet becomes null as
  // well.
  const held: Settings | null = (administers && query.data) || null;
  // `agentId` comes after the spread, so it holds whatever the change contains.
  const setting = useSetting<Settings | null>(
    held,
    async (change) => putAnswer(queryKey, update({ ...change, agentId }, serverId)),
    {
      failed,
      failedParams: { name },
      page: 'mobile.computerTools.servers.openSettings',
      // Without `throwOnError`, a failed refetch would resolve with the data from before, and an
      // old record would pass for a fresh one.
      read: async () => (await query.refetch({ throwOnError: true })).data,
    },
  );
  // Where the feature is not offered the query is disabled and no data will come, so "ready" keeps
  // the page from waiting for it.
  return {
    ...setting,
    held,
    state: isOffered ? readState(query) : 'ready',
    retry: query.refetch,
  };
}
