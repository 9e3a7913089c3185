/*
 * Draws one chat message with what belongs to it: the reply line, sender, files, text, upload
 * control, failure and reactions. `BubbleRow` decides from the author, the outbox status and
 * streaming what applies, and passes the side on to the smaller parts. What is common to the rows,
 * such as the agents and the handlers, arrives in `shared`. Nothing is stored here: taps go out
 * through `shared.actions` or through the upload itself.
 */
import { memo } from 'react';
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import { MessageFiles } from '#/features/message-content/components/message-files';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import { mayHoldControls } from '#/features/message-content/model/message-controls';
import { replyText } from '#/features/message-content/model/reply-text';
import { useText } from '#/i18n/text-bundle';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { ChatUploadProgress, MessageRowProps } from '../model/chat-types';
import { MessageNote } from './message-note';
import { MessageReactions } from './message-reactions';
import { OutboxMessageMenu } from './outbox-message';

/**
 * Narrows the general row props to an ordinary message and leaves out the question form, which
 * this row does not draw.
 */
type BubbleRowProps = Omit<MessageRowProps, 'message' | 'questionForm'> & {
  message: ChatMessageRow;
};

/**
 * A body of spaces and line breaks alone counts as no text. A message with only files then gets no
 * empty bubble beneath them.
 */
const hasText = ({ body }: ChatMessageRow) => /\S/.test(body);

/** A message, and all that is said about it. */
export const BubbleRow = memo(function BubbleRow(props: BubbleRowProps) {
  const { message, source, upload, outbox, selecting, shared } = props;
  const { id, body, sender, streaming, status, attachments, reactions } = message;
  const { serverId, agentsById, actions } = shared;
  const { t } = useText();
  const mine = message.author === 'user';
  // A user message that carries a sender still stands on the user's side but is not labelled as
  // their own. One in the outbox is not labelled here either.
  const isFromHere = mine && !sender && !outbox;
  // A message that waits in the outbox or is still being written offers neither the action sheet
  // nor reactions.
  const offersActions = shared.hasActions && !outbox && !streaming;
  // Without attachments the count is 0, so the cancel button cannot appear, as no completed count
  // lies below it.
  const fileCount = attachments?.length ?? 0;
  // Cancelling is offered only while files remain: with 2 of 3 done the button shows, and with 3
  // of 3 it goes. A failure is told only beneath messages of the user. Without the right to react,
  // `onReact` is undefined, though the reactions still show.
  return (
    <Box align={mine ? 'flex-end' : 'flex-start'} gap="xs">
      {message.replyToMessageId && <ReplyLine source={source} />}
      {sender && <SenderLine name={sender.name} />}
      <OutboxMessageMenu
        status={outbox}
        onLongPress={offersActions ? () => actions.openActions(message) : undefined}
        readsAsOne={offersActions && !mayHoldControls(message)}
        // Whoever does not see on which side it stands would take it for the agent's words.
        label={
          isFromHere ? t('mobile.chat.message.own', { text: mentionDraft(body).text }) : undefined
        }
        selecting={selecting}
        mine={mine}
      >
        <MessageContent message={message} mine={mine} upload={upload} shared={shared} />
      </OutboxMessageMenu>
      {upload && upload.completed < fileCount && <CancelUpload upload={upload} total={fileCount} />}
      {mine && status === 'failed' && <TurnFailure reason={message.failureReason} />}
      {offersActions && (
        <MessageReactions
          message={{ serverId, id, reactions }}
          agentsById={agentsById}
          mine={mine}
          onReact={shared.canReact ? (emoji) => actions.react(message, emoji) : undefined}
        />
      )}
    </Box>
  );
});

/**
 * Files come above the text. Either may be missing, and the bubble is left out when there is no
 * text.
 */
function MessageContent({
  message,
  mine,
  upload,
  shared,
}: Pick<BubbleRowProps, 'message' | 'upload' | 'shared'> & { mine: boolean }) {
  // A message without a status is treated as completed when its files are drawn.
  const { body, sender, streaming, status = 'completed', attachments, imageGeneration } = message;
  return (
    <Box align={mine ? 'flex-end' : 'flex-start'} gap="s">
      <MessageFiles
        message={{ attachments, imageGeneration, status, streaming }}
        serverId={shared.serverId}
        mine={mine}
        upload={upload}
      />
      {hasText(message) && (
        <Bubble mine={mine} tint={sender ? undefined : shared.bubbleTint}>
          <ChatMarkdown
            body={body}
            mine={mine}
            agents={shared.agents}
            streaming={streaming}
            attachments={attachments}
          />
        </Bubble>
      )}
    </Box>
  );
}

/**
 * The source may be missing or be a row of another kind. Both give the text for an unavailable
 * message, so the line still tells that this is a reply.
 */
function ReplyLine({ source }: { source?: ChatRowItem }) {
  const { t } = useText();
  const text =
    source?.kind === 'message' ? replyText(source.body, t) : t('mobile.chat.reply.unavailable');
  return (
    <MessageNote
      glyph={GLYPHS.comment1Share}
      tone="text3"
      text={text}
      label={t('mobile.chat.reply.to', { text })}
      mt="xs"
    />
  );
}

/**
 * Hidden signs in a name are made visible. If nothing remains after trimming, a general member
 * label takes its place.
 */
function SenderLine({ name }: { name: string }) {
  const { t } = useText();
  return (
    <Box px="xs" mt="xs" maxWidth="82%">
      <Text variant="caption" tone="text2" numberOfLines={1}>
        {showHiddenSigns(name.trim()) || t('mobile.chat.speaker.memberFallback')}
      </Text>
    </Box>
  );
}

function CancelUpload({ upload, total }: { upload: ChatUploadProgress; total: number }) {
  const { t } = useText();
  // Once cancelling has begun the button stays but is disabled and changes its label, so it cannot
  // be pressed a second time.
  const { completed, cancelling } = upload;
  return (
    <Button
      label={
        cancelling
          ? t('mobile.chat.upload.cancelling')
          : t('mobile.chat.upload.cancel', { completed, total })
      }
      disabled={cancelling}
      onPress={() => upload.cancel()}
    />
  );
}

/** Why the agent did not take a message. */
export const TurnFailure = memo(function TurnFailure({ reason }: { reason?: string }) {
  const { t, errorMessage } = useText();
  // The fallback goes along for a reason that is absent or has no text of its own.
  const text = errorMessage(reason, t('mobile.chat.failure.fallback'));
  // The visible note shows only the reason, so the spoken label puts the failure title before it.
  return (
    <MessageNote
      isAlert
      glyph={GLYPHS.xmarkCircle}
      tone="bad"
      text={text}
      label={`${t('mobile.chat.failure.title')}. ${text}`}
      lines={6}
      mb="xs"
    />
  );
});
