/*
 * Gives the Simplified Chinese wording for provider problems, from editing configuration and
 * custom endpoints through downloading and checking runtimes to starting a CLI, signing in and
 * getting a reply. It is constant data: each key maps to one plain string, and nothing is computed
 * when the module loads. Names in braces, such as `{provider}` or `{status}`, mark where a value
 * from the failure belongs. Most texts state what went wrong and then what the person can do next,
 * so a changed cause usually needs a changed second half too.
 */
import type { Catalog } from '../catalog';

/**
 * The strings are in ordinary quotes, so `{host}` stays in the value as written, and a renamed or
 * translated brace name would no longer match the value meant for it. With host `localhost` and
 * status 404, `discoveryHttp` is meant to show both in one sentence. Backticks are literal
 * characters around commands. Minimum versions and the 1 GB of disk space are fixed words here,
 * unlike `{min}` and `{max}`, so they must be edited by hand when the limits change. Where
 * `\n{detail}` ends a text, the detail starts on its own line.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Dovik 无法把自己的工具添加到 Codex。请确认 Codex 的 config.toml 有效且可以修改，然后重启 Dovik。',
  'error.provider.computerUseConfig':
    'Dovik 无法为 Codex 添加电脑操作功能。请确认 Codex 的 config.toml 有效且可以修改，然后重启 Dovik。如果暂时不需要，可在智能体设置中关闭电脑操作。',
  'error.provider.codexUnresponsive': 'Codex 没有响应，Dovik 已将其关闭。请重试。',
  'error.provider.acpUnresponsive': '{provider} 没有及时响应，Dovik 已将其关闭。请重试。',
  'error.provider.acpMcpNotLoaded':
    '{provider} 没有加载 Dovik 的工具，所以这个智能体无法使用它们，也联系不上其他智能体。你在那边的团队可能禁用了本地 MCP 服务器。请让团队管理员放行，然后重试。',
  'error.provider.endpointsReadOnly':
    '无法读取已保存的自定义提供商，或它们由更高版本的 Dovik 保存。请更新 Dovik 后再修改。',
  'error.provider.endpointNoSecureStorage':
    '这台电脑无法安全存放 API 密钥或请求头。请将其移除，或使用不需要它们的自定义提供商。',
  'error.provider.endpointDuplicate':
    '已有使用这个提供商 ID 的自定义提供商。请先将其移除，或换个 ID。',
  'error.provider.endpointNotSaved': '这个自定义提供商已不在保存列表中。请刷新列表，然后重试。',
  'error.provider.endpointKeyForNewAddress':
    '新地址的主机或端口变了。请重新输入 API 密钥和请求头，以免把已保存的内容发到新地址。',
  'error.provider.endpointSecretUnreadable':
    '这台电脑无法读取已保存的 API 密钥和请求头，请重新输入。',
  'error.provider.discoveryTimeout': '{host} 没有及时响应。请确认服务器正在运行，然后重试。',
  'error.provider.discoveryUnreachable':
    'Dovik 无法连接到 {host}。请检查地址，并确认服务器正在运行。',
  'error.provider.discoveryRedirect': '{host} 上的服务器指向了另一个地址，请直接输入最终地址。',
  'error.provider.discoveryRefused': '{host} 上的服务器拒绝了请求，请检查 API 密钥和请求头。',
  'error.provider.discoveryHttp': '{host} 上的服务器返回了 HTTP {status}。请检查地址，然后重试。',
  'error.provider.discoveryTooLarge': '{host} 返回的模型列表太大，请自行输入模型。',
  'error.provider.discoveryInvalid':
    '{host} 上的服务器没有返回与 OpenAI 兼容的模型列表，请检查地址。',
  'error.provider.detectionSettingsReadOnly':
    '无法读取检测设置，或它由更高版本的 Dovik 保存。请更新 Dovik 后再修改。',
  'error.provider.detectionEntryInvalid':
    '请输入不含密码的 http:// 或 https:// 地址，或文件夹的完整路径。',
  'error.provider.detectionEntriesTooMany': '地址和文件夹太多，请移除一些后再保存。',
  'error.provider.credentialFileUnreadable': '无法读取这个提供商的登录文件，请重新登录该提供商。',
  'error.provider.credentialFileTooLarge': '这个提供商的登录文件太大，请重新登录该提供商。',
  'error.provider.archiveSpecialFile': '下载内容包含链接或特殊文件，Dovik 没有安装。请重新下载。',
  'error.provider.archiveUnsafePath': '下载内容中有文件的路径不安全，Dovik 没有安装。请重新下载。',
  'error.provider.runtimeSpecialFile':
    '已安装的运行环境包含链接或特殊文件。请移除这个运行环境，然后重新下载。',
  'error.provider.codexArchivePath': 'Codex 的下载内容包含意外的文件，请重新下载。',
  'error.provider.codexVersionUnexpected': 'Codex 的下载版本不符，请重新下载。',
  'error.provider.claudeArchivePath': 'Claude 的下载内容包含意外的文件，请重新下载。',
  'error.provider.claudePackageMismatch': '下载的 Claude 安装包不符，请重新下载。',
  'error.provider.claudeChecksum': 'Claude 的下载内容已损坏，请重新下载。',
  'error.provider.claudeLicenseChecksum': '下载的 Claude 许可文件已损坏，请重新下载。',
  'error.provider.opencodeArchivePath': 'OpenCode 的下载内容包含意外的文件，请重新下载。',
  'error.provider.opencodePackageMismatch': '下载的 OpenCode 安装包不符，请重新下载。',
  'error.provider.opencodeChecksum': 'OpenCode 的下载内容已损坏，请重新下载。',
  'error.provider.opencodeLicenseChecksum': '下载的 OpenCode 许可文件已损坏，请重新下载。',
  'error.provider.grokChecksum': 'Grok 的下载内容已损坏，请重新下载。',
  'error.provider.grokLicenseChecksum': '下载的 Grok 许可文件已损坏，请重新下载。',
  'error.provider.grokNoticesChecksum': '下载的 Grok 声明文件已损坏，请重新下载。',
  'error.provider.bunArchivePath': 'Bun 的下载内容包含意外的文件，请重新下载。',
  'error.provider.bunPackageMismatch': '下载的 Bun 安装包不符，请重新下载。',
  'error.provider.bunChecksum': 'Bun 的下载内容已损坏，请重新下载。',
  'error.provider.bunLicenseChecksum': '下载的 Bun 许可文件已损坏，请重新下载。',
  'error.provider.bunxDamaged': 'Bun 的包启动程序缺失或已损坏，请重新下载 Bun。',
  'error.provider.releaseSourcesUnreachable':
    'Dovik 无法查找提供商的新版本。请检查网络连接，然后重试。',
  'error.provider.runtimesUnsupported': 'Dovik 无法在这个系统上下载提供商的运行环境。',
  'error.provider.closing': 'Dovik 正在关闭，请重新打开后继续。',
  'error.provider.removeWhileOn': '请先关闭这个提供商，再移除它的下载内容。',
  'error.provider.removeWhileDownloading': '请等下载完成后再移除。',
  'error.provider.removeIncomplete': '其他程序正在使用这个 CLI 的文件。请关闭该程序，然后重试。',
  'error.provider.removeDownloadsFailed':
    '无法移除这些已下载的 CLI：{providers}。请关闭正在使用它们的程序，然后重试。',
  'error.provider.cliOverride': '这个 CLI 的路径是手动设置的。请移除该路径，然后在 Dovik 中更新。',
  'error.provider.runtimeUpdateIncomplete': '运行环境没有更新完，请重试。',
  'error.provider.downloadHttp': '无法下载运行环境（HTTP {status}），请稍后重试。',
  'error.provider.downloadNoData': '下载的运行环境是空的，请重试。',
  'error.provider.downloadSize': '下载的运行环境大小不符，请重新下载。',
  'error.provider.downloadIntegrity': '下载的运行环境没有通过安全检查，请重新下载。',
  'error.provider.runtimeReplacing': '另一个 Dovik 正在安装这个运行环境。请等它完成，然后重试。',
  'error.provider.runtimeFilesInUse':
    '其他程序正在使用这个运行环境的文件。请关闭该程序，然后重新安装。',
  'error.provider.metadataHttp': '无法加载运行环境的详细信息（HTTP {status}），请稍后重试。',
  'error.provider.metadataIntegrity': '运行环境的详细信息没有通过安全检查，请重试。',
  'error.provider.diskSpace': '磁盘空间不足，无法安装这个提供商。请腾出一些空间，然后重试。',
  'error.provider.unexpectedVersion': '运行环境的版本不符，请重新下载。',
  'error.provider.metadataNoData': '运行环境的详细信息是空的，请重试。',
  'error.provider.metadataTooLarge': '运行环境的详细信息太大，请稍后重试。',
  'error.provider.requestFailed': 'Dovik 无法加载 {url}。{reason}',
  'error.provider.installRecordMismatch': '运行环境与安装记录不符，请重新下载。',
  'error.provider.runtimeChecksum': '这个提供商的运行环境文件已损坏，请重新下载。',
  'error.provider.codexReleaseShape': 'Dovik 无法读取 Codex 的版本列表。请更新 Dovik，然后重试。',
  'error.provider.codexReleaseNoDownload':
    '这个 Codex 版本没有适合这台电脑、且 Dovik 能校验的下载内容。',
  'error.provider.claudeReleaseShape': 'Dovik 无法读取 Claude 的版本列表。请更新 Dovik，然后重试。',
  'error.provider.grokReleaseVersion': 'Dovik 无法读取 Grok 的版本号。请更新 Dovik，然后重试。',
  'error.provider.blockedListShape': 'Dovik 无法读取已屏蔽版本的列表。请更新 Dovik，然后重试。',
  'error.provider.releaseNoDownload': '{name} 的这个版本没有 Dovik 能校验的下载内容。',
  'error.provider.releaseSizeUnknown': '这个版本没有注明下载大小，请稍后重试。',
  'error.provider.releaseMetadataNotObject': '无法读取这个版本的详细信息，请稍后重试。',
  'error.provider.releaseCheckHttp': 'Dovik 无法检查新版本（HTTP {status}），请稍后重试。',
  'error.provider.releaseMetadataTooLarge': '这个版本的详细信息太大，请稍后重试。',
  'error.provider.idInvalid': '提供商 ID 只能包含小写字母、数字、`-` 和 `_`。',
  'error.provider.baseUrlInvalid': '基础 URL 不是网址，请检查后再保存。',
  'error.provider.baseUrlProtocol': '基础 URL 必须以 http:// 或 https:// 开头。',
  'error.provider.baseUrlCredentials': '基础 URL 不能包含用户名或密码，请改放到请求头中。',
  'error.provider.modelsRequired': '请至少添加一个模型。',
  'error.provider.modelsTooMany': '模型太多，请移除一些后再保存。',
  'error.provider.modelIdCharacter': '有模型 ID 包含不允许的字符，请检查后再保存。',
  'error.provider.modelIdDuplicate': '有两个模型的 ID 相同，请修改其中一个。',
  'error.provider.contextWindowInvalid':
    '模型的上下文窗口必须是 {min} 到 {max} 之间的整数（单位：Token）。',
  'error.provider.headersTooMany': '请求头太多，请移除一些后再保存。',
  'error.provider.headerNameCharacter': '有请求头名称包含 HTTP 不允许的字符，请检查后再保存。',
  'error.provider.headerNameTooLong': '有请求头名称太长，请缩短后再保存。',
  'error.provider.headerNameDuplicate': '有两个请求头的名称相同，请修改其中一个。',
  'error.provider.headerValueInvalid': '有请求头的值缺失或太长，请检查后再保存。',
  'error.provider.headerValueMissing': '请输入请求头 {name} 的值。',
  'error.provider.apiKeyTooLong': 'API 密钥太长，请确认只复制了密钥本身。',
  'error.provider.localOnly': '只能在运行智能体的电脑上更改提供商。',
  'error.provider.keyRequired': '请输入这个提供商的密钥。',
  'error.provider.keyTooLong': '这个提供商密钥太长，请确认只复制了密钥本身。',
  'error.provider.keyInvalidCharacters':
    '这个提供商密钥包含空格或密钥中不会出现的字符，请重新复制。',
  'error.provider.noModel': '所选提供商目前没有可用的模型，请换一个提供商。',
  'error.provider.noModelNamed': '{provider} 目前没有可用的模型，请换一个提供商。',
  'error.provider.acpNoModels':
    '这个 CLI 没有列出任何模型，Dovik 无从选择。请检查 CLI，然后刷新提供商。',
  'error.provider.endpointRemoveBusy':
    '这个自定义提供商正在使用中，请等当前回复和队列都完成后再移除。',
  'error.provider.codexOutdated': 'Codex CLI {version} 版本太旧，请更新到 0.156.0 或更高版本。',
  'error.provider.codexNotStarted': 'Codex CLI 已安装，但无法启动。',
  'error.provider.codexNotStartedHint':
    'Codex CLI 已安装，但无法启动。请打开新的终端，运行 `codex --version` 查看原因。',
  'error.provider.codexManagedNotStarted': 'ChatGPT 已下载，但无法启动。请在 Dovik 中重新下载。',
  'error.provider.codexMissing': '还没有下载 ChatGPT。请在 Dovik 中下载后继续。',
  'error.provider.claudeOutdated': 'Claude Code {version} 版本太旧，请更新到 2.1.232 或更高版本。',
  'error.provider.claudeNotStarted': 'Claude CLI 已安装，但无法启动。',
  'error.provider.claudeNotStartedHint':
    'Claude CLI 已安装，但无法启动。请打开新的终端，运行 `claude --version` 查看原因。',
  'error.provider.claudeManagedNotStarted': 'Claude 已下载，但无法启动。请在 Dovik 中重新下载。',
  'error.provider.claudeMissing': '还没有下载 Claude。请在 Dovik 中下载后继续。',
  'error.provider.grokOutdated': 'Grok CLI {version} 版本太旧，请更新到 1.0.5 或更高版本。',
  'error.provider.grokNotStarted': 'Grok CLI 已安装，但无法启动。',
  'error.provider.grokNotStartedHint':
    'Grok CLI 已安装，但无法启动。请打开新的终端，运行 `grok --version` 查看原因。',
  'error.provider.grokMissing': '还没有下载 Grok。请在 Dovik 中下载后继续。',
  'error.provider.opencodeNotStarted':
    'OpenCode 无法启动。请在终端中运行 `opencode --version` 查看原因。',
  'error.provider.opencodeMissing': '还没有下载 OpenCode。请在 Dovik 中下载后继续。',
  'error.provider.codexVersionUnreadable':
    '无法读取 Codex CLI 的版本。请更新 Codex CLI，然后重试。',
  'error.provider.claudeVersionUnreadable':
    '无法读取 Claude CLI 的版本。请更新 Claude CLI，然后重试。',
  'error.provider.grokVersionUnreadable': '无法读取 Grok CLI 的版本。请更新 Grok CLI，然后重试。',
  'error.provider.opencodeVersionUnreadable':
    '无法读取 OpenCode 的版本。请更新 OpenCode，然后重试。',
  'error.provider.bunVersionUnreadable': '无法读取 Bun 的版本，请重新下载 Bun。',
  'error.provider.connectBeforeProfile': '请先连接所选的提供商，再创建配置。',
  'error.provider.cliNotReady': '{provider} CLI 尚未就绪，或还没有登录。请在提供商设置中连接。',
  'error.provider.cliTimedOut': '{provider} 没有及时响应，电脑可能正忙。Dovik 会自动重试。',
  'error.provider.cliTimedOutRefresh': '{provider} 没有及时响应，电脑可能正忙。请刷新提供商重试。',
  'error.provider.acpStartTimedOut':
    '{provider} 启动超过了 {seconds} 秒，电脑可能正忙。请稍后重试。',
  'error.provider.acpModelsTimedOut':
    '{provider} 的模型没有在 {seconds} 秒内加载完，电脑可能正忙。请稍后重试。',
  'error.provider.startStopped':
    '{provider} 连续多次启动失败，Dovik 已停止尝试。请刷新提供商重试。',
  'error.provider.tempDiskSpace':
    '启动 {provider} 需要电脑至少有 1 GB 可用磁盘空间。请腾出一些空间，然后刷新提供商。',
  'error.provider.noCodeSignIn': '{provider} 不支持用验证码登录，请换一种登录方式。',
  'error.provider.codeLoginNoLink': '提供商没有给出登录链接，请重试。',
  'error.provider.hostSignInEnded': '{provider} 的登录没有完成，请重试。',
  'error.provider.codeLoginNotWaiting': '没有正在等待这个验证码的登录，请重新开始登录。',
  'error.provider.codeLoginBadCode': '请粘贴登录页面上显示的验证码。',
  'error.provider.codeLoginRefused': '提供商不接受这个验证码，请重新开始登录。',
  'error.provider.codeLoginUnsupported':
    '这台服务器不支持粘贴验证码。请在服务器所在的电脑上用浏览器登录。',
  'error.provider.cliBusyRetry': '{provider} CLI 正在处理任务，请等它完成后再重试。',
  'error.provider.cliSigningIn': '{provider} CLI 正在登录。请完成或取消登录，然后刷新。',
  'error.provider.cliBusyUpdate': '{provider} CLI 正在处理任务，请等它完成后再更新。',
  'error.provider.cliSelectFailed': 'Dovik 无法切换到它安装的 CLI，请重新下载。',
  'error.provider.noAuthenticatedAccount': '登录 {provider} 后没有得到账号，请重新登录。',
  'error.provider.signInExpired': '{provider} 的登录已过期，请重新登录后继续。',
  'error.provider.cliActivateFailed': 'Dovik 无法启用它安装的 CLI，请重新下载。',
  'error.provider.cliBusyReconnect': '{provider} CLI 正在处理任务，请等它完成后再重新连接。',
  'error.provider.cliBusySignOut': '{provider} CLI 正在处理任务，请等它完成后再断开连接。',
  'error.provider.opencodeCredentialsRejected':
    '模型提供商不接受这个 API 密钥。请在设置中改正 OpenCode 密钥，或运行 `opencode auth login` 设置该提供商的密钥。然后重试，或换一个模型。\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode 还没有登录 {provider}。请选择标有“Free”的模型，或在 OpenCode 设置中粘贴 OpenCode Go 密钥，也可以在终端中运行 `opencode auth login`。然后重试。',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode 还没有登录这个模型的提供商。请选择标有“Free”的模型，或在 OpenCode 设置中粘贴 OpenCode Go 密钥，也可以在终端中运行 `opencode auth login`。然后重试。',
  'error.provider.customEndpointKeyRefused':
    '自定义提供商 {provider} 不接受当前的 API 密钥或请求头。请在“服务器设置 → AI 提供商”中重新输入，然后重试。',
  'error.provider.customEndpointKeyMissing':
    '自定义提供商 {provider} 需要 API 密钥。请在“服务器设置 → AI 提供商”中添加，然后重试。',
  'error.provider.opencodeKeyExpired':
    'OpenCode API 密钥已过期。请在 OpenCode Console 中创建新密钥，粘贴到 OpenCode 设置中，然后重试。',
  'error.provider.opencodeServiceFailure':
    '电脑上的某项服务出错，OpenCode 没能完成这次回复。请重试。如果再次出现，请在设置中重新连接 OpenCode。',
  'error.provider.opencodeRateLimited':
    '模型提供商收到的请求太多。请等几分钟或换一个模型，然后重试。\n{detail}',
  'error.provider.opencodeBilling':
    '由于账号的账单问题，模型提供商拒绝了请求。等待没有用：请在那边添加付款方式或充值，或换一个模型。\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'OpenCode 的模型提供商无法接收某个上传内容。请换一个模型继续。重新创建例行任务之前，请先检查已保存的例行任务。\n{detail}',
  'error.provider.opencodeUnreadableContent':
    '这个模型无法读取聊天中的某个文件或图片。请选择能读取文件的模型，然后重新发送消息。',
};
