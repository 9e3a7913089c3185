import { referenceFrom } from '#/base/error-reference';
import { isQueueEditRoute } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { routeTest } from './heavy-routes';

export type TransportErrorCode =
  | 'disconnected'
  | 'aborted'
  | 'timeout'
  | 'file'
  | 'decode'
  | 'http'
  /** The host no longer lets a queued message be edited. */
  | 'queue-edit-rejected'
  /** What was answered no longer waits for an answer. */
  | 'inactive-request';

type Details = {
  /** The status of the host's answer. */
  status?: number | null;
  reference?: string | null;
  retryable?: boolean;
  unsent?: boolean;
  cause?: unknown;
};

/** Every failure of a request to a host. */
export class TransportError extends Error {
  override readonly name = 'TransportError';
  readonly code: TransportErrorCode;
  readonly status: number | null;
  readonly reference: string | null;
  readonly retryable: boolean;
  /** It never left the phone, so the host can't have acted on it. */
  readonly unsent: boolean;

  constructor(code: TransportErrorCode, message: string, details: Details = {}) {
    super(message, 'cause' in details ? { cause: details.cause } : undefined);
    this.code = code;
    this.status = details.status ?? null;
    this.reference = details.reference ?? null;
    this.retryable = details.retryable ?? false;
    this.unsent = details.unsent ?? false;
  }
}

/** Only a request that was not sent yet can be withdrawn. */
export const withdrawnRequest = () =>
  new TransportError('aborted', 'The request was aborted.', { unsent: true });

const texts = (...keys: SourceKey[]): ReadonlySet<string> =>
  new Set(keys.map((key) => sourceText(key)));

// A peer tells its failures apart by their English texts only.

const CONNECTION_LOST = texts(
  'error.remote.selectedServerOffline',
  'error.remote.serverDisconnected',
  'error.remote.appInBackground',
  'error.remote.attachmentConnectionChanged',
  'error.remote.attachmentConnectionClosed',
  'error.remote.channelNotOpen',
  'error.remote.channelBackpressure',
  'error.remote.requestNotSent',
  'error.remote.hostConnectionOffline',
  'error.remote.desktopOffline',
  'error.remote.connectionReplaced',
  'error.remote.serverConnectionReplaced',
  'error.remote.connectionDropped',
);

/** The request was under way when the connection ended; the other losses come before, or in the phone. */
const CONNECTION_DIED = texts(
  'error.remote.serverDisconnected',
  'error.remote.attachmentConnectionClosed',
);

/** The connection did not take the request, or not all of it. */
const NOT_TAKEN = texts(
  'error.remote.selectedServerOffline',
  'error.remote.attachmentConnectionChanged',
  'error.remote.channelNotOpen',
  'error.remote.channelBackpressure',
  'error.remote.requestNotSent',
);

const TIMED_OUT = texts(
  'error.remote.desktopRequestTimeout',
  'error.remote.uploadTimeout',
  'error.remote.downloadTimeout',
);

const FILE_FAILED = texts(
  'error.remote.attachmentTooLarge',
  'error.remote.attachmentBusy',
  'error.remote.attachmentRejected',
  'error.remote.uploadCancelled',
  'error.remote.downloadIncomplete',
  'error.remote.downloadIncompleteRetry',
  'error.remote.downloadDamaged',
  'error.remote.downloadTooLarge',
  'error.remote.tooManyDownloads',
);

export function isConnectionLost(message: string): boolean {
  return CONNECTION_LOST.has(message);
}

export function hasConnectionDied({ message }: TransportError): boolean {
  return CONNECTION_DIED.has(message);
}

/** The failure that a peer reports for a request. */
export function reportedFailure(message: string, reference: string | null): TransportError {
  // Hosts have the same texts for troubles of their own. Their answer came, so the connection works.
  const code = reference?.startsWith('host/') ? 'decode' : reportedFailureCode(message);
  const retryable = code === 'disconnected' || code === 'timeout';
  const unsent = code === 'disconnected' && NOT_TAKEN.has(message);
  return new TransportError(code, message, { reference, retryable, unsent });
}

function reportedFailureCode(message: string): TransportErrorCode {
  if (isConnectionLost(message)) return 'disconnected';
  if (TIMED_OUT.has(message)) return 'timeout';
  return FILE_FAILED.has(message) ? 'file' : 'decode';
}

const { respond } = TEAM_API_ROUTES;
const isRespondRoute = routeTest(respond.approval, respond.prompt, respond.browserTakeover);

/** The failure that the status of an answer tells; null for a success. */
export function statusFailure(
  method: string,
  path: string,
  status: number,
  body: unknown,
): TransportError | null {
  if (status >= 200 && status <= 299) return null;
  const said = isDynamicRecord(body) && isString(body.error) ? body.error : '';
  const message = said || sourceText('error.remote.serverRequestFailed');
  const details = { status, reference: referenceFrom('http', status) };
  if (status === 409 && isQueueEditRoute(method, path)) {
    return new TransportError('queue-edit-rejected', message, details);
  }
  if (status === 409 && method === 'POST' && isRespondRoute(path)) {
    return new TransportError('inactive-request', message, details);
  }
  return new TransportError('http', message, { ...details, retryable: status >= 500 });
}

export function decodeAnswer<Value>(decode: (body: unknown) => Value, body: unknown): Value {
  try {
    return decode(body);
  } catch (error) {
    const message =
      error instanceof Error ? error.message : sourceText('error.remote.operationFailed');
    throw new TransportError('decode', message, { cause: error });
  }
}
