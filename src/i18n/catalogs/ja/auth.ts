/*
 * Supplies the Japanese wording for signing in and for managing the account session. There are two
 * ways in: a code sent by e-mail, or a QR code shown on the computer and scanned with the phone.
 * The e-mail keys follow the steps of sending, checking, resending and verifying, with their own
 * errors. The other errors cover pairing with the computer, profile edits, the device list and
 * signing out, and the camera and scanner texts also serve invitations.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The unconfirmed-delivery error quotes the button label 「もう一度確認」 from "checkDelivery", so a
 * change to one needs the same change in the other. There are two "codeExpired" errors: the e-mail
 * one tells the user to send a new code, the general one to show a new code on the computer. The
 * 80-character name limit and the JPEG, PNG and WebP list are written into the text and will not
 * follow a change of the rule itself. The help steps carry their own numbers, so inserting one
 * means renumbering. With time = 0:30 the resend label reads 新しいコードを送信（0:30）.
 */
export const messages: Catalog = {
  'mobile.auth.email.title': 'メールでログイン',
  'mobile.auth.email.description':
    'ログイン用のコードをメールで送ります。パスワードは不要です。初めてのメールアドレスなら、新しいアカウントを作成します。',
  'mobile.auth.email.label': 'メールアドレス',
  'mobile.auth.email.placeholder': 'name@example.com',
  'mobile.auth.email.send': 'コードを送信',
  'mobile.auth.email.sending': 'コードを送信中…',
  'mobile.auth.email.checkDelivery': 'もう一度確認',
  'mobile.auth.email.checkAgainIn': 'もう一度確認（{time}）',
  'mobile.auth.email.tryAgainIn': 'もう一度試す（{time}）',
  'mobile.auth.email.useQrCode': 'QR コードでログイン',
  'mobile.auth.email.codeTitle': 'メールを確認してください',
  'mobile.auth.email.codeSent':
    '{email} にコードを送りました。届くまで1分ほどかかることがあります。',
  'mobile.auth.email.codeLabel': 'メールで届いたコード',
  'mobile.auth.email.codeResent': '新しいコードを送りました。',
  'mobile.auth.email.developmentCode': '開発用コード: {code}',
  'mobile.auth.email.verifying': 'ログイン中…',
  'mobile.auth.email.verified': 'ログインしました',
  'mobile.auth.email.resend': '新しいコードを送信',
  'mobile.auth.email.resendIn': '新しいコードを送信（{time}）',
  'mobile.auth.email.resending': '新しいコードを送信中…',
  'mobile.auth.email.sendNewCode': '新しいコードを送信',
  'mobile.auth.email.changeEmail': '別のメールアドレスを使う',
  'mobile.auth.email.error.codeExpired':
    'このコードは期限が切れています。新しいコードを送信してください。',
  'mobile.auth.email.error.codeIncorrect':
    'コードが違います。メールを確認してから、もう一度お試しください。',
  'mobile.auth.email.error.deliveryUnconfirmed':
    'コードが送信されたか確認できませんでした。続けるには「もう一度確認」をタップしてください。',
  'mobile.auth.email.error.invalidEmail': '正しいメールアドレスを入力してください。',
  'mobile.auth.email.error.sendFailed': 'コードを送信できませんでした。もう一度お試しください。',
  'mobile.auth.email.error.tooManyAttempts':
    'コードを何度も間違えました。新しいコードを送信してください。',
  'mobile.auth.email.error.verifyFailed': 'コードを確認できませんでした。もう一度お試しください。',
  'mobile.auth.email.error.wait':
    'コードを送ったばかりです。少し待ってからもう一度お試しください。',
  'mobile.auth.error.accountServiceUnreachable':
    'Dovik に接続できませんでした。インターネット接続を確認してから、もう一度お試しください。',
  'mobile.auth.error.alreadySignedIn':
    'このスマホはすでにログインしています。続けるには、アプリを閉じて開き直してください。',
  'mobile.auth.error.codeExpired':
    'このコードは期限切れか、すでに使われています。パソコンで新しいコードを表示してください。',
  'mobile.auth.error.codeOutdated':
    'このコードは古いバージョンの Dovik のものです。パソコンの Dovik をアップデートしてから、新しいコードを表示してください。',
  'mobile.auth.error.connectionInProgress': 'ログインの処理中です。終わるまで少しお待ちください。',
  'mobile.auth.error.desktopSession':
    'このパソコンは、パソコンの Dovik からログアウトしてください。',
  'mobile.auth.error.desktopUnreachable':
    'パソコンに接続できませんでした。このスマホを同じネットワークに接続してから、もう一度お試しください。',
  'mobile.auth.error.disconnectFailed':
    'このデバイスをログアウトできませんでした。もう一度お試しください。',
  'mobile.auth.error.invalidCode':
    'これではスマホを接続できません。パソコンの Dovik に表示されるコードかリンクを使ってください。',
  'mobile.auth.error.nameLength': '名前は80文字以内で入力してください。',
  'mobile.auth.error.photoConflict':
    '別の場所でもプロフィールが変更されました。もう一度お試しください。',
  'mobile.auth.error.photoInvalid':
    'この写真は使えません。JPEG、PNG、WebP のどれかを選んでください。',
  'mobile.auth.error.photoTooLarge': 'この写真は大きすぎます。もっと小さい写真を選んでください。',
  'mobile.auth.error.profileSaveFailed':
    'プロフィールを保存できませんでした。もう一度お試しください。',
  'mobile.auth.error.revokePreviousFailed':
    '前に使っていたアカウントをログアウトできませんでした。インターネット接続を確認してから、もう一度お試しください。',
  'mobile.auth.error.sessionEnded':
    'ログアウトされました。続けるには、もう一度ログインしてください。',
  'mobile.auth.error.sessionsLoadFailed':
    'デバイスを読み込めませんでした。もう一度お試しください。',
  'mobile.auth.error.signOutUnconfirmed':
    'ログアウトできたか確認できませんでした。もう一度お試しください。',
  'mobile.auth.error.tooManyChanges':
    'プロフィールを続けて何度も変更しました。少し待ってからもう一度お試しください。',
  'mobile.auth.error.useSignOut': 'これは今お使いのスマホです。「ログアウト」を使ってください。',
  'mobile.auth.error.verifyFailed': 'アカウントを確認できませんでした。もう一度お試しください。',
  'mobile.auth.scanQrCode': 'QR コードを読み取る',
  'mobile.auth.signIn.subtitle': 'ログイン方法を選んでください。',
  'mobile.auth.signIn.emailButton': 'メールでコードを受け取る',
  'mobile.auth.signIn.helpTitle': 'QR コードはどこ？',
  'mobile.auth.signIn.helpStep1': '1. パソコンで Dovik を開きます。',
  'mobile.auth.signIn.helpStep2': '2. スマホの接続を選びます。',
  'mobile.auth.signIn.helpStep3': '3. 表示されたコードを読み取ります。',
  'mobile.auth.camera.title': 'カメラの使用を許可してください',
  'mobile.auth.camera.pairingReason':
    'パソコンの QR コードをカメラで読み取ります。録画はしません。',
  'mobile.auth.camera.invitationReason': '招待の QR コードをカメラで読み取ります。録画はしません。',
  'mobile.auth.camera.blocked':
    'Dovik のカメラがオフになっています。設定で許可してから、ここに戻ってください。',
  'mobile.auth.camera.allow': 'カメラを許可',
  'mobile.auth.camera.openSettings': '設定を開く',
  'mobile.auth.scanner.scanAgain': 'もう一度読み取る',
  'mobile.auth.scanner.connecting': 'コードを読み取りました。ログイン中…',
  'mobile.auth.scanner.connectFailed': '接続できませんでした',
  'mobile.auth.scanner.connectFallback':
    'パソコンで新しいコードを表示して、もう一度読み取ってください。',
  'mobile.auth.scanner.cameraFailed':
    'カメラを起動できませんでした。カメラを使っているほかのアプリを閉じて、もう一度読み取ってください。',
  'mobile.auth.scanner.scanInvitation': '招待の QR コードにカメラを向けてください。',
  'mobile.auth.scanner.keepCentered': 'コードを枠の中に収めてください',
  'mobile.auth.scanner.readingInvitation': '招待を読み込み中…',
};
