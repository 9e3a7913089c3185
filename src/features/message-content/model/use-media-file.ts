import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { errorReference, isNotFound } from '#/base/error-reference';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { imageDimensionsOfFile } from '#/features/files/model/composer-files';
import { createDownloadQueue, type DownloadQueue } from '#/features/files/model/download-queue';
import {
  knownImageDimensions,
  rememberImageDimensions,
} from '#/features/files/model/image-size-cache';
import { mediaFile, moveToMedia } from '#/features/files/model/media-files';
import { referencedError } from '#/features/workspace/api/send-team-request';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { files } from '#/platform/files';
import { requestFate } from '#/shared/lib/request-fate';

const KEPT_MS = 5 * 60 * 1000;

const queues = new Map<string, DownloadQueue>();

function queueOf(serverId: string): DownloadQueue {
  const queue = queues.get(serverId) ?? createDownloadQueue();
  queues.set(serverId, queue);
  return queue;
}

type MediaAttachment = Pick<AttachmentSummary, 'id' | 'kind' | 'name' | 'mimeType' | 'size'>;

/** The address of the phone's copy of an attachment, which is downloaded when there is none. */
export function useMediaFile(
  serverId: string,
  attachment: MediaAttachment,
  enabled: boolean,
): UseQueryResult<string> {
  const { downloadAttachment } = useMobileWorkspaceActions();
  const query = useQuery({
    queryKey: queryKeys.chatMediaFile(serverId, attachment.id),
    async queryFn(fetch) {
      const uri = mediaFile(serverId, attachment);
      const download = async () => {
        const downloaded = await downloadAttachment(serverId, attachment.id).catch(tellMissing);
        moveToMedia(downloaded.uri, uri);
      };
      const isThere = files.size(uri) === attachment.size;
      if (!isThere) {
        // What somebody has asked for arrives, whether or not they go on looking at it.
        await queueOf(serverId)(uri, download, enabled ? fetch.signal : undefined);
      }
      const isMeasured = isThere && knownImageDimensions(serverId, attachment.id) !== undefined;
      if (!isMeasured) await measureImage(serverId, uri, attachment);
      return uri;
    },
    enabled,
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: KEPT_MS,
  });
  useAnotherTry(serverId, query, enabled);
  return query;
}

/** The address for who needs the file now, also when the phone has cleared its copy away in the meantime. */
export async function fetchMediaFile({
  data,
  refetch,
}: Pick<UseQueryResult<string>, 'data' | 'refetch'>): Promise<string> {
  if (data !== undefined && files.exists(data)) return data;
  const fetched = await refetch({ throwOnError: true });
  if (fetched.data === undefined) throw textError('mobile.chat.attachment.unavailable');
  return fetched.data;
}

/** The server no longer has the file: "try again" would be no help. */
function tellMissing(error: Error): never {
  if (!isNotFound(error)) throw error;
  const { t } = currentText();
  const text = t('mobile.chat.attachment.unavailable');
  throw referencedError(text, errorReference(error), error.cause);
}

/**
 * So that its frame has the right size before the image is there to be drawn, and one that no phone can draw is
 * known by then.
 */
async function measureImage(
  serverId: string,
  uri: string,
  { id, kind, mimeType, size }: MediaAttachment,
): Promise<void> {
  // Its kind alone has it drawn.
  const isImage = kind === 'image' || mimeType.startsWith('image/');
  const dimensions = isImage && (await imageDimensionsOfFile(uri, size));
  if (dimensions) rememberImageDimensions(serverId, id, dimensions);
}

/** What a server that went away has not refused is asked for again when it is back. */
function useAnotherTry(
  serverId: string,
  { error, refetch }: UseQueryResult<string>,
  enabled: boolean,
): void {
  const isOnline = useServerPresence(serverId) === 'online';
  const wasAway = useRef(false);
  useEffect(() => {
    const isBack = isOnline && wasAway.current;
    wasAway.current = !isOnline;
    if (isBack && enabled && error && requestFate(error) !== 'refused') void refetch();
  }, [isOnline, enabled, error, refetch]);
}
