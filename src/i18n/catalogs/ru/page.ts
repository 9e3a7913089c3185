/*
 * Holds the Russian messages for a page, or a part of one, that can't be shown or changed.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The text for refused names two possible causes, the user's role and an outdated Dovik on the
 * server, so it must not be narrowed to one of them. The text for failed is about the whole page
 * and offers another try, while partFailed covers a single piece and offers none.
 */
export const messages: Catalog = {
  'mobile.page.away': 'Этот сервер не подключён. Подключитесь к нему, чтобы это увидеть.',
  'mobile.page.refused':
    'Ваша роль на этом сервере этого не позволяет, или Dovik на нём нужно обновить.',
  'mobile.page.adminsOnly': 'Менять это могут только владельцы и администраторы сервера.',
  'mobile.page.failed': 'Не удалось загрузить эту страницу. Повторите попытку.',
  'mobile.page.partFailed': 'Это не удаётся показать.',
  'mobile.page.gone': 'Этого больше нет.',
};
