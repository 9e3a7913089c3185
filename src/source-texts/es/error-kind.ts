/*
 * Gives Spanish texts for broad kinds of failure, such as network, timeout or storage, rather than
 * for one feature. Each sentence pairs the problem with a next step.
 */
import type { Catalog } from '../catalog';

/**
 * `filePermission` concerns the app's own access to a file, while `permission` concerns the user's
 * rights on a server, so their advice differs and they can't be swapped.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Tu sesión ya no es válida. Inicia sesión de nuevo para continuar.',
  'error.kind.conflict': 'Ya hay algo con este nombre. Elige otro.',
  'error.kind.filePermission':
    'La aplicación no tiene permiso para usar este archivo. Revisa sus permisos e inténtalo de nuevo.',
  'error.kind.network': 'La conexión falló. Revisa tu conexión a internet e inténtalo de nuevo.',
  'error.kind.notFound': 'Este archivo ya no está ahí. Elige otro.',
  'error.kind.permission':
    'No tienes permiso para hacer esto. Pide acceso al propietario del servidor.',
  'error.kind.rateLimit':
    'Han sido muchas acciones a la vez. Espera un minuto e inténtalo de nuevo.',
  'error.kind.readOnly': 'En este lugar no se puede guardar nada. Elige otro.',
  'error.kind.service':
    'El servicio tiene un problema en este momento. Inténtalo de nuevo en unos minutos.',
  'error.kind.storage': 'No queda espacio. Elimina algo e inténtalo de nuevo.',
  'error.kind.timeout': 'Esto tardó demasiado. Revisa tu conexión a internet e inténtalo de nuevo.',
};
