/*
 * Holds the Spanish texts for opening a link on the phone: an invitation, a shared agent, pairing
 * with a computer, an app from the web, and a link that no longer works. It is plain data with no
 * logic. The catalog index passes it on under the name link, so the export has to stay called
 * messages.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Pairing signs the phone in to the account of the computer that made the link, so the advice to
 * go on only if it is your own must survive rewording. {origin} has to stay too: it shows which
 * account service the reader is asked to trust.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'No se pudo conectar. Obtén un código o un enlace nuevo en Dovik, en tu PC o Mac.',
  'mobile.link.invite.signInTitle': 'Tienes una invitación',
  'mobile.link.invite.signInDescription':
    'Inicia sesión para ver la invitación y unirte al servidor.',
  'mobile.link.invite.cancel': 'Ahora no',
  'mobile.link.template.signInTitle': 'Un agente para ti',
  'mobile.link.template.signInDescription':
    'Inicia sesión para ver el agente compartido y añadirlo.',
  'mobile.link.template.error.unsupported':
    'Actualiza Dovik en este servidor para añadirle agentes compartidos.',
  'mobile.link.pairing.title': 'Conecta tu PC o Mac',
  'mobile.link.pairing.description':
    'Con este enlace, tu teléfono inicia sesión con la cuenta del PC o Mac que lo creó. Sigue solo si es el tuyo.',
  'mobile.link.pairing.alreadySignedIn':
    'En este teléfono ya hay una sesión iniciada. Para usar este enlace, cierra sesión y ábrelo de nuevo.',
  'mobile.link.pairing.accountService':
    'Este enlace usa otro servicio de cuentas: {origin}. Sigue solo si confías en ese servicio.',
  'mobile.link.pairing.connect': 'Conectar',
  'mobile.link.plugin.title': 'Una aplicación para tus agentes',
  'mobile.link.plugin.description': 'Puedes leer más sobre ella en la web, en tu navegador.',
  'mobile.link.plugin.view': 'Ver en el navegador',
  'mobile.link.plugin.openFailed': 'No se pudo abrir tu navegador. Inténtalo de nuevo.',
  'mobile.link.unavailable.title': 'Este enlace no funciona',
  'mobile.link.unavailable.description':
    'Puede que esté incompleto o ya no valga. Pide uno nuevo y abre ese.',
};
