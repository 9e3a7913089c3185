/*
 * Turns the state of a recovery, or the error that stopped a connection, into text for the user. A
 * recovery status becomes one line, chosen by phase and attempt, with the detail worked in when
 * there is one. An error becomes a sentence about the stage that failed, and its message serves as
 * the reason only if it is recognised as a known source text. That recognition rests on a set and
 * a few templates, both built when the module loads, so a new message has to be listed here before
 * users can see it.
 */
import { errorReference } from '#/base/error-reference';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { REMOTE_RETRY_LIMIT, type RecoveryStatus } from './connection-recovery';

/** The line that tells a user how the connection is coming along; null when there is nothing to tell. */
export function remoteRecoveryMessage(
  { phase, attempt, remainingSeconds }: RecoveryStatus,
  detail: string | null,
): string | null {
  // Both texts get the same parameters; an empty detail counts as none, so no sentence ends in a
  // blank reason.
  const withDetail = (plain: SourceKey, detailed: SourceKey, params = {}) =>
    detail ? sourceText(detailed, { ...params, detail }) : sourceText(plain, params);
  switch (phase) {
    case 'online':
      return null;
    case 'suspended':
      return withDetail('error.remote.mobileUpdateRequired', 'status.remote.suspendedDetail');
    case 'connecting':
      // The first connection needs no counting yet, and without a wait to follow nobody counts.
      if (attempt === 0 || remainingSeconds === 0) return detail || null;
      // Reached from attempt 1 on, and only with seconds remaining.
      return withDetail('status.remote.reconnecting', 'status.remote.reconnectingDetail', {
        attempt,
        count: REMOTE_RETRY_LIMIT,
      });
    case 'cooldown':
      // 600 seconds give 10 and "00"; without the padding, 65 seconds would read as 1 and "5".
      return withDetail('status.remote.cooldown', 'status.remote.cooldownDetail', {
        limit: REMOTE_RETRY_LIMIT,
        minutes: Math.floor(remainingSeconds / 60),
        seconds: String(remainingSeconds % 60).padStart(2, '0'),
      });
    case 'waiting': {
      // Nobody knows when: what has happened says more.
      if (remainingSeconds === 0) return detail || sourceText('error.remote.connectionStepFailed');
      // Here `count` is the seconds until the next attempt, whereas for "connecting" it is the
      // limit of attempts.
      const params = { count: remainingSeconds };
      return attempt === 0
        ? withDetail('status.remote.connectionLost', 'status.remote.connectionLostDetail', params)
        : withDetail('status.remote.attemptFailed', 'status.remote.attemptFailedDetail', params);
    }
  }
}

/**
 * The stage type is derived from these keys, so a new stage needs its text here, and `satisfies`
 * checks that the text exists.
 */
const STAGE_KEYS = {
  preferences: 'status.remote.stagePreferences',
  connection: 'status.remote.stageConnection',
  compatibility: 'status.remote.stageCompatibility',
  agents: 'status.remote.stageAgents',
  reads: 'status.remote.stageReads',
} as const satisfies Record<string, SourceKey>;

/** What has to work, one after the other, until a host can be used. */
export type ConnectionStage = keyof typeof STAGE_KEYS;

export type ConnectionFailure = { message: string; reference: string | null };

/** The technical words of a host or a library are never shown as the reason. */
export function remoteConnectionFailureDetails(
  stage: ConnectionStage,
  error: unknown,
): ConnectionFailure {
  // Anything that is not an `Error`, or whose message is not recognised, gets the general reason.
  const reason =
    error instanceof Error && isSafeConnectionError(error.message)
      ? error.message
      : sourceText('error.remote.connectionStepFailed');
  // The reference is taken from the error itself, so a failure can still be traced when its words
  // were replaced.
  return {
    message: sourceText(STAGE_KEYS[stage], { reason }),
    reference: errorReference(error),
  };
}

/**
 * Only texts without a placeholder belong here, since they are looked up without parameters. One
 * with a number in it needs a template below.
 */
const SAFE_KEYS: SourceKey[] = [
  'error.remote.appInBackground',
  'error.remote.connectionReplaced',
  'error.remote.connectionDropped',
  'error.remote.selectedServerOffline',
  'error.remote.serverDisconnected',
  'error.remote.desktopOffline',
  'error.remote.desktopDidNotConnect',
  'error.remote.desktopRestoreNeeded',
  'error.remote.hostSessionActive',
  'error.remote.tooManyConnections',
  'error.remote.serverRequestFailed',
  'error.remote.sessionNotActive',
  'error.remote.accountSessionEnded',
  'error.remote.hostOffline',
  'error.remote.sessionEnded',
  'error.remote.ticketInvalidOrExpired',
  'error.remote.desktopIdentityNotVerified',
  'error.remote.dataBeforeAuth',
  'error.remote.eventStreamGap',
  'error.remote.malformedEvent',
  'error.remote.signalInvalidMessage',
  'error.remote.preferencesUnreadable',
  'error.remote.desktopRequestTimeout',
  'error.remote.sessionInvalid',
  'error.remote.ticketInvalid',
  'error.remote.channelNotOpen',
  'error.remote.signalOffline',
  'error.remote.mobileUpdateRequired',
  'error.remote.hostBusy',
  'error.remote.signalPermissionDenied',
  'error.remote.signalProtocolError',
  'error.remote.signalRefused',
  'error.remote.signalClosed',
  'error.remote.relayUnavailable',
  'error.remote.iceFailed',
  'error.remote.iceDisconnected',
  'error.remote.directoryUnreachable',
  'error.remote.directoryTimeout',
  'error.remote.inviteAlreadyUsed',
  'error.remote.inviteNotFound',
  'error.remote.memberLimitReached',
  'error.remote.hostNotRegistered',
  'error.remote.membershipEnded',
  'error.remote.accountSessionInactive',
  'error.remote.hostOtherAccount',
  'error.remote.remoteNotConfigured',
];

/**
 * Whole messages are compared, so a known text with anything added to it is not recognised.
 */
const SAFE_TEXTS: ReadonlySet<string> = new Set(SAFE_KEYS.map((key) => sourceText(key)));

const NUMBER_TEMPLATES = [
  numberTemplate('error.remote.signalRateLimited', 'seconds'),
  numberTemplate('error.remote.hostRefused', 'status'),
  numberTemplate('error.remote.requestFailedStatus', 'status'),
];

/** Whether a message is one of the connection's own, written for a user to read. */
export function isSafeConnectionError(message: string): boolean {
  return SAFE_TEXTS.has(message) || NUMBER_TEMPLATES.some((matches) => matches(message));
}

/** Tests for a text whose placeholder holds a number. */
function numberTemplate(key: SourceKey, placeholder: string): (message: string) => boolean {
  // The null character marks the place of the number and splits the text there. Only the first two
  // pieces are used, so the placeholder may occur just once.
  const [before = '', after = ''] = sourceText(key, { [placeholder]: '\0' }).split('\0');
  // For a text such as "Wait {seconds} s", the pieces are "Wait " and " s"; "Wait 60 s" leaves
  // "60" and passes. The digit test on what is left keeps foreign words from slipping in between,
  // and fails when nothing is left.
  return (message) =>
    message.startsWith(before) &&
    message.endsWith(after) &&
    /^\d{1,6}$/.test(message.slice(before.length, message.length - after.length));
}
