/*
 * Shows sample chat rows with working reactions and text selection, without a real host. The rows
 * and the action sheet are handed react, which after a delay stores a new reaction list by message
 * id; the next render lays that list over the sample message. Opening actions sets the target of
 * the one sheet at the foot of the page, and selecting text marks one message id. The samples
 * themselves are not changed.
 */
import { useState } from 'react';
import { AVATAR_HUES } from '#/contracts/agents/avatar-values';
import { MessageActionSheet } from '#/features/chat/components/message-action-sheet';
import { MessageRow } from '#/features/chat/components/message-row';
import { agentBubbleTint } from '#/features/chat/model/bubble-tint';
import type { ChatRowShared, MessageActionTarget } from '#/features/chat/model/chat-types';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { Bubble, BubbleText } from '#/ui/blocks/chat-blocks';
import { Chip } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { MESSAGE_GAPS } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts } from '../sample-files';
import { SAMPLE_AGENTS, SAMPLE_ROWS, SENT_STEPS } from '../sample-rows';
import { ENGLISH, nothing } from '../samples';

const AGENTS_BY_ID = new Map(SAMPLE_AGENTS.map((agent) => [agent.id, agent]));
/**
 * Milliseconds that react waits before it settles, which leaves a gap between the tap and the
 * reply.
 */
const HOST_MS = 400;

/** Keeps the reactions as a host does. */
function useReactions() {
  // Holds the whole reaction list by message id, only for messages that were reacted to. A missing
  // id means that the sample's own list still holds, so the page asks has() before it overrides;
  // an empty list is a valid override.
  const [told, setTold] = useState<ReadonlyMap<string, ChatMessageRow['reactions']>>(new Map());
  // Puts the user's new reaction in place of an earlier one and keeps those of others. With 👍 from
  // an agent and ❤️ from the user, 🎉 gives 👍 and 🎉, while no emoji gives 👍 alone.
  const react = async ({ id, reactions }: ChatMessageRow, emoji?: string) => {
    await new Promise((resolve) => setTimeout(resolve, HOST_MS));
    // Thrown before anything is stored, so a refusal leaves the old list standing and the caller
    // gets a rejected promise.
    if (emoji === '👎') throw new Error('The host refused the reaction.');
    const others = (reactions ?? []).filter(({ actor }) => actor.kind !== 'user');
    const own = emoji ? [{ emoji, actor: { kind: 'user' } } as const] : [];
    // The updater reads the newest map after the wait, so overlapping reactions to two messages
    // both survive. It must be a new Map, since React skips a state that is the same object.
    setTold((before) => new Map(before).set(id, [...others, ...own]));
  };
  return { told, react };
}

function SentMessage({ shared }: { shared: ChatRowShared }) {
  const [step, setStep] = useState(0);
  // The remainder starts over after the last step: with four steps, step 4 shows the first again.
  // An empty list would give NaN as the index and so no row, which the check below allows for.
  const row = SENT_STEPS[step % SENT_STEPS.length];
  return (
    <Box px="gutter" gap="m">
      <HStack>
        <Chip label="Next step" onPress={() => setStep(step + 1)} />
      </HStack>
      {row && <MessageRow {...row} shared={shared} />}
    </Box>
  );
}

export default function MessageRowsPage() {
  const { told, react } = useReactions();
  const [target, setTarget] = useState<MessageActionTarget>();
  const [selected, setSelected] = useState<string>();
  const openActions = (message: ChatMessageRow) => {
    // Read once when the sheet opens and kept in the target, so the flag and the handler agree on
    // whether a press starts or ends selecting.
    const selecting = message.id === selected;
    setTarget({
      serverId: 'studio',
      message,
      copyText: message.body,
      onReact: (emoji) => react(message, emoji),
      onReply: nothing,
      // Only one id is held, so selecting a second message ends the selection of the first.
      onSelectText: () => setSelected(selecting ? undefined : message.id),
      selecting,
    });
  };
  const shared: ChatRowShared = {
    agents: SAMPLE_AGENTS,
    agentsById: AGENTS_BY_ID,
    serverId: 'studio',
    canSend: true,
    hasActions: true,
    canReact: true,
    actions: { openActions, react },
  };
  return (
    <GalleryPage title="Rows of a chat">
      <SampleHosts>
        {Object.entries(SAMPLE_ROWS).map(([name, rows]) => (
          <Specimen key={name} name={name}>
            <Box px="gutter" style={{ gap: MESSAGE_GAPS.newAuthor }}>
              {rows.map(({ message, ...row }) => (
                <MessageRow
                  key={message.id}
                  {...row}
                  message={
                    message.kind === 'message' && told.has(message.id)
                      ? { ...message, reactions: told.get(message.id) }
                      : message
                  }
                  selecting={message.id === selected}
                  shared={shared}
                />
              ))}
            </Box>
          </Specimen>
        ))}
        <Specimen name="On its way">
          <SentMessage shared={shared} />
        </Specimen>
        <Specimen name="In the agents’ colours">
          <Box px="gutter" gap="xs">
            {AVATAR_HUES.map((avatarHue) => (
              <Bubble key={avatarHue} mine tint={agentBubbleTint({ avatarSeed: '', avatarHue })}>
                <BubbleText mine>{ENGLISH.notice}</BubbleText>
              </Bubble>
            ))}
          </Box>
        </Specimen>
      </SampleHosts>
      <MessageActionSheet target={target} onClose={() => setTarget(undefined)} />
    </GalleryPage>
  );
}
