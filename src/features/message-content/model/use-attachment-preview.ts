/*
 * Gets an attachment's file, reads it into a preview entry, stores that entry and navigates with
 * nothing but its id. The query is disabled here, so `fetchMediaFile` is what asks for the file,
 * and only after `open` has been called. `worksOrTells` receives the whole chain as one promise,
 * so a failed download and a failed read share one message.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { isTooLarge } from '#/features/files/model/viewable-image';
import { currentText } from '#/i18n/text-bundle';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import {
  type AttachmentPreviewKind,
  attachmentPreviewKind,
  readAttachmentPreview,
} from './attachment-previews';
import { storeCodePreview } from './code-preview-store';
import { worksOrTells } from './file-failures';
import { fetchMediaFile, useMediaFile } from './use-media-file';

export type AttachmentPreviewAccess = {
  /** Undefined for a file that only other apps can show. */
  kind?: AttachmentPreviewKind;
  opening: boolean;
  open(): void;
};

/** Opens a file of a server on the preview screen. It is downloaded only then. */
export function useAttachmentPreview(
  serverId: string,
  attachment: AttachmentSummary,
): AttachmentPreviewAccess {
  const { name, mimeType } = attachment;
  // A file that is too large gets no kind, so `open` returns before anything is downloaded.
  const kind = isTooLarge(attachment) ? undefined : attachmentPreviewKind(attachment);
  const query = useMediaFile(serverId, attachment, false);
  const isInFront = useIsInFront();
  const [opening, setOpening] = useState(false);

  const preview = async (shownKind: AttachmentPreviewKind) => {
    const uri = await fetchMediaFile(query);
    const entry = await readAttachmentPreview(shownKind, { uri, name, mimeType });
    // Download and reading take time. If the user has moved on by then, nothing is stored or
    // pushed, and no error is raised.
    if (!isInFront()) return;
    const previewId = storeCodePreview(entry);
    router.push({ pathname: '/code-preview/[previewId]', params: { previewId } });
  };
  const open = async () => {
    if (!kind) return;
    setOpening(true);
    await worksOrTells(preview(kind), currentText().t('mobile.chat.attachment.openFailed'));
    setOpening(false);
  };
  return { kind, opening, open };
}
