/*
 * Supplies Russian texts for viewing and managing a connected computer or server, as a constant
 * table from message keys to strings.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * offlineCached is for when earlier data is still on display, and offline for when there is
 * nothing to show until the user connects. In openSettings the colon before {name} lets a server
 * name stand undeclined.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached':
    'Этот компьютер не в сети. Показаны последние полученные данные.',
  'mobile.computerTools.offline':
    'Этот компьютер не в сети. Подключитесь к нему, чтобы это увидеть.',
  'mobile.computerTools.scan.enterLink': 'Ввести ссылку',
  'mobile.computerTools.servers.addTitle': 'Добавить сервер',
  'mobile.computerTools.servers.openSettings': 'Настройки: {name}',
  'mobile.computerTools.servers.selectHint': 'Открывает этот сервер в Dovik',
  'mobile.computer.settings.accessSection': 'Доступ',
  'mobile.computer.settings.offline': 'Этот сервер не подключён. Данные могли устареть.',
  'mobile.computer.people.offline':
    'Этот сервер не подключён. Подключитесь к нему, чтобы видеть и менять участников.',
};
