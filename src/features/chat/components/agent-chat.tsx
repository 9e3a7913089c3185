import type { LegendListRef } from '@legendapp/list/react-native';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOutbox } from '#/features/outbox/components/outbox-provider';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { openTurnActivity } from '#/features/workspace/model/live/agent-activity';
import {
  useAgentActivity,
  useTurnStepLines,
} from '#/features/workspace/model/live/use-live-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { Screen } from '#/ui';
import { useChatHistory } from '../model/use-chat-history';
import { useChatRows } from '../model/use-chat-rows';
import { useTurnSummaries } from '../model/use-turn-summaries';
import { ChatMessageList } from './chat-message-list';
import { PlainFooter } from './plain-footer';

const styles = StyleSheet.create({ fill: { flex: 1 } });

type Props = { agent: WorkspaceAgent; header: ReactNode; focusMessageId?: string | null };

/** The main conversation with an agent. */
export function AgentChat({ agent, header, focusMessageId = null }: Props) {
  const { id: agentId, serverId } = agent;
  const listRef = useRef<LegendListRef>(null);
  const actions = useMobileWorkspaceActions();
  const history = useChatHistory(agent, focusMessageId);
  const { conversation, isOnline } = history;
  const rows = useChatRows(agent, conversation);
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const activity = openTurnActivity(useAgentActivity(serverId, agentId), conversation);
  const activeTurnId = conversation?.activeTurnId ?? null;
  const turnSummaries = useTurnSummaries(
    conversation?.messages ?? [],
    activeTurnId,
    useTurnStepLines(serverId),
  );
  const { store: outbox } = useOutbox();
  const send = (text: string) => {
    outbox.add({ kind: 'agent', serverId, agentId }, { text, replyToMessageId: null, files: [] });
    requestAnimationFrame(() => listRef.current?.scrollToEnd({ animated: true }));
  };
  return (
    <Screen header={header} scroll={false}>
      <AboveKeyboard>
        <View style={styles.fill}>
          <ChatMessageList
            target={agent}
            listRef={listRef}
            agents={agents.filter((other) => other.serverId === serverId)}
            messages={rows}
            historyState={history.state}
            onRetryHistory={history.load}
            hasOlder={conversation?.pageInfo.hasOlder}
            olderLoading={conversation?.olderLoading}
            olderError={conversation?.olderError}
            onLoadOlder={() => actions.loadOlderMessages(agentId, serverId)}
            online={isOnline}
            canSend={isOnline}
            appActive={useAppForeground()}
            activity={activity}
            activeTurnId={activeTurnId}
            sending={false}
            awaitingTurn={false}
            turnSummaries={turnSummaries}
            focusMessageId={history.focusMessageId}
            onFocusPlaced={history.endFocus}
          />
        </View>
        <PlainFooter agentName={agent.name} onSend={send} />
      </AboveKeyboard>
    </Screen>
  );
}
