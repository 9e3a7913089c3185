/*
 * Supplies the Russian wording for the mobile workspace: failure alerts, single-sentence errors, a
 * section heading and connection states. It is one constant object that maps a dotted key to
 * finished text, so a lookup by key is the only way its content is used and nothing runs beyond
 * building the object. No entry here has a placeholder or plural forms, so each text can be shown
 * as it stands. The import is type-only and disappears at compile time.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Alert texts work in pairs, a title saying what failed and a body saying what to do;
 * updateRequiredUnread is the body that goes with updateRequiredTitle, despite lacking the Body
 * ending. Keep the stated cause when rewording: the unread failure blames the server, while hidden
 * or pinned items and server order blame storage on the phone. The statuses offline, notConnected
 * and error have three different texts, so merging them would hide which state the user is in.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Не удалось пометить всё прочитанным',
  'mobile.workspace.alert.markAllReadBody': 'Некоторые чаты ещё не прочитаны. Повторите попытку.',
  'mobile.workspace.alert.markUnreadTitle': 'Не удалось пометить непрочитанным',
  'mobile.workspace.alert.markUnreadBody': 'Сервер не смог это сделать. Повторите попытку.',
  'mobile.workspace.alert.preferencesTitle': 'Не удалось сохранить ваш выбор',
  'mobile.workspace.alert.preferencesBody':
    'Всё, что вы скрываете и закрепляете, хранится на этом телефоне, но он не смог это сохранить. Повторите попытку.',
  'mobile.workspace.alert.serverOrderTitle': 'Не удалось сохранить порядок',
  'mobile.workspace.alert.serverOrderBody':
    'Телефон не смог сохранить новый порядок серверов. Повторите попытку.',
  'mobile.workspace.alert.updateRequiredTitle': 'Сначала обновите сервер',
  'mobile.workspace.alert.updateRequiredUnread':
    'Обновите Dovik на этом сервере, чтобы помечать чаты непрочитанными.',
  'mobile.workspace.error.transportNotReady': 'Сервер ещё не выбран. Повторите попытку чуть позже.',
  'mobile.workspace.error.directoryUnavailable':
    'Не удалось загрузить ваши серверы. Повторите попытку.',
  'mobile.workspace.error.sectionsLoadFailed': 'Не удалось загрузить разделы.',
  'mobile.workspace.error.sectionsUnsupported':
    'Обновите Dovik на этом сервере, чтобы пользоваться разделами.',
  'mobile.workspace.error.filesUnsupported':
    'Обновите Dovik на этом сервере, чтобы видеть сохранённые файлы.',
  'mobile.workspace.error.agentUnavailable': 'Этот агент недоступен.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Этого агента больше нет на сервере.',
  'mobile.workspace.error.agentNotOnHost': 'Этого агента нет на выбранном сервере.',
  'mobile.workspace.error.approvalInactive': 'На этот запрос уже ответили, или он закрыт.',
  'mobile.workspace.error.approvalOffline':
    'Подключитесь к серверу, чтобы ответить на этот запрос.',
  'mobile.workspace.error.formUnavailable': 'На эти вопросы больше нельзя ответить.',
  'mobile.workspace.error.queueEditRejected':
    'Сейчас это сообщение нельзя изменить. Агент уже взялся за него, или его правит кто-то другой.',
  'mobile.workspace.error.leaveOwnServer': 'Это ваш сервер, поэтому покинуть его нельзя.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Убрать этот сервер может только его владелец.',
  'mobile.workspace.section.agents': 'Агенты',
  'mobile.workspace.status.online': 'В сети',
  'mobile.workspace.status.offline': 'Не в сети',
  'mobile.workspace.status.notConnected': 'Не подключён',
  'mobile.workspace.status.error': 'Нет связи',
};
