/*
 * Shows what a chat displays besides its messages: the row of an agent at work, the summary of a
 * turn's steps, the starter card, and the list while it has no history to show. The activity rows
 * are built from one set of defaults, the others are given their values in place. Nothing is sent
 * or loaded, as the states are passed in as props.
 */
import { useRef } from 'react';
import { ChatActivityRow } from '#/features/chat/components/chat-activity-row';
import { ChatMessageList } from '#/features/chat/components/chat-message-list';
import { ChatTurnStepsRow } from '#/features/chat/components/chat-turn-steps-row';
import type { ChatActivitySpec, ChatHistoryState } from '#/features/chat/model/chat-types';
import { StarterCard } from '#/features/composer/components/starter-card';
import { Box } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { SAMPLE_AGENT, SAMPLE_AGENTS } from '../sample-agent';
import { GERMAN, nothing } from '../samples';

/**
 * `members` comes last and can replace each default. The label is also the key, so two specs in
 * one list need different labels.
 */
const spec = (label: string, members: Partial<ChatActivitySpec> = {}): ChatActivitySpec => ({
  key: label,
  label,
  accessibilityLabel: `${SAMPLE_AGENT.name}: ${label}`,
  agent: SAMPLE_AGENT,
  mood: 'working',
  online: true,
  animateAvatar: true,
  ...members,
});

/**
 * The first two can be pressed, and the second has a long text. The last one is offline and has
 * its avatar held still.
 */
const SPECS = [
  spec('Writing…', { onPress: nothing }),
  spec(GERMAN.body, { onPress: nothing }),
  spec('Waiting for your answer', { mood: 'waiting' }),
  spec('Sending…', { mood: 'idle', online: false, animateAvatar: false }),
];

/**
 * Each state is shown with an empty message list, so that what stands in place of the history can
 * be seen.
 */
const MISSING: readonly ChatHistoryState[] = ['connecting', 'error'];

export default function ChatActivityPage() {
  // The list takes a ref, but nothing on this page reads it, so both lists can share this one.
  const listRef = useRef(null);
  // The two summaries cover several steps with a known time, 65 seconds being just over a minute,
  // and a single step whose time is null. Only the first can be pressed.
  return (
    <GalleryPage title="Chat activity">
      <Specimen name="ChatActivityRow">
        <Box px="gutter" gap="s">
          {SPECS.map((each) => (
            <ChatActivityRow key={each.key} spec={each} />
          ))}
        </Box>
      </Specimen>
      <Specimen name="ChatTurnStepsRow">
        <Box px="gutter" gap="s">
          <ChatTurnStepsRow summary={{ turnId: 'a', steps: 12, seconds: 65 }} onPress={nothing} />
          <ChatTurnStepsRow summary={{ turnId: 'b', steps: 1, seconds: null }} />
        </Box>
      </Specimen>
      <Specimen name="StarterCard">
        <Box px="gutter" gap="l">
          <StarterCard canSend onSelect={nothing} onDismiss={nothing} />
          <StarterCard canSend={false} onSelect={nothing} onDismiss={nothing} />
        </Box>
      </Specimen>
      {MISSING.map((state) => (
        <Specimen key={state} name={`ChatMessageList: ${state}`}>
          <ChatMessageList
            target={SAMPLE_AGENT}
            agents={SAMPLE_AGENTS}
            listRef={listRef}
            messages={[]}
            historyState={state}
            onRetryHistory={nothing}
            online
            canSend
            appActive
            sending={false}
            awaitingTurn={false}
          />
        </Specimen>
      ))}
    </GalleryPage>
  );
}
