/*
 * Lets the user write to a channel, answer an agent's question in the same field, or respond to a
 * request for a secret. A secret request takes the place of the usual field. Otherwise the text
 * goes through `send`, which checks it, hands it to the question's controller or to onSend, and
 * clears the draft last. Text that is turned back stays in the draft or returns to it, and a
 * raised sendRetryVersion lets ChatComposer know.
 */
import { useState } from 'react';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { ChatComposer } from '#/features/composer/components/chat-composer';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import { BrowserSecretComposer } from '#/features/requests/components/browser-request-cards';
import { browserRequestKey } from '#/features/workspace/model/live/open-requests';
import { useServerInView } from '#/features/workspace/model/servers/use-server-in-view';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { joinLines } from '#/shared/lib/join-lines';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import type { ChannelChatModel } from '../model/use-channel-chat';
import type { useChannelQuestion } from '../model/use-channel-question';

type Props = {
  serverId: string;
  title: string;
  chat: ChannelChatModel;
  question: ReturnType<typeof useChannelQuestion>;
  onSend: (text: string) => void;
};

/** Where the user writes to the channel, or answers one of its agents. A letter typed draws nothing else. */
export function ChannelComposer({ serverId, title, chat, question, onSend }: Props) {
  const { t } = useText();
  useServerInView(serverId);
  const { respondToBrowserSecret } = useMobileWorkspaceActions();
  const { members, composer, secretRequest, nameOf } = chat;
  const { draft } = composer;
  const bottomInset = useComposerInset();
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  const { controller, isAnsweredInChat, focusVersion } = question;
  const setDraft = (text: string) => draft.setState({ text });
  // Counts up instead of setting a flag, so that several refusals in a row each give ChatComposer
  // a changed prop.
  const allowRetry = () => setSendRetryVersion((version) => version + 1);

  /** What reaches nobody stays where it was written, before what was written since. */
  const answer = (text: string) =>
    composer.keepDuring(text, async () => {
      // The controller takes a list of answers, and what was written counts as a list of one.
      const fate = await controller.answer([mentionDraft(text).text.trim()]);
      if (fate !== 'refused') return;
      // The draft is read after the wait, since the user may have gone on typing. If 'yes' is
      // refused while 'also' was typed, the draft holds 'yes' and then 'also'.
      setDraft(joinLines(text, draft.getState().text));
      allowRetry();
    });
  const send = (text: string) => {
    if (text.trim() === '') return;
    if (text.length > INPUT_LIMITS.messageText) {
      // No server would take it, and an unsent message can't be changed.
      showWarningAlert('turn', t('uiBlock.form.tooLong'));
      return allowRetry();
    }
    // Has to come before the draft is cleared: an answer can't go out now, so its text stays in
    // the field.
    if (isAnsweredInChat && controller.disabled) return allowRetry();
    haptics.impact('light');
    // The answer is not awaited, so the field is cleared while it is still under way. `answer`
    // puts the text back if it is refused.
    if (isAnsweredInChat) void answer(text);
    else onSend(text);
    // Only once somebody else has the words: the app may end at any moment.
    setDraft('');
  };
  // The key ties the composer's state to one request, so nothing typed for one secret is left in
  // the field for the next.
  if (secretRequest) {
    return (
      <BrowserSecretComposer
        key={browserRequestKey(secretRequest)}
        request={secretRequest}
        agentName={nameOf(secretRequest.agentId)}
        respond={(answer) => respondToBrowserSecret(serverId, secretRequest, answer)}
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
      // Messages wait for their server, answers can't.
      sendingWaits={isAnsweredInChat && controller.disabled}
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
