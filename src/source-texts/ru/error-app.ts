/*
 * Supplies the Russian text for application-level errors: links with an unsupported protocol,
 * desktop notifications, secret storage, startup readiness and connection setup. The entries
 * contain no placeholders, so each can be shown exactly as written. Most pair the cause with what
 * the user can do next.
 */
import type { Catalog } from '../catalog';

/**
 * The secure storage error has a macOS wording, which tells the user to unlock the Mac, and a
 * general one that speaks of the computer; keep the two in step when the advice changes. The link
 * message names http and https outright, so it has to change together with the set of protocols
 * that may be opened.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol': 'В браузере открываются только веб-ссылки (http или https).',
  'error.app.notificationsUnsupported':
    'Эта система не умеет показывать уведомления на рабочем столе.',
  'error.app.notificationSettingsMissing': 'В этой системе нет страницы с настройками уведомлений.',
  'error.app.notReady': 'Dovik ещё не готов. Повторите попытку чуть позже.',
  'error.app.macSecureStorageUnavailable':
    'Защищённое хранилище macOS недоступно. Разблокируйте Mac и повторите попытку.',
  'error.app.secretStorageUnavailable':
    'Система сейчас не может хранить секреты. Разблокируйте компьютер и повторите попытку.',
  'error.app.remoteIdentityUnavailable':
    'Сервер пока не готов подтвердить свою подлинность. Повторите попытку чуть позже.',
  'error.app.iceServersMissing':
    'Divuva Reduda ещё не передала адреса серверов для подключения. Повторите попытку чуть позже.',
  'error.app.finishLocalTest': 'Сначала завершите локальный тест, а потом переключайте экран.',
};
