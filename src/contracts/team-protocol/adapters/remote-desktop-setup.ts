/*
 * Recognises two POST calls by their path and decodes their requests and answers.
 * `isRemoteDesktopSetupRoute` should be asked first, because the decoders look only for the ending
 * `/setup` and take any other path for the test call. A test command with a member that isn't
 * known is refused, while answers just lose such members.
 */
import {
  isRemoteDesktopSetupStatus,
  isRemoteDesktopTestStatus,
} from '../../desktop/remote-desktop';
import { copyDecoder, exactCopyDecoder } from '../../values/decoder-helpers';
import { anyOf, recordGuard, textMatching } from '../../values/record-guard';
import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { isEmptyRecord } from './v3-shared-routes';

// Whether a host's screen can be shared, and a session that tries it out.

const SETUP_ROUTES = /^\/v1\/remote-screen\/(?:setup|test)$/;
/**
 * Letters, digits and hyphens, from 1 to 128 of them: `s-1` passes, `s_1` doesn't.
 */
const SESSION_ID = /^[A-Za-z0-9-]{1,128}$/;

type TestCommand = { sessionId: string; action: 'start' | 'status' | 'stop' };

const decodeTestCommand = exactCopyDecoder(
  recordGuard<TestCommand>({
    sessionId: textMatching(SESSION_ID),
    action: anyOf(['start', 'status', 'stop']),
  }),
  'Invalid remote desktop test request.',
);
const decodeTestStatus = copyDecoder(
  isRemoteDesktopTestStatus,
  'Invalid remote desktop test response.',
);
const decodeSetupStatus = copyDecoder(
  isRemoteDesktopSetupStatus,
  'Invalid remote desktop setup response.',
);

export function isRemoteDesktopSetupRoute(method: string, path: string): boolean {
  return method === 'POST' && SETUP_ROUTES.test(requestPath(path));
}

function isSetupPath(path: string): boolean {
  return requestPath(path).endsWith('/setup');
}

export function decodeRemoteDesktopSetupRequest(path: string, body: unknown): DynamicRecord {
  const isSetup = isSetupPath(path);
  // Both calls need a record, and setup needs an empty one. A null body for the test call is
  // therefore refused here, before `decodeTestCommand` sees it.
  if (!isDynamicRecord(body) || (isSetup && !isEmptyRecord(body))) {
    throw new Error('Invalid remote desktop setup request.');
  }
  return isSetup ? {} : decodeTestCommand(body);
}

export function decodeRemoteDesktopSetupResponse(path: string, body: unknown): DynamicRecord {
  return isSetupPath(path) ? decodeSetupStatus(body) : decodeTestStatus(body);
}
