/*
 * Holds the Russian texts for sharing content from the phone with an agent. They follow the
 * content from signing in and reading it, through the choice of a server and an agent, to the
 * sending. There are two ways to finish: in the app the content lands in the message field of a
 * chat and waits for the user to send it, while the extension texts promise that the agent gets it
 * at once. The two footers state this difference, so they can't be swapped.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The extension separates failed from unconfirmed: after failed the user may simply try again, but
 * after unconfirmed the content may have arrived, so the text sends the user to the chat first to
 * avoid a duplicate. The texts for waiting, spendCapReached and quietHours explain three different
 * delays, and only the first says that sending itself is put off. {limit} must include its unit,
 * since the text adds none: "Максимум — 20 МБ." The three empty lists also differ: no match for
 * {query}, no agents besides those already shown, and no agents at all.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Войдите, чтобы поделиться',
  'mobile.share.signInDescription':
    'Войдите, чтобы выбрать агента, который получит то, чем вы поделились.',
  'mobile.share.reading': 'Чтение содержимого…',
  'mobile.share.readFailed':
    'Dovik не может прочитать то, чем вы поделились. Поделитесь этим ещё раз.',
  'mobile.share.nothingToSend': 'Здесь нечем поделиться.',
  'mobile.share.content': 'Чем вы делитесь',
  'mobile.share.message': 'Сообщение',
  'mobile.share.messagePlaceholder': 'Добавьте сообщение',
  'mobile.share.messageHint': 'Агент получит его вместе с тем, чем вы делитесь.',
  'mobile.share.footer':
    'Откроется чат, и всё это будет в поле сообщения. Ничего не отправится, пока вы сами не отправите.',
  'mobile.share.replaced': 'Вы поделились чем-то новым, поэтому оно заменило прежнее.',
  'mobile.share.tooLarge': 'Слишком большой файл. Максимум — {limit}.',
  'mobile.share.unreadable': 'Этот файл не читается.',
  'mobile.share.unsupported': 'Файлы такого типа отправлять нельзя.',
  'mobile.share.serverLabel': 'Сервер',
  'mobile.share.serverRow': 'Сервер: {name}',
  'mobile.share.switchServer': 'Выберите сервер',
  'mobile.share.noServers': 'Серверов пока нет',
  'mobile.share.noServersBody': 'Сначала добавьте сервер, а потом поделитесь снова.',
  'mobile.share.waiting':
    'Сервер {server} не подключён. Всё отправится, когда связь восстановится.',
  'mobile.share.spendCapReached':
    'Лимит расходов сервера {server} исчерпан, поэтому его агенты сейчас не отвечают.',
  'mobile.share.quietHours':
    'На сервере {server} тихие часы до {end}. Его агенты могут ответить позже.',
  'mobile.share.lastUsed': 'Последний выбор',
  'mobile.share.recent': 'Недавние',
  'mobile.share.allAgents': 'Все агенты',
  'mobile.share.search': 'Поиск агентов',
  'mobile.share.noMatches': 'По запросу «{query}» агентов нет',
  'mobile.share.noOtherAgents': 'Других агентов нет',
  'mobile.share.noAgents': 'Агентов нет',
  'mobile.share.shortcutAgentGone': 'Этого агента здесь больше нет. Выберите другого.',
  'mobile.share.chooseAgent': 'Выберите агента',
  'mobile.share.action': 'Отправить агенту {name}',
  'mobile.share.extension.openApp': 'Откройте Dovik, чтобы закончить.',
  'mobile.share.extension.send': 'Отправить',
  'mobile.share.extension.sending': 'Отправка агенту {name}…',
  'mobile.share.extension.sent': 'Отправлено агенту {name}',
  'mobile.share.extension.failed': 'Не удалось отправить. Повторите попытку.',
  'mobile.share.extension.unconfirmed':
    'Неясно, дошло ли это. Проверьте чат, прежде чем отправлять снова.',
  'mobile.share.extension.footer': 'Агент получит это сразу.',
};
