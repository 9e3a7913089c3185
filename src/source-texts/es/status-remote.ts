/*
 * Spanish status lines for a remote server connection: failed attempts, lost connections, the
 * longer pause after repeated failures, and the loading stage that went wrong. Several messages
 * come in two versions, one plain and one ending in {detail}, so that a missing detail leaves no
 * dangling placeholder. Countdown messages in seconds carry singular and plural forms, while the
 * rest are single strings.
 */
import type { Catalog } from '../catalog';

/**
 * The one and other forms differ only in the noun: a count of 1 reads "en 1 segundo" and a count
 * of 5 reads "en 5 segundos". In the reconnecting texts {count} is instead the total number of
 * attempts, as in "Intento 2 de 5", so no plural form is needed there. The cooldown texts only put
 * a colon between {minutes} and {seconds} and add no padding, so four minutes and five seconds
 * reads 4:05 only if the seconds arrive as "05". A wording change in a plain message usually
 * belongs in its Detail twin too.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': {
    one: 'No se pudo conectar. Nuevo intento en {count} segundo.',
    other: 'No se pudo conectar. Nuevo intento en {count} segundos.',
  },
  'status.remote.attemptFailedDetail': {
    one: 'No se pudo conectar. Nuevo intento en {count} segundo. {detail}',
    other: 'No se pudo conectar. Nuevo intento en {count} segundos. {detail}',
  },
  'status.remote.connectionLost': {
    one: 'Se perdió la conexión. Nuevo intento en {count} segundo.',
    other: 'Se perdió la conexión. Nuevo intento en {count} segundos.',
  },
  'status.remote.connectionLostDetail': {
    one: 'Se perdió la conexión. Nuevo intento en {count} segundo. {detail}',
    other: 'Se perdió la conexión. Nuevo intento en {count} segundos. {detail}',
  },
  'status.remote.cooldownDetail':
    'No se pudo conectar después de {limit} intentos. Nuevo intento en {minutes}:{seconds}. {detail}',
  'status.remote.cooldown':
    'No se pudo conectar después de {limit} intentos. Nuevo intento en {minutes}:{seconds}.',
  'status.remote.reconnecting': 'Conectando… Intento {attempt} de {count}.',
  'status.remote.reconnectingDetail': 'Conectando… Intento {attempt} de {count}. {detail}',
  'status.remote.stageAgents': 'No se pudieron cargar los agentes. {reason}',
  'status.remote.stageCompatibility': 'El servidor no se puede usar en este momento. {reason}',
  'status.remote.stageConnection': 'Sin conexión. {reason}',
  'status.remote.stagePreferences':
    'No se pudieron cargar tus ajustes para este servidor. {reason}',
  'status.remote.stageReads': 'No se pudieron cargar tus mensajes sin leer. {reason}',
  'status.remote.suspendedDetail': 'La conexión está en espera. {detail}',
};
