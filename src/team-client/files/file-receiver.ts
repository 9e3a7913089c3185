import * as Deferred from 'effect/Deferred';
import * as Effect from 'effect/Effect';
import { decodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import { withRoom } from '#/contracts/team-protocol/frames/growing-buffer';
import {
  decodeTeamProtocolV2FileControlFrame,
  encodeTeamProtocolV2Frame,
  oversizedFileIn,
  TEAM_PROTOCOL_V2,
  type TeamProtocolV2FileControlFrame,
} from '#/contracts/team-protocol/frames/protocol-frames';
import { bytesToBase64 } from '#/contracts/values/base64';
import { ClockTimer } from '../clock';
import type { RemotePeerError } from '../peer/remote-peer-error';
import type { DownloadSink } from '../peer/remote-peer-types';
import { MOBILE_ATTACHMENT_BYTES, type SendFileFrame } from './file-sender';
import { FileTransferError, fileFailure, fileTransferError } from './file-transfer-error';
import type { CreateDigest, RunningDigest } from './running-digest';
import { createSinkWriter, type SinkWriter } from './sink-writer';

/** A download, and the request that waits for it, end after so long without progress. */
const DOWNLOAD_IDLE_MS = 60_000;
const MAX_DOWNLOADS = 10;
const MAX_WAITING_REQUESTS = 10;
/** The declared sizes of all ordinary downloads in progress together. */
const ORDINARY_DOWNLOAD_BYTES = 2 * MOBILE_ATTACHMENT_BYTES;

// What the host is told.
const REFUSED = 'Attachments must be 10 MB or smaller. Download fewer files at once.';
const NOT_ACTIVE = 'The attachment download is no longer active.';

type OpenFrame = Extract<TeamProtocolV2FileControlFrame, { type: 'file-open' }>;

type IncomingFile = {
  readonly opened: OpenFrame;
  /** Larger than an ordinary attachment, as a request has allowed. */
  readonly isAllowed: boolean;
  readonly digest: RunningDigest;
  received: number;
  isComplete: boolean;
  /** All that has come, until a sink takes it; has room for more, but never for more than the file. */
  held: Uint8Array<ArrayBuffer>;
  writer: SinkWriter | null;
};

/** The file and the request that wants it; either may come first. */
type Transfer = {
  file: IncomingFile | null;
  request: Deferred.Deferred<IncomingFile, FileTransferError> | null;
  sink: DownloadSink | null;
  /** Why the file was refused before its request came. */
  refusal: FileTransferError | null;
  readonly idle: ClockTimer;
};

export type ReceivedFile = { name: string; mimeType: string } & (
  | { size: number; uri: string }
  | { base64: string }
);

export type RemoteFileReceiver = {
  /** Admits one larger file, until the given function is called. */
  allow(maxBytes: number, mimeType: string): () => void;
  /** False when a text is meant for the sender of files. A failure is a breach of the protocol. */
  receive(data: string | ArrayBuffer): Effect.Effect<boolean, FileTransferError | RemotePeerError>;
  /** Waits for the file. */
  take(transferId: string, sink?: DownloadSink): Effect.Effect<ReceivedFile, FileTransferError>;
  /** The connection is closing. */
  clear(): void;
};

export function createRemoteFileReceiver(
  send: SendFileFrame,
  createDigest: CreateDigest,
): RemoteFileReceiver {
  const transfers = new Map<string, Transfer>();
  const allowances = new Set<{ maxBytes: number; mimeType: string; isTaken: boolean }>();

  const reply = (frame: TeamProtocolV2FileControlFrame) =>
    Effect.as(send(encodeTeamProtocolV2Frame(frame)), true);
  const cancel = (transferId: string, reason: string) =>
    reply({ version: TEAM_PROTOCOL_V2, type: 'file-cancel', transferId, reason });
  const acknowledge = (transferId: string, receivedThrough: number) =>
    reply({ version: TEAM_PROTOCOL_V2, type: 'file-ack', transferId, receivedThrough });

  function transferOf(transferId: string): Transfer {
    const known = transfers.get(transferId);
    if (known !== undefined) return known;
    const transfer: Transfer = {
      file: null,
      request: null,
      sink: null,
      refusal: null,
      idle: new ClockTimer(),
    };
    transfers.set(transferId, transfer);
    return transfer;
  }

  function awaitProgress(transferId: string, transfer: Transfer): void {
    transfer.idle.start(DOWNLOAD_IDLE_MS, () =>
      end(transferId, transfer, fileFailure('error.remote.downloadTimeout')),
    );
  }

  function forget(transferId: string, transfer: Transfer): void {
    transfer.idle.stop();
    if (transfers.get(transferId) === transfer) transfers.delete(transferId);
  }

  /**
   * Where a fault of the file also ends the connection, this comes first: a request that only learns
   * of a lost connection is sent again, and meets the same file.
   */
  function end(transferId: string, transfer: Transfer, failure: FileTransferError): void {
    forget(transferId, transfer);
    transfer.file?.writer?.abort();
    if (transfer.request) Deferred.doneUnsafe(transfer.request, Effect.fail(failure));
  }

  /** A request that waits for the file goes on waiting, until nothing has come for too long. */
  function dropFile(transferId: string, transfer: Transfer): void {
    transfer.file?.writer?.abort();
    transfer.file = null;
    if (transfer.request === null) forget(transferId, transfer);
  }

  /** No more than requests can still ask for: a host may offer files without end. */
  function dropOldRefusals(): void {
    const refused = [...transfers].filter(([, { refusal }]) => refusal !== null);
    for (const entry of refused.slice(0, -MAX_WAITING_REQUESTS)) forget(...entry);
  }

  function bindSink(transferId: string, transfer: Transfer): void {
    const { file, sink } = transfer;
    if (file === null || sink === null) return;
    const { name, mimeType, size } = file.opened;
    const writer = createSinkWriter(sink, { name, mimeType, size }, (error) =>
      end(transferId, transfer, fileTransferError(error)),
    );
    if (file.received > 0) writer.write(0, file.held.subarray(0, file.received));
    file.held = new Uint8Array();
    file.writer = writer;
  }

  function admit({ size, mimeType }: OpenFrame): 'ordinary' | 'allowed' | FileTransferError {
    if (size > MOBILE_ATTACHMENT_BYTES) {
      const allowance = [...allowances].find(
        (each) => !each.isTaken && each.mimeType === mimeType && each.maxBytes >= size,
      );
      if (allowance === undefined) return fileFailure('error.remote.downloadTooLarge');
      allowance.isTaken = true;
      return 'allowed';
    }
    const files = [...transfers.values()].flatMap(({ file }) => file ?? []);
    const ordinaryBytes = files.reduce(
      (total, { isAllowed, opened }) => total + (isAllowed ? 0 : opened.size),
      size,
    );
    const hasRoom = files.length < MAX_DOWNLOADS && ordinaryBytes <= ORDINARY_DOWNLOAD_BYTES;
    return hasRoom ? 'ordinary' : fileFailure('error.remote.tooManyDownloads');
  }

  function refuse(transferId: string, transfer: Transfer, refusal: FileTransferError) {
    awaitProgress(transferId, transfer);
    // Without a request yet, the refusal is kept for it.
    transfer.refusal = refusal;
    if (transfer.request === null) dropOldRefusals();
    else end(transferId, transfer, refusal);
    return cancel(transferId, REFUSED);
  }

  function newTransfer(transferId: string): Transfer {
    const transfer = transferOf(transferId);
    if (transfer.file !== null) throw new Error('The host repeated an attachment transfer.');
    return transfer;
  }

  function open(frame: OpenFrame) {
    const { transferId } = frame;
    const transfer = newTransfer(transferId);
    const admission = admit(frame);
    if (admission instanceof FileTransferError) return refuse(transferId, transfer, admission);
    awaitProgress(transferId, transfer);
    transfer.refusal = null;
    transfer.file = {
      opened: frame,
      isAllowed: admission === 'allowed',
      digest: createDigest(),
      received: 0,
      isComplete: false,
      held: new Uint8Array(),
      writer: null,
    };
    bindSink(transferId, transfer);
    return acknowledge(transferId, 0);
  }

  function receiveChunk(data: ArrayBuffer) {
    const { transferId, offset, bytes } = decodeTeamProtocolV2FileChunk(data);
    const transfer = transfers.get(transferId);
    const file = transfer?.file;
    if (!transfer || !file) return cancel(transferId, NOT_ACTIVE);
    const receivedThrough = offset + bytes.length;
    if (file.isComplete || offset !== file.received || receivedThrough > file.opened.size) {
      end(transferId, transfer, fileFailure('error.remote.downloadDamaged'));
      throw new Error('The host sent an invalid attachment chunk.');
    }
    file.digest.update(bytes);
    if (file.writer === null) hold(file, bytes);
    else file.writer.write(offset, bytes);
    file.received = receivedThrough;
    awaitProgress(transferId, transfer);
    return acknowledge(transferId, receivedThrough);
  }

  function complete(transferId: string, transfer: Transfer, file: IncomingFile): void {
    if (file.isComplete) return;
    const fault = faultOf(file);
    if (fault !== null) {
      end(transferId, transfer, fault);
      throw fault;
    }
    file.isComplete = true;
    awaitProgress(transferId, transfer);
    if (transfer.request) Deferred.doneUnsafe(transfer.request, Effect.succeed(file));
  }

  function receiveFrame(text: string) {
    // A breach of the protocol, but no reason to lose the connection: the next try would end it again.
    const oversized = oversizedFileIn(text);
    if (oversized !== null) {
      const refusal = fileFailure('error.remote.downloadTooLarge');
      return refuse(oversized, newTransfer(oversized), refusal);
    }
    const frame = decodeTeamProtocolV2FileControlFrame(text);
    if (frame.type === 'file-open') return open(frame);
    const { transferId } = frame;
    const transfer = transfers.get(transferId);
    const file = transfer?.file;
    if (frame.type === 'file-complete') {
      if (transfer && file) complete(transferId, transfer, file);
      return Effect.succeed(true);
    }
    if (frame.type !== 'file-cancel' || !transfer || !file) return Effect.succeed(false);
    dropFile(transferId, transfer);
    return Effect.succeed(true);
  }

  const isWaitingFull = () =>
    [...transfers.values()].filter(({ request }) => request !== null).length >=
    MAX_WAITING_REQUESTS;

  function waitFor(transferId: string, transfer: Transfer) {
    const request = Deferred.makeUnsafe<IncomingFile, FileTransferError>();
    transfer.request = request;
    awaitProgress(transferId, transfer);
    return Deferred.await(request);
  }

  return {
    allow(maxBytes, mimeType) {
      const allowance = { maxBytes, mimeType, isTaken: false };
      allowances.add(allowance);
      return () => allowances.delete(allowance);
    },

    receive: (data) =>
      Effect.flatten(
        Effect.try({
          try: () => (typeof data === 'string' ? receiveFrame(data) : receiveChunk(data)),
          catch: fileTransferError,
        }),
      ),

    take: (transferId, sink) =>
      Effect.gen(function* () {
        const known = transfers.get(transferId);
        if (known?.refusal) {
          forget(transferId, known);
          return yield* known.refusal;
        }
        if (!known?.file?.isComplete && (known?.request || isWaitingFull())) {
          return yield* fileFailure('error.remote.tooManyDownloads');
        }
        const transfer = transferOf(transferId);
        transfer.sink = sink ?? null;
        bindSink(transferId, transfer);
        const { file } = transfer;
        const received = file?.isComplete ? file : yield* waitFor(transferId, transfer);
        forget(transferId, transfer);
        return yield* contentOf(received);
      }),

    clear() {
      const failure = fileFailure('error.remote.attachmentConnectionClosed');
      for (const [transferId, transfer] of [...transfers]) end(transferId, transfer, failure);
    },
  };
}

function faultOf({ received, opened, digest }: IncomingFile): FileTransferError | null {
  if (received !== opened.size) return fileFailure('error.remote.downloadIncomplete');
  return digest.digest('hex') === opened.sha256
    ? null
    : fileFailure('error.remote.downloadDamaged');
}

/** In one piece: one by one, chunks of a few bytes would take many times the size of their file. */
function hold(file: IncomingFile, bytes: Uint8Array): void {
  const end = file.received + bytes.length;
  file.held = withRoom(file.held, end, file.opened.size);
  file.held.set(bytes, file.received);
}

/** With a sink its address, and without one the whole file. */
function contentOf({
  opened: { name, mimeType, size },
  writer,
  held,
}: IncomingFile): Effect.Effect<ReceivedFile, FileTransferError> {
  if (writer === null) {
    return Effect.succeed({ name, mimeType, base64: bytesToBase64(held) });
  }
  return Effect.map(
    Effect.tryPromise({ try: () => writer.complete(), catch: fileTransferError }),
    (uri) => ({ name, mimeType, size, uri }),
  );
}
