/*
 * The style of the Brazilian Portuguese texts.
 *
 * Tone: a helpful colleague, "você", present tense, short sentences, no "por favor", nothing technical.
 * Marks: “ ” …, no blank before "%", a no-break one in "10 MB". "e-mail" with its hyphen. Figures as they come.
 * Titles, labels and buttons: capital only at the start, no full stop. Buttons and menus: the infinitive
 * ("Excluir"). What the user is asked to do, in a text: the imperative ("Escolha outro").
 * Asking: "Excluir esta memória?" Then "Não dá para desfazer." Then "Excluir".
 * Failing: "Não foi possível salvar o nome. Tente novamente." On its way: "Salvando…".
 * Away: "Este servidor não está conectado." or "Conecte-se a este servidor para ver os sites dele."
 * Too old: "Atualize o Dovik neste servidor para usar funções."
 * Nothing there: "Nenhuma rotina ainda". Gone: "Esta rotina não existe mais."
 * Hints for screen readers: the third person ("Abre o fluxo"). On the phone: "toque", never "clique".
 * People: no participle that shows whether the user is a man or a woman ("Você entrou", "Boas-vindas").
 * Names ({name}) may be of any gender: no article or participle goes with them; a noun, a verb or a colon does.
 * It is "o Dovik", "do Dovik", "no Dovik".
 * What follows a press is told in the future: "será excluído", "vai deixar de funcionar".
 * Times stand without "às" where they are filled in, since it would be "às 9:00" but "à 1:00".
 *
 * One word for each thing:
 * - server: servidor. computer: computador. cloud server: servidor na nuvem. device: dispositivo.
 * - phone: celular. agent: agente. lead agent: agente líder. chat: conversa. thread: tópico. channel: canal.
 * - section: seção. message: mensagem. reply: resposta. picture: imagem. waiting message: mensagem na fila.
 * - turn: turno. task: tarefa. step: etapa. request: pedido (of a network: solicitação).
 * - question: pergunta. approval: aprovação. colleague: colega.
 * - allow, deny: permitir, negar. approve, decline: aprovar, recusar. needs you: precisa de você.
 * - things that need you, in a list: pendências. try again: tentar de novo.
 * - take over, hand back: assumir o controle, devolver o controle. browser profile: perfil do navegador.
 * - routine: rotina. schedule: agendamento. trigger: gatilho. workflow: fluxo. run: execução.
 * - memory: memória. instructions: instruções. skill: habilidade. connector: conector.
 * - template: template. registry: catálogo. workspace of Slack: workspace.
 * - app: app; a program on a computer that an agent uses: aplicativo. computer use: uso do computador.
 * - provider: provedor. endpoint, custom provider: provedor personalizado. runtime: programa do provedor.
 * - model: modelo. reasoning effort: nível de raciocínio. backup model: modelo reserva. account: conta.
 * - access: acesso. permission: permissão. workspace: espaço de trabalho. shared folder: pasta compartilhada.
 * - owner: proprietário. admin: admin. member: membro. role: função. invitation: convite. pair: parear.
 * - sign in, sign out: entrar, sair; to anything but Dovik itself: fazer login. the sign-in: login.
 * - vault: cofre. login: login. password: senha. secret: segredo. run, of a program on a server: rodar.
 * - usage: uso. usage limit: limite de uso. reset, of a limit: renovar; of what was spent: zerar.
 *   spend cap: limite de gastos. cost: custo. plan: plano.
 * - quiet hours: horário de silêncio. mute: silenciar. site: site. storage: armazenamento. default: padrão.
 * - delete: excluir. remove: remover. clear: limpar. discard: descartar. archive, restore: arquivar, restaurar.
 * - hide, show again: ocultar, mostrar de novo. pin, unpin: fixar, desafixar. refresh: recarregar.
 * - turn on, off: ativar, desativar. update: atualizar. settings: configurações. log: registro. search: buscar.
 * - connected: conectado. online, offline: the same. working: trabalhando. waiting: em espera.
 *   paused: em pausa. failed: falhou. done: concluído.
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
