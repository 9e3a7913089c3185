/*
 * Japanese texts for managing what agents run on: agents from the ACP registry, custom agents,
 * custom providers, MCP servers, plan limits and the providers themselves. The catalog index
 * re-exports them as `providers`, yet the keys begin with `mobile.server.`, so the prefix does not
 * tell which catalog holds a text. The groups follow the same course, from loading and empty
 * states through form labels, hints and input errors to failed saves and removal. Several texts
 * recur word for word in more than one group, such as those for arguments and variables, so a
 * change of wording in one usually concerns the others too.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Texts with a count are objects with only `other`, because Japanese has no separate singular: a
 * `{count}` of 1 gives "モデル1件" and 3 gives "モデル3件". Placeholders must keep their names, and
 * `{position}` numbers a row for its label, as in "引数2を削除". In the plan limits `{percent}` is what
 * is left, not what is used: with 40 and a window of "5時間", `windowLeft` reads "5時間: 残り40%". Hints
 * on stored secrets state rules a translation must keep: an empty field leaves a saved variable
 * unchanged, and a saved API key can be replaced but not shown again.
 */
export const messages: Catalog = {
  'mobile.server.acpRegistry.rowDescription': 'ほかのエージェントを探してインストール',
  'mobile.server.acpRegistry.description':
    'Agent Client Protocol（ACP）に対応したエージェントです。サーバーで動きます。',
  'mobile.server.acpRegistry.search': 'レジストリを検索',
  'mobile.server.acpRegistry.searchPlaceholder': 'エージェントを検索',
  'mobile.server.acpRegistry.searchFailed': 'レジストリを読み込めませんでした',
  'mobile.server.acpRegistry.statusFailed':
    'インストールの進み具合を確認できませんでした。下に引っぱってもう一度お試しください。',
  'mobile.server.acpRegistry.agents': '利用可能',
  'mobile.server.acpRegistry.installedTitle': 'インストール済み',
  'mobile.server.acpRegistry.empty': 'エージェントが見つかりません',
  'mobile.server.acpRegistry.emptyOthers': 'ほかのエージェントは見つかりません',
  'mobile.server.acpRegistry.rowLabel': '{name}、{status}',
  'mobile.server.acpRegistry.versions': '{installed}（最新: {latest}）',
  'mobile.server.acpRegistry.notAvailable': '利用不可',
  'mobile.server.acpRegistry.install': 'インストール',
  'mobile.server.acpRegistry.installing': 'インストール中…',
  'mobile.server.acpRegistry.installed': 'インストール済み',
  'mobile.server.acpRegistry.update': 'アップデート',
  'mobile.server.acpRegistry.installTitle': '「{name}」をインストールしますか？',
  'mobile.server.acpRegistry.installBody':
    'サーバーがこのエージェントをダウンロードし、「{id}」として実行します。信頼できるエージェントだけをインストールしてください。',
  'mobile.server.acpRegistry.installFailed':
    'エージェントをインストールできませんでした。もう一度お試しください。',
  'mobile.server.acpRegistry.updateFailed':
    'エージェントをアップデートできませんでした。もう一度お試しください。',
  'mobile.server.acpRegistry.cancelTitle': '「{name}」のインストールを中止しますか？',
  'mobile.server.acpRegistry.cancelInstall': '中止',
  'mobile.server.acpRegistry.keepInstalling': 'インストールを続ける',
  'mobile.server.acpRegistry.cancelFailed':
    'インストールを中止できませんでした。もう一度お試しください。',
  'mobile.server.acpRegistry.remove': '削除',
  'mobile.server.acpRegistry.removeBody':
    '削除すると、これを使っているエージェントには別のプロバイダーが必要になります。',
  'mobile.server.acpRegistry.removeFailed':
    'エージェントを削除できませんでした。もう一度お試しください。',
  'mobile.server.acpRegistry.unsupported':
    'レジストリからエージェントをインストールするには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.customAgents.addTitle': 'カスタムエージェントを追加',
  'mobile.server.customAgents.loading': 'カスタムエージェントを読み込み中…',
  'mobile.server.customAgents.loadFailed': 'カスタムエージェントを読み込めませんでした',
  'mobile.server.customAgents.unsupported':
    'カスタムエージェントを使うには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.customAgents.gone': 'このカスタムエージェントはもうありません。',
  'mobile.server.customAgents.trust':
    'サーバーは、このコマンドをユーザーアカウントのすべての権限で実行します。信頼できるエージェントだけを追加してください。',
  'mobile.server.customAgents.preset': 'テンプレート',
  'mobile.server.customAgents.presetHint':
    'エージェントを選ぶと、フォームに自動で入力されます。自分で入力することもできます。',
  'mobile.server.customAgents.presetOther': 'その他',
  'mobile.server.customAgents.name': '名前',
  'mobile.server.customAgents.namePlaceholder': 'マイエージェント',
  'mobile.server.customAgents.id': 'ID',
  'mobile.server.customAgents.idHint':
    'Dovik がエージェントの識別に使う ID です。あとで変更することはできません。',
  'mobile.server.customAgents.idPattern':
    '英小文字、数字、「-」、「_」を使ってください。先頭は英字か数字にしてください。',
  'mobile.server.customAgents.idBuiltIn':
    '「{id}」は Dovik に付属のエージェントが使っています。別の ID にしてください。',
  'mobile.server.customAgents.idTaken': '「{id}」はすでに使われています。別の ID にしてください。',
  'mobile.server.customAgents.command': 'コマンド',
  'mobile.server.customAgents.commandHint': 'サーバーが起動するプログラムを入力してください。',
  'mobile.server.customAgents.arguments': '引数',
  'mobile.server.customAgents.argumentsHint': '引数は1行に1つずつ入力してください。',
  'mobile.server.customAgents.addArgument': '引数を追加',
  'mobile.server.customAgents.argument': '引数{position}',
  'mobile.server.customAgents.removeArgument': '引数{position}を削除',
  'mobile.server.customAgents.env': '環境変数',
  'mobile.server.customAgents.envHint': 'サーバーがコマンドに渡す変数です。',
  'mobile.server.customAgents.envKeptHint':
    '保存済みの値は表示されません。空欄のままなら、値は変わりません。',
  'mobile.server.customAgents.envValue': '値',
  'mobile.server.customAgents.addVariable': '変数を追加',
  'mobile.server.customAgents.variableName': '変数{position}の名前',
  'mobile.server.customAgents.variableValue': '変数{position}の値',
  'mobile.server.customAgents.removeVariable': '変数{position}を削除',
  'mobile.server.customAgents.envNameInvalid':
    '変数名に使えるのは、英字、数字、「_」だけです。数字で始めることはできません。',
  'mobile.server.customAgents.envDuplicate':
    '「{name}」がリストに2つあります。どちらかを削除してください。',
  'mobile.server.customAgents.envValueRequired': '新しい変数すべてに値を入力してください。',
  'mobile.server.customAgents.usagePrompt': '使用量を尋ねるプロンプト',
  'mobile.server.customAgents.usagePromptHint':
    'このエージェントに使用量を尋ねるときに、Dovik が送る文です。答えられないエージェントなら、空欄にしてください。',
  'mobile.server.customAgents.usagePromptInvalid':
    '使用量を尋ねるプロンプトは、1行で短く書いてください。',
  'mobile.server.customAgents.addConfirm': '追加',
  'mobile.server.customAgents.saveFailed':
    'カスタムエージェントを保存できませんでした。もう一度お試しください。',
  'mobile.server.customAgents.remove': 'エージェントを削除',
  'mobile.server.customAgents.removeTitle': '「{name}」を削除しますか？',
  'mobile.server.customAgents.removeBody':
    'これを使っているエージェントには、別のプロバイダーが必要になります。',
  'mobile.server.customAgents.removeFailed':
    'カスタムエージェントを削除できませんでした。もう一度お試しください。',
  'mobile.server.customProviders.title': 'カスタムプロバイダー',
  'mobile.server.customProviders.description':
    '自前のモデルサーバーや、ほかのサービスのモデルを使えます。',
  'mobile.server.customProviders.loading': 'カスタムプロバイダーを読み込み中…',
  'mobile.server.customProviders.loadFailed': 'カスタムプロバイダーを読み込めませんでした',
  'mobile.server.customProviders.modelCount': { other: 'モデル{count}件' },
  'mobile.server.customProviders.add': 'プロバイダーを追加',
  'mobile.server.customProviders.presetHint': 'モデルが動く場所を選んでください。',
  'mobile.server.customProviders.preset.ollama': 'Ollama',
  'mobile.server.customProviders.preset.ollamaDescription': 'Ollama で動くモデル',
  'mobile.server.customProviders.preset.lmstudio': 'LM Studio',
  'mobile.server.customProviders.preset.lmstudioDescription': 'LM Studio で動くモデル',
  'mobile.server.customProviders.preset.openaiCompatible': 'OpenAI 互換',
  'mobile.server.customProviders.preset.openaiCompatibleDescription':
    'OpenAI 互換の API を持つサービス',
  'mobile.server.customProviders.preset.acp': 'ACP エージェント',
  'mobile.server.customProviders.preset.acpDescription': 'サーバーでコマンドとして動くエージェント',
  'mobile.server.customProviders.agents': 'エージェント',
  'mobile.server.customProviders.agentsHint':
    '自分のエージェントは、サーバーのパソコンの Dovik で追加してください。',
  'mobile.server.customProviders.agentsCustomHint':
    'Agent Client Protocol（ACP）に対応したエージェントなら、どれでも使えます。',
  'mobile.server.customProviders.agentsRegistryHint':
    'レジストリからエージェントをインストールします。',
  'mobile.server.customProviders.desktopOnly': 'パソコンのみ',
  'mobile.server.customProviders.name': '名前',
  'mobile.server.customProviders.namePlaceholder': 'マイプロバイダー',
  'mobile.server.customProviders.id': 'ID',
  'mobile.server.customProviders.idHint':
    'Dovik がプロバイダーの識別に使う ID です。あとで変更することはできません。',
  'mobile.server.customProviders.idPattern':
    '英小文字、数字、「-」、「_」を使ってください。先頭は英字か数字にしてください。',
  'mobile.server.customProviders.idBuiltIn':
    '「{id}」は Dovik に付属のプロバイダーが使っています。別の ID にしてください。',
  'mobile.server.customProviders.idTaken':
    '「{id}」はすでに使われています。別の ID にしてください。',
  'mobile.server.customProviders.baseUrl': 'ベース URL',
  'mobile.server.customProviders.baseUrlHint': 'サーバーから接続できるアドレスを入力してください。',
  'mobile.server.customProviders.baseUrlInvalid':
    '{example} のように、完全なアドレスを入力してください。',
  'mobile.server.customProviders.baseUrlProtocol':
    'アドレスは http:// か https:// で始めてください。',
  'mobile.server.customProviders.baseUrlCredential':
    'アドレスにはユーザー名とパスワードを含めず、API キーを使ってください。',
  'mobile.server.customProviders.apiKey': 'API キー',
  'mobile.server.customProviders.apiKeyPlaceholder': '任意',
  'mobile.server.customProviders.apiKeyHint': 'キーが不要なサービスなら、空欄にしてください。',
  'mobile.server.customProviders.models': 'モデル',
  'mobile.server.customProviders.modelsHint':
    'エージェントに使わせるモデルの ID を追加してください。',
  'mobile.server.customProviders.addModel': 'モデルを追加',
  'mobile.server.customProviders.modelName': '名前（任意）',
  'mobile.server.customProviders.modelIdLabel': 'モデル{position}の ID',
  'mobile.server.customProviders.modelNameLabel': 'モデル{position}の名前',
  'mobile.server.customProviders.removeModel': 'モデル{position}を削除',
  'mobile.server.customProviders.modelIdRequired': 'すべてのモデルに ID を入力してください。',
  'mobile.server.customProviders.modelIdInvalid':
    'モデル ID が長すぎるか、使えない文字があります。直してください。',
  'mobile.server.customProviders.modelIdDuplicate':
    '「{id}」がリストに2つあります。どちらかを削除してください。',
  'mobile.server.customProviders.headers': 'HTTP ヘッダー',
  'mobile.server.customProviders.headersHint':
    'サービスで必要な場合だけ、ヘッダーを追加してください。',
  'mobile.server.customProviders.addHeader': 'ヘッダーを追加',
  'mobile.server.customProviders.headerValue': '値',
  'mobile.server.customProviders.headerNameLabel': 'ヘッダー{position}の名前',
  'mobile.server.customProviders.headerValueLabel': 'ヘッダー{position}の値',
  'mobile.server.customProviders.removeHeader': 'ヘッダー{position}を削除',
  'mobile.server.customProviders.headerNameRequired': 'すべてのヘッダーに名前を入力してください。',
  'mobile.server.customProviders.headerNameInvalid':
    'ヘッダー名に使えるのは、英字、数字、ハイフンだけです。',
  'mobile.server.customProviders.headerDuplicate':
    '「{name}」がリストに2つあります。どちらかを削除してください。',
  'mobile.server.customProviders.headerValueRequired': 'すべてのヘッダーに値を入力してください。',
  'mobile.server.customProviders.addConfirm': '追加',
  'mobile.server.customProviders.saveFailed':
    'プロバイダーを追加できませんでした。もう一度お試しください。',
  'mobile.server.customProviders.editHint':
    'このプロバイダーを変更するには、削除してから追加し直してください。',
  'mobile.server.customProviders.runsOn': '実行プログラム',
  'mobile.server.customProviders.gone': 'このプロバイダーはもうありません。',
  'mobile.server.customProviders.remove': 'プロバイダーを削除',
  'mobile.server.customProviders.removeTitle': '「{name}」を削除しますか？',
  'mobile.server.customProviders.removeBody':
    'このプロバイダーのモデルを使っているエージェントには、別のプロバイダーが必要になります。',
  'mobile.server.customProviders.removeFailed':
    'プロバイダーを削除できませんでした。もう一度お試しください。',
  'mobile.server.mcp.description':
    'MCP サーバーを追加すると、エージェントが使えるツールが増えます。',
  'mobile.server.mcp.empty': 'MCP サーバーはまだありません',
  'mobile.server.mcp.add': 'MCP サーバーを追加',
  'mobile.server.mcp.loadFailed': 'MCP サーバーを読み込めませんでした',
  'mobile.server.mcp.rowLabel': '{name}、{status}',
  'mobile.server.mcp.enabled': 'オン',
  'mobile.server.mcp.disabled': 'オフ',
  'mobile.server.mcp.signedIn': 'ログイン済み',
  'mobile.server.mcp.unavailable':
    'MCP サーバーを管理するには、オーナーか管理者としてこのサーバーに接続してください。',
  'mobile.server.mcp.unsupported':
    'ここで MCP サーバーを管理するには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.mcp.gone': 'この MCP サーバーはもうありません。',
  'mobile.server.mcp.addTitle': '新しい MCP サーバー',
  'mobile.server.mcp.addConfirm': '追加',
  'mobile.server.mcp.name': '名前',
  'mobile.server.mcp.namePlaceholder': 'my-tools',
  'mobile.server.mcp.nameReserved':
    '「{name}」は Dovik が使っている名前です。別の名前にしてください。',
  'mobile.server.mcp.transport': '接続方法',
  'mobile.server.mcp.stdio': 'コマンド',
  'mobile.server.mcp.stdioDescription': 'サーバーがこのコマンドを起動し、やり取りします。',
  'mobile.server.mcp.providerLimit': 'プロバイダーによっては、作業ディレクトリを使えません。',
  'mobile.server.mcp.http': 'Web アドレス',
  'mobile.server.mcp.httpDescription': 'サーバーがこのアドレスに接続します。',
  'mobile.server.mcp.command': 'コマンド',
  'mobile.server.mcp.commandHint': 'サーバーが起動するプログラムを入力してください。',
  'mobile.server.mcp.arguments': '引数',
  'mobile.server.mcp.argumentsHint': '引数は1行に1つずつ入力してください。',
  'mobile.server.mcp.addArgument': '引数を追加',
  'mobile.server.mcp.argument': '引数{position}',
  'mobile.server.mcp.removeArgument': '引数{position}を削除',
  'mobile.server.mcp.environment': '環境変数',
  'mobile.server.mcp.environmentHint': 'サーバーがコマンドに渡す変数です。',
  'mobile.server.mcp.key': '名前',
  'mobile.server.mcp.value': '値',
  'mobile.server.mcp.addVariable': '変数を追加',
  'mobile.server.mcp.variableKey': '変数{position}の名前',
  'mobile.server.mcp.variableValue': '変数{position}の値',
  'mobile.server.mcp.removeVariable': '変数{position}を削除',
  'mobile.server.mcp.passthrough': 'パソコンの変数',
  'mobile.server.mcp.passthroughHint':
    '{server}が動いているパソコンの環境変数のうち、ここに挙げたものもコマンドに渡します。',
  'mobile.server.mcp.addPassthrough': '名前を追加',
  'mobile.server.mcp.passthroughVariable': '名前{position}',
  'mobile.server.mcp.removePassthrough': '名前{position}を削除',
  'mobile.server.mcp.workingDirectory': '作業ディレクトリ',
  'mobile.server.mcp.workingDirectoryHint':
    'コマンドが起動するフォルダです。空欄なら、いつもの場所で起動します。',
  'mobile.server.mcp.url': 'アドレス',
  'mobile.server.mcp.urlInvalid': 'http:// か https:// で始まる完全なアドレスを入力してください。',
  'mobile.server.mcp.headers': 'HTTP ヘッダー',
  'mobile.server.mcp.headersHint': 'MCP サーバーで必要な場合だけ、ヘッダーを追加してください。',
  'mobile.server.mcp.addHeader': 'ヘッダーを追加',
  'mobile.server.mcp.headerName': 'ヘッダー{position}の名前',
  'mobile.server.mcp.headerValue': 'ヘッダー{position}の値',
  'mobile.server.mcp.removeHeader': 'ヘッダー{position}を削除',
  'mobile.server.mcp.enabledLabel': 'MCP サーバーを使う',
  'mobile.server.mcp.enabledDescription': 'オンの間だけ、エージェントがツールを使えます。',
  'mobile.server.mcp.test': '接続をテスト',
  'mobile.server.mcp.testing': 'テスト中…',
  'mobile.server.mcp.testDescription': '保存する前に、サーバーから接続できるか確認します。',
  'mobile.server.mcp.connected': { other: '接続できました。ツールは{count}個です。' },
  'mobile.server.mcp.testFailed':
    '接続できませんでした。設定を確認してから、もう一度お試しください。',
  'mobile.server.mcp.signInOnComputer':
    'この MCP サーバーにはログインが必要です。サーバーのパソコンの Dovik でログインしてください。',
  'mobile.server.mcp.signedInDescription': '{server}はこの MCP サーバーにログインしています。',
  'mobile.server.mcp.signOut': 'ログアウト',
  'mobile.server.mcp.saveFailed': 'MCP サーバーを保存できませんでした。もう一度お試しください。',
  'mobile.server.mcp.remove': 'MCP サーバーを削除',
  'mobile.server.mcp.removeTitle': '「{name}」を削除しますか？',
  'mobile.server.mcp.removeBody': 'エージェントは、この MCP サーバーのツールを使えなくなります。',
  'mobile.server.planLimits.title': 'プランの利用上限',
  'mobile.server.planLimits.empty': 'プランの利用上限はありません',
  'mobile.server.planLimits.window.fiveHour': '5時間',
  'mobile.server.planLimits.window.daily': '1日',
  'mobile.server.planLimits.window.weekly': '1週間',
  'mobile.server.planLimits.window.monthly': '1か月',
  'mobile.server.planLimits.window.hours': { other: '{count}時間' },
  'mobile.server.planLimits.window.minutes': '{minutes}分',
  'mobile.server.planLimits.window.limit': '上限',
  'mobile.server.planLimits.left': '残り{percent}%',
  'mobile.server.planLimits.windowLeft': '{window}: 残り{percent}%',
  'mobile.server.planLimits.resetsAt': '{time}にリセット',
  'mobile.server.providers.description':
    'プロバイダーはサーバーで動き、エージェントが使うモデルを提供します。',
  'mobile.server.providers.connectedTitle': '接続済み',
  'mobile.server.providers.otherTitle': 'ほかのプロバイダー',
  'mobile.server.providers.defaultProvider': 'デフォルトのプロバイダー',
  'mobile.server.providers.defaultProviderHint':
    '新しいエージェントは、このプロバイダーで始まります。',
  'mobile.server.providers.checkUpdates': 'アップデートを確認',
  'mobile.server.providers.checking': 'アップデートを確認中…',
  'mobile.server.providers.checkFailed':
    'アップデートを確認できませんでした。もう一度お試しください。',
  'mobile.server.providers.allUpToDate': 'すべてのプロバイダーが最新です。',
  'mobile.server.providers.updatesFound': 'アップデートがあります: {names}',
  'mobile.server.providers.retry': 'もう一度試す',
  'mobile.server.providers.loadFailed': 'プロバイダーを読み込めませんでした',
  'mobile.server.providers.runtimesFailed':
    'プロバイダーのバージョンを読み込めませんでした。下に引っぱってもう一度お試しください。',
  'mobile.server.providers.unavailable':
    'プロバイダーを管理するには、オーナーか管理者としてこのサーバーに接続してください。',
  'mobile.server.providers.unsupported':
    'ここでプロバイダーを管理するには、このサーバーの Dovik をアップデートしてください。',
  'mobile.server.providers.actionFailed':
    'サーバーで処理できませんでした。もう一度お試しください。',
  'mobile.server.providers.statusLabel': '状態',
  'mobile.server.providers.status.checking': '確認中',
  'mobile.server.providers.status.connected': '接続済み',
  'mobile.server.providers.status.connecting': '接続中',
  'mobile.server.providers.status.notConnected': '未接続',
  'mobile.server.providers.status.notDownloaded': '未ダウンロード',
  'mobile.server.providers.status.notInstalled': '未インストール',
  'mobile.server.providers.status.ready': '準備完了',
  'mobile.server.providers.status.settingUp': '準備中',
  'mobile.server.providers.status.setupFailed': '準備に失敗',
  'mobile.server.providers.status.unavailable': '利用不可',
  'mobile.server.providers.status.updateAvailable': 'アップデートあり',
  'mobile.server.providers.status.updateFailed': 'アップデートに失敗',
  'mobile.server.providers.status.updateRequired': 'アップデートが必要',
  'mobile.server.providers.status.updateWaiting': 'アップデート待ち',
  'mobile.server.providers.account': 'アカウント',
  'mobile.server.providers.version': 'バージョン',
  'mobile.server.providers.onHost': 'このプロバイダーはサーバーで動きます。',
  'mobile.server.providers.signIn': 'ログイン',
  'mobile.server.providers.connect': '接続',
  'mobile.server.providers.reconnect': '再接続',
  'mobile.server.providers.connectHint': 'プロバイダーのページでログインします。',
  'mobile.server.providers.relayHint': 'プロバイダーのログインページがブラウザで開きます。',
  'mobile.server.providers.connectOnComputer':
    'このプロバイダーは、サーバーのパソコンの Dovik で接続してください。',
  'mobile.server.providers.signInUnsupported':
    'このプロバイダーには、サーバーのパソコンの Dovik でログインしてください。',
  'mobile.server.providers.starting': 'ログインを開始中…',
  'mobile.server.providers.relayWaiting': 'ログインページを待っています…',
  'mobile.server.providers.openPage': 'ログインページを開く',
  'mobile.server.providers.openFailed': 'ページを開けませんでした。もう一度お試しください。',
  'mobile.server.providers.copy': 'コピー',
  'mobile.server.providers.copyCode': 'ログインコードをコピーします',
  'mobile.server.providers.copyFailed': 'コードをコピーできませんでした。もう一度お試しください。',
  'mobile.server.providers.codeHint': 'このコードをログインページで入力してください。',
  'mobile.server.providers.pasteHint': 'ページでログインし、表示されたコードを貼り付けてください。',
  'mobile.server.providers.linkHint': 'ページでログインを完了してください。',
  'mobile.server.providers.relayPasteHint':
    'ページでログインし、最後に表示されたページのアドレスをコピーして、ここに貼り付けてください。',
  'mobile.server.providers.code': 'コード',
  'mobile.server.providers.address': 'アドレス',
  'mobile.server.providers.finish': 'ログインを完了',
  'mobile.server.providers.finishing': '処理中…',
  'mobile.server.providers.relayAddressInvalid':
    'これはログイン後に表示されたアドレスではありません。もう一度コピーしてください。',
  'mobile.server.providers.relayNotWebPage':
    'このログインページはスマホでは開けません。サーバーのパソコンでログインしてください。',
  'mobile.server.providers.relayNoState':
    'このログインはスマホでは完了できません。サーバーのパソコンでログインしてください。',
  'mobile.server.providers.download': 'ダウンロード',
  'mobile.server.providers.cancelDownload': 'ダウンロードをキャンセル',
  'mobile.server.providers.update': 'アップデート',
  'mobile.server.providers.updateHint': 'バージョン {version} を利用できます。',
  'mobile.server.providers.upToDate': '{name} は最新です。',
  'mobile.server.providers.apiKey': 'API キー',
  'mobile.server.providers.keyHint':
    'キーはサーバーに保存されます。置き換えることはできますが、もう一度表示することはできません。',
  'mobile.server.providers.keyState': 'キー',
  'mobile.server.providers.keySaved': '保存済み',
  'mobile.server.providers.keyMissing': '未設定',
  'mobile.server.providers.keyUnreadable':
    'サーバーがキーを読み込めません。もう一度入力してください。',
  'mobile.server.providers.keyLoadFailed':
    'キーが保存されているか確認できませんでした。このページを開き直してください。',
  'mobile.server.providers.newKey': '新しいキー',
  'mobile.server.providers.replaceKey': 'キーを置き換える',
  'mobile.server.providers.keyPlaceholder': 'キーを貼り付け',
  'mobile.server.providers.saveKey': 'キーを保存',
  'mobile.server.providers.keyFailed': 'キーを変更できませんでした。もう一度お試しください。',
  'mobile.server.providers.removeKey': 'キーを削除',
  'mobile.server.providers.removeKeyTitle': 'API キーを削除しますか？',
  'mobile.server.providers.accounts': 'アカウント',
  'mobile.server.providers.accountsHint': 'エージェントごとに別のアカウントを使えます。',
  'mobile.server.providers.accountsOnComputer':
    'アカウントをさらに追加するには、サーバーのパソコンの Dovik を使ってください。',
  'mobile.server.providers.addAccount': 'アカウントを追加',
  'mobile.server.providers.accountName': '名前',
  'mobile.server.providers.accountNameHint': '名前を付けると、アカウントを見分けやすくなります。',
  'mobile.server.providers.accountSignInAgain': 'もう一度ログイン',
  'mobile.server.providers.accountFailed':
    'このアカウントを変更できませんでした。もう一度お試しください。',
  'mobile.server.providers.accountGone': 'このアカウントはもうありません。',
  'mobile.server.providers.removeAccount': 'アカウントを削除',
  'mobile.server.providers.removeAccountTitle': '「{name}」を削除しますか？',
  'mobile.server.providers.removeAccountBody':
    'サーバーがこのアカウントからログアウトします。使っているエージェントには、別のアカウントが必要になります。',
};
