import { useState } from 'react';
import { ChatComposer } from '#/features/chat/components/chat-composer';
import { mentionDraft } from '#/features/chat/model/mention-draft';
import { useComposerInset } from '#/features/chat/model/use-composer-inset';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import type { useChannelQuestion } from '../model/use-channel-question';

type Props = {
  title: string;
  members: readonly WorkspaceAgent[];
  question: ReturnType<typeof useChannelQuestion>;
  onSend: (text: string) => void;
};

/** Where the user writes to the channel, or answers one of its agents. A letter typed draws nothing else. */
export function ChannelComposer({ title, members, question, onSend }: Props) {
  const { t } = useText();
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
