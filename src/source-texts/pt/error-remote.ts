/*
 * Supplies the Portuguese text for failures in reaching a server remotely: account sign-in,
 * invites, pairing, signalling, the WebRTC link, file transfers and refreshes of history. It is
 * plain data with no logic, so choosing a key and filling its placeholders happen in whatever code
 * reads the map. A key states the technical cause, while its text tells the user what happened in
 * everyday words and, in nearly all entries, what to do next. Several causes therefore share
 * almost the same wording but stay separate keys, because the advice or the party at fault
 * differs.
 */
import type { Catalog } from '../catalog';

/**
 * Keys are lookup identifiers and tokens in braces are filled by name, so translate neither: with
 * status 503, hostRefused reads "(código 503)". The word "segundos" is fixed text, so {seconds}
 * needs a bare number. Keep the advice distinct when rewording. "Tente novamente" repeats the
 * action, whereas "Conecte-se de novo" asks for a new connection. An invite with a mismatched
 * fingerprint calls for a new invite, inviteKeyConflict sends the user to the owner before
 * joining, and pairedIdentityChanged asks for pairing again. taskHistoryRefreshFailed says the
 * task did change, so its advice is to reopen the channel, not to repeat the change.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'Entre na sua conta para ver seus servidores.',
  'error.remote.accountSessionEnded': 'A sessão da sua conta terminou. Entre de novo.',
  'error.remote.accountSessionInactive':
    'Sua conta não está mais conectada neste celular. Entre de novo para continuar.',
  'error.remote.appInBackground':
    'A conexão fica em pausa enquanto o app está em segundo plano. Abra o app para continuar.',
  'error.remote.attachmentBusy':
    'Outro arquivo ainda está sendo enviado. Espere e tente novamente.',
  'error.remote.attachmentConnectionChanged':
    'A conexão mudou antes que isto pudesse ser enviado. Tente novamente.',
  'error.remote.attachmentConnectionClosed':
    'A conexão caiu antes de o arquivo chegar inteiro. Tente novamente.',
  'error.remote.attachmentRejected':
    'O servidor não aceitou o arquivo. Tente novamente ou escolha outro.',
  'error.remote.attachmentTooLarge': 'Este arquivo é grande demais para enviar. Escolha um menor.',
  'error.remote.browserViewChanged':
    'Outra aba do navegador foi aberta nesse meio-tempo. Abra esta de novo.',
  'error.remote.browserViewNotConnected':
    'O navegador ainda não está conectado. Espere um pouco e tente novamente.',
  'error.remote.channelBackpressure':
    'A conexão está lenta demais no momento. Tente novamente em uma rede mais rápida.',
  'error.remote.channelDeleteUnsupported':
    'Este servidor ainda não consegue excluir canais. Atualize o servidor e tente novamente.',
  'error.remote.channelNotOpen':
    'A conexão com o servidor ainda não está pronta. Tente novamente daqui a pouco.',
  'error.remote.channelsUnsupported':
    'Este servidor ainda não tem canais. Atualize o servidor para usá-los.',
  'error.remote.connectionDropped':
    'O outro lado da conexão mudou, e o app a fechou por segurança. Conecte-se de novo.',
  'error.remote.connectionReplaced': 'Uma conexão mais nova substituiu esta. Tente novamente.',
  'error.remote.connectionStepFailed': 'Algo deu errado ao conectar.',
  'error.remote.dataBeforeAuth':
    'O servidor enviou dados antes de provar a identidade dele, e o app fechou a conexão. Conecte-se de novo.',
  'error.remote.dataChannelFailed': 'Parte da conexão com o servidor falhou. Conecte-se de novo.',
  'error.remote.desktopDidNotConnect':
    'O servidor não se conectou a tempo. Confira se ele está funcionando e tente novamente.',
  'error.remote.desktopIdentityNotVerified':
    'O servidor não conseguiu provar a identidade dele, e o app não se conectou. Peça ao proprietário que verifique.',
  'error.remote.desktopOffline':
    'O servidor está offline. Confira se ele está ligado e com internet.',
  'error.remote.desktopRequestTimeout':
    'O servidor demorou demais para responder. Tente novamente.',
  'error.remote.desktopRestoreNeeded':
    'A conexão terminou enquanto o app estava em segundo plano. Conecte-se de novo.',
  'error.remote.directoryTimeout':
    'Demorou demais para acessar sua conta. Confira sua conexão com a internet e tente novamente.',
  'error.remote.directoryUnreachable':
    'Não é possível acessar sua conta. Confira sua conexão com a internet e tente novamente.',
  'error.remote.downloadDamaged': 'O arquivo chegou danificado. Baixe de novo.',
  'error.remote.downloadIncomplete': 'Falta uma parte do arquivo. Baixe de novo.',
  'error.remote.downloadIncompleteRetry': 'O download parou antes do fim. Tente novamente.',
  'error.remote.downloadTimeout':
    'O download demorou demais. Tente novamente em uma rede mais rápida.',
  'error.remote.downloadTooLarge': 'Este arquivo é grande demais para baixar. Peça um menor.',
  'error.remote.eventStreamGap':
    'Algumas atualizações do servidor se perderam. Conecte-se de novo para ver todas.',
  'error.remote.formUnavailable': 'Esta pergunta foi encerrada e não precisa mais de resposta.',
  'error.remote.historyRefreshFailed':
    'Não foi possível carregar as mensagens mais recentes. Abra o canal de novo para vê-las.',
  'error.remote.hostBusy':
    'O servidor está ocupado com outras conexões. Tente novamente em um minuto.',
  'error.remote.hostConnectionOffline':
    'Não há conexão aberta com o servidor. Espere ela voltar e tente novamente.',
  'error.remote.hostNotRegistered':
    'Este servidor não está configurado para acesso remoto. Ative o acesso remoto nele e tente novamente.',
  'error.remote.hostOffline': 'Não é possível acessar o servidor. Confira se ele está funcionando.',
  'error.remote.hostOtherAccount':
    'Este servidor é de outra conta. Entre com essa conta para usá-lo.',
  'error.remote.hostRefused':
    'O servidor recusou a conexão (código {status}). Tente novamente mais tarde.',
  'error.remote.hostSessionActive':
    'O servidor ainda tem outra sessão aberta. Feche-a lá e tente novamente.',
  'error.remote.iceDisconnected':
    'A conexão com o servidor foi interrompida. Confira sua conexão com a internet.',
  'error.remote.iceFailed':
    'Sua rede não deixa o app chegar ao servidor. Tente outro Wi-Fi ou os dados móveis.',
  'error.remote.inviteAlreadyUsed': 'Este convite já foi usado. Peça um novo.',
  'error.remote.inviteFingerprintMismatch':
    'Este convite não corresponde à identidade do servidor. Peça um novo.',
  'error.remote.inviteHostKeyMissing': 'Este convite está incompleto. Peça um novo.',
  'error.remote.inviteKeyConflict':
    'A identidade deste servidor mudou desde a última vez que você o usou. Fale com o proprietário antes de entrar.',
  'error.remote.inviteNotFound': 'Este convite não existe ou não vale mais. Peça um novo.',
  'error.remote.inviteOtherService':
    'Este convite é de outro serviço de contas. Entre nele para aceitar o convite.',
  'error.remote.malformedEvent':
    'O servidor enviou uma atualização que este app não consegue ler. Atualize o app e conecte-se de novo.',
  'error.remote.memberLimitReached':
    'Este servidor está cheio. Peça ao proprietário que libere um lugar para você.',
  'error.remote.membershipEnded':
    'Você não faz mais parte deste servidor. Peça um novo convite ao proprietário.',
  'error.remote.mobileUpdateRequired':
    'Este app e este servidor não funcionam juntos. Atualize os dois e conecte-se de novo.',
  'error.remote.operationFailed': 'Algo deu errado. Tente novamente.',
  'error.remote.pairedIdentityChanged':
    'A identidade do servidor com que você fez o pareamento mudou. Pareie este celular de novo.',
  'error.remote.permanentInviteNoEmail':
    'Um convite permanente não pode ser enviado por e-mail. Compartilhe o link dele.',
  'error.remote.preferencesUnreadable':
    'Não é possível ler as configurações deste servidor salvas no celular. Reinicie o app e tente novamente.',
  'error.remote.relayUnavailable':
    'Não há caminho até o servidor no momento. Tente novamente em alguns minutos.',
  'error.remote.remoteNotConfigured':
    'O acesso remoto não está configurado neste serviço de contas. Fale com quem o administra.',
  'error.remote.requestFailedStatus':
    'A solicitação não funcionou (código {status}). Tente novamente.',
  'error.remote.requestNotSent': 'Não foi possível enviar a solicitação. Tente novamente.',
  'error.remote.selectedServerOffline':
    'Este servidor não está conectado. Espere ele voltar e tente novamente.',
  'error.remote.selfHostedInviteNoEmail':
    'Este serviço de contas não envia e-mails. Compartilhe o link do convite.',
  'error.remote.serverConnectionReplaced':
    'O app passou para uma conexão mais nova com o servidor. Tente novamente.',
  'error.remote.serverDisconnected': 'A conexão com o servidor foi fechada. Tente novamente.',
  'error.remote.serverRequestFailed': 'O servidor não conseguiu fazer isso. Tente novamente.',
  'error.remote.serviceRequestFailed':
    'O serviço de contas não conseguiu fazer isso. Tente novamente.',
  'error.remote.sessionEnded': 'Sua sessão com este servidor terminou. Conecte-se de novo.',
  'error.remote.sessionInvalid': 'Sua sessão com este servidor não é válida. Conecte-se de novo.',
  'error.remote.sessionNotActive':
    'Sua sessão com este servidor não está mais ativa. Conecte-se de novo.',
  'error.remote.signalClosed':
    'O serviço de conexão fechou a conexão antes de o servidor responder. Tente novamente daqui a pouco.',
  'error.remote.signalInvalidMessage':
    'O serviço de conexão não entendeu este app. Atualize o app e tente novamente.',
  'error.remote.signalOffline':
    'Não é possível acessar o serviço de conexão no momento. Tente novamente em um minuto.',
  'error.remote.signalPermissionDenied':
    'Você não tem acesso a este servidor. Peça um convite ao proprietário.',
  'error.remote.signalProtocolError':
    'Este app e o serviço de conexão não funcionam juntos. Atualize o app e tente novamente.',
  'error.remote.signalRateLimited':
    'Houve muitas tentativas de conexão. A próxima começa em {seconds} segundos.',
  'error.remote.signalRefused':
    'O serviço de conexão recusou a conexão. Tente novamente mais tarde.',
  'error.remote.taskHistoryRefreshFailed':
    'A tarefa foi alterada, mas não foi possível carregar as mensagens dela. Abra o canal de novo para vê-las.',
  'error.remote.ticketInvalid': 'A autorização desta conexão não é válida. Conecte-se de novo.',
  'error.remote.ticketInvalidOrExpired':
    'A autorização desta conexão não vale mais. Conecte-se de novo.',
  'error.remote.tooManyConnections':
    'Há dispositivos demais usando este servidor ao mesmo tempo. Desconecte um deles e tente novamente.',
  'error.remote.tooManyDownloads':
    'Há downloads demais em andamento. Espere um terminar e tente novamente.',
  'error.remote.uploadCancelled':
    'Você interrompeu o envio. Envie o arquivo de novo quando quiser.',
  'error.remote.uploadTimeout':
    'O envio do arquivo demorou demais. Tente novamente em uma rede mais rápida.',
  'error.remote.webRtcConnectionFailed': 'A conexão com o servidor falhou. Tente novamente.',
};
