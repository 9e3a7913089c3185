/*
 * Holds the Russian texts shown when a link or code opens the phone app: an invitation to a
 * server, an agent shared by link, the pairing with a computer, or an app for agents. The catalog
 * is flat data that index.ts re-exports as link, and each text is found by its full dotted key.
 * The invitation and the shared agent ask for a sign-in first, while pairing is itself a sign-in
 * and needs a phone that is signed out.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pairing texts carry the warnings that the user decides by, so their meaning must survive
 * rewording: the link signs the phone in to the account of the computer that created it, and
 * {origin} names the other account service before the user agrees to it. The text alreadySignedIn
 * gives its steps in order, first sign out and then open the link again. The plugin texts lead to
 * the browser, hence a separate message for a browser that doesn't open.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Не удалось подключиться. Получите новый код или ссылку в Dovik на компьютере.',
  'mobile.link.invite.signInTitle': 'Вас пригласили',
  'mobile.link.invite.signInDescription':
    'Войдите, чтобы увидеть приглашение и присоединиться к серверу.',
  'mobile.link.invite.cancel': 'Не сейчас',
  'mobile.link.template.signInTitle': 'Агент для вас',
  'mobile.link.template.signInDescription':
    'Войдите, чтобы увидеть агента по ссылке и добавить его.',
  'mobile.link.template.error.unsupported':
    'Обновите Dovik на этом сервере, чтобы добавлять на него агентов по ссылке.',
  'mobile.link.pairing.title': 'Подключение компьютера',
  'mobile.link.pairing.description':
    'По этой ссылке телефон войдёт в аккаунт компьютера, на котором её создали. Продолжайте, только если это ваш компьютер.',
  'mobile.link.pairing.alreadySignedIn':
    'На этом телефоне вход уже выполнен. Чтобы воспользоваться ссылкой, сначала выйдите, а потом откройте её снова.',
  'mobile.link.pairing.accountService':
    'Эта ссылка ведёт в другой сервис аккаунтов: {origin}. Продолжайте, только если доверяете ему.',
  'mobile.link.pairing.connect': 'Подключить',
  'mobile.link.plugin.title': 'Приложение для ваших агентов',
  'mobile.link.plugin.description': 'Прочитать о нём можно на сайте, в браузере.',
  'mobile.link.plugin.view': 'Открыть в браузере',
  'mobile.link.plugin.openFailed': 'Не удалось открыть браузер. Повторите попытку.',
  'mobile.link.unavailable.title': 'Эта ссылка не работает',
  'mobile.link.unavailable.description':
    'Возможно, она неполная или устарела. Попросите новую и откройте её.',
};
