/*
 * Portuguese texts for failures of the app and the system it runs on, such as blocked links,
 * missing notification support, locked secret storage, and parts that are not ready yet.
 */
import type { Catalog } from '../catalog';

/**
 * Secret storage has two texts: one names macOS and asks to unlock the Mac, the other speaks of
 * any system and computer. States expected to pass soon say "daqui a pouco", while missing system
 * features offer no retry because trying again would not help. No text here takes a value, so each
 * can be shown as it stands.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol':
    'Só links da web (http ou https) podem ser abertos no navegador.',
  'error.app.notificationsUnsupported':
    'Este sistema não consegue mostrar notificações na área de trabalho.',
  'error.app.notificationSettingsMissing':
    'Este sistema não tem uma página de configurações para notificações.',
  'error.app.notReady': 'O Dovik ainda não está pronto. Tente novamente daqui a pouco.',
  'error.app.macSecureStorageUnavailable':
    'O armazenamento seguro do macOS não está disponível. Desbloqueie o Mac e tente novamente.',
  'error.app.secretStorageUnavailable':
    'O sistema não consegue guardar segredos no momento. Desbloqueie o computador e tente novamente.',
  'error.app.remoteIdentityUnavailable':
    'A identidade do servidor remoto não está disponível. Tente novamente daqui a pouco.',
  'error.app.iceServersMissing':
    'A Divuva Reduda ainda não enviou os servidores de conexão. Tente novamente daqui a pouco.',
  'error.app.finishLocalTest': 'Termine primeiro o teste local e depois mude de tela.',
};
