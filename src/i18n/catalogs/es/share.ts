/*
 * Supplies the Spanish wording for sharing content from a phone to an agent, as one flat map from
 * dotted keys to text. It covers signing in, reading the shared content, picking a server and an
 * agent, and the outcome of sending. Names in braces such as {server}, {name}, {limit}, {end} and
 * {query} are slots for runtime values, so they must keep their exact spelling while the words
 * around them may change. The import is type-only and is erased on compilation, so the module
 * exports plain data.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Two flows share this map and promise different things. The general footer says the chat opens
 * with the content in the message field and nothing goes out until the user sends it, while the
 * extension footer says it goes to the agent at once; swapping them would mislead the user. The
 * extension also separates failed, which invites a retry, from unconfirmed, which asks the user to
 * look at the chat first because a blind retry could deliver the content twice. With name set to
 * Luna, the action text reads "Compartir con Luna".
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Inicia sesión para compartir',
  'mobile.share.signInDescription':
    'Inicia sesión para elegir el agente que recibe lo que compartiste.',
  'mobile.share.reading': 'Leyendo lo que compartiste…',
  'mobile.share.readFailed': 'Dovik no puede leer lo que compartiste. Compártelo de nuevo.',
  'mobile.share.nothingToSend': 'Aquí no hay nada que compartir.',
  'mobile.share.content': 'Para compartir',
  'mobile.share.message': 'Mensaje',
  'mobile.share.messagePlaceholder': 'Añade un mensaje',
  'mobile.share.messageHint': 'El agente lo recibe junto con lo que compartes.',
  'mobile.share.footer':
    'El chat se abre con esto en el campo de mensaje. No se envía nada hasta que tú lo envíes.',
  'mobile.share.replaced': 'Compartiste algo nuevo, que ocupa el lugar de lo que había aquí.',
  'mobile.share.tooLarge': 'Demasiado grande. El límite es de {limit}.',
  'mobile.share.unreadable': 'Este archivo no se puede leer.',
  'mobile.share.unsupported': 'Este tipo de archivo no se puede enviar.',
  'mobile.share.serverLabel': 'Servidor',
  'mobile.share.serverRow': 'Servidor: {name}',
  'mobile.share.switchServer': 'Elige un servidor',
  'mobile.share.noServers': 'Aún no hay servidor',
  'mobile.share.noServersBody': 'Añade primero un servidor y comparte de nuevo.',
  'mobile.share.waiting':
    '{server} no está en línea. Lo que envíes llegará cuando vuelva a conectarse.',
  'mobile.share.spendCapReached':
    '{server} ha llegado a su límite de gasto, así que sus agentes no responden ahora.',
  'mobile.share.quietHours':
    '{server} tiene horas de silencio (hasta {end}). Sus agentes pueden responder más tarde.',
  'mobile.share.lastUsed': 'Último usado',
  'mobile.share.recent': 'Recientes',
  'mobile.share.allAgents': 'Todos los agentes',
  'mobile.share.search': 'Buscar agentes',
  'mobile.share.noMatches': 'Ningún agente coincide con “{query}”',
  'mobile.share.noOtherAgents': 'No hay otros agentes',
  'mobile.share.noAgents': 'No hay agentes',
  'mobile.share.shortcutAgentGone': 'Ese agente ya no está aquí. Elige otro.',
  'mobile.share.chooseAgent': 'Elige un agente',
  'mobile.share.action': 'Compartir con {name}',
  'mobile.share.extension.openApp': 'Abre Dovik para terminar de compartir.',
  'mobile.share.extension.send': 'Enviar',
  'mobile.share.extension.sending': 'Enviando a {name}…',
  'mobile.share.extension.sent': 'Enviado a {name}',
  'mobile.share.extension.failed': 'No se pudo enviar. Inténtalo de nuevo.',
  'mobile.share.extension.unconfirmed':
    'No está claro si esto llegó. Mira el chat antes de enviarlo de nuevo.',
  'mobile.share.extension.footer': 'Esto se envía al agente enseguida.',
};
