/*
 * Lays out the attachments of a message: first an image generation, then the gallery, then the
 * remaining files one by one. `sortAttachments` divides the files into these three groups, and
 * `ChatAttachmentView` picks the component for a single one. Where an upload is running, its
 * overall progress is broken down by position in the list of single files.
 */
import { memo } from 'react';
import { Box } from '#/ui/primitives/box';
import type { AttachmentViewProps, MessageFilesProps } from '../model/content-types';
import { imageGenerationStatus } from '../model/image-generation';
import {
  type AttachmentView,
  attachmentView,
  sortAttachments,
  uploadProgressAt,
} from '../model/message-attachments';
import { ChatAudioAttachment } from './chat-audio-attachment';
import { ChatFileAttachment } from './chat-file-attachment';
import { ChatImageAttachment } from './chat-image-attachment';
import { ChatImageGallery } from './chat-image-gallery';
import { ChatImageGeneration } from './chat-image-generation';
import { ChatVideoAttachment } from './chat-video-attachment';

/** What a message carries beside its text. */
export const MessageFiles = memo(function MessageFiles(props: MessageFilesProps) {
  const { message, serverId, mine, upload } = props;
  const { imageGeneration, streaming, status } = message;
  const { generated, gallery, single } = sortAttachments(props);
  // The generated attachment doesn't count here, as it is drawn inside the generation block alone.
  // Returning null also avoids an empty box.
  if (!imageGeneration && gallery.length + single.length === 0) return null;
  return (
    <Box gap="s" align={mine ? 'flex-end' : 'flex-start'} maxWidth="100%">
      {imageGeneration && (
        <ChatImageGeneration
          generation={imageGeneration}
          status={imageGenerationStatus(streaming, status)}
          attachment={generated}
          serverId={serverId}
        />
      )}
      {gallery.length > 0 && <ChatImageGallery attachments={gallery} serverId={serverId} />}
      {single.map((attachment, index) => (
        <ChatAttachmentView
          // Not by its id, which changes once the server has the file: its picture would blink.
          key={index}
          attachment={attachment}
          serverId={serverId}
          mine={mine}
          upload={upload && uploadProgressAt(index, upload.completed, upload.current)}
        />
      ))}
    </Box>
  );
});

/**
 * `satisfies` makes the compiler demand a component for every kind of view, yet keeps the
 * components' own types.
 */
const VIEWS = {
  audio: ChatAudioAttachment,
  file: ChatFileAttachment,
  image: ChatImageAttachment,
  video: ChatVideoAttachment,
} satisfies Record<AttachmentView, unknown>;

export const ChatAttachmentView = memo(function ChatAttachmentView(props: AttachmentViewProps) {
  // The second argument tells whether an upload is given at all. It compares with undefined, so
  // another falsy value would still count as an upload.
  const View = VIEWS[attachmentView(props.attachment, props.upload !== undefined)];
  return <View {...props} />;
});
