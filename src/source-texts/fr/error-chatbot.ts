/*
 * French wording for chatbot errors: unknown or foreign chatbots, account and daily limits, a bad
 * icon and an unavailable service.
 */
import type { Catalog } from '../catalog';

/**
 * The not-found text deliberately covers two cases, a chatbot that does not exist and one owned by
 * another account, so the reader cannot tell which applies. The 200 Ko icon limit and the 00:00
 * UTC reset are written into the text, so they must be edited here if the rules change.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Ce chatbot n’existe pas ou appartient à un autre compte Dovik.',
  'error.chatbot.tooMany':
    'Ce compte a atteint son nombre maximal de chatbots. Supprimez-en un d’abord.',
  'error.chatbot.limit':
    'La limite de chatbots du jour est atteinte. Elle se réinitialise à 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'L’icône du chatbot doit être un fichier PNG de 200 Ko au maximum, placé dans votre espace de travail.',
  'error.chatbot.unavailable':
    'Le service de chatbots n’est pas disponible pour l’instant. Réessayez plus tard.',
};
