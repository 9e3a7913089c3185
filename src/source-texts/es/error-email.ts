/*
 * Spanish texts for failed or refused email sends, separating one account's daily limit from the
 * limit shared by all users.
 */
import type { Catalog } from '../catalog';

/**
 * `notConfirmed` instructs whoever calls the send, not the end user, so `confirm`, `ask_ui`,
 * `blockId` and `confirmBlockId` must stay untranslated.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    'Esta cuenta alcanzó el límite de correos de hoy (restantes: {remaining}). Se restablece a las 00:00 UTC.',
  'error.email.limitAll':
    'Dovik alcanzó el límite de correos de hoy para todos los usuarios. Se restablece a las 00:00 UTC.',
  'error.email.inProgress':
    'Un envío con esta clave de idempotencia sigue en curso. Espera su resultado.',
  'error.email.unavailable': 'El servicio de correo no está disponible ahora. Inténtalo más tarde.',
  'error.email.notConfirmed':
    'El usuario no aprobó este envío. Muestra un bloque confirm de ask_ui con los datos del envío y, cuando el usuario lo apruebe, pasa su blockId como confirmBlockId.',
};
