/*
 * Runs the chat composer without a server, so that typing, replying, attaching, stopping and
 * refusing can be tried by hand. The page owns all the state: the draft store, the attachments,
 * the reply and the messages sent so far. A message either joins the list and clears the rest, or,
 * while refusing is on, only raises a counter that the composer receives. The chips at the top
 * switch these situations.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { createStore } from 'zustand';
import type { AgentMentionSkill } from '#/features/agents/model/use-agent-mention-skills';
import { ChatComposer } from '#/features/composer/components/chat-composer';
import { useChatAttachments } from '#/features/composer/model/use-chat-attachments';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import { Bubble, BubbleText } from '#/ui/blocks/chat-blocks';
import { Chip } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { Box, HStack } from '#/ui/primitives/box';
import { SAMPLE_AGENTS } from '../sample-rows';

/**
 * One entry of each kind used here; the second has an empty description, to show an entry that has
 * a name alone.
 */
const SKILLS: readonly AgentMentionSkill[] = [
  { kind: 'skill', id: 'posters', name: 'Posters', description: 'Draws in the house style' },
  { kind: 'mcp', id: 'files', name: 'Shared files', description: '' },
];

/**
 * Outside the component, so each render passes the same object. The body holds Markdown emphasis,
 * as a message may.
 */
const REPLY_TARGET = { body: 'I went through **all 48**. Two were paid twice.' };

/**
 * What is left of a message once it is sent: the text as the composer handed it over and the names
 * of the files, not the files.
 */
type Sent = { text: string; files: readonly string[] };

/** A composer whose messages come back as bubbles, in the form in which they are sent. */
export default function ComposerPage() {
  const [draft] = useState(() => createStore(() => ({ text: '' })));
  const [sent, setSent] = useState<readonly Sent[]>([]);
  const [isReply, setReply] = useState(false);
  // A counter, not a flag: pressing Reply while a reply is already open leaves isReply at true,
  // but this still changes, from 1 to 2, say.
  const [replyFocusVersion, setReplyFocusVersion] = useState(0);
  const [isWorking, setWorking] = useState(false);
  const [isRefusing, setRefusing] = useState(false);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  const attachments = useChatAttachments();
  const bottomInset = useComposerInset();

  const setDraft = (text: string) => draft.setState({ text });
  // While refusing, draft, reply and attachments all stay, and only the retry counter goes up.
  // Otherwise the file names are read before the attachments are cleared. The text "hi" with a.png
  // and b.pdf shows as "hi + a.png + b.pdf"; without files it shows as "hi".
  const send = (text: string) => {
    if (isRefusing) return setSendRetryVersion((version) => version + 1);
    setSent((earlier) => [...earlier, { text, files: attachments.items.map(({ name }) => name) }]);
    setDraft('');
    setReply(false);
    attachments.clear();
  };
  const reply = () => {
    setReply(true);
    setReplyFocusVersion((version) => version + 1);
  };
  // The index can serve as key because messages are only ever added at the end. The composer gets
  // a stop handler only while Working is on, and stopping switches that chip off again.
  return (
    <Screen scroll={false} header={<Header title="Composer" back />}>
      <AboveKeyboard>
        <HStack gap="s" px="gutter" py="xs" wrap>
          <Chip label="Reply" onPress={reply} />
          <Chip
            label="Working"
            tone={isWorking ? 'on' : 'default'}
            onPress={() => setWorking(!isWorking)}
          />
          <Chip
            label="Refuse"
            tone={isRefusing ? 'on' : 'default'}
            onPress={() => setRefusing(!isRefusing)}
          />
        </HStack>
        <ScrollView style={{ flex: 1 }}>
          <Box px="gutter" gap="s">
            {sent.map(({ text, files }, index) => (
              <Box key={index} testID="sent">
                <Bubble mine>
                  <BubbleText mine>{[text, ...files].join(' + ')}</BubbleText>
                </Bubble>
              </Box>
            ))}
          </Box>
        </ScrollView>
        <ChatComposer
          agentName="Mira"
          mentionAgents={SAMPLE_AGENTS}
          mentionSkills={SKILLS}
          bottomInset={bottomInset}
          disabled={false}
          draft={draft}
          onChangeDraft={setDraft}
          onSend={send}
          onStop={isWorking ? () => setWorking(false) : undefined}
          attachments={attachments}
          sendRetryVersion={sendRetryVersion}
          replyTarget={isReply ? REPLY_TARGET : undefined}
          replyFocusVersion={replyFocusVersion}
          onCancelReply={() => setReply(false)}
        />
      </AboveKeyboard>
    </Screen>
  );
}
