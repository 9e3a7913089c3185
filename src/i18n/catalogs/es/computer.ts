/*
 * Spanish wording for the screens about a computer or server, mostly what they say while it is
 * offline.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * `offlineCached` goes with data that is still shown, `offline` with a screen that has none. Only
 * `openSettings` takes a value: "Estudio" gives "Ajustes de Estudio".
 */
export const messages: Catalog = {
  'mobile.computerTools.offlineCached':
    'Este equipo está sin conexión. Estos son los últimos datos.',
  'mobile.computerTools.offline': 'Este equipo está sin conexión. Conéctate a él para ver esto.',
  'mobile.computerTools.scan.enterLink': 'Escribir el enlace',
  'mobile.computerTools.servers.addTitle': 'Añadir un servidor',
  'mobile.computerTools.servers.openSettings': 'Ajustes de {name}',
  'mobile.computerTools.servers.selectHint': 'Abre este servidor en Dovik',
  'mobile.computer.settings.accessSection': 'Acceso',
  'mobile.computer.settings.offline':
    'Este servidor no está conectado. Puede que lo que ves no esté al día.',
  'mobile.computer.people.offline':
    'Este servidor no está conectado. Conéctate a él para ver y cambiar sus miembros.',
};
