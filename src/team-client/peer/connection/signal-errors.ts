import type { SourceKey } from '#/source-texts/en';

/** Why the signal server refuses a connection. Any other code has the text of a plain refusal. */
export const SIGNAL_ERROR_TEXTS: ReadonlyMap<string, SourceKey> = new Map([
  ['authentication_required', 'error.remote.ticketInvalidOrExpired'],
  ['invalid_message', 'error.remote.signalInvalidMessage'],
  ['host_unavailable', 'error.remote.hostOffline'],
  ['host_busy', 'error.remote.hostBusy'],
  ['permission_denied', 'error.remote.signalPermissionDenied'],
  ['protocol_error', 'error.remote.signalProtocolError'],
]);
