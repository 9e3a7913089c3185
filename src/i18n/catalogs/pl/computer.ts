/*
 * Supplies a short set of Polish messages about a computer or server that is offline, adding and
 * opening servers, and the access section of the settings, as a constant keyed object.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The offline texts are not interchangeable: offlineCached accompanies a last known reading, while
 * offline says a connection is needed to see anything. Only openSettings takes a value, {name},
 * placed after a colon so the name needs no Polish case ending.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': 'Ten komputer jest offline. To ostatni odczyt.',
  'mobile.computerTools.offline': 'Ten komputer jest offline. Połącz się z nim, aby to zobaczyć.',
  'mobile.computerTools.scan.enterLink': 'Wpisz link',
  'mobile.computerTools.servers.addTitle': 'Dodaj serwer',
  'mobile.computerTools.servers.openSettings': 'Ustawienia: {name}',
  'mobile.computerTools.servers.selectHint': 'Otwiera ten serwer w Dovik',
  'mobile.computer.settings.accessSection': 'Dostęp',
  'mobile.computer.settings.offline':
    'Brak połączenia z tym serwerem. To, co widzisz, może być nieaktualne.',
  'mobile.computer.people.offline':
    'Brak połączenia z tym serwerem. Połącz się z nim, aby zobaczyć i zmieniać jego uczestników.',
};
