/*
 * Joins the shared download query, the remembered image dimensions and the server's presence into
 * one object that a view draws from and acts on. A pending attachment is shown from its local
 * preview and never starts a download, while any other one takes its address from the query's
 * data. Sharing and saving both run through `act`, which hands over `localFile` as a function, so
 * the file is obtained only when the action calls for it.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { useImageDimensions } from '#/features/files/model/image-size-cache';
import { isPendingAttachment, isTooLarge } from '#/features/files/model/viewable-image';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { files } from '#/platform/files';
import { saveAttachmentToPhotos, shareAttachment } from './attachment-actions';
import type { AttachmentFileAccess } from './content-types';
import { worksOrTells } from './file-failures';
import { fetchMediaFile, useMediaFile } from './use-media-file';

/**
 * The file behind an attachment, for one view of it. All views of an attachment share one download, which
 * starts by itself only if `loadsItself` says so.
 */
export function useAttachmentFile(
  serverId: string,
  attachment: AttachmentSummary,
  loadsItself: boolean,
): AttachmentFileAccess {
  const pending = isPendingAttachment(attachment);
  const tooLarge = isTooLarge(attachment);
  // A server could name any file of the phone here.
  const localUri = (pending && attachment.previewUrl) || undefined;
  // While this is disabled, `localFile` and `reload` can still fetch through the same query.
  const query = useMediaFile(serverId, attachment, loadsItself && !pending && !tooLarge);
  const uri = localUri ?? query.data;
  const dimensions = useImageDimensions(serverId, attachment.id);
  const isServerAway = useServerPresence(serverId) === 'away';
  const queryClient = useQueryClient();
  const screen = useNavigation();
  const [sharing, setSharing] = useState(false);

  const localFile = async () => {
    // The order decides the outcome: a pending attachment with a preview is usable whatever its
    // size, and one without a preview that is also too large reports its size.
    if (localUri) return localUri;
    if (tooLarge) throw textError('mobile.chat.attachment.tooLargeForMobile');
    if (pending) throw textError('mobile.chat.attachment.unavailable');
    return fetchMediaFile(query);
  };
  const act = async (action: typeof shareAttachment, failureTitle: string) => {
    setSharing(true);
    // Focus is passed as a function because it may change while the file is still downloading.
    const work = action(attachment, localFile, () => screen.isFocused());
    const isDone = await worksOrTells(work, failureTitle);
    setSharing(false);
    return isDone;
  };

  return {
    pending,
    tooLarge,
    localUri,
    uri,
    dimensions,
    query,
    sharing,
    busy: sharing || query.isFetching,
    waiting: query.isFetching && isServerAway,
    reload() {
      if (pending) return;
      // The query function takes a copy of the expected size as already downloaded, so without
      // this deletion a reload would return the old file.
      if (query.data) files.delete(query.data);
      // The new copy has the same address: until it is there, nobody may look for it.
      const queryKey = queryKeys.chatMediaFile(serverId, attachment.id);
      // A reset fetches again only where an enabled view uses the query; the `refetch` below
      // covers a disabled one.
      void queryClient.resetQueries({ queryKey, exact: true });
      void query.refetch();
    },
    share: () => void act(shareAttachment, currentText().t('mobile.chat.attachment.openFailed')),
    saveToPhotos: (failureTitle = currentText().t('mobile.chat.attachment.saveImageFailed')) =>
      act(saveAttachmentToPhotos, failureTitle),
  };
}
