/*
 * Holds the Spanish wording for signing in on a phone, either with a code sent by email or by
 * scanning a QR code shown on a computer. The rest covers camera permission, the scanner's
 * progress and the errors of sessions, devices and the user's profile. It is one constant object
 * without logic: a message key leads straight to its text, and every value is a plain string with
 * no plural forms. Parts that vary, such as a waiting time or an email address, stand in the text
 * as names in braces.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keep the names in braces untranslated, since they mark where values go: `resendIn` with a time
 * of 0:30 reads "Reenviar en 0:30". Some texts depend on others. `deliveryUnconfirmed` tells the
 * user to tap “Comprobar de nuevo”, which is the wording of `checkDelivery`, so change both
 * together; `useSignOut` quotes a button label in the same way. Limits are written out rather than
 * filled in: the 80 characters in `nameLength` and the image formats in `photoInvalid` have to be
 * edited here if the accepted values change. The three help steps carry their own numbers, so
 * reordering them means renumbering the text.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Iniciar sesión por correo',
  'mobile.auth.email.description':
    'Te enviamos un código para iniciar sesión. No hace falta contraseña y, si la dirección es nueva, te creamos una cuenta.',
  'mobile.auth.email.label': 'Tu dirección de correo',
  'mobile.auth.email.placeholder': 'nombre@example.com',
  'mobile.auth.email.send': 'Enviar código',
  'mobile.auth.email.sending': 'Enviando código…',
  'mobile.auth.email.checkDelivery': 'Comprobar de nuevo',
  'mobile.auth.email.checkAgainIn': 'Comprobar de nuevo en {time}',
  'mobile.auth.email.tryAgainIn': 'Reintentar en {time}',
  'mobile.auth.email.useQrCode': 'Escanear un código',
  'mobile.auth.email.codeTitle': 'Mira tu correo',
  'mobile.auth.email.codeSent': 'Enviamos un código a {email}. Puede tardar un minuto en llegar.',
  'mobile.auth.email.codeLabel': 'Código del correo',
  'mobile.auth.email.codeResent': 'Un código nuevo está en camino.',
  'mobile.auth.email.developmentCode': 'Código de desarrollo: {code}',
  'mobile.auth.email.verifying': 'Iniciando sesión…',
  'mobile.auth.email.verified': 'Has iniciado sesión',
  'mobile.auth.email.resend': 'Enviar un código nuevo',
  'mobile.auth.email.resendIn': 'Reenviar en {time}',
  'mobile.auth.email.resending': 'Enviando un código nuevo…',
  'mobile.auth.email.sendNewCode': 'Enviar un código nuevo',
  'mobile.auth.email.changeEmail': 'Usar otra dirección',
  'mobile.auth.email.error.codeExpired': 'Este código ha caducado. Pide uno nuevo.',
  'mobile.auth.email.error.codeIncorrect':
    'Este código no es correcto. Mira tu correo e inténtalo de nuevo.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'No sabemos con certeza si el código se envió. Toca “Comprobar de nuevo” para continuar.',
  'mobile.auth.email.error.invalidEmail': 'Escribe una dirección de correo válida.',
  'mobile.auth.email.error.sendFailed': 'No se pudo enviar el código. Inténtalo de nuevo.',
  'mobile.auth.email.error.tooManyAttempts': 'Demasiados códigos incorrectos. Pide uno nuevo.',
  'mobile.auth.email.error.verifyFailed': 'No se pudo comprobar el código. Inténtalo de nuevo.',
  'mobile.auth.email.error.wait':
    'Pediste un código hace un momento. Espera un poco e inténtalo de nuevo.',
  'mobile.auth.error.accountServiceUnreachable':
    'No se pudo conectar con Dovik. Revisa tu conexión a internet e inténtalo de nuevo.',
  'mobile.auth.error.alreadySignedIn':
    'En este teléfono ya hay una sesión iniciada. Cierra la aplicación y ábrela de nuevo para continuar.',
  'mobile.auth.error.codeExpired':
    'Este código ha caducado o ya se usó. Muestra uno nuevo en tu PC o Mac.',
  'mobile.auth.error.codeOutdated':
    'Este código viene de una versión antigua de Dovik. Actualiza Dovik en tu PC o Mac y muestra un código nuevo.',
  'mobile.auth.error.connectionInProgress':
    'Ya se está iniciando tu sesión. Espera un momento a que termine.',
  'mobile.auth.error.desktopSession':
    'Cierra la sesión de este equipo en Dovik, en el propio equipo.',
  'mobile.auth.error.desktopUnreachable':
    'No se pudo conectar con tu PC o Mac. Conecta este teléfono a la misma red e inténtalo de nuevo.',
  'mobile.auth.error.disconnectFailed':
    'No se pudo cerrar la sesión de este dispositivo. Inténtalo de nuevo.',
  'mobile.auth.error.invalidCode':
    'Esto no sirve para conectar un teléfono. Usa el código o el enlace que muestra Dovik en tu PC o Mac.',
  'mobile.auth.error.nameLength': 'Escribe un nombre de hasta 80 caracteres visibles.',
  'mobile.auth.error.photoConflict':
    'Tu perfil se cambió al mismo tiempo en otro lugar. Inténtalo de nuevo.',
  'mobile.auth.error.photoInvalid':
    'Esta foto no se puede usar. Elige una imagen JPEG, PNG o WebP.',
  'mobile.auth.error.photoTooLarge': 'Esta foto es demasiado grande. Elige una más pequeña.',
  'mobile.auth.error.profileSaveFailed': 'No se pudo guardar tu perfil. Inténtalo de nuevo.',
  'mobile.auth.error.revokePreviousFailed':
    'No se pudo cerrar la sesión de la cuenta que se usaba antes aquí. Revisa tu conexión a internet e inténtalo de nuevo.',
  'mobile.auth.error.sessionEnded':
    'Tu sesión se ha cerrado. Inicia sesión de nuevo para continuar.',
  'mobile.auth.error.sessionsLoadFailed':
    'No se pudieron cargar tus dispositivos. Inténtalo de nuevo.',
  'mobile.auth.error.signOutUnconfirmed':
    'No se pudo confirmar que tu sesión esté cerrada. Inténtalo de nuevo.',
  'mobile.auth.error.tooManyChanges':
    'Cambiaste tu perfil muchas veces seguidas. Espera un momento e inténtalo de nuevo.',
  'mobile.auth.error.useSignOut':
    'Este es el teléfono que tienes en la mano. Usa “Cerrar sesión” para salir.',
  'mobile.auth.error.verifyFailed': 'No se pudo comprobar tu cuenta. Inténtalo de nuevo.',
  'mobile.auth.scanQrCode': 'Escanear un código QR',
  'mobile.auth.signIn.subtitle': 'Elige cómo quieres iniciar sesión.',
  'mobile.auth.signIn.emailButton': 'Recibir un código por correo',
  'mobile.auth.signIn.helpTitle': '¿Dónde está el código QR?',
  'mobile.auth.signIn.helpStep1': '1. Abre Dovik en tu PC o Mac.',
  'mobile.auth.signIn.helpStep2': '2. Elige la opción de conectar un teléfono.',
  'mobile.auth.signIn.helpStep3': '3. Escanea el código que aparece.',
  'mobile.auth.camera.title': 'Deja que Dovik use la cámara',
  'mobile.auth.camera.pairingReason':
    'La cámara lee el código QR de tu PC o Mac. No se graba nada.',
  'mobile.auth.camera.invitationReason':
    'La cámara lee el código QR de tu invitación. No se graba nada.',
  'mobile.auth.camera.blocked':
    'La cámara está desactivada para Dovik. Permítela en los ajustes y vuelve aquí.',
  'mobile.auth.camera.allow': 'Permitir la cámara',
  'mobile.auth.camera.openSettings': 'Abrir ajustes',
  'mobile.auth.scanner.scanAgain': 'Escanear de nuevo',
  'mobile.auth.scanner.connecting': 'Código encontrado. Iniciando sesión…',
  'mobile.auth.scanner.connectFailed': 'No se pudo conectar',
  'mobile.auth.scanner.connectFallback':
    'Muestra un código nuevo en tu PC o Mac y escanea de nuevo.',
  'mobile.auth.scanner.cameraFailed':
    'No se pudo iniciar la cámara. Cierra las otras aplicaciones que la usen y escanea de nuevo.',
  'mobile.auth.scanner.scanInvitation': 'Apunta la cámara al código QR de tu invitación.',
  'mobile.auth.scanner.keepCentered': 'Mantén el código dentro del marco',
  'mobile.auth.scanner.readingInvitation': 'Leyendo la invitación…',
};
