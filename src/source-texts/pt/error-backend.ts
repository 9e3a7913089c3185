/*
 * Holds the Portuguese texts for failures in the browser view, MCP sign-in, queued messages and
 * scheduled routines. The routine texts make up the larger part and tell apart a bad format, a bad
 * value, too short an interval and a time that cannot occur. Some have a {field} slot for the name
 * of one part of a schedule, and the cronField entries supply those names in Portuguese.
 */
import type { Catalog } from '../catalog';

/**
 * The cronField names are lower-case nouns without an article because they fit inside quotation
 * marks in a sentence: with "hora", routineCronRangeInvalid reads 'A faixa na parte “hora” não é
 * válida.' routineCronFields lists the same five names in the same order, so a changed name has to
 * change in both places. {minutes} is the smallest allowed gap and comes in as a value, so the
 * limit is not repeated in the text. routineIntervalTooShort asks for a longer interval, while the
 * Fixed version speaks of two runs that lie too close together.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'A visualização do navegador parou. Abra de novo.',
  'error.backend.mcpSignInOnHost':
    'Faça login neste servidor MCP no computador onde os agentes trabalham.',
  'error.backend.mcpSignInRequired': 'Primeiro você precisa fazer login neste servidor MCP.',
  'error.backend.mcpSignInTimedOut': 'O login neste servidor MCP demorou demais. Comece de novo.',
  'error.backend.queuedMessageUnavailable':
    'Esta mensagem já saiu da fila e não pode mais ser alterada.',
  'error.backend.routineAnchorInvalid':
    'A hora de início desta rotina não é válida. Escolha outra.',
  'error.backend.routineCronFields':
    'Um agendamento personalizado precisa de cinco partes: minuto, hora, dia, mês e dia da semana.',
  'error.backend.routineCronStepInvalid': 'O intervalo na parte “{field}” não é válido.',
  'error.backend.routineCronRangeInvalid': 'A faixa na parte “{field}” não é válida.',
  'error.backend.cronField.minute': 'minuto',
  'error.backend.cronField.hour': 'hora',
  'error.backend.cronField.day': 'dia',
  'error.backend.cronField.month': 'mês',
  'error.backend.cronField.weekday': 'dia da semana',
  'error.backend.routineCronTooOften':
    'Este agendamento se repete com frequência demais. Deixe pelo menos {minutes} minutos entre duas execuções.',
  'error.backend.routineCronValueInvalid':
    'A parte “{field}” do agendamento não é válida. Corrija e salve de novo.',
  'error.backend.routineIntervalTooShort':
    'Esta rotina se repete com frequência demais. Escolha {minutes} minutos ou mais.',
  'error.backend.routineIntervalTooShortFixed':
    'Duas execuções desta rotina estão próximas demais. Deixe pelo menos {minutes} minutos entre elas.',
  'error.backend.routineNoOccurrence':
    'A data deste agendamento nunca chega. Escolha outra data ou hora.',
  'error.backend.routineOncePassed': 'Este horário já passou. Escolha um mais tarde.',
  'error.backend.routineScheduleInvalid':
    'Este agendamento está incompleto. Confira os dias e horários e salve de novo.',
  'error.backend.routineTimezoneInvalid': 'Este fuso horário não é conhecido aqui. Escolha outro.',
};
