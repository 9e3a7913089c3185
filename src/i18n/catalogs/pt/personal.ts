/*
 * Provides the Portuguese texts for a user's personal area: requests awaiting attention, quick
 * notes, purchases, routine suggestions and memory. Besides labels and status messages, it carries
 * the full instructions that describe each suggested routine's work. Keys are flat strings, not
 * nested paths. For example, "mobile.personal.capture" is itself a label and also the prefix of
 * "mobile.personal.capture.label", so turning the dots into nested objects would make the two
 * collide. The same holds for routines, memory and owned.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Five routine ids (morning-plan, evening-review, weekly-review, research, follow-up) appear
 * twice, under routines for the title and under routineInstructions for the work, so adding or
 * renaming one means touching both. Routine titles share their prefix with interface texts such as
 * add and failed, so a new id must not reuse those words. Instructions address the agent, and
 * "meu" means the user. In follow-up, the closing ban on sending without asking is a limit on the
 * agent, not decoration. The stale and partial attention texts differ: one warns of outdated
 * requests, the other of an incomplete list.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Pergunta',
  'mobile.personal.attention.approval': 'Aprovação',
  'mobile.personal.attention.takeover': 'Sua vez',
  'mobile.personal.attention.failed': 'Problema',
  'mobile.personal.attention.completed': 'Resposta',
  'mobile.personal.attention.loading': 'Procurando pendências…',
  'mobile.personal.attention.stale': 'Estes pedidos podem estar desatualizados.',
  'mobile.personal.attention.partial': 'O servidor pode ter mais pedidos do que os listados aqui.',
  'mobile.personal.attention.threadUnavailable': 'Este tópico não está mais disponível.',
  'mobile.personal.capture': 'Nota rápida',
  'mobile.personal.capture.label': 'Nota',
  'mobile.personal.capture.placeholder': 'O que você tem em mente?',
  'mobile.personal.capture.dictate': 'Ditar',
  'mobile.personal.capture.stop': 'Parar de ditar',
  'mobile.personal.capture.queue': 'Cada agente recebe a nota como uma mensagem na conversa dele.',
  'mobile.personal.capture.offline':
    'Este servidor não está conectado. A nota espera no seu celular e é enviada quando ele voltar.',
  'mobile.personal.owned.body':
    'O que você comprou no marketplace. Abra um item para adicioná-lo ao seu servidor.',
  'mobile.personal.owned.empty': 'Você ainda não comprou nada.',
  'mobile.personal.owned.failed': 'Não foi possível carregar o que você comprou. Tente novamente.',
  'mobile.personal.owned.unavailable': 'Não está mais disponível',
  'mobile.personal.owned.linkSignInTitle': 'Do marketplace',
  'mobile.personal.owned.linkSignInBody': 'Entre para ver aonde este link leva.',
  'mobile.personal.owned.updateRequired':
    'Atualize o Dovik neste servidor para adicionar a versão que você comprou.',
  'mobile.personal.owned.applyVersion': 'Usar esta versão',
  'mobile.personal.owned.versionChange':
    'Seu agente tem outra versão. Você pode trocá-la pela que comprou.',
  'mobile.personal.updating': 'Atualizando…',
  'mobile.personal.savedAt': 'Salvo: {time}',
  'mobile.personal.today': 'Hoje',
  'mobile.personal.tasks': 'Tópicos',
  'mobile.personal.routines': 'Ideias de rotinas',
  'mobile.personal.routines.unavailable': 'Não foi possível carregar as rotinas. Tente novamente.',
  'mobile.personal.routines.body':
    'Trabalhos que um agente faz sozinho para você. Você pode alterar cada rotina depois de adicioná-la.',
  'mobile.personal.routines.permission':
    'Só proprietários e admins deste servidor podem adicionar estas rotinas.',
  'mobile.personal.routines.add': 'Adicionar',
  'mobile.personal.routines.adding': 'Adicionando…',
  'mobile.personal.routines.added': 'A rotina foi adicionada.',
  'mobile.personal.routines.existing': 'O agente já tem esta rotina.',
  'mobile.personal.routines.failed': 'Não foi possível adicionar a rotina. Tente novamente.',
  'mobile.personal.routines.morning-plan': 'Plano para a manhã',
  'mobile.personal.routines.evening-review': 'Revisão no fim do dia',
  'mobile.personal.routines.weekly-review': 'Revisão da semana',
  'mobile.personal.routines.research': 'Pesquisa',
  'mobile.personal.routines.follow-up': 'Acompanhamento',
  'mobile.personal.routineInstructions.morning-plan':
    'Planeje meu dia. Veja minha agenda, minhas tarefas em aberto e o que deixamos sem terminar. Diga as três coisas mais importantes de hoje, na ordem em que devo fazê-las, e o que preciso preparar.',
  'mobile.personal.routineInstructions.evening-review':
    'Faça um balanço do meu dia. Diga em poucas linhas o que foi feito, o que ainda está em aberto e o que prometi a alguém. Pergunte tudo o que você não tiver como saber.',
  'mobile.personal.routineInstructions.weekly-review':
    'Faça um balanço da minha semana. Resuma o que foi concluído, o que avançou e o que está parado, e sugira no que focar na próxima semana.',
  'mobile.personal.routineInstructions.research':
    'Descubra as novidades sobre os assuntos em que trabalho. Conte só o que devo saber, com a fonte de cada ponto e por que isso é importante para mim.',
  'mobile.personal.routineInstructions.follow-up':
    'Procure pessoas que esperam uma resposta minha e respostas que eu espero. Liste por ordem de urgência e escreva um rascunho curto para cada uma. Não envie nada sem me perguntar.',
  'mobile.personal.memory': 'Memória',
  'mobile.personal.memory.body':
    'Seus agentes lembram o que importa. Veja o que cada um sabe e corrija.',
  'mobile.personal.chooseAssistant': 'Escolha um agente',
  'mobile.personal.offline':
    'Este servidor não está conectado. Você pode continuar quando ele voltar.',
  'mobile.personal.owned': 'Compras',
  'mobile.personal.noServer': 'Primeiro escolha um servidor',
  'mobile.personal.noAgents': 'Este servidor ainda não tem agentes.',
  'mobile.personal.tabLoadFailed':
    'Nem tudo pôde ser carregado. Esta lista pode estar desatualizada.',
};
