/*
 * Lets the user choose the agent that a share goes to. The list follows the active server of the
 * workspace, so switching servers here switches it for the workspace too. The agents of that
 * server are split into recent ones and the rest, and a press on a row hands the ids of server and
 * agent to the caller, who keeps the choice and passes it back as chosen.
 */
import { useState } from 'react';
import { useCurrentRecentAgents } from '#/features/quick-actions/model/recent-agents';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { SearchField } from '#/ui/blocks/search-field';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ShareTarget } from '../model/share-types';

/** So many agents are more than one look finds. */
const SEARCH_FROM = 6;

type Props = {
  /** The agent that the share goes to, wherever it is. */
  chosen: WorkspaceAgent | null;
  /**
   * Gets ids only; the caller has to find the agent itself for chosen.
   */
  onChoose: (target: ShareTarget) => void;
};

/** The agents of the active server, and the way to those of another one. */
export function ShareAgentList({ chosen, onChoose }: Props) {
  const { t } = useText();
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const areServersKnown = useMobileWorkspaceSelector(
    ({ serverDirectoryState }) => serverDirectoryState === 'ready',
  );
  const server = servers.find(({ id }) => id === activeId);
  // No server has two meanings. Until the directory is ready one may still turn up, and only after
  // that does the screen say that there are none. A server that is already found is shown without
  // waiting for the directory.
  if (!server && !areServersKnown) return <ChooseServer glyph={GLYPHS.files} />;
  if (!server) {
    return (
      <EmptyState
        glyph={GLYPHS.files}
        title={t('mobile.share.noServers')}
        body={t('mobile.share.noServersBody')}
      />
    );
  }
  return (
    <>
      <SectionLabel title={t('mobile.share.serverLabel')} />
      <ServerRow server={server} servers={servers} />
      {/* What was searched on one server says nothing on another. */}
      <Agents key={server.id} server={server} chosen={chosen} onChoose={onChoose} />
    </>
  );
}

type ServerRowProps = { server: WorkspaceServer; servers: readonly WorkspaceServer[] };

function ServerRow({ server, servers }: ServerRowProps) {
  const { t } = useText();
  const { selectServer } = useMobileWorkspaceActions();
  const [isPicking, setPicking] = useState(false);
  const { id: activeId, name } = server;
  // With a single server there is nothing to switch to. This is then false, which adds no props
  // when spread, so the row has no chevron and cannot be pressed.
  const opens = servers.length > 1 && {
    chevron: true,
    accessibilityHint: t('mobile.share.switchServer'),
    onPress: () => setPicking(true),
  };
  return (
    <>
      <List>
        <Row
          title={name}
          subtitle={showsOnline(server) ? '' : serverStatusLabel(server, t)}
          accessibilityLabel={t('mobile.share.serverRow', { name })}
          {...opens}
        />
      </List>
      <ActionSheet
        visible={isPicking}
        onClose={() => setPicking(false)}
        title={t('mobile.share.switchServer')}
        actions={servers.map(({ id, name: label }) => ({
          key: id,
          label,
          selected: id === activeId,
        }))}
        onSelect={selectServer}
      />
    </>
  );
}

/**
 * The agents of one server, narrowed by the search. An agent chosen on another server gets a row
 * above them, which the search does not touch, so the choice stays in sight.
 */
function Agents({ server, chosen, onChoose }: Props & { server: WorkspaceServer }) {
  const { t } = useText();
  const [search, setSearch] = useState('');
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const recents = useCurrentRecentAgents((state) => state.recents);
  const own = agents.filter(({ serverId }) => serverId === server.id);
  // No agents can also mean that they have not been heard of yet. Any agent at hand settles it.
  const isUnknown = !useServersWithAgents().has(server.id) && own.length === 0;
  const query = search.trim();
  const matching = own.filter(({ name }) => name.toLowerCase().includes(query.toLowerCase()));
  // Keeps the order of the recents and drops those whose agent is no longer there. With agents A,
  // B and C and B as the recent one, B goes here and A and C to the others. A search empties this
  // list, so all matches stand together in one.
  const recent = recents.flatMap(({ serverId, agentId }) =>
    query === '' && serverId === server.id ? matching.filter(({ id }) => id === agentId) : [],
  );
  // Works by identity, as recent holds the very objects of matching.
  const others = matching.filter((agent) => !recent.includes(agent));
  const isElsewhere = chosen !== null && chosen.serverId !== server.id;

  // The mark for the chosen agent compares objects, so chosen must be the workspace's own object
  // and not a copy.
  const rowsOf = (shown: readonly WorkspaceAgent[]) => (
    <List>
      {shown.map((agent) => (
        <AgentRow
          key={`${agent.serverId}/${agent.id}`}
          agent={agent}
          selected={agent === chosen}
          onChoose={onChoose}
        />
      ))}
    </List>
  );
  // The order matters: a search without matches comes first, then a server whose agents are
  // unknown, which gives its status. If the only agent is a recent one, the text says that there
  // are no others, not that there are none.
  const whyEmpty = () => {
    if (query !== '') return t('mobile.share.noMatches', { query });
    if (isUnknown) return serverStatusLabel(server, t);
    return t(recent.length > 0 ? 'mobile.share.noOtherAgents' : 'mobile.share.noAgents');
  };
  const otherRows = () => {
    if (others.length > 0) return rowsOf(others);
    // Only an online server gets placeholders, since its agents may still arrive. For any other
    // the row below gives its status.
    if (isUnknown && showsOnline(server)) return <Skeleton rows={3} />;
    return (
      <List>
        <Row title={whyEmpty()} wrap />
      </List>
    );
  };
  // The search field depends on all agents of the server and not on the matches, so it stays while
  // typing: six agents with one match still show it.
  return (
    <>
      {own.length >= SEARCH_FROM && (
        <SearchField label={t('mobile.share.search')} value={search} onChangeText={setSearch} />
      )}
      {isElsewhere && rowsOf([chosen])}
      {recent.length > 0 && (
        <>
          <SectionLabel title={t('mobile.share.recent')} />
          {rowsOf(recent)}
        </>
      )}
      <SectionLabel title={t('mobile.share.allAgents')} />
      {otherRows()}
    </>
  );
}

type AgentRowProps = {
  agent: WorkspaceAgent;
  selected: boolean;
  onChoose: Props['onChoose'];
};

function AgentRow({ agent, selected, onChoose }: AgentRowProps) {
  const { t } = useText();
  const { id: agentId, serverId, name } = agent;
  // An agent that can only be viewed takes no share. It stays in the list, disabled and with the
  // reason, so that nobody looks for it in vain.
  const isViewOnly = useAgentViewOnly(serverId, agentId);
  return (
    <Row
      leading={<AgentFace agent={agent} />}
      title={name}
      subtitle={isViewOnly ? t('mobile.chat.readOnly') : undefined}
      disabled={isViewOnly}
      accessibilityLabel={name}
      selected={selected}
      onPress={() => onChoose({ serverId, agentId })}
    />
  );
}
