/*
 * Holds the Dutch texts for the phone's views of a computer or server, as a constant lookup object
 * from message key to string, split over the prefixes mobile.computerTools. and mobile.computer.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The offline texts are not interchangeable. Under computerTools, offlineCached tells the reader
 * that the last measurement is on display, while offline says a connection is needed to see
 * anything. The same split returns below: settings.offline warns that the visible data may be
 * outdated, and people.offline asks for a connection before members can be seen or changed. Only
 * servers.openSettings has a slot, {name}, which must stay untranslated; with Studio it reads
 * "Instellingen van Studio".
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': 'Deze computer is offline. Dit is de laatste meting.',
  'mobile.computerTools.offline': 'Deze computer is offline. Maak verbinding om dit te zien.',
  'mobile.computerTools.scan.enterLink': 'Liever een link invullen',
  'mobile.computerTools.servers.addTitle': 'Server toevoegen',
  'mobile.computerTools.servers.openSettings': 'Instellingen van {name}',
  'mobile.computerTools.servers.selectHint': 'Opent deze server in Dovik',
  'mobile.computer.settings.accessSection': 'Toegang',
  'mobile.computer.settings.offline':
    'Deze server is niet verbonden. Wat je ziet, is misschien verouderd.',
  'mobile.computer.people.offline':
    'Deze server is niet verbonden. Maak verbinding om de leden te zien en te wijzigen.',
};
