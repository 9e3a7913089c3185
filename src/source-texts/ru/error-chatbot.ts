/*
 * Supplies the Russian text for chatbot errors: a bot that cannot be found, account and daily
 * limits, an invalid icon and an unavailable service.
 */
import type { Catalog } from '../catalog';

/**
 * The icon rules (PNG, up to 200 KB, from the working folder) and the reset at 00:00 UTC are
 * written into the text without placeholders, so a change to those limits needs an edit here too.
 * The notFound wording covers both a missing bot and one owned by another account, without telling
 * the caller which applies.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Такого чат-бота нет, или он принадлежит другому аккаунту Dovik.',
  'error.chatbot.tooMany': 'В этом аккаунте уже максимум чат-ботов. Сначала удалите один из них.',
  'error.chatbot.limit': 'Дневной лимит чат-ботов исчерпан. Он обновится в 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'Значок чат-бота должен быть файлом PNG размером до 200 КБ из вашей рабочей папки.',
  'error.chatbot.unavailable': 'Сервис чат-ботов сейчас недоступен. Повторите попытку позже.',
};
