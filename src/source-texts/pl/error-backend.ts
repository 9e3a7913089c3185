/*
 * Polish error texts for the backend: the browser view, sign-in to MCP servers, queued messages,
 * and above all the schedules of automations. The schedule texts separate a malformed schedule
 * from one that is well formed but runs too often, lies in the past or never comes due. The
 * cronField entries are not messages but names of the five schedule parts, in a form that fits the
 * {field} slot of the cron texts.
 */
import type { Catalog } from '../catalog';

/**
 * {field} stands in quotation marks after "części", so a part name can stay in its basic form
 * without Polish case endings: "minuta" gives „minuta”. The order given in routineCronFields
 * (minute, hour, day, month, weekday) is the standard cron order and must stay so, since users
 * type their fields by it. {minutes} is followed by the abbreviation "min", which avoids the
 * changing Polish plurals: 1 minuta, 2 minuty, 5 minut. An impossible date such as 31 February is
 * the sort of case routineNoOccurrence describes, whereas routineOncePassed is about a moment that
 * has already gone by.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'Podgląd przeglądarki przestał działać. Otwórz go ponownie.',
  'error.backend.mcpSignInOnHost':
    'Zaloguj się do tego serwera MCP na komputerze, na którym działają agenci.',
  'error.backend.mcpSignInRequired': 'Ten serwer MCP wymaga najpierw zalogowania się.',
  'error.backend.mcpSignInTimedOut':
    'Logowanie do tego serwera MCP trwało zbyt długo. Zacznij je od nowa.',
  'error.backend.queuedMessageUnavailable':
    'Ta wiadomość opuściła już kolejkę, więc nie można jej zmienić.',
  'error.backend.routineAnchorInvalid':
    'Czas rozpoczęcia tej automatyzacji jest nieprawidłowy. Wybierz inny.',
  'error.backend.routineCronFields':
    'Własny harmonogram składa się z pięciu części: minuta, godzina, dzień, miesiąc i dzień tygodnia.',
  'error.backend.routineCronStepInvalid': 'Krok w części „{field}” jest nieprawidłowy.',
  'error.backend.routineCronRangeInvalid': 'Zakres w części „{field}” jest nieprawidłowy.',
  'error.backend.cronField.minute': 'minuta',
  'error.backend.cronField.hour': 'godzina',
  'error.backend.cronField.day': 'dzień',
  'error.backend.cronField.month': 'miesiąc',
  'error.backend.cronField.weekday': 'dzień tygodnia',
  'error.backend.routineCronTooOften':
    'Ten harmonogram działa zbyt często. Zachowaj co najmniej {minutes} min przerwy między uruchomieniami.',
  'error.backend.routineCronValueInvalid':
    'Część „{field}” harmonogramu jest nieprawidłowa. Popraw ją i zapisz ponownie.',
  'error.backend.routineIntervalTooShort':
    'Ta automatyzacja powtarza się zbyt często. Wybierz co najmniej {minutes} min.',
  'error.backend.routineIntervalTooShortFixed':
    'Dwa uruchomienia tej automatyzacji są zbyt blisko siebie. Zachowaj między nimi co najmniej {minutes} min przerwy.',
  'error.backend.routineNoOccurrence':
    'Taki termin nigdy nie wypadnie. Wybierz inną datę lub godzinę.',
  'error.backend.routineOncePassed': 'Ta pora już minęła. Wybierz późniejszą.',
  'error.backend.routineScheduleInvalid':
    'Ten harmonogram jest niepełny. Sprawdź dni i godziny, a potem zapisz ponownie.',
  'error.backend.routineTimezoneInvalid': 'Ta strefa czasowa nie jest tu znana. Wybierz inną.',
};
