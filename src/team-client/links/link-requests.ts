import {
  INSTANCE_TRANSFER_REMOTE_BYTES,
  INSTANCE_TRANSFER_ROUTES,
} from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { sourceText } from '#/source-texts/source-text';
import type { Clock } from '../clock';
import type {
  DownloadSink,
  RemotePeerAnswer,
  RemotePeerRequest,
  RemoteTeamPeer,
} from '../peer/remote-peer-types';
import { isReadMethod } from '../peer/traffic/pending-requests';
import { isHeavyRoute, routeOf } from './heavy-routes';
import type { LinkLogEntry, LinkRequestOptions } from './link-types';
import { remoteWorkspaceReadTimeout } from './remote-reads';
import { createRequestScheduler, type RequestScheduler, type Turn } from './request-scheduler';
import {
  decodeAnswer,
  hasConnectionDied,
  reportedFailure,
  statusFailure,
  TransportError,
  withdrawnRequest,
} from './transport-error';

/** So often a read that times out is sent again; then it is the read that is at fault, not the link. */
const TIMEOUT_RETRIES = 3;
/** A connection that ends this soon after a read was sent may have ended because of it. */
const FATAL_READ_MS = 10_000;
/** So often in a row, and the host seems to fall over at the read: it must not be sent for ever. */
const FATAL_READS = 5;

/**
 * The answer for a file of a message comes once the last piece has arrived, of which little waits in the channel.
 * Until then, the connection takes no other file.
 */
const ATTACHMENT_ANSWER_MS = 30_000;

const NO_SINK = 'The request has no sink for a file answer.';

const refuseFile = () => Promise.reject(new Error(NO_SINK));
const REFUSING_SINK: DownloadSink = {
  open: refuseFile,
  write: refuseFile,
  complete: refuseFile,
  abort: async () => {},
};

type Needs = {
  peer: Pick<RemoteTeamPeer, 'request' | 'cancelUpload'>;
  clock: Clock;
  /** Why the link takes no more requests; null as long as it does. */
  refusal(): TransportError | null;
  /** A request found that the connection does not carry it. Stops further ones until it does. */
  connectionLost(): void;
  log(entry: Omit<LinkLogEntry, 'hostId'>): void;
};

type Call = { method: string; path: string; options: LinkRequestOptions };

export type LinkRequests = {
  /** Fails only with a `TransportError`. */
  request<Value>(
    method: string,
    path: string,
    decode: (body: unknown) => Value,
    options?: LinkRequestOptions,
  ): Promise<Value>;
  scheduler: Omit<RequestScheduler<RemotePeerAnswer>, 'schedule'>;
};

/** Sends the requests of one host when their turn comes. What was a read is sent again when lost. */
export function createLinkRequests(needs: Needs): LinkRequests {
  const { peer, clock, refusal } = needs;
  const scheduler = createRequestScheduler<RemotePeerAnswer>({
    clock,
    requeue: (error) => error instanceof RequeueRequest && refusal() === null,
    abortError: withdrawnRequest,
    offlineError() {
      const message = sourceText('error.remote.selectedServerOffline');
      return new TransportError('disconnected', message, { unsent: true });
    },
  });

  async function exchange(call: Call, { lane, waitedMs }: Turn): Promise<RemotePeerAnswer> {
    const { upload, signal } = call.options;
    const sentAt = clock.now();
    // A connection that can't even carry this has no upload any more.
    const cancelUpload = () => void peer.cancelUpload().catch(() => {});
    if (upload) signal?.addEventListener('abort', cancelUpload);
    const result = await peer.request(peerRequest(call));
    signal?.removeEventListener('abort', cancelUpload);
    const outcome = result.ok ? result.status : `failed: ${result.error}`;
    needs.log({
      kind: 'request',
      text: `${call.method} ${routeOf(call.path)} -> ${outcome}`,
      lane,
      waitedMs,
      ranMs: clock.now() - sentAt,
    });
    if (result.ok) return { status: result.status, body: result.body };
    if (result.error === NO_SINK && !call.options.download) {
      throw new TransportError(
        'file',
        'The host answered with a file, and the request has no download sink.',
      );
    }
    throw reportedFailure(result.error, result.reference ?? null);
  }

  function readRun(call: Call): (turn: Turn) => Promise<RemotePeerAnswer> {
    const { upload, download } = call.options;
    let timeouts = 0;
    let fatalReads = 0;
    return async (turn) => {
      const sentAt = clock.now();
      try {
        return await exchange(call, turn);
      } catch (error) {
        if (!(error instanceof TransportError)) throw error;
        const timedOut = error.code === 'timeout' && !upload && !download;
        if (error.code !== 'disconnected' && !timedOut) throw error;
        needs.connectionLost();
        if (timedOut) timeouts += 1;
        if (clock.now() - sentAt > FATAL_READ_MS) fatalReads = 0;
        else if (hasConnectionDied(error)) fatalReads += 1;
        const isAtFault = timeouts > TIMEOUT_RETRIES || fatalReads >= FATAL_READS;
        throw upload || isAtFault ? error : new RequeueRequest(error);
      }
    };
  }

  /** A write is sent once: whoever made it has to learn that its answer was lost. */
  const writeRun = (call: Call) => async (turn: Turn) => {
    scheduler.separateRunning();
    try {
      return await exchange(call, turn);
    } catch (error) {
      if (error instanceof TransportError && error.code === 'disconnected') needs.connectionLost();
      throw error;
    } finally {
      scheduler.separateRunning();
    }
  };

  function shareKey({ method, path, options }: Call): string | null {
    if (method !== 'GET' || options.upload || options.download) return null;
    return `GET ${path} ${JSON.stringify(options.body ?? null)}`;
  }

  return {
    scheduler,
    async request(method, path, decode, options = {}) {
      const refused = refusal();
      if (refused) throw refused;
      const call: Call = { method, path, options };
      const { lane = 'visible', heavy = isHeavyRoute(method, path), patienceMs, signal } = options;
      const hasFile = options.upload !== undefined;
      const run = isReadMethod(method) ? readRun(call) : writeRun(call);
      const answer = await scheduler
        .schedule({ lane, heavy, hasFile, patienceMs, shareKey: shareKey(call), signal, run })
        .catch((error) => {
          throw error instanceof RequeueRequest ? error.failure : error;
        });
      const failure = statusFailure(method, path, answer.status, answer.body);
      if (failure) throw failure;
      return decodeAnswer(decode, answer.body);
    },
  };
}

/** Puts a read back, to be sent again when the link is ready. */
class RequeueRequest extends Error {
  readonly failure: TransportError;

  constructor(failure: TransportError) {
    super(failure.message);
    this.failure = failure;
  }
}

function peerRequest({ method, path, options }: Call): RemotePeerRequest {
  const { body = {}, upload, onUploadProgress, download = REFUSING_SINK } = options;
  const isAttachment = upload !== undefined && routeOf(path) === TEAM_API_ROUTES.attachments;
  const usualMs = isAttachment ? ATTACHMENT_ANSWER_MS : remoteWorkspaceReadTimeout(method, path);
  return {
    method,
    path,
    body,
    download,
    timeoutMs: options.timeoutMs ?? usualMs,
    upload,
    onUploadProgress:
      onUploadProgress && ((sent, total) => onUploadProgress(total === 0 ? 1 : sent / total)),
    largeDownload:
      routeOf(path) === INSTANCE_TRANSFER_ROUTES.export
        ? { maxBytes: INSTANCE_TRANSFER_REMOTE_BYTES, mimeType: 'application/zip' }
        : undefined,
  };
}
