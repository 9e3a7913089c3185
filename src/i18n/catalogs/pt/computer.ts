/*
 * Brazilian Portuguese texts for a computer or server that may be offline, along with a few labels
 * for adding, opening and configuring servers; the index re-exports them as `computer`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The offline texts are not interchangeable: `offlineCached` goes with old data still on screen,
 * `offline` with nothing to show until the user connects. {name} must keep its spelling, since it
 * is a slot to be filled.
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached': 'Este computador está offline. Estes são os últimos dados.',
  'mobile.computerTools.offline': 'Este computador está offline. Conecte-se a ele para ver isto.',
  'mobile.computerTools.scan.enterLink': 'Digitar o link',
  'mobile.computerTools.servers.addTitle': 'Adicionar servidor',
  'mobile.computerTools.servers.openSettings': 'Configurações de {name}',
  'mobile.computerTools.servers.selectHint': 'Abre este servidor no Dovik',
  'mobile.computer.settings.accessSection': 'Acesso',
  'mobile.computer.settings.offline':
    'Este servidor não está conectado. O que você vê pode estar desatualizado.',
  'mobile.computer.people.offline':
    'Este servidor não está conectado. Conecte-se a ele para ver e alterar os membros.',
};
