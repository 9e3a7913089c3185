import { defineMessages } from '../translate';

/** `count` holds the seconds until the next attempt, and in `reconnecting` the number of attempts. */
export const messages = defineMessages('status.remote', {
  'status.remote.attemptFailed': {
    one: 'Could not connect. Trying again in {count} second.',
    other: 'Could not connect. Trying again in {count} seconds.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Could not connect. Trying again in {count} second. {detail}',
    other: 'Could not connect. Trying again in {count} seconds. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Connection lost. Trying again in {count} second.',
    other: 'Connection lost. Trying again in {count} seconds.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Connection lost. Trying again in {count} second. {detail}',
    other: 'Connection lost. Trying again in {count} seconds. {detail}',
  },
  // Before the text without a detail, which would take the detail for a part of the time.
  'status.remote.cooldownDetail':
    'Could not connect after {limit} attempts. Trying again in {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Could not connect after {limit} attempts. Trying again in {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Connecting… Attempt {attempt} of {count}.',
  'status.remote.reconnectingDetail': 'Connecting… Attempt {attempt} of {count}. {detail}',
  'status.remote.stageAgents': 'The agents could not be loaded. {reason}',
  'status.remote.stageCompatibility': 'The server cannot be used at the moment. {reason}',
  'status.remote.stageConnection': 'No connection. {reason}',
  'status.remote.stagePreferences': 'Your settings for this server could not be loaded. {reason}',
  'status.remote.stageReads': 'Your unread messages could not be loaded. {reason}',
  'status.remote.suspendedDetail': 'The connection is on hold. {detail}',
});
