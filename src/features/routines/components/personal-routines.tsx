/*
 * Lets a person pick an agent of the active server and add ready-made routines to it. The outer
 * screen finds the server or asks for one, and the inner one holds the choice of agent and passes
 * it to useRoutineTemplates, which does the adding. What that hook reports, namely the template
 * being added, the outcome and the error, drives the rows, the notes and the form state of the
 * page. Picking an agent and adding are both blocked while an addition runs.
 */
import { useState } from 'react';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { PERSONAL_ROUTINE_TEMPLATES } from '#/contracts/personal-assistant';
import { NoAgents } from '#/features/agents/components/no-agents';
import { agentPageHref } from '#/features/agents/model/use-agent-page';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServer } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Paragraph, Row, SectionLabel } from '#/ui/blocks/list';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Icon } from '#/ui/primitives/icon';
import { type RoutineTemplateAdder, useRoutineTemplates } from '../model/use-routine-templates';

/** Gives an agent of the active server routines that are ready-made. */
export function PersonalRoutinesScreen() {
  const { t } = useText();
  // No server is found when nothing matches the active id; the page then offers the choice of a
  // server. The key on the inner screen makes React drop its state when the server changes.
  const server = useServer(useMobileWorkspaceSelector(({ activeServer }) => activeServer.id));
  // What was chosen and added on one server means nothing on another.
  if (server) return <PersonalRoutines key={server.id} server={server} />;
  return (
    <SettingsPage title={t('mobile.personal.routines')}>
      <ChooseServer glyph={GLYPHS.alarm1} />
    </SettingsPage>
  );
}

/**
 * Rendered with the server's id as its key, so server.id stays the same for as long as this state
 * lives.
 */
function PersonalRoutines({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  const agents = useMobileWorkspaceSelector(({ activeAgents }) => activeAgents);
  // Until the server is in this set its data counts as loading for the obstacle. Agents that are
  // already known are shown all the same, since the body needs just one of the two. With the
  // server listed and no agents, NoAgents appears in place of the choice.
  const isListed = useServersWithAgents().has(server.id);
  const obstacle = useObstacle(server.id, { data: isListed ? 'ready' : 'loading' });
  // A function to read the workspace later, not a value of this render. The check below needs it
  // because the active server or the agents may have changed by the time it runs.
  const workspace = useMobileWorkspaceReader();
  // Null means that nobody was picked yet, and the first agent stands in. With agents A and B,
  // null gives A. If B is picked and then removed, the result is undefined: no row is selected,
  // the templates are disabled and the link to the agent's routines goes away.
  const [chosenId, setChosenId] = useState<string | null>(null);
  // Nobody else takes the place of a chosen agent that is gone.
  const agent = chosenId === null ? agents[0] : agents.find(({ id }) => id === chosenId);
  // The check passes while this server is still the active one and the agent is still on it. It
  // compares the server id of the agent as well, so an agent with the same id on another server
  // doesn't count.
  const templates = useRoutineTemplates({ id: agent?.id ?? '', serverId: server.id }, () => {
    const { activeServer, agents: all } = workspace();
    return (
      activeServer.id === server.id &&
      all.some(({ id, serverId }) => id === agent?.id && serverId === server.id)
    );
  });
  // Being able to change things now and having the role for it are kept apart. The warning about
  // permission appears only when the page is open for changes, so that it doesn't stand beside an
  // obstacle, yet the templates need both.
  const isOpen = canChange(obstacle);
  const isAdmin = canAdministerServer(server.role);
  // Reached from rows that are disabled during an addition, so the agent doesn't change under one
  // that is running.
  const choose = (id: string) => {
    haptics.selection();
    setChosenId(id);
  };

  // The two texts replace the usual ones for being away and for stale data. The form is busy for
  // as long as a template id is in adding.
  return (
    <SettingsPage
      title={t('mobile.personal.routines')}
      subtitle={server.name}
      obstacle={obstacle}
      texts={{ away: 'mobile.personal.offline', stale: 'mobile.personal.offline' }}
      form={{ isBusy: templates.adding !== null, error: templates.error }}
    >
      {(isListed || agents.length > 0) && (
        <>
          <Paragraph>{t('mobile.personal.routines.body')}</Paragraph>
          {isOpen && !isAdmin && (
            <Note tone="warn">{t('mobile.personal.routines.permission')}</Note>
          )}
          {agents.length === 0 ? (
            <NoAgents />
          ) : (
            <>
              <SectionLabel title={t('mobile.personal.chooseAssistant')} />
              <AgentChoice
                agents={agents}
                chosen={agent}
                disabled={templates.adding !== null}
                onChoose={choose}
              />
              <SectionLabel title={t('mobile.personal.routines')} />
              <TemplateList templates={templates} disabled={!isOpen || !isAdmin || !agent} />
              {agent && (
                <List grouped>
                  <LinkRow
                    title={t('mobile.app.route.routines')}
                    subtitle={agent.name}
                    href={agentPageHref(agent, 'routines')}
                  />
                </List>
              )}
            </>
          )}
        </>
      )}
    </SettingsPage>
  );
}

/**
 * The chosen agent may be undefined; no row matches it then, and the list shows no selection.
 */
type AgentChoiceProps = {
  agents: readonly WorkspaceAgent[];
  chosen: WorkspaceAgent | undefined;
  disabled: boolean;
  onChoose: (agentId: string) => void;
};

function AgentChoice({ agents, chosen, disabled, onChoose }: AgentChoiceProps) {
  return (
    <List>
      {agents.map((agent) => (
        <Row
          key={agent.id}
          leading={<AgentFace agent={agent} />}
          wrap
          title={agent.name}
          selected={agent.id === chosen?.id}
          disabled={disabled}
          onPress={() => onChoose(agent.id)}
        />
      ))}
    </List>
  );
}

/**
 * Disabled covers the reasons of the page: an obstacle, a missing role or no agent. The running
 * addition is not among them, as the list adds that itself.
 */
type TemplateListProps = { templates: RoutineTemplateAdder; disabled: boolean };

function TemplateList({ templates, disabled }: TemplateListProps) {
  const { t } = useText();
  // Adding holds the id of one template or null. All rows are disabled while it is set, but only
  // the matching one shows the spinner and the text for adding. The outcome is the last part of a
  // text key, so each value it can have needs a text of its own.
  const { adding, outcome, add } = templates;
  return (
    <>
      <List grouped>
        {PERSONAL_ROUTINE_TEMPLATES.map(({ id }) => (
          <Row
            key={id}
            wrap
            leading={<IconTile glyph={GLYPHS.alarm1} />}
            title={t(`mobile.personal.routines.${id}`)}
            subtitle={t(`mobile.personal.routines.${adding === id ? 'adding' : 'add'}`)}
            trailing={adding === id ? <Spinning /> : <Icon glyph={GLYPHS.plus} tone="accentText" />}
            disabled={disabled || adding !== null}
            onPress={() => add(id)}
          />
        ))}
      </List>
      {outcome && <Note tone="ok">{t(`mobile.personal.routines.${outcome}`)}</Note>}
    </>
  );
}
