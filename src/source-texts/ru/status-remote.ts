/*
 * Holds the Russian text for the state of a remote connection, from a failed attempt or a lost
 * link through cooldown and reconnecting to the stage that could not load. Entries that count
 * seconds are objects with four plural forms, as Russian grammar requires; the rest are plain
 * templates. Code elsewhere picks the form and fills the placeholders. The Detail keys carry the
 * same sentence with {detail} added, so a change of wording has to be made in both.
 */
import type { Catalog } from '../catalog';

/**
 * Under the CLDR rules for Russian, 1 and 21 take "one" (секунду), 2 to 4 and 22 take "few"
 * (секунды), and 5 to 20 take "many" (секунд), 11 included. "other" serves fractions such as 1,5,
 * which is why it repeats the wording of "few". The cooldown entries avoid plurals by placing
 * {limit} after a colon: "попыток: 1" and "попыток: 5" are both correct. In the reconnecting
 * entries {count} is the total of attempts, not seconds. Text for {reason} and {detail} follows a
 * full stop and should be a sentence of its own.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'Не удалось подключиться. Следующая попытка через {count} секунду.',
    few: 'Не удалось подключиться. Следующая попытка через {count} секунды.',
    many: 'Не удалось подключиться. Следующая попытка через {count} секунд.',
    other: 'Не удалось подключиться. Следующая попытка через {count} секунды.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'Не удалось подключиться. Следующая попытка через {count} секунду. {detail}',
    few: 'Не удалось подключиться. Следующая попытка через {count} секунды. {detail}',
    many: 'Не удалось подключиться. Следующая попытка через {count} секунд. {detail}',
    other: 'Не удалось подключиться. Следующая попытка через {count} секунды. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Связь потеряна. Следующая попытка через {count} секунду.',
    few: 'Связь потеряна. Следующая попытка через {count} секунды.',
    many: 'Связь потеряна. Следующая попытка через {count} секунд.',
    other: 'Связь потеряна. Следующая попытка через {count} секунды.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Связь потеряна. Следующая попытка через {count} секунду. {detail}',
    few: 'Связь потеряна. Следующая попытка через {count} секунды. {detail}',
    many: 'Связь потеряна. Следующая попытка через {count} секунд. {detail}',
    other: 'Связь потеряна. Следующая попытка через {count} секунды. {detail}',
  },
  'status.remote.cooldownDetail':
    'Не удалось подключиться (попыток: {limit}). Следующая через {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'Не удалось подключиться (попыток: {limit}). Следующая через {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Подключение… Попытка {attempt} из {count}.',
  'status.remote.reconnectingDetail': 'Подключение… Попытка {attempt} из {count}. {detail}',
  'status.remote.stageAgents': 'Не удалось загрузить агентов. {reason}',
  'status.remote.stageCompatibility': 'Сервером сейчас нельзя пользоваться. {reason}',
  'status.remote.stageConnection': 'Нет соединения. {reason}',
  'status.remote.stagePreferences':
    'Не удалось загрузить ваши настройки для этого сервера. {reason}',
  'status.remote.stageReads': 'Не удалось загрузить непрочитанные сообщения. {reason}',
  'status.remote.suspendedDetail': 'Соединение приостановлено. {detail}',
};
