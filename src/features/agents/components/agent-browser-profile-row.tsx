/*
 * Links to the choice of browser for an agent, naming the current one as its subtitle.
 */
import type { ReactNode } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { agentPageHref } from '../model/use-agent-page';
import { agentBrowserName, useAgentBrowserProfile } from '../model/use-browser-profiles';

/** Leads to the choice of an agent's browser, and says which one it uses. */
export function AgentBrowserProfileRow({
  agent,
  leading,
}: {
  agent: WorkspaceAgent;
  leading?: ReactNode;
}) {
  const { t } = useText();
  // The name is looked up from the choice and the list of profiles together, so the subtitle stays
  // out until both are there.
  const { state, chosen, profiles } = useAgentBrowserProfile(agent);
  return (
    <LinkRow
      title={t('mobile.agent.browserProfile.label')}
      subtitle={chosen && profiles && agentBrowserName(t, chosen, profiles)}
      isPending={state === 'loading'}
      leading={leading}
      href={agentPageHref(agent, 'browser-profile')}
    />
  );
}
