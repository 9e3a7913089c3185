/*
 * Holds general Portuguese texts, one for each broad kind of failure, such as a lost sign-in, a
 * name conflict, no network or a full disk. They name no file, server or provider, so they fit
 * wherever that kind of failure occurs.
 */
import type { Catalog } from '../catalog';

/**
 * Similar kinds give different advice. filePermission is about the app's access to a file,
 * permission about the person's rights on the server, and readOnly about a place where nothing can
 * be saved. network and timeout both suggest checking the internet connection, while rateLimit and
 * service ask for a wait first.
 */
export const messages: Catalog = {
  'error.kind.auth': 'Seu login não é mais aceito. Entre de novo para continuar.',
  'error.kind.conflict': 'Já existe algo com este nome. Escolha outro nome.',
  'error.kind.filePermission':
    'O app não tem permissão para usar este arquivo. Confira as permissões e tente novamente.',
  'error.kind.network': 'A conexão falhou. Confira sua conexão com a internet e tente novamente.',
  'error.kind.notFound': 'Este arquivo não está mais lá. Escolha outro.',
  'error.kind.permission':
    'Você não tem permissão para fazer isso. Peça acesso ao proprietário do servidor.',
  'error.kind.rateLimit': 'Foi muita coisa de uma vez. Espere um minuto e tente novamente.',
  'error.kind.readOnly': 'Não dá para salvar nada neste lugar. Escolha outro.',
  'error.kind.service':
    'O serviço está com um problema no momento. Tente novamente em alguns minutos.',
  'error.kind.storage': 'Não há mais espaço. Exclua alguma coisa e tente novamente.',
  'error.kind.timeout':
    'Isso demorou demais. Confira sua conexão com a internet e tente novamente.',
};
