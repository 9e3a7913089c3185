import { useState } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { rememberImageDimensions } from '#/features/files/model/image-size-cache';
import { files } from '#/platform/files';

import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import { megapixels, sameShape } from '#/shared/pictures/image-dimensions';
import type { AttachmentFileAccess } from './content-types';
import { useAttachmentFile } from './use-attachment-file';

/** A small file may hold a picture on which a phone works for seconds, or runs out of memory. */
const MOST_MEGAPIXELS = 100;

export type ShownPicture = {
  file: AttachmentFileAccess;
  /** Undefined as long as there is nothing to draw, and after a failure. */
  uri?: string;
  /** It stands on the screen. */
  loaded: boolean;
  /** `file.query.error` tells why; without one, the file is no picture that the phone can draw. */
  failed: boolean;
  retry(): void;
  // What the view that draws it has to tell.
  onLoad(size: ImageDimensions): void;
  onError(): void;
};

/** The picture behind an attachment, loaded as soon as a view of it shows. */
export function useAttachmentPicture(
  serverId: string,
  attachment: AttachmentSummary,
  loadsItself = true,
): ShownPicture {
  const file = useAttachmentFile(serverId, attachment, loadsItself);
  const { uri, dimensions, query, reload } = file;
  const [loaded, setLoaded] = useState(false);
  const [brokenUri, setBrokenUri] = useState<string>();
  const isEndless = dimensions !== undefined && megapixels(dimensions) > MOST_MEGAPIXELS;
  const isBroken = uri !== undefined && (isEndless || uri === brokenUri);
  return {
    file,
    uri: isBroken ? undefined : uri,
    loaded: loaded && uri !== undefined && !isBroken,
    failed: isBroken || (uri === undefined && query.error !== null),
    retry() {
      setBrokenUri(undefined);
      setLoaded(false);
      reload();
    },
    onLoad(size) {
      setLoaded(true);
      const isKnown = dimensions !== undefined && sameShape(dimensions, size);
      if (!isKnown && size.width > 0 && size.height > 0) {
        rememberImageDimensions(serverId, attachment.id, size);
      }
    },
    onError() {
      // The phone may have cleared its copy away.
      if (uri !== undefined && !file.pending && !files.exists(uri)) reload();
      else setBrokenUri(uri);
    },
  };
}
