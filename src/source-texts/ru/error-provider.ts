/*
 * Supplies the Russian text for provider errors, from downloading and verifying a runtime through
 * starting its CLI and signing in to failures while a model answers. It also covers the settings
 * of custom endpoints: addresses, headers, keys and model lists. Entries are plain templates with
 * no plural objects; values such as {provider}, {host}, {status} and {version} are filled in
 * elsewhere. Related failures have separate keys because the advice differs: rateLimited suggests
 * waiting a few minutes, while billing says that waiting is useless. Whoever raises an error
 * therefore has to pick the key by the remedy as well as the cause.
 */
import type { Catalog } from '../catalog';

/**
 * Provider names mostly sit in quotation marks after a noun, so they need no Russian case ending.
 * "{seconds} с" likewise avoids plural forms. The minimum CLI versions, such as 0.156.0 for Codex,
 * are literal text and must move with the check that enforces them. Hint variants add a terminal
 * command; ManagedNotStarted variants advise a new download instead. cliTimedOut promises an
 * automatic retry, so a case without one needs cliTimedOutRefresh. Where "\n{detail}" ends an
 * entry, the detail starts on its own line. Backticks are ordinary characters within these quoted
 * strings, marking commands or allowed symbols.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik не смог добавить свои инструменты в Codex. Проверьте, что файл config.toml Codex заполнен верно и доступен для записи, и перезапустите Dovik.',
  'error.provider.computerUseConfig':
    'Dovik не смог добавить управление компьютером в Codex. Проверьте, что файл config.toml Codex заполнен верно и доступен для записи, и перезапустите Dovik. Чтобы продолжить без этой функции, выключите управление компьютером в настройках агента.',
  'error.provider.codexUnresponsive':
    'Codex перестал отвечать, поэтому Dovik его закрыл. Повторите попытку.',
  'error.provider.acpUnresponsive':
    'Провайдер «{provider}» не ответил вовремя, поэтому Dovik его закрыл. Повторите попытку.',
  'error.provider.acpMcpNotLoaded':
    'Инструменты Dovik не загрузились в «{provider}», поэтому этот агент не может ни пользоваться ими, ни обращаться к коллегам. Возможно, ваша команда у этого провайдера запрещает локальные MCP-серверы. Попросите администратора команды разрешить их и повторите попытку.',
  'error.provider.endpointsReadOnly':
    'Список провайдеров не читается, или его сохранила более новая версия Dovik. Обновите Dovik, чтобы изменить список.',
  'error.provider.endpointNoSecureStorage':
    'На этом компьютере нет защищённого места для API-ключа и заголовков. Уберите их или выберите провайдера, которому они не нужны.',
  'error.provider.endpointDuplicate':
    'Провайдер с таким ID уже сохранён. Сначала уберите его или задайте другой ID.',
  'error.provider.endpointNotSaved':
    'Этого провайдера больше нет в списке. Обновите список и повторите попытку.',
  'error.provider.endpointKeyForNewAddress':
    'В адресе новый хост или порт. Введите API-ключ и заголовки заново, чтобы сохранённые не ушли на новый адрес.',
  'error.provider.endpointSecretUnreadable':
    'Этот компьютер не может прочитать сохранённые API-ключ и заголовки. Введите их заново.',
  'error.provider.discoveryTimeout':
    'Сервер {host} не ответил вовремя. Проверьте, что он работает, и повторите попытку.',
  'error.provider.discoveryUnreachable':
    'Dovik не смог подключиться к {host}. Проверьте адрес и убедитесь, что сервер работает.',
  'error.provider.discoveryRedirect':
    'Сервер {host} перенаправляет на другой адрес. Введите конечный адрес.',
  'error.provider.discoveryRefused':
    'Сервер {host} отклонил запрос. Проверьте API-ключ и заголовки.',
  'error.provider.discoveryHttp':
    'Сервер {host} ответил кодом HTTP {status}. Проверьте адрес и повторите попытку.',
  'error.provider.discoveryTooLarge':
    'Список моделей с {host} слишком большой. Введите модели вручную.',
  'error.provider.discoveryInvalid':
    'Сервер {host} прислал список моделей, несовместимый с API OpenAI. Проверьте адрес.',
  'error.provider.detectionSettingsReadOnly':
    'Настройки поиска провайдеров не читаются, или их сохранила более новая версия Dovik. Обновите Dovik, чтобы их изменить.',
  'error.provider.detectionEntryInvalid':
    'Введите адрес http:// или https:// без пароля либо полный путь к папке.',
  'error.provider.detectionEntriesTooMany':
    'Слишком много адресов и папок. Уберите часть из них и сохраните снова.',
  'error.provider.credentialFileUnreadable':
    'Не удалось прочитать файл с данными для входа в аккаунт этого провайдера. Войдите в аккаунт снова.',
  'error.provider.credentialFileTooLarge':
    'Файл с данными для входа в аккаунт этого провайдера слишком большой. Войдите в аккаунт снова.',
  'error.provider.archiveSpecialFile':
    'В скачанном архиве есть ссылка или специальный файл, поэтому Dovik его не установил. Скачайте архив ещё раз.',
  'error.provider.archiveUnsafePath':
    'В скачанном архиве есть файл с небезопасным путём, поэтому Dovik его не установил. Скачайте архив ещё раз.',
  'error.provider.runtimeSpecialFile':
    'В установленной среде выполнения есть ссылка или специальный файл. Удалите среду и скачайте её ещё раз.',
  'error.provider.codexArchivePath': 'В архиве Codex есть лишний файл. Скачайте архив ещё раз.',
  'error.provider.codexVersionUnexpected': 'В архиве Codex не та версия. Скачайте архив ещё раз.',
  'error.provider.claudeArchivePath': 'В архиве Claude есть лишний файл. Скачайте архив ещё раз.',
  'error.provider.claudePackageMismatch': 'В архиве Claude не тот пакет. Скачайте архив ещё раз.',
  'error.provider.claudeChecksum': 'Архив Claude повреждён. Скачайте его ещё раз.',
  'error.provider.claudeLicenseChecksum':
    'Файл лицензии в архиве Claude повреждён. Скачайте архив ещё раз.',
  'error.provider.opencodeArchivePath':
    'В архиве OpenCode есть лишний файл. Скачайте архив ещё раз.',
  'error.provider.opencodePackageMismatch':
    'В архиве OpenCode не тот пакет. Скачайте архив ещё раз.',
  'error.provider.opencodeChecksum': 'Архив OpenCode повреждён. Скачайте его ещё раз.',
  'error.provider.opencodeLicenseChecksum':
    'Файл лицензии в архиве OpenCode повреждён. Скачайте архив ещё раз.',
  'error.provider.grokChecksum': 'Архив Grok повреждён. Скачайте его ещё раз.',
  'error.provider.grokLicenseChecksum':
    'Файл лицензии в архиве Grok повреждён. Скачайте архив ещё раз.',
  'error.provider.grokNoticesChecksum':
    'Файл с уведомлениями в архиве Grok повреждён. Скачайте архив ещё раз.',
  'error.provider.bunArchivePath': 'В архиве Bun есть лишний файл. Скачайте архив ещё раз.',
  'error.provider.bunPackageMismatch': 'В архиве Bun не тот пакет. Скачайте архив ещё раз.',
  'error.provider.bunChecksum': 'Архив Bun повреждён. Скачайте его ещё раз.',
  'error.provider.bunLicenseChecksum':
    'Файл лицензии в архиве Bun повреждён. Скачайте архив ещё раз.',
  'error.provider.bunxDamaged':
    'Программа запуска пакетов Bun отсутствует или повреждена. Скачайте Bun ещё раз.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik не смог проверить новые версии провайдеров. Проверьте подключение к интернету и повторите попытку.',
  'error.provider.runtimesUnsupported':
    'В этой системе Dovik не может скачивать среды выполнения провайдеров.',
  'error.provider.closing': 'Dovik закрывается. Откройте его снова, чтобы продолжить.',
  'error.provider.removeWhileOn':
    'Сначала выключите этого провайдера, а потом удалите скачанные файлы.',
  'error.provider.removeWhileDownloading': 'Дождитесь конца скачивания, а потом удалите файлы.',
  'error.provider.removeIncomplete':
    'Файлы этого CLI заняты другой программой. Закройте её и повторите попытку.',
  'error.provider.removeDownloadsFailed':
    'Не удалось удалить скачанные CLI: {providers}. Закройте программы, которые их используют, и повторите попытку.',
  'error.provider.cliOverride':
    'Путь к этому CLI задан вручную. Уберите его, а потом обновите CLI в Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'Обновление среды выполнения не завершилось. Повторите попытку.',
  'error.provider.downloadHttp':
    'Не удалось скачать среду выполнения (HTTP {status}). Повторите попытку позже.',
  'error.provider.downloadNoData': 'Скачанный файл среды выполнения пуст. Повторите попытку.',
  'error.provider.downloadSize':
    'Размер скачанной среды выполнения отличается от ожидаемого. Скачайте её ещё раз.',
  'error.provider.downloadIntegrity':
    'Скачанная среда выполнения не прошла проверку безопасности. Скачайте её ещё раз.',
  'error.provider.runtimeReplacing':
    'Эту среду выполнения устанавливает другая копия Dovik. Дождитесь окончания и повторите попытку.',
  'error.provider.runtimeFilesInUse':
    'Файлы этой среды выполнения заняты другой программой. Закройте её и установите среду ещё раз.',
  'error.provider.metadataHttp':
    'Не удалось загрузить сведения о среде выполнения (HTTP {status}). Повторите попытку позже.',
  'error.provider.metadataIntegrity':
    'Сведения о среде выполнения не прошли проверку безопасности. Повторите попытку.',
  'error.provider.diskSpace':
    'На диске не хватает места для этого провайдера. Освободите место и повторите попытку.',
  'error.provider.unexpectedVersion':
    'Среда выполнения сообщает не ту версию. Скачайте её ещё раз.',
  'error.provider.metadataNoData': 'Сведения о среде выполнения пришли пустыми. Повторите попытку.',
  'error.provider.metadataTooLarge':
    'Сведения о среде выполнения слишком большие. Повторите попытку позже.',
  'error.provider.requestFailed': 'Dovik не смог загрузить {url}. {reason}',
  'error.provider.installRecordMismatch':
    'Среда выполнения не совпадает с записью о её установке. Скачайте среду ещё раз.',
  'error.provider.runtimeChecksum':
    'Файлы среды выполнения этого провайдера повреждены. Скачайте среду ещё раз.',
  'error.provider.codexReleaseShape':
    'Dovik не может прочитать список версий Codex. Обновите Dovik и повторите попытку.',
  'error.provider.codexReleaseNoDownload':
    'Для этого компьютера в выпуске Codex нет файла, который Dovik мог бы проверить.',
  'error.provider.claudeReleaseShape':
    'Dovik не может прочитать список версий Claude. Обновите Dovik и повторите попытку.',
  'error.provider.grokReleaseVersion':
    'Dovik не может прочитать версию выпуска Grok. Обновите Dovik и повторите попытку.',
  'error.provider.blockedListShape':
    'Dovik не может прочитать список заблокированных версий. Обновите Dovik и повторите попытку.',
  'error.provider.releaseNoDownload': 'В выпуске {name} нет файла, который Dovik мог бы проверить.',
  'error.provider.releaseSizeUnknown':
    'В сведениях о выпуске не указан размер файла. Повторите попытку позже.',
  'error.provider.releaseMetadataNotObject':
    'Не удалось прочитать сведения о выпуске. Повторите попытку позже.',
  'error.provider.releaseCheckHttp':
    'Dovik не смог проверить, есть ли новый выпуск (HTTP {status}). Повторите попытку позже.',
  'error.provider.releaseMetadataTooLarge':
    'Сведения о выпуске слишком большие. Повторите попытку позже.',
  'error.provider.idInvalid':
    'В ID провайдера могут быть только строчные латинские буквы, цифры, `-` и `_`.',
  'error.provider.baseUrlInvalid':
    'Базовый URL не похож на веб-адрес. Проверьте его и сохраните снова.',
  'error.provider.baseUrlProtocol': 'Базовый URL должен начинаться с http:// или https://.',
  'error.provider.baseUrlCredentials':
    'В базовом URL не должно быть имени пользователя и пароля. Передайте их в заголовке.',
  'error.provider.modelsRequired': 'Добавьте хотя бы одну модель.',
  'error.provider.modelsTooMany': 'Слишком много моделей. Уберите часть из них и сохраните снова.',
  'error.provider.modelIdCharacter':
    'В ID модели есть недопустимый символ. Проверьте ID и сохраните снова.',
  'error.provider.modelIdDuplicate': 'У двух моделей одинаковый ID. Измените один из них.',
  'error.provider.contextWindowInvalid':
    'Контекстное окно модели должно быть целым числом токенов от {min} до {max}.',
  'error.provider.headersTooMany':
    'Слишком много заголовков. Уберите часть из них и сохраните снова.',
  'error.provider.headerNameCharacter':
    'В имени заголовка есть символ, недопустимый в HTTP. Проверьте имена и сохраните снова.',
  'error.provider.headerNameTooLong':
    'Имя заголовка слишком длинное. Сократите его и сохраните снова.',
  'error.provider.headerNameDuplicate': 'У двух заголовков одинаковое имя. Измените одно из них.',
  'error.provider.headerValueInvalid':
    'Значение заголовка не задано или слишком длинное. Проверьте значения и сохраните снова.',
  'error.provider.headerValueMissing': 'Введите значение заголовка {name}.',
  'error.provider.apiKeyTooLong':
    'API-ключ слишком длинный. Проверьте, что скопирован только ключ.',
  'error.provider.localOnly': 'Менять провайдеров можно только на компьютере, где работают агенты.',
  'error.provider.keyRequired': 'Введите ключ этого провайдера.',
  'error.provider.keyTooLong':
    'Ключ провайдера слишком длинный. Проверьте, что скопирован только ключ.',
  'error.provider.keyInvalidCharacters':
    'В ключе провайдера есть пробел или другой символ, которого в ключах не бывает. Скопируйте ключ ещё раз.',
  'error.provider.noModel':
    'У выбранного провайдера сейчас нет доступных моделей. Выберите другого.',
  'error.provider.noModelNamed':
    'У провайдера «{provider}» сейчас нет доступных моделей. Выберите другого.',
  'error.provider.acpNoModels':
    'Этот CLI не показал ни одной модели, и Dovik не из чего выбрать. Проверьте CLI и обновите список провайдеров.',
  'error.provider.endpointRemoveBusy':
    'Этот провайдер сейчас занят. Дождитесь, пока агент ответит на все сообщения в очереди, и уберите провайдера.',
  'error.provider.codexOutdated':
    'Codex CLI {version} устарел. Обновите его до версии 0.156.0 или новее.',
  'error.provider.codexNotStarted': 'Codex CLI установлен, но не запускается.',
  'error.provider.codexNotStartedHint':
    'Codex CLI установлен, но не запускается. Чтобы узнать причину, выполните `codex --version` в новом окне терминала.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT скачан, но не запускается. Скачайте его в Dovik ещё раз.',
  'error.provider.codexMissing': 'ChatGPT ещё не скачан. Скачайте его в Dovik, чтобы продолжить.',
  'error.provider.claudeOutdated':
    'Claude Code {version} устарел. Обновите его до версии 2.1.232 или новее.',
  'error.provider.claudeNotStarted': 'Claude CLI установлен, но не запускается.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI установлен, но не запускается. Чтобы узнать причину, выполните `claude --version` в новом окне терминала.',
  'error.provider.claudeManagedNotStarted':
    'Claude скачан, но не запускается. Скачайте его в Dovik ещё раз.',
  'error.provider.claudeMissing': 'Claude ещё не скачан. Скачайте его в Dovik, чтобы продолжить.',
  'error.provider.grokOutdated':
    'Grok CLI {version} устарел. Обновите его до версии 1.0.5 или новее.',
  'error.provider.grokNotStarted': 'Grok CLI установлен, но не запускается.',
  'error.provider.grokNotStartedHint':
    'Grok CLI установлен, но не запускается. Чтобы узнать причину, выполните `grok --version` в новом окне терминала.',
  'error.provider.grokMissing': 'Grok ещё не скачан. Скачайте его в Dovik, чтобы продолжить.',
  'error.provider.opencodeNotStarted':
    'OpenCode не запускается. Чтобы узнать причину, выполните `opencode --version` в терминале.',
  'error.provider.opencodeMissing':
    'OpenCode ещё не скачан. Скачайте его в Dovik, чтобы продолжить.',
  'error.provider.codexVersionUnreadable':
    'Не удалось узнать версию Codex CLI. Обновите Codex CLI и повторите попытку.',
  'error.provider.claudeVersionUnreadable':
    'Не удалось узнать версию Claude CLI. Обновите Claude CLI и повторите попытку.',
  'error.provider.grokVersionUnreadable':
    'Не удалось узнать версию Grok CLI. Обновите Grok CLI и повторите попытку.',
  'error.provider.opencodeVersionUnreadable':
    'Не удалось узнать версию OpenCode. Обновите OpenCode и повторите попытку.',
  'error.provider.bunVersionUnreadable': 'Не удалось узнать версию Bun. Скачайте Bun ещё раз.',
  'error.provider.connectBeforeProfile':
    'Сначала подключите выбранного провайдера, а потом создайте профиль.',
  'error.provider.cliNotReady':
    'CLI провайдера «{provider}» не готов, или в нём не выполнен вход. Подключите его в настройках провайдера.',
  'error.provider.cliTimedOut':
    'Провайдер «{provider}» не ответил вовремя. Возможно, компьютер занят. Dovik сам повторит попытку.',
  'error.provider.cliTimedOutRefresh':
    'Провайдер «{provider}» не ответил вовремя. Возможно, компьютер занят. Обновите список провайдеров, чтобы повторить попытку.',
  'error.provider.acpStartTimedOut':
    'Провайдер «{provider}» не запустился за {seconds} с. Возможно, компьютер занят. Повторите попытку позже.',
  'error.provider.acpModelsTimedOut':
    'Провайдер «{provider}» не прислал список моделей за {seconds} с. Возможно, компьютер занят. Повторите попытку позже.',
  'error.provider.startStopped':
    'Провайдер «{provider}» не запустился несколько раз подряд, и Dovik прекратил попытки. Обновите список провайдеров, чтобы попробовать снова.',
  'error.provider.tempDiskSpace':
    'Чтобы запустить провайдера «{provider}», на диске компьютера нужен хотя бы 1 ГБ свободного места. Освободите место и обновите список провайдеров.',
  'error.provider.noCodeSignIn':
    'В аккаунт провайдера «{provider}» нельзя войти по коду. Выберите другой способ входа.',
  'error.provider.codeLoginNoLink': 'Провайдер не дал ссылку для входа. Повторите попытку.',
  'error.provider.hostSignInEnded':
    'Вход в аккаунт провайдера «{provider}» не завершился. Повторите попытку.',
  'error.provider.codeLoginNotWaiting': 'Этот код сейчас не нужен. Начните вход заново.',
  'error.provider.codeLoginBadCode': 'Вставьте код со страницы входа.',
  'error.provider.codeLoginRefused': 'Провайдер не принял код. Начните вход заново.',
  'error.provider.codeLoginUnsupported':
    'Этот сервер не поддерживает вход по вставленному коду. Войдите в браузере на компьютере самого сервера.',
  'error.provider.cliBusyRetry':
    'CLI провайдера «{provider}» сейчас готовит ответ. Дождитесь окончания и повторите попытку.',
  'error.provider.cliSigningIn':
    'В CLI провайдера «{provider}» сейчас идёт вход. Завершите или отмените его, а потом обновите список.',
  'error.provider.cliBusyUpdate':
    'CLI провайдера «{provider}» сейчас готовит ответ. Дождитесь окончания, а потом обновите CLI.',
  'error.provider.cliSelectFailed':
    'Dovik не смог переключиться на CLI, который он установил. Скачайте CLI ещё раз.',
  'error.provider.noAuthenticatedAccount':
    'После входа провайдер «{provider}» не вернул аккаунт. Войдите снова.',
  'error.provider.signInExpired':
    'Срок действия входа в аккаунт провайдера «{provider}» истёк. Войдите снова, чтобы продолжить.',
  'error.provider.cliActivateFailed':
    'Dovik не смог включить CLI, который он установил. Скачайте CLI ещё раз.',
  'error.provider.cliBusyReconnect':
    'CLI провайдера «{provider}» сейчас готовит ответ. Дождитесь окончания, а потом подключитесь снова.',
  'error.provider.cliBusySignOut':
    'CLI провайдера «{provider}» сейчас готовит ответ. Дождитесь окончания, а потом отключите провайдера.',
  'error.provider.opencodeCredentialsRejected':
    'Провайдер модели не принял API-ключ. Исправьте ключ OpenCode в настройках или задайте ключ провайдера командой `opencode auth login`. Затем повторите попытку или выберите другую модель.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'В OpenCode не выполнен вход в аккаунт провайдера «{provider}». Выберите модель с пометкой «Free», вставьте ключ OpenCode Go в настройках OpenCode или выполните `opencode auth login` в терминале. Затем повторите попытку.',
  'error.provider.opencodeAuthRequiredUnknown':
    'В OpenCode не выполнен вход в аккаунт провайдера этой модели. Выберите модель с пометкой «Free», вставьте ключ OpenCode Go в настройках OpenCode или выполните `opencode auth login` в терминале. Затем повторите попытку.',
  'error.provider.customEndpointKeyRefused':
    'Провайдер «{provider}» не принял API-ключ или заголовки. Введите их заново в разделе «Настройки сервера → Провайдеры» и повторите попытку.',
  'error.provider.customEndpointKeyMissing':
    'Провайдеру «{provider}» нужен API-ключ. Добавьте его в разделе «Настройки сервера → Провайдеры» и повторите попытку.',
  'error.provider.opencodeKeyExpired':
    'Срок действия API-ключа OpenCode истёк. Создайте новый ключ в OpenCode Console, вставьте его в настройках OpenCode и повторите попытку.',
  'error.provider.opencodeServiceFailure':
    'OpenCode не смог закончить ответ: на его компьютере отказала служба. Повторите попытку. Если это случится снова, заново подключите OpenCode в настройках.',
  'error.provider.opencodeRateLimited':
    'Провайдер модели получает слишком много запросов. Подождите несколько минут или выберите другую модель, а потом повторите попытку.\n{detail}',
  'error.provider.opencodeBilling':
    'Провайдер модели отклонил запрос из-за проблем с оплатой. Ждать бесполезно: пополните баланс или добавьте способ оплаты в аккаунте провайдера либо выберите другую модель.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'Провайдер модели OpenCode не смог принять файл. Чтобы продолжить, выберите другую модель. Прежде чем снова создавать сценарии, проверьте, какие уже сохранены.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Эта модель не может прочитать файл или изображение из этого чата. Выберите модель, которая читает файлы, и отправьте сообщение снова.',
};
