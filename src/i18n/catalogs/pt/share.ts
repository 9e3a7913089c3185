/*
 * Contains the Portuguese texts for sharing content with an agent, in two flows that behave
 * differently. Under the plain share keys, the content lands in the conversation's message field
 * and waits for the user to send it; under the extension keys, it goes to the agent at once. The
 * two footer texts state this difference and must not be swapped.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * extension.failed invites another try, but extension.unconfirmed asks the user to check the
 * conversation first, since a blind resend could deliver the same content twice. {name} is a
 * server in serverRow and an agent in action. {limit} has to arrive with its unit: "25 MB" gives
 * "O limite é 25 MB.", while a bare 25 would mean nothing.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': 'Entre para compartilhar',
  'mobile.share.signInDescription':
    'Entre para escolher o agente que recebe o que você compartilhou.',
  'mobile.share.reading': 'Lendo o que você compartilhou…',
  'mobile.share.readFailed':
    'O Dovik não consegue ler o que você compartilhou. Compartilhe de novo.',
  'mobile.share.nothingToSend': 'Não há nada para compartilhar aqui.',
  'mobile.share.content': 'Para compartilhar',
  'mobile.share.message': 'Mensagem',
  'mobile.share.messagePlaceholder': 'Adicione uma mensagem',
  'mobile.share.messageHint': 'O agente recebe isto junto com o que você compartilha.',
  'mobile.share.footer':
    'A conversa abre com isto no campo de mensagem. Nada é enviado até você enviar.',
  'mobile.share.replaced': 'Você compartilhou algo novo, que substituiu o que estava aqui.',
  'mobile.share.tooLarge': 'Grande demais. O limite é {limit}.',
  'mobile.share.unreadable': 'Não é possível ler este arquivo.',
  'mobile.share.unsupported': 'Este tipo de arquivo não pode ser enviado.',
  'mobile.share.serverLabel': 'Servidor',
  'mobile.share.serverRow': 'Servidor: {name}',
  'mobile.share.switchServer': 'Escolha um servidor',
  'mobile.share.noServers': 'Nenhum servidor ainda',
  'mobile.share.noServersBody': 'Primeiro adicione um servidor e depois compartilhe de novo.',
  'mobile.share.waiting':
    '{server} está sem conexão. O que você enviar será entregue quando a conexão voltar.',
  'mobile.share.spendCapReached':
    '{server} atingiu o limite de gastos, então os agentes dele não respondem agora.',
  'mobile.share.quietHours':
    '{server} está em horário de silêncio até {end}. Os agentes dele podem responder mais tarde.',
  'mobile.share.lastUsed': 'Usado por último',
  'mobile.share.recent': 'Recentes',
  'mobile.share.allAgents': 'Todos os agentes',
  'mobile.share.search': 'Buscar agentes',
  'mobile.share.noMatches': 'Nenhum agente corresponde a “{query}”',
  'mobile.share.noOtherAgents': 'Nenhum outro agente',
  'mobile.share.noAgents': 'Nenhum agente',
  'mobile.share.shortcutAgentGone': 'Esse agente não está mais aqui. Escolha outro.',
  'mobile.share.chooseAgent': 'Escolha um agente',
  'mobile.share.action': 'Compartilhar com {name}',
  'mobile.share.extension.openApp': 'Abra o Dovik para concluir o compartilhamento.',
  'mobile.share.extension.send': 'Enviar',
  'mobile.share.extension.sending': 'Enviando para {name}…',
  'mobile.share.extension.sent': 'Enviado para {name}',
  'mobile.share.extension.failed': 'Não foi possível enviar. Tente novamente.',
  'mobile.share.extension.unconfirmed':
    'Não dá para saber se isto chegou. Confira a conversa antes de enviar de novo.',
  'mobile.share.extension.footer': 'Isto é enviado ao agente na hora.',
};
