/*
 * Supplies the Spanish wording for problems in the workspace, plus the agents heading and the
 * connection states. The alert entries come as a title with a matching body, whereas the error
 * entries are single sentences that stand alone. No entry has a slot in braces, so each text is
 * complete as written and can't name the server or agent concerned.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Similar errors are kept apart because the user's next step differs. approvalInactive says the
 * request is already answered or over, while approvalOffline says it can still be answered after
 * connecting. agentUnavailableOnHost means the agent is no longer on the server, agentNotOnHost
 * that it isn't on the selected one. updateRequiredTitle breaks the Title and Body naming: its
 * body is updateRequiredUnread, which names the feature that needs the update.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'No se pudo marcar todo como leído',
  'mobile.workspace.alert.markAllReadBody': 'Aún hay chats sin leer. Inténtalo de nuevo.',
  'mobile.workspace.alert.markUnreadTitle': 'No se pudo marcar como no leído',
  'mobile.workspace.alert.markUnreadBody': 'El servidor no pudo hacerlo. Inténtalo de nuevo.',
  'mobile.workspace.alert.preferencesTitle': 'No se pudo guardar tu elección',
  'mobile.workspace.alert.preferencesBody':
    'Lo que ocultas y fijas se guarda en este teléfono, y esta vez no se pudo. Inténtalo de nuevo.',
  'mobile.workspace.alert.serverOrderTitle': 'No se pudo guardar el orden',
  'mobile.workspace.alert.serverOrderBody':
    'El teléfono no pudo guardar el nuevo orden de tus servidores. Inténtalo de nuevo.',
  'mobile.workspace.alert.updateRequiredTitle': 'Actualiza antes el servidor',
  'mobile.workspace.alert.updateRequiredUnread':
    'Actualiza Dovik en este servidor para marcar chats como no leídos.',
  'mobile.workspace.error.transportNotReady':
    'Aún no hay ningún servidor seleccionado. Inténtalo de nuevo en un momento.',
  'mobile.workspace.error.directoryUnavailable':
    'No se pudieron cargar tus servidores. Inténtalo de nuevo.',
  'mobile.workspace.error.sectionsLoadFailed': 'No se pudieron cargar las secciones.',
  'mobile.workspace.error.sectionsUnsupported':
    'Actualiza Dovik en este servidor para usar secciones.',
  'mobile.workspace.error.filesUnsupported':
    'Actualiza Dovik en este servidor para ver los archivos guardados.',
  'mobile.workspace.error.agentUnavailable': 'Este agente no está disponible.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Este agente ya no está en el servidor.',
  'mobile.workspace.error.agentNotOnHost': 'Este agente no está en el servidor seleccionado.',
  'mobile.workspace.error.approvalInactive': 'Esta solicitud ya se respondió o ha terminado.',
  'mobile.workspace.error.approvalOffline': 'Conéctate al servidor para responder esta solicitud.',
  'mobile.workspace.error.formUnavailable': 'Estas preguntas ya no se pueden responder.',
  'mobile.workspace.error.queueEditRejected':
    'Este mensaje no se puede cambiar ahora. El agente ya ha empezado con él u otra persona lo está editando.',
  'mobile.workspace.error.leaveOwnServer': 'Este servidor es tuyo, así que no puedes salir de él.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Solo el propietario puede quitar este servidor.',
  'mobile.workspace.section.agents': 'Agentes',
  'mobile.workspace.status.online': 'En línea',
  'mobile.workspace.status.offline': 'Sin conexión',
  'mobile.workspace.status.notConnected': 'No conectado',
  'mobile.workspace.status.error': 'No se puede conectar',
};
