/*
 * Supplies the Russian wording for a server's integrations and for its vault of logins, cards,
 * contacts and API keys. Keys under connectors are split by service, followed by shared statuses
 * and actions that take the service or server as a placeholder; keys under vault follow the kinds
 * of stored item and their form fields. An entry is either a plain string or an object of plural
 * forms, so code reading the table has to handle both shapes. The object is constant data, and
 * choosing a plural form and filling the placeholders happen outside it.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Entries that put a number directly before a noun hold four forms, named after the Unicode CLDR
 * plural categories for Russian. One covers 1, 21 and 31 but not 11; few covers 2 to 4 and 22 to
 * 24 but not 12 to 14; many covers 0, 5 to 20 and 25 to 30; other is for fractions. For
 * loginCount, 21 gives «21 логин», 3 gives «3 логина», 11 gives «11 логинов» and 1.5 gives «1.5
 * логина». Dropping a form leaves some numbers without correct grammar, and the verb has to agree
 * too, as in «требует» and «требуют».
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Подключите его в Dovik на компьютере сервера',
  'mobile.server.connectors.bitwarden.hostSummary':
    'Разрешить агентам пользоваться логинами из Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Агенты на сервере {host} смогут входить на сайты с логинами из Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Введите API-ключ и мастер-пароль своего аккаунта Bitwarden. Дальше сервер {host} будет сам входить за своих агентов.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Адрес сервера',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Меняйте его, только если входите в Bitwarden по другому адресу. Он должен быть доступен серверу {host}.',
  'mobile.server.connectors.bitwarden.clientId': 'Client ID',
  'mobile.server.connectors.bitwarden.clientSecret': 'Client secret',
  'mobile.server.connectors.bitwarden.masterPassword': 'Мастер-пароль',
  'mobile.server.connectors.bitwarden.keptHint':
    'Этот пароль останется на сервере {host}. На телефоне он не сохранится.',
  'mobile.server.connectors.bitwarden.connect': 'Подключить',
  'mobile.server.connectors.bitwarden.connecting': 'Подключение…',
  'mobile.server.connectors.bitwarden.connectingBody': 'Сервер {host} подключается к Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Папка',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Папка в вашем хранилище Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Агентам доступны только логины из этой папки.',
  'mobile.server.connectors.bitwarden.disconnect': 'Отключить Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Отключить Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Агенты на сервере {host} больше не смогут пользоваться логинами из Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Разрешить агентам отвечать в Discord',
  'mobile.server.connectors.discord.description':
    'Агенты отвечают на сообщения на ваших серверах Discord.',
  'mobile.server.connectors.discord.connected': 'Подключено: {workspace}',
  'mobile.server.connectors.discord.many': 'Серверов Discord: {count}',
  'mobile.server.connectors.discord.attention': {
    one: '{count} сервер Discord требует внимания',
    few: '{count} сервера Discord требуют внимания',
    many: '{count} серверов Discord требуют внимания',
    other: '{count} сервера Discord требуют внимания',
  },
  'mobile.server.connectors.discord.connect': 'Подключить Discord',
  'mobile.server.connectors.discord.connectFooter':
    'Discord откроется в браузере. Выберите там сервер Discord, и вы вернётесь в Dovik.',
  'mobile.server.connectors.discord.add': 'Подключить ещё один сервер Discord',
  'mobile.server.connectors.discord.limit':
    'Подключён максимум серверов Discord: {count}. Отключите один, чтобы добавить другой.',
  'mobile.server.connectors.discord.note': 'На каждом сервере Discord отвечает свой агент.',
  'mobile.server.connectors.discord.workspaceTitle': 'Сервер Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Агенты отвечают на сообщения на этом сервере Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'Discord разрешает не всё, что нужно Dovik: {scopes}. Подключите этот сервер Discord ещё раз.',
  'mobile.server.connectors.discord.retryAt':
    'Discord попросил Dovik подождать. Работа продолжится в {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord больше не принимает это подключение. Подключитесь снова.',
  'mobile.server.connectors.discord.helpSecretStorage':
    'Сервер {host} не может открыть место, где хранит пароли. Перезапустите на нём Dovik и подключитесь снова.',
  'mobile.server.connectors.discord.helpRelay':
    'Сервер {host} сейчас не получает сообщений из Discord. Подключитесь снова или повторите попытку позже.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Кто отвечает',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Эти агенты читают сообщения из Discord и отвечают на них.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Пока вы не добавите агента, на сообщения из Discord никто не отвечает.',
  'mobile.server.connectors.discord.addAgent': 'Добавить отвечающего агента',
  'mobile.server.connectors.discord.agentPromptTitle': 'Добавить отвечающего агента?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace}: подключение есть, но ни один агент там пока не отвечает.',
  'mobile.server.connectors.discord.disconnectTitle': 'Отключить «{workspace}»?',
  'mobile.server.connectors.discord.disconnectBody':
    'Агенты на сервере {host} больше не будут отвечать на сообщения в «{workspace}».',
  'mobile.server.connectors.discord.disconnectKept': 'Ваши агенты останутся на сервере.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'Агент, который там отвечал, тоже удалится.',
  'mobile.server.connectors.discord.installFailed':
    'Не удалось подключить Discord. Повторите попытку.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Разрешить агентам работать с вашими репозиториями',
  'mobile.server.connectors.github.description':
    'Агенты на сервере {host} могут работать с вашими репозиториями GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Этот сервер не умеет входить в GitHub. Обновите на нём Dovik и повторите попытку.',
  'mobile.server.connectors.github.connect': 'Подключить GitHub',
  'mobile.server.connectors.github.codeTitle': 'Код для входа',
  'mobile.server.connectors.github.codeFooter': 'Введите этот код на GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Скопировать код и открыть GitHub',
  'mobile.server.connectors.github.accountTitle': 'Аккаунт',
  'mobile.server.connectors.github.connectedAs': 'Подключён аккаунт {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Репозитории',
  'mobile.server.connectors.github.repositoriesFooter':
    'Агентам доступны только репозитории, которые вы выберете на GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Загрузка…',
  'mobile.server.connectors.github.repositoriesFailed': 'Не удалось загрузить репозитории',
  'mobile.server.connectors.github.chooseRepositories': 'Выбрать репозитории на GitHub',
  'mobile.server.connectors.github.filterLabel': 'Поиск репозиториев',
  'mobile.server.connectors.github.moreRepositories': {
    one: 'Ещё {count} репозиторий здесь не показан.',
    few: 'Ещё {count} репозитория здесь не показаны.',
    many: 'Ещё {count} репозиториев здесь не показано.',
    other: 'Ещё {count} репозитория здесь не показано.',
  },
  'mobile.server.connectors.github.noRepositories': 'Репозиториев пока нет',
  'mobile.server.connectors.github.noMatch': 'По запросу «{query}» репозиториев нет',
  'mobile.server.connectors.github.notConnected': 'Подключите GitHub, чтобы увидеть репозитории.',
  'mobile.server.connectors.github.private': 'Приватный',
  'mobile.server.connectors.github.expired': 'Сеанс истёк',
  'mobile.server.connectors.github.expiredBody':
    'GitHub больше не принимает вход в аккаунт {login}. Подключитесь снова, чтобы продолжить.',
  'mobile.server.connectors.github.disconnect': 'Отключить GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Отключить GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Агенты на сервере {host} больше не смогут пользоваться репозиториями аккаунта {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'Разрешить агентам пользоваться логинами из 1Password',
  'mobile.server.connectors.onePassword.description':
    'Агенты на сервере {host} смогут входить на сайты с логинами из 1Password.',
  'mobile.server.connectors.onePassword.token': 'Токен',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Вставьте токен',
  'mobile.server.connectors.onePassword.howItWorks':
    'Создайте в 1Password сервисный аккаунт для хранилищ, доступных агентам, и вставьте сюда его токен. Он останется на сервере {host}.',
  'mobile.server.connectors.onePassword.connect': 'Подключить',
  'mobile.server.connectors.onePassword.connecting': 'Подключение…',
  'mobile.server.connectors.onePassword.connectingBody': 'Сервер {host} подключается к 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Хранилища',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Агентам доступны только логины из этих хранилищ.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} логин',
    few: '{count} логина',
    many: '{count} логинов',
    other: '{count} логина',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Отключить 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Отключить 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Агенты на сервере {host} больше не смогут пользоваться логинами из 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Разрешить агентам отвечать в Slack',
  'mobile.server.connectors.slack.description':
    'Агенты отвечают на сообщения в ваших рабочих пространствах Slack.',
  'mobile.server.connectors.slack.connected': 'Подключено: {workspace}',
  'mobile.server.connectors.slack.many': 'Рабочих пространств: {count}',
  'mobile.server.connectors.slack.attention': {
    one: '{count} пространство требует внимания',
    few: '{count} пространства требуют внимания',
    many: '{count} пространств требуют внимания',
    other: '{count} пространства требуют внимания',
  },
  'mobile.server.connectors.slack.connect': 'Подключить Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack откроется в браузере. Выберите там рабочее пространство, и вы вернётесь в Dovik.',
  'mobile.server.connectors.slack.add': 'Подключить ещё одно рабочее пространство',
  'mobile.server.connectors.slack.limit':
    'Подключён максимум рабочих пространств: {count}. Отключите одно, чтобы добавить другое.',
  'mobile.server.connectors.slack.note': 'В каждом рабочем пространстве отвечает свой агент.',
  'mobile.server.connectors.slack.workspaceTitle': 'Рабочее пространство Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Агенты отвечают на сообщения в этом рабочем пространстве.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack разрешает не всё, что нужно Dovik: {scopes}. Подключите это рабочее пространство ещё раз.',
  'mobile.server.connectors.slack.retryAt':
    'Slack попросил Dovik подождать. Работа продолжится в {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack больше не принимает это подключение. Подключитесь снова.',
  'mobile.server.connectors.slack.helpSecretStorage':
    'Сервер {host} не может открыть место, где хранит пароли. Перезапустите на нём Dovik и подключитесь снова.',
  'mobile.server.connectors.slack.helpRelay':
    'Сервер {host} сейчас не получает сообщений из Slack. Подключитесь снова или повторите попытку позже.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Кто отвечает',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Эти агенты читают сообщения из Slack и отвечают на них.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Пока вы не добавите агента, на сообщения из Slack никто не отвечает.',
  'mobile.server.connectors.slack.addAgent': 'Добавить отвечающего агента',
  'mobile.server.connectors.slack.agentPromptTitle': 'Добавить отвечающего агента?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace}: подключение есть, но ни один агент там пока не отвечает.',
  'mobile.server.connectors.slack.disconnectTitle': 'Отключить «{workspace}»?',
  'mobile.server.connectors.slack.disconnectBody':
    'Агенты на сервере {host} больше не будут отвечать на сообщения в «{workspace}».',
  'mobile.server.connectors.slack.disconnectKept': 'Ваши агенты останутся на сервере.',
  'mobile.server.connectors.slack.disconnectDeleted': 'Агент, который там отвечал, тоже удалится.',
  'mobile.server.connectors.slack.installFailed': 'Не удалось подключить Slack. Повторите попытку.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Разрешить агентам отвечать в Telegram',
  'mobile.server.connectors.telegram.description':
    'Агент отвечает на сообщения в ваших чатах Telegram.',
  'mobile.server.connectors.telegram.connected': {
    one: '{count} чат',
    few: '{count} чата',
    many: '{count} чатов',
    other: '{count} чата',
  },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} чат требует внимания',
    few: '{count} чата требуют внимания',
    many: '{count} чатов требуют внимания',
    other: '{count} чата требуют внимания',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Привязать чат',
  'mobile.server.connectors.telegram.linkAnother': 'Привязать ещё один чат',
  'mobile.server.connectors.telegram.linkFooter':
    'Откроется Telegram. Закончите там, и чат появится здесь.',
  'mobile.server.connectors.telegram.limit':
    'Привязан максимум чатов: {count}. Отключите один, чтобы добавить другой.',
  'mobile.server.connectors.telegram.addToGroup': 'Добавить в группу',
  'mobile.server.connectors.telegram.openDirectChat': 'Открыть личный чат',
  'mobile.server.connectors.telegram.groupTitle': 'Группа Telegram',
  'mobile.server.connectors.telegram.groupDescription':
    'Агент отвечает на сообщения в этой группе.',
  'mobile.server.connectors.telegram.directTitle': 'Личный чат',
  'mobile.server.connectors.telegram.directDescription': 'Агент отвечает на сообщения в этом чате.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram попросил Dovik подождать. Работа продолжится в {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    'Сервер {host} сейчас не получает сообщений из Telegram. Подключитесь снова или повторите попытку позже.',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik удалили из этого чата. Отключите чат здесь или привяжите его снова.',
  'mobile.server.connectors.telegram.helpError':
    'Этот чат сейчас не работает. Подключите его снова.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Кто отвечает',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Во всех чатах Telegram отвечает один агент.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Пока вы не добавите агента, на сообщения из Telegram никто не отвечает.',
  'mobile.server.connectors.telegram.addAgent': 'Добавить отвечающего агента',
  'mobile.server.connectors.telegram.disconnectTitle': 'Отключить «{chat}»?',
  'mobile.server.connectors.telegram.disconnectBody':
    'Агент больше не будет отвечать на сообщения в «{chat}».',
  'mobile.server.connectors.telegram.disconnectKept': 'Ваши агенты останутся на сервере.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'Агент тоже удалится.',
  'mobile.server.connectors.onServer': 'На сервере {name}',
  'mobile.server.connectors.notSetUp': 'Не настроено',
  'mobile.server.connectors.available': 'Доступные интеграции',
  'mobile.server.connectors.statusConnected': 'Подключено',
  'mobile.server.connectors.statusAttention': 'Ждёт вас',
  'mobile.server.connectors.statusConnecting': 'Подключение',
  'mobile.server.connectors.statusPaused': 'На паузе',
  'mobile.server.connectors.statusExpired': 'Сеанс истёк',
  'mobile.server.connectors.statusNotSetUp': 'Не настроено',
  'mobile.server.connectors.statusUnknown': 'Статус неизвестен',
  'mobile.server.connectors.localOnly': 'Только на компьютере',
  'mobile.server.connectors.readFailed': 'Не удалось загрузить эту интеграцию',
  'mobile.server.connectors.unavailable':
    'Интеграциями этого сервера управляют только его владельцы и администраторы.',
  'mobile.server.connectors.unsupported':
    'Обновите Dovik на этом сервере, чтобы пользоваться этой интеграцией.',
  'mobile.server.connectors.actionFailed': '{name}: не удалось это сделать. Повторите попытку.',
  'mobile.server.connectors.openFailed': 'Не удалось открыть эту страницу. Повторите попытку.',
  'mobile.server.connectors.notInBrowser':
    'Подключайте {name} в приложении Dovik на телефоне. В браузере это может не получиться.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Отвечать на сообщения',
  'mobile.server.connectors.reconnect': 'Подключить снова',
  'mobile.server.connectors.disconnect': 'Отключить',
  'mobile.server.connectors.noAgent': 'Нет агента',
  'mobile.server.connectors.broken': 'Сейчас агенты не могут здесь отвечать.',
  'mobile.server.connectors.unanswered': 'Здесь пока не отвечает ни один агент.',
  'mobile.server.connectors.addAgent': 'Добавить агента',
  'mobile.server.connectors.later': 'Позже',
  'mobile.server.vault.description':
    'Агенты на сервере {host} могут пользоваться тем, что здесь хранится, например чтобы войти на сайт или заплатить.',
  'mobile.server.vault.loadFailed': 'Не удалось загрузить сейф',
  'mobile.server.vault.statusUnavailable':
    'Сейф сервера {host} недоступен. Перезапустите на нём Dovik и повторите попытку.',
  'mobile.server.vault.statusUnreadable':
    'Сервер {host} не может прочитать свой сейф. Откройте сейф в Dovik на компьютере сервера.',
  'mobile.server.vault.unavailable':
    'Сейфом этого сервера управляют только его владельцы и администраторы.',
  'mobile.server.vault.unsupported':
    'Обновите Dovik на этом сервере, чтобы пользоваться его сейфом.',
  'mobile.server.vault.empty': 'Здесь пока ничего нет',
  'mobile.server.vault.gone': 'Этого больше нет в сейфе.',
  'mobile.server.vault.addedBy': 'Кто добавил: {name}',
  'mobile.server.vault.logins': 'Логины',
  'mobile.server.vault.addLogin': 'Добавить логин',
  'mobile.server.vault.newLogin': 'Новый логин',
  'mobile.server.vault.cards': 'Карты',
  'mobile.server.vault.addCard': 'Добавить карту',
  'mobile.server.vault.newCard': 'Новая карта',
  'mobile.server.vault.cardEnding': 'Карта •••• {last4}',
  'mobile.server.vault.cardSummary': '•••• {last4} · До {date}',
  'mobile.server.vault.contacts': 'Контакты',
  'mobile.server.vault.addContact': 'Добавить контакт',
  'mobile.server.vault.newContact': 'Новый контакт',
  'mobile.server.vault.contactUntitled': 'Контакт без имени',
  'mobile.server.vault.apiKeys': 'API-ключи',
  'mobile.server.vault.addApiKey': 'Добавить API-ключ',
  'mobile.server.vault.newApiKey': 'Новый API-ключ',
  'mobile.server.vault.apiKeysFooter':
    'Агенты на сервере {host} могут использовать эти ключи в своих командах.',
  'mobile.server.vault.import': 'Импортировать из CSV-файла',
  'mobile.server.vault.importing': 'Импорт…',
  'mobile.server.vault.importFooter':
    'Выберите CSV-файл со своими логинами. Сервер {host} прочитает его и добавит всё, что сможет.',
  'mobile.server.vault.importResult': 'Импортировано: {imported}. Пропущено: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Не удалось прочитать этот файл. Выберите другой.',
  'mobile.server.vault.importNotUtf8':
    'Некоторые буквы в этом файле не читаются. Сохраните его как «CSV UTF-8» и выберите снова.',
  'mobile.server.vault.importTooLarge':
    'Этот файл слишком большой для сервера {host}. Разделите его на части.',
  'mobile.server.vault.importFailed': 'Не удалось импортировать файл. Повторите попытку.',
  'mobile.server.vault.importCut':
    'Во время импорта пропала связь. Прежде чем повторить попытку, проверьте, какие логины уже есть.',
  'mobile.server.vault.website': 'Сайт',
  'mobile.server.vault.websiteHint': 'Агенты используют этот логин только на этом сайте.',
  'mobile.server.vault.username': 'Имя пользователя',
  'mobile.server.vault.password': 'Пароль',
  'mobile.server.vault.notes': 'Заметки',
  'mobile.server.vault.label': 'Название',
  'mobile.server.vault.nameOnCard': 'Имя на карте',
  'mobile.server.vault.cardNumber': 'Номер карты',
  'mobile.server.vault.expMonth': 'Месяц',
  'mobile.server.vault.expMonthPlaceholder': 'ММ',
  'mobile.server.vault.expYear': 'Год',
  'mobile.server.vault.expYearPlaceholder': 'ГГГГ',
  'mobile.server.vault.securityCode': 'Код CVC',
  'mobile.server.vault.secretSaved': 'Сохранено. Введите, чтобы заменить',
  'mobile.server.vault.secretSavedShort': 'Сохранено',
  'mobile.server.vault.secretHint':
    'Секрет хранится на сервере {host}. Его можно заменить, но нельзя посмотреть.',
  'mobile.server.vault.billingContact': 'Контакт плательщика',
  'mobile.server.vault.billingNone': 'Нет',
  'mobile.server.vault.fillSites': 'Сайты для этой карты',
  'mobile.server.vault.fillSitesFooter':
    'Агенты могут вводить данные карты на этих сайтах. Нажмите на сайт, чтобы убрать его.',
  'mobile.server.vault.removeSite': 'Убрать {site}',
  'mobile.server.vault.fullName': 'Полное имя',
  'mobile.server.vault.address': 'Адрес',
  'mobile.server.vault.address2': 'Адрес, строка 2',
  'mobile.server.vault.postalCode': 'Индекс',
  'mobile.server.vault.city': 'Город',
  'mobile.server.vault.region': 'Область или регион',
  'mobile.server.vault.country': 'Страна',
  'mobile.server.vault.countryNone': 'Без страны',
  'mobile.server.vault.countryName.AT': 'Австрия',
  'mobile.server.vault.countryName.AU': 'Австралия',
  'mobile.server.vault.countryName.BE': 'Бельгия',
  'mobile.server.vault.countryName.CA': 'Канада',
  'mobile.server.vault.countryName.CH': 'Швейцария',
  'mobile.server.vault.countryName.DE': 'Германия',
  'mobile.server.vault.countryName.DK': 'Дания',
  'mobile.server.vault.countryName.ES': 'Испания',
  'mobile.server.vault.countryName.FR': 'Франция',
  'mobile.server.vault.countryName.GB': 'Великобритания',
  'mobile.server.vault.countryName.IE': 'Ирландия',
  'mobile.server.vault.countryName.IT': 'Италия',
  'mobile.server.vault.countryName.JP': 'Япония',
  'mobile.server.vault.countryName.NL': 'Нидерланды',
  'mobile.server.vault.countryName.PL': 'Польша',
  'mobile.server.vault.countryName.SE': 'Швеция',
  'mobile.server.vault.countryName.US': 'США',
  'mobile.server.vault.phone': 'Телефон',
  'mobile.server.vault.email': 'Эл. почта',
  'mobile.server.vault.variableName': 'Имя',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint':
    'Используйте заглавные латинские буквы, цифры и «_». Начните с буквы.',
  'mobile.server.vault.apiKey': 'Ключ',
  'mobile.server.vault.addConfirm': 'Добавить',
  'mobile.server.vault.addFailed': 'Не удалось добавить это в сейф. Повторите попытку.',
  'mobile.server.vault.saveFailed': 'Не удалось сохранить изменения. Повторите попытку.',
  'mobile.server.vault.delete': 'Удалить',
  'mobile.server.vault.deleteTitle': 'Удалить это из сейфа?',
  'mobile.server.vault.deleteBody':
    'Агенты на сервере {host} больше не смогут этим пользоваться. Это действие нельзя отменить.',
  'mobile.server.vault.deleteConfirm': 'Удалить',
};
