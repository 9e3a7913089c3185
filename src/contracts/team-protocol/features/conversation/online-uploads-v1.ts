import { INPUT_LIMITS } from '../../../values/input-limits';
import { isDynamicRecord } from '../../../values/value-guards';
import {
  adminRoute,
  count,
  empty,
  fields,
  guarded,
  identifier,
  list,
  type RouteCodecs,
  string,
} from '../route-codecs';

/** Files that are too large for the connection go encrypted through a store on the web. */
export const ONLINE_UPLOADS_CAPABILITY = 'online-uploads-v1';

export const ONLINE_UPLOADS_ROUTES = {
  begin: '/v1/online-uploads/begin',
  finalize: '/v1/online-uploads/finalize',
  abort: '/v1/online-uploads/abort',
} as const;

export const ONLINE_UPLOADS_MAX_FILE_BYTES = 100 * 1024 * 1024;

/** The upload checks what it gets itself, to say more exactly what is wrong with it. */
const checkedByUpload = guarded(isDynamicRecord, 'online upload response');

export const ONLINE_UPLOADS_CODECS: RouteCodecs = new Map([
  [ONLINE_UPLOADS_ROUTES.begin, adminRoute(fields({ sizeBytes: count }), checkedByUpload)],
  [
    ONLINE_UPLOADS_ROUTES.finalize,
    adminRoute(
      fields({
        fileId: identifier,
        name: string(INPUT_LIMITS.attachmentName),
        mimeType: string(INPUT_LIMITS.mimeType),
        sizeBytes: count,
        ciphertextBytes: count,
        ciphertextSha256: string(128),
        parts: list(fields({ partNumber: count, etag: string() }), 1000),
      }),
      checkedByUpload,
    ),
  ],
  [ONLINE_UPLOADS_ROUTES.abort, adminRoute(fields({ fileId: identifier }), empty)],
]);
