import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import { encodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import {
  decodeTeamProtocolV2FileControlFrame,
  encodeTeamProtocolV2Frame,
  TEAM_PROTOCOL_V2,
  TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER,
  TEAM_PROTOCOL_V2_MAX_FILE_BYTES,
  type TeamProtocolV2FileControlFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import type { SourceKey } from '#/source-texts/en';
import { ClockTimer } from '../clock';
import type { RemotePeerError } from '../peer/remote-peer-error';
import type { FileSource, RemoteFileUpload } from '../peer/remote-peer-types';
import { fileSourceFromBase64 } from './file-source';
import { attempt, type FileTransferError, fileFailure } from './file-transfer-error';
import type { CreateDigest } from './running-digest';
import { FILE_CHUNK_BYTES, readThrough, sha256OfSource } from './source-reader';

/** The largest file that travels without a special allowance. */
export const MOBILE_ATTACHMENT_BYTES = 10 * 1024 * 1024;
const MIN_UPLOAD_LIMIT_MS = 60_000;
/** The slowest upload that is waited for. */
const UPLOAD_BYTES_PER_MS = 256;

/** Sends a frame or a chunk on the files channel, as soon as there is room for it. */
export type SendFileFrame = (
  data: string | Uint8Array<ArrayBuffer>,
) => Effect.Effect<void, RemotePeerError>;

type UploadError = FileTransferError | RemotePeerError;

type Upload = {
  /** Null until the host is told of the file. */
  transferId: string | null;
  readonly accepted: Deferred.Deferred<void>;
  /** Fails when the upload has to end, whatever it is doing. */
  readonly stopped: Deferred.Deferred<never, FileTransferError>;
  readonly timeLimit: ClockTimer;
};

export type RemoteFileSender = {
  /** Gives the id of the transfer. The progress counts the bytes that were handed to the channel. */
  upload(
    source: FileSource | RemoteFileUpload,
    onQueued?: (sentThrough: number, size: number) => void,
  ): Effect.Effect<string, UploadError>;
  /** The user stops the upload. */
  cancelUpload(): Effect.Effect<void, RemotePeerError>;
  /** Takes a file frame of the host. Throws for one that cannot be read. */
  receive(text: string): void;
  /** The connection is closing. */
  cancel(): void;
};

/** Sends one file at a time. */
export function createRemoteFileSender(
  send: SendFileFrame,
  newTransferId: () => string,
  createDigest: CreateDigest,
): RemoteFileSender {
  let current: Upload | null = null;

  const sendFrame = (frame: TeamProtocolV2FileControlFrame) =>
    Effect.flatMap(
      attempt(() => encodeTeamProtocolV2Frame(frame)),
      send,
    );
  const sendCancel = (transferId: string) =>
    send(
      encodeTeamProtocolV2Frame({
        version: TEAM_PROTOCOL_V2,
        type: 'file-cancel',
        transferId,
        reason: 'Cancelled',
      }),
    );

  function stop(upload: Upload, reason: SourceKey): void {
    if (current === upload) current = null;
    Deferred.doneUnsafe(upload.stopped, Effect.fail(fileFailure(reason)));
  }

  const sendContent = (
    transferId: string,
    source: FileSource,
    onQueued: (sentThrough: number) => void,
  ) =>
    readThrough(source, (piece, start) =>
      Effect.gen(function* () {
        for (let from = 0; from < piece.length; from += FILE_CHUNK_BYTES) {
          const bytes = piece.subarray(from, from + FILE_CHUNK_BYTES);
          const offset = start + from;
          yield* send(encodeTeamProtocolV2FileChunk({ transferId, offset, bytes }));
          onQueued(offset + bytes.length);
        }
      }),
    ).pipe(
      // Only the source fails in this way; a channel that fails has nothing left to cancel.
      Effect.tapErrorTag('FileTransferError', () => Effect.ignore(sendCancel(transferId))),
    );

  const transfer = (
    upload: Upload,
    source: FileSource,
    onQueued?: (sentThrough: number, size: number) => void,
  ) =>
    Effect.gen(function* () {
      const { name, mimeType, size } = source;
      const digest = source.sha256?.toLowerCase() ?? (yield* sha256OfSource(source, createDigest));
      const transferId = yield* attempt(newTransferId);
      const version = TEAM_PROTOCOL_V2;
      upload.transferId = transferId;
      upload.timeLimit.start(Math.max(MIN_UPLOAD_LIMIT_MS, size / UPLOAD_BYTES_PER_MS), () =>
        stop(upload, 'error.remote.uploadTimeout'),
      );
      yield* sendFrame({
        version,
        type: 'file-open',
        transferId,
        name,
        size,
        mimeType,
        sha256: digest,
      });
      yield* Deferred.await(upload.accepted);
      yield* sendContent(transferId, source, (sentThrough) => {
        // What a channel could hold at once has all the time that the line needs.
        if (size - sentThrough <= TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER) {
          upload.timeLimit.stop();
        }
        onQueued?.(sentThrough, size);
      });
      yield* sendFrame({ version, type: 'file-complete', transferId });
      return transferId;
    });

  return {
    upload: (file, onQueued) =>
      Effect.gen(function* () {
        const cap = Math.min(
          file.maxBytes ?? MOBILE_ATTACHMENT_BYTES,
          TEAM_PROTOCOL_V2_MAX_FILE_BYTES,
        );
        const source = yield* sourceOf(file, cap);
        if (source.size > cap || source.size < 0) {
          return yield* fileFailure('error.remote.attachmentTooLarge');
        }
        if (current !== null) return yield* fileFailure('error.remote.attachmentBusy');
        const upload: Upload = {
          transferId: null,
          accepted: Deferred.makeUnsafe(),
          stopped: Deferred.makeUnsafe(),
          timeLimit: new ClockTimer(),
        };
        current = upload;
        return yield* Effect.raceFirst(
          transfer(upload, source, onQueued),
          Deferred.await(upload.stopped),
        ).pipe(
          Effect.ensuring(
            Effect.sync(() => {
              upload.timeLimit.stop();
              if (current === upload) current = null;
            }),
          ),
        );
      }),

    cancelUpload: () =>
      Effect.suspend(() => {
        if (current === null) return Effect.void;
        const { transferId } = current;
        stop(current, 'error.remote.uploadCancelled');
        return transferId === null ? Effect.void : sendCancel(transferId);
      }),

    receive(text) {
      const frame = decodeTeamProtocolV2FileControlFrame(text);
      if (current === null || current.transferId !== frame.transferId) return;
      if (frame.type === 'file-ack') Deferred.doneUnsafe(current.accepted, Effect.void);
      if (frame.type === 'file-cancel') stop(current, 'error.remote.attachmentRejected');
    },

    cancel() {
      if (current !== null) stop(current, 'error.remote.attachmentConnectionClosed');
    },
  };
}

function sourceOf(
  file: FileSource | RemoteFileUpload,
  cap: number,
): Effect.Effect<FileSource, FileTransferError> {
  if ('read' in file) return Effect.succeed(file);
  // Looked at before it is decoded: the text alone may take all the memory.
  if (file.base64.length > Math.ceil(cap / 3) * 4) {
    return Effect.fail(fileFailure('error.remote.attachmentTooLarge'));
  }
  return attempt(() => fileSourceFromBase64(file));
}
