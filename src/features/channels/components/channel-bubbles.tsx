/*
 * Draws the messages of a channel in two forms: those that are part of the chat, and those that
 * still wait in the outbox. Both list their files by name below the text, but only the first
 * renders Markdown. The unsent one shows plain text with its state beneath and opens a menu. Names
 * of speakers and files go through `showHiddenSigns` before they are shown.
 */
import { memo, type ReactNode } from 'react';
import { ChatMessageGesture } from '#/features/chat/components/message-gesture';
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import { mayHoldControls } from '#/features/message-content/model/message-controls';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { Bubble, BubbleText } from '#/ui/blocks/chat-blocks';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

type MessageProps = { message: ChatMessageRow; agents: readonly WorkspaceAgent[] };

/** What somebody wrote in a channel, and who that was. */
export const ChannelBubble = memo(function ChannelBubble({ message, agents }: MessageProps) {
  const { t } = useText();
  // A body of nothing but white space is not rendered as Markdown. While it streams, an ellipsis
  // holds its place; after that only the file names are left, as in a message that consists of
  // files.
  const { speaker, superseded, body, streaming, status, attachments } = message;
  // Decides side, colours and spoken label. The box is one accessible element only if the message
  // cannot hold controls, since a screen reader could not reach a link or button inside such an
  // element.
  const mine = message.author === 'user';
  return (
    <Box
      align={mine ? 'flex-end' : 'flex-start'}
      gap="xxs"
      accessible={!mayHoldControls(message)}
      // Whoever does not see on which side it stands would take it for the words of the last speaker.
      accessibilityLabel={
        mine ? t('mobile.chat.message.own', { text: mentionDraft(body).text }) : undefined
      }
    >
      {!mine && speaker && <SpeakerLabel name={speaker.name} isSuperseded={superseded} />}
      <Bubble mine={mine} failed={status === 'failed'}>
        {/\S/.test(body) ? (
          <ChatMarkdown
            body={body}
            mine={mine}
            agents={agents}
            streaming={streaming}
            attachments={attachments}
          />
        ) : (
          streaming && <Text tone={mine ? 'onAccent' : 'text'}>…</Text>
        )}
        <FileNames message={message} />
      </Bubble>
    </Box>
  );
});

type SpeakerProps = { name: string; isSuperseded?: boolean };

/** Whose words, questions or thoughts stand below. */
export function SpeakerLabel({ name: given, isSuperseded }: SpeakerProps) {
  const { t } = useText();
  // `||` and not `??`, because a name that comes out as '' must fall back to the general label
  // too. Otherwise the line above the bubble would be blank.
  const name = showHiddenSigns(given.trim()) || t('mobile.chat.speaker.memberFallback');
  return (
    <Box px="xs" maxWidth="92%" self="flex-start">
      <Text variant="meta" tone="text2" numberOfLines={1}>
        {isSuperseded ? t('mobile.chat.speaker.superseded', { name }) : name}
      </Text>
    </Box>
  );
}

/**
 * Gives undefined for a message without attachments, which React renders as nothing. The names are
 * text alone and open no file.
 */
function FileNames({ message: { attachments, author } }: { message: ChatMessageRow }): ReactNode {
  return attachments?.map(({ id, name }) => (
    <Text
      key={id}
      variant="caption"
      tone={author === 'user' ? 'onAccent' : 'text2'}
      numberOfLines={1}
    >
      {showHiddenSigns(name)}
    </Text>
  ));
}

type UnsentProps = {
  message: ChatMessageRow;
  outbox: OutboxMessage;
  /**
   * Called on a long press. A plain tap is meant to do the same only once the message has failed,
   * when the user has something to decide.
   */
  onMenu: (message: OutboxMessage) => void;
};

/** A message that its server does not have yet. */
export const UnsentBubble = memo(function UnsentBubble({ message, outbox, onMenu }: UnsentProps) {
  const { t } = useText();
  const failed = outbox.state === 'failed';
  // A failed message shows the error that the outbox recorded, or a general text if there is none.
  // Of the other states 'waiting' has its own words, and the rest read as sending.
  const status = failed
    ? (outbox.error ?? t('mobile.chat.outbox.failedHold'))
    : t(outbox.state === 'waiting' ? 'mobile.chat.outbox.waiting' : 'common.sending');
  // Waiting and sending pass '', so only a failure brings words to be spoken.
  useSpokenChanges(failed ? status : '');
  return (
    <Box align="flex-end">
      <ChatMessageGesture
        isButton
        readsAsOne
        hint={t('mobile.chat.outbox.menuHint')}
        onLongPress={() => onMenu(outbox)}
        opensOnTap={failed}
      >
        <Box align="flex-end" gap="xxs">
          <Bubble mine failed={failed}>
            <BubbleText mine>{mentionDraft(message.body).text}</BubbleText>
            <FileNames message={message} />
          </Bubble>
          <Text variant="meta" tone={failed ? 'bad' : 'text3'}>
            {status}
          </Text>
        </Box>
      </ChatMessageGesture>
    </Box>
  );
});
