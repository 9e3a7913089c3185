import { router, useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import {
  type ComposerVoice,
  dictationVoice,
  liveVoice,
} from '#/features/voice/model/composer-voice';
import { replyVoiceReady } from '#/features/voice/model/reply-voices';
import { useLiveConversation } from '#/features/voice/model/use-live-conversation';
import { useVoiceMode } from '#/features/voice/model/use-voice-mode';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { useAwayText } from '#/shared/lib/away-text';
import type { AgentChat } from './use-agent-chat';
import type { AgentChatActions } from './use-agent-chat-actions';

/** Lets the user talk with the agent; dictates where the phone can't speak. */
export function useAgentVoice(
  { name }: Pick<WorkspaceAgent, 'name'>,
  { history, queue, outbox }: AgentChat,
  { sendDictated, sendSpoken, bringBack, question }: AgentChatActions,
  canSend: boolean,
): ComposerVoice {
  const { t } = useText();
  const foreground = useAppForeground();
  // Who may only read has nowhere to see what is heard.
  const focused = useIsFocused() && canSend;
  const { isOnline: online, conversation = null } = history;
  const dictation = useVoiceMode({
    focused,
    enabled: focused && online,
    sendable: online && canSend,
    onSend: sendDictated,
    keep: bringBack,
  });
  const awayText = useAwayText();
  const live = useLiveConversation({
    enabled: focused,
    online,
    focused,
    foreground,
    conversation,
    deliveries: queue.deliveries,
    outboxMessages: outbox.messages,
    send: (text) => (canSend ? sendSpoken(text) : null),
    keep: bringBack,
  });

  // Who wants to answer in their own words is listened to, as the composer would get the keyboard.
  const { isAnsweredInChat } = question;
  const { interrupt } = live;
  useEffect(() => {
    if (isAnsweredInChat) interrupt();
  }, [isAnsweredInChat, interrupt]);

  // Until the conversation is loaded, the user can only dictate, and may do so for longer.
  const talks = live.open || (live.available && dictation.stage === 'closed');
  if (!talks) return dictationVoice(dictation, t);
  return {
    ...liveVoice(live, name, t, awayText),
    start() {
      if (replyVoiceReady()) live.start();
      else router.push('/settings/voice?for=talking');
    },
  };
}
