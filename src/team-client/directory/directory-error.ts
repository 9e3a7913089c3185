/*
 * Gives the failures of the account directory two typed forms: refusals by the service, with
 * status and code, and everything else, with just a text and perhaps a reference. Thrown values
 * and the bodies of refusing answers are turned into these here, so that callers can tell the two
 * apart by their tag and show the message as it is.
 */
import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { referenceFrom, safeReference } from '#/base/error-reference';
import { errorText } from '#/base/error-text';
import { type DynamicRecord, isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';

/** The account service has refused. */
export class RemoteDirectoryError extends Data.TaggedError('RemoteDirectoryError')<{
  /** The HTTP status of the answer. */
  readonly status: number;
  readonly message: string;
  /** The service's name for the reason. */
  readonly code: string | null;
  readonly reference: string | null;
}> {}

/** Everything else that goes wrong: no answer, an unreadable one, or something here. */
export class RemoteDirectoryOperationError extends Data.TaggedError(
  'RemoteDirectoryOperationError',
)<{
  readonly message: string;
  readonly reference?: string | null;
}> {}

export type DirectoryFailure = RemoteDirectoryError | RemoteDirectoryOperationError;

/**
 * A code that is not listed is still kept on the error; only its text then comes from elsewhere.
 */
const CODE_TEXTS = new Map<string, SourceKey>([
  ['invite_already_used', 'error.remote.inviteAlreadyUsed'],
  ['invite_not_found', 'error.remote.inviteNotFound'],
  ['member_limit_reached', 'error.remote.memberLimitReached'],
  ['host_not_found', 'error.remote.hostNotRegistered'],
  ['membership_not_found', 'error.remote.membershipEnded'],
  ['session_inactive', 'error.remote.accountSessionInactive'],
  ['host_owner_mismatch', 'error.remote.hostOtherAccount'],
  ['remote_not_configured', 'error.remote.remoteNotConfigured'],
]);

/** A failure with one of the fixed texts. */
export function directoryFailure(
  key: SourceKey,
  reference: string | null = null,
): RemoteDirectoryOperationError {
  return new RemoteDirectoryOperationError({ message: sourceText(key), reference });
}

/**
 * A failure that is already of this kind passes unchanged and so keeps its reference. Anything
 * else is reduced to its text.
 */
export function toDirectoryFailure(thrown: unknown): RemoteDirectoryOperationError {
  if (thrown instanceof RemoteDirectoryOperationError) return thrown;
  return new RemoteDirectoryOperationError({ message: errorText(thrown), reference: null });
}

/** A step that may throw. */
export const attempt = <Value>(
  step: () => Value,
): Effect.Effect<Value, RemoteDirectoryOperationError> =>
  Effect.try({ try: step, catch: toDirectoryFailure });

/** What the answer of a refusing service tells. */
export function refusal(status: number, body: unknown): RemoteDirectoryError {
  const error = isDynamicRecord(body) ? body.error : undefined;
  if (isDynamicRecord(error)) return codedRefusal(status, error);
  return new RemoteDirectoryError({
    status,
    message: isString(error) ? error : sourceText('error.remote.serviceRequestFailed'),
    code: null,
    reference: referenceFrom('http', status),
  });
}

function codedRefusal(status: number, error: DynamicRecord): RemoteDirectoryError {
  // Takes 1 to 40 lower-case letters, digits and underscores, starting with a letter:
  // "invite_not_found" stays, "Invite-1" becomes null.
  const code =
    isString(error.code) && /^[a-z][a-z0-9_]{0,39}$/.test(error.code) ? error.code : null;
  const key = CODE_TEXTS.get(code ?? '');
  const said = isString(error.message) ? error.message : null;
  // Our own text for a known code goes before the service's message, and the general text comes
  // last. A reference that the service sent is preferred to one made from status and code.
  return new RemoteDirectoryError({
    status,
    message: key ? sourceText(key) : (said ?? sourceText('error.remote.serviceRequestFailed')),
    code,
    reference: safeReference(error.reference) ?? referenceFrom('http', status, code),
  });
}
