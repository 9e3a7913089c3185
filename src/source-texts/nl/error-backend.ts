/*
 * Maps backend failure keys to Dutch sentences, covering browser view, MCP sign-in, queued
 * messages and, above all, routine schedules. The cron texts carry a {field} slot, and the
 * cronField entries hold the Dutch words that fit into it.
 */
import type { Catalog } from '../catalog';

/**
 * The braces are plain characters in ordinary quoted strings, so {field} and {minutes} stay
 * visible until something replaces them, and a renamed slot would no longer match its value. With
 * cronField.minute in {field}, the step text reads: De stap in het deel “minuut” klopt niet. The
 * five cronField words match the names and order listed in routineCronFields, so change them
 * together.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'De browserweergave is gestopt. Open hem opnieuw.',
  'error.backend.mcpSignInOnHost':
    'Log bij deze MCP-server in op de computer waarop de agents draaien.',
  'error.backend.mcpSignInRequired': 'Voor deze MCP-server moet je eerst inloggen.',
  'error.backend.mcpSignInTimedOut':
    'Het inloggen bij deze MCP-server duurde te lang. Begin opnieuw.',
  'error.backend.queuedMessageUnavailable':
    'Dit bericht staat niet meer in de wachtrij en is niet meer te wijzigen.',
  'error.backend.routineAnchorInvalid':
    'De begintijd van deze routine klopt niet. Kies een andere.',
  'error.backend.routineCronFields':
    'Een eigen schema heeft vijf delen nodig: minuut, uur, dag, maand en weekdag.',
  'error.backend.routineCronStepInvalid': 'De stap in het deel “{field}” klopt niet.',
  'error.backend.routineCronRangeInvalid': 'Het bereik in het deel “{field}” klopt niet.',
  'error.backend.cronField.minute': 'minuut',
  'error.backend.cronField.hour': 'uur',
  'error.backend.cronField.day': 'dag',
  'error.backend.cronField.month': 'maand',
  'error.backend.cronField.weekday': 'weekdag',
  'error.backend.routineCronTooOften':
    'Dit schema draait te vaak. Plan minstens {minutes} minuten tussen twee runs.',
  'error.backend.routineCronValueInvalid':
    'Het deel “{field}” van het schema klopt niet. Verbeter het en sla opnieuw op.',
  'error.backend.routineIntervalTooShort':
    'Deze routine herhaalt zich te vaak. Kies {minutes} minuten of meer.',
  'error.backend.routineIntervalTooShortFixed':
    'Twee runs van deze routine liggen te dicht bij elkaar. Plan er minstens {minutes} minuten tussen.',
  'error.backend.routineNoOccurrence':
    'Dit schema komt nooit aan de beurt. Kies een andere datum of tijd.',
  'error.backend.routineOncePassed': 'Dit tijdstip is al voorbij. Kies een later tijdstip.',
  'error.backend.routineScheduleInvalid':
    'Dit schema is niet compleet. Controleer de dagen en tijden en sla opnieuw op.',
  'error.backend.routineTimezoneInvalid': 'Deze tijdzone is hier niet bekend. Kies een andere.',
};
