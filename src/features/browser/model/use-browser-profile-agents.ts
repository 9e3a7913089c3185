import type { AgentBrowserProfile } from '#/contracts/agents/browser-profiles';
import { agentBrowserName } from '#/features/agents/model/use-browser-profiles';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { useSetting } from '#/shared/lib/use-setting';
import type { BrowserProfilePage } from './browser-profile-pages';

/** By the agent's id, whether it uses the profile. */
type Users = Readonly<Record<string, boolean>>;

/** The agents of a server, and which of them use the profile of the page. */
export function useBrowserProfileAgents({ stack, list, profileId }: BrowserProfilePage) {
  const { t } = useText();
  const agents = useServerAgents(stack.serverId);
  const usersIn = (profiles = list.profiles): Users | null => {
    const profile = profiles?.find(({ id }) => id === profileId);
    if (!profile) return null;
    return Object.fromEntries(agents.map(({ id }) => [id, profile.agentIds.includes(id)]));
  };
  const setting = useSetting<Users | null>(
    usersIn(),
    async (change) => {
      for (const [agentId, uses] of Object.entries(change)) {
        const isIn = uses && profileId !== null;
        await list.assign(agentId, isIn ? { kind: 'profile', profileId } : { kind: 'shared' });
      }
    },
    {
      failed: 'mobile.agent.browserProfile.saveFailed',
      read: async () => usersIn(await list.readAgain()),
    },
  );
  const { profiles = [], sharedAgentIds = [] } = list;

  /** The browser of an agent that does not use this profile. */
  function otherBrowser(agentId: string): AgentBrowserProfile {
    const held = profiles.find(({ agentIds }) => agentIds.includes(agentId));
    if (held && held.id !== profileId) return { kind: 'profile', profileId: held.id };
    // The list may still be to come that knows of who was just taken out.
    return { kind: held || sharedAgentIds.includes(agentId) ? 'shared' : 'agent' };
  }

  return {
    agents,
    setting,
    uses: (agentId: string): boolean => setting.value?.[agentId] ?? false,
    otherBrowserName: (agentId: string) => agentBrowserName(t, otherBrowser(agentId), profiles),
    /** Some agent has a browser of its own, and can't get it back. */
    takesOwnBrowser: agents.some(({ id }) => otherBrowser(id).kind === 'agent'),
    /** Who is taken out goes on in the shared browser. */
    toggle(agentId: string): void {
      void setting.set({ [agentId]: !setting.value?.[agentId] });
    },
  };
}
