/*
 * Provides Italian text for viewing computers and servers, mostly what to say when one is offline,
 * plus labels for adding and opening servers.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * offlineCached fits when earlier data is still on screen, offline when there is nothing to show
 * until the computer connects.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached':
    'Questo computer è offline. Questi sono gli ultimi dati letti.',
  'mobile.computerTools.offline': 'Questo computer è offline. Connettiti per vederlo.',
  'mobile.computerTools.scan.enterLink': 'Inserisci il link',
  'mobile.computerTools.servers.addTitle': 'Aggiungi un server',
  'mobile.computerTools.servers.openSettings': 'Impostazioni di {name}',
  'mobile.computerTools.servers.selectHint': 'Apre questo server in Dovik',
  'mobile.computer.settings.accessSection': 'Accesso',
  'mobile.computer.settings.offline':
    'Questo server non è connesso. Quello che vedi potrebbe non essere aggiornato.',
  'mobile.computer.people.offline':
    'Questo server non è connesso. Connettiti per vedere e modificare i suoi membri.',
};
