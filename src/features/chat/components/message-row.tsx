import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { Bubble, ChatSeparator } from '#/ui/blocks/chat-blocks';
import { Box } from '#/ui/primitives/box';
import type { ChatMessageRow, ChatRowShared, MessageRowProps } from '../model/chat-types';
import { ChatMarkdown } from './chat-markdown';
import { MessageFiles } from './message-files';

/** One row of a chat. */
export const MessageRow = memo(function MessageRow({ message, shared }: MessageRowProps) {
  const { t } = useText();
  switch (message.kind) {
    case 'message':
      return <BubbleRow message={message} shared={shared} />;
    case 'routine':
      return <ChatSeparator label={`${t(message.label)} ${message.routineName}`} />;
    case 'question':
      return <ChatSeparator label={message.prompt.questions[0]?.question ?? ''} />;
    case 'plan':
      return <ChatSeparator label={message.steps.map(({ text }) => text).join('\n')} />;
    default:
      return null;
  }
});

function BubbleRow({ message, shared }: { message: ChatMessageRow; shared: ChatRowShared }) {
  const { author, body, streaming, status = 'completed', attachments, imageGeneration } = message;
  const mine = author === 'user';
  return (
    <Box gap="s">
      <MessageFiles
        message={{ attachments, imageGeneration, status, streaming }}
        serverId={shared.serverId}
        mine={mine}
      />
      {/\S/.test(body) && (
        <Bubble mine={mine} tint={shared.bubbleTint}>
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
