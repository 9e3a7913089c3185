/*
 * The style of the Russian texts.
 *
 * Address: "вы", lower case ("ваш агент"); no "Вы", no "пожалуйста". Always "ё".
 * "You can" mostly becomes an imperative or an impersonal "можно".
 * Buttons and menu rows: infinitive ("Сохранить", "Добавить агента"), beside a title a single word ("Создать").
 * Titles and labels: nouns, sentence case, no full stop; what follows " · " begins with a capital, too.
 * Progress: a noun and "…" ("Сохранение…").
 * Asking: "Удалить эту запись?" Then "Это действие нельзя отменить." Then "Удалить".
 * Failing: "Не удалось сохранить имя. Повторите попытку." The button is "Повторить".
 * Away: "Подключитесь к этому серверу, чтобы …" Too old: "Обновите Dovik на этом сервере, чтобы …"
 * Nothing there: "Сценариев пока нет". Gone: "Этого сценария больше нет."
 * Names never decline: a noun before them ("агент {name}", "провайдер «{provider}»"), a colon, or «{name}»;
 * in the narrow field of a chat "@{name}".
 * No past tense or adjective may hang on a name or on "you" (gender): "{name}: готово", "Вход выполнен".
 * Numbers without forms: "{n} мин", "{n} с", "попыток: {n}". The form "other" is for fractions (1,5 часа).
 * Marks: «…», inside them „…“; a dash with spaces " — "; ranges "{a} – {b}"; "1 ГБ".
 * Dovik is masculine and does not decline. MCP-сервер, API-ключ, вебхук, токен, CLI.
 * What a user says to an agent (ideas to send) is "ты": "Спланируй мою неделю".
 *
 * One word for each thing:
 * - server сервер; computer компьютер; cloud server облачный сервер; device устройство.
 * - agent агент; lead agent ведущий агент; chat чат; thread ветка; channel канал; section раздел.
 * - message сообщение; reply ответ; reaction реакция; file файл; picture изображение; photo фото.
 * - waiting message "сообщение в очереди"; turn: no word for it, "пока агент отвечает", "после ответа".
 * - task задача; step шаг; request запрос; question вопрос; approval разрешение (разрешить, запретить),
 *   in workflows одобрение (одобрить, отклонить); permission права, of the phone доступ.
 * - take over взять управление; hand back вернуть агенту; browser profile профиль браузера.
 * - routine сценарий; schedule расписание; trigger триггер; workflow процесс; run запуск.
 * - memory память, one of them запись (в памяти); instructions инструкции; skill навык.
 * - app приложение; connector интеграция; marketplace маркетплейс; template шаблон;
 *   shared agent агент по ссылке.
 * - provider провайдер ("endpoint" too); model модель; reasoning effort уровень рассуждений;
 *   backup model резервная модель; account аккаунт; runtime среда выполнения.
 * - access доступ; workspace рабочая папка; shared folder, table общая папка, таблица.
 * - owner владелец; admin администратор; member участник; role роль; invitation приглашение; pair привязать.
 * - vault сейф; login логин; storage хранилище; site сайт; usage использование; spend cap лимит расходов.
 * - plan тариф, in a chat план; quiet hours тихие часы; export экспорт; import импорт; transfer перенос.
 * - delete удалить; remove убрать (a person: исключить); clear очистить; discard не сохранять;
 *   archive в архив; restore вернуть из архива, after deleting восстановить.
 * - load загрузить; download скачать; upload отправить. "Needs you" is "ждёт вас".
 * - connected подключён; online в сети; offline не в сети; working работает; waiting ждёт; paused на паузе;
 *   failed ошибка; done готово; unread непрочитанное ("не прочитано: 3").
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
