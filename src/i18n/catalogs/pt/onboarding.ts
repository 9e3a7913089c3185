/*
 * Holds the Portuguese wording of the first-run flow, from the greeting through choosing a server,
 * an agent, its name and a first task to the closing screen. The object is plain data: keys are
 * fixed identifiers, and only the values are translated. Two voices alternate in it. Questions
 * such as "Qual é o meu nome?" are spoken by the new agent, while the idea texts are requests the
 * user would make to that agent. Keeping each sentence in its voice matters, because "meu" points
 * to a different person in each.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Five roles (builder, researcher, planner, writer, helper) have three numbered ideas, a title and
 * a Body text; custom has title and Body but no ideas. Ideas that leave the subject open end by
 * telling the agent to ask, so dropping "Pergunte qual" leaves a vague task. {name} is the server
 * in server.connecting but the agent in the name, task and ready texts. With role "Criação",
 * agent.choose reads: Escolher “Criação”. The computerSteps text quotes “Conectar seu computador”,
 * also the value of computerTitle, so both should change together. bodyTask says work has begun;
 * bodyRole only says the agent is waiting.
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Crie um site de uma página sobre meu hobby.',
  'mobile.onboarding.idea.builder2': 'Faça uma pequena ferramenta que divide a conta entre amigos.',
  'mobile.onboarding.idea.builder3':
    'Transforme uma tabela minha em um gráfico que eu possa compartilhar.',
  'mobile.onboarding.idea.researcher1': 'Compare três notebooks para trabalhar em viagem.',
  'mobile.onboarding.idea.researcher2': 'Descubra o que mudou na minha área este mês.',
  'mobile.onboarding.idea.researcher3':
    'Explique um assunto para mim em cinco minutos. Pergunte qual.',
  'mobile.onboarding.idea.planner1':
    'Planeje uma viagem de fim de semana para dois, gastando pouco.',
  'mobile.onboarding.idea.planner2':
    'Me ajude a planejar minha semana. Pergunte o que tenho em mente.',
  'mobile.onboarding.idea.planner3': 'Faça um plano para aprender um idioma em três meses.',
  'mobile.onboarding.idea.writer1': 'Escreva uma resposta simpática para um e-mail difícil.',
  'mobile.onboarding.idea.writer2': 'Esboce um post curto sobre um projeto meu.',
  'mobile.onboarding.idea.writer3': 'Melhore um texto que vou enviar para você.',
  'mobile.onboarding.idea.helper1': 'Mostre o que você pode fazer por mim.',
  'mobile.onboarding.idea.helper2': 'Me ajude a resolver uma coisa hoje. Pergunte qual.',
  'mobile.onboarding.idea.helper3': 'Sugira uma rotina que me faça ganhar tempo toda semana.',
  'mobile.onboarding.role.builder': 'Criação',
  'mobile.onboarding.role.builderBody':
    'Cria sites, pequenas ferramentas e protótipos, e cuida para que continuem funcionando.',
  'mobile.onboarding.role.researcher': 'Pesquisa',
  'mobile.onboarding.role.researcherBody':
    'Procura informações, compara fontes e resume o que importa, com links.',
  'mobile.onboarding.role.planner': 'Planejamento',
  'mobile.onboarding.role.plannerBody':
    'Transforma metas em planos, acompanha as datas e lembra você do que vem a seguir.',
  'mobile.onboarding.role.writer': 'Redação',
  'mobile.onboarding.role.writerBody':
    'Esboça, encurta e melhora textos, de uma resposta rápida a um artigo longo.',
  'mobile.onboarding.role.helper': 'Ajuda geral',
  'mobile.onboarding.role.helperBody':
    'Ajuda com o que aparecer e pergunta quando algo não está claro.',
  'mobile.onboarding.role.custom': 'Um agente do seu jeito',
  'mobile.onboarding.role.customBody': 'Você decide o que ele faz e a cara que ele tem.',
  'mobile.onboarding.role.question': 'Qual é o meu trabalho?',
  'mobile.onboarding.progress': 'Etapa {current} de {total}',
  'mobile.onboarding.skip': 'Pular',
  'mobile.onboarding.hello.title': 'Conte com a ajuda do seu primeiro agente',
  'mobile.onboarding.hello.body':
    'Um agente é um assistente que trabalha sozinho em um computador. Você escreve o que precisa e ele faz, mesmo com o celular no bolso.',
  'mobile.onboarding.hello.start': 'Começar',
  'mobile.onboarding.server.title': 'Onde seu agente vai trabalhar?',
  'mobile.onboarding.server.body':
    'Ele trabalha em um computador que chamamos de servidor. Você só precisa conectá-lo uma vez.',
  'mobile.onboarding.server.connecting': 'Conectando a {name}…',
  'mobile.onboarding.server.invitation': 'Tenho um convite',
  'mobile.onboarding.server.invitationBody':
    'Participe do servidor de alguém que você conhece, com o link ou código QR dessa pessoa.',
  'mobile.onboarding.server.cloud': 'Um servidor na nuvem',
  'mobile.onboarding.server.cloudBody':
    'Cuidamos dele para você, dia e noite. Não precisa instalar nada.',
  'mobile.onboarding.server.computer': 'Meu próprio computador',
  'mobile.onboarding.server.computerBody': 'O Dovik fica instalado nele, e seu agente trabalha lá.',
  'mobile.onboarding.server.computerTitle': 'Conectar seu computador',
  'mobile.onboarding.server.computerSteps':
    'Abra o Dovik no seu computador e escolha conectar um celular. Depois saia da conta aqui, toque em “Conectar seu computador” e escaneie o código.',
  'mobile.onboarding.server.signOut': 'Sair',
  'mobile.onboarding.agent.title': 'Com o que você precisa de ajuda?',
  'mobile.onboarding.agent.body':
    'Comece com um agente. Você pode alterá-lo depois e adicionar outros.',
  'mobile.onboarding.agent.pickerLabel': 'Seu primeiro agente',
  'mobile.onboarding.agent.choose': 'Escolher “{role}”',
  'mobile.onboarding.agent.startFromScratch': 'Criar o meu',
  'mobile.onboarding.custom.title': 'Dê um rosto a ele',
  'mobile.onboarding.custom.body': 'Para você reconhecê-lo entre suas conversas.',
  'mobile.onboarding.custom.roleLabel': 'Trabalho',
  'mobile.onboarding.custom.rolePlaceholder': 'Escreva como se falasse com um novo colega',
  'mobile.onboarding.name.question': 'Qual é o meu nome?',
  'mobile.onboarding.name.greeting': 'Oi, eu sou {name}!',
  'mobile.onboarding.name.label': 'Nome',
  'mobile.onboarding.name.placeholder': 'O nome que você quiser',
  'mobile.onboarding.name.idea1': 'Ariel',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Continuar',
  'mobile.onboarding.task.question': 'Com o que posso ajudar primeiro?',
  'mobile.onboarding.task.label': 'Primeira tarefa',
  'mobile.onboarding.task.placeholder': 'Escreva com suas palavras ou escolha uma ideia',
  'mobile.onboarding.task.create': 'Criar {name}',
  'mobile.onboarding.task.creating': 'Criando…',
  'mobile.onboarding.task.withoutTask': 'Criar sem tarefa',
  'mobile.onboarding.task.failed': 'Não foi possível criar o agente. Tente novamente.',
  'mobile.onboarding.ready.stamp': 'Seu primeiro agente',
  'mobile.onboarding.ready.title': '{name} já pode começar',
  'mobile.onboarding.ready.bodyTask': '{name} já começou a sua tarefa. Acompanhe na conversa.',
  'mobile.onboarding.ready.bodyRole': '{name} espera você na conversa.',
  'mobile.onboarding.ready.open': 'Abrir a conversa',
};
