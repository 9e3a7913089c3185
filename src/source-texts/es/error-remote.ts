/*
 * Maps `error.remote.` keys to Spanish texts for reaching a server from another device: accounts,
 * invitations, connection setup, sessions and file transfers. The wording keeps three parties
 * apart: the server itself, the account service and the connection service. That tells the user
 * which of them failed and whom to ask, so the terms shouldn't be interchanged. Most entries end
 * with an action, such as reconnecting, updating, changing network or asking the server's owner.
 */
import type { Catalog } from '../catalog';

/**
 * `{status}` and `{seconds}` are the only placeholders; with 30, `signalRateLimited` ends "El
 * siguiente empieza en 30 segundos." Identity errors deliberately avoid a plain retry:
 * `inviteKeyConflict` sends the user to the owner before joining, and `pairedIdentityChanged` asks
 * for the phone to be paired again. `taskHistoryRefreshFailed` first says that the task was
 * changed, because only loading its messages failed and repeating the change would be wrong.
 * `uploadCancelled` reports the user's own action rather than a fault, so it offers sending again
 * without asking for a check.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Inicia sesión en tu cuenta para ver tus servidores.',
  'error.remote.accountSessionEnded':
    'La sesión de tu cuenta ha terminado. Inicia sesión de nuevo.',
  'error.remote.accountSessionInactive':
    'Tu sesión en este teléfono ya no está activa. Inicia sesión de nuevo para continuar.',
  'error.remote.appInBackground':
    'La conexión se pausa mientras la aplicación está en segundo plano. Abre la aplicación para continuar.',
  'error.remote.attachmentBusy':
    'Otro archivo todavía se está enviando. Espera a que termine e inténtalo de nuevo.',
  'error.remote.attachmentConnectionChanged':
    'La conexión cambió antes de que esto se pudiera enviar. Inténtalo de nuevo.',
  'error.remote.attachmentConnectionClosed':
    'La conexión se cerró antes de que pasara el archivo completo. Inténtalo de nuevo.',
  'error.remote.attachmentRejected':
    'El servidor no aceptó el archivo. Inténtalo de nuevo o elige otro.',
  'error.remote.attachmentTooLarge':
    'Este archivo es demasiado grande para enviarlo. Elige uno más pequeño.',
  'error.remote.browserViewChanged':
    'Mientras tanto se abrió otra pestaña del navegador. Abre esta de nuevo.',
  'error.remote.browserViewNotConnected':
    'El navegador aún no está conectado. Espera un momento e inténtalo de nuevo.',
  'error.remote.channelBackpressure':
    'La conexión es demasiado lenta en este momento. Inténtalo de nuevo en una red más rápida.',
  'error.remote.channelDeleteUnsupported':
    'Este servidor aún no puede eliminar canales. Actualiza el servidor e inténtalo de nuevo.',
  'error.remote.channelNotOpen':
    'La conexión con el servidor aún no está lista. Inténtalo de nuevo en un momento.',
  'error.remote.channelsUnsupported':
    'Este servidor aún no tiene canales. Actualiza el servidor para usarlos.',
  'error.remote.connectionDropped':
    'El otro extremo de la conexión cambió y la aplicación la cerró por seguridad. Conéctate de nuevo.',
  'error.remote.connectionReplaced':
    'Una conexión más reciente reemplazó a esta. Inténtalo de nuevo.',
  'error.remote.connectionStepFailed': 'Algo salió mal al conectar.',
  'error.remote.dataBeforeAuth':
    'El servidor envió datos antes de demostrar su identidad, así que la aplicación cerró la conexión. Conéctate de nuevo.',
  'error.remote.dataChannelFailed':
    'Una parte de la conexión con el servidor falló. Conéctate de nuevo.',
  'error.remote.desktopDidNotConnect':
    'El servidor no se conectó a tiempo. Comprueba que esté en marcha e inténtalo de nuevo.',
  'error.remote.desktopIdentityNotVerified':
    'El servidor no pudo demostrar su identidad, así que la aplicación no se conectó. Pide a su propietario que lo revise.',
  'error.remote.desktopOffline':
    'El servidor está sin conexión. Comprueba que esté encendido y tenga conexión a internet.',
  'error.remote.desktopRequestTimeout':
    'El servidor tardó demasiado en responder. Inténtalo de nuevo.',
  'error.remote.desktopRestoreNeeded':
    'La conexión terminó mientras la aplicación estaba en segundo plano. Conéctate de nuevo.',
  'error.remote.directoryTimeout':
    'El acceso a tu cuenta tardó demasiado. Revisa tu conexión a internet e inténtalo de nuevo.',
  'error.remote.directoryUnreachable':
    'No se puede acceder a tu cuenta. Revisa tu conexión a internet e inténtalo de nuevo.',
  'error.remote.downloadDamaged': 'El archivo llegó dañado. Descárgalo de nuevo.',
  'error.remote.downloadIncomplete': 'Falta una parte del archivo. Descárgalo de nuevo.',
  'error.remote.downloadIncompleteRetry':
    'La descarga se detuvo antes de terminar. Inténtalo de nuevo.',
  'error.remote.downloadTimeout':
    'La descarga tardó demasiado. Inténtalo de nuevo en una red más rápida.',
  'error.remote.downloadTooLarge':
    'Este archivo es demasiado grande para descargarlo. Pide uno más pequeño.',
  'error.remote.eventStreamGap':
    'Se perdieron algunas novedades del servidor. Conéctate de nuevo para verlas todas.',
  'error.remote.formUnavailable': 'Esta pregunta está cerrada y ya no necesita respuesta.',
  'error.remote.historyRefreshFailed':
    'No se pudieron cargar los últimos mensajes. Abre el canal de nuevo para verlos.',
  'error.remote.hostBusy':
    'El servidor está ocupado con otras conexiones. Inténtalo de nuevo en un minuto.',
  'error.remote.hostConnectionOffline':
    'No hay ninguna conexión abierta con el servidor. Espera a que se restablezca e inténtalo de nuevo.',
  'error.remote.hostNotRegistered':
    'Este servidor no está preparado para el acceso remoto. Activa allí el acceso remoto e inténtalo de nuevo.',
  'error.remote.hostOffline': 'No se puede conectar con el servidor. Comprueba que esté en marcha.',
  'error.remote.hostOtherAccount':
    'Este servidor pertenece a otra cuenta. Inicia sesión con esa cuenta para usarlo.',
  'error.remote.hostRefused':
    'El servidor rechazó la conexión (código {status}). Inténtalo más tarde.',
  'error.remote.hostSessionActive':
    'El servidor todavía tiene abierta otra sesión. Ciérrala allí e inténtalo de nuevo.',
  'error.remote.iceDisconnected':
    'Se interrumpió la conexión con el servidor. Revisa tu conexión a internet.',
  'error.remote.iceFailed':
    'Tu red no deja que la aplicación llegue al servidor. Prueba con otra red wifi o con datos móviles.',
  'error.remote.inviteAlreadyUsed': 'Esta invitación ya se usó. Pide una nueva.',
  'error.remote.inviteFingerprintMismatch':
    'Esta invitación no coincide con la identidad de su servidor. Pide una nueva.',
  'error.remote.inviteHostKeyMissing': 'Esta invitación está incompleta. Pide una nueva.',
  'error.remote.inviteKeyConflict':
    'La identidad de este servidor ha cambiado desde la última vez que lo usaste. Pregunta a su propietario antes de unirte.',
  'error.remote.inviteNotFound': 'Esta invitación no existe o ya no es válida. Pide una nueva.',
  'error.remote.inviteOtherService':
    'Esta invitación es de otro servicio de cuentas. Inicia sesión allí para aceptarla.',
  'error.remote.malformedEvent':
    'El servidor envió una novedad que esta aplicación no puede leer. Actualiza la aplicación y conéctate de nuevo.',
  'error.remote.memberLimitReached':
    'Este servidor está completo. Pide a su propietario que te haga sitio.',
  'error.remote.membershipEnded':
    'Ya no eres miembro de este servidor. Pide a su propietario una nueva invitación.',
  'error.remote.mobileUpdateRequired':
    'Esta aplicación y este servidor no son compatibles. Actualiza ambos y conéctate de nuevo.',
  'error.remote.operationFailed': 'Algo salió mal. Inténtalo de nuevo.',
  'error.remote.pairedIdentityChanged':
    'La identidad del servidor que vinculaste ha cambiado. Vincula este teléfono de nuevo.',
  'error.remote.permanentInviteNoEmail':
    'Una invitación permanente no se puede enviar por correo. Comparte su enlace.',
  'error.remote.preferencesUnreadable':
    'No se pueden leer los ajustes que este teléfono guarda para el servidor. Reinicia la aplicación e inténtalo de nuevo.',
  'error.remote.relayUnavailable':
    'En este momento no hay forma de llegar al servidor. Inténtalo de nuevo en unos minutos.',
  'error.remote.remoteNotConfigured':
    'El acceso remoto no está configurado en este servicio de cuentas. Pregunta a quien lo administra.',
  'error.remote.requestFailedStatus':
    'La solicitud no funcionó (código {status}). Inténtalo de nuevo.',
  'error.remote.requestNotSent': 'No se pudo enviar la solicitud. Inténtalo de nuevo.',
  'error.remote.selectedServerOffline':
    'Este servidor no está conectado. Espera a que vuelva e inténtalo de nuevo.',
  'error.remote.selfHostedInviteNoEmail':
    'Este servicio de cuentas no envía correos. Comparte el enlace de la invitación.',
  'error.remote.serverConnectionReplaced':
    'La aplicación pasó a una conexión más reciente con el servidor. Inténtalo de nuevo.',
  'error.remote.serverDisconnected': 'Se cerró la conexión con el servidor. Inténtalo de nuevo.',
  'error.remote.serverRequestFailed': 'El servidor no pudo hacerlo. Inténtalo de nuevo.',
  'error.remote.serviceRequestFailed':
    'El servicio de cuentas no pudo hacerlo. Inténtalo de nuevo.',
  'error.remote.sessionEnded': 'Tu sesión en este servidor ha terminado. Conéctate de nuevo.',
  'error.remote.sessionInvalid': 'Tu sesión en este servidor no es válida. Conéctate de nuevo.',
  'error.remote.sessionNotActive':
    'Tu sesión en este servidor ya no está activa. Conéctate de nuevo.',
  'error.remote.signalClosed':
    'El servicio de conexión cortó antes de que respondiera el servidor. Inténtalo de nuevo en un momento.',
  'error.remote.signalInvalidMessage':
    'El servicio de conexión no entendió a esta aplicación. Actualízala e inténtalo de nuevo.',
  'error.remote.signalOffline':
    'El servicio de conexión no responde en este momento. Inténtalo de nuevo en un minuto.',
  'error.remote.signalPermissionDenied':
    'No tienes acceso a este servidor. Pide una invitación a su propietario.',
  'error.remote.signalProtocolError':
    'Esta aplicación y el servicio de conexión no son compatibles. Actualiza la aplicación e inténtalo de nuevo.',
  'error.remote.signalRateLimited':
    'Hubo demasiados intentos de conexión. El siguiente empieza en {seconds} segundos.',
  'error.remote.signalRefused': 'El servicio de conexión rechazó la conexión. Inténtalo más tarde.',
  'error.remote.taskHistoryRefreshFailed':
    'La tarea se cambió, pero no se pudieron cargar sus mensajes. Abre el canal de nuevo para verlos.',
  'error.remote.ticketInvalid': 'El pase de esta conexión no es válido. Conéctate de nuevo.',
  'error.remote.ticketInvalidOrExpired':
    'El pase de esta conexión ya no es válido. Conéctate de nuevo.',
  'error.remote.tooManyConnections':
    'Demasiados dispositivos usan este servidor a la vez. Desconecta uno e inténtalo de nuevo.',
  'error.remote.tooManyDownloads':
    'Hay demasiadas descargas en curso. Espera a que termine una e inténtalo de nuevo.',
  'error.remote.uploadCancelled': 'Detuviste el envío. Envía el archivo de nuevo cuando quieras.',
  'error.remote.uploadTimeout':
    'El archivo tardó demasiado en enviarse. Inténtalo de nuevo en una red más rápida.',
  'error.remote.webRtcConnectionFailed': 'La conexión con el servidor falló. Inténtalo de nuevo.',
};
