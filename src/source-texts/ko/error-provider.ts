/*
 * Supplies the Korean error texts for AI providers, from setup to answers. They cover custom
 * endpoints and model discovery, downloading and checking runtimes, starting the CLIs, signing in,
 * and failures that a model provider reports. Most name the cause and then the user's next step,
 * so two keys with a similar cause can still differ in their advice. Slots in braces take values
 * such as a provider name, a host or an HTTP status. They are followed by a noun, a unit or a
 * particle such as 에서 or 에는, which stays the same whether or not the name ends in a consonant.
 */
import type { Catalog } from '../catalog';

/**
 * Near twins are not interchangeable. cliTimedOut says the app tries again by itself,
 * cliTimedOutRefresh asks the user to refresh. opencodeRateLimited advises waiting,
 * opencodeBilling says waiting will not help. Texts ending in Hint add a command to run in a
 * terminal. The oldest accepted versions, such as 0.156.0 in codexOutdated, are literal, and only
 * the installed {version} is filled in, so a raised minimum must be edited here as well. Where
 * {detail} follows \n it starts on its own line. {providers} in removeDownloadsFailed takes the
 * whole list, separators included. Backticks mark commands and characters to type, so their
 * content stays untranslated.
 */
export const messages: Catalog = {
  'error.provider.mcpConfig':
    'Codex에 Dovik 도구를 추가하지 못했어요. Codex의 config.toml이 올바르고 수정할 수 있는지 확인한 후 Dovik을 다시 시작해 주세요.',
  'error.provider.computerUseConfig':
    'Codex에 컴퓨터 사용 기능을 추가하지 못했어요. Codex의 config.toml이 올바르고 수정할 수 있는지 확인한 후 Dovik을 다시 시작해 주세요. 이 기능 없이 계속하려면 에이전트 설정에서 컴퓨터 사용을 끄세요.',
  'error.provider.codexUnresponsive':
    'Codex가 응답하지 않아서 강제로 종료했어요. 다시 시도해 주세요.',
  'error.provider.acpUnresponsive':
    '{provider}에서 제때 응답이 없어서 강제로 종료했어요. 다시 시도해 주세요.',
  'error.provider.acpMcpNotLoaded':
    '{provider}에서 Dovik 도구를 불러오지 못해서 에이전트가 도구를 쓰거나 동료 에이전트에게 연락할 수 없어요. 그곳의 팀에서 로컬 MCP 서버를 막아 두었을 수 있어요. 팀 관리자에게 허용을 요청한 후 다시 시도해 주세요.',
  'error.provider.endpointsReadOnly':
    '저장된 사용자 지정 제공업체를 읽을 수 없어요. 더 새로운 버전의 Dovik에서 저장했을 수도 있어요. 변경하려면 Dovik을 업데이트하세요.',
  'error.provider.endpointNoSecureStorage':
    '이 컴퓨터에는 API 키나 헤더를 안전하게 보관할 곳이 없어요. 키와 헤더를 지우거나, 키가 필요하지 않은 제공업체를 사용하세요.',
  'error.provider.endpointDuplicate':
    '이 제공업체 ID는 이미 저장되어 있어요. 먼저 그 제공업체를 제거하거나 다른 ID를 사용하세요.',
  'error.provider.endpointNotSaved':
    '이 사용자 지정 제공업체는 더 이상 저장되어 있지 않아요. 목록을 새로 고친 후 다시 시도해 주세요.',
  'error.provider.endpointKeyForNewAddress':
    '주소의 호스트나 포트가 바뀌었어요. 저장된 API 키와 헤더가 새 주소로 전송되지 않도록 다시 입력해 주세요.',
  'error.provider.endpointSecretUnreadable':
    '저장된 API 키와 헤더를 이 컴퓨터에서 읽을 수 없어요. 다시 입력해 주세요.',
  'error.provider.discoveryTimeout':
    '{host}에서 제때 응답이 없었어요. 서버가 실행 중인지 확인한 후 다시 시도해 주세요.',
  'error.provider.discoveryUnreachable':
    '{host}에 연결하지 못했어요. 주소가 맞는지, 서버가 실행 중인지 확인해 주세요.',
  'error.provider.discoveryRedirect':
    '{host} 서버가 다른 주소를 가리키고 있어요. 최종 주소를 입력해 주세요.',
  'error.provider.discoveryRefused':
    '{host} 서버가 요청을 거부했어요. API 키와 헤더를 확인해 주세요.',
  'error.provider.discoveryHttp':
    '{host} 서버가 HTTP {status} 응답을 보냈어요. 주소를 확인한 후 다시 시도해 주세요.',
  'error.provider.discoveryTooLarge':
    '{host}에서 받은 모델 목록이 너무 커요. 모델을 직접 입력해 주세요.',
  'error.provider.discoveryInvalid':
    '{host} 서버가 OpenAI 호환 모델 목록을 보내지 않았어요. 주소를 확인해 주세요.',
  'error.provider.detectionSettingsReadOnly':
    '감지 설정을 읽을 수 없어요. 더 새로운 버전의 Dovik에서 저장했을 수도 있어요. 변경하려면 Dovik을 업데이트하세요.',
  'error.provider.detectionEntryInvalid':
    '비밀번호가 없는 http:// 또는 https:// 주소나 폴더의 전체 경로를 입력해 주세요.',
  'error.provider.detectionEntriesTooMany':
    '주소와 폴더가 너무 많아요. 일부를 제거한 후 다시 저장해 주세요.',
  'error.provider.credentialFileUnreadable':
    '이 제공업체의 로그인 파일을 읽을 수 없어요. 제공업체에 다시 로그인해 주세요.',
  'error.provider.credentialFileTooLarge':
    '이 제공업체의 로그인 파일이 너무 커요. 제공업체에 다시 로그인해 주세요.',
  'error.provider.archiveSpecialFile':
    '다운로드한 파일에 링크나 특수 파일이 들어 있어서 설치하지 않았어요. 다시 다운로드해 주세요.',
  'error.provider.archiveUnsafePath':
    '다운로드한 파일에 안전하지 않은 경로의 파일이 들어 있어서 설치하지 않았어요. 다시 다운로드해 주세요.',
  'error.provider.runtimeSpecialFile':
    '설치된 런타임에 링크나 특수 파일이 들어 있어요. 제거한 후 다시 다운로드해 주세요.',
  'error.provider.codexArchivePath':
    '다운로드한 Codex에 예상하지 못한 파일이 들어 있어요. 다시 다운로드해 주세요.',
  'error.provider.codexVersionUnexpected':
    '다운로드한 Codex의 버전이 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.claudeArchivePath':
    '다운로드한 Claude에 예상하지 못한 파일이 들어 있어요. 다시 다운로드해 주세요.',
  'error.provider.claudePackageMismatch':
    '다운로드한 Claude 패키지가 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.claudeChecksum': '다운로드한 Claude 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.claudeLicenseChecksum':
    '다운로드한 Claude의 라이선스 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.opencodeArchivePath':
    '다운로드한 OpenCode에 예상하지 못한 파일이 들어 있어요. 다시 다운로드해 주세요.',
  'error.provider.opencodePackageMismatch':
    '다운로드한 OpenCode 패키지가 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.opencodeChecksum':
    '다운로드한 OpenCode 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.opencodeLicenseChecksum':
    '다운로드한 OpenCode의 라이선스 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.grokChecksum': '다운로드한 Grok 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.grokLicenseChecksum':
    '다운로드한 Grok의 라이선스 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.grokNoticesChecksum':
    '다운로드한 Grok의 고지 사항 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.bunArchivePath':
    '다운로드한 Bun에 예상하지 못한 파일이 들어 있어요. 다시 다운로드해 주세요.',
  'error.provider.bunPackageMismatch':
    '다운로드한 Bun 패키지가 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.bunChecksum': '다운로드한 Bun 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.bunLicenseChecksum':
    '다운로드한 Bun의 라이선스 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.bunxDamaged':
    'Bun의 패키지 실행기가 없거나 손상됐어요. Bun을 다시 다운로드해 주세요.',
  'error.provider.releaseSourcesUnreachable':
    '제공업체의 새 버전을 확인하지 못했어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'error.provider.runtimesUnsupported': '이 시스템에서는 제공업체 런타임을 다운로드할 수 없어요.',
  'error.provider.closing': 'Dovik을 종료하는 중이에요. 계속하려면 다시 열어 주세요.',
  'error.provider.removeWhileOn': '먼저 이 제공업체를 끈 후 다운로드한 파일을 제거해 주세요.',
  'error.provider.removeWhileDownloading': '다운로드가 끝날 때까지 기다린 후 제거해 주세요.',
  'error.provider.removeIncomplete':
    '다른 프로그램이 이 CLI의 파일을 사용 중이에요. 그 프로그램을 닫은 후 다시 시도해 주세요.',
  'error.provider.removeDownloadsFailed':
    '제거하지 못한 CLI: {providers}. 이 CLI를 사용하는 프로그램을 닫은 후 다시 시도해 주세요.',
  'error.provider.cliOverride':
    '이 CLI의 경로가 직접 지정되어 있어요. 그 경로를 지운 후 Dovik에서 업데이트하세요.',
  'error.provider.runtimeUpdateIncomplete':
    '런타임 업데이트가 끝나지 않았어요. 다시 시도해 주세요.',
  'error.provider.downloadHttp':
    '런타임을 다운로드하지 못했어요(HTTP {status}). 나중에 다시 시도해 주세요.',
  'error.provider.downloadNoData': '다운로드한 런타임이 비어 있어요. 다시 시도해 주세요.',
  'error.provider.downloadSize':
    '다운로드한 런타임의 크기가 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.downloadIntegrity':
    '다운로드한 런타임이 안전 검사를 통과하지 못했어요. 다시 다운로드해 주세요.',
  'error.provider.runtimeReplacing':
    '다른 Dovik 앱이 이 런타임을 설치하는 중이에요. 끝날 때까지 기다린 후 다시 시도해 주세요.',
  'error.provider.runtimeFilesInUse':
    '다른 프로그램이 이 런타임의 파일을 사용 중이에요. 그 프로그램을 닫은 후 다시 설치해 주세요.',
  'error.provider.metadataHttp':
    '런타임 정보를 불러오지 못했어요(HTTP {status}). 나중에 다시 시도해 주세요.',
  'error.provider.metadataIntegrity':
    '런타임 정보가 안전 검사를 통과하지 못했어요. 다시 시도해 주세요.',
  'error.provider.diskSpace':
    '이 제공업체를 설치할 디스크 공간이 부족해요. 공간을 확보한 후 다시 시도해 주세요.',
  'error.provider.unexpectedVersion': '런타임의 버전이 예상과 달라요. 다시 다운로드해 주세요.',
  'error.provider.metadataNoData': '런타임 정보가 비어 있어요. 다시 시도해 주세요.',
  'error.provider.metadataTooLarge': '런타임 정보가 너무 커요. 나중에 다시 시도해 주세요.',
  'error.provider.requestFailed': '{url} 주소를 불러오지 못했어요. {reason}',
  'error.provider.installRecordMismatch':
    '런타임이 설치 기록과 맞지 않아요. 다시 다운로드해 주세요.',
  'error.provider.runtimeChecksum':
    '이 제공업체의 런타임 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.provider.codexReleaseShape':
    'Codex 버전 목록을 읽을 수 없어요. Dovik을 업데이트한 후 다시 시도해 주세요.',
  'error.provider.codexReleaseNoDownload':
    '이 Codex 릴리스에는 Dovik이 검사할 수 있는 이 컴퓨터용 다운로드가 없어요.',
  'error.provider.claudeReleaseShape':
    'Claude 버전 목록을 읽을 수 없어요. Dovik을 업데이트한 후 다시 시도해 주세요.',
  'error.provider.grokReleaseVersion':
    'Grok 릴리스의 버전을 읽을 수 없어요. Dovik을 업데이트한 후 다시 시도해 주세요.',
  'error.provider.blockedListShape':
    '차단된 버전 목록을 읽을 수 없어요. Dovik을 업데이트한 후 다시 시도해 주세요.',
  'error.provider.releaseNoDownload': '{name} 릴리스에는 Dovik이 검사할 수 있는 다운로드가 없어요.',
  'error.provider.releaseSizeUnknown':
    '릴리스에 다운로드 크기가 나와 있지 않아요. 나중에 다시 시도해 주세요.',
  'error.provider.releaseMetadataNotObject':
    '릴리스 정보를 읽을 수 없어요. 나중에 다시 시도해 주세요.',
  'error.provider.releaseCheckHttp':
    '새 릴리스를 확인하지 못했어요(HTTP {status}). 나중에 다시 시도해 주세요.',
  'error.provider.releaseMetadataTooLarge': '릴리스 정보가 너무 커요. 나중에 다시 시도해 주세요.',
  'error.provider.idInvalid': '제공업체 ID에는 영문 소문자, 숫자, `-`, `_`만 사용할 수 있어요.',
  'error.provider.baseUrlInvalid': '기본 URL이 웹 주소가 아니에요. 확인한 후 다시 저장해 주세요.',
  'error.provider.baseUrlProtocol': '기본 URL은 http:// 또는 https://로 시작해야 해요.',
  'error.provider.baseUrlCredentials':
    '기본 URL에는 사용자 이름이나 비밀번호를 넣을 수 없어요. 대신 헤더에 넣어 주세요.',
  'error.provider.modelsRequired': '모델을 하나 이상 추가해 주세요.',
  'error.provider.modelsTooMany': '모델이 너무 많아요. 일부를 제거한 후 다시 저장해 주세요.',
  'error.provider.modelIdCharacter':
    '모델 ID에 사용할 수 없는 문자가 있어요. ID를 확인한 후 다시 저장해 주세요.',
  'error.provider.modelIdDuplicate': 'ID가 같은 모델이 두 개 있어요. 하나를 바꿔 주세요.',
  'error.provider.contextWindowInvalid':
    '모델의 컨텍스트 창은 {min}~{max} 토큰 사이의 정수여야 해요.',
  'error.provider.headersTooMany': '헤더가 너무 많아요. 일부를 제거한 후 다시 저장해 주세요.',
  'error.provider.headerNameCharacter':
    '헤더 이름에 HTTP에서 쓸 수 없는 문자가 있어요. 이름을 확인한 후 다시 저장해 주세요.',
  'error.provider.headerNameTooLong': '헤더 이름이 너무 길어요. 줄인 후 다시 저장해 주세요.',
  'error.provider.headerNameDuplicate': '이름이 같은 헤더가 두 개 있어요. 하나를 바꿔 주세요.',
  'error.provider.headerValueInvalid':
    '헤더 값이 없거나 너무 길어요. 값을 확인한 후 다시 저장해 주세요.',
  'error.provider.headerValueMissing': '{name} 헤더의 값을 입력해 주세요.',
  'error.provider.apiKeyTooLong': 'API 키가 너무 길어요. 키만 복사했는지 확인해 주세요.',
  'error.provider.localOnly': '제공업체는 에이전트가 실행되는 컴퓨터에서만 변경할 수 있어요.',
  'error.provider.keyRequired': '이 제공업체의 키를 입력해 주세요.',
  'error.provider.keyTooLong': '제공업체 키가 너무 길어요. 키만 복사했는지 확인해 주세요.',
  'error.provider.keyInvalidCharacters':
    '제공업체 키에 공백이나 키에 쓰이지 않는 문자가 있어요. 다시 복사해 주세요.',
  'error.provider.noModel':
    '선택한 제공업체에는 지금 사용할 수 있는 모델이 없어요. 다른 제공업체를 선택해 주세요.',
  'error.provider.noModelNamed':
    '{provider}에는 지금 사용할 수 있는 모델이 없어요. 다른 제공업체를 선택해 주세요.',
  'error.provider.acpNoModels':
    '이 CLI에서 모델 목록을 받지 못해서 선택할 모델이 없어요. CLI를 확인한 후 제공업체를 새로 고쳐 주세요.',
  'error.provider.endpointRemoveBusy':
    '사용 중인 제공업체예요. 현재 응답과 대기열이 끝날 때까지 기다린 후 제거해 주세요.',
  'error.provider.codexOutdated':
    'Codex CLI {version} 버전은 너무 오래됐어요. 0.156.0 이상으로 업데이트해 주세요.',
  'error.provider.codexNotStarted': 'Codex CLI가 설치되어 있지만 실행되지 않아요.',
  'error.provider.codexNotStartedHint':
    'Codex CLI가 설치되어 있지만 실행되지 않아요. 새 터미널에서 `codex --version`을 실행해 이유를 확인해 보세요.',
  'error.provider.codexManagedNotStarted':
    'ChatGPT가 다운로드되어 있지만 실행되지 않아요. Dovik에서 다시 다운로드해 주세요.',
  'error.provider.codexMissing':
    'ChatGPT가 아직 다운로드되지 않았어요. 계속하려면 Dovik에서 다운로드하세요.',
  'error.provider.claudeOutdated':
    'Claude Code {version} 버전은 너무 오래됐어요. 2.1.232 이상으로 업데이트해 주세요.',
  'error.provider.claudeNotStarted': 'Claude CLI가 설치되어 있지만 실행되지 않아요.',
  'error.provider.claudeNotStartedHint':
    'Claude CLI가 설치되어 있지만 실행되지 않아요. 새 터미널에서 `claude --version`을 실행해 이유를 확인해 보세요.',
  'error.provider.claudeManagedNotStarted':
    'Claude가 다운로드되어 있지만 실행되지 않아요. Dovik에서 다시 다운로드해 주세요.',
  'error.provider.claudeMissing':
    'Claude가 아직 다운로드되지 않았어요. 계속하려면 Dovik에서 다운로드하세요.',
  'error.provider.grokOutdated':
    'Grok CLI {version} 버전은 너무 오래됐어요. 1.0.5 이상으로 업데이트해 주세요.',
  'error.provider.grokNotStarted': 'Grok CLI가 설치되어 있지만 실행되지 않아요.',
  'error.provider.grokNotStartedHint':
    'Grok CLI가 설치되어 있지만 실행되지 않아요. 새 터미널에서 `grok --version`을 실행해 이유를 확인해 보세요.',
  'error.provider.grokMissing':
    'Grok이 아직 다운로드되지 않았어요. 계속하려면 Dovik에서 다운로드하세요.',
  'error.provider.opencodeNotStarted':
    'OpenCode가 실행되지 않아요. 터미널에서 `opencode --version`을 실행해 이유를 확인해 보세요.',
  'error.provider.opencodeMissing':
    'OpenCode가 아직 다운로드되지 않았어요. 계속하려면 Dovik에서 다운로드하세요.',
  'error.provider.codexVersionUnreadable':
    'Codex CLI의 버전을 읽지 못했어요. Codex CLI를 업데이트한 후 다시 시도해 주세요.',
  'error.provider.claudeVersionUnreadable':
    'Claude CLI의 버전을 읽지 못했어요. Claude CLI를 업데이트한 후 다시 시도해 주세요.',
  'error.provider.grokVersionUnreadable':
    'Grok CLI의 버전을 읽지 못했어요. Grok CLI를 업데이트한 후 다시 시도해 주세요.',
  'error.provider.opencodeVersionUnreadable':
    'OpenCode의 버전을 읽지 못했어요. OpenCode를 업데이트한 후 다시 시도해 주세요.',
  'error.provider.bunVersionUnreadable':
    'Bun의 버전을 읽지 못했어요. Bun을 다시 다운로드해 주세요.',
  'error.provider.connectBeforeProfile': '먼저 선택한 제공업체를 연결한 후 프로필을 만들어 주세요.',
  'error.provider.cliNotReady':
    '{provider} CLI가 준비되지 않았거나 로그인되어 있지 않아요. 제공업체 설정에서 연결해 주세요.',
  'error.provider.cliTimedOut':
    '{provider}에서 제때 응답이 없었어요. 컴퓨터에 작업이 몰려 있을 수 있어요. Dovik이 자동으로 다시 시도해요.',
  'error.provider.cliTimedOutRefresh':
    '{provider}에서 제때 응답이 없었어요. 컴퓨터에 작업이 몰려 있을 수 있어요. 제공업체를 새로 고쳐 다시 시도해 주세요.',
  'error.provider.acpStartTimedOut':
    '{provider} 시작에 {seconds}초가 넘게 걸렸어요. 컴퓨터에 작업이 몰려 있을 수 있어요. 나중에 다시 시도해 주세요.',
  'error.provider.acpModelsTimedOut':
    '{provider} 모델을 {seconds}초 안에 받지 못했어요. 컴퓨터에 작업이 몰려 있을 수 있어요. 나중에 다시 시도해 주세요.',
  'error.provider.startStopped':
    '{provider} 시작에 여러 번 연속으로 실패해서 Dovik이 시도를 멈췄어요. 제공업체를 새로 고쳐 다시 시도해 주세요.',
  'error.provider.tempDiskSpace':
    '{provider} CLI를 시작하려면 컴퓨터에 디스크 공간이 1 GB 이상 필요해요. 공간을 확보한 후 제공업체를 새로 고쳐 주세요.',
  'error.provider.noCodeSignIn':
    '{provider}에는 코드로 로그인할 수 없어요. 다른 로그인 방법을 선택해 주세요.',
  'error.provider.codeLoginNoLink': '제공업체에서 로그인 링크를 받지 못했어요. 다시 시도해 주세요.',
  'error.provider.hostSignInEnded': '{provider} 로그인이 끝나지 않았어요. 다시 시도해 주세요.',
  'error.provider.codeLoginNotWaiting':
    '이 코드를 기다리는 로그인이 없어요. 로그인을 다시 시작해 주세요.',
  'error.provider.codeLoginBadCode': '로그인 페이지에 표시된 코드를 붙여 넣어 주세요.',
  'error.provider.codeLoginRefused':
    '제공업체가 코드를 받아들이지 않았어요. 로그인을 다시 시작해 주세요.',
  'error.provider.codeLoginUnsupported':
    '이 서버에는 코드를 붙여 넣을 수 없어요. 서버가 실행되는 컴퓨터의 브라우저에서 로그인해 주세요.',
  'error.provider.cliBusyRetry':
    '{provider} CLI가 아직 응답 중이에요. 끝날 때까지 기다린 후 다시 시도해 주세요.',
  'error.provider.cliSigningIn':
    '{provider} CLI에 로그인하는 중이에요. 로그인을 마치거나 취소한 후 새로 고쳐 주세요.',
  'error.provider.cliBusyUpdate':
    '{provider} CLI가 아직 응답 중이에요. 끝날 때까지 기다린 후 업데이트해 주세요.',
  'error.provider.cliSelectFailed':
    'Dovik이 설치한 CLI로 전환하지 못했어요. 다시 다운로드해 주세요.',
  'error.provider.noAuthenticatedAccount':
    '{provider}에 로그인했지만 계정을 받지 못했어요. 다시 로그인해 주세요.',
  'error.provider.signInExpired':
    '{provider} 로그인이 만료됐어요. 계속하려면 다시 로그인해 주세요.',
  'error.provider.cliActivateFailed': 'Dovik이 설치한 CLI를 켜지 못했어요. 다시 다운로드해 주세요.',
  'error.provider.cliBusyReconnect':
    '{provider} CLI가 아직 응답 중이에요. 끝날 때까지 기다린 후 다시 연결해 주세요.',
  'error.provider.cliBusySignOut':
    '{provider} CLI가 아직 응답 중이에요. 끝날 때까지 기다린 후 연결을 해제해 주세요.',
  'error.provider.opencodeCredentialsRejected':
    '모델 제공업체가 API 키를 받아들이지 않았어요. 설정에서 OpenCode 키를 고치거나 `opencode auth login`을 실행해 제공업체 키를 설정하세요. 그런 다음 다시 시도하거나 다른 모델을 선택해 주세요.\n{detail}',
  'error.provider.opencodeAuthRequired':
    'OpenCode가 {provider}에 로그인되어 있지 않아요. “Free” 표시가 있는 모델을 선택하거나, OpenCode 설정에 OpenCode Go 키를 붙여 넣거나, 터미널에서 `opencode auth login`을 실행하세요. 그런 다음 다시 시도해 주세요.',
  'error.provider.opencodeAuthRequiredUnknown':
    'OpenCode가 이 모델의 제공업체에 로그인되어 있지 않아요. “Free” 표시가 있는 모델을 선택하거나, OpenCode 설정에 OpenCode Go 키를 붙여 넣거나, 터미널에서 `opencode auth login`을 실행하세요. 그런 다음 다시 시도해 주세요.',
  'error.provider.customEndpointKeyRefused':
    '사용자 지정 제공업체 {provider}에서 API 키나 헤더를 받아들이지 않았어요. 서버 설정 → AI 제공업체에서 새로 입력한 후 다시 시도해 주세요.',
  'error.provider.customEndpointKeyMissing':
    '사용자 지정 제공업체 {provider}에는 API 키가 필요해요. 서버 설정 → AI 제공업체에서 추가한 후 다시 시도해 주세요.',
  'error.provider.opencodeKeyExpired':
    'OpenCode API 키가 만료됐어요. OpenCode Console에서 새 키를 만들어 OpenCode 설정에 붙여 넣은 후 다시 시도해 주세요.',
  'error.provider.opencodeServiceFailure':
    '컴퓨터의 서비스에 문제가 생겨 OpenCode가 응답을 끝내지 못했어요. 다시 시도해 주세요. 계속되면 설정에서 OpenCode를 새로 연결하세요.',
  'error.provider.opencodeRateLimited':
    '모델 제공업체에 요청이 너무 많아요. 몇 분 기다리거나 다른 모델을 선택한 후 다시 시도해 주세요.\n{detail}',
  'error.provider.opencodeBilling':
    '계정 요금 문제로 모델 제공업체가 요청을 거부했어요. 기다려도 해결되지 않으니 제공업체에서 결제 수단이나 크레딧을 추가하거나 다른 모델을 선택해 주세요.\n{detail}',
  'error.provider.opencodeInvalidUpload':
    'OpenCode의 모델 제공업체가 업로드를 받지 못했어요. 계속하려면 다른 모델을 선택해 주세요. 루틴을 다시 만들기 전에 이미 저장된 루틴이 있는지 확인하세요.\n{detail}',
  'error.provider.opencodeUnreadableContent':
    '이 모델은 채팅에 있는 파일이나 이미지를 읽을 수 없어요. 파일을 읽을 수 있는 모델을 선택한 후 메시지를 다시 보내 주세요.',
};
