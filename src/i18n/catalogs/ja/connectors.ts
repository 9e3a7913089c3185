/*
 * Supplies the Japanese wording for two related areas of a server: connectors to outside services,
 * and a vault of logins, cards, contacts and API keys that agents can use. Discord, Slack and
 * Telegram texts are about agents answering messages, GitHub is about repositories, and Bitwarden
 * and 1Password are about borrowing stored logins. Shared connector keys hold the status words and
 * general errors that are not tied to one service. The vault keys cover adding, editing, deleting
 * and CSV import, along with field labels and country names keyed by two-letter country code.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Some counted texts are objects with only "other", as Japanese has a single plural category: a
 * count of 1 gives チャット1件 and 5 gives チャット5件. The "disconnectKept" and "disconnectDeleted" texts
 * state opposite outcomes for the agent, so only one can apply. An import with 12 added and 3
 * skipped reads インポート: 12件。スキップ: 3件。 "importCut" differs from "importFailed" because some logins
 * may already be in the vault, so the user must check before retrying. The variable name hint
 * demands capitals, digits and underscores with a letter first, and its placeholder MY_API_KEY
 * obeys that.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'サーバーのパソコンの Dovik で接続してください',
  'mobile.server.connectors.bitwarden.hostSummary':
    'エージェントが Bitwarden のログイン情報を使います',
  'mobile.server.connectors.bitwarden.description':
    '{host}のエージェントが、Bitwarden のログイン情報でサイトにログインできます。',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Bitwarden アカウントの API キーとマスターパスワードを入力してください。{host}がエージェントの代わりにログインします。',
  'mobile.server.connectors.bitwarden.serverUrl': 'サーバーのアドレス',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    '別のアドレスで Bitwarden にログインしている場合だけ変更してください。{host}から接続できるアドレスが必要です。',
  'mobile.server.connectors.bitwarden.clientId': 'クライアント ID',
  'mobile.server.connectors.bitwarden.clientSecret': 'クライアントシークレット',
  'mobile.server.connectors.bitwarden.masterPassword': 'マスターパスワード',
  'mobile.server.connectors.bitwarden.keptHint':
    'このパスワードは{host}に保存されます。スマホには保存されません。',
  'mobile.server.connectors.bitwarden.connect': '接続',
  'mobile.server.connectors.bitwarden.connecting': '接続中…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host}が Bitwarden に接続しています。',
  'mobile.server.connectors.bitwarden.folderTitle': 'フォルダ',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Bitwarden の保管庫にあるフォルダ',
  'mobile.server.connectors.bitwarden.folderFooter':
    'エージェントが使えるのは、このフォルダのログイン情報だけです。',
  'mobile.server.connectors.bitwarden.disconnect': 'Bitwarden の接続を解除',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Bitwarden の接続を解除しますか？',
  'mobile.server.connectors.bitwarden.disconnectBody':
    '{host}のエージェントは、Bitwarden のログイン情報を使えなくなります。',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': 'エージェントが Discord で返信します',
  'mobile.server.connectors.discord.description':
    'Discord サーバーのメッセージにエージェントが返信します。',
  'mobile.server.connectors.discord.connected': '{workspace}に接続済み',
  'mobile.server.connectors.discord.many': 'Discord サーバー{count}件',
  'mobile.server.connectors.discord.attention': { other: '要対応: Discord サーバー{count}件' },
  'mobile.server.connectors.discord.connect': 'Discord を接続',
  'mobile.server.connectors.discord.connectFooter':
    'ブラウザで Discord が開きます。Discord サーバーを選ぶと、Dovik に戻ります。',
  'mobile.server.connectors.discord.add': '別の Discord サーバーを接続',
  'mobile.server.connectors.discord.limit':
    '接続できる Discord サーバーは{count}件までです。追加するには、どれかの接続を解除してください。',
  'mobile.server.connectors.discord.note': 'Discord サーバーごとに、別のエージェントが返信します。',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord サーバー',
  'mobile.server.connectors.discord.workspaceDescription':
    'この Discord サーバーのメッセージにエージェントが返信します。',
  'mobile.server.connectors.discord.missingScopes':
    'Dovik に必要な権限の一部が Discord で許可されていません: {scopes}。この Discord サーバーを接続し直してください。',
  'mobile.server.connectors.discord.retryAt':
    'Discord から待つように求められました。{time}に再開します。',
  'mobile.server.connectors.discord.helpInvalidToken':
    'この接続は Discord で無効になりました。再接続してください。',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host}のパスワードの保存場所を開けません。サーバーの Dovik を再起動してから、再接続してください。',
  'mobile.server.connectors.discord.helpRelay':
    '現在、{host}に Discord のメッセージが届いていません。再接続するか、しばらくしてからもう一度お試しください。',
  'mobile.server.connectors.discord.orchestratorTitle': '返信するエージェント',
  'mobile.server.connectors.discord.orchestratorDescription':
    'これらのエージェントが Discord のメッセージを読み、返信します。',
  'mobile.server.connectors.discord.orchestratorNone':
    'エージェントを追加するまで、Discord のメッセージにはだれも返信しません。',
  'mobile.server.connectors.discord.addAgent': '返信するエージェントを追加',
  'mobile.server.connectors.discord.agentPromptTitle': '返信するエージェントを追加しますか？',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace}に接続しましたが、返信するエージェントがまだいません。',
  'mobile.server.connectors.discord.disconnectTitle': '「{workspace}」の接続を解除しますか？',
  'mobile.server.connectors.discord.disconnectBody':
    '{host}のエージェントは、「{workspace}」のメッセージに返信しなくなります。',
  'mobile.server.connectors.discord.disconnectKept': 'エージェントはサーバーに残ります。',
  'mobile.server.connectors.discord.disconnectDeleted': '返信していたエージェントも削除されます。',
  'mobile.server.connectors.discord.installFailed':
    'Discord を接続できませんでした。もう一度お試しください。',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': 'エージェントがリポジトリで作業します',
  'mobile.server.connectors.github.description':
    '{host}のエージェントが、GitHub のリポジトリで作業できます。',
  'mobile.server.connectors.github.unavailable':
    'このサーバーから GitHub にログインできません。サーバーの Dovik をアップデートしてから、もう一度お試しください。',
  'mobile.server.connectors.github.connect': 'GitHub を接続',
  'mobile.server.connectors.github.codeTitle': 'ログインコード',
  'mobile.server.connectors.github.codeFooter': 'このコードを GitHub で入力してください。',
  'mobile.server.connectors.github.copyAndOpen': 'コードをコピーして GitHub を開く',
  'mobile.server.connectors.github.accountTitle': 'アカウント',
  'mobile.server.connectors.github.connectedAs': '{login} として接続済み',
  'mobile.server.connectors.github.repositoriesTitle': 'リポジトリ',
  'mobile.server.connectors.github.repositoriesFooter':
    'エージェントが使えるのは、GitHub で選んだリポジトリだけです。',
  'mobile.server.connectors.github.repositoriesLoading': '読み込み中…',
  'mobile.server.connectors.github.repositoriesFailed': 'リポジトリを読み込めませんでした',
  'mobile.server.connectors.github.chooseRepositories': 'GitHub でリポジトリを選ぶ',
  'mobile.server.connectors.github.filterLabel': 'リポジトリを検索',
  'mobile.server.connectors.github.moreRepositories': {
    other: 'ほかに{count}件のリポジトリがあります。',
  },
  'mobile.server.connectors.github.noRepositories': 'リポジトリはまだありません',
  'mobile.server.connectors.github.noMatch': '「{query}」に一致するリポジトリはありません',
  'mobile.server.connectors.github.notConnected':
    'リポジトリを見るには、GitHub を接続してください。',
  'mobile.server.connectors.github.private': '非公開',
  'mobile.server.connectors.github.expired': 'ログインの期限切れ',
  'mobile.server.connectors.github.expiredBody':
    '{login} のログインは GitHub で無効になりました。続けるには再接続してください。',
  'mobile.server.connectors.github.disconnect': 'GitHub の接続を解除',
  'mobile.server.connectors.github.disconnectTitle': 'GitHub の接続を解除しますか？',
  'mobile.server.connectors.github.disconnectBody':
    '{host}のエージェントは、{login} のリポジトリを使えなくなります。',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary':
    'エージェントが 1Password のログイン情報を使います',
  'mobile.server.connectors.onePassword.description':
    '{host}のエージェントが、1Password のログイン情報でサイトにログインできます。',
  'mobile.server.connectors.onePassword.token': 'トークン',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'トークンを貼り付け',
  'mobile.server.connectors.onePassword.howItWorks':
    'エージェントに使わせたい保管庫のサービスアカウントを 1Password で作成し、そのトークンをここに貼り付けてください。トークンは{host}に保存されます。',
  'mobile.server.connectors.onePassword.connect': '接続',
  'mobile.server.connectors.onePassword.connecting': '接続中…',
  'mobile.server.connectors.onePassword.connectingBody': '{host}が 1Password に接続しています。',
  'mobile.server.connectors.onePassword.vaultTitle': '保管庫',
  'mobile.server.connectors.onePassword.vaultFooter':
    'エージェントが使えるのは、これらの保管庫のログイン情報だけです。',
  'mobile.server.connectors.onePassword.loginCount': { other: 'ログイン情報{count}件' },
  'mobile.server.connectors.onePassword.disconnect': '1Password の接続を解除',
  'mobile.server.connectors.onePassword.disconnectTitle': '1Password の接続を解除しますか？',
  'mobile.server.connectors.onePassword.disconnectBody':
    '{host}のエージェントは、1Password のログイン情報を使えなくなります。',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'エージェントが Slack で返信します',
  'mobile.server.connectors.slack.description':
    'Slack ワークスペースのメッセージにエージェントが返信します。',
  'mobile.server.connectors.slack.connected': '{workspace}に接続済み',
  'mobile.server.connectors.slack.many': 'ワークスペース{count}件',
  'mobile.server.connectors.slack.attention': { other: '要対応: ワークスペース{count}件' },
  'mobile.server.connectors.slack.connect': 'Slack を接続',
  'mobile.server.connectors.slack.connectFooter':
    'ブラウザで Slack が開きます。ワークスペースを選ぶと、Dovik に戻ります。',
  'mobile.server.connectors.slack.add': '別のワークスペースを接続',
  'mobile.server.connectors.slack.limit':
    '接続できるワークスペースは{count}件までです。追加するには、どれかの接続を解除してください。',
  'mobile.server.connectors.slack.note': 'ワークスペースごとに、別のエージェントが返信します。',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack ワークスペース',
  'mobile.server.connectors.slack.workspaceDescription':
    'このワークスペースのメッセージにエージェントが返信します。',
  'mobile.server.connectors.slack.missingScopes':
    'Dovik に必要な権限の一部が Slack で許可されていません: {scopes}。このワークスペースを接続し直してください。',
  'mobile.server.connectors.slack.retryAt':
    'Slack から待つように求められました。{time}に再開します。',
  'mobile.server.connectors.slack.helpInvalidToken':
    'この接続は Slack で無効になりました。再接続してください。',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host}のパスワードの保存場所を開けません。サーバーの Dovik を再起動してから、再接続してください。',
  'mobile.server.connectors.slack.helpRelay':
    '現在、{host}に Slack のメッセージが届いていません。再接続するか、しばらくしてからもう一度お試しください。',
  'mobile.server.connectors.slack.orchestratorTitle': '返信するエージェント',
  'mobile.server.connectors.slack.orchestratorDescription':
    'これらのエージェントが Slack のメッセージを読み、返信します。',
  'mobile.server.connectors.slack.orchestratorNone':
    'エージェントを追加するまで、Slack のメッセージにはだれも返信しません。',
  'mobile.server.connectors.slack.addAgent': '返信するエージェントを追加',
  'mobile.server.connectors.slack.agentPromptTitle': '返信するエージェントを追加しますか？',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace}に接続しましたが、返信するエージェントがまだいません。',
  'mobile.server.connectors.slack.disconnectTitle': '「{workspace}」の接続を解除しますか？',
  'mobile.server.connectors.slack.disconnectBody':
    '{host}のエージェントは、「{workspace}」のメッセージに返信しなくなります。',
  'mobile.server.connectors.slack.disconnectKept': 'エージェントはサーバーに残ります。',
  'mobile.server.connectors.slack.disconnectDeleted': '返信していたエージェントも削除されます。',
  'mobile.server.connectors.slack.installFailed':
    'Slack を接続できませんでした。もう一度お試しください。',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': 'エージェントが Telegram で返信します',
  'mobile.server.connectors.telegram.description':
    'Telegram チャットのメッセージにエージェントが返信します。',
  'mobile.server.connectors.telegram.connected': { other: 'チャット{count}件' },
  'mobile.server.connectors.telegram.attention': { other: '要対応: チャット{count}件' },
  'mobile.server.connectors.telegram.linkTitle': 'チャットを接続',
  'mobile.server.connectors.telegram.linkAnother': '別のチャットを接続',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram が開きます。そこで操作を終えると、チャットがここに表示されます。',
  'mobile.server.connectors.telegram.limit':
    '接続できるチャットは{count}件までです。追加するには、どれかの接続を解除してください。',
  'mobile.server.connectors.telegram.addToGroup': 'グループに追加',
  'mobile.server.connectors.telegram.openDirectChat': 'ダイレクトチャットを開く',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram グループ',
  'mobile.server.connectors.telegram.groupDescription':
    'このグループのメッセージにエージェントが返信します。',
  'mobile.server.connectors.telegram.directTitle': 'ダイレクトチャット',
  'mobile.server.connectors.telegram.directDescription':
    'このチャットのメッセージにエージェントが返信します。',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram から待つように求められました。{time}に再開します。',
  'mobile.server.connectors.telegram.helpRelay':
    '現在、{host}に Telegram のメッセージが届いていません。再接続するか、しばらくしてからもう一度お試しください。',
  'mobile.server.connectors.telegram.helpRemoved':
    'Dovik がこのチャットから外されました。ここで接続を解除するか、接続し直してください。',
  'mobile.server.connectors.telegram.helpError':
    '現在、このチャットは機能していません。再接続してください。',
  'mobile.server.connectors.telegram.orchestratorTitle': '返信するエージェント',
  'mobile.server.connectors.telegram.orchestratorDescription':
    '1体のエージェントが、すべての Telegram チャットで返信します。',
  'mobile.server.connectors.telegram.orchestratorNone':
    'エージェントを追加するまで、Telegram のメッセージにはだれも返信しません。',
  'mobile.server.connectors.telegram.addAgent': '返信するエージェントを追加',
  'mobile.server.connectors.telegram.disconnectTitle': '「{chat}」の接続を解除しますか？',
  'mobile.server.connectors.telegram.disconnectBody':
    'エージェントは「{chat}」のメッセージに返信しなくなります。',
  'mobile.server.connectors.telegram.disconnectKept': 'エージェントはサーバーに残ります。',
  'mobile.server.connectors.telegram.disconnectDeleted': 'エージェントも削除されます。',
  'mobile.server.connectors.onServer': '{name}で使用中',
  'mobile.server.connectors.notSetUp': '未設定',
  'mobile.server.connectors.available': '使えるコネクター',
  'mobile.server.connectors.statusConnected': '接続済み',
  'mobile.server.connectors.statusAttention': '対応が必要',
  'mobile.server.connectors.statusConnecting': '接続中',
  'mobile.server.connectors.statusPaused': '一時停止中',
  'mobile.server.connectors.statusExpired': 'ログインの期限切れ',
  'mobile.server.connectors.statusNotSetUp': '未設定',
  'mobile.server.connectors.statusUnknown': '状態不明',
  'mobile.server.connectors.localOnly': 'パソコンのみ',
  'mobile.server.connectors.readFailed': 'このコネクターを読み込めませんでした',
  'mobile.server.connectors.unavailable':
    'コネクターを管理できるのは、このサーバーのオーナーと管理者だけです。',
  'mobile.server.connectors.unsupported':
    'このコネクターを使うには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.connectors.actionFailed': '{name}で処理できませんでした。もう一度お試しください。',
  'mobile.server.connectors.openFailed': 'このページを開けませんでした。もう一度お試しください。',
  'mobile.server.connectors.notInBrowser':
    '{name}の接続には、スマホの Dovik アプリを使ってください。ブラウザではうまくいかないことがあります。',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': 'メッセージに返信',
  'mobile.server.connectors.reconnect': '再接続',
  'mobile.server.connectors.disconnect': '接続を解除',
  'mobile.server.connectors.noAgent': 'エージェントなし',
  'mobile.server.connectors.broken': '現在、エージェントはここで返信できません。',
  'mobile.server.connectors.unanswered': 'ここには返信するエージェントがまだいません。',
  'mobile.server.connectors.addAgent': 'エージェントを追加',
  'mobile.server.connectors.later': 'あとで',
  'mobile.server.vault.description':
    'ここに保存したものは、{host}のエージェントがログインや支払いなどに使えます。',
  'mobile.server.vault.loadFailed': '保管庫を読み込めませんでした',
  'mobile.server.vault.statusUnavailable':
    '{host}の保管庫を利用できません。サーバーの Dovik を再起動してから、もう一度お試しください。',
  'mobile.server.vault.statusUnreadable':
    '{host}が保管庫を読み込めません。サーバーのパソコンの Dovik で保管庫を開いてください。',
  'mobile.server.vault.unavailable':
    '保管庫を管理できるのは、このサーバーのオーナーと管理者だけです。',
  'mobile.server.vault.unsupported':
    '保管庫を使うには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.vault.empty': 'まだ何もありません',
  'mobile.server.vault.gone': 'この項目はもう保管庫にありません。',
  'mobile.server.vault.addedBy': '追加した人: {name}',
  'mobile.server.vault.logins': 'ログイン情報',
  'mobile.server.vault.addLogin': 'ログイン情報を追加',
  'mobile.server.vault.newLogin': '新しいログイン情報',
  'mobile.server.vault.cards': 'カード',
  'mobile.server.vault.addCard': 'カードを追加',
  'mobile.server.vault.newCard': '新しいカード',
  'mobile.server.vault.cardEnding': '末尾{last4}のカード',
  'mobile.server.vault.cardSummary': '末尾{last4} · 有効期限 {date}',
  'mobile.server.vault.contacts': '連絡先',
  'mobile.server.vault.addContact': '連絡先を追加',
  'mobile.server.vault.newContact': '新しい連絡先',
  'mobile.server.vault.contactUntitled': '名前のない連絡先',
  'mobile.server.vault.apiKeys': 'API キー',
  'mobile.server.vault.addApiKey': 'API キーを追加',
  'mobile.server.vault.newApiKey': '新しい API キー',
  'mobile.server.vault.apiKeysFooter': '{host}のエージェントは、これらのキーをコマンドで使えます。',
  'mobile.server.vault.import': 'CSV ファイルからインポート',
  'mobile.server.vault.importing': 'インポート中…',
  'mobile.server.vault.importFooter':
    'ログイン情報の CSV ファイルを選んでください。{host}が読み込んで、追加できるものを追加します。',
  'mobile.server.vault.importResult': 'インポート: {imported}件。スキップ: {skipped}件。',
  'mobile.server.vault.importReadFailed':
    'このファイルを読み込めませんでした。別のファイルを選んでください。',
  'mobile.server.vault.importNotUtf8':
    'このファイルには読み取れない文字があります。「CSV UTF-8」で保存してから、もう一度選んでください。',
  'mobile.server.vault.importTooLarge':
    'このファイルは{host}には大きすぎます。小さく分けてください。',
  'mobile.server.vault.importFailed':
    'ファイルをインポートできませんでした。もう一度お試しください。',
  'mobile.server.vault.importCut':
    'インポート中に接続が切れました。もう一度試す前に、どのログイン情報が追加されたか確認してください。',
  'mobile.server.vault.website': 'Web サイト',
  'mobile.server.vault.websiteHint': 'エージェントはこのサイトでだけログイン情報を使います。',
  'mobile.server.vault.username': 'ユーザー名',
  'mobile.server.vault.password': 'パスワード',
  'mobile.server.vault.notes': 'メモ',
  'mobile.server.vault.label': 'ラベル',
  'mobile.server.vault.nameOnCard': 'カードの名義',
  'mobile.server.vault.cardNumber': 'カード番号',
  'mobile.server.vault.expMonth': '月',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': '年',
  'mobile.server.vault.expYearPlaceholder': 'YYYY',
  'mobile.server.vault.securityCode': 'セキュリティコード',
  'mobile.server.vault.secretSaved': '保存済み（入力で置き換え）',
  'mobile.server.vault.secretSavedShort': '保存済み',
  'mobile.server.vault.secretHint':
    'このシークレットは{host}に保存されます。置き換えることはできますが、もう一度表示することはできません。',
  'mobile.server.vault.billingContact': '請求先',
  'mobile.server.vault.billingNone': 'なし',
  'mobile.server.vault.fillSites': 'このカードを使うサイト',
  'mobile.server.vault.fillSitesFooter':
    'エージェントは、これらのサイトでカードを入力できます。サイトをタップすると外せます。',
  'mobile.server.vault.removeSite': '{site} を外す',
  'mobile.server.vault.fullName': '氏名',
  'mobile.server.vault.address': '住所',
  'mobile.server.vault.address2': '建物名・部屋番号',
  'mobile.server.vault.postalCode': '郵便番号',
  'mobile.server.vault.city': '市区町村',
  'mobile.server.vault.region': '都道府県・州',
  'mobile.server.vault.country': '国',
  'mobile.server.vault.countryNone': '国の指定なし',
  'mobile.server.vault.countryName.AT': 'オーストリア',
  'mobile.server.vault.countryName.AU': 'オーストラリア',
  'mobile.server.vault.countryName.BE': 'ベルギー',
  'mobile.server.vault.countryName.CA': 'カナダ',
  'mobile.server.vault.countryName.CH': 'スイス',
  'mobile.server.vault.countryName.DE': 'ドイツ',
  'mobile.server.vault.countryName.DK': 'デンマーク',
  'mobile.server.vault.countryName.ES': 'スペイン',
  'mobile.server.vault.countryName.FR': 'フランス',
  'mobile.server.vault.countryName.GB': 'イギリス',
  'mobile.server.vault.countryName.IE': 'アイルランド',
  'mobile.server.vault.countryName.IT': 'イタリア',
  'mobile.server.vault.countryName.JP': '日本',
  'mobile.server.vault.countryName.NL': 'オランダ',
  'mobile.server.vault.countryName.PL': 'ポーランド',
  'mobile.server.vault.countryName.SE': 'スウェーデン',
  'mobile.server.vault.countryName.US': 'アメリカ',
  'mobile.server.vault.phone': '電話番号',
  'mobile.server.vault.email': 'メールアドレス',
  'mobile.server.vault.variableName': '名前',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint':
    '英大文字、数字、「_」を使ってください。先頭は英字にしてください。',
  'mobile.server.vault.apiKey': 'キー',
  'mobile.server.vault.addConfirm': '追加',
  'mobile.server.vault.addFailed': '保管庫に追加できませんでした。もう一度お試しください。',
  'mobile.server.vault.saveFailed': '変更を保存できませんでした。もう一度お試しください。',
  'mobile.server.vault.delete': '削除',
  'mobile.server.vault.deleteTitle': '保管庫から削除しますか？',
  'mobile.server.vault.deleteBody':
    '{host}のエージェントはこれを使えなくなります。この操作は取り消せません。',
  'mobile.server.vault.deleteConfirm': '削除',
};
