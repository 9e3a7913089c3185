/*
 * Gives named examples of what an agent asks its user for: approvals, and help in the browser.
 * Each one joins the same turn with a request id of its own and the fields that set it apart, and
 * is looked up by a short description.
 */
import type {
  BrowserSecretRequest,
  BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import {
  COMMAND,
  FILE_CHANGE,
  LONG_COMMAND,
  PERMISSIONS,
} from '../../dev/host/sample/scenes/approvals';

const TURN = { agentId: 'mira', threadId: 'thread', turnId: 'turn' };

/**
 * These fields override those of COMMAND. The command holds a right-to-left override (U+202E), a
 * zero width space (U+200B), a line break and an Arabic folder name, so what is displayed can
 * differ from the characters in it.
 */
const HIDDEN_SIGNS = {
  ...COMMAND,
  command: 'open invoice\u202Efdp.sh\u200B \\\n  --in ~/ملفات',
  cwd: `/srv/${'a-folder-with-a-long-name/'.repeat(3)}`,
  reason: null,
};

/** By what is special about them. */
export const SAMPLE_APPROVALS: Record<string, PendingApproval> = {
  command: { ...TURN, ...COMMAND, requestId: 'command' },
  files: { ...TURN, ...FILE_CHANGE, requestId: 'files' },
  permissions: { ...TURN, ...PERMISSIONS, requestId: 'permissions' },
  long: { ...TURN, ...LONG_COMMAND, requestId: 'long' },
  'cut short': { ...TURN, ...COMMAND, requestId: 'cut', truncated: true },
  'hidden signs': { ...TURN, ...HIDDEN_SIGNS, requestId: 'hidden' },
};

/**
 * Called without a secret, as for "take over", it leaves the field present but undefined.
 */
const takeover = (requestId: string, secret?: BrowserSecretRequest): BrowserTakeoverRequest => ({
  ...TURN,
  requestId,
  tabId: 'tab',
  secret,
});

const origin = 'https://trains.example';

export const SAMPLE_BROWSER_REQUESTS: Record<string, BrowserTakeoverRequest> = {
  'take over': takeover('takeover'),
  reload: takeover('reload', { method: 'otp', digits: 6, origin, requiresReload: true }),
  password: takeover('password', { method: 'password', digits: 6, origin }),
  code: takeover('code', { method: 'otp', digits: 6, origin }),
  authenticator: takeover('authenticator', { method: 'authenticator', digits: 8, origin }),
};
