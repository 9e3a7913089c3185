/*
 * Finds the agent that the route names and shows its chat, a waiting page or a page that says it
 * is unavailable. The lookup has three outcomes: undefined while nothing is known yet, null when
 * there is no such agent, and otherwise the agent. The server on which an agent was first found is
 * remembered, so that later lookups without a server in the route stay with it. The same way of
 * leaving serves each of the three pages.
 */
import { useLocalSearchParams } from 'expo-router';
import { type ReactNode, useState } from 'react';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { Button } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, Loading } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useChatAgent } from '../model/use-chat-agent';
import { useLeaveChat } from '../model/use-leave-chat';
import { ChatHeader } from './chat-header';
import { ChatThreadView } from './chat-thread-view';
import { UnsentText } from './unsent-text';

/** The chat with the agent that the route names. */
export function AgentChatScreen() {
  const params = useLocalSearchParams();
  const agentId = firstOf(params.agentId);
  const serverId = firstOf(params.serverId);
  const leave = useLeaveChat();
  // Another server may come to have an agent of the same id: the chat stays with the one that it began with.
  const [found, setFound] = useState<WorkspaceAgent | null>(null);
  // What was found counts only for the same agent id. When the route changes to another agent,
  // this becomes null and the search starts afresh.
  const foundOn = found?.id === agentId ? found.serverId : null;
  // A server named by the route wins over the remembered one.
  const agent = useChatAgent(agentId, serverId ?? foundOn);
  // State is set during rendering, which React answers by rendering again at once. The check for
  // null stops the repetition, as the stored agent then supplies a server id.
  if (agent && foundOn === null) setFound(agent);

  if (agent === undefined) return <AgentAwaited onLeave={leave} />;
  if (agent === null) {
    // An agent that was found and has since gone still has a known server here, even if the route
    // names none. Without both ids there is no place to look up unsent text, and none is shown.
    const lastServerId = serverId ?? foundOn;
    return (
      <AgentUnavailable onLeave={leave}>
        {agentId && lastServerId && <UnsentText place={{ serverId: lastServerId, agentId }} />}
      </AgentUnavailable>
    );
  }
  // The key holds server and agent, so a change of either mounts a new thread view instead of
  // carrying over state from the previous chat. Agent "7" on servers "a" and "b" gives "a:7" and
  // "b:7".
  return (
    <ChatThreadView
      key={`${agent.serverId}:${agent.id}`}
      agent={agent}
      header={<ChatHeader agent={agent} onBack={leave} />}
      focusMessageId={firstOf(params.messageId)}
    />
  );
}

type PageProps = { onLeave: () => void };

/** The agent's server has not said yet whether it has it. */
function AgentAwaited({ onLeave }: PageProps) {
  // The label serves the loading sign and is repeated as visible text, which is hidden from screen
  // readers so that they do not meet it twice.
  const label = useAwayText()('mobile.chat.history.waiting');
  return (
    <Screen header={<Header back onBack={onLeave} title="" />}>
      <Loading label={label} />
      <Text variant="small" tone="text2" align="center" aria-hidden>
        {label}
      </Text>
    </Screen>
  );
}

function AgentUnavailable({ onLeave, children }: PageProps & { children: ReactNode }) {
  const { t } = useText();
  const title = t('mobile.chat.agentUnavailable.title');
  // Only the button below goes through this. The header calls `onLeave` directly.
  const leave = () => {
    haptics.impact('soft');
    onLeave();
  };
  return (
    <Screen header={<Header back onBack={onLeave} title={title} />}>
      <EmptyState title={title} body={t('mobile.chat.agentUnavailable.body')} />
      {children}
      <HStack justify="center">
        <Button
          label={t('mobile.chat.agentUnavailable.goBack')}
          glyph={GLYPHS.arrowLeft}
          onPress={leave}
        />
      </HStack>
    </Screen>
  );
}
