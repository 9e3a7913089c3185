/*
 * Brazilian Portuguese texts for two areas of a server's settings: the connectors that link agents
 * to outside services, and the vault holding logins, cards, contacts and API keys. Keys under
 * `mobile.server.connectors` are grouped by service, followed by status words and actions that are
 * not tied to one service; keys under `mobile.server.vault` follow after them. A value is either a
 * string or, where the grammar depends on a number, an object with `one` and `other` forms. The
 * index re-exports the whole object as `connectors`, vault texts included.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Plural entries repeat the whole phrase because the verb changes too: a {count} of 1 gives "1
 * conversa precisa de atenção", 3 gives "3 conversas precisam de atenção". `importResult` avoids
 * this with colons, so "Importados: 1. Pulados: 0." needs no second form. {workspace} also stands
 * for a Discord server, and "servidor do Discord" is spelled out since plain "servidor" means the
 * machine the agents run on. Telegram texts speak of one agent for all chats, Slack and Discord of
 * one per workspace, so wording cannot simply be copied across. Country keys end in two-letter
 * codes and follow code order, not name order: Alemanha (DE) comes after Suíça (CH).
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Conecte pelo Dovik no computador do servidor',
  'mobile.server.connectors.bitwarden.hostSummary': 'Deixe os agentes usarem logins do Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Os agentes em {host} podem entrar em sites com logins do Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Digite a chave de API e a senha mestra da sua conta do Bitwarden. Com elas, {host} faz o login pelos agentes.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Endereço do servidor',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Só mude se você faz login no Bitwarden em outro endereço. {host} precisa conseguir acessá-lo.',
  'mobile.server.connectors.bitwarden.clientId': 'ID do cliente',
  'mobile.server.connectors.bitwarden.clientSecret': 'Segredo do cliente',
  'mobile.server.connectors.bitwarden.masterPassword': 'Senha mestra',
  'mobile.server.connectors.bitwarden.keptHint':
    'Esta senha fica em {host}. Ela não é salva no seu celular.',
  'mobile.server.connectors.bitwarden.connect': 'Conectar',
  'mobile.server.connectors.bitwarden.connecting': 'Conectando…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} está se conectando ao Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Pasta',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Pasta no seu cofre do Bitwarden',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Os agentes só podem usar os logins desta pasta.',
  'mobile.server.connectors.bitwarden.disconnect': 'Desconectar o Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Desconectar o Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Os agentes em {host} não vão mais poder usar logins do Bitwarden.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'Deixe os agentes responderem no Discord',
  'mobile.server.connectors.discord.description':
    'Os agentes respondem a mensagens nos seus servidores do Discord.',
  'mobile.server.connectors.discord.connected': 'Conectado a {workspace}',
  'mobile.server.connectors.discord.many': '{count} servidores do Discord',
  'mobile.server.connectors.discord.attention': {
    one: '{count} servidor do Discord precisa de atenção',
    other: '{count} servidores do Discord precisam de atenção',
  },
  'mobile.server.connectors.discord.connect': 'Conectar o Discord',
  'mobile.server.connectors.discord.connectFooter':
    'O Discord abre no seu navegador. Escolha lá um servidor do Discord e você volta ao Dovik.',
  'mobile.server.connectors.discord.add': 'Conectar outro servidor do Discord',
  'mobile.server.connectors.discord.limit':
    'Você pode conectar até {count} servidores do Discord. Desconecte um para adicionar outro.',
  'mobile.server.connectors.discord.note':
    'Cada servidor do Discord tem um agente próprio que responde.',
  'mobile.server.connectors.discord.workspaceTitle': 'Servidor do Discord',
  'mobile.server.connectors.discord.workspaceDescription':
    'Os agentes respondem a mensagens neste servidor do Discord.',
  'mobile.server.connectors.discord.missingScopes':
    'O Discord não permite tudo de que o Dovik precisa: {scopes}. Conecte este servidor do Discord de novo.',
  'mobile.server.connectors.discord.retryAt':
    'O Discord pediu que o Dovik esperasse. Próxima tentativa: {time}.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'O Discord não aceita mais esta conexão. Reconecte.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} não consegue abrir o lugar onde guarda as senhas. Reinicie o Dovik lá e reconecte.',
  'mobile.server.connectors.discord.helpRelay':
    '{host} não está recebendo mensagens do Discord no momento. Reconecte ou tente novamente mais tarde.',
  'mobile.server.connectors.discord.orchestratorTitle': 'Agentes que respondem',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Estes agentes leem as mensagens do Discord e respondem a elas.',
  'mobile.server.connectors.discord.orchestratorNone':
    'Ninguém responde às mensagens do Discord até você adicionar um agente.',
  'mobile.server.connectors.discord.addAgent': 'Adicionar um agente para responder',
  'mobile.server.connectors.discord.agentPromptTitle': 'Adicionar um agente para responder?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace} já tem conexão, mas nenhum agente responde lá ainda.',
  'mobile.server.connectors.discord.disconnectTitle': 'Desconectar {workspace}?',
  'mobile.server.connectors.discord.disconnectBody':
    'Os agentes em {host} vão deixar de responder a mensagens em {workspace}.',
  'mobile.server.connectors.discord.disconnectKept': 'Seus agentes continuam no servidor.',
  'mobile.server.connectors.discord.disconnectDeleted':
    'O agente que respondia lá também será excluído.',
  'mobile.server.connectors.discord.installFailed':
    'Não foi possível conectar o Discord. Tente novamente.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'Deixe os agentes trabalharem com seus repositórios',
  'mobile.server.connectors.github.description':
    'Os agentes em {host} podem trabalhar com seus repositórios do GitHub.',
  'mobile.server.connectors.github.unavailable':
    'Este servidor não consegue fazer login no GitHub. Atualize o Dovik nele e tente novamente.',
  'mobile.server.connectors.github.connect': 'Conectar o GitHub',
  'mobile.server.connectors.github.codeTitle': 'Código de login',
  'mobile.server.connectors.github.codeFooter': 'Digite este código no GitHub.',
  'mobile.server.connectors.github.copyAndOpen': 'Copiar o código e abrir o GitHub',
  'mobile.server.connectors.github.accountTitle': 'Conta',
  'mobile.server.connectors.github.connectedAs': 'Conta conectada: {login}',
  'mobile.server.connectors.github.repositoriesTitle': 'Repositórios',
  'mobile.server.connectors.github.repositoriesFooter':
    'Os agentes só podem usar os repositórios que você escolher no GitHub.',
  'mobile.server.connectors.github.repositoriesLoading': 'Carregando…',
  'mobile.server.connectors.github.repositoriesFailed': 'Não foi possível carregar os repositórios',
  'mobile.server.connectors.github.chooseRepositories': 'Escolher repositórios no GitHub',
  'mobile.server.connectors.github.filterLabel': 'Buscar repositórios',
  'mobile.server.connectors.github.moreRepositories': {
    one: 'Mais {count} repositório não aparece nesta lista.',
    other: 'Mais {count} repositórios não aparecem nesta lista.',
  },
  'mobile.server.connectors.github.noRepositories': 'Nenhum repositório ainda',
  'mobile.server.connectors.github.noMatch': 'Nenhum repositório corresponde a “{query}”',
  'mobile.server.connectors.github.notConnected': 'Conecte o GitHub para ver os repositórios.',
  'mobile.server.connectors.github.private': 'Privado',
  'mobile.server.connectors.github.expired': 'Login expirado',
  'mobile.server.connectors.github.expiredBody':
    'O GitHub não aceita mais o login de {login}. Reconecte para continuar.',
  'mobile.server.connectors.github.disconnect': 'Desconectar o GitHub',
  'mobile.server.connectors.github.disconnectTitle': 'Desconectar o GitHub?',
  'mobile.server.connectors.github.disconnectBody':
    'Os agentes em {host} não vão mais poder usar os repositórios de {login}.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary': 'Deixe os agentes usarem logins do 1Password',
  'mobile.server.connectors.onePassword.description':
    'Os agentes em {host} podem entrar em sites com logins do 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Cole o token',
  'mobile.server.connectors.onePassword.howItWorks':
    'Crie no 1Password uma conta de serviço para os cofres que os agentes podem usar e cole aqui o token dela. Ele fica guardado em {host}.',
  'mobile.server.connectors.onePassword.connect': 'Conectar',
  'mobile.server.connectors.onePassword.connecting': 'Conectando…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} está se conectando ao 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Cofres',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Os agentes só podem usar logins destes cofres.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} login',
    other: '{count} logins',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Desconectar o 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Desconectar o 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Os agentes em {host} não vão mais poder usar logins do 1Password.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Deixe os agentes responderem no Slack',
  'mobile.server.connectors.slack.description':
    'Os agentes respondem a mensagens nos seus workspaces do Slack.',
  'mobile.server.connectors.slack.connected': 'Conectado a {workspace}',
  'mobile.server.connectors.slack.many': '{count} workspaces',
  'mobile.server.connectors.slack.attention': {
    one: '{count} workspace precisa de atenção',
    other: '{count} workspaces precisam de atenção',
  },
  'mobile.server.connectors.slack.connect': 'Conectar o Slack',
  'mobile.server.connectors.slack.connectFooter':
    'O Slack abre no seu navegador. Escolha lá um workspace e você volta ao Dovik.',
  'mobile.server.connectors.slack.add': 'Conectar outro workspace',
  'mobile.server.connectors.slack.limit':
    'Um servidor pode ter até {count} workspaces. Desconecte um para adicionar outro.',
  'mobile.server.connectors.slack.note': 'Cada workspace tem um agente próprio que responde.',
  'mobile.server.connectors.slack.workspaceTitle': 'Workspace do Slack',
  'mobile.server.connectors.slack.workspaceDescription':
    'Os agentes respondem a mensagens neste workspace.',
  'mobile.server.connectors.slack.missingScopes':
    'O Slack não permite tudo de que o Dovik precisa: {scopes}. Conecte este workspace de novo.',
  'mobile.server.connectors.slack.retryAt':
    'O Slack pediu que o Dovik esperasse. Próxima tentativa: {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'O Slack não aceita mais esta conexão. Reconecte.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} não consegue abrir o lugar onde guarda as senhas. Reinicie o Dovik lá e reconecte.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} não está recebendo mensagens do Slack no momento. Reconecte ou tente novamente mais tarde.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Agentes que respondem',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Estes agentes leem as mensagens do Slack e respondem a elas.',
  'mobile.server.connectors.slack.orchestratorNone':
    'Ninguém responde às mensagens do Slack até você adicionar um agente.',
  'mobile.server.connectors.slack.addAgent': 'Adicionar um agente para responder',
  'mobile.server.connectors.slack.agentPromptTitle': 'Adicionar um agente para responder?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} já tem conexão, mas nenhum agente responde lá ainda.',
  'mobile.server.connectors.slack.disconnectTitle': 'Desconectar {workspace}?',
  'mobile.server.connectors.slack.disconnectBody':
    'Os agentes em {host} vão deixar de responder a mensagens em {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'Seus agentes continuam no servidor.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'O agente que respondia lá também será excluído.',
  'mobile.server.connectors.slack.installFailed':
    'Não foi possível conectar o Slack. Tente novamente.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'Deixe os agentes responderem no Telegram',
  'mobile.server.connectors.telegram.description':
    'Um agente responde a mensagens nas suas conversas do Telegram.',
  'mobile.server.connectors.telegram.connected': {
    one: '{count} conversa',
    other: '{count} conversas',
  },
  'mobile.server.connectors.telegram.attention': {
    one: '{count} conversa precisa de atenção',
    other: '{count} conversas precisam de atenção',
  },
  'mobile.server.connectors.telegram.linkTitle': 'Vincular uma conversa',
  'mobile.server.connectors.telegram.linkAnother': 'Vincular outra conversa',
  'mobile.server.connectors.telegram.linkFooter':
    'O Telegram abre. Termine lá, e a conversa aparece aqui.',
  'mobile.server.connectors.telegram.limit':
    'Você pode vincular até {count} conversas. Desconecte uma para adicionar outra.',
  'mobile.server.connectors.telegram.addToGroup': 'Adicionar a um grupo',
  'mobile.server.connectors.telegram.openDirectChat': 'Abrir uma conversa direta',
  'mobile.server.connectors.telegram.groupTitle': 'Grupo do Telegram',
  'mobile.server.connectors.telegram.groupDescription':
    'O agente responde a mensagens neste grupo.',
  'mobile.server.connectors.telegram.directTitle': 'Conversa direta',
  'mobile.server.connectors.telegram.directDescription':
    'O agente responde a mensagens nesta conversa.',
  'mobile.server.connectors.telegram.retryAt':
    'O Telegram pediu que o Dovik esperasse. Próxima tentativa: {time}.',
  'mobile.server.connectors.telegram.helpRelay':
    '{host} não está recebendo mensagens do Telegram no momento. Reconecte ou tente novamente mais tarde.',
  'mobile.server.connectors.telegram.helpRemoved':
    'O Dovik foi removido desta conversa. Desconecte-a aqui ou vincule-a de novo.',
  'mobile.server.connectors.telegram.helpError':
    'Esta conversa não está funcionando no momento. Reconecte.',
  'mobile.server.connectors.telegram.orchestratorTitle': 'Agente que responde',
  'mobile.server.connectors.telegram.orchestratorDescription':
    'Um agente responde em todas as conversas do Telegram.',
  'mobile.server.connectors.telegram.orchestratorNone':
    'Ninguém responde às mensagens do Telegram até você adicionar um agente.',
  'mobile.server.connectors.telegram.addAgent': 'Adicionar um agente para responder',
  'mobile.server.connectors.telegram.disconnectTitle': 'Desconectar {chat}?',
  'mobile.server.connectors.telegram.disconnectBody':
    'O agente vai deixar de responder a mensagens em {chat}.',
  'mobile.server.connectors.telegram.disconnectKept': 'Seus agentes continuam no servidor.',
  'mobile.server.connectors.telegram.disconnectDeleted': 'O agente também será excluído.',
  'mobile.server.connectors.onServer': 'Em {name}',
  'mobile.server.connectors.notSetUp': 'Não configurado',
  'mobile.server.connectors.available': 'Conectores disponíveis',
  'mobile.server.connectors.statusConnected': 'Conectado',
  'mobile.server.connectors.statusAttention': 'Atenção',
  'mobile.server.connectors.statusConnecting': 'Conectando',
  'mobile.server.connectors.statusPaused': 'Em pausa',
  'mobile.server.connectors.statusExpired': 'Login expirado',
  'mobile.server.connectors.statusNotSetUp': 'Não configurado',
  'mobile.server.connectors.statusUnknown': 'Status desconhecido',
  'mobile.server.connectors.localOnly': 'Só no computador',
  'mobile.server.connectors.readFailed': 'Não foi possível carregar este conector',
  'mobile.server.connectors.unavailable':
    'Só proprietários e admins deste servidor podem gerenciar os conectores dele.',
  'mobile.server.connectors.unsupported':
    'Atualize o Dovik neste servidor para usar este conector.',
  'mobile.server.connectors.actionFailed': '{name} não conseguiu fazer isso. Tente novamente.',
  'mobile.server.connectors.openFailed': 'Não foi possível abrir esta página. Tente novamente.',
  'mobile.server.connectors.notInBrowser':
    'Para conectar {name}, use o app Dovik no celular. Em um navegador, pode não funcionar.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'Responder a mensagens',
  'mobile.server.connectors.reconnect': 'Reconectar',
  'mobile.server.connectors.disconnect': 'Desconectar',
  'mobile.server.connectors.noAgent': 'Nenhum agente',
  'mobile.server.connectors.broken': 'No momento, os agentes não podem responder aqui.',
  'mobile.server.connectors.unanswered': 'Nenhum agente responde aqui ainda.',
  'mobile.server.connectors.addAgent': 'Adicionar agente',
  'mobile.server.connectors.later': 'Mais tarde',
  'mobile.server.vault.description':
    'Os agentes em {host} podem usar o que você guarda aqui, por exemplo, para entrar em sites ou pagar.',
  'mobile.server.vault.loadFailed': 'Não foi possível carregar o cofre',
  'mobile.server.vault.statusUnavailable':
    'O cofre de {host} não está disponível. Reinicie o Dovik lá e tente novamente.',
  'mobile.server.vault.statusUnreadable':
    '{host} não consegue ler o próprio cofre. Abra o cofre no Dovik do computador do servidor.',
  'mobile.server.vault.unavailable':
    'Só proprietários e admins deste servidor podem gerenciar o cofre dele.',
  'mobile.server.vault.unsupported': 'Atualize o Dovik neste servidor para usar o cofre dele.',
  'mobile.server.vault.empty': 'Nada aqui ainda',
  'mobile.server.vault.gone': 'Isto não está mais no cofre.',
  'mobile.server.vault.addedBy': 'Adicionado por {name}',
  'mobile.server.vault.logins': 'Logins',
  'mobile.server.vault.addLogin': 'Adicionar login',
  'mobile.server.vault.newLogin': 'Novo login',
  'mobile.server.vault.cards': 'Cartões',
  'mobile.server.vault.addCard': 'Adicionar cartão',
  'mobile.server.vault.newCard': 'Novo cartão',
  'mobile.server.vault.cardEnding': 'Cartão com final {last4}',
  'mobile.server.vault.cardSummary': 'Final {last4} · Validade: {date}',
  'mobile.server.vault.contacts': 'Contatos',
  'mobile.server.vault.addContact': 'Adicionar contato',
  'mobile.server.vault.newContact': 'Novo contato',
  'mobile.server.vault.contactUntitled': 'Contato sem nome',
  'mobile.server.vault.apiKeys': 'Chaves de API',
  'mobile.server.vault.addApiKey': 'Adicionar chave de API',
  'mobile.server.vault.newApiKey': 'Nova chave de API',
  'mobile.server.vault.apiKeysFooter':
    'Os agentes em {host} podem usar estas chaves nos comandos deles.',
  'mobile.server.vault.import': 'Importar de um arquivo CSV',
  'mobile.server.vault.importing': 'Importando…',
  'mobile.server.vault.importFooter':
    'Escolha um arquivo CSV com seus logins. {host} lê o arquivo e adiciona o que puder.',
  'mobile.server.vault.importResult': 'Importados: {imported}. Pulados: {skipped}.',
  'mobile.server.vault.importReadFailed': 'Não foi possível ler este arquivo. Escolha outro.',
  'mobile.server.vault.importNotUtf8':
    'Algumas letras deste arquivo não podem ser lidas. Salve-o como “CSV UTF-8” e escolha-o de novo.',
  'mobile.server.vault.importTooLarge':
    'Este arquivo é grande demais para {host}. Divida-o em arquivos menores.',
  'mobile.server.vault.importFailed': 'Não foi possível importar o arquivo. Tente novamente.',
  'mobile.server.vault.importCut':
    'A conexão caiu durante a importação. Confira quais logins já estão lá antes de tentar novamente.',
  'mobile.server.vault.website': 'Site',
  'mobile.server.vault.websiteHint': 'Os agentes usam o login só neste site.',
  'mobile.server.vault.username': 'Nome de usuário',
  'mobile.server.vault.password': 'Senha',
  'mobile.server.vault.notes': 'Notas',
  'mobile.server.vault.label': 'Apelido',
  'mobile.server.vault.nameOnCard': 'Nome no cartão',
  'mobile.server.vault.cardNumber': 'Número do cartão',
  'mobile.server.vault.expMonth': 'Mês',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': 'Ano',
  'mobile.server.vault.expYearPlaceholder': 'AAAA',
  'mobile.server.vault.securityCode': 'Código de segurança',
  'mobile.server.vault.secretSaved': 'Salvo. Digite um novo para substituir.',
  'mobile.server.vault.secretSavedShort': 'Salvo',
  'mobile.server.vault.secretHint':
    'Este segredo fica guardado em {host}. Você pode substituí-lo, mas não vê-lo de novo.',
  'mobile.server.vault.billingContact': 'Contato de cobrança',
  'mobile.server.vault.billingNone': 'Nenhum',
  'mobile.server.vault.fillSites': 'Sites para este cartão',
  'mobile.server.vault.fillSitesFooter':
    'Os agentes podem usar o cartão nestes sites. Toque em um site para removê-lo.',
  'mobile.server.vault.removeSite': 'Remover {site}',
  'mobile.server.vault.fullName': 'Nome completo',
  'mobile.server.vault.address': 'Endereço',
  'mobile.server.vault.address2': 'Complemento',
  'mobile.server.vault.postalCode': 'Código postal',
  'mobile.server.vault.city': 'Cidade',
  'mobile.server.vault.region': 'Estado ou região',
  'mobile.server.vault.country': 'País',
  'mobile.server.vault.countryNone': 'Nenhum país',
  'mobile.server.vault.countryName.AT': 'Áustria',
  'mobile.server.vault.countryName.AU': 'Austrália',
  'mobile.server.vault.countryName.BE': 'Bélgica',
  'mobile.server.vault.countryName.CA': 'Canadá',
  'mobile.server.vault.countryName.CH': 'Suíça',
  'mobile.server.vault.countryName.DE': 'Alemanha',
  'mobile.server.vault.countryName.DK': 'Dinamarca',
  'mobile.server.vault.countryName.ES': 'Espanha',
  'mobile.server.vault.countryName.FR': 'França',
  'mobile.server.vault.countryName.GB': 'Reino Unido',
  'mobile.server.vault.countryName.IE': 'Irlanda',
  'mobile.server.vault.countryName.IT': 'Itália',
  'mobile.server.vault.countryName.JP': 'Japão',
  'mobile.server.vault.countryName.NL': 'Países Baixos',
  'mobile.server.vault.countryName.PL': 'Polônia',
  'mobile.server.vault.countryName.SE': 'Suécia',
  'mobile.server.vault.countryName.US': 'Estados Unidos',
  'mobile.server.vault.phone': 'Telefone',
  'mobile.server.vault.email': 'E-mail',
  'mobile.server.vault.variableName': 'Nome',
  'mobile.server.vault.variableNamePlaceholder': 'MINHA_CHAVE_API',
  'mobile.server.vault.variableNameHint':
    'Use letras maiúsculas, números e “_”. Comece com uma letra.',
  'mobile.server.vault.apiKey': 'Chave',
  'mobile.server.vault.addConfirm': 'Adicionar',
  'mobile.server.vault.addFailed': 'Não foi possível adicionar isto ao cofre. Tente novamente.',
  'mobile.server.vault.saveFailed': 'Não foi possível salvar suas alterações. Tente novamente.',
  'mobile.server.vault.delete': 'Excluir',
  'mobile.server.vault.deleteTitle': 'Excluir isto do cofre?',
  'mobile.server.vault.deleteBody':
    'Os agentes em {host} não vão mais poder usar isto. Não dá para desfazer.',
  'mobile.server.vault.deleteConfirm': 'Excluir',
};
