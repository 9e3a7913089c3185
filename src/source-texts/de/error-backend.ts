/*
 * German error texts for the browser view, sign-in to MCP servers, queued messages and the
 * schedules of routines. Most of them concern schedules, and several of those carry names in
 * braces for the part or the number of minutes at fault. The cronField entries are single nouns
 * rather than sentences.
 */
import type { Catalog } from '../catalog';

/**
 * The cronField nouns are the same five words, in the same order, as in routineCronFields, so a
 * user can match a named part to its place in the schedule. With “Stunde” for {field}, the step
 * message reads: Die Schrittweite im Teil „Stunde“ ist ungültig. Renaming one noun means changing
 * that list too, and a translation has to keep {field} and {minutes} spelled as they are.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'Die Browseransicht wurde beendet. Öffne sie erneut.',
  'error.backend.mcpSignInOnHost':
    'Melde dich bei diesem MCP-Server auf dem Computer an, auf dem die Agenten laufen.',
  'error.backend.mcpSignInRequired': 'Bei diesem MCP-Server musst du dich zuerst anmelden.',
  'error.backend.mcpSignInTimedOut':
    'Die Anmeldung bei diesem MCP-Server hat zu lange gedauert. Starte sie erneut.',
  'error.backend.queuedMessageUnavailable':
    'Diese Nachricht wartet nicht mehr und lässt sich deshalb nicht mehr ändern.',
  'error.backend.routineAnchorInvalid':
    'Die Startzeit dieser Routine ist ungültig. Wähle eine andere.',
  'error.backend.routineCronFields':
    'Ein eigener Zeitplan braucht fünf Teile: Minute, Stunde, Tag, Monat und Wochentag.',
  'error.backend.routineCronStepInvalid': 'Die Schrittweite im Teil „{field}“ ist ungültig.',
  'error.backend.routineCronRangeInvalid': 'Der Bereich im Teil „{field}“ ist ungültig.',
  'error.backend.cronField.minute': 'Minute',
  'error.backend.cronField.hour': 'Stunde',
  'error.backend.cronField.day': 'Tag',
  'error.backend.cronField.month': 'Monat',
  'error.backend.cronField.weekday': 'Wochentag',
  'error.backend.routineCronTooOften':
    'Dieser Zeitplan ist zu dicht. Zwischen zwei Ausführungen müssen mindestens {minutes} Minuten liegen.',
  'error.backend.routineCronValueInvalid':
    'Der Teil „{field}“ des Zeitplans ist ungültig. Korrigiere ihn und speichere erneut.',
  'error.backend.routineIntervalTooShort':
    'Diese Routine wiederholt sich zu oft. Wähle {minutes} Minuten oder mehr.',
  'error.backend.routineIntervalTooShortFixed':
    'Zwei Ausführungen dieser Routine liegen zu dicht beieinander. Lass mindestens {minutes} Minuten dazwischen.',
  'error.backend.routineNoOccurrence':
    'Aus diesem Zeitplan ergibt sich nie ein Termin. Wähle ein anderes Datum oder eine andere Uhrzeit.',
  'error.backend.routineOncePassed': 'Dieser Zeitpunkt ist schon vorbei. Wähle einen späteren.',
  'error.backend.routineScheduleInvalid':
    'Dieser Zeitplan ist unvollständig. Prüfe Tage und Uhrzeiten und speichere erneut.',
  'error.backend.routineTimezoneInvalid':
    'Diese Zeitzone ist hier nicht bekannt. Wähle eine andere.',
};
