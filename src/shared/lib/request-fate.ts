import { errorReference } from '#/base/error-reference';
import { QueueEditRejectedError } from '#/contracts/team-protocol/features/conversation/queue-edit-v1';
import { RemoteDirectoryError } from '#/team-client/directory/directory-error';
import { TransportError } from '#/team-client/links/transport-error';

/** What was answered no longer waits for an answer. */
export class InactiveRequestError extends Error {
  override readonly name = 'InactiveRequestError';
}

/** The server has answered, and said no. The message tells the user why. */
export class RefusedRequestError extends Error {
  override readonly name = 'RefusedRequestError';
}

/** The app itself has held the request back. The message tells the user why. */
export class WithheldRequestError extends Error {
  override readonly name = 'WithheldRequestError';
}

export type RequestFate = 'unsent' | 'refused' | 'unknown';

/**
 * What became of a request that has failed, to a server or to the account service. "unknown": it may have been
 * carried out.
 */
export function requestFate(error: unknown): RequestFate {
  if (REFUSALS.some((kind) => error instanceof kind)) return 'refused';
  if (error instanceof WithheldRequestError) return 'unsent';
  // Screens get a failure of the connection as the cause of an error with their words.
  const failure = [error, error instanceof Error && error.cause].find(isAnswerOrLoss);
  if (failure === undefined) return 'unknown';
  if (failure instanceof TransportError && failure.unsent) return 'unsent';
  const { status } = failure;
  return status !== null && status >= 400 && status < 500 ? 'refused' : 'unknown';
}

/** The server has answered, if only that it could not do it. */
export const isAnswer = (error: unknown): boolean =>
  errorReference(error)?.startsWith('http/') ?? false;

const REFUSALS = [InactiveRequestError, RefusedRequestError, QueueEditRejectedError];

const isAnswerOrLoss = (error: unknown): error is TransportError | RemoteDirectoryError =>
  error instanceof TransportError || error instanceof RemoteDirectoryError;
