/*
 * Supplies the Russian text for errors about the browser view, MCP sign-in, queued messages and
 * the schedules of routines. The schedule entries cover cron syntax, intervals, one-time dates and
 * time zones, and several carry a {field} or {minutes} placeholder for the caller to fill. The
 * cronField entries are not errors themselves but single words naming the parts of a cron
 * expression, in a form that fits the {field} slot of the cron messages.
 */
import type { Catalog } from '../catalog';

/**
 * The cronField words stand in the nominative because {field} sits inside quotation marks, which
 * spares the sentence from declining them: with "час" the step error reads "Шаг в части «час»
 * указан неверно." They match the words listed in routineCronFields, so a user can find the named
 * part in that list; change both together. The abbreviation "мин." after {minutes} fits any
 * number, which is why these entries need no plural forms: 1 and 15 read equally well. The list in
 * routineCronFields also fixes the order of the five parts, from minute to weekday.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': 'Просмотр браузера прервался. Откройте его снова.',
  'error.backend.mcpSignInOnHost':
    'Войдите на этот MCP-сервер с компьютера, на котором работают агенты.',
  'error.backend.mcpSignInRequired': 'Сначала войдите на этот MCP-сервер.',
  'error.backend.mcpSignInTimedOut':
    'Вход на этот MCP-сервер занял слишком много времени. Начните его заново.',
  'error.backend.queuedMessageUnavailable':
    'Этого сообщения уже нет в очереди, поэтому изменить его нельзя.',
  'error.backend.routineAnchorInvalid': 'Время начала этого сценария не подходит. Выберите другое.',
  'error.backend.routineCronFields':
    'Расписание cron должно состоять из пяти частей: минута, час, число, месяц и день недели.',
  'error.backend.routineCronStepInvalid': 'Шаг в части «{field}» указан неверно.',
  'error.backend.routineCronRangeInvalid': 'Диапазон в части «{field}» указан неверно.',
  'error.backend.cronField.minute': 'минута',
  'error.backend.cronField.hour': 'час',
  'error.backend.cronField.day': 'число',
  'error.backend.cronField.month': 'месяц',
  'error.backend.cronField.weekday': 'день недели',
  'error.backend.routineCronTooOften':
    'Запуски по этому расписанию идут слишком часто. Оставьте между ними не меньше {minutes} мин.',
  'error.backend.routineCronValueInvalid':
    'Часть «{field}» в расписании заполнена неверно. Исправьте её и сохраните снова.',
  'error.backend.routineIntervalTooShort':
    'Этот сценарий повторяется слишком часто. Выберите интервал от {minutes} мин.',
  'error.backend.routineIntervalTooShortFixed':
    'Два запуска этого сценария стоят слишком близко. Оставьте между ними не меньше {minutes} мин.',
  'error.backend.routineNoOccurrence':
    'По этому расписанию сценарий никогда не запустится. Выберите другую дату или другое время.',
  'error.backend.routineOncePassed': 'Это время уже прошло. Выберите более позднее.',
  'error.backend.routineScheduleInvalid':
    'Расписание заполнено не до конца. Проверьте дни и время и сохраните снова.',
  'error.backend.routineTimezoneInvalid': 'Такой часовой пояс здесь неизвестен. Выберите другой.',
};
