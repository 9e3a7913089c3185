/*
 * Holds the Portuguese texts for everything that can go wrong with AI providers: setting up their
 * tools, downloading and checking their programs, custom endpoints, sign-in, outdated or missing
 * CLIs, and failed turns. Keys tend to start with the area or the provider they concern, and the
 * same failure is worded alike across providers, with "Baixe de novo" for damaged downloads and
 * "Espere terminar" for a CLI in mid-turn. Texts about one fixed provider name it directly, while
 * shared ones take it through {provider} or {name}. A change in wording usually has to be repeated
 * for each provider in the group.
 */
import type { Catalog } from '../catalog';

/**
 * Text in backticks, such as `codex --version`, is typed into a terminal and must not be
 * translated. In the outdated texts {version} is the version found, while the one required, such
 * as 2.1.232 for Claude Code, is fixed in the sentence and must follow the check it describes.
 * Where {detail} appears it stands after \n, on a line of its own below the advice. {providers}
 * takes several names at once, {provider} a single one. The Codex texts say "ChatGPT" for the copy
 * downloaded in the app, but "Codex CLI" for an installed one.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'O Dovik não conseguiu adicionar as ferramentas dele ao Codex. Confira se o config.toml do Codex é válido e pode ser alterado e reinicie o Dovik.',
  'error.provider.computerUseConfig':
    'O Dovik não conseguiu adicionar o uso do computador ao Codex. Confira se o config.toml do Codex é válido e pode ser alterado e reinicie o Dovik. Para seguir sem ele, desative o uso do computador nas configurações do agente.',
  'error.provider.codexUnresponsive':
    'O Codex parou de responder e o Dovik o fechou. Tente novamente.',
  'error.provider.acpUnresponsive':
    '{provider} não respondeu a tempo e o Dovik encerrou o programa. Tente novamente.',
  'error.provider.acpMcpNotLoaded':
    'As ferramentas do Dovik não carregaram em {provider}, então este agente não pode usá-las nem falar com os colegas. Talvez sua equipe lá bloqueie servidores MCP locais. Peça a um admin da equipe que os permita e tente novamente.',
  'error.provider.endpointsReadOnly':
    'Não é possível ler os provedores personalizados salvos, ou eles foram salvos por uma versão mais nova do Dovik. Atualize o Dovik para alterá-los.',
  'error.provider.endpointNoSecureStorage':
    'Este computador não tem um lugar seguro para uma chave de API ou um cabeçalho. Remova-os ou use um provedor personalizado que não precise deles.',
  'error.provider.endpointDuplicate':
    'Já existe um provedor personalizado com este ID. Remova-o primeiro ou use outro ID.',
  'error.provider.endpointNotSaved':
    'Este provedor personalizado não está mais salvo. Recarregue a lista e tente novamente.',
  'error.provider.endpointKeyForNewAddress':
    'O endereço tem um novo host ou uma nova porta. Digite de novo a chave de API e os cabeçalhos, para que os salvos não vão para o novo endereço.',
  'error.provider.endpointSecretUnreadable':
    'Este computador não consegue ler a chave de API e os cabeçalhos salvos. Digite-os de novo.',
  'error.provider.discoveryTimeout':
    '{host} não respondeu a tempo. Confira se o servidor está funcionando e tente novamente.',
  'error.provider.discoveryUnreachable':
    'O Dovik não conseguiu se conectar a {host}. Confira o endereço e se o servidor está funcionando.',
  'error.provider.discoveryRedirect':
    'O servidor em {host} aponta para outro endereço. Digite o endereço final.',
  'error.provider.discoveryRefused':
    'O servidor em {host} recusou a solicitação. Confira a chave de API e os cabeçalhos.',
  'error.provider.discoveryHttp':
    'O servidor em {host} respondeu com HTTP {status}. Confira o endereço e tente novamente.',
  'error.provider.discoveryTooLarge':
    'A lista de modelos de {host} é grande demais. Digite os modelos manualmente.',
  'error.provider.discoveryInvalid':
    'O servidor em {host} não enviou uma lista de modelos compatível com a da OpenAI. Confira o endereço.',
  'error.provider.detectionSettingsReadOnly':
    'Não é possível ler as configurações de detecção, ou elas foram salvas por uma versão mais nova do Dovik. Atualize o Dovik para alterá-las.',
  'error.provider.detectionEntryInvalid':
    'Digite um endereço http:// ou https:// sem senha, ou o caminho completo de uma pasta.',
  'error.provider.detectionEntriesTooMany':
    'Há endereços e pastas demais. Remova alguns e salve de novo.',
  'error.provider.credentialFileUnreadable':
    'Não é possível ler o arquivo de login deste provedor. Faça login no provedor de novo.',
  'error.provider.credentialFileTooLarge':
    'O arquivo de login deste provedor é grande demais. Faça login no provedor de novo.',
  'error.provider.archiveSpecialFile':
    'O download contém um link ou um arquivo especial, por isso o Dovik não o instalou. Baixe de novo.',
  'error.provider.archiveUnsafePath':
    'O download contém um arquivo com um caminho inseguro, por isso o Dovik não o instalou. Baixe de novo.',
  'error.provider.runtimeSpecialFile':
    'O programa instalado do provedor contém um link ou um arquivo especial. Remova-o e baixe de novo.',
  'error.provider.codexArchivePath':
    'O download do Codex contém um arquivo inesperado. Baixe de novo.',
  'error.provider.codexVersionUnexpected':
    'O download do Codex tem uma versão inesperada. Baixe de novo.',
  'error.provider.claudeArchivePath':
    'O download do Claude contém um arquivo inesperado. Baixe de novo.',
  'error.provider.claudePackageMismatch':
    'O download do Claude não é o pacote esperado. Baixe de novo.',
  'error.provider.claudeChecksum': 'O download do Claude está danificado. Baixe de novo.',
  'error.provider.claudeLicenseChecksum':
    'O arquivo de licença do download do Claude está danificado. Baixe de novo.',
  'error.provider.opencodeArchivePath':
    'O download do OpenCode contém um arquivo inesperado. Baixe de novo.',
  'error.provider.opencodePackageMismatch':
    'O download do OpenCode não é o pacote esperado. Baixe de novo.',
  'error.provider.opencodeChecksum': 'O download do OpenCode está danificado. Baixe de novo.',
  'error.provider.opencodeLicenseChecksum':
    'O arquivo de licença do download do OpenCode está danificado. Baixe de novo.',
  'error.provider.grokChecksum': 'O download do Grok está danificado. Baixe de novo.',
  'error.provider.grokLicenseChecksum':
    'O arquivo de licença do download do Grok está danificado. Baixe de novo.',
  'error.provider.grokNoticesChecksum':
    'O arquivo de avisos do download do Grok está danificado. Baixe de novo.',
  'error.provider.bunArchivePath': 'O download do Bun contém um arquivo inesperado. Baixe de novo.',
  'error.provider.bunPackageMismatch': 'O download do Bun não é o pacote esperado. Baixe de novo.',
  'error.provider.bunChecksum': 'O download do Bun está danificado. Baixe de novo.',
  'error.provider.bunLicenseChecksum':
    'O arquivo de licença do download do Bun está danificado. Baixe de novo.',
  'error.provider.bunxDamaged':
    'O iniciador de pacotes do Bun está faltando ou danificado. Baixe o Bun de novo.',
  'error.provider.releaseSourcesUnreachable':
    'O Dovik não conseguiu procurar novas versões dos provedores. Confira a conexão com a internet e tente novamente.',
  'error.provider.runtimesUnsupported':
    'O Dovik não consegue baixar programas de provedores neste sistema.',
  'error.provider.closing': 'O Dovik está fechando. Abra de novo para continuar.',
  'error.provider.removeWhileOn':
    'Desative este provedor primeiro e depois remova o download dele.',
  'error.provider.removeWhileDownloading': 'Espere o download terminar e depois remova-o.',
  'error.provider.removeIncomplete':
    'Outro programa está usando os arquivos desta CLI. Feche esse programa e tente novamente.',
  'error.provider.removeDownloadsFailed':
    'Não foi possível remover estas CLIs baixadas: {providers}. Feche os programas que as usam e tente novamente.',
  'error.provider.cliOverride':
    'O caminho para esta CLI foi definido manualmente. Remova esse caminho e atualize no Dovik.',
  'error.provider.runtimeUpdateIncomplete':
    'A atualização do programa do provedor não terminou. Tente novamente.',
  'error.provider.downloadHttp':
    'Não foi possível baixar o programa do provedor (HTTP {status}). Tente novamente mais tarde.',
  'error.provider.downloadNoData':
    'O download do programa do provedor veio vazio. Tente novamente.',
  'error.provider.downloadSize': 'O programa baixado tem um tamanho inesperado. Baixe de novo.',
  'error.provider.downloadIntegrity':
    'O programa baixado não passou na verificação de segurança. Baixe de novo.',
  'error.provider.runtimeReplacing':
    'Outra cópia do Dovik está instalando este programa. Espere terminar e tente novamente.',
  'error.provider.runtimeFilesInUse':
    'Outro programa está usando os arquivos deste provedor. Feche esse programa e instale de novo.',
  'error.provider.metadataHttp':
    'Não foi possível carregar os dados do programa do provedor (HTTP {status}). Tente novamente mais tarde.',
  'error.provider.metadataIntegrity':
    'Os dados do programa do provedor não passaram na verificação de segurança. Tente novamente.',
  'error.provider.diskSpace':
    'Não há espaço livre suficiente no disco para este provedor. Libere espaço e tente novamente.',
  'error.provider.unexpectedVersion':
    'O programa do provedor informa uma versão inesperada. Baixe de novo.',
  'error.provider.metadataNoData':
    'Os dados do programa do provedor vieram vazios. Tente novamente.',
  'error.provider.metadataTooLarge':
    'Os dados do programa do provedor são grandes demais. Tente novamente mais tarde.',
  'error.provider.requestFailed': 'O Dovik não conseguiu carregar {url}. {reason}',
  'error.provider.installRecordMismatch':
    'O programa do provedor não corresponde ao registro da instalação. Baixe de novo.',
  'error.provider.runtimeChecksum':
    'Os arquivos do programa deste provedor estão danificados. Baixe de novo.',
  'error.provider.codexReleaseShape':
    'O Dovik não consegue ler a lista de versões do Codex. Atualize o Dovik e tente novamente.',
  'error.provider.codexReleaseNoDownload':
    'Esta versão do Codex não tem, para este computador, um download que o Dovik possa verificar.',
  'error.provider.claudeReleaseShape':
    'O Dovik não consegue ler a lista de versões do Claude. Atualize o Dovik e tente novamente.',
  'error.provider.grokReleaseVersion':
    'O Dovik não consegue ler o número desta versão do Grok. Atualize o Dovik e tente novamente.',
  'error.provider.blockedListShape':
    'O Dovik não consegue ler a lista de versões bloqueadas. Atualize o Dovik e tente novamente.',
  'error.provider.releaseNoDownload':
    'A versão de {name} não tem um download que o Dovik possa verificar.',
  'error.provider.releaseSizeUnknown':
    'A versão não informa o tamanho do download. Tente novamente mais tarde.',
  'error.provider.releaseMetadataNotObject':
    'Não é possível ler os dados da versão. Tente novamente mais tarde.',
  'error.provider.releaseCheckHttp':
    'O Dovik não conseguiu procurar uma nova versão (HTTP {status}). Tente novamente mais tarde.',
  'error.provider.releaseMetadataTooLarge':
    'Os dados da versão são grandes demais. Tente novamente mais tarde.',
  'error.provider.idInvalid':
    'Um ID de provedor só pode ter letras minúsculas, números, `-` e `_`.',
  'error.provider.baseUrlInvalid': 'A URL base não é um endereço da web. Confira e salve de novo.',
  'error.provider.baseUrlProtocol': 'A URL base precisa começar com http:// ou https://.',
  'error.provider.baseUrlCredentials':
    'A URL base não pode conter nome de usuário nem senha. Coloque-os em um cabeçalho.',
  'error.provider.modelsRequired': 'Adicione pelo menos um modelo.',
  'error.provider.modelsTooMany': 'Há modelos demais. Remova alguns e salve de novo.',
  'error.provider.modelIdCharacter':
    'Um ID de modelo tem um caractere que não é permitido. Confira os IDs e salve de novo.',
  'error.provider.modelIdDuplicate': 'Dois modelos têm o mesmo ID. Altere um deles.',
  'error.provider.contextWindowInvalid':
    'A janela de contexto de um modelo precisa ser um número inteiro de tokens, de {min} a {max}.',
  'error.provider.headersTooMany': 'Há cabeçalhos demais. Remova alguns e salve de novo.',
  'error.provider.headerNameCharacter':
    'Um nome de cabeçalho tem um caractere que o HTTP não permite. Confira os nomes e salve de novo.',
  'error.provider.headerNameTooLong':
    'Um nome de cabeçalho é longo demais. Encurte-o e salve de novo.',
  'error.provider.headerNameDuplicate': 'Dois cabeçalhos têm o mesmo nome. Altere um deles.',
  'error.provider.headerValueInvalid':
    'Um valor de cabeçalho está faltando ou é longo demais. Confira os valores e salve de novo.',
  'error.provider.headerValueMissing': 'Digite o valor do cabeçalho {name}.',
  'error.provider.apiKeyTooLong':
    'A chave de API é longa demais. Confira se você copiou só a chave.',
  'error.provider.localOnly':
    'Os provedores só podem ser alterados no computador onde os agentes trabalham.',
  'error.provider.keyRequired': 'Digite a chave deste provedor.',
  'error.provider.keyTooLong':
    'Esta chave do provedor é longa demais. Confira se você copiou só a chave.',
  'error.provider.keyInvalidCharacters':
    'Esta chave do provedor tem um espaço ou outro caractere que nenhuma chave tem. Copie de novo.',
  'error.provider.noModel':
    'O provedor escolhido não tem nenhum modelo que você possa usar agora. Escolha outro provedor.',
  'error.provider.noModelNamed':
    'Nenhum modelo de {provider} pode ser usado agora. Escolha outro provedor.',
  'error.provider.acpNoModels':
    'Esta CLI não listou nenhum modelo, então o Dovik não tem o que oferecer. Confira a CLI e recarregue os provedores.',
  'error.provider.endpointRemoveBusy':
    'Este provedor personalizado está em uso. Espere o turno atual e a fila terminarem e depois remova-o.',
  'error.provider.codexOutdated':
    'O Codex CLI {version} é antigo demais. Atualize para a versão 0.156.0 ou mais nova.',
  'error.provider.codexNotStarted': 'O Codex CLI está instalado, mas não inicia.',
  'error.provider.codexNotStartedHint':
    'O Codex CLI está instalado, mas não inicia. Execute `codex --version` em um novo terminal para ver o motivo.',
  'error.provider.codexManagedNotStarted':
    'O ChatGPT foi baixado, mas não inicia. Baixe de novo no Dovik.',
  'error.provider.codexMissing': 'O ChatGPT ainda não foi baixado. Baixe no Dovik para continuar.',
  'error.provider.claudeOutdated':
    'O Claude Code {version} é antigo demais. Atualize para a versão 2.1.232 ou mais nova.',
  'error.provider.claudeNotStarted': 'O Claude CLI está instalado, mas não inicia.',
  'error.provider.claudeNotStartedHint':
    'O Claude CLI está instalado, mas não inicia. Execute `claude --version` em um novo terminal para ver o motivo.',
  'error.provider.claudeManagedNotStarted':
    'O Claude foi baixado, mas não inicia. Baixe de novo no Dovik.',
  'error.provider.claudeMissing': 'O Claude ainda não foi baixado. Baixe no Dovik para continuar.',
  'error.provider.grokOutdated':
    'O Grok CLI {version} é antigo demais. Atualize para a versão 1.0.5 ou mais nova.',
  'error.provider.grokNotStarted': 'O Grok CLI está instalado, mas não inicia.',
  'error.provider.grokNotStartedHint':
    'O Grok CLI está instalado, mas não inicia. Execute `grok --version` em um novo terminal para ver o motivo.',
  'error.provider.grokMissing': 'O Grok ainda não foi baixado. Baixe no Dovik para continuar.',
  'error.provider.opencodeNotStarted':
    'O OpenCode não inicia. Execute `opencode --version` em um terminal para ver o motivo.',
  'error.provider.opencodeMissing':
    'O OpenCode ainda não foi baixado. Baixe no Dovik para continuar.',
  'error.provider.codexVersionUnreadable':
    'Não foi possível ler a versão do Codex CLI. Atualize o Codex CLI e tente novamente.',
  'error.provider.claudeVersionUnreadable':
    'Não foi possível ler a versão do Claude CLI. Atualize o Claude CLI e tente novamente.',
  'error.provider.grokVersionUnreadable':
    'Não foi possível ler a versão do Grok CLI. Atualize o Grok CLI e tente novamente.',
  'error.provider.opencodeVersionUnreadable':
    'Não foi possível ler a versão do OpenCode. Atualize o OpenCode e tente novamente.',
  'error.provider.bunVersionUnreadable':
    'Não foi possível ler a versão do Bun. Baixe o Bun de novo.',
  'error.provider.connectBeforeProfile':
    'Primeiro conecte o provedor escolhido, depois crie o perfil.',
  'error.provider.cliNotReady':
    'A CLI de {provider} não está pronta ou ninguém fez login nela. Conecte-a nas configurações dos provedores.',
  'error.provider.cliTimedOut':
    '{provider} não respondeu a tempo. O computador pode estar ocupado. O Dovik vai tentar novamente sozinho.',
  'error.provider.cliTimedOutRefresh':
    '{provider} não respondeu a tempo. O computador pode estar ocupado. Recarregue os provedores para tentar novamente.',
  'error.provider.acpStartTimedOut':
    'A inicialização de {provider} levou mais de {seconds} segundos. O computador pode estar ocupado. Tente novamente mais tarde.',
  'error.provider.acpModelsTimedOut':
    'Os modelos de {provider} não chegaram em {seconds} segundos. O computador pode estar ocupado. Tente novamente mais tarde.',
  'error.provider.startStopped':
    'O Dovik parou de iniciar {provider}, porque houve várias falhas seguidas. Recarregue os provedores para tentar novamente.',
  'error.provider.tempDiskSpace':
    'Para iniciar {provider}, o computador precisa de pelo menos 1 GB livre no disco. Libere espaço e recarregue os provedores.',
  'error.provider.noCodeSignIn':
    'Não é possível fazer login em {provider} com um código. Escolha outra forma.',
  'error.provider.codeLoginNoLink':
    'O provedor não forneceu um link para o login. Tente novamente.',
  'error.provider.hostSignInEnded': 'O login em {provider} não foi concluído. Tente novamente.',
  'error.provider.codeLoginNotWaiting':
    'Nenhum login está esperando este código. Comece o login de novo.',
  'error.provider.codeLoginBadCode': 'Cole o código que a página de login mostra.',
  'error.provider.codeLoginRefused': 'O provedor não aceitou o código. Comece o login de novo.',
  'error.provider.codeLoginUnsupported':
    'Este servidor não aceita um código colado. Faça o login no próprio computador do servidor, no navegador.',
  'error.provider.cliBusyRetry':
    'A CLI de {provider} está no meio de um turno. Espere terminar e tente novamente.',
  'error.provider.cliSigningIn':
    'A CLI de {provider} está fazendo login. Conclua ou cancele o login e depois recarregue.',
  'error.provider.cliBusyUpdate':
    'A CLI de {provider} está no meio de um turno. Espere terminar e depois atualize.',
  'error.provider.cliSelectFailed':
    'O Dovik não conseguiu mudar para a CLI que instalou. Baixe de novo.',
  'error.provider.noAuthenticatedAccount':
    'O login em {provider} não retornou nenhuma conta. Faça login de novo.',
  'error.provider.signInExpired':
    'O login em {provider} expirou. Faça login de novo para continuar.',
  'error.provider.cliActivateFailed':
    'O Dovik não conseguiu ativar a CLI que instalou. Baixe de novo.',
  'error.provider.cliBusyReconnect':
    'A CLI de {provider} está no meio de um turno. Espere terminar e conecte de novo.',
  'error.provider.cliBusySignOut':
    'A CLI de {provider} está no meio de um turno. Espere terminar e depois desconecte.',
  'error.provider.opencodeCredentialsRejected':
    'O provedor do modelo não aceitou a chave de API. Corrija a chave do OpenCode nas configurações ou execute `opencode auth login` para definir a chave do provedor. Depois tente novamente ou escolha outro modelo.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'O OpenCode não tem login em {provider}. Escolha um modelo marcado como Free, cole uma chave do OpenCode Go nas configurações do OpenCode ou execute `opencode auth login` em um terminal. Depois tente novamente.',
  'error.provider.opencodeAuthRequiredUnknown':
    'O OpenCode não tem login no provedor deste modelo. Escolha um modelo marcado como Free, cole uma chave do OpenCode Go nas configurações do OpenCode ou execute `opencode auth login` em um terminal. Depois tente novamente.',
  'error.provider.customEndpointKeyRefused':
    'O provedor personalizado {provider} não aceitou a chave de API ou os cabeçalhos. Digite-os de novo em Configurações do servidor → Provedores de IA e tente novamente.',
  'error.provider.customEndpointKeyMissing':
    'O provedor personalizado {provider} precisa de uma chave de API. Adicione-a em Configurações do servidor → Provedores de IA e tente novamente.',
  'error.provider.opencodeKeyExpired':
    'A chave de API do OpenCode expirou. Crie uma nova chave no OpenCode Console, cole-a nas configurações do OpenCode e tente novamente.',
  'error.provider.opencodeServiceFailure':
    'O OpenCode não conseguiu terminar este turno, porque um serviço no computador dele falhou. Tente novamente. Se acontecer de novo, reconecte o OpenCode nas configurações.',
  'error.provider.opencodeRateLimited':
    'O provedor do modelo está recebendo solicitações demais. Espere alguns minutos ou escolha outro modelo e tente novamente.\n{detail}',
  'error.provider.opencodeBilling':
    'O provedor do modelo recusou a solicitação por causa da cobrança da conta. Esperar não adianta: adicione lá uma forma de pagamento ou créditos, ou escolha outro modelo.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'O provedor de modelos do OpenCode não aceitou um arquivo enviado. Escolha outro modelo para continuar. Confira suas rotinas salvas antes de criá-las de novo.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'Este modelo não consegue ler um arquivo ou uma imagem desta conversa. Escolha um modelo que leia arquivos e envie a mensagem de novo.',
};
