/*
 * Serves an attachment's local address through a query: a file already on the phone with the right
 * size is used as it stands, and otherwise it is downloaded and moved to that place.
 */
import { useQuery } from '@tanstack/react-query';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { files } from '#/platform/files';
import { mediaFile, moveToMedia } from './media-files';

const KEPT_MS = 5 * 60 * 1000;

/** The address of the phone's copy of an attachment, which is downloaded when there is none. */
export function useMediaFile(
  serverId: string,
  attachment: Pick<AttachmentSummary, 'id' | 'name' | 'mimeType' | 'size'>,
  enabled: boolean,
) {
  const { downloadAttachment } = useMobileWorkspaceActions();
  return useQuery({
    queryKey: queryKeys.chatMediaFile(serverId, attachment.id),
    async queryFn() {
      const uri = mediaFile(serverId, attachment);
      // A copy of another size counts as none: where 1000 bytes are expected, a file of 400 leads
      // to a new download.
      if (files.size(uri) !== attachment.size) {
        const downloaded = await downloadAttachment(serverId, attachment.id);
        moveToMedia(downloaded.uri, uri);
      }
      return uri;
    },
    enabled,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: KEPT_MS,
  });
}
