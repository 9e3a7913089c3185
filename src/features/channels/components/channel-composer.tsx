import { useState } from 'react';
import { BrowserSecretComposer } from '#/features/chat/components/browser-request-cards';
import { ChatComposer } from '#/features/chat/components/chat-composer';
import { mentionDraft } from '#/features/chat/model/mention-draft';
import { useComposerInset } from '#/features/chat/model/use-composer-inset';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import type { ChannelChatModel } from '../model/use-channel-chat';
import type { useChannelQuestion } from '../model/use-channel-question';

type Props = {
  serverId: string;
  title: string;
  chat: ChannelChatModel;
  question: ReturnType<typeof useChannelQuestion>;
  onSend: (text: string) => void;
};

/**
 * Where the user writes to the channel, or answers one of its agents. What is written is still there once a
 * page has got its password. A letter typed draws nothing else.
 */
export function ChannelComposer({ serverId, title, chat, question, onSend }: Props) {
  const { t } = useText();
  const { respondToBrowserSecret } = useMobileWorkspaceActions();
  const { members, secretRequest, nameOf } = chat;
  const bottomInset = useComposerInset();
  const [draft, setDraft] = useState('');
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  const { controller, isAnsweredInChat, focusVersion } = question;
  const allowRetry = () => setSendRetryVersion((version) => version + 1);

  /** What reaches nobody stays where it was written. */
  const answer = async (text: string) => {
    if (controller.disabled) return allowRetry();
    setDraft('');
    if (await controller.answer([mentionDraft(text).text.trim()])) return;
    setDraft((now) => now || text);
    allowRetry();
  };
  const send = (text: string) => {
    if (text.trim() === '') return;
    haptics.impact('light');
    if (isAnsweredInChat) {
      void answer(text);
      return;
    }
    setDraft('');
    onSend(text);
  };
  if (secretRequest) {
    return (
      <BrowserSecretComposer
        key={secretRequest.requestId}
        request={secretRequest}
        agentName={nameOf(secretRequest.agentId)}
        respond={(response) => respondToBrowserSecret(serverId, response)}
        bottomInset={bottomInset}
      />
    );
  }
  return (
    <ChatComposer
      agentName={title}
      placeholder={
        isAnsweredInChat
          ? t('mobile.chat.question.answerPlaceholder')
          : t('mobile.chat.composer.messageAgent', { name: title })
      }
      mentionAgents={members}
      bottomInset={bottomInset}
      disabled={false}
      draft={draft}
      onChangeDraft={setDraft}
      onSend={send}
      sendRetryVersion={sendRetryVersion}
      onCancelReply={() => {}}
      replyFocusVersion={0}
      focusVersion={focusVersion}
    />
  );
}
