import { type Href, useLocalSearchParams } from 'expo-router';
import {
  type AgentPageName,
  agentPageHref,
  useAgentPage,
} from '#/features/agents/model/use-agent-page';
import { useServerBrowserProfiles } from '#/features/agents/model/use-browser-profiles';
import { readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { firstOf } from '#/shared/lib/route-parameter';

/** The pages about browser profiles lie among those of an agent, or without one among the server's settings. */
export type BrowserProfileStack = { serverId: string; agentId: string | null };

/** By what they are called among the pages of an agent. */
const SERVER_PAGES = {
  'browser-profiles': 'browser-profiles',
  'browser-profile-edit': 'browser-profile',
  'browser-profile-agents': 'browser-profile-agents',
} as const satisfies Partial<Record<AgentPageName, string>>;

/** Without a profile's id, "browser-profile-edit" makes a new one, and gives it to the agent of `assignTo`. */
export const browserProfileHref = (
  { serverId, agentId }: BrowserProfileStack,
  page: keyof typeof SERVER_PAGES,
  params: { profileId?: string; assignTo?: string } = {},
): Href =>
  agentId
    ? agentPageHref({ id: agentId, serverId }, page, params)
    : { pathname: `/server-settings/${SERVER_PAGES[page]}`, params: { serverId, ...params } };

export type BrowserProfilePage = ReturnType<typeof useBrowserProfilePage>;

/** What the page's address names, and how that stands on the server. */
export function useBrowserProfilePage() {
  const params = useLocalSearchParams<{ agentId?: string; profileId?: string }>();
  const agentId = firstOf(params.agentId);
  const profileId = firstOf(params.profileId);
  const ofAgent = useAgentPage();
  const ofServer = useSettingsServer();
  const { serverId } = agentId ? ofAgent : ofServer;
  const stack: BrowserProfileStack = { serverId, agentId };

  const list = useServerBrowserProfiles(serverId);
  const { canManageBrowserProfiles: allowed } = useServerChecks(
    serverId,
    'canManageBrowserProfiles',
  );
  const data = readState(
    list.query,
    ({ profiles }) => !profileId || profiles.some(({ id }) => id === profileId),
  );
  return {
    stack,
    list,
    profileId,
    /** Absent until the server has told it, and once it is gone. */
    profile: list.profiles?.find(({ id }) => id === profileId),
    allowed,
    data,
    obstacle: useObstacle(serverId, { allowed, data }),
  };
}
