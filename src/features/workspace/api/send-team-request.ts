/*
 * Carries a workspace request to a server through the connection manager, and turns a failure into
 * an error with words for the user. `sendTeamRequest` settles lane, weight, patience and the form
 * of an upload; background reads that were moved to a faster lane pass a limiter first.
 * `mapTransportError` then translates what went wrong. `hasLostConnection` and `hasTimedOut` read
 * the cause of the translated error, so a translation that drops the cause makes both answer
 * false.
 */
import { referenceFrom } from '#/base/error-reference';
import {
  isQueueEditRoute,
  QueueEditRejectedError,
} from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { currentText } from '#/i18n/text-bundle';
import { InactiveRequestError } from '#/shared/lib/request-fate';
import { sourceText } from '#/source-texts/source-text';
import { fileSourceFromBase64 } from '#/team-client/files/file-source';
import type { ConnectionManager, LinkRequestOptions } from '#/team-client/links/link-types';
import { TransportError } from '#/team-client/links/transport-error';
import type { FileSource, RemoteFileUpload } from '#/team-client/peer/remote-peer-types';
import type { TeamApiMethod } from '#/team-client/requests/request-types';
import { isBackgroundRead, isHeavy, laneFor } from './request-lanes';
import { raisedReads } from './request-limiter';

/** So long a change waits for a server that is offline: later, nobody would expect it to happen. */
const PATIENCE_MS = 15_000;

/**
 * Weight and patience follow from method and path, so callers can't set them. An upload may also
 * be base64 data, which is turned into a file source before it is sent.
 */
export type TeamRequestOptions = Omit<LinkRequestOptions, 'heavy' | 'patienceMs' | 'upload'> & {
  upload?: FileSource | RemoteFileUpload;
};

const METHODS: ReadonlySet<string> = new Set<TeamApiMethod>([
  'GET',
  'POST',
  'PUT',
  'PATCH',
  'DELETE',
]);

export const isHttpMethod = (method: string): method is TeamApiMethod => METHODS.has(method);

export const isFileSource = (upload: FileSource | RemoteFileUpload): upload is FileSource =>
  'read' in upload && typeof upload.read === 'function';

/** The one way from the workspace to a server. Fails with an error that screens can show. */
export async function sendTeamRequest<Value>(
  manager: ConnectionManager,
  serverId: string,
  method: string,
  path: string,
  decode: Decoder<Value>,
  options: TeamRequestOptions = {},
): Promise<Value> {
  if (!isHttpMethod(method)) throw new Error(`Unsupported method ${method}.`);
  // Defaults apply to undefined only: a body of null stays null.
  const { upload: file, lane = laneFor(method, path), body = {}, ...rest } = options;
  const upload = file && (isFileSource(file) ? file : fileSourceFromBase64(file));
  const isInBackground = isBackgroundRead(method, path);
  // Undefined sets no limit. A late read does no harm, even one sent by POST such as
  // `/v1/agent-tasks/list`.
  const patienceMs = method === 'GET' || isInBackground ? undefined : PATIENCE_MS;
  const sent = { ...rest, lane, heavy: isHeavy(method, path), patienceMs, body, upload };
  const send = () => manager.request(serverId, method, path, decode, sent);
  try {
    // A background read that the caller put in the visible lane would compete with what the user
    // is waiting for, so it has to take a place first.
    const isRaised = isInBackground && lane !== 'background';
    // Without `await` the promise would leave the `try` before it fails, and the error would reach
    // the screen untranslated.
    return await (isRaised ? raisedReads(manager, serverId)(send) : send());
  } catch (error) {
    throw mapTransportError(error, method, path);
  }
}

/** An error for a screen, which can quote the reference to support. */
export function referencedError(message: string, reference: string | null, cause?: unknown): Error {
  const error = new Error(message, { cause });
  return reference ? Object.assign(error, { reference }) : error;
}

/** Turns a failure of the connection into what the user is told. */
export function mapTransportError(error: unknown, method: string, path: string): Error {
  if (!(error instanceof TransportError)) {
    return error instanceof Error ? error : new Error(String(error));
  }
  const { code, status, message, reference } = error;
  const { t } = currentText();
  const isConflict = status === 409;
  // Comes before the general conflict, where a 409 on this route would find no match and end as a
  // plain server failure.
  if (code === 'queue-edit-rejected' || (isConflict && isQueueEditRoute(method, path))) {
    return new QueueEditRejectedError(t('mobile.workspace.error.queueEditRejected'));
  }
  // A 409 on another route, such as sending a message, falls through this block and is treated
  // like other HTTP failures.
  if (code === 'inactive-request' || isConflict) {
    const { approval, prompt } = TEAM_API_ROUTES.respond;
    if (path === approval) {
      return new InactiveRequestError(t('mobile.workspace.error.approvalInactive'));
    }
    if (path === prompt) {
      return new InactiveRequestError(t('mobile.workspace.error.formUnavailable'));
    }
    if (code === 'inactive-request') return new InactiveRequestError(message);
  }
  // A server's own words may be anything.
  const failed = sourceText('error.remote.serverRequestFailed');
  // The host's text stays in the cause only. Without a reference of its own the error gets one
  // from the status: 409 gives `http/409`.
  if (code === 'http' && status !== null) {
    return referencedError(failed, reference ?? referenceFrom('http', status), error);
  }
  const offline = sourceText('error.remote.selectedServerOffline');
  // Other failures keep their message. Only an empty one is replaced, by the offline text or the
  // general one.
  return referencedError(message || (code === 'disconnected' ? offline : failed), reference, error);
}

/** The connection did not last until the answer. The next one may carry the request. */
export const hasLostConnection = (error: unknown): boolean =>
  transportCode(error) === 'disconnected';

/** The connection lasts, and brings no answer. */
export const hasTimedOut = (error: unknown): boolean => transportCode(error) === 'timeout';

/**
 * Looks at the cause, not at the error itself, as callers hold translated errors. Those made above
 * without a cause give null.
 */
function transportCode(error: unknown): string | null {
  const failure = error instanceof Error ? error.cause : null;
  return failure instanceof TransportError ? failure.code : null;
}
