import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useAgentPage } from '#/features/agents/model/use-agent-page';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { BrowserView } from './browser-view';

type Parameters = {
  agentId: string;
  serverId?: string;
  tabId?: string;
  /** The agents between whose browsers the user may change, with commas between them. */
  agentIds?: string;
};

/** The browser of an agent, live. */
export function BrowserScreen() {
  const { agentId, serverId, tabId, agentIds = '' } = useLocalSearchParams<Parameters>();
  const [chosen, setChosen] = useState({ agentId, tabId: tabId ?? null });
  const [reconnects, setReconnects] = useState(0);
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const agentOf = (id: string) =>
    agents.find((agent) => agent.id === id && (!serverId || agent.serverId === serverId));

  const agent = agentOf(chosen.agentId);
  if (!agent) return <MissingAgent />;
  const choices = agentIds
    .split(',')
    .map(agentOf)
    .filter((each) => each !== undefined);
  return (
    <BrowserView
      key={`${agent.serverId}:${agent.id}:${reconnects}`}
      agent={agent}
      choices={choices.length > 1 ? choices : []}
      onChooseAgent={(id) => setChosen({ agentId: id, tabId: null })}
      preferredTabId={chosen.tabId}
      onChooseTab={(id) => setChosen((last) => ({ ...last, tabId: id }))}
      onReconnect={() => setReconnects((count) => count + 1)}
    />
  );
}

/** The server is away, or has yet to tell its agents, or has no such agent any more. */
function MissingAgent() {
  const { t } = useText();
  const { obstacle } = useAgentPage();
  return (
    <SettingsPage
      title={t('mobile.browser.open')}
      obstacle={obstacle ?? 'gone'}
      texts={{ gone: 'mobile.agent.edit.gone' }}
    />
  );
}
