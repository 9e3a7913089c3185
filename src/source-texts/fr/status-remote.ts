/*
 * Describes in French how a remote connection is retried, paused or blocked at a given stage.
 * Countdown entries come as `one`/`other` pairs chosen by `{count}`, while the rest are single
 * strings. Many states exist with and without a `Detail` suffix, so that a caller with nothing to
 * add does not leave a dangling space.
 */
import type { Catalog } from '../catalog';

/**
 * French plural rules put 0 and 1 under `one`, so 1 gives "dans 1 seconde" and 5 gives "dans 5
 * secondes". In the `reconnecting` entries `{count}` is the total number of attempts instead, as
 * in "Tentative 2 sur 5", and no plural form is needed. The cooldown text only joins
 * `{minutes}:{seconds}` with a colon: 2 and 5 would read "2:5", so the caller must pass "05" to
 * get "2:05". `{detail}` and `{reason}` come after a full stop and should be whole sentences.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Connexion impossible. Nouvel essai dans {count} seconde.',
    other: 'Connexion impossible. Nouvel essai dans {count} secondes.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Connexion impossible. Nouvel essai dans {count} seconde. {detail}',
    other: 'Connexion impossible. Nouvel essai dans {count} secondes. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Connexion perdue. Nouvel essai dans {count} seconde.',
    other: 'Connexion perdue. Nouvel essai dans {count} secondes.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Connexion perdue. Nouvel essai dans {count} seconde. {detail}',
    other: 'Connexion perdue. Nouvel essai dans {count} secondes. {detail}',
  },
  'status.remote.cooldownDetail':
    'Connexion impossible après {limit} tentatives. Nouvel essai dans {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Connexion impossible après {limit} tentatives. Nouvel essai dans {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Connexion… Tentative {attempt} sur {count}.',
  'status.remote.reconnectingDetail': 'Connexion… Tentative {attempt} sur {count}. {detail}',
  'status.remote.stageAgents': 'Impossible de charger les agents. {reason}',
  'status.remote.stageCompatibility': 'Le serveur n’est pas utilisable pour l’instant. {reason}',
  'status.remote.stageConnection': 'Pas de connexion. {reason}',
  'status.remote.stagePreferences': 'Impossible de charger vos réglages pour ce serveur. {reason}',
  'status.remote.stageReads': 'Impossible de charger vos messages non lus. {reason}',
  'status.remote.suspendedDetail': 'La connexion est suspendue. {detail}',
};
