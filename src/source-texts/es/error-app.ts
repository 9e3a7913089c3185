/*
 * Supplies the Spanish wording for app-level failures: blocked links, missing desktop
 * notifications, secret storage that can't be used, and services that aren't ready yet. The object
 * holds only fixed strings under `error.app.` keys.
 */
import type { Catalog } from '../catalog';

/**
 * The keys are what other code can look up, so rewording a value is harmless while renaming a key
 * breaks its lookup. No text here has a placeholder, so each can be shown as it stands.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'En el navegador solo se pueden abrir enlaces web (http o https).',
  'error.app.notificationsUnsupported':
    'Este sistema no puede mostrar notificaciones de escritorio.',
  'error.app.notificationSettingsMissing':
    'Este sistema no tiene una página de ajustes para las notificaciones.',
  'error.app.notReady': 'Dovik aún no está listo. Inténtalo de nuevo en un momento.',
  'error.app.macSecureStorageUnavailable':
    'El almacenamiento seguro de macOS no está disponible. Desbloquea el Mac e inténtalo de nuevo.',
  'error.app.secretStorageUnavailable':
    'El sistema no puede guardar secretos en este momento. Desbloquea el equipo e inténtalo de nuevo.',
  'error.app.remoteIdentityUnavailable':
    'La identidad del servidor remoto no está disponible. Inténtalo de nuevo en un momento.',
  'error.app.iceServersMissing':
    'Divuva Reduda aún no ha enviado sus servidores de conexión. Inténtalo de nuevo en un momento.',
  'error.app.finishLocalTest': 'Termina primero la prueba local y luego cambia de pantalla.',
};
