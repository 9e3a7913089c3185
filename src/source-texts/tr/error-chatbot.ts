/*
 * Holds the Turkish wording for errors about chatbots: missing ones, limits, the icon and an
 * unavailable service.
 */
import type { Catalog } from '../catalog';

/**
 * The icon size of 200 KB and the reset at 00:00 UTC are written into the texts and not filled in.
 * If such a limit changes, this wording has to be changed by hand, as in every other language.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Bu sohbet botu yok veya başka bir Dovik hesabına ait.',
  'error.chatbot.tooMany': 'Bu hesapta daha fazla sohbet botu olamaz. Önce birini silin.',
  'error.chatbot.limit': 'Bugünkü sohbet botu sınırına ulaşıldı. Sınır 00:00 UTC’de sıfırlanır.',
  'error.chatbot.iconInvalid':
    'Sohbet botunun simgesi, çalışma alanınızda bulunan en fazla 200 KB’lık bir PNG dosyası olmalı.',
  'error.chatbot.unavailable':
    'Sohbet botu hizmeti şu anda kullanılamıyor. Daha sonra tekrar deneyin.',
};
