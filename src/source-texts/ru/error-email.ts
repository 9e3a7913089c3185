/*
 * Supplies the Russian text for errors when sending email: daily limits, a send still in progress,
 * an unavailable service and a missing confirmation.
 */
import type { Catalog } from '../catalog';

/**
 * The notConfirmed text speaks of the user in the third person and tells its reader which call to
 * make next, so ask_ui, confirm, blockId and confirmBlockId are literal identifiers that must stay
 * untranslated. In dailyLimit the number follows a colon, "осталось: 0", so no word has to agree
 * with it.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Дневной лимит писем для этого аккаунта исчерпан (осталось: {remaining}). Он обновится в 00:00 UTC.',
  'error.email.limitAll': 'Общий дневной лимит писем Dovik исчерпан. Он обновится в 00:00 UTC.',
  'error.email.inProgress':
    'Отправка с этим ключом идемпотентности ещё идёт. Дождитесь её результата.',
  'error.email.unavailable': 'Почтовый сервис сейчас недоступен. Повторите попытку позже.',
  'error.email.notConfirmed':
    'Пользователь не подтвердил эту отправку. Покажите блок ask_ui вида confirm с данными письма и, когда пользователь его подтвердит, передайте blockId этого блока как confirmBlockId.',
};
