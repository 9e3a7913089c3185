/*
 * Polish error texts for chatbots: lookup, the number allowed per account, the daily limit, the
 * icon and an unavailable service.
 */
import type { Catalog } from '../catalog';

/**
 * The two limits call for different actions: tooMany is solved by deleting a chatbot, while limit
 * passes by itself at 00:00 UTC. The icon rules (PNG, at most 200 KB, in the working folder) are
 * written out in the text, so changing the accepted size or format means editing this sentence
 * too.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Ten chatbot nie istnieje albo należy do innego konta Dovik.',
  'error.chatbot.tooMany':
    'To konto ma już największą dozwoloną liczbę chatbotów. Najpierw usuń któregoś z nich.',
  'error.chatbot.limit': 'Dzisiejszy limit chatbotów się wyczerpał. Odnowi się o 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'Ikona chatbota musi być plikiem PNG o rozmiarze do 200 KB, zapisanym w Twoim folderze roboczym.',
  'error.chatbot.unavailable': 'Usługa chatbotów jest teraz niedostępna. Spróbuj ponownie później.',
};
