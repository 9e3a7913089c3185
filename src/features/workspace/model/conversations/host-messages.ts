import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueSnapshot } from '#/contracts/conversation/queue-deliveries';

/** A server's address for a preview could name any file of the phone, or any page: none is followed. */
export function withoutPreview<Attachment extends AttachmentSummary>(
  attachment: Attachment,
): Attachment {
  return attachment.previewUrl === null ? attachment : { ...attachment, previewUrl: null };
}

/** The message as the stores keep it. */
export function messageFromHost(message: ConversationMessage): ConversationMessage {
  const { attachments, voiceRecording } = message;
  if (!attachments && !voiceRecording) return message;
  return {
    ...message,
    ...(attachments && { attachments: attachments.map(withoutPreview) }),
    ...(voiceRecording && { voiceRecording: withoutPreview(voiceRecording) }),
  };
}

/** A part of a conversation as the stores keep it. */
export const conversationFromHost = <Part extends { messages: ConversationMessage[] }>(
  part: Part,
): Part => ({ ...part, messages: part.messages.map(messageFromHost) });

/** The messages that wait for an agent, as the stores keep them. */
export const queueFromHost = (queue: QueueSnapshot): QueueSnapshot => ({
  ...queue,
  deliveries: queue.deliveries.map((delivery) => ({
    ...delivery,
    attachments: delivery.attachments.map(withoutPreview),
  })),
});
