/*
 * Describes in German how the app loses, retries and pauses its connection to a server. Several
 * states come in two forms, one plain and one whose key ends in Detail and which appends a further
 * explanation. The countdown entries hold an object with a singular and a plural form instead of a
 * single string, so code that reads this table has to cope with both shapes. The stage entries
 * name the step that failed and leave the cause to a slot.
 */
import type { Catalog } from '../catalog';

/**
 * The slot {count} has two meanings here. In the countdown entries it is the number of seconds and
 * selects the form: 1 gives "in 1 Sekunde", while 0 and 5 take "Sekunden". In the reconnecting
 * entries it is the total number of attempts, as in "Versuch 2 von 5". The cooldown texts join
 * {minutes} and {seconds} with a plain colon and add no padding, so the caller must pass "05" to
 * get 2:05; a bare 5 would read 2:5. Both {detail} and {reason} follow a finished sentence and
 * must be sentences themselves.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Die Verbindung hat nicht geklappt. Neuer Versuch in {count} Sekunde.',
    other: 'Die Verbindung hat nicht geklappt. Neuer Versuch in {count} Sekunden.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Die Verbindung hat nicht geklappt. Neuer Versuch in {count} Sekunde. {detail}',
    other: 'Die Verbindung hat nicht geklappt. Neuer Versuch in {count} Sekunden. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Verbindung verloren. Neuer Versuch in {count} Sekunde.',
    other: 'Verbindung verloren. Neuer Versuch in {count} Sekunden.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Verbindung verloren. Neuer Versuch in {count} Sekunde. {detail}',
    other: 'Verbindung verloren. Neuer Versuch in {count} Sekunden. {detail}',
  },
  'status.remote.cooldownDetail':
    'Nach {limit} Versuchen keine Verbindung. Neuer Versuch in {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Nach {limit} Versuchen keine Verbindung. Neuer Versuch in {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Wird verbunden… Versuch {attempt} von {count}.',
  'status.remote.reconnectingDetail': 'Wird verbunden… Versuch {attempt} von {count}. {detail}',
  'status.remote.stageAgents': 'Die Agenten konnten nicht geladen werden. {reason}',
  'status.remote.stageCompatibility': 'Der Server lässt sich gerade nicht nutzen. {reason}',
  'status.remote.stageConnection': 'Keine Verbindung. {reason}',
  'status.remote.stagePreferences':
    'Deine Einstellungen für diesen Server konnten nicht geladen werden. {reason}',
  'status.remote.stageReads':
    'Deine ungelesenen Nachrichten konnten nicht geladen werden. {reason}',
  'status.remote.suspendedDetail': 'Die Verbindung pausiert. {detail}',
};
