/*
 * Supplies the Italian wording for a remote connection that fails, drops, waits, retries or is
 * suspended, and for the loading stage at which it got stuck. Texts with a countdown in seconds
 * hold a singular and a plural form, and the rest are single strings. Several states come as a
 * pair, one ending in {detail} and one without it, so that a missing detail leaves no stray braces
 * or trailing blank. The module holds data only and does no substitution itself.
 */
import type { Catalog } from '../catalog';

/**
 * The one and other forms differ in the noun: a {count} of 1 needs "tra 1 secondo", 5 needs "tra 5
 * secondi". In the reconnecting texts {count} is the total number of attempts, as in "Tentativo 2
 * di 5", so no plural form hangs on it. The cooldown texts put {minutes}:{seconds} side by side
 * with no padding of their own: the values 4 and 5 would read "4:5", and "4:05" appears only if
 * the seconds arrive as "05". {detail} and {reason} follow a full stop, so they read best as whole
 * sentences.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Connessione non riuscita. Nuovo tentativo tra {count} secondo.',
    other: 'Connessione non riuscita. Nuovo tentativo tra {count} secondi.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Connessione non riuscita. Nuovo tentativo tra {count} secondo. {detail}',
    other: 'Connessione non riuscita. Nuovo tentativo tra {count} secondi. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Connessione persa. Nuovo tentativo tra {count} secondo.',
    other: 'Connessione persa. Nuovo tentativo tra {count} secondi.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Connessione persa. Nuovo tentativo tra {count} secondo. {detail}',
    other: 'Connessione persa. Nuovo tentativo tra {count} secondi. {detail}',
  },
  'status.remote.cooldownDetail':
    'Connessione non riuscita dopo {limit} tentativi. Nuovo tentativo tra {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Connessione non riuscita dopo {limit} tentativi. Nuovo tentativo tra {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Connessione… Tentativo {attempt} di {count}.',
  'status.remote.reconnectingDetail': 'Connessione… Tentativo {attempt} di {count}. {detail}',
  'status.remote.stageAgents': 'Impossibile caricare gli agenti. {reason}',
  'status.remote.stageCompatibility': 'Al momento il server non si può usare. {reason}',
  'status.remote.stageConnection': 'Nessuna connessione. {reason}',
  'status.remote.stagePreferences':
    'Impossibile caricare le tue impostazioni per questo server. {reason}',
  'status.remote.stageReads': 'Impossibile caricare i tuoi messaggi non letti. {reason}',
  'status.remote.suspendedDetail': 'La connessione è sospesa. {detail}',
};
