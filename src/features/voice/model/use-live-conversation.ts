import { useEffect, useInsertionEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';
import { speechNative } from '#/native/speech';
import { useBackSteps } from '#/shared/lib/back-steps';
import { useKeepAwake } from '#/shared/lib/use-keep-awake';
import { useReducedMotion } from '#/ui/motion-preferences';
import { MOTION } from '#/ui/tokens';
import {
  createLiveConversation,
  type LiveConversation,
  type LiveInputs,
} from './live-conversation';
import { useVoiceDictation } from './use-voice-dictation';

export type LiveConversationInputs = Omit<LiveInputs, 'dictation' | 'closingMs'> & {
  /** The chat is the screen in front. */
  focused: boolean;
};

/** Lets the user talk with the agent of a chat, until the chat or the app is left. */
export function useLiveConversation(inputs: LiveConversationInputs): LiveConversation {
  const { enabled, online, focused, foreground } = inputs;
  const [live] = useState(createLiveConversation);
  const state = useStore(live.state);
  const { open, exit } = state;
  const dictation = useVoiceDictation({
    enabled: enabled && open && exit === null,
    onDraft: live.heard,
    onSpeaking: live.speaking,
  });
  const { phase, outcome } = dictation;
  const closingMs = useReducedMotion() ? 0 : MOTION.voiceBarOutMs;

  useInsertionEffect(() => live.follow({ ...inputs, dictation, closingMs }));
  useEffect(() => live.dispose, [live]);

  // Before anything else can begin a new turn: an end that is told late would be taken for that one's.
  useLayoutEffect(() => live.dictationChanged(phase, outcome));
  useEffect(() => live.connectionChanged(online), [live, online]);
  const { conversation, deliveries, outboxMessages } = inputs;
  useEffect(
    () => live.chatChanged({ conversation, deliveries, outboxMessages }),
    [live, conversation, deliveries, outboxMessages],
  );

  // Asking for the microphone may itself cover the app.
  const isLeft = !focused || (!foreground && phase !== 'starting');
  useEffect(() => {
    if (open && isLeft) live.leave();
  }, [live, open, isLeft]);
  useBackSteps(open ? 1 : 0, live.end);

  useKeepAwake(open);

  return {
    ...state,
    available: dictation.available && speechNative !== null && conversation !== null,
    start: live.start,
    toggleMute: live.toggleMute,
    interrupt: live.interrupt,
    end: live.end,
  };
}
