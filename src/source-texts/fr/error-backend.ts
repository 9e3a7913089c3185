/*
 * French wording for backend errors about the browser view, MCP sign-in, queued messages and, for
 * the most part, routine schedules. The schedule messages separate a malformed cron expression, a
 * schedule that runs too often, one that matches no date and a time already past, so the user
 * learns which part to correct. The cron field names are entries of their own and supply words
 * that suit the {field} slot of other messages.
 */
import type { Catalog } from '../catalog';

/**
 * The cronField entries are bare lower-case nouns without article or full stop, because they are
 * meant to sit inside a sentence: with "heure" the step error reads "Le pas de la partie « heure »
 * n’est pas valide." They use the same five names, in the same order, as the sentence in
 * routineCronFields, so a renamed field should change in both places. The minimum gap comes in
 * through {minutes} rather than being written into the text, which lets the limit change without a
 * new translation: with 5, the user is told to leave at least 5 minutes between two runs.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'L’affichage du navigateur s’est arrêté. Ouvrez-le à nouveau.',
  'error.backend.mcpSignInOnHost':
    'Connectez-vous à ce serveur MCP sur l’ordinateur où travaillent les agents.',
  'error.backend.mcpSignInRequired': 'Vous devez d’abord vous connecter à ce serveur MCP.',
  'error.backend.mcpSignInTimedOut':
    'La connexion à ce serveur MCP a pris trop de temps. Recommencez.',
  'error.backend.queuedMessageUnavailable':
    'Ce message a quitté la file d’attente : il ne peut plus être modifié.',
  'error.backend.routineAnchorInvalid':
    'L’heure de début de cette routine n’est pas valide. Choisissez-en une autre.',
  'error.backend.routineCronFields':
    'Une planification personnalisée comporte cinq parties : minute, heure, jour, mois et jour de la semaine.',
  'error.backend.routineCronStepInvalid': 'Le pas de la partie « {field} » n’est pas valide.',
  'error.backend.routineCronRangeInvalid': 'La plage de la partie « {field} » n’est pas valide.',
  'error.backend.cronField.minute': 'minute',
  'error.backend.cronField.hour': 'heure',
  'error.backend.cronField.day': 'jour',
  'error.backend.cronField.month': 'mois',
  'error.backend.cronField.weekday': 'jour de la semaine',
  'error.backend.routineCronTooOften':
    'Cette planification est trop fréquente. Laissez au moins {minutes} minutes entre deux exécutions.',
  'error.backend.routineCronValueInvalid':
    'La partie « {field} » de la planification n’est pas valide. Corrigez-la, puis enregistrez à nouveau.',
  'error.backend.routineIntervalTooShort':
    'Cette routine se répète trop souvent. Choisissez {minutes} minutes ou plus.',
  'error.backend.routineIntervalTooShortFixed':
    'Deux exécutions de cette routine sont trop rapprochées. Laissez au moins {minutes} minutes entre elles.',
  'error.backend.routineNoOccurrence':
    'Cette planification ne correspond à aucune date. Choisissez une autre date ou une autre heure.',
  'error.backend.routineOncePassed': 'Cette heure est déjà passée. Choisissez-en une à venir.',
  'error.backend.routineScheduleInvalid':
    'Cette planification est incomplète. Vérifiez les jours et les heures, puis enregistrez à nouveau.',
  'error.backend.routineTimezoneInvalid':
    'Ce fuseau horaire n’est pas connu ici. Choisissez-en un autre.',
};
