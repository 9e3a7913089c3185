import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';

/** A host's address for a preview could name any file of the phone, or any page: none is followed. */
function withoutPreview(attachment: AttachmentSummary): AttachmentSummary {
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
