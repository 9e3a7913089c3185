/*
 * Shows a form with a text field and a list of agents, from which a new thread is started. The
 * route gives the server and perhaps an agent; `useNewThread` turns them into the draft, the
 * agents and the obstacle to saving. Typing and choosing both go through `edit`, and
 * `SettingsPage` gets the same form for saving. The area below the text field depends on whether
 * agents have arrived.
 */
import { useLocalSearchParams } from 'expo-router';
import { memo } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServer } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { Field } from '#/ui/blocks/field';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import { useNewThread } from '../model/use-new-thread';

type Params = { serverId?: string; agentId?: string };

/** Tells an agent of a server what to do in a thread of its own. */
export function NewTaskScreen() {
  const { t } = useText();
  const params = useLocalSearchParams<Params>();
  // A missing parameter becomes an empty string, since the hooks below are called on every render,
  // with or without a server.
  const serverId = firstOf(params.serverId) ?? '';
  const server = useServer(serverId);
  // Tells an agent list that is still to come from one that is known to be empty: the first shows
  // a skeleton, the second an empty state.
  const isListed = useServersWithAgents().has(serverId);
  const { form, obstacle, agents, isViewOnly } = useNewThread(
    serverId,
    firstOf(params.agentId) ?? '',
  );
  // `isBusy` locks the rows, so the agent can't be changed from the list in the meantime.
  const { draft, edit, isBusy } = form;
  // With the same function, no letter of the text draws the agents again.
  const choose = useLatestCallback((agentId: string) => {
    haptics.selection();
    edit({ agentId });
  });
  // With no agents there are three cases: listed gives the empty state, not listed gives the
  // skeleton, and not listed with the obstacle 'away' gives neither, as a skeleton would promise
  // agents that can't arrive.
  return (
    <SettingsPage
      title={t('mobile.server.threads.new')}
      subtitle={server?.name}
      saveLabel={t('mobile.server.threads.start')}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.server.threads.unsupported',
        stale: 'mobile.server.threads.startOffline',
      }}
      form={form}
    >
      <Field
        accessibilityLabel={t('mobile.server.threads.ask')}
        placeholder={t('mobile.server.threads.ask')}
        multiline
        maxLength={INPUT_LIMITS.messageText}
        value={draft.text}
        onChangeText={(text) => edit({ text })}
      />
      {agents.length === 0 && !isListed && obstacle !== 'away' && <Skeleton rows={3} />}
      {agents.length === 0 && isListed && (
        <EmptyState glyph={GLYPHS.usersThree} title={t('mobile.server.threads.noAgents')} />
      )}
      {agents.length > 0 && (
        <>
          <SectionLabel title={t('mobile.server.threads.chooseAgent')} />
          <List>
            {agents.map((agent) => (
              <TaskAgentRow
                key={agent.id}
                agent={agent}
                selected={agent.id === draft.agentId}
                isViewOnly={isViewOnly(agent.id)}
                disabled={isBusy}
                onChoose={choose}
              />
            ))}
          </List>
        </>
      )}
    </SettingsPage>
  );
}

type RowProps = {
  agent: WorkspaceAgent;
  selected: boolean;
  isViewOnly: boolean;
  disabled: boolean;
  /**
   * Takes the id, so that one function serves all rows; a closure for each row would be new on
   * every render and defeat `memo`.
   */
  onChoose: (agentId: string) => void;
};

/**
 * Drawn again only when a prop or something its hooks read changes. `memo` compares props by
 * identity, so `agent` must stay the same object for a row to be skipped.
 */
const TaskAgentRow = memo(function TaskAgentRow({
  agent,
  selected,
  isViewOnly,
  disabled,
  onChoose,
}: RowProps) {
  const { t } = useText();
  const { id, name, title } = agent;
  // A view-only agent stays in the list but can't be pressed, and its subtitle gives the reason in
  // place of the agent's title.
  return (
    <Row
      leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
      title={name}
      subtitle={isViewOnly ? t('mobile.chat.readOnly') : title.trim()}
      accessibilityLabel={t('mobile.server.threads.agentLabel', { name })}
      selected={selected}
      disabled={disabled || isViewOnly}
      onPress={() => onChoose(id)}
    />
  );
});
