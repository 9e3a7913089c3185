/*
 * Supplies the Korean text for connecting a server to outside services and for its vault of
 * logins, cards, contacts and API keys. The services fall into three groups: Bitwarden and
 * 1Password lend logins to agents, GitHub opens selected repositories to them, and Discord, Slack
 * and Telegram let an agent answer messages. Discord and Slack entries run in parallel, with a
 * separate answering agent for each connected workspace, whereas one agent answers in every
 * Telegram chat. Shared states and actions follow the service entries, and the vault entries come
 * last. Several texts state where secrets are kept, so they must match actual storage.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Entries with an "other" form are plurals; Korean has just that category, so {count} = 3 gives
 * "채팅 3개". Nouns such as "서버" follow {host} because the particles 이/가 depend on the preceding
 * sound, which an inserted name would make unpredictable. Here {time} precedes "에", so it is a
 * clock time. disconnectKept and disconnectDeleted state opposite fates for the agent. After
 * importCut some logins may already exist, hence the check before retrying. Country keys end in
 * two-letter ISO codes, so countryName.JP gives "일본". MY_API_KEY obeys its hint: capitals, digits
 * and underscores, starting with a letter.
 */
export const messages: Catalog = {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': '서버 컴퓨터의 Dovik에서 연결하세요',
  'mobile.server.connectors.bitwarden.hostSummary': '에이전트가 Bitwarden의 로그인 정보를 사용해요',
  'mobile.server.connectors.bitwarden.description':
    '{host} 서버의 에이전트가 Bitwarden의 로그인 정보로 사이트에 로그인할 수 있어요.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Bitwarden 계정의 API 키와 마스터 비밀번호를 입력하세요. 그러면 {host} 서버가 에이전트를 대신해 로그인해요.',
  'mobile.server.connectors.bitwarden.serverUrl': '서버 주소',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    '다른 주소에서 Bitwarden에 로그인하는 경우에만 바꾸세요. {host} 서버가 접근할 수 있는 주소여야 해요.',
  'mobile.server.connectors.bitwarden.clientId': '클라이언트 ID',
  'mobile.server.connectors.bitwarden.clientSecret': '클라이언트 시크릿',
  'mobile.server.connectors.bitwarden.masterPassword': '마스터 비밀번호',
  'mobile.server.connectors.bitwarden.keptHint':
    '비밀번호는 {host} 서버에 보관돼요. 휴대폰에는 저장되지 않아요.',
  'mobile.server.connectors.bitwarden.connect': '연결',
  'mobile.server.connectors.bitwarden.connecting': '연결 중…',
  'mobile.server.connectors.bitwarden.connectingBody':
    '{host} 서버가 Bitwarden에 연결하는 중이에요.',
  'mobile.server.connectors.bitwarden.folderTitle': '폴더',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Bitwarden 보관함의 폴더',
  'mobile.server.connectors.bitwarden.folderFooter':
    '에이전트는 이 폴더에 있는 로그인 정보만 사용할 수 있어요.',
  'mobile.server.connectors.bitwarden.disconnect': 'Bitwarden 연결 해제',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Bitwarden 연결을 해제할까요?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    '{host} 서버의 에이전트가 더 이상 Bitwarden의 로그인 정보를 사용할 수 없게 돼요.',
  'mobile.server.connectors.discord.title': 'Discord',
  'mobile.server.connectors.discord.summary': '에이전트가 Discord에서 답해요',
  'mobile.server.connectors.discord.description': '에이전트가 내 Discord 서버의 메시지에 답해요.',
  'mobile.server.connectors.discord.connected': '{workspace}에 연결됨',
  'mobile.server.connectors.discord.many': 'Discord 서버 {count}개',
  'mobile.server.connectors.discord.attention': { other: '확인이 필요한 Discord 서버 {count}개' },
  'mobile.server.connectors.discord.connect': 'Discord 연결',
  'mobile.server.connectors.discord.connectFooter':
    '브라우저에서 Discord가 열려요. Discord 서버를 선택하면 Dovik으로 돌아와요.',
  'mobile.server.connectors.discord.add': '다른 Discord 서버 연결',
  'mobile.server.connectors.discord.limit':
    'Discord 서버는 {count}개까지 연결할 수 있어요. 추가하려면 하나의 연결을 해제하세요.',
  'mobile.server.connectors.discord.note': 'Discord 서버마다 답변하는 에이전트가 따로 있어요.',
  'mobile.server.connectors.discord.workspaceTitle': 'Discord 서버',
  'mobile.server.connectors.discord.workspaceDescription':
    '에이전트가 이 Discord 서버의 메시지에 답해요.',
  'mobile.server.connectors.discord.missingScopes':
    'Dovik에 필요한 권한 중 일부를 Discord에서 허용하지 않았어요: {scopes}. 이 Discord 서버를 다시 연결해 주세요.',
  'mobile.server.connectors.discord.retryAt':
    'Discord에서 잠시 기다려 달라고 했어요. {time}에 이어서 진행해요.',
  'mobile.server.connectors.discord.helpInvalidToken':
    'Discord에서 이 연결을 더 이상 받아들이지 않아요. 다시 연결해 주세요.',
  'mobile.server.connectors.discord.helpSecretStorage':
    '{host} 서버가 비밀번호 저장소를 열지 못해요. 서버의 Dovik을 다시 시작한 후 다시 연결해 주세요.',
  'mobile.server.connectors.discord.helpRelay':
    '지금 {host} 서버가 Discord에서 메시지를 받지 못하고 있어요. 다시 연결하거나 나중에 다시 시도해 주세요.',
  'mobile.server.connectors.discord.orchestratorTitle': '답변할 에이전트',
  'mobile.server.connectors.discord.orchestratorDescription':
    'Discord의 메시지를 읽고 답하는 에이전트예요.',
  'mobile.server.connectors.discord.orchestratorNone':
    '에이전트를 추가할 때까지 Discord 메시지에 아무도 답하지 않아요.',
  'mobile.server.connectors.discord.addAgent': '답변할 에이전트 추가',
  'mobile.server.connectors.discord.agentPromptTitle': '답변할 에이전트를 추가할까요?',
  'mobile.server.connectors.discord.agentPromptBody':
    '{workspace}에 연결됐지만 아직 답변할 에이전트가 없어요.',
  'mobile.server.connectors.discord.disconnectTitle': '{workspace} 연결을 해제할까요?',
  'mobile.server.connectors.discord.disconnectBody':
    '{host} 서버의 에이전트가 더 이상 {workspace}의 메시지에 답하지 않아요.',
  'mobile.server.connectors.discord.disconnectKept': '에이전트는 서버에 그대로 남아요.',
  'mobile.server.connectors.discord.disconnectDeleted': '거기서 답변하던 에이전트도 삭제돼요.',
  'mobile.server.connectors.discord.installFailed':
    'Discord를 연결하지 못했어요. 다시 시도해 주세요.',
  'mobile.server.connectors.github.title': 'GitHub',
  'mobile.server.connectors.github.summary': '에이전트가 내 저장소에서 작업해요',
  'mobile.server.connectors.github.description':
    '{host} 서버의 에이전트가 내 GitHub 저장소에서 작업할 수 있어요.',
  'mobile.server.connectors.github.unavailable':
    '이 서버에서는 GitHub에 로그인할 수 없어요. 서버의 Dovik을 업데이트한 후 다시 시도해 주세요.',
  'mobile.server.connectors.github.connect': 'GitHub 연결',
  'mobile.server.connectors.github.codeTitle': '로그인 코드',
  'mobile.server.connectors.github.codeFooter': 'GitHub에 이 코드를 입력하세요.',
  'mobile.server.connectors.github.copyAndOpen': '코드 복사 후 GitHub 열기',
  'mobile.server.connectors.github.accountTitle': '계정',
  'mobile.server.connectors.github.connectedAs': '{login} 계정으로 연결됨',
  'mobile.server.connectors.github.repositoriesTitle': '저장소',
  'mobile.server.connectors.github.repositoriesFooter':
    '에이전트는 GitHub에서 선택한 저장소만 사용할 수 있어요.',
  'mobile.server.connectors.github.repositoriesLoading': '불러오는 중…',
  'mobile.server.connectors.github.repositoriesFailed': '저장소를 불러오지 못했어요',
  'mobile.server.connectors.github.chooseRepositories': 'GitHub에서 저장소 선택',
  'mobile.server.connectors.github.filterLabel': '저장소 검색',
  'mobile.server.connectors.github.moreRepositories': {
    other: '여기 표시되지 않은 저장소가 {count}개 더 있어요.',
  },
  'mobile.server.connectors.github.noRepositories': '아직 저장소가 없어요',
  'mobile.server.connectors.github.noMatch': '“{query}” 검색과 일치하는 저장소가 없어요',
  'mobile.server.connectors.github.notConnected': '저장소를 보려면 GitHub를 연결하세요.',
  'mobile.server.connectors.github.private': '비공개',
  'mobile.server.connectors.github.expired': '로그인 만료됨',
  'mobile.server.connectors.github.expiredBody':
    'GitHub에서 {login} 계정의 로그인을 더 이상 받아들이지 않아요. 계속하려면 다시 연결해 주세요.',
  'mobile.server.connectors.github.disconnect': 'GitHub 연결 해제',
  'mobile.server.connectors.github.disconnectTitle': 'GitHub 연결을 해제할까요?',
  'mobile.server.connectors.github.disconnectBody':
    '{host} 서버의 에이전트가 더 이상 {login} 계정의 저장소를 사용할 수 없게 돼요.',
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary': '에이전트가 1Password의 로그인 정보를 사용해요',
  'mobile.server.connectors.onePassword.description':
    '{host} 서버의 에이전트가 1Password의 로그인 정보로 사이트에 로그인할 수 있어요.',
  'mobile.server.connectors.onePassword.token': '토큰',
  'mobile.server.connectors.onePassword.tokenPlaceholder': '토큰 붙여넣기',
  'mobile.server.connectors.onePassword.howItWorks':
    '1Password에서 에이전트가 사용할 보관함의 서비스 계정을 만들고 그 토큰을 여기에 붙여 넣으세요. 토큰은 {host} 서버에 보관돼요.',
  'mobile.server.connectors.onePassword.connect': '연결',
  'mobile.server.connectors.onePassword.connecting': '연결 중…',
  'mobile.server.connectors.onePassword.connectingBody':
    '{host} 서버가 1Password에 연결하는 중이에요.',
  'mobile.server.connectors.onePassword.vaultTitle': '보관함',
  'mobile.server.connectors.onePassword.vaultFooter':
    '에이전트는 이 보관함의 로그인 정보만 사용할 수 있어요.',
  'mobile.server.connectors.onePassword.loginCount': { other: '로그인 정보 {count}개' },
  'mobile.server.connectors.onePassword.disconnect': '1Password 연결 해제',
  'mobile.server.connectors.onePassword.disconnectTitle': '1Password 연결을 해제할까요?',
  'mobile.server.connectors.onePassword.disconnectBody':
    '{host} 서버의 에이전트가 더 이상 1Password의 로그인 정보를 사용할 수 없게 돼요.',
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': '에이전트가 Slack에서 답해요',
  'mobile.server.connectors.slack.description':
    '에이전트가 내 Slack 워크스페이스의 메시지에 답해요.',
  'mobile.server.connectors.slack.connected': '{workspace}에 연결됨',
  'mobile.server.connectors.slack.many': '워크스페이스 {count}개',
  'mobile.server.connectors.slack.attention': { other: '확인이 필요한 워크스페이스 {count}개' },
  'mobile.server.connectors.slack.connect': 'Slack 연결',
  'mobile.server.connectors.slack.connectFooter':
    '브라우저에서 Slack이 열려요. 워크스페이스를 선택하면 Dovik으로 돌아와요.',
  'mobile.server.connectors.slack.add': '다른 워크스페이스 연결',
  'mobile.server.connectors.slack.limit':
    '서버마다 워크스페이스를 {count}개까지 연결할 수 있어요. 추가하려면 하나의 연결을 해제하세요.',
  'mobile.server.connectors.slack.note': '워크스페이스마다 답변하는 에이전트가 따로 있어요.',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack 워크스페이스',
  'mobile.server.connectors.slack.workspaceDescription':
    '에이전트가 이 워크스페이스의 메시지에 답해요.',
  'mobile.server.connectors.slack.missingScopes':
    'Dovik에 필요한 권한 중 일부를 Slack에서 허용하지 않았어요: {scopes}. 이 워크스페이스를 다시 연결해 주세요.',
  'mobile.server.connectors.slack.retryAt':
    'Slack에서 잠시 기다려 달라고 했어요. {time}에 이어서 진행해요.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack에서 이 연결을 더 이상 받아들이지 않아요. 다시 연결해 주세요.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} 서버가 비밀번호 저장소를 열지 못해요. 서버의 Dovik을 다시 시작한 후 다시 연결해 주세요.',
  'mobile.server.connectors.slack.helpRelay':
    '지금 {host} 서버가 Slack에서 메시지를 받지 못하고 있어요. 다시 연결하거나 나중에 다시 시도해 주세요.',
  'mobile.server.connectors.slack.orchestratorTitle': '답변할 에이전트',
  'mobile.server.connectors.slack.orchestratorDescription':
    'Slack의 메시지를 읽고 답하는 에이전트예요.',
  'mobile.server.connectors.slack.orchestratorNone':
    '에이전트를 추가할 때까지 Slack 메시지에 아무도 답하지 않아요.',
  'mobile.server.connectors.slack.addAgent': '답변할 에이전트 추가',
  'mobile.server.connectors.slack.agentPromptTitle': '답변할 에이전트를 추가할까요?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace}에 연결됐지만 아직 답변할 에이전트가 없어요.',
  'mobile.server.connectors.slack.disconnectTitle': '{workspace} 연결을 해제할까요?',
  'mobile.server.connectors.slack.disconnectBody':
    '{host} 서버의 에이전트가 더 이상 {workspace}의 메시지에 답하지 않아요.',
  'mobile.server.connectors.slack.disconnectKept': '에이전트는 서버에 그대로 남아요.',
  'mobile.server.connectors.slack.disconnectDeleted': '거기서 답변하던 에이전트도 삭제돼요.',
  'mobile.server.connectors.slack.installFailed': 'Slack을 연결하지 못했어요. 다시 시도해 주세요.',
  'mobile.server.connectors.telegram.title': 'Telegram',
  'mobile.server.connectors.telegram.summary': '에이전트가 Telegram에서 답해요',
  'mobile.server.connectors.telegram.description': '에이전트가 내 Telegram 채팅의 메시지에 답해요.',
  'mobile.server.connectors.telegram.connected': { other: '채팅 {count}개' },
  'mobile.server.connectors.telegram.attention': { other: '확인이 필요한 채팅 {count}개' },
  'mobile.server.connectors.telegram.linkTitle': '채팅 연결',
  'mobile.server.connectors.telegram.linkAnother': '다른 채팅 연결',
  'mobile.server.connectors.telegram.linkFooter':
    'Telegram이 열려요. 거기서 마치면 채팅이 여기에 표시돼요.',
  'mobile.server.connectors.telegram.limit':
    '채팅은 {count}개까지 연결할 수 있어요. 추가하려면 하나의 연결을 해제하세요.',
  'mobile.server.connectors.telegram.addToGroup': '그룹에 추가',
  'mobile.server.connectors.telegram.openDirectChat': '일대일 채팅 열기',
  'mobile.server.connectors.telegram.groupTitle': 'Telegram 그룹',
  'mobile.server.connectors.telegram.groupDescription': '에이전트가 이 그룹의 메시지에 답해요.',
  'mobile.server.connectors.telegram.directTitle': '일대일 채팅',
  'mobile.server.connectors.telegram.directDescription': '에이전트가 이 채팅의 메시지에 답해요.',
  'mobile.server.connectors.telegram.retryAt':
    'Telegram에서 잠시 기다려 달라고 했어요. {time}에 이어서 진행해요.',
  'mobile.server.connectors.telegram.helpRelay':
    '지금 {host} 서버가 Telegram에서 메시지를 받지 못하고 있어요. 다시 연결하거나 나중에 다시 시도해 주세요.',
  'mobile.server.connectors.telegram.helpRemoved':
    '이 채팅에서 Dovik이 제거됐어요. 여기서 연결을 해제하거나 다시 연결해 주세요.',
  'mobile.server.connectors.telegram.helpError':
    '지금은 이 채팅이 작동하지 않아요. 다시 연결해 주세요.',
  'mobile.server.connectors.telegram.orchestratorTitle': '답변할 에이전트',
  'mobile.server.connectors.telegram.orchestratorDescription':
    '에이전트 하나가 모든 Telegram 채팅에서 답변해요.',
  'mobile.server.connectors.telegram.orchestratorNone':
    '에이전트를 추가할 때까지 Telegram 메시지에 아무도 답하지 않아요.',
  'mobile.server.connectors.telegram.addAgent': '답변할 에이전트 추가',
  'mobile.server.connectors.telegram.disconnectTitle': '{chat} 연결을 해제할까요?',
  'mobile.server.connectors.telegram.disconnectBody':
    '에이전트가 더 이상 {chat}의 메시지에 답하지 않아요.',
  'mobile.server.connectors.telegram.disconnectKept': '에이전트는 서버에 그대로 남아요.',
  'mobile.server.connectors.telegram.disconnectDeleted': '에이전트도 함께 삭제돼요.',
  'mobile.server.connectors.onServer': '{name} 서버',
  'mobile.server.connectors.notSetUp': '설정되지 않음',
  'mobile.server.connectors.available': '사용 가능한 커넥터',
  'mobile.server.connectors.statusConnected': '연결됨',
  'mobile.server.connectors.statusAttention': '확인 필요',
  'mobile.server.connectors.statusConnecting': '연결 중',
  'mobile.server.connectors.statusPaused': '일시 중지됨',
  'mobile.server.connectors.statusExpired': '로그인 만료됨',
  'mobile.server.connectors.statusNotSetUp': '설정되지 않음',
  'mobile.server.connectors.statusUnknown': '상태 알 수 없음',
  'mobile.server.connectors.localOnly': '컴퓨터에서만',
  'mobile.server.connectors.readFailed': '이 커넥터를 불러오지 못했어요',
  'mobile.server.connectors.unavailable': '이 서버의 소유자와 관리자만 커넥터를 관리할 수 있어요.',
  'mobile.server.connectors.unsupported':
    '이 커넥터를 사용하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.server.connectors.actionFailed': '{name}에서 처리하지 못했어요. 다시 시도해 주세요.',
  'mobile.server.connectors.openFailed': '이 페이지를 열지 못했어요. 다시 시도해 주세요.',
  'mobile.server.connectors.notInBrowser':
    '{name} 연결은 휴대폰의 Dovik 앱에서 하세요. 브라우저에서는 안 될 수 있어요.',
  'mobile.server.connectors.rowAction': '{action}: {name}',
  'mobile.server.connectors.answerMessages': '메시지에 답변',
  'mobile.server.connectors.reconnect': '다시 연결',
  'mobile.server.connectors.disconnect': '연결 해제',
  'mobile.server.connectors.noAgent': '에이전트 없음',
  'mobile.server.connectors.broken': '지금은 에이전트가 여기에 답변할 수 없어요.',
  'mobile.server.connectors.unanswered': '여기에는 답변할 에이전트가 아직 없어요.',
  'mobile.server.connectors.addAgent': '에이전트 추가',
  'mobile.server.connectors.later': '나중에',
  'mobile.server.vault.description':
    '{host} 서버의 에이전트가 로그인하거나 결제할 때 여기 보관한 정보를 사용할 수 있어요.',
  'mobile.server.vault.loadFailed': '금고를 불러오지 못했어요',
  'mobile.server.vault.statusUnavailable':
    '{host} 서버의 금고를 사용할 수 없어요. 서버의 Dovik을 다시 시작한 후 다시 시도해 주세요.',
  'mobile.server.vault.statusUnreadable':
    '{host} 서버가 금고를 읽을 수 없어요. 서버 컴퓨터의 Dovik에서 금고를 열어 주세요.',
  'mobile.server.vault.unavailable': '이 서버의 소유자와 관리자만 금고를 관리할 수 있어요.',
  'mobile.server.vault.unsupported': '금고를 사용하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.server.vault.empty': '아직 아무것도 없어요',
  'mobile.server.vault.gone': '이 항목은 이제 금고에 없어요.',
  'mobile.server.vault.addedBy': '추가한 사람: {name}',
  'mobile.server.vault.logins': '로그인 정보',
  'mobile.server.vault.addLogin': '로그인 정보 추가',
  'mobile.server.vault.newLogin': '새 로그인 정보',
  'mobile.server.vault.cards': '카드',
  'mobile.server.vault.addCard': '카드 추가',
  'mobile.server.vault.newCard': '새 카드',
  'mobile.server.vault.cardEnding': '끝자리 {last4} 카드',
  'mobile.server.vault.cardSummary': '끝자리 {last4} · {date} 만료',
  'mobile.server.vault.contacts': '연락처',
  'mobile.server.vault.addContact': '연락처 추가',
  'mobile.server.vault.newContact': '새 연락처',
  'mobile.server.vault.contactUntitled': '이름 없는 연락처',
  'mobile.server.vault.apiKeys': 'API 키',
  'mobile.server.vault.addApiKey': 'API 키 추가',
  'mobile.server.vault.newApiKey': '새 API 키',
  'mobile.server.vault.apiKeysFooter':
    '{host} 서버의 에이전트가 명령에서 이 키를 사용할 수 있어요.',
  'mobile.server.vault.import': 'CSV 파일에서 가져오기',
  'mobile.server.vault.importing': '가져오는 중…',
  'mobile.server.vault.importFooter':
    '로그인 정보가 담긴 CSV 파일을 선택하세요. {host} 서버가 파일을 읽고 가능한 항목을 추가해요.',
  'mobile.server.vault.importResult': '가져옴: {imported}. 건너뜀: {skipped}.',
  'mobile.server.vault.importReadFailed': '이 파일을 읽지 못했어요. 다른 파일을 선택해 주세요.',
  'mobile.server.vault.importNotUtf8':
    '이 파일에 읽을 수 없는 글자가 있어요. “CSV UTF-8”로 저장한 후 다시 선택해 주세요.',
  'mobile.server.vault.importTooLarge':
    '{host} 서버에서 받기에는 파일이 너무 커요. 더 작게 나눠 주세요.',
  'mobile.server.vault.importFailed': '파일을 가져오지 못했어요. 다시 시도해 주세요.',
  'mobile.server.vault.importCut':
    '가져오는 중에 연결이 끊겼어요. 다시 시도하기 전에 어떤 로그인 정보가 이미 있는지 확인해 주세요.',
  'mobile.server.vault.website': '웹사이트',
  'mobile.server.vault.websiteHint': '에이전트가 이 사이트에서만 로그인 정보를 사용해요.',
  'mobile.server.vault.username': '사용자 이름',
  'mobile.server.vault.password': '비밀번호',
  'mobile.server.vault.notes': '메모',
  'mobile.server.vault.label': '표시 이름',
  'mobile.server.vault.nameOnCard': '카드에 적힌 이름',
  'mobile.server.vault.cardNumber': '카드 번호',
  'mobile.server.vault.expMonth': '월',
  'mobile.server.vault.expMonthPlaceholder': 'MM',
  'mobile.server.vault.expYear': '연도',
  'mobile.server.vault.expYearPlaceholder': 'YYYY',
  'mobile.server.vault.securityCode': '보안 코드',
  'mobile.server.vault.secretSaved': '저장됨. 바꾸려면 새로 입력하세요.',
  'mobile.server.vault.secretSavedShort': '저장됨',
  'mobile.server.vault.secretHint':
    '이 정보는 {host} 서버에 보관돼요. 바꿀 수는 있지만 다시 볼 수는 없어요.',
  'mobile.server.vault.billingContact': '청구지 연락처',
  'mobile.server.vault.billingNone': '없음',
  'mobile.server.vault.fillSites': '이 카드를 쓸 사이트',
  'mobile.server.vault.fillSitesFooter':
    '에이전트가 이 사이트에서 카드를 입력할 수 있어요. 제거하려면 사이트를 탭하세요.',
  'mobile.server.vault.removeSite': '{site} 제거',
  'mobile.server.vault.fullName': '이름',
  'mobile.server.vault.address': '주소',
  'mobile.server.vault.address2': '상세 주소',
  'mobile.server.vault.postalCode': '우편번호',
  'mobile.server.vault.city': '시/군/구',
  'mobile.server.vault.region': '시/도',
  'mobile.server.vault.country': '국가',
  'mobile.server.vault.countryNone': '국가 없음',
  'mobile.server.vault.countryName.AT': '오스트리아',
  'mobile.server.vault.countryName.AU': '호주',
  'mobile.server.vault.countryName.BE': '벨기에',
  'mobile.server.vault.countryName.CA': '캐나다',
  'mobile.server.vault.countryName.CH': '스위스',
  'mobile.server.vault.countryName.DE': '독일',
  'mobile.server.vault.countryName.DK': '덴마크',
  'mobile.server.vault.countryName.ES': '스페인',
  'mobile.server.vault.countryName.FR': '프랑스',
  'mobile.server.vault.countryName.GB': '영국',
  'mobile.server.vault.countryName.IE': '아일랜드',
  'mobile.server.vault.countryName.IT': '이탈리아',
  'mobile.server.vault.countryName.JP': '일본',
  'mobile.server.vault.countryName.NL': '네덜란드',
  'mobile.server.vault.countryName.PL': '폴란드',
  'mobile.server.vault.countryName.SE': '스웨덴',
  'mobile.server.vault.countryName.US': '미국',
  'mobile.server.vault.phone': '전화번호',
  'mobile.server.vault.email': '이메일',
  'mobile.server.vault.variableName': '이름',
  'mobile.server.vault.variableNamePlaceholder': 'MY_API_KEY',
  'mobile.server.vault.variableNameHint': '영문 대문자, 숫자, “_”만 쓰고 문자로 시작하세요.',
  'mobile.server.vault.apiKey': '키',
  'mobile.server.vault.addConfirm': '추가',
  'mobile.server.vault.addFailed': '금고에 추가하지 못했어요. 다시 시도해 주세요.',
  'mobile.server.vault.saveFailed': '변경 사항을 저장하지 못했어요. 다시 시도해 주세요.',
  'mobile.server.vault.delete': '삭제',
  'mobile.server.vault.deleteTitle': '금고에서 삭제할까요?',
  'mobile.server.vault.deleteBody':
    '{host} 서버의 에이전트가 더 이상 사용할 수 없게 돼요. 되돌릴 수 없어요.',
  'mobile.server.vault.deleteConfirm': '삭제',
};
