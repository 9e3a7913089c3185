/*
 * Holds the Russian texts of the user's personal area: requests that wait for an answer, quick
 * notes, purchases from the marketplace, ideas for routines, and what the agents remember. Most of
 * them are labels and messages for the user, but the routineInstructions entries are orders to an
 * agent, written as if the user gave them. Each of those orders belongs to a routine title with
 * the same final key part. The catalog is re-exported by index.ts as personal.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The object has to stay flat, because some keys are both a text and the prefix of others:
 * "mobile.personal.capture" is a title, and "mobile.personal.capture.label" stands beside it. The
 * hyphenated ids, such as "morning-plan", occur once under routines for the title and once under
 * routineInstructions for the order, so a new routine needs both. Rewording an order changes what
 * the agent is told to do; the one for "follow-up" forbids sending anything without asking, and
 * that sentence must stay. The two offline texts differ: a note waits on the phone and is sent
 * later, while other actions can continue only once the connection is back.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Вопрос',
  'mobile.personal.attention.approval': 'Разрешение',
  'mobile.personal.attention.takeover': 'Ждёт вас',
  'mobile.personal.attention.failed': 'Проблема',
  'mobile.personal.attention.completed': 'Ответ',
  'mobile.personal.attention.loading': 'Поиск того, что вас ждёт…',
  'mobile.personal.attention.stale': 'Эти запросы могли устареть.',
  'mobile.personal.attention.partial': 'На сервере может быть больше запросов, чем показано здесь.',
  'mobile.personal.attention.threadUnavailable': 'Эта ветка больше недоступна.',
  'mobile.personal.capture': 'Быстрая заметка',
  'mobile.personal.capture.label': 'Заметка',
  'mobile.personal.capture.placeholder': 'О чём вы думаете?',
  'mobile.personal.capture.dictate': 'Диктовать',
  'mobile.personal.capture.stop': 'Остановить диктовку',
  'mobile.personal.capture.queue': 'Каждый агент получит заметку как сообщение в своём чате.',
  'mobile.personal.capture.offline':
    'Этот сервер не подключён. Заметка подождёт на телефоне и отправится, когда связь восстановится.',
  'mobile.personal.owned.body':
    'Здесь ваши покупки из маркетплейса. Откройте покупку, чтобы добавить её на сервер.',
  'mobile.personal.owned.empty': 'Вы пока ничего не купили.',
  'mobile.personal.owned.failed': 'Не удалось загрузить покупки. Повторите попытку.',
  'mobile.personal.owned.unavailable': 'Больше недоступно',
  'mobile.personal.owned.linkSignInTitle': 'Из маркетплейса',
  'mobile.personal.owned.linkSignInBody': 'Войдите, чтобы узнать, куда ведёт эта ссылка.',
  'mobile.personal.owned.updateRequired':
    'Обновите Dovik на этом сервере, чтобы добавить купленную версию.',
  'mobile.personal.owned.applyVersion': 'Перейти на эту версию',
  'mobile.personal.owned.versionChange':
    'У вашего агента другая версия. Её можно заменить на ту, которую вы купили.',
  'mobile.personal.updating': 'Обновление…',
  'mobile.personal.savedAt': 'Сохранено: {time}',
  'mobile.personal.today': 'Сегодня',
  'mobile.personal.tasks': 'Ветки',
  'mobile.personal.routines': 'Идеи сценариев',
  'mobile.personal.routines.unavailable': 'Не удалось загрузить сценарии. Повторите попытку.',
  'mobile.personal.routines.body':
    'Это работа, которую агент делает за вас сам. Любой добавленный сценарий можно изменить.',
  'mobile.personal.routines.permission':
    'Добавлять их могут только владельцы и администраторы сервера.',
  'mobile.personal.routines.add': 'Добавить',
  'mobile.personal.routines.adding': 'Добавление…',
  'mobile.personal.routines.added': 'Сценарий добавлен.',
  'mobile.personal.routines.existing': 'У агента уже есть этот сценарий.',
  'mobile.personal.routines.failed': 'Не удалось добавить сценарий. Повторите попытку.',
  'mobile.personal.routines.morning-plan': 'План на утро',
  'mobile.personal.routines.evening-review': 'Вечерние итоги',
  'mobile.personal.routines.weekly-review': 'Итоги недели',
  'mobile.personal.routines.research': 'Исследование',
  'mobile.personal.routines.follow-up': 'Ожидаемые ответы',
  'mobile.personal.routineInstructions.morning-plan':
    'Спланируй мой день. Посмотри мой календарь, открытые задачи и то, что осталось незаконченным. Назови три самых важных дела на сегодня в том порядке, в котором их лучше делать, и скажи, что нужно подготовить.',
  'mobile.personal.routineInstructions.evening-review':
    'Подведи итоги моего дня. Расскажи в нескольких строках, что сделано, что ещё не закончено и какие обещания за мной остались. Спроси меня обо всём, чего не можешь узнать.',
  'mobile.personal.routineInstructions.weekly-review':
    'Подведи итоги моей недели. Расскажи, что закончено, что продвинулось и что застряло, и предложи, чему посвятить следующую неделю.',
  'mobile.personal.routineInstructions.research':
    'Узнай, что нового в темах, над которыми я работаю. Расскажи только то, что мне стоит знать, с источником для каждого пункта, и объясни, почему это важно для меня.',
  'mobile.personal.routineInstructions.follow-up':
    'Найди тех, кто ждёт моего ответа, и ответы, которых жду я. Расположи всё по срочности и подготовь для каждого случая короткий черновик сообщения. Ничего не отправляй, не спросив меня.',
  'mobile.personal.memory': 'Память',
  'mobile.personal.memory.body':
    'Ваши агенты помнят важное. Посмотрите, что знает каждый из них, и поправьте, если нужно.',
  'mobile.personal.chooseAssistant': 'Выберите агента',
  'mobile.personal.offline':
    'Этот сервер не подключён. Продолжить можно будет, когда связь восстановится.',
  'mobile.personal.owned': 'Покупки',
  'mobile.personal.noServer': 'Сначала выберите сервер',
  'mobile.personal.noAgents': 'На этом сервере пока нет агентов.',
  'mobile.personal.tabLoadFailed': 'Загрузилось не всё. Этот список мог устареть.',
};
