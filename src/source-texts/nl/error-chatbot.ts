/*
 * Holds the Dutch texts for chatbot failures, from missing bots to used-up limits.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB icon limit and the 00:00 UTC reset are written into the text, so they must be edited
 * here if those rules change.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Deze chatbot bestaat niet, of hoort bij een ander Dovik-account.',
  'error.chatbot.tooMany':
    'Dit account heeft het maximale aantal chatbots. Verwijder er eerst een.',
  'error.chatbot.limit':
    'De chatbotlimiet van vandaag is bereikt. Om 00:00 UTC begint een nieuwe dag.',
  'error.chatbot.iconInvalid':
    'Het pictogram van de chatbot moet een PNG-bestand van hooguit 200 KB in je werkmap zijn.',
  'error.chatbot.unavailable':
    'De chatbotdienst is nu niet beschikbaar. Probeer het later nog eens.',
};
