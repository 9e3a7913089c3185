/*
 * Describes the connectable services in Portuguese, grouped by a plugin segment in the key. Each
 * group has a tagline, a description and one or two example requests whose last segment names the
 * topic, such as summary or unread. Some groups add texts for credentials or sign-in. Taglines are
 * short phrases without a final period, descriptions are full sentences about what agents can do,
 * and the examples are written as the user speaking to an agent, so "minha" and "nosso" refer to
 * the user's side.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general signIn takes {name}; for "Linear" it reads "Faça login em Linear e permita o
 * acesso", while Notion has its own text because a workspace must also be chosen. The two Outlook
 * groups and OneDrive end with the same sentence about a Microsoft login code, so a change there
 * belongs in all three. Credential wording differs on purpose of meaning: Brave and Apify require
 * a key or token, but the Firecrawl address may stay blank for a trial without a key. The gcloud
 * and Figma descriptions also state where the agent runs, which decides which account or open
 * design it can reach.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': 'Faça login em {name} e permita o acesso',
  'mobile.plugin.notion.tagline': 'Buscar, ler e escrever suas páginas do Notion',
  'mobile.plugin.notion.description':
    'Os agentes encontram o que sua equipe escreveu, mantêm as páginas em dia e criam outras. Eles veem o que você vê no Notion.',
  'mobile.plugin.notion.signIn': 'Faça login no Notion e escolha um workspace',
  'mobile.plugin.notion.summary': 'Resuma o que mudou esta semana no nosso workspace do Notion.',
  'mobile.plugin.notion.notes':
    'Transforme minhas anotações de hoje em uma página do Notion com a lista dos próximos passos.',
  'mobile.plugin.outlookMail.tagline': 'Ler, organizar e escrever e-mails no Outlook',
  'mobile.plugin.outlookMail.description':
    'Os agentes olham seus e-mails do Outlook, preparam respostas e mantêm as pastas em ordem. Na primeira vez, o agente passa um código para você fazer login na Microsoft.',
  'mobile.plugin.outlookMail.unread':
    'Quais e-mails não lidos no Outlook precisam de resposta hoje?',
  'mobile.plugin.outlookMail.draft':
    'Escreva um lembrete gentil para os e-mails que ninguém respondeu.',
  'mobile.plugin.outlookCalendar.tagline': 'Ver e planejar os compromissos do Outlook',
  'mobile.plugin.outlookCalendar.description':
    'Os agentes sabem quando você tem tempo, marcam reuniões e avisam quando dois compromissos coincidem. Na primeira vez, o agente passa um código para você fazer login na Microsoft.',
  'mobile.plugin.outlookCalendar.week':
    'Como está minha semana, e quando tenho tempo para me concentrar?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Encontre compromissos do Outlook que coincidem e sugira novos horários.',
  'mobile.plugin.onedrive.tagline': 'Encontrar e ler seus arquivos do OneDrive',
  'mobile.plugin.onedrive.description':
    'Os agentes procuram documentos no seu OneDrive e trabalham com o que está neles. Na primeira vez, o agente passa um código para você fazer login na Microsoft.',
  'mobile.plugin.onedrive.find': 'Encontre a última versão da nossa lista de preços no OneDrive.',
  'mobile.plugin.linear.tagline': 'Encontrar, escrever e atualizar issues no Linear',
  'mobile.plugin.linear.description':
    'Os agentes sabem no que sua equipe trabalha, criam issues a partir de uma conversa e as mantêm em dia.',
  'mobile.plugin.linear.mine': 'Quais das minhas issues no Linear vencem esta semana?',
  'mobile.plugin.linear.file': 'Crie uma issue no Linear para o bug que vou descrever a seguir.',
  'mobile.plugin.sentry.tagline': 'Investigar os erros dos seus apps',
  'mobile.plugin.sentry.description':
    'Os agentes leem os erros que o Sentry registrou, descobrem o que têm em comum e sugerem uma correção.',
  'mobile.plugin.sentry.new': 'Quais erros do Sentry são novos desde ontem?',
  'mobile.plugin.context7.tagline': 'Documentação atual de qualquer biblioteca',
  'mobile.plugin.context7.description':
    'Os agentes que programam consultam como uma biblioteca funciona na versão que você usa, em vez de confiar no que lembram.',
  'mobile.plugin.context7.lookUp': 'Como leio um arquivo linha por linha no Node.js mais recente?',
  'mobile.plugin.braveSearch.tagline': 'Buscar páginas, notícias, imagens e lugares',
  'mobile.plugin.braveSearch.description':
    'Os agentes buscam na web com o índice independente da Brave. Você precisa de uma chave de API da Brave.',
  'mobile.plugin.braveSearch.news': 'O que a imprensa escreveu sobre nossa empresa este mês?',
  'mobile.plugin.firecrawl.tagline': 'Transformar sites em textos e tabelas',
  'mobile.plugin.firecrawl.description':
    'Os agentes leem sites inteiros e reúnem o conteúdo deles. Com seu próprio endereço do Firecrawl, eles podem fazer mais, e com mais frequência.',
  'mobile.plugin.firecrawl.address': 'Seu endereço MCP',
  'mobile.plugin.firecrawl.addressHint':
    'Ele contém sua chave de API. Deixe em branco para testar o Firecrawl sem chave.',
  'mobile.plugin.firecrawl.docs': 'Onde encontrar seu endereço',
  'mobile.plugin.firecrawl.prices': 'Compare em uma tabela os preços destes três sites.',
  'mobile.plugin.apify.tagline': 'Ferramentas prontas para coletar dados da web',
  'mobile.plugin.apify.description':
    'Os agentes escolhem entre milhares de ferramentas que leem redes sociais, mapas, lojas e outros sites. Você precisa de um token de API da Apify.',
  'mobile.plugin.apify.token': 'Token de API',
  'mobile.plugin.apify.reviews': 'Reúna as últimas avaliações do nosso café e faça um resumo.',
  'mobile.plugin.googleCloud.tagline': 'Cuidar dos seus projetos no Google Cloud',
  'mobile.plugin.googleCloud.description':
    'Os agentes usam o programa gcloud no computador do seu servidor, com as permissões da conta que está conectada lá.',
  'mobile.plugin.googleCloud.cost':
    'Qual dos nossos projetos do Google Cloud não teve tráfego ultimamente?',
  'mobile.plugin.figma.tagline': 'Criar a partir do design aberto no Figma',
  'mobile.plugin.figma.description':
    'Os agentes leem o design que você tem aberto no aplicativo Figma, no computador em que eles rodam.',
  'mobile.plugin.figma.build': 'Crie a página que selecionei no Figma.',
};
