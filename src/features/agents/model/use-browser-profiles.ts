import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type {
  AgentBrowserProfile,
  BrowserProfileList,
  BrowserProfileSummary,
} from '#/contracts/agents/browser-profiles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type DataState, readState, stateOfAll } from '#/features/pages/model/page-state';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { TextBundle } from '#/i18n/text-bundle';
import { putAnswer } from '#/shared/lib/query-client';
import { useSetting } from '#/shared/lib/use-setting';

/**
 * The named browser profiles of a server, for its owners and admins. Each change has ended once the list has
 * been read again.
 */
export function useServerBrowserProfiles(serverId: string) {
  const actions = useMobileWorkspaceActions();
  const { canManageBrowserProfiles: available } = useServerChecksNow(
    serverId,
    'canManageBrowserProfiles',
  );
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const queryKey = queryKeys.serverBrowserProfiles(scope, serverId);
  const query = useQuery({
    queryKey,
    queryFn: () => actions.loadBrowserProfiles(serverId),
    enabled: available,
    retry: false,
    staleTime: 0,
  });

  /** The change itself has worked, whatever becomes of this read. */
  const changed = () => queryClient.invalidateQueries({ queryKey, exact: true });
  const putProfiles = (
    change: (profiles: BrowserProfileSummary[]) => BrowserProfileSummary[],
  ): Promise<unknown> =>
    putAnswer<BrowserProfileList>(
      queryKey,
      (held) => held && { ...held, profiles: change(held.profiles) },
    );

  return {
    /** The server can be asked now. */
    available,
    query,
    profiles: query.data?.profiles,
    /** The agents that use the server's shared browser. */
    sharedAgentIds: query.data?.sharedAgentIds,
    /** Throws when the server can't tell. */
    async readAgain(): Promise<BrowserProfileSummary[]> {
      return (await query.refetch({ throwOnError: true })).data?.profiles ?? [];
    },

    async create(name: string): Promise<BrowserProfileSummary> {
      const created = await actions.createBrowserProfile(name, serverId);
      await putProfiles((held) =>
        held.some(({ id }) => id === created.id) ? held : [...held, created],
      );
      await changed();
      return created;
    },
    async rename(profileId: string, name: string): Promise<void> {
      await actions.updateBrowserProfile({ profileId, name }, serverId);
      await changed();
    },
    async recolor(profileId: string, hue: AvatarHue): Promise<void> {
      await actions.updateBrowserProfile({ profileId, hue }, serverId);
      await changed();
    },
    /** Signs it out of all sites. */
    async clear(profileId: string): Promise<void> {
      await actions.clearBrowserData({ profileId }, serverId);
      await changed();
    },
    async remove(profileId: string): Promise<void> {
      await actions.deleteBrowserProfile(profileId, serverId);
      await putProfiles((held) => held.filter(({ id }) => id !== profileId));
      await changed();
    },
    /** Lets an agent use another browser from now on. */
    async assign(agentId: string, profile: AgentBrowserProfile): Promise<void> {
      const chosen = await actions.updateAgentBrowserProfile({ agentId, profile }, serverId);
      await putAnswer(queryKeys.agentRecord(scope, serverId, agentId, 'browser-profile'), chosen);
      await changed();
    },
  };
}

/** Which browser an agent uses, and which others there are. */
export function useAgentBrowserProfile({ id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>) {
  const { loadAgentBrowserProfile } = useMobileWorkspaceActions();
  const server = useServerBrowserProfiles(serverId);
  const query = useQuery({
    queryKey: queryKeys.agentRecord(useQueryScope(), serverId, id, 'browser-profile'),
    queryFn: () => loadAgentBrowserProfile(id, serverId),
    enabled: server.available,
    retry: false,
    staleTime: 0,
  });
  const heldIn = (profile: AgentBrowserProfile | undefined) => profile && { profile };
  const setting = useSetting(
    heldIn(query.data),
    async ({ profile }) => profile && server.assign(id, profile),
    {
      failed: 'mobile.agent.browserProfile.saveFailed',
      read: async () => heldIn((await query.refetch({ throwOnError: true })).data),
    },
  );
  const state: DataState = stateOfAll([readState(query), readState(server.query)]);
  return {
    /** Of both, as they can only be told together. */
    state,
    profiles: server.profiles,
    /** Absent until the server has told it. */
    chosen: setting.value?.profile,
    choose: (profile: AgentBrowserProfile) => setting.set({ profile }),
    setting,
    refetch: () => Promise.all([query.refetch(), server.query.refetch()]),
  };
}

/** What the browser of an agent is called. */
export function agentBrowserName(
  t: TextBundle['t'],
  browser: AgentBrowserProfile,
  profiles: readonly BrowserProfileSummary[],
): string {
  if (browser.kind === 'shared') return t('mobile.agent.browserProfile.shared');
  if (browser.kind === 'agent') return t('mobile.agent.browserProfile.own');
  const profile = profiles.find(({ id }) => id === browser.profileId);
  return profile?.name ?? t('mobile.agent.browserProfile.missing');
}
