/*
 * Checks which failures count as unsent or refused, and which leave open whether the request was
 * carried out. The rows give `requestFate` some errors directly and others wrapped as the cause of
 * a plain one, since both must lead to the same kind of verdict.
 */
import { expect, test } from 'vitest';
import {
  RemoteDirectoryError,
  RemoteDirectoryOperationError,
} from '#/team-client/directory/directory-error';
import { TransportError } from '#/team-client/links/transport-error';
import {
  InactiveRequestError,
  RefusedRequestError,
  requestFate,
  WithheldRequestError,
} from './request-fate';

const service = (status: number) =>
  new RemoteDirectoryError({ status, message: 'No.', code: null, reference: null });
/**
 * The wrapper is of no kind that `requestFate` knows, so the verdict has to come from its `cause`.
 */
const shown = (cause: unknown) => new Error('Could not do it.', { cause });

// 403 and 409 lie within 400 to 499 and mean refused; 500 and 502 don't, as the work may have been
// done in part. The withheld request has a timeout as its cause, which must not decide: its own
// kind is looked at first.
test.each([
  ['a server refuses', shown(new TransportError('http', 'No.', { status: 403 })), 'refused'],
  ['a server breaks over it', shown(new TransportError('http', 'Oh.', { status: 500 })), 'unknown'],
  [
    'an answer can’t be read',
    new TransportError('decode', 'What?', { cause: new Error('Not this.') }),
    'unknown',
  ],
  [
    'the phone could not send it',
    shown(new TransportError('disconnected', 'Gone.', { unsent: true })),
    'unsent',
  ],
  [
    'the app holds it back, for want of an answer to another one',
    new WithheldRequestError('Not yet.', { cause: new TransportError('timeout', 'Nothing.') }),
    'unsent',
  ],
  ['what was asked has been answered', new InactiveRequestError(), 'refused'],
  ['the server says no in its answer', new RefusedRequestError('No.'), 'refused'],
  ['the account service refuses', service(409), 'refused'],
  ['the account service breaks over it', shown(service(502)), 'unknown'],
  [
    'the account service never answers',
    new RemoteDirectoryOperationError({ message: 'Nothing.' }),
    'unknown',
  ],
])('%s', (_, error, fate) => expect(requestFate(error)).toBe(fate));
