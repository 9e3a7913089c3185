/*
 * Supplies the Brazilian Portuguese texts shown when a link opens the app, as one flat map from
 * message key to string. The second key segment after "mobile" separates the kinds of link:
 * invite, template, pairing, plugin and one that cannot be used.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The pairing description and its signed-out requirement guard account access: the phone joins the
 * account of the computer that made the link, so a softer wording would hide whose account it is.
 * {origin} must survive translation, since it names the account service being confirmed.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    'Não foi possível conectar. Gere um novo código ou link no Dovik, no seu computador.',
  'mobile.link.invite.signInTitle': 'Você recebeu um convite',
  'mobile.link.invite.signInDescription': 'Entre para ver o convite e participar do servidor.',
  'mobile.link.invite.cancel': 'Agora não',
  'mobile.link.template.signInTitle': 'Um agente para você',
  'mobile.link.template.signInDescription': 'Entre para ver o agente compartilhado e adicioná-lo.',
  'mobile.link.template.error.unsupported':
    'Atualize o Dovik neste servidor para adicionar agentes compartilhados a ele.',
  'mobile.link.pairing.title': 'Conectar seu computador',
  'mobile.link.pairing.description':
    'Este link faz seu celular entrar na conta do computador que o criou. Continue só se esse computador for seu.',
  'mobile.link.pairing.alreadySignedIn':
    'Este celular já está conectado a uma conta. Para usar este link, saia dela primeiro e abra o link de novo.',
  'mobile.link.pairing.accountService':
    'Este link usa outro serviço de contas: {origin}. Continue só se você confia nele.',
  'mobile.link.pairing.connect': 'Conectar',
  'mobile.link.plugin.title': 'Um app para seus agentes',
  'mobile.link.plugin.description': 'Você pode ler sobre ele na web, no seu navegador.',
  'mobile.link.plugin.view': 'Ver no navegador',
  'mobile.link.plugin.openFailed': 'Não foi possível abrir seu navegador. Tente novamente.',
  'mobile.link.unavailable.title': 'Este link não funciona',
  'mobile.link.unavailable.description':
    'Talvez ele esteja incompleto ou desatualizado. Peça um novo e abra esse.',
};
