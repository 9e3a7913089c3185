/*
 * Shows one thread of an agent, or says why it can't be shown. `TaskScreen` resolves the agent
 * from the route first; without one, `AgentMissing` waits or offers the way back. With one,
 * `TaskThread` loads the thread and shows either the conversation, with its notes and action
 * sheet, or `NoThread`. Text that was never sent is handed to `UnsentText` where the agent or the
 * thread is gone, so it can still be reached.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';
import { ChatThreadView } from '#/features/chat/components/chat-thread-view';
import { UnsentText } from '#/features/chat/components/unsent-text';
import type { TaskThreadModel } from '#/features/chat/model/task-thread-types';
import { useChatAgent } from '#/features/chat/model/use-chat-agent';
import { useLeaveChat } from '#/features/chat/model/use-leave-chat';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useTaskThread } from '../model/use-task-thread';
import { TaskThreadNotes } from './task-thread-notes';

const PLACEHOLDER_ROWS = 4;

/**
 * The keyboard goes first, as it would otherwise stay up while the screen below comes into view.
 */
function useLeaveTask(): () => void {
  const leave = useLeaveChat();
  return () => {
    Keyboard.dismiss();
    leave();
  };
}

/** The thread that the route names, or a new one. */
export function TaskScreen() {
  const {
    serverId = '',
    agentId = '',
    taskId = '',
  } = useLocalSearchParams<{
    serverId: string;
    agentId: string;
    taskId: string;
  }>();
  // Two kinds of missing: undefined means that the agent may still arrive, any other empty value
  // that it is gone. `isAwaited` carries the difference on.
  const agent = useChatAgent(agentId, serverId);
  if (!agent) {
    return (
      <AgentMissing serverId={serverId} isAwaited={agent === undefined}>
        <UnsentText place={{ serverId, agentId, taskId }} />
      </AgentMissing>
    );
  }
  // Each thread begins anew; the new ones of all agents have the same id.
  return <TaskThread key={`${serverId}:${agentId}:${taskId}`} agent={agent} taskId={taskId} />;
}

/** The thread can't be shown without its agent. */
function AgentMissing({
  serverId,
  isAwaited,
  children,
}: {
  serverId: string;
  isAwaited: boolean;
  /** Once the agent is gone. */
  children: ReactNode;
}) {
  const { t } = useText();
  const awayText = useAwayText();
  const leave = useLeaveTask();
  const presence = useServerPresence(serverId);
  // The selector returns a boolean, so other changes to the servers needn't draw this again.
  const isServerKnown = useMobileWorkspaceSelector(({ servers }) =>
    servers.some(({ id }) => id === serverId),
  );
  // While the agent is awaited the connection is to blame. Once it is gone, the text depends on
  // what is missing: the thread's agent on a known server, or the server itself.
  const title = (): string => {
    if (isAwaited) return awayText('mobile.server.threads.offline');
    return t(isServerKnown ? 'mobile.server.threads.notFound' : 'mobile.server.unavailable');
  };
  // The skeleton stands only while waiting makes sense: the agent is awaited, and the server is
  // either not away or not known yet. A known server that is away gets the empty state, so the
  // user isn't left in front of a skeleton.
  return (
    <Screen header={<Header back onBack={leave} title={t('mobile.chat.threads.new')} />}>
      {isAwaited && (presence !== 'away' || !isServerKnown) ? (
        <Skeleton rows={PLACEHOLDER_ROWS} />
      ) : (
        <EmptyState title={title()} action={t('common.back')} onAction={leave} />
      )}
      {!isAwaited && children}
    </Screen>
  );
}

/**
 * Expects to be mounted anew for each thread, which the key in `TaskScreen` sees to; otherwise an
 * open sheet would carry over to the next one.
 */
export function TaskThread({ agent, taskId }: { agent: WorkspaceAgent; taskId: string }) {
  const { t } = useText();
  const leave = useLeaveTask();
  const thread = useTaskThread(agent, taskId);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const { state, title, actions, runAction } = thread;

  // A thread without a title shows the agent's name as the title and no subtitle, so the name
  // doesn't appear twice.
  const header = (right?: ReactNode) => (
    <Header
      back
      onBack={leave}
      title={title || agent.name}
      subtitle={title && agent.name}
      right={right}
    />
  );
  // All hooks have to stay above this return, since the state changes between renders. The header
  // comes without the actions button here, because the sheet it opens belongs to the ready view
  // alone.
  if (state !== 'ready') {
    return (
      <Screen header={header()}>
        <NoThread thread={thread} onLeave={leave} />
        {state === 'notFound' && (
          <UnsentText place={{ serverId: agent.serverId, agentId: agent.id, taskId }} />
        )}
      </Screen>
    );
  }
  const label = t('mobile.server.threads.actions');
  // The sheet stands beside the conversation and stays mounted while closed, with `visible` alone
  // showing it. A closed draft isn't announced as a new thread, hence the check of `closedNote`
  // for the notes.
  return (
    <>
      <ChatThreadView
        agent={agent}
        header={header(
          actions.length > 0 && (
            <IconButton glyph={GLYPHS.dotsThree} label={label} onPress={() => setSheetOpen(true)} />
          ),
        )}
        task={thread}
        notes={
          <TaskThreadNotes
            target={agent}
            task={thread.task}
            isDraft={thread.isDraft && !thread.closedNote}
            hold={thread.hold}
          />
        }
      />
      <ActionSheet
        visible={isSheetOpen}
        onClose={() => setSheetOpen(false)}
        title={label}
        actions={actions}
        onSelect={runAction}
      />
    </>
  );
}

function NoThread({ thread, onLeave }: { thread: TaskThreadModel; onLeave: () => void }) {
  const { t } = useText();
  const { state, isUnsupported, retryList } = thread;
  if (state === 'loading') return <Skeleton rows={PLACEHOLDER_ROWS} />;
  if (state === 'loadFailed') {
    return <ErrorState message={t('mobile.chat.history.loadFailed')} onRetry={retryList} />;
  }
  // The order matters: a server without support is named first, even if the thread also counts as
  // not found. What remains is put down to the connection.
  const reason = isUnsupported ? 'unsupported' : state === 'notFound' ? 'notFound' : 'offline';
  return (
    <EmptyState
      title={t(`mobile.server.threads.${reason}`)}
      action={t('common.back')}
      onAction={onLeave}
    />
  );
}
