import { useEffect, useState } from 'react';
import { reportFileFailure } from '#/features/message-content/model/file-failures';
import { useText } from '#/i18n/text-bundle';
import { whenLayersGone } from '#/platform/modal-turns';
import { photoCamera } from '#/platform/photo-camera';
import { useLatestCallback } from '#/platform/use-latest-callback';
import type { ChatAttachments } from './composer-types';

export type AttachmentSource = 'camera' | 'photos' | 'files';

/** Gives what opens one of the places that files come from, also by a choice in a sheet. */
export function useAttachmentSources(
  attachments: ChatAttachments,
): (source: AttachmentSource) => void {
  const { t } = useText();
  const [source, setSource] = useState<AttachmentSource | null>(null);
  const addFailed = t('mobile.chat.attachment.addFailed');

  const open = useLatestCallback(() => {
    setSource(null);
    if (source === 'photos') void attachments.choosePhotos();
    if (source === 'files') void attachments.chooseFiles();
    if (source === 'camera') {
      takePhoto(attachments).catch((error) => reportFileFailure(error, addFailed));
    }
  });
  // A phone shows no picker while the sheet is still there.
  useEffect(() => (source ? whenLayersGone(open) : undefined), [source]);
  return setSource;
}

async function takePhoto(attachments: ChatAttachments): Promise<void> {
  if (!(await attachments.requestCamera())) return;
  const uri = await photoCamera.takePhoto();
  if (uri) await attachments.addPhoto(uri);
}
