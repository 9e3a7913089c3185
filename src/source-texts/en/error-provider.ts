/*
 * Defines the English texts for whatever can go wrong with AI providers: saved endpoints, model
 * discovery, downloads and their integrity checks, command-line tools, sign-in and failed turns.
 * Near-identical failures have entries per product or per situation, because the remedy differs:
 * download again, sign in again, update Dovik, wait or choose another model. Code elsewhere
 * chooses the key and supplies the slot values; nothing here checks that they fit. Commands in
 * backticks and names such as config.toml are literal and must stay exact, since users type or
 * search for them.
 */
import { defineMessages } from '../translate';

/**
 * The minimum versions in the Outdated texts (0.156.0, 2.1.232 and 1.0.5) and the 1 GB in
 * tempDiskSpace are plain text, so they must move together with the checks they describe; context
 * window bounds instead arrive as {min} and {max}. Four OpenCode texts put {detail} on a line of
 * its own after \n, so it may be any raw message. The rate-limit text advises waiting, while the
 * billing text says waiting does not help. The cliTimedOut text promises an automatic retry, so
 * use cliTimedOutRefresh where the user must act. Note {provider} for one name and {providers} for
 * a list.
 */
export const messages = defineMessages('error.provider', {
  'error.provider.mcpConfig':
    'Dovik could not add its tools to Codex. Check that the config.toml of Codex is valid and can be changed, then restart Dovik.',
  'error.provider.computerUseConfig':
    "Dovik could not add computer use to Codex. Check that the config.toml of Codex is valid and can be changed, then restart Dovik. To go on without it, turn off computer use in the agent's settings.",
  'error.provider.codexUnresponsive': 'Codex stopped responding, so Dovik closed it. Try again.',
  'error.provider.acpUnresponsive':
    'Dovik closed {provider}, because it did not answer in time. Try again.',
  'error.provider.acpMcpNotLoaded':
    'The tools of Dovik did not load in {provider}, so this agent cannot use them or reach its colleagues. Your team there may block local MCP servers. Ask an administrator of the team to allow them, then try again.',
  'error.provider.endpointsReadOnly':
    'The saved endpoints cannot be read, or a newer version of Dovik saved them. Update Dovik to change them.',
  'error.provider.endpointNoSecureStorage':
    'This computer has no safe place for an API key or a header. Remove them, or use an endpoint that needs none.',
  'error.provider.endpointDuplicate':
    'An endpoint with this provider ID is already saved. Remove it first, or use another ID.',
  'error.provider.endpointNotSaved':
    'This endpoint is no longer saved. Refresh the list, then try again.',
  'error.provider.endpointKeyForNewAddress':
    'The address has a new host or port. Enter the API key and headers again, so that the saved ones do not go to the new address.',
  'error.provider.endpointSecretUnreadable':
    'This computer cannot read the saved API key and headers. Enter them again.',
  'error.provider.discoveryTimeout':
    'No answer came from {host} in time. Check that the server is running, then try again.',
  'error.provider.discoveryUnreachable':
    'Dovik could not connect to {host}. Check the address and that the server is running.',
  'error.provider.discoveryRedirect':
    'The server at {host} points to another address. Enter its final address.',
  'error.provider.discoveryRefused':
    'The server at {host} refused the request. Check the API key and headers.',
  'error.provider.discoveryHttp':
    'The server at {host} answered with HTTP {status}. Check the address, then try again.',
  'error.provider.discoveryTooLarge':
    'The model list from {host} is too large. Enter the models yourself.',
  'error.provider.discoveryInvalid':
    "The server at {host} did not send a model list that works like OpenAI's. Check the address.",
  'error.provider.detectionSettingsReadOnly':
    'The detection settings cannot be read, or a newer version of Dovik saved them. Update Dovik to change them.',
  'error.provider.detectionEntryInvalid':
    'Enter an http:// or https:// address without a password, or the full path of a folder.',
  'error.provider.detectionEntriesTooMany':
    'There are too many addresses and folders. Remove some of them, then save again.',
  'error.provider.credentialFileUnreadable':
    'The sign-in file of this provider cannot be read. Sign in to the provider again.',
  'error.provider.credentialFileTooLarge':
    'The sign-in file of this provider is too large. Sign in to the provider again.',
  'error.provider.archiveSpecialFile':
    'The download holds a link or a special file, so Dovik did not install it. Download it again.',
  'error.provider.archiveUnsafePath':
    'The download holds a file with an unsafe path, so Dovik did not install it. Download it again.',
  'error.provider.runtimeSpecialFile':
    'The installed runtime holds a link or a special file. Remove it, then download it again.',
  'error.provider.codexArchivePath':
    'The Codex download holds an unexpected file. Download it again.',
  'error.provider.codexVersionUnexpected':
    'The Codex download has an unexpected version. Download it again.',
  'error.provider.claudeArchivePath':
    'The Claude download holds an unexpected file. Download it again.',
  'error.provider.claudePackageMismatch':
    'The Claude download is not the expected package. Download it again.',
  'error.provider.claudeChecksum': 'The Claude download is damaged. Download it again.',
  'error.provider.claudeLicenseChecksum':
    'The license file of the Claude download is damaged. Download it again.',
  'error.provider.opencodeArchivePath':
    'The OpenCode download holds an unexpected file. Download it again.',
  'error.provider.opencodePackageMismatch':
    'The OpenCode download is not the expected package. Download it again.',
  'error.provider.opencodeChecksum': 'The OpenCode download is damaged. Download it again.',
  'error.provider.opencodeLicenseChecksum':
    'The license file of the OpenCode download is damaged. Download it again.',
  'error.provider.grokChecksum': 'The Grok download is damaged. Download it again.',
  'error.provider.grokLicenseChecksum':
    'The license file of the Grok download is damaged. Download it again.',
  'error.provider.grokNoticesChecksum':
    'The notices file of the Grok download is damaged. Download it again.',
  'error.provider.bunArchivePath': 'The Bun download holds an unexpected file. Download it again.',
  'error.provider.bunPackageMismatch':
    'The Bun download is not the expected package. Download it again.',
  'error.provider.bunChecksum': 'The Bun download is damaged. Download it again.',
  'error.provider.bunLicenseChecksum':
    'The license file of the Bun download is damaged. Download it again.',
  'error.provider.bunxDamaged':
    'The package launcher of Bun is missing or damaged. Download Bun again.',
  'error.provider.releaseSourcesUnreachable':
    'Dovik could not look for new provider versions. Check the internet connection, then try again.',
  'error.provider.runtimesUnsupported': 'Dovik cannot download provider runtimes on this system.',
  'error.provider.closing': 'Dovik is closing. Open it again to continue.',
  'error.provider.removeWhileOn': 'Turn this provider off first, then remove its download.',
  'error.provider.removeWhileDownloading': 'Wait until the download is done, then remove it.',
  'error.provider.removeIncomplete':
    'Another program is using the files of this CLI. Close that program, then try again.',
  'error.provider.removeDownloadsFailed':
    'These downloaded CLIs could not be removed: {providers}. Close the programs that use them, then try again.',
  'error.provider.cliOverride':
    'A path to this CLI is set by hand. Remove that path, then update in Dovik.',
  'error.provider.runtimeUpdateIncomplete': 'The runtime update did not finish. Try again.',
  'error.provider.downloadHttp':
    'The runtime could not be downloaded (HTTP {status}). Try again later.',
  'error.provider.downloadNoData': 'The runtime download was empty. Try again.',
  'error.provider.downloadSize':
    'The downloaded runtime has an unexpected size. Download it again.',
  'error.provider.downloadIntegrity':
    'The downloaded runtime did not pass its safety check. Download it again.',
  'error.provider.runtimeReplacing':
    'Another copy of Dovik is installing this runtime. Wait until it is done, then try again.',
  'error.provider.runtimeFilesInUse':
    'Another program is using the files of this runtime. Close that program, then install it again.',
  'error.provider.metadataHttp':
    'The details of the runtime could not be loaded (HTTP {status}). Try again later.',
  'error.provider.metadataIntegrity':
    'The details of the runtime did not pass their safety check. Try again.',
  'error.provider.diskSpace':
    'There is not enough free disk space for this provider. Free some space, then try again.',
  'error.provider.unexpectedVersion':
    'The runtime reports an unexpected version. Download it again.',
  'error.provider.metadataNoData': 'The details of the runtime were empty. Try again.',
  'error.provider.metadataTooLarge': 'The details of the runtime are too large. Try again later.',
  'error.provider.requestFailed': 'Dovik could not load {url}. {reason}',
  'error.provider.installRecordMismatch':
    'The runtime does not match the record of its installation. Download it again.',
  'error.provider.runtimeChecksum':
    'The files of this provider runtime are damaged. Download it again.',
  'error.provider.codexReleaseShape':
    'Dovik cannot read the list of Codex versions. Update Dovik, then try again.',
  'error.provider.codexReleaseNoDownload':
    'The Codex release has no download for this computer that Dovik can check.',
  'error.provider.claudeReleaseShape':
    'Dovik cannot read the list of Claude versions. Update Dovik, then try again.',
  'error.provider.grokReleaseVersion':
    'Dovik cannot read the version of the Grok release. Update Dovik, then try again.',
  'error.provider.blockedListShape':
    'Dovik cannot read the list of blocked versions. Update Dovik, then try again.',
  'error.provider.releaseNoDownload': 'The release of {name} has no download that Dovik can check.',
  'error.provider.releaseSizeUnknown':
    'The release does not say how large its download is. Try again later.',
  'error.provider.releaseMetadataNotObject':
    'The details of the release cannot be read. Try again later.',
  'error.provider.releaseCheckHttp':
    'Dovik could not check for a new release (HTTP {status}). Try again later.',
  'error.provider.releaseMetadataTooLarge':
    'The details of the release are too large. Try again later.',
  'error.provider.idInvalid':
    'A provider ID can only have lower-case letters, digits, `-` and `_`.',
  'error.provider.baseUrlInvalid': 'The base URL is not a web address. Check it, then save again.',
  'error.provider.baseUrlProtocol': 'The base URL must begin with http:// or https://.',
  'error.provider.baseUrlCredentials':
    'The base URL cannot hold a user name or a password. Put them in a header instead.',
  'error.provider.modelsRequired': 'Add at least one model.',
  'error.provider.modelsTooMany':
    'There are too many models. Remove some of them, then save again.',
  'error.provider.modelIdCharacter':
    'A model ID has a character that is not allowed. Check the IDs, then save again.',
  'error.provider.modelIdDuplicate': 'Two models have the same ID. Change one of them.',
  'error.provider.contextWindowInvalid':
    'The context window of a model must be a whole number of tokens from {min} to {max}.',
  'error.provider.headersTooMany':
    'There are too many headers. Remove some of them, then save again.',
  'error.provider.headerNameCharacter':
    'A header name has a character that HTTP does not allow. Check the names, then save again.',
  'error.provider.headerNameTooLong': 'A header name is too long. Shorten it, then save again.',
  'error.provider.headerNameDuplicate': 'Two headers have the same name. Change one of them.',
  'error.provider.headerValueInvalid':
    'A header value is missing or too long. Check the values, then save again.',
  'error.provider.headerValueMissing': 'Enter the value of the header {name}.',
  'error.provider.apiKeyTooLong': 'The API key is too long. Check that you copied only the key.',
  'error.provider.localOnly': 'Providers can only be changed on the computer where the agents run.',
  'error.provider.keyRequired': 'Enter the key of this provider.',
  'error.provider.keyTooLong': 'This provider key is too long. Check that you copied only the key.',
  'error.provider.keyInvalidCharacters':
    'This provider key has a space or another character that no key has. Copy it again.',
  'error.provider.noModel':
    'The chosen provider has no model that you can use now. Choose another provider.',
  'error.provider.noModelNamed':
    'There is no model of {provider} that you can use now. Choose another provider.',
  'error.provider.acpNoModels':
    'This CLI did not list any models, so Dovik has none to choose from. Check the CLI, then refresh the providers.',
  'error.provider.endpointRemoveBusy':
    'This endpoint is in use. Wait until the current turn and the queue are done, then remove it.',
  'error.provider.codexOutdated':
    'Codex CLI {version} is too old. Update it to version 0.156.0 or newer.',
  'error.provider.codexNotStarted': 'Codex CLI is installed but does not start.',
  'error.provider.codexNotStartedHint':
    'Codex CLI is installed but does not start. Run `codex --version` in a new terminal to see why.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT is downloaded but does not start. Download it again in Dovik.',
  'error.provider.codexMissing': 'ChatGPT is not downloaded yet. Download it in Dovik to continue.',
  'error.provider.claudeOutdated':
    'Claude Code {version} is too old. Update it to version 2.1.232 or newer.',
  'error.provider.claudeNotStarted': 'Claude CLI is installed but does not start.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI is installed but does not start. Run `claude --version` in a new terminal to see why.',
  'error.provider.claudeManagedNotStarted':
    'Claude is downloaded but does not start. Download it again in Dovik.',
  'error.provider.claudeMissing': 'Claude is not downloaded yet. Download it in Dovik to continue.',
  'error.provider.grokOutdated':
    'Grok CLI {version} is too old. Update it to version 1.0.5 or newer.',
  'error.provider.grokNotStarted': 'Grok CLI is installed but does not start.',
  'error.provider.grokNotStartedHint':
    'Grok CLI is installed but does not start. Run `grok --version` in a new terminal to see why.',
  'error.provider.grokMissing': 'Grok is not downloaded yet. Download it in Dovik to continue.',
  'error.provider.opencodeNotStarted':
    'OpenCode does not start. Run `opencode --version` in a terminal to see why.',
  'error.provider.opencodeMissing':
    'OpenCode is not downloaded yet. Download it in Dovik to continue.',
  'error.provider.codexVersionUnreadable':
    'The version of Codex CLI could not be read. Update Codex CLI, then try again.',
  'error.provider.claudeVersionUnreadable':
    'The version of Claude CLI could not be read. Update Claude CLI, then try again.',
  'error.provider.grokVersionUnreadable':
    'The version of Grok CLI could not be read. Update Grok CLI, then try again.',
  'error.provider.opencodeVersionUnreadable':
    'The version of OpenCode could not be read. Update OpenCode, then try again.',
  'error.provider.bunVersionUnreadable':
    'The version of Bun could not be read. Download Bun again.',
  'error.provider.connectBeforeProfile':
    'Connect the chosen provider first, then create the profile.',
  'error.provider.cliNotReady':
    'The {provider} CLI is not ready, or nobody is signed in to it. Connect it in the provider settings.',
  'error.provider.cliTimedOut':
    'No answer came from {provider} in time. The computer may be busy. Dovik tries again by itself.',
  'error.provider.cliTimedOutRefresh':
    'No answer came from {provider} in time. The computer may be busy. Refresh the providers to try again.',
  'error.provider.acpStartTimedOut':
    'The start of {provider} took longer than {seconds} seconds. The computer may be busy. Try again later.',
  'error.provider.acpModelsTimedOut':
    'The models of {provider} did not arrive within {seconds} seconds. The computer may be busy. Try again later.',
  'error.provider.startStopped':
    'Dovik stopped starting {provider}, because it failed several times in a row. Refresh the providers to try again.',
  'error.provider.tempDiskSpace':
    'To start {provider}, the computer needs at least 1 GB of free disk space. Free some space, then refresh the providers.',
  'error.provider.noCodeSignIn':
    'You cannot sign in to {provider} with a code. Choose another way to sign in.',
  'error.provider.codeLoginNoLink': 'The provider did not give a link for the sign-in. Try again.',
  'error.provider.hostSignInEnded': 'The sign-in to {provider} did not finish. Try again.',
  'error.provider.codeLoginNotWaiting':
    'No sign-in is waiting for this code. Start the sign-in again.',
  'error.provider.codeLoginBadCode': 'Paste the code that the sign-in page shows.',
  'error.provider.codeLoginRefused':
    'The provider did not accept the code. Start the sign-in again.',
  'error.provider.codeLoginUnsupported':
    "This server cannot take a pasted code. Sign in on the server's own computer, in its browser.",
  'error.provider.cliBusyRetry':
    'The {provider} CLI is working on a turn. Wait until it is done, then try again.',
  'error.provider.cliSigningIn':
    'The {provider} CLI is signing in. Finish or cancel the sign-in, then refresh.',
  'error.provider.cliBusyUpdate':
    'The {provider} CLI is working on a turn. Wait until it is done, then update.',
  'error.provider.cliSelectFailed':
    'Dovik could not switch to the CLI that it installed. Download it again.',
  'error.provider.noAuthenticatedAccount':
    'The sign-in to {provider} gave no account. Sign in again.',
  'error.provider.signInExpired':
    'The sign-in to {provider} has expired. Sign in again to continue.',
  'error.provider.cliActivateFailed':
    'Dovik could not turn on the CLI that it installed. Download it again.',
  'error.provider.cliBusyReconnect':
    'The {provider} CLI is working on a turn. Wait until it is done, then connect again.',
  'error.provider.cliBusySignOut':
    'The {provider} CLI is working on a turn. Wait until it is done, then disconnect.',
  'error.provider.opencodeCredentialsRejected':
    "The model provider did not accept the API key. Correct the OpenCode key in the settings, or run `opencode auth login` to set the provider's key. Then try again, or choose another model.\n{detail}",
  'error.provider.opencodeAuthRequired':
    'OpenCode is not signed in to {provider}. Choose a model marked Free, paste an OpenCode Go key in the OpenCode settings, or run `opencode auth login` in a terminal. Then try again.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode has no sign-in for the provider of this model. Choose a model marked Free, paste an OpenCode Go key in the OpenCode settings, or run `opencode auth login` in a terminal. Then try again.',
  'error.provider.customEndpointKeyRefused':
    'The endpoint {provider} did not accept its API key or headers. Enter them again under Server settings → Providers, then try again.',
  'error.provider.customEndpointKeyMissing':
    'The endpoint {provider} needs an API key. Add it under Server settings → Providers, then try again.',
  'error.provider.opencodeKeyExpired':
    'The OpenCode API key has expired. Create a new key in OpenCode Console, paste it in the OpenCode settings, then try again.',
  'error.provider.opencodeServiceFailure':
    'OpenCode could not finish this turn, because a service on its computer failed. Try again. If it happens again, connect OpenCode anew in the settings.',
  'error.provider.opencodeRateLimited':
    'The model provider gets too many requests. Wait a few minutes or choose another model, then try again.\n{detail}',
  'error.provider.opencodeBilling':
    'The model provider refused the request because of the bill for the account. Waiting does not help: add a payment method or credit there, or choose another model.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'The model provider of OpenCode could not take an upload. Choose another model to go on. Check your saved routines before you create them again.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    'This model cannot read a file or an image in this chat. Choose a model that reads files, then send the message again.',
});
