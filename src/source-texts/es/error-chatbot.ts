/*
 * Spanish texts for chatbot errors, all fixed sentences without placeholders.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB icon limit and the 00:00 UTC reset are literal text, so they must be edited here if
 * the enforced values change.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': 'Este chatbot no existe o pertenece a otra cuenta de Dovik.',
  'error.chatbot.tooMany': 'Esta cuenta ya tiene el máximo de chatbots. Elimina uno primero.',
  'error.chatbot.limit': 'Se alcanzó el límite de chatbots de hoy. Se restablece a las 00:00 UTC.',
  'error.chatbot.iconInvalid':
    'El icono del chatbot debe ser un archivo PNG de 200 KB como máximo que esté en tu espacio de trabajo.',
  'error.chatbot.unavailable':
    'El servicio de chatbots no está disponible ahora. Inténtalo más tarde.',
};
