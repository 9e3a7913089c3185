/*
 * Holds the German texts for the list of servers, for a server's settings and members, and for
 * what these screens say while the computer or server is offline. It is a plain map from key to
 * text with no logic of its own.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The offline texts are not interchangeable. offlineCached and settings.offline stand beside data
 * that is still shown and may be old, while offline and people.offline say that one must connect
 * before there is something to see.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached':
    'Dieser Computer ist offline. Das ist der letzte bekannte Stand.',
  'mobile.computerTools.offline':
    'Dieser Computer ist offline. Verbinde dich mit ihm, um das zu sehen.',
  'mobile.computerTools.scan.enterLink': 'Lieber Link eingeben',
  'mobile.computerTools.servers.addTitle': 'Server hinzufügen',
  'mobile.computerTools.servers.openSettings': 'Einstellungen von {name}',
  'mobile.computerTools.servers.selectHint': 'Öffnet diesen Server in Dovik',
  'mobile.computer.settings.accessSection': 'Zugriff',
  'mobile.computer.settings.offline':
    'Dieser Server ist nicht verbunden. Was du siehst, ist vielleicht nicht mehr aktuell.',
  'mobile.computer.people.offline':
    'Dieser Server ist nicht verbunden. Verbinde dich mit ihm, um seine Mitglieder zu sehen und zu ändern.',
};
