/*
 * German error texts for chatbots: one that is not found, limits, the icon and an unavailable
 * service.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB and the reset at 00:00 UTC are written into the texts, so they do not follow a limit
 * that changes elsewhere.
 */
export const messages: Catalog = {
  'error.chatbot.notFound':
    'Diesen Chatbot gibt es nicht, oder er gehört zu einem anderen Dovik-Konto.',
  'error.chatbot.tooMany': 'Mehr Chatbots kann dieses Konto nicht haben. Lösche zuerst einen.',
  'error.chatbot.limit':
    'Das heutige Limit für Chatbots ist erreicht. Um 00:00 Uhr UTC beginnt es neu.',
  'error.chatbot.iconInvalid':
    'Das Symbol des Chatbots muss eine PNG-Datei mit höchstens 200 KB aus deinem Arbeitsordner sein.',
  'error.chatbot.unavailable':
    'Der Chatbot-Dienst ist gerade nicht verfügbar. Versuche es später erneut.',
};
