/*
 * Holds the Polish texts that describe a connection being retried, paused or blocked at some
 * stage. Entries that count seconds are objects with one text per plural form, and the others are
 * single strings. Several states come in two versions, with and without a trailing {detail}, so
 * that a missing detail leaves no stray space at the end. The plural keys are the categories that
 * pluralCategory returns for Polish.
 */
import type { Catalog } from '../catalog';

/**
 * Polish needs all four forms because the noun changes: 1 gives one and "sekundę", 3 gives few and
 * "sekundy", 5 gives many and "sekund", and a fraction such as 1.5 gives other and "sekundy". 12
 * is many, yet 22 is few. The cooldown texts avoid this by writing "Liczba prób: {limit}" and a
 * clock time. Nothing in {minutes}:{seconds} adds a leading zero, so 1:05 needs seconds passed in
 * as "05". The reconnecting texts also use {count}, but no noun there depends on it, so one string
 * is enough.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Nie udało się połączyć. Kolejna próba za {count} sekundę.',
    few: 'Nie udało się połączyć. Kolejna próba za {count} sekundy.',
    many: 'Nie udało się połączyć. Kolejna próba za {count} sekund.',
    other: 'Nie udało się połączyć. Kolejna próba za {count} sekundy.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Nie udało się połączyć. Kolejna próba za {count} sekundę. {detail}',
    few: 'Nie udało się połączyć. Kolejna próba za {count} sekundy. {detail}',
    many: 'Nie udało się połączyć. Kolejna próba za {count} sekund. {detail}',
    other: 'Nie udało się połączyć. Kolejna próba za {count} sekundy. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Utracono połączenie. Kolejna próba za {count} sekundę.',
    few: 'Utracono połączenie. Kolejna próba za {count} sekundy.',
    many: 'Utracono połączenie. Kolejna próba za {count} sekund.',
    other: 'Utracono połączenie. Kolejna próba za {count} sekundy.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Utracono połączenie. Kolejna próba za {count} sekundę. {detail}',
    few: 'Utracono połączenie. Kolejna próba za {count} sekundy. {detail}',
    many: 'Utracono połączenie. Kolejna próba za {count} sekund. {detail}',
    other: 'Utracono połączenie. Kolejna próba za {count} sekundy. {detail}',
  },
  'status.remote.cooldownDetail':
    'Nie udało się połączyć. Liczba prób: {limit}. Kolejna za {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Nie udało się połączyć. Liczba prób: {limit}. Kolejna za {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Łączenie… Próba {attempt} z {count}.',
  'status.remote.reconnectingDetail': 'Łączenie… Próba {attempt} z {count}. {detail}',
  'status.remote.stageAgents': 'Nie udało się wczytać agentów. {reason}',
  'status.remote.stageCompatibility': 'Z serwera nie można teraz korzystać. {reason}',
  'status.remote.stageConnection': 'Brak połączenia. {reason}',
  'status.remote.stagePreferences': 'Nie udało się wczytać Twoich ustawień tego serwera. {reason}',
  'status.remote.stageReads': 'Nie udało się wczytać Twoich nieprzeczytanych wiadomości. {reason}',
  'status.remote.suspendedDetail': 'Połączenie jest wstrzymane. {detail}',
};
