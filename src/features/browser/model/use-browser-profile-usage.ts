import { useText } from '#/i18n/text-bundle';

/** Says how many agents use a browser, and how many tabs they have open in it. */
export function useBrowserProfileUsage() {
  const { t } = useText();
  return (agentCount: number, tabCount = 0): string => {
    const agents = t('mobile.server.browserProfiles.agents', { count: agentCount });
    if (tabCount === 0) return agents;
    const tabs = t('mobile.server.browserProfiles.tabs', { count: tabCount });
    return t('mobile.server.browserProfiles.usage', { agents, tabs });
  };
}
