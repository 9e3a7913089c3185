/*
 * Provides the Italian messages for MCP sign-in, queued messages, the browser view and, above all,
 * routine schedules that cannot be used. The schedule errors are built from two lookups: a
 * `cronField` entry gives the name of the faulty part, and that name then goes into `{field}` of
 * the error sentence.
 */
import type { Catalog } from '../catalog';

/**
 * For a bad step in the hour part, `cronField.hour` gives "ora" and the result is "L’intervallo
 * nella parte “ora” non è valido." The field names are lowercase because they land in the middle
 * of a sentence, and they match the five parts listed in `routineCronFields`; change both together
 * so the user can tell which part is meant. `{minutes}` is the minimum gap to state, not the gap
 * the user entered, and the noun after it is always plural.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'La vista del browser si è interrotta. Aprila di nuovo.',
  'error.backend.mcpSignInOnHost':
    'Accedi a questo server MCP sul computer su cui lavorano gli agenti.',
  'error.backend.mcpSignInRequired': 'Prima devi accedere a questo server MCP.',
  'error.backend.mcpSignInTimedOut':
    'L’accesso a questo server MCP ha richiesto troppo tempo. Ricomincia.',
  'error.backend.queuedMessageUnavailable':
    'Questo messaggio non è più in coda, quindi non si può più modificare.',
  'error.backend.routineAnchorInvalid':
    'L’ora di inizio di questa routine non è valida. Scegline un’altra.',
  'error.backend.routineCronFields':
    'Una programmazione personalizzata ha cinque parti: minuto, ora, giorno, mese e giorno della settimana.',
  'error.backend.routineCronStepInvalid': 'L’intervallo nella parte “{field}” non è valido.',
  'error.backend.routineCronRangeInvalid':
    'L’intervallo di valori nella parte “{field}” non è valido.',
  'error.backend.cronField.minute': 'minuto',
  'error.backend.cronField.hour': 'ora',
  'error.backend.cronField.day': 'giorno',
  'error.backend.cronField.month': 'mese',
  'error.backend.cronField.weekday': 'giorno della settimana',
  'error.backend.routineCronTooOften':
    'Questa programmazione è troppo frequente. Lascia almeno {minutes} minuti tra un’esecuzione e l’altra.',
  'error.backend.routineCronValueInvalid':
    'La parte “{field}” della programmazione non è valida. Correggila e salva di nuovo.',
  'error.backend.routineIntervalTooShort':
    'Questa routine si ripete troppo spesso. Scegli almeno {minutes} minuti.',
  'error.backend.routineIntervalTooShortFixed':
    'Due esecuzioni di questa routine sono troppo vicine. Lascia almeno {minutes} minuti tra l’una e l’altra.',
  'error.backend.routineNoOccurrence':
    'Con questa programmazione la routine non partirebbe mai. Scegli un’altra data o un’altra ora.',
  'error.backend.routineOncePassed': 'Quest’ora è già passata. Scegline una successiva.',
  'error.backend.routineScheduleInvalid':
    'Questa programmazione è incompleta. Controlla giorni e orari e salva di nuovo.',
  'error.backend.routineTimezoneInvalid':
    'Questo fuso orario non è riconosciuto. Scegline un altro.',
};
