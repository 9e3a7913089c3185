/*
 * Brazilian Portuguese texts for getting into an account on a phone, either with a code sent by
 * e-mail or by scanning a QR code shown on a computer, plus the camera permission and scanner
 * screens and the errors around accounts, profiles and devices. The module holds data and no
 * logic: each key maps to a finished string, and the code that shows a text picks it by key. The
 * index beside it re-exports this `messages` object as `auth`, because the sibling catalogs export
 * theirs under the same name. The import is type-only, so it leaves nothing behind at run time.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Names in braces are slots to be filled and must stay untranslated: with {time} as 0:30,
 * `checkAgainIn` reads "Verificar de novo em 0:30". Some texts depend on others.
 * `deliveryUnconfirmed` quotes the label in `checkDelivery`, so both must change together, and the
 * three help steps carry their own numbers, so reordering them means editing the strings.
 * `email.error.codeExpired` concerns the mailed code, while `error.codeExpired` sends the user
 * back to the computer for a new one. Limits such as 80 visible characters or JPEG, PNG and WebP
 * are only worded here, so they have to agree with the checks that enforce them.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'Entrar por e-mail',
  'mobile.auth.email.description':
    'Enviamos um código para você entrar. Não precisa de senha e, se o endereço for novo, criamos uma conta para você.',
  'mobile.auth.email.label': 'Seu endereço de e-mail',
  'mobile.auth.email.placeholder': 'nome@exemplo.com',
  'mobile.auth.email.send': 'Enviar código',
  'mobile.auth.email.sending': 'Enviando código…',
  'mobile.auth.email.checkDelivery': 'Verificar de novo',
  'mobile.auth.email.checkAgainIn': 'Verificar de novo em {time}',
  'mobile.auth.email.tryAgainIn': 'Tentar de novo em {time}',
  'mobile.auth.email.useQrCode': 'Escanear um código',
  'mobile.auth.email.codeTitle': 'Confira seu e-mail',
  'mobile.auth.email.codeSent':
    'Enviamos um código para {email}. Ele pode levar um minuto para chegar.',
  'mobile.auth.email.codeLabel': 'Código do e-mail',
  'mobile.auth.email.codeResent': 'Um novo código está a caminho.',
  'mobile.auth.email.developmentCode': 'Código de desenvolvimento: {code}',
  'mobile.auth.email.verifying': 'Entrando…',
  'mobile.auth.email.verified': 'Você entrou na conta',
  'mobile.auth.email.resend': 'Enviar novo código',
  'mobile.auth.email.resendIn': 'Reenviar em {time}',
  'mobile.auth.email.resending': 'Enviando novo código…',
  'mobile.auth.email.sendNewCode': 'Enviar novo código',
  'mobile.auth.email.changeEmail': 'Usar outro endereço',
  'mobile.auth.email.error.codeExpired': 'Este código expirou. Peça um novo.',
  'mobile.auth.email.error.codeIncorrect':
    'Este código não está certo. Confira o e-mail e tente novamente.',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'Não sabemos ao certo se o código foi enviado. Toque em “Verificar de novo” para continuar.',
  'mobile.auth.email.error.invalidEmail': 'Digite um endereço de e-mail válido.',
  'mobile.auth.email.error.sendFailed': 'Não foi possível enviar o código. Tente novamente.',
  'mobile.auth.email.error.tooManyAttempts': 'Muitos códigos incorretos. Peça um novo.',
  'mobile.auth.email.error.verifyFailed': 'Não foi possível verificar o código. Tente novamente.',
  'mobile.auth.email.error.wait':
    'Você acabou de pedir um código. Espere um pouco e tente novamente.',
  'mobile.auth.error.accountServiceUnreachable':
    'Não foi possível acessar o Dovik. Confira sua conexão com a internet e tente novamente.',
  'mobile.auth.error.alreadySignedIn':
    'Este celular já está conectado a uma conta. Feche o app e abra de novo para continuar.',
  'mobile.auth.error.codeExpired':
    'Este código expirou ou já foi usado. Mostre um novo no seu computador.',
  'mobile.auth.error.codeOutdated':
    'Este código é de uma versão antiga do Dovik. Atualize o Dovik no seu computador e mostre um novo código.',
  'mobile.auth.error.connectionInProgress':
    'O login já está em andamento. Espere um pouco até terminar.',
  'mobile.auth.error.desktopSession':
    'Para sair da conta neste computador, use o Dovik no próprio computador.',
  'mobile.auth.error.desktopUnreachable':
    'Não foi possível acessar seu computador. Conecte este celular à mesma rede e tente novamente.',
  'mobile.auth.error.disconnectFailed':
    'Não foi possível desconectar este dispositivo. Tente novamente.',
  'mobile.auth.error.invalidCode':
    'Isto não serve para conectar um celular. Use o código ou o link que o Dovik mostra no seu computador.',
  'mobile.auth.error.nameLength': 'Digite um nome de até 80 caracteres visíveis.',
  'mobile.auth.error.photoConflict':
    'Seu perfil foi alterado em outro lugar ao mesmo tempo. Tente novamente.',
  'mobile.auth.error.photoInvalid':
    'Não dá para usar esta foto. Escolha uma imagem JPEG, PNG ou WebP.',
  'mobile.auth.error.photoTooLarge': 'Esta foto é grande demais. Escolha uma menor.',
  'mobile.auth.error.profileSaveFailed': 'Não foi possível salvar seu perfil. Tente novamente.',
  'mobile.auth.error.revokePreviousFailed':
    'Não foi possível sair da conta usada aqui antes. Confira sua conexão com a internet e tente novamente.',
  'mobile.auth.error.sessionEnded': 'Sua sessão foi encerrada. Entre de novo para continuar.',
  'mobile.auth.error.sessionsLoadFailed':
    'Não foi possível carregar seus dispositivos. Tente novamente.',
  'mobile.auth.error.signOutUnconfirmed':
    'Não foi possível confirmar que você saiu. Tente novamente.',
  'mobile.auth.error.tooManyChanges':
    'Você alterou seu perfil muitas vezes seguidas. Espere um pouco e tente novamente.',
  'mobile.auth.error.useSignOut':
    'Este é o celular que está na sua mão. Use “Sair” para sair da conta.',
  'mobile.auth.error.verifyFailed': 'Não foi possível verificar sua conta. Tente novamente.',
  'mobile.auth.scanQrCode': 'Escanear um código QR',
  'mobile.auth.signIn.subtitle': 'Escolha como você quer entrar.',
  'mobile.auth.signIn.emailButton': 'Receber código por e-mail',
  'mobile.auth.signIn.helpTitle': 'Onde está o código QR?',
  'mobile.auth.signIn.helpStep1': '1. Abra o Dovik no seu computador.',
  'mobile.auth.signIn.helpStep2': '2. Escolha a opção de conectar um celular.',
  'mobile.auth.signIn.helpStep3': '3. Escaneie o código que aparece.',
  'mobile.auth.camera.title': 'Deixe o Dovik usar a câmera',
  'mobile.auth.camera.pairingReason': 'A câmera lê o código QR no seu computador. Nada é gravado.',
  'mobile.auth.camera.invitationReason': 'A câmera lê o código QR do seu convite. Nada é gravado.',
  'mobile.auth.camera.blocked':
    'A câmera está desativada para o Dovik. Permita o uso nas configurações e volte aqui.',
  'mobile.auth.camera.allow': 'Permitir câmera',
  'mobile.auth.camera.openSettings': 'Abrir configurações',
  'mobile.auth.scanner.scanAgain': 'Escanear de novo',
  'mobile.auth.scanner.connecting': 'Código encontrado. Entrando…',
  'mobile.auth.scanner.connectFailed': 'Não foi possível conectar',
  'mobile.auth.scanner.connectFallback':
    'Mostre um novo código no seu computador e escaneie de novo.',
  'mobile.auth.scanner.cameraFailed':
    'Não foi possível iniciar a câmera. Feche outros apps que a usam e escaneie de novo.',
  'mobile.auth.scanner.scanInvitation': 'Aponte a câmera para o código QR do seu convite.',
  'mobile.auth.scanner.keepCentered': 'Mantenha o código dentro da moldura',
  'mobile.auth.scanner.readingInvitation': 'Lendo o convite…',
};
