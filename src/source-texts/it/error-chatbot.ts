/*
 * Explains in Italian why a chatbot could not be found, created or given an icon.
 */
import type { Catalog } from '../catalog';

/**
 * The PNG format, the 200 KB limit and the 00:00 UTC reset are fixed text, so keep them equal to
 * the limits enforced.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Questo chatbot non esiste o appartiene a un altro account Dovik.',
  'error.chatbot.tooMany':
    'Questo account ha già il numero massimo di chatbot. Prima eliminane uno.',
  'error.chatbot.limit': 'Hai raggiunto il limite di chatbot di oggi. Si azzera alle 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'L’icona del chatbot deve essere un file PNG di non più di 200 KB che si trova nella tua cartella di lavoro.',
  'error.chatbot.unavailable': 'Il servizio dei chatbot ora non è disponibile. Riprova più tardi.',
};
