/*
 * Holds the Japanese errors for AI providers: their command-line tools, downloaded runtimes,
 * release checks, custom endpoints, model lists, keys and sign-in. Most entries first say what
 * went wrong and then what to do next, so entries with a similar cause stay apart where the remedy
 * differs. A general key may stand beside keys for one named tool, as with runtimeChecksum and
 * codexArchivePath. Placeholders in braces mark the values to be filled in, and this module only
 * stores the patterns. Commands, file names and version numbers inside the texts are literal and
 * must survive rewording.
 */
import type { Catalog } from '../catalog';

/**
 * Braces in these single-quoted strings are plain characters, not template syntax, and so are the
 * backticks around commands. A renamed placeholder no longer matches the value passed for it.
 * Units stand outside: {seconds} of 30 in acpStartTimedOut gives 30秒以上. The minimum versions
 * 0.156.0, 2.1.232 and 1.0.5 are written into the codexOutdated, claudeOutdated and grokOutdated
 * texts, while {version} is the one found, so a raised minimum needs an edit here. Where \n
 * precedes {detail}, the detail starts on its own line. opencodeAuthRequiredUnknown is the wording
 * for when no provider name is at hand.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik のツールを Codex に追加できませんでした。Codex の config.toml の内容が正しく、変更できることを確認してから、Dovik を再起動してください。',
  'error.provider.computerUseConfig':
    'パソコン操作を Codex に追加できませんでした。Codex の config.toml の内容が正しく、変更できることを確認してから、Dovik を再起動してください。追加せずに続けるには、エージェントの設定でパソコン操作をオフにしてください。',
  'error.provider.codexUnresponsive':
    'Codex が応答しなくなったため、Dovik が終了させました。もう一度お試しください。',
  'error.provider.acpUnresponsive':
    '時間内に応答がなかったため、Dovik が {provider} を終了させました。もう一度お試しください。',
  'error.provider.acpMcpNotLoaded':
    '{provider} に Dovik のツールが読み込まれなかったため、このエージェントはツールを使えず、ほかのエージェントとも連絡できません。チームの設定でローカルの MCP サーバーが禁止されている可能性があります。チームの管理者に許可してもらってから、もう一度お試しください。',
  'error.provider.endpointsReadOnly':
    '保存されたカスタムプロバイダーを読み込めないか、新しいバージョンの Dovik で保存されています。変更するには Dovik をアップデートしてください。',
  'error.provider.endpointNoSecureStorage':
    'このパソコンには、API キーやヘッダーを安全に保存できる場所がありません。それらを削除するか、どちらも必要としないカスタムプロバイダーを使ってください。',
  'error.provider.endpointDuplicate':
    'このプロバイダー ID のカスタムプロバイダーはすでに保存されています。先にそれを削除するか、別の ID を使ってください。',
  'error.provider.endpointNotSaved':
    'このカスタムプロバイダーはもう保存されていません。リストを更新してから、もう一度お試しください。',
  'error.provider.endpointKeyForNewAddress':
    'アドレスのホストかポートが変わりました。保存済みの API キーとヘッダーが新しい宛先に送られないよう、もう一度入力してください。',
  'error.provider.endpointSecretUnreadable':
    '保存済みの API キーとヘッダーをこのパソコンで読み込めません。もう一度入力してください。',
  'error.provider.discoveryTimeout':
    '{host} から時間内に応答がありませんでした。サーバーが動いていることを確認してから、もう一度お試しください。',
  'error.provider.discoveryUnreachable':
    '{host} に接続できませんでした。アドレスと、サーバーが動いていることを確認してください。',
  'error.provider.discoveryRedirect':
    '{host} のサーバーは別のアドレスに転送しています。転送先のアドレスを入力してください。',
  'error.provider.discoveryRefused':
    '{host} のサーバーに拒否されました。API キーとヘッダーを確認してください。',
  'error.provider.discoveryHttp':
    '{host} のサーバーが HTTP {status} を返しました。アドレスを確認してから、もう一度お試しください。',
  'error.provider.discoveryTooLarge':
    '{host} のモデル一覧が大きすぎます。モデルを手動で入力してください。',
  'error.provider.discoveryInvalid':
    '{host} のサーバーから OpenAI 互換のモデル一覧が届きませんでした。アドレスを確認してください。',
  'error.provider.detectionSettingsReadOnly':
    '検出の設定を読み込めないか、新しいバージョンの Dovik で保存されています。変更するには Dovik をアップデートしてください。',
  'error.provider.detectionEntryInvalid':
    'パスワードを含まない http:// か https:// のアドレス、またはフォルダのフルパスを入力してください。',
  'error.provider.detectionEntriesTooMany':
    'アドレスとフォルダが多すぎます。いくつか削除してから、もう一度保存してください。',
  'error.provider.credentialFileUnreadable':
    'このプロバイダーのログインファイルを読み込めません。プロバイダーにもう一度ログインしてください。',
  'error.provider.credentialFileTooLarge':
    'このプロバイダーのログインファイルが大きすぎます。プロバイダーにもう一度ログインしてください。',
  'error.provider.archiveSpecialFile':
    'ダウンロードにリンクか特殊ファイルが含まれていたため、インストールしませんでした。もう一度ダウンロードしてください。',
  'error.provider.archiveUnsafePath':
    'ダウンロードに安全でないパスのファイルが含まれていたため、インストールしませんでした。もう一度ダウンロードしてください。',
  'error.provider.runtimeSpecialFile':
    'インストール済みのランタイムにリンクか特殊ファイルが含まれています。ランタイムを削除してから、もう一度ダウンロードしてください。',
  'error.provider.codexArchivePath':
    'Codex のダウンロードに想定外のファイルが含まれています。もう一度ダウンロードしてください。',
  'error.provider.codexVersionUnexpected':
    'ダウンロードした Codex のバージョンが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.claudeArchivePath':
    'Claude のダウンロードに想定外のファイルが含まれています。もう一度ダウンロードしてください。',
  'error.provider.claudePackageMismatch':
    'ダウンロードした Claude のパッケージが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.claudeChecksum':
    'ダウンロードした Claude が壊れています。もう一度ダウンロードしてください。',
  'error.provider.claudeLicenseChecksum':
    'ダウンロードした Claude のライセンスファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.opencodeArchivePath':
    'OpenCode のダウンロードに想定外のファイルが含まれています。もう一度ダウンロードしてください。',
  'error.provider.opencodePackageMismatch':
    'ダウンロードした OpenCode のパッケージが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.opencodeChecksum':
    'ダウンロードした OpenCode が壊れています。もう一度ダウンロードしてください。',
  'error.provider.opencodeLicenseChecksum':
    'ダウンロードした OpenCode のライセンスファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.grokChecksum':
    'ダウンロードした Grok が壊れています。もう一度ダウンロードしてください。',
  'error.provider.grokLicenseChecksum':
    'ダウンロードした Grok のライセンスファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.grokNoticesChecksum':
    'ダウンロードした Grok の著作権表示ファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.bunArchivePath':
    'Bun のダウンロードに想定外のファイルが含まれています。もう一度ダウンロードしてください。',
  'error.provider.bunPackageMismatch':
    'ダウンロードした Bun のパッケージが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.bunChecksum':
    'ダウンロードした Bun が壊れています。もう一度ダウンロードしてください。',
  'error.provider.bunLicenseChecksum':
    'ダウンロードした Bun のライセンスファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.bunxDamaged':
    'Bun のパッケージランチャーが見つからないか、壊れています。Bun をもう一度ダウンロードしてください。',
  'error.provider.releaseSourcesUnreachable':
    'プロバイダーの新しいバージョンを確認できませんでした。インターネット接続を確認してから、もう一度お試しください。',
  'error.provider.runtimesUnsupported':
    'このシステムでは、Dovik はプロバイダーのランタイムをダウンロードできません。',
  'error.provider.closing': 'Dovik は終了中です。続けるには、もう一度開いてください。',
  'error.provider.removeWhileOn':
    '先にこのプロバイダーをオフにしてから、ダウンロードを削除してください。',
  'error.provider.removeWhileDownloading': 'ダウンロードが終わるのを待ってから削除してください。',
  'error.provider.removeIncomplete':
    'ほかのプログラムがこの CLI のファイルを使っています。そのプログラムを終了してから、もう一度お試しください。',
  'error.provider.removeDownloadsFailed':
    'ダウンロードした CLI のうち、削除できなかったものがあります: {providers}。使っているプログラムを終了してから、もう一度お試しください。',
  'error.provider.cliOverride':
    'この CLI のパスは手動で設定されています。そのパスを削除してから、Dovik でアップデートしてください。',
  'error.provider.runtimeUpdateIncomplete':
    'ランタイムのアップデートが完了しませんでした。もう一度お試しください。',
  'error.provider.downloadHttp':
    'ランタイムをダウンロードできませんでした（HTTP {status}）。しばらくしてからもう一度お試しください。',
  'error.provider.downloadNoData': 'ランタイムのダウンロードが空でした。もう一度お試しください。',
  'error.provider.downloadSize':
    'ダウンロードしたランタイムのサイズが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.downloadIntegrity':
    'ダウンロードしたランタイムの安全性を確認できませんでした。もう一度ダウンロードしてください。',
  'error.provider.runtimeReplacing':
    '別の Dovik がこのランタイムをインストールしています。終わるのを待ってから、もう一度お試しください。',
  'error.provider.runtimeFilesInUse':
    'ほかのプログラムがこのランタイムのファイルを使っています。そのプログラムを終了してから、もう一度インストールしてください。',
  'error.provider.metadataHttp':
    'ランタイムの情報を読み込めませんでした（HTTP {status}）。しばらくしてからもう一度お試しください。',
  'error.provider.metadataIntegrity':
    'ランタイムの情報の安全性を確認できませんでした。もう一度お試しください。',
  'error.provider.diskSpace':
    'このプロバイダーに必要な空き容量がありません。空き容量を増やしてから、もう一度お試しください。',
  'error.provider.unexpectedVersion':
    'ランタイムのバージョンが想定と違います。もう一度ダウンロードしてください。',
  'error.provider.metadataNoData': 'ランタイムの情報が空でした。もう一度お試しください。',
  'error.provider.metadataTooLarge':
    'ランタイムの情報が大きすぎます。しばらくしてからもう一度お試しください。',
  'error.provider.requestFailed': '{url} を読み込めませんでした。{reason}',
  'error.provider.installRecordMismatch':
    'ランタイムがインストール時の記録と一致しません。もう一度ダウンロードしてください。',
  'error.provider.runtimeChecksum':
    'このプロバイダーのランタイムのファイルが壊れています。もう一度ダウンロードしてください。',
  'error.provider.codexReleaseShape':
    'Codex のバージョン一覧を読み取れません。Dovik をアップデートしてから、もう一度お試しください。',
  'error.provider.codexReleaseNoDownload':
    'この Codex のリリースには、このパソコン用の、Dovik が検証できるダウンロードがありません。',
  'error.provider.claudeReleaseShape':
    'Claude のバージョン一覧を読み取れません。Dovik をアップデートしてから、もう一度お試しください。',
  'error.provider.grokReleaseVersion':
    'Grok のリリースのバージョンを読み取れません。Dovik をアップデートしてから、もう一度お試しください。',
  'error.provider.blockedListShape':
    'ブロックされたバージョンの一覧を読み取れません。Dovik をアップデートしてから、もう一度お試しください。',
  'error.provider.releaseNoDownload':
    '{name} のリリースには、Dovik が検証できるダウンロードがありません。',
  'error.provider.releaseSizeUnknown':
    'リリースのダウンロードサイズがわかりません。しばらくしてからもう一度お試しください。',
  'error.provider.releaseMetadataNotObject':
    'リリースの情報を読み取れません。しばらくしてからもう一度お試しください。',
  'error.provider.releaseCheckHttp':
    '新しいリリースを確認できませんでした（HTTP {status}）。しばらくしてからもう一度お試しください。',
  'error.provider.releaseMetadataTooLarge':
    'リリースの情報が大きすぎます。しばらくしてからもう一度お試しください。',
  'error.provider.idInvalid': 'プロバイダー ID に使えるのは、英小文字、数字、`-`、`_` だけです。',
  'error.provider.baseUrlInvalid':
    'ベース URL が Web アドレスではありません。確認してから、もう一度保存してください。',
  'error.provider.baseUrlProtocol': 'ベース URL は http:// か https:// で始めてください。',
  'error.provider.baseUrlCredentials':
    'ベース URL にはユーザー名やパスワードを含められません。代わりにヘッダーに入れてください。',
  'error.provider.modelsRequired': 'モデルを1つ以上追加してください。',
  'error.provider.modelsTooMany':
    'モデルが多すぎます。いくつか削除してから、もう一度保存してください。',
  'error.provider.modelIdCharacter':
    'モデル ID に使えない文字があります。ID を確認してから、もう一度保存してください。',
  'error.provider.modelIdDuplicate': '同じ ID のモデルが2つあります。どちらかを変更してください。',
  'error.provider.contextWindowInvalid':
    'モデルのコンテキストウィンドウは、{min}～{max}の整数（トークン数）で入力してください。',
  'error.provider.headersTooMany':
    'ヘッダーが多すぎます。いくつか削除してから、もう一度保存してください。',
  'error.provider.headerNameCharacter':
    'ヘッダー名に HTTP で使えない文字があります。名前を確認してから、もう一度保存してください。',
  'error.provider.headerNameTooLong':
    '長すぎるヘッダー名があります。短くしてから、もう一度保存してください。',
  'error.provider.headerNameDuplicate':
    '同じ名前のヘッダーが2つあります。どちらかを変更してください。',
  'error.provider.headerValueInvalid':
    '値がないか、長すぎるヘッダーがあります。値を確認してから、もう一度保存してください。',
  'error.provider.headerValueMissing': 'ヘッダー「{name}」の値を入力してください。',
  'error.provider.apiKeyTooLong': 'API キーが長すぎます。キーだけをコピーしたか確認してください。',
  'error.provider.localOnly':
    'プロバイダーは、エージェントが動いているパソコンでしか変更できません。',
  'error.provider.keyRequired': 'このプロバイダーのキーを入力してください。',
  'error.provider.keyTooLong':
    'プロバイダーのキーが長すぎます。キーだけをコピーしたか確認してください。',
  'error.provider.keyInvalidCharacters':
    'プロバイダーのキーに、空白などキーには使われない文字があります。もう一度コピーしてください。',
  'error.provider.noModel':
    '選んだプロバイダーには、今使えるモデルがありません。別のプロバイダーを選んでください。',
  'error.provider.noModelNamed':
    '{provider} には今使えるモデルがありません。別のプロバイダーを選んでください。',
  'error.provider.acpNoModels':
    'この CLI からモデルの一覧を取得できなかったため、選べるモデルがありません。CLI を確認してから、プロバイダーを更新してください。',
  'error.provider.endpointRemoveBusy':
    'このカスタムプロバイダーは使用中です。今の応答と待機中のメッセージが終わるのを待ってから、削除してください。',
  'error.provider.codexOutdated':
    'Codex CLI {version} は古すぎます。バージョン 0.156.0 以降にアップデートしてください。',
  'error.provider.codexNotStarted': 'Codex CLI はインストールされていますが、起動しません。',
  'error.provider.codexNotStartedHint':
    'Codex CLI はインストールされていますが、起動しません。原因を調べるには、新しいターミナルで `codex --version` を実行してください。',
  'error.provider.codexManagedNotStarted':
    'ChatGPT はダウンロードされていますが、起動しません。Dovik でもう一度ダウンロードしてください。',
  'error.provider.codexMissing':
    'ChatGPT はまだダウンロードされていません。続けるには Dovik でダウンロードしてください。',
  'error.provider.claudeOutdated':
    'Claude Code {version} は古すぎます。バージョン 2.1.232 以降にアップデートしてください。',
  'error.provider.claudeNotStarted': 'Claude CLI はインストールされていますが、起動しません。',
  'error.provider.claudeNotStartedHint':
    'Claude CLI はインストールされていますが、起動しません。原因を調べるには、新しいターミナルで `claude --version` を実行してください。',
  'error.provider.claudeManagedNotStarted':
    'Claude はダウンロードされていますが、起動しません。Dovik でもう一度ダウンロードしてください。',
  'error.provider.claudeMissing':
    'Claude はまだダウンロードされていません。続けるには Dovik でダウンロードしてください。',
  'error.provider.grokOutdated':
    'Grok CLI {version} は古すぎます。バージョン 1.0.5 以降にアップデートしてください。',
  'error.provider.grokNotStarted': 'Grok CLI はインストールされていますが、起動しません。',
  'error.provider.grokNotStartedHint':
    'Grok CLI はインストールされていますが、起動しません。原因を調べるには、新しいターミナルで `grok --version` を実行してください。',
  'error.provider.grokMissing':
    'Grok はまだダウンロードされていません。続けるには Dovik でダウンロードしてください。',
  'error.provider.opencodeNotStarted':
    'OpenCode が起動しません。原因を調べるには、ターミナルで `opencode --version` を実行してください。',
  'error.provider.opencodeMissing':
    'OpenCode はまだダウンロードされていません。続けるには Dovik でダウンロードしてください。',
  'error.provider.codexVersionUnreadable':
    'Codex CLI のバージョンを読み取れませんでした。Codex CLI をアップデートしてから、もう一度お試しください。',
  'error.provider.claudeVersionUnreadable':
    'Claude CLI のバージョンを読み取れませんでした。Claude CLI をアップデートしてから、もう一度お試しください。',
  'error.provider.grokVersionUnreadable':
    'Grok CLI のバージョンを読み取れませんでした。Grok CLI をアップデートしてから、もう一度お試しください。',
  'error.provider.opencodeVersionUnreadable':
    'OpenCode のバージョンを読み取れませんでした。OpenCode をアップデートしてから、もう一度お試しください。',
  'error.provider.bunVersionUnreadable':
    'Bun のバージョンを読み取れませんでした。Bun をもう一度ダウンロードしてください。',
  'error.provider.connectBeforeProfile':
    '先に選んだプロバイダーを接続してから、プロフィールを作成してください。',
  'error.provider.cliNotReady':
    '{provider} の CLI の準備ができていないか、ログインしていません。プロバイダーの設定で接続してください。',
  'error.provider.cliTimedOut':
    '{provider} から時間内に応答がありませんでした。パソコンの負荷が高いのかもしれません。Dovik が自動で再試行します。',
  'error.provider.cliTimedOutRefresh':
    '{provider} から時間内に応答がありませんでした。パソコンの負荷が高いのかもしれません。プロバイダーを更新して、もう一度お試しください。',
  'error.provider.acpStartTimedOut':
    '{provider} の起動に{seconds}秒以上かかりました。パソコンの負荷が高いのかもしれません。しばらくしてからもう一度お試しください。',
  'error.provider.acpModelsTimedOut':
    '{provider} のモデルを{seconds}秒以内に取得できませんでした。パソコンの負荷が高いのかもしれません。しばらくしてからもう一度お試しください。',
  'error.provider.startStopped':
    '何度も続けて失敗したため、{provider} の起動を中止しました。プロバイダーを更新して、もう一度お試しください。',
  'error.provider.tempDiskSpace':
    '{provider} を起動するには、パソコンに 1 GB 以上の空き容量が必要です。空き容量を増やしてから、プロバイダーを更新してください。',
  'error.provider.noCodeSignIn':
    '{provider} にはコードでログインできません。別の方法でログインしてください。',
  'error.provider.codeLoginNoLink':
    'プロバイダーからログイン用のリンクが届きませんでした。もう一度お試しください。',
  'error.provider.hostSignInEnded':
    '{provider} へのログインが完了しませんでした。もう一度お試しください。',
  'error.provider.codeLoginNotWaiting':
    'このコードを待っているログインはありません。もう一度ログインを始めてください。',
  'error.provider.codeLoginBadCode': 'ログインページに表示されたコードを貼り付けてください。',
  'error.provider.codeLoginRefused':
    'プロバイダーがコードを受け付けませんでした。もう一度ログインを始めてください。',
  'error.provider.codeLoginUnsupported':
    'このサーバーでは、コードを貼り付けてログインできません。サーバーのパソコンのブラウザでログインしてください。',
  'error.provider.cliBusyRetry':
    '{provider} の CLI が応答中です。終わるのを待ってから、もう一度お試しください。',
  'error.provider.cliSigningIn':
    '{provider} の CLI がログイン中です。ログインを完了するかキャンセルしてから、更新してください。',
  'error.provider.cliBusyUpdate':
    '{provider} の CLI が応答中です。終わるのを待ってから、アップデートしてください。',
  'error.provider.cliSelectFailed':
    'インストールした CLI に切り替えられませんでした。もう一度ダウンロードしてください。',
  'error.provider.noAuthenticatedAccount':
    '{provider} にログインしましたが、アカウントを取得できませんでした。もう一度ログインしてください。',
  'error.provider.signInExpired':
    '{provider} へのログインの期限が切れました。続けるには、もう一度ログインしてください。',
  'error.provider.cliActivateFailed':
    'インストールした CLI を有効にできませんでした。もう一度ダウンロードしてください。',
  'error.provider.cliBusyReconnect':
    '{provider} の CLI が応答中です。終わるのを待ってから、もう一度接続してください。',
  'error.provider.cliBusySignOut':
    '{provider} の CLI が応答中です。終わるのを待ってから、接続を解除してください。',
  'error.provider.opencodeCredentialsRejected':
    'モデルのプロバイダーが API キーを受け付けませんでした。設定で OpenCode のキーを直すか、`opencode auth login` を実行してプロバイダーのキーを設定してください。そのあともう一度試すか、別のモデルを選んでください。\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode が {provider} にログインしていません。Free と付いたモデルを選ぶか、OpenCode の設定に OpenCode Go のキーを貼り付けるか、ターミナルで `opencode auth login` を実行してから、もう一度お試しください。',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode がこのモデルのプロバイダーにログインしていません。Free と付いたモデルを選ぶか、OpenCode の設定に OpenCode Go のキーを貼り付けるか、ターミナルで `opencode auth login` を実行してから、もう一度お試しください。',
  'error.provider.customEndpointKeyRefused':
    'カスタムプロバイダー「{provider}」が API キーかヘッダーを受け付けませんでした。「サーバーの設定」→「AI プロバイダー」で入力し直してから、もう一度お試しください。',
  'error.provider.customEndpointKeyMissing':
    'カスタムプロバイダー「{provider}」には API キーが必要です。「サーバーの設定」→「AI プロバイダー」で追加してから、もう一度お試しください。',
  'error.provider.opencodeKeyExpired':
    'OpenCode の API キーの期限が切れました。OpenCode Console で新しいキーを作成し、OpenCode の設定に貼り付けてから、もう一度お試しください。',
  'error.provider.opencodeServiceFailure':
    'OpenCode が動いているパソコンのサービスに問題があり、応答を完了できませんでした。もう一度お試しください。繰り返し起きる場合は、設定で OpenCode を接続し直してください。',
  'error.provider.opencodeRateLimited':
    'モデルのプロバイダーへのリクエストが多すぎます。数分待つか、別のモデルを選んでから、もう一度お試しください。\n{detail}',
  'error.provider.opencodeBilling':
    'アカウントの支払いに問題があるため、モデルのプロバイダーに拒否されました。待っても解決しません。プロバイダー側で支払い方法かクレジットを追加するか、別のモデルを選んでください。\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'OpenCode のモデルのプロバイダーがアップロードを受け付けませんでした。続けるには別のモデルを選んでください。ルーティンを作り直す前に、保存済みのルーティンを確認してください。\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'このモデルは、チャット内のファイルか画像を読み取れません。ファイルを読み取れるモデルを選んでから、もう一度送信してください。',
};
