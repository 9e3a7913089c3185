import { useLocalSearchParams } from 'expo-router';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Button, EmptyState, Header, HStack, Screen } from '#/ui';
import { useLeaveChat } from '../model/use-leave-chat';
import { ChatThreadView } from './chat-thread-view';

const firstOf = (value: string | string[] | undefined) =>
  (Array.isArray(value) ? value[0] : value) || null;

/** The chat with one agent, found by its host and id. */
export function AgentChatScreen() {
  const params = useLocalSearchParams();
  const agentId = firstOf(params.agentId);
  const serverId = firstOf(params.serverId);
  const leave = useLeaveChat();
  const agent = useMobileWorkspaceSelector(({ agents }) =>
    agents.find((one) => one.id === agentId && (serverId === null || one.serverId === serverId)),
  );
  if (!agent) return <AgentUnavailable onLeave={leave} />;
  return (
    <ChatThreadView
      key={`${agent.serverId}:${agent.id}`}
      agent={agent}
      header={<Header back onBack={leave} title={agent.name} />}
      focusMessageId={firstOf(params.messageId)}
    />
  );
}

function AgentUnavailable({ onLeave }: { onLeave: () => void }) {
  const { t } = useText();
  const title = t('mobile.chat.agentUnavailable.title');
  const leave = () => {
    haptics.impact('soft');
    onLeave();
  };
  return (
    <Screen header={<Header back onBack={onLeave} title={title} />}>
      <EmptyState title={title} body={t('mobile.chat.agentUnavailable.body')} />
      <HStack justify="center">
        <Button label={t('mobile.chat.agentUnavailable.goBack')} onPress={leave} />
      </HStack>
    </Screen>
  );
}
