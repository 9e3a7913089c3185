/*
 * Draws the rarely changed settings of an agent as one page and, where the server supports it, a
 * row that starts a new chat. Four host records are read side by side, and their states are folded
 * into one that the page frame takes as its data. The rows wait until that state has left
 * 'loading', then each record goes to the field that shows it. The new chat row stands apart from
 * the records: it asks the user, runs the change, and can judge by the conversation whether the
 * change took place.
 */
import { isContextResetMarker } from '#/contracts/conversation/conversation-event-markers';
import { stateOfAll } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useAgentHostRecord } from '../model/use-agent-host-record';
import { useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { AgentBrowserProfileRow } from './agent-browser-profile-row';
import {
  AgentBusyMessageField,
  AgentNewChatAllowedField,
  AgentPlanCardField,
  AgentTaskLimitField,
} from './agent-host-fields';
import { AgentPageScreen } from './agent-page-screen';

/** What most users never change. */
export function AgentAdvancedScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, available } = useAgentPage();
  // The four calls below share this address and differ just in the record they name, so they read
  // the same agent on the same server.
  const address = { agentId, serverId, available };
  const host = useAgentHostRecord(address, 'host');
  const taskLimit = useAgentHostRecord(address, 'task-limit');
  const newChat = useAgentHostRecord(address, 'new-chat');
  const planCard = useAgentHostRecord(address, 'plan-card');
  // Both the joint state and the retry are built from this list. A record left out of it would not
  // hold the rows back while it loads, and a retry would skip it.
  const records = [host, taskLimit, newChat, planCard];
  const data = stateOfAll(records.map(({ state }) => state));
  const { canManageBrowserProfiles, canStartNewChat } = useServerChecks(
    serverId,
    'canManageBrowserProfiles',
    'canStartNewChat',
  );
  return (
    <AgentPageScreen
      title={t('mobile.agent.advanced.title')}
      data={data}
      changesAgent
      onRetry={() => Promise.all(records.map(({ retry }) => retry()))}
    >
      {({ agent, available: isOpen }) =>
        // All at once: a row that comes late would push the others away from the finger.
        data !== 'loading' && (
          <>
            <AgentBusyMessageField agent={agent} record={host} />
            <AgentTaskLimitField agent={agent} record={taskLimit} />
            {canManageBrowserProfiles && (
              <ToolsSection footer={t('mobile.agent.browserProfile.footer')}>
                <AgentBrowserProfileRow agent={agent} />
              </ToolsSection>
            )}
            {agent.workspacePath ? (
              <ToolsSection
                title={t('mobile.agent.workspace.title')}
                footer={t('mobile.agent.workspace.footer')}
              >
                <Box p="l">
                  <Text variant="small" selectable>
                    {agent.workspacePath}
                  </Text>
                </Box>
              </ToolsSection>
            ) : null}
            {canStartNewChat && <AgentNewChatSection agent={agent} available={isOpen} />}
            <AgentNewChatAllowedField record={newChat} />
            <AgentPlanCardField record={planCard} />
          </>
        )
      }
    </AgentPageScreen>
  );
}

/**
 * Here `available` is the value that the page frame hands to its children. The screen above calls
 * it isOpen, to keep it apart from the one that useAgentPage gave.
 */
type NewChatProps = { agent: WorkspaceAgent; available: boolean };

/** Lets the agent forget what was said so far. */
function AgentNewChatSection({ agent, available }: NewChatProps) {
  const { t } = useText();
  const { loadConversation, startNewChat } = useMobileWorkspaceActions();
  const { run, isBusy } = useChange();
  const start = async () => {
    const isSure = await askFirst({
      title: t('mobile.agent.newChat.confirmTitle', { name: agent.name }),
      body: t('mobile.agent.newChat.confirmBody'),
      yes: t('mobile.agent.newChat.confirm'),
    });
    // Nothing has been sent up to this point, so a user who says no leaves the conversation
    // untouched.
    if (!isSure) return;
    await run(() => startNewChat(agent.id, agent.serverId), {
      failed: 'mobile.agent.newChat.failedBody',
      alert: 'mobile.agent.newChat.failed',
      // Answers from the conversation itself. If the messages are a, b and then a reset marker,
      // the chat was reset; if the marker is followed by a, the last message is a and the answer
      // is no.
      async hasHappened() {
        const { messages } = await loadConversation(agent.id, agent.serverId, true);
        const last = messages.at(-1);
        // An empty conversation has no last message, so undefined has to be ruled out before the
        // marker check, and the answer is then false.
        return last !== undefined && isContextResetMarker(last);
      },
    });
  };
  return (
    <ToolsSection footer={t('mobile.agent.newChat.footer')}>
      <Row
        title={t(isBusy ? 'mobile.agent.newChat.starting' : 'mobile.agent.newChat.title')}
        disabled={!available || isBusy}
        onPress={start}
      />
    </ToolsSection>
  );
}
