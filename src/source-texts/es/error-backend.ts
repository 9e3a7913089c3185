/*
 * Holds the Spanish texts for backend errors, mostly about routine schedules that are rejected.
 * Some entries are full sentences with gaps in braces, and the `cronField` entries are bare nouns
 * that fit into such a gap.
 */
import type { Catalog } from '../catalog';

/**
 * The strings are in plain quotes, so `{field}` and `{minutes}` stay literal until a formatter
 * replaces them; their names must match the values passed in. The `cronField` nouns are lowercase
 * and carry no article because they read as labels inside quotation marks: with `hora` for
 * `{field}`, the range error becomes "El rango de la parte “hora” no es válido." The minimum gap
 * comes in through `{minutes}`, whereas the count of five cron parts is written into the sentence
 * itself.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'La vista del navegador se detuvo. Ábrela de nuevo.',
  'error.backend.mcpSignInOnHost':
    'Inicia sesión en este servidor MCP desde el equipo donde trabajan los agentes.',
  'error.backend.mcpSignInRequired': 'Este servidor MCP necesita que antes inicies sesión.',
  'error.backend.mcpSignInTimedOut':
    'El inicio de sesión en este servidor MCP tardó demasiado. Empiézalo de nuevo.',
  'error.backend.queuedMessageUnavailable':
    'Este mensaje ya salió de la cola, así que no se puede cambiar.',
  'error.backend.routineAnchorInvalid':
    'La hora de inicio de esta rutina no es válida. Elige otra.',
  'error.backend.routineCronFields':
    'Un horario personalizado necesita cinco partes: minuto, hora, día, mes y día de la semana.',
  'error.backend.routineCronStepInvalid': 'El intervalo de la parte “{field}” no es válido.',
  'error.backend.routineCronRangeInvalid': 'El rango de la parte “{field}” no es válido.',
  'error.backend.cronField.minute': 'minuto',
  'error.backend.cronField.hour': 'hora',
  'error.backend.cronField.day': 'día',
  'error.backend.cronField.month': 'mes',
  'error.backend.cronField.weekday': 'día de la semana',
  'error.backend.routineCronTooOften':
    'Este horario se repite con demasiada frecuencia. Deja al menos {minutes} minutos entre dos ejecuciones.',
  'error.backend.routineCronValueInvalid':
    'La parte “{field}” del horario no es válida. Corrígela y guarda de nuevo.',
  'error.backend.routineIntervalTooShort':
    'Esta rutina se repite con demasiada frecuencia. Elige {minutes} minutos o más.',
  'error.backend.routineIntervalTooShortFixed':
    'Dos ejecuciones de esta rutina están demasiado juntas. Deja al menos {minutes} minutos entre ellas.',
  'error.backend.routineNoOccurrence':
    'Este horario no se cumple nunca. Elige otra fecha u otra hora.',
  'error.backend.routineOncePassed': 'Esta hora ya pasó. Elige una posterior.',
  'error.backend.routineScheduleInvalid':
    'Este horario está incompleto. Revisa los días y las horas y guarda de nuevo.',
  'error.backend.routineTimezoneInvalid': 'Esta zona horaria no se reconoce aquí. Elige otra.',
};
