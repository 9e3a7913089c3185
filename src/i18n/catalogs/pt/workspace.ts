/*
 * Supplies the Brazilian Portuguese wording for the workspace screens of the mobile app, as one
 * flat object that maps dotted message keys to finished text. The second part of each key sorts
 * the texts by role: alert dialogs, error explanations, a section heading and connection states.
 * Nothing runs here beyond building that object, so a screen's behaviour is decided by whoever
 * looks a key up. The values are plain strings without placeholders or plural forms, so each can
 * be shown exactly as written.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Alert texts come in pairs, a Title key and a Body key with the same stem, so reword both
 * together. The exception is updateRequiredTitle, whose companion is updateRequiredUnread because
 * its text speaks only of marking conversations unread. Some messages cover more than one cause
 * and must stay that broad: queueEditRejected names both an agent that has already started on the
 * message and another person editing it. preferencesBody tells the user that hidden and pinned
 * choices are kept on this phone, while the updateRequired and Unsupported texts point to the
 * server as the thing to update.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': 'Não foi possível marcar tudo como lido',
  'mobile.workspace.alert.markAllReadBody':
    'Algumas conversas ainda não foram lidas. Tente novamente.',
  'mobile.workspace.alert.markUnreadTitle': 'Não foi possível marcar como não lida',
  'mobile.workspace.alert.markUnreadBody': 'O servidor não conseguiu fazer isso. Tente novamente.',
  'mobile.workspace.alert.preferencesTitle': 'Não foi possível salvar sua escolha',
  'mobile.workspace.alert.preferencesBody':
    'O que você oculta e fixa fica guardado neste celular, que não conseguiu salvar. Tente novamente.',
  'mobile.workspace.alert.serverOrderTitle': 'Não foi possível salvar a ordem',
  'mobile.workspace.alert.serverOrderBody':
    'O celular não conseguiu salvar a nova ordem dos seus servidores. Tente novamente.',
  'mobile.workspace.alert.updateRequiredTitle': 'Atualize o servidor primeiro',
  'mobile.workspace.alert.updateRequiredUnread':
    'Atualize o Dovik neste servidor para marcar conversas como não lidas.',
  'mobile.workspace.error.transportNotReady':
    'Nenhum servidor foi selecionado ainda. Tente novamente daqui a pouco.',
  'mobile.workspace.error.directoryUnavailable':
    'Não foi possível carregar seus servidores. Tente novamente.',
  'mobile.workspace.error.sectionsLoadFailed': 'Não foi possível carregar as seções.',
  'mobile.workspace.error.sectionsUnsupported': 'Atualize o Dovik neste servidor para usar seções.',
  'mobile.workspace.error.filesUnsupported':
    'Atualize o Dovik neste servidor para ver os arquivos guardados.',
  'mobile.workspace.error.agentUnavailable': 'Este agente não está disponível.',
  'mobile.workspace.error.agentUnavailableOnHost': 'Este agente não está mais no servidor.',
  'mobile.workspace.error.agentNotOnHost': 'Este agente não está no servidor selecionado.',
  'mobile.workspace.error.approvalInactive': 'Este pedido já foi respondido ou terminou.',
  'mobile.workspace.error.approvalOffline': 'Conecte-se ao servidor para responder a este pedido.',
  'mobile.workspace.error.formUnavailable': 'Não é mais possível responder a estas perguntas.',
  'mobile.workspace.error.queueEditRejected':
    'Esta mensagem não pode ser alterada agora. O agente já começou com ela ou outra pessoa está editando.',
  'mobile.workspace.error.leaveOwnServer': 'Este servidor é seu, então você não pode sair dele.',
  'mobile.workspace.error.removeOwnedServerOnly': 'Só o proprietário pode remover este servidor.',
  'mobile.workspace.section.agents': 'Agentes',
  'mobile.workspace.status.online': 'Online',
  'mobile.workspace.status.offline': 'Offline',
  'mobile.workspace.status.notConnected': 'Não conectado',
  'mobile.workspace.status.error': 'Não é possível conectar',
};
