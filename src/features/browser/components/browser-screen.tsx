import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { Header, Loading, Screen } from '#/ui';
import { BrowserView } from './browser-view';

type Parameters = { agentId: string; serverId?: string; tabId?: string };

/** The browser of an agent, live. */
export function BrowserScreen() {
  const { t } = useText();
  const { agentId, serverId, tabId } = useLocalSearchParams<Parameters>();
  const [reconnects, setReconnects] = useState(0);
  const agent = useMobileWorkspaceSelector(({ agents }) =>
    agents.find((each) => each.id === agentId && (!serverId || each.serverId === serverId)),
  );
  if (!agent) {
    return (
      <Screen header={<Header title={t('mobile.browser.open')} back />}>
        <Loading />
      </Screen>
    );
  }
  return (
    <BrowserView
      key={`${agentId}:${reconnects}`}
      agent={agent}
      preferredTabId={tabId ?? null}
      onReconnect={() => setReconnects(reconnects + 1)}
    />
  );
}
