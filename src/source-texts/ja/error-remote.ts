/*
 * Holds the Japanese errors for reaching a server remotely, from account sign-in and invitations
 * through signalling, identity checks and the data channel to file transfers and the end of a
 * session. Wordings are split by who can put things right: the user retries or reconnects, the app
 * or server gets updated, or the owner is asked for access. Several keys describe nearly the same
 * break at different layers, so the right one depends on which link failed: the account service,
 * the connection service or the server. Almost all texts are fixed; only a few take a status code
 * or a delay.
 */
import type { Catalog } from '../catalog';

/**
 * Values are inserted in three entries: {status} in hostRefused and requestFailedStatus, and
 * {seconds} in signalRateLimited, where 12 gives 12秒後に再試行します。 That last text announces a retry
 * instead of asking for one, so it suits only a case where a retry is really scheduled. The
 * identity texts must not be merged: inviteFingerprintMismatch asks for a new invitation,
 * inviteKeyConflict tells the user to check with the owner before joining, and
 * pairedIdentityChanged asks to pair the phone again. formUnavailable tells the user that no
 * answer is needed any more, so it carries no advice to retry.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': 'サーバーを見るには、アカウントにログインしてください。',
  'error.remote.accountSessionEnded':
    'アカウントのセッションが終了しました。もう一度ログインしてください。',
  'error.remote.accountSessionInactive':
    'このスマホはログアウトされています。続けるには、もう一度ログインしてください。',
  'error.remote.appInBackground':
    'アプリがバックグラウンドにある間は接続が止まります。続けるにはアプリを開いてください。',
  'error.remote.attachmentBusy':
    '別のファイルを送信中です。終わるのを待ってから、もう一度お試しください。',
  'error.remote.attachmentConnectionChanged':
    '送信する前に接続が変わりました。もう一度お試しください。',
  'error.remote.attachmentConnectionClosed':
    'ファイルを送り終える前に接続が切れました。もう一度お試しください。',
  'error.remote.attachmentRejected':
    'サーバーがファイルを受け付けませんでした。もう一度試すか、別のファイルを選んでください。',
  'error.remote.attachmentTooLarge':
    'このファイルは大きすぎて送信できません。もっと小さいファイルを選んでください。',
  'error.remote.browserViewChanged':
    'その間に別のブラウザタブが開かれました。このタブをもう一度開いてください。',
  'error.remote.browserViewNotConnected':
    'ブラウザにまだ接続していません。少し待ってからもう一度お試しください。',
  'error.remote.channelBackpressure':
    '現在、接続が遅すぎます。もっと速いネットワークでもう一度お試しください。',
  'error.remote.channelDeleteUnsupported':
    'このサーバーではまだチャンネルを削除できません。サーバーをアップデートしてから、もう一度お試しください。',
  'error.remote.channelNotOpen':
    'サーバーとの接続がまだ準備できていません。少し待ってからもう一度お試しください。',
  'error.remote.channelsUnsupported':
    'このサーバーにはまだチャンネル機能がありません。使うにはサーバーをアップデートしてください。',
  'error.remote.connectionDropped':
    '接続先が変わったため、安全のために接続を切りました。もう一度接続してください。',
  'error.remote.connectionReplaced': '新しい接続に切り替わりました。もう一度お試しください。',
  'error.remote.connectionStepFailed': '接続中に問題が起きました。',
  'error.remote.dataBeforeAuth':
    'サーバーが本物だと確認できる前にデータが届いたため、接続を切りました。もう一度接続してください。',
  'error.remote.dataChannelFailed':
    'サーバーとの接続の一部に問題が起きました。もう一度接続してください。',
  'error.remote.desktopDidNotConnect':
    'サーバーに時間内に接続できませんでした。サーバーが動いていることを確認してから、もう一度お試しください。',
  'error.remote.desktopIdentityNotVerified':
    'サーバーが本物か確認できなかったため、接続しませんでした。オーナーに確認を依頼してください。',
  'error.remote.desktopOffline':
    'サーバーはオフラインです。電源が入っていて、インターネットに接続していることを確認してください。',
  'error.remote.desktopRequestTimeout':
    'サーバーの応答に時間がかかりすぎました。もう一度お試しください。',
  'error.remote.desktopRestoreNeeded':
    'アプリがバックグラウンドにある間に接続が切れました。もう一度接続してください。',
  'error.remote.directoryTimeout':
    'アカウントへの接続に時間がかかりすぎました。インターネット接続を確認してから、もう一度お試しください。',
  'error.remote.directoryUnreachable':
    'アカウントに接続できません。インターネット接続を確認してから、もう一度お試しください。',
  'error.remote.downloadDamaged':
    '届いたファイルが壊れています。もう一度ダウンロードしてください。',
  'error.remote.downloadIncomplete':
    'ファイルの一部が欠けています。もう一度ダウンロードしてください。',
  'error.remote.downloadIncompleteRetry':
    'ダウンロードが途中で止まりました。もう一度お試しください。',
  'error.remote.downloadTimeout':
    'ダウンロードに時間がかかりすぎました。もっと速いネットワークでもう一度お試しください。',
  'error.remote.downloadTooLarge':
    'このファイルは大きすぎてダウンロードできません。もっと小さいファイルを頼んでください。',
  'error.remote.eventStreamGap':
    'サーバーからの更新の一部が届きませんでした。すべてを見るには、もう一度接続してください。',
  'error.remote.formUnavailable': 'この質問は締め切られたため、回答は不要です。',
  'error.remote.historyRefreshFailed':
    '最新のメッセージを読み込めませんでした。見るには、チャンネルを開き直してください。',
  'error.remote.hostBusy':
    'サーバーにはほかの接続が多く、混み合っています。1分ほど待ってからもう一度お試しください。',
  'error.remote.hostConnectionOffline':
    'サーバーに接続していません。接続が戻ってから、もう一度お試しください。',
  'error.remote.hostNotRegistered':
    'このサーバーはリモートアクセスが設定されていません。サーバー側でリモートアクセスをオンにしてから、もう一度お試しください。',
  'error.remote.hostOffline':
    'サーバーに接続できません。サーバーが動いていることを確認してください。',
  'error.remote.hostOtherAccount':
    'このサーバーは別のアカウントのものです。使うには、そのアカウントでログインしてください。',
  'error.remote.hostRefused':
    'サーバーに接続を拒否されました（コード {status}）。しばらくしてからもう一度お試しください。',
  'error.remote.hostSessionActive':
    'サーバーで別のセッションが開いたままです。そちらを閉じてから、もう一度お試しください。',
  'error.remote.iceDisconnected':
    'サーバーとの接続が途切れました。インターネット接続を確認してください。',
  'error.remote.iceFailed':
    '今のネットワークからはサーバーに接続できません。別の Wi-Fi かモバイルデータ通信でお試しください。',
  'error.remote.inviteAlreadyUsed': 'この招待はすでに使われています。新しい招待を頼んでください。',
  'error.remote.inviteFingerprintMismatch':
    'この招待はサーバーの識別情報と一致しません。新しい招待を頼んでください。',
  'error.remote.inviteHostKeyMissing':
    'この招待には足りない情報があります。新しい招待を頼んでください。',
  'error.remote.inviteKeyConflict':
    '前回使ったときから、このサーバーの識別情報が変わっています。参加する前に、オーナーに確認してください。',
  'error.remote.inviteNotFound':
    'この招待は存在しないか、無効になっています。新しい招待を頼んでください。',
  'error.remote.inviteOtherService':
    'この招待は別のアカウントサービスのものです。招待を受けるには、そちらでログインしてください。',
  'error.remote.malformedEvent':
    'サーバーから、このアプリでは読み取れない更新が届きました。アプリをアップデートしてから、もう一度接続してください。',
  'error.remote.memberLimitReached':
    'このサーバーのメンバーは上限に達しています。空きを作ってもらえるよう、オーナーに頼んでください。',
  'error.remote.membershipEnded':
    'このサーバーのメンバーではなくなりました。オーナーに新しい招待を頼んでください。',
  'error.remote.mobileUpdateRequired':
    'このアプリとサーバーのバージョンが合っていません。両方をアップデートしてから、もう一度接続してください。',
  'error.remote.operationFailed': '問題が起きました。もう一度お試しください。',
  'error.remote.pairedIdentityChanged':
    'ペアリングしたサーバーの識別情報が変わりました。このスマホをもう一度ペアリングしてください。',
  'error.remote.permanentInviteNoEmail':
    '無期限の招待はメールで送れません。代わりにリンクを共有してください。',
  'error.remote.preferencesUnreadable':
    'このスマホに保存されたサーバーの設定を読み込めません。アプリを再起動してから、もう一度お試しください。',
  'error.remote.relayUnavailable':
    '現在、サーバーへの経路がありません。数分待ってからもう一度お試しください。',
  'error.remote.remoteNotConfigured':
    'このアカウントサービスではリモートアクセスが設定されていません。運営している人に問い合わせてください。',
  'error.remote.requestFailedStatus':
    'リクエストに失敗しました（コード {status}）。もう一度お試しください。',
  'error.remote.requestNotSent': 'リクエストを送信できませんでした。もう一度お試しください。',
  'error.remote.selectedServerOffline':
    'このサーバーに接続していません。接続が戻ってから、もう一度お試しください。',
  'error.remote.selfHostedInviteNoEmail':
    'このアカウントサービスはメールを送信できません。代わりに招待のリンクを共有してください。',
  'error.remote.serverConnectionReplaced':
    'サーバーとの新しい接続に切り替わりました。もう一度お試しください。',
  'error.remote.serverDisconnected': 'サーバーとの接続が切れました。もう一度お試しください。',
  'error.remote.serverRequestFailed': 'サーバーで処理できませんでした。もう一度お試しください。',
  'error.remote.serviceRequestFailed':
    'アカウントサービスで処理できませんでした。もう一度お試しください。',
  'error.remote.sessionEnded':
    'このサーバーとのセッションが終了しました。もう一度接続してください。',
  'error.remote.sessionInvalid':
    'このサーバーとのセッションが正しくありません。もう一度接続してください。',
  'error.remote.sessionNotActive':
    'このサーバーとのセッションは無効になりました。もう一度接続してください。',
  'error.remote.signalClosed':
    'サーバーが応答する前に、接続サービスとの通信が切れました。少し待ってからもう一度お試しください。',
  'error.remote.signalInvalidMessage':
    '接続サービスとうまく通信できませんでした。アプリをアップデートしてから、もう一度お試しください。',
  'error.remote.signalOffline':
    '現在、接続サービスにつながりません。1分ほど待ってからもう一度お試しください。',
  'error.remote.signalPermissionDenied':
    'このサーバーへのアクセス権がありません。オーナーに招待を頼んでください。',
  'error.remote.signalProtocolError':
    'このアプリと接続サービスのバージョンが合っていません。アプリをアップデートしてから、もう一度お試しください。',
  'error.remote.signalRateLimited': '接続の試行が多すぎます。{seconds}秒後に再試行します。',
  'error.remote.signalRefused':
    '接続サービスに接続を拒否されました。しばらくしてからもう一度お試しください。',
  'error.remote.taskHistoryRefreshFailed':
    'タスクは変更されましたが、メッセージを読み込めませんでした。見るには、チャンネルを開き直してください。',
  'error.remote.ticketInvalid':
    'この接続の認証チケットが正しくありません。もう一度接続してください。',
  'error.remote.ticketInvalidOrExpired':
    'この接続の認証チケットは無効になりました。もう一度接続してください。',
  'error.remote.tooManyConnections':
    'このサーバーを同時に使っているデバイスが多すぎます。どれかの接続を切ってから、もう一度お試しください。',
  'error.remote.tooManyDownloads':
    '実行中のダウンロードが多すぎます。1つ終わるのを待ってから、もう一度お試しください。',
  'error.remote.uploadCancelled':
    'アップロードを中止しました。準備ができたら、もう一度ファイルを送信してください。',
  'error.remote.uploadTimeout':
    'ファイルの送信に時間がかかりすぎました。もっと速いネットワークでもう一度お試しください。',
  'error.remote.webRtcConnectionFailed': 'サーバーに接続できませんでした。もう一度お試しください。',
};
