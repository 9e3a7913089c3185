/*
 * Lets the user pick an agent of the active server and links to that agent's 'memories' page; no
 * memory is loaded here. The outer component looks up the active server and offers a choice of
 * servers when there is none. The inner one can therefore count on a server, and works out whether
 * its agents are known, still loading or none at all.
 */
import { NoAgents } from '#/features/agents/components/no-agents';
import { agentPageHref } from '#/features/agents/model/use-agent-page';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Paragraph, SectionLabel } from '#/ui/blocks/list';
import { GLYPHS } from '#/ui/icons/glyphs';

/** Leads to what each agent of the active server remembers. */
export function PersonalMemoryScreen() {
  const { t } = useText();
  const server = useServer(useMobileWorkspaceSelector(({ activeServer }) => activeServer.id));
  // The check stands between two components because the hooks of PersonalMemory need a server's
  // id, and hooks can't be called conditionally within one component.
  if (server) return <PersonalMemory server={server} />;
  return (
    <SettingsPage title={t('mobile.personal.memory')}>
      <ChooseServer glyph={GLYPHS.lightBulb} />
    </SettingsPage>
  );
}

function PersonalMemory({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  // These are the agents of whichever server is active, not of the one in the prop. The two agree
  // because the caller passes the active server.
  const agents = useMobileWorkspaceSelector(({ activeAgents }) => activeAgents);
  // Tells an empty list from one not known yet. No agents and no entry here means loading, and the
  // page stays without content; no agents but an entry leads to NoAgents. Agents already at hand
  // are shown either way.
  const isListed = useServersWithAgents().has(server.id);
  const obstacle = useObstacle(server.id, { data: isListed ? 'ready' : 'loading' });
  return (
    <SettingsPage
      title={t('mobile.personal.memory')}
      subtitle={server.name}
      obstacle={obstacle}
      texts={{ away: 'mobile.personal.offline', stale: 'mobile.personal.offline' }}
    >
      {(isListed || agents.length > 0) && (
        <>
          <Paragraph>{t('mobile.personal.memory.body')}</Paragraph>
          {agents.length === 0 ? (
            <NoAgents />
          ) : (
            <>
              <SectionLabel title={t('mobile.personal.chooseAssistant')} />
              <List>
                {agents.map((agent) => (
                  <LinkRow
                    key={agent.id}
                    leading={<AgentFace agent={agent} />}
                    title={agent.name}
                    subtitle={agent.title.trim() || undefined}
                    href={agentPageHref(agent, 'memories')}
                  />
                ))}
              </List>
            </>
          )}
        </>
      )}
    </SettingsPage>
  );
}
