/*
 * Describes attachments and the progress of their upload, and checks such values at run time
 * before they are used as typed data. The guards test each member by itself; the decoder adds the
 * rules between members and returns a copy with the known members only. Whether an attachment can
 * be previewed is worked out from its preview kind and MIME type, without looking at its name.
 */
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  copyMembers,
  integerFrom,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isIdentifier, isNumber } from '../values/value-guards';
import { isXlsxMimeType, playableMediaKind } from './attachment-file-types';

const ATTACHMENT_KINDS = ['image', 'file'] as const;
const ATTACHMENT_PREVIEW_KINDS = ['image', 'pdf', 'text', 'none'] as const;

/** The preview that the host can serve. */
export type AttachmentPreviewKind = (typeof ATTACHMENT_PREVIEW_KINDS)[number];

export type AttachmentSummary = {
  id: string;
  name: string;
  /** In bytes. */
  size: number;
  kind: (typeof ATTACHMENT_KINDS)[number];
  mimeType: string;
  previewKind: AttachmentPreviewKind;
  previewUrl: string | null;
};

/** How far the files of one request have been sent to a host. */
export type AttachmentUploadProgress = {
  requestId: string;
  serverId: string;
  fileName: string;
  /** The file now being sent, 1 first. */
  fileIndex: number;
  fileCount: number;
  sentBytes: number;
  totalBytes: number;
  olderServer?: true;
};

/**
 * Zero passes, so an empty file is valid, and NaN fails the comparison.
 */
function isByteCount(value: unknown): value is number {
  return isNumber(value) && value >= 0;
}

export const isAttachmentSummary = recordGuard<AttachmentSummary>({
  id: isIdentifier,
  name: textUpTo(INPUT_LIMITS.attachmentName),
  size: isByteCount,
  kind: anyOf(ATTACHMENT_KINDS),
  mimeType: textUpTo(INPUT_LIMITS.mimeType),
  previewKind: anyOf(ATTACHMENT_PREVIEW_KINDS),
  previewUrl: nullableOf(textUpTo(INPUT_LIMITS.avatarUrl)),
});

/** Whether the app can show the file: from the host's preview, or by playing or reading it itself. */
export function canPreviewAttachment(
  attachment: Pick<AttachmentSummary, 'previewKind' | 'mimeType'>,
): boolean {
  // One reason is enough: a "video/mp4" file with the preview kind "none" can still be played.
  return (
    attachment.previewKind !== 'none' ||
    playableMediaKind(attachment.mimeType) !== null ||
    isXlsxMimeType(attachment.mimeType)
  );
}

/**
 * Takes either boolean for `olderServer`, although the public type knows only true; the decoder
 * below removes a false.
 */
const isUploadProgress = recordGuard<
  Omit<AttachmentUploadProgress, 'olderServer'> & { olderServer?: boolean }
>(
  {
    requestId: isIdentifier,
    serverId: isIdentifier,
    fileName: textUpTo(INPUT_LIMITS.attachmentName),
    fileIndex: integerFrom(1),
    fileCount: integerFrom(1, INPUT_LIMITS.attachments),
    sentBytes: isByteCount,
    totalBytes: isByteCount,
  },
  { olderServer: isBoolean },
);

export function decodeAttachmentUploadProgress(value: unknown): AttachmentUploadProgress {
  // The guard has to come first, since the comparisons rely on its narrowing. Equal values are
  // allowed: file 2 of 2 with 10 of 10 bytes is a finished upload.
  if (
    !isUploadProgress(value) ||
    value.fileIndex > value.fileCount ||
    value.sentBytes > value.totalBytes
  ) {
    throw new Error('Invalid attachment upload progress.');
  }
  // `olderServer` is taken out and put back only when true, so that its mere presence carries the
  // meaning.
  const { olderServer, ...progress } = copyMembers(value, isUploadProgress.keys);
  return olderServer === true ? { ...progress, olderServer } : progress;
}
