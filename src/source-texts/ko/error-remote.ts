/*
 * Supplies the Korean error texts for reaching a server from another device. They cover the
 * account and its session, invites and membership, the connection service and the direct link,
 * file transfers, and versions that do not match. Most end with what the user can do: try again,
 * reconnect, sign in, update, or ask the server owner. That advice is what separates many of the
 * keys, since several describe a lost or missing connection in nearly the same words. Only a few
 * take a value: {status} shows a code, and {seconds} a waiting time.
 */
import type { Catalog } from '../catalog';

/**
 * Where the server's identity is in doubt, the advice is stricter than a plain retry:
 * inviteKeyConflict says to check with the owner before joining, and pairedIdentityChanged to pair
 * again. taskHistoryRefreshFailed says the task did change and only the messages failed to load; a
 * request to retry could make the user repeat the change. iceDisconnected is a link that broke,
 * iceFailed one that this network does not allow, hence its advice to switch networks.
 * signalRateLimited announces an automatic retry, so 30 reads 30초 후에. Several texts say 이 휴대폰,
 * this phone, and would read wrongly on a computer.
 */
export const messages: Catalog = {
  'error.remote.accountAuthRequired': '서버를 보려면 계정에 로그인하세요.',
  'error.remote.accountSessionEnded': '계정 세션이 끝났어요. 다시 로그인해 주세요.',
  'error.remote.accountSessionInactive':
    '이 휴대폰에서 로그아웃됐어요. 계속하려면 다시 로그인해 주세요.',
  'error.remote.appInBackground':
    '앱이 백그라운드에 있는 동안에는 연결이 일시 중지돼요. 계속하려면 앱을 열어 주세요.',
  'error.remote.attachmentBusy':
    '아직 다른 파일을 보내는 중이에요. 끝날 때까지 기다린 후 다시 시도해 주세요.',
  'error.remote.attachmentConnectionChanged': '보내기 전에 연결이 바뀌었어요. 다시 시도해 주세요.',
  'error.remote.attachmentConnectionClosed':
    '파일을 모두 보내기 전에 연결이 끊겼어요. 다시 시도해 주세요.',
  'error.remote.attachmentRejected':
    '서버가 파일을 받지 않았어요. 다시 시도하거나 다른 파일을 선택해 주세요.',
  'error.remote.attachmentTooLarge':
    '파일이 너무 커서 보낼 수 없어요. 더 작은 파일을 선택해 주세요.',
  'error.remote.browserViewChanged':
    '그사이 다른 브라우저 탭이 열렸어요. 이 탭을 다시 열어 주세요.',
  'error.remote.browserViewNotConnected':
    '브라우저가 아직 연결되지 않았어요. 잠시 기다린 후 다시 시도해 주세요.',
  'error.remote.channelBackpressure':
    '지금은 연결이 너무 느려요. 더 빠른 네트워크에서 다시 시도해 주세요.',
  'error.remote.channelDeleteUnsupported':
    '이 서버에서는 아직 채널을 삭제할 수 없어요. 서버를 업데이트한 후 다시 시도해 주세요.',
  'error.remote.channelNotOpen': '서버 연결이 아직 준비되지 않았어요. 잠시 후 다시 시도해 주세요.',
  'error.remote.channelsUnsupported':
    '이 서버에는 아직 채널 기능이 없어요. 사용하려면 서버를 업데이트하세요.',
  'error.remote.connectionDropped':
    '연결 상대가 바뀌어서 안전을 위해 연결을 끊었어요. 다시 연결해 주세요.',
  'error.remote.connectionReplaced': '더 새로운 연결로 바뀌었어요. 다시 시도해 주세요.',
  'error.remote.connectionStepFailed': '연결하는 중에 문제가 생겼어요.',
  'error.remote.dataBeforeAuth':
    '서버가 신원을 증명하기 전에 데이터를 보내서 연결을 끊었어요. 다시 연결해 주세요.',
  'error.remote.dataChannelFailed': '서버 연결의 일부가 끊겼어요. 다시 연결해 주세요.',
  'error.remote.desktopDidNotConnect':
    '서버가 제때 연결되지 않았어요. 실행 중인지 확인한 후 다시 시도해 주세요.',
  'error.remote.desktopIdentityNotVerified':
    '서버가 신원을 증명하지 못해서 연결하지 않았어요. 서버 소유자에게 확인을 요청하세요.',
  'error.remote.desktopOffline':
    '서버가 오프라인이에요. 켜져 있고 인터넷에 연결되어 있는지 확인해 주세요.',
  'error.remote.desktopRequestTimeout': '서버의 응답이 너무 오래 걸렸어요. 다시 시도해 주세요.',
  'error.remote.desktopRestoreNeeded':
    '앱이 백그라운드에 있는 동안 연결이 끝났어요. 다시 연결해 주세요.',
  'error.remote.directoryTimeout':
    '계정에 연결하는 데 너무 오래 걸렸어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'error.remote.directoryUnreachable':
    '계정에 연결할 수 없어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'error.remote.downloadDamaged': '받은 파일이 손상됐어요. 다시 다운로드해 주세요.',
  'error.remote.downloadIncomplete': '파일의 일부가 빠졌어요. 다시 다운로드해 주세요.',
  'error.remote.downloadIncompleteRetry': '다운로드가 끝나기 전에 멈췄어요. 다시 시도해 주세요.',
  'error.remote.downloadTimeout':
    '다운로드가 너무 오래 걸렸어요. 더 빠른 네트워크에서 다시 시도해 주세요.',
  'error.remote.downloadTooLarge':
    '파일이 너무 커서 다운로드할 수 없어요. 더 작은 파일을 요청하세요.',
  'error.remote.eventStreamGap':
    '서버에서 보낸 업데이트 일부를 받지 못했어요. 모두 보려면 다시 연결해 주세요.',
  'error.remote.formUnavailable': '이 질문은 마감되어 더 이상 답변하지 않아도 돼요.',
  'error.remote.historyRefreshFailed':
    '최근 메시지를 불러오지 못했어요. 채널을 다시 열면 볼 수 있어요.',
  'error.remote.hostBusy': '다른 연결이 많아 서버가 혼잡해요. 1분 후 다시 시도해 주세요.',
  'error.remote.hostConnectionOffline':
    '서버와 연결되어 있지 않아요. 다시 연결된 후 시도해 주세요.',
  'error.remote.hostNotRegistered':
    '이 서버에는 원격 접속이 설정되어 있지 않아요. 서버에서 원격 접속을 켠 후 다시 시도해 주세요.',
  'error.remote.hostOffline': '서버에 연결할 수 없어요. 실행 중인지 확인해 주세요.',
  'error.remote.hostOtherAccount': '다른 계정의 서버예요. 사용하려면 그 계정으로 로그인해 주세요.',
  'error.remote.hostRefused': '서버가 연결을 거부했어요(코드 {status}). 나중에 다시 시도해 주세요.',
  'error.remote.hostSessionActive':
    '서버에 다른 세션이 아직 열려 있어요. 서버에서 그 세션을 닫은 후 다시 시도해 주세요.',
  'error.remote.iceDisconnected': '서버와의 연결이 끊겼어요. 인터넷 연결을 확인해 주세요.',
  'error.remote.iceFailed':
    '지금 네트워크에서는 서버에 연결할 수 없어요. 다른 Wi-Fi나 모바일 데이터로 시도해 주세요.',
  'error.remote.inviteAlreadyUsed': '이미 사용된 초대예요. 새 초대를 요청하세요.',
  'error.remote.inviteFingerprintMismatch':
    '초대가 서버의 신원과 맞지 않아요. 새 초대를 요청하세요.',
  'error.remote.inviteHostKeyMissing': '초대에 빠진 정보가 있어요. 새 초대를 요청하세요.',
  'error.remote.inviteKeyConflict':
    '마지막으로 사용한 후 서버의 신원이 바뀌었어요. 참여하기 전에 서버 소유자에게 확인하세요.',
  'error.remote.inviteNotFound': '초대가 없거나 더 이상 유효하지 않아요. 새 초대를 요청하세요.',
  'error.remote.inviteOtherService':
    '다른 계정 서비스의 초대예요. 수락하려면 그 서비스에 로그인하세요.',
  'error.remote.malformedEvent':
    '서버에서 이 앱이 읽을 수 없는 업데이트를 보냈어요. 앱을 업데이트한 후 다시 연결해 주세요.',
  'error.remote.memberLimitReached':
    '서버 인원이 가득 찼어요. 서버 소유자에게 자리를 만들어 달라고 하세요.',
  'error.remote.membershipEnded':
    '이제 이 서버의 멤버가 아니에요. 서버 소유자에게 새 초대를 요청하세요.',
  'error.remote.mobileUpdateRequired':
    '앱과 서버의 버전이 서로 맞지 않아요. 둘 다 업데이트한 후 다시 연결해 주세요.',
  'error.remote.operationFailed': '문제가 생겼어요. 다시 시도해 주세요.',
  'error.remote.pairedIdentityChanged':
    '페어링한 서버의 신원이 바뀌었어요. 이 휴대폰을 다시 페어링해 주세요.',
  'error.remote.permanentInviteNoEmail':
    '영구 초대는 이메일로 보낼 수 없어요. 대신 링크를 공유하세요.',
  'error.remote.preferencesUnreadable':
    '이 휴대폰에 저장된 서버 설정을 읽을 수 없어요. 앱을 다시 시작한 후 다시 시도해 주세요.',
  'error.remote.relayUnavailable':
    '지금은 서버에 연결할 경로가 없어요. 몇 분 후 다시 시도해 주세요.',
  'error.remote.remoteNotConfigured':
    '이 계정 서비스에는 원격 접속이 설정되어 있지 않아요. 서비스 운영자에게 문의하세요.',
  'error.remote.requestFailedStatus':
    '요청을 처리하지 못했어요(코드 {status}). 다시 시도해 주세요.',
  'error.remote.requestNotSent': '요청을 보내지 못했어요. 다시 시도해 주세요.',
  'error.remote.selectedServerOffline':
    '이 서버에 연결되어 있지 않아요. 다시 연결된 후 시도해 주세요.',
  'error.remote.selfHostedInviteNoEmail':
    '이 계정 서비스는 이메일을 보내지 않아요. 대신 초대 링크를 공유하세요.',
  'error.remote.serverConnectionReplaced':
    '앱이 더 새로운 서버 연결로 옮겨 갔어요. 다시 시도해 주세요.',
  'error.remote.serverDisconnected': '서버와의 연결이 닫혔어요. 다시 시도해 주세요.',
  'error.remote.serverRequestFailed': '서버가 요청을 처리하지 못했어요. 다시 시도해 주세요.',
  'error.remote.serviceRequestFailed':
    '계정 서비스가 요청을 처리하지 못했어요. 다시 시도해 주세요.',
  'error.remote.sessionEnded': '이 서버의 세션이 끝났어요. 다시 연결해 주세요.',
  'error.remote.sessionInvalid': '이 서버의 세션이 올바르지 않아요. 다시 연결해 주세요.',
  'error.remote.sessionNotActive':
    '이 서버의 세션이 더 이상 활성 상태가 아니에요. 다시 연결해 주세요.',
  'error.remote.signalClosed':
    '서버가 응답하기 전에 연결 서비스가 끊겼어요. 잠시 후 다시 시도해 주세요.',
  'error.remote.signalInvalidMessage':
    '연결 서비스가 이 앱의 요청을 이해하지 못했어요. 앱을 업데이트한 후 다시 시도해 주세요.',
  'error.remote.signalOffline': '지금은 연결 서비스를 사용할 수 없어요. 1분 후 다시 시도해 주세요.',
  'error.remote.signalPermissionDenied':
    '이 서버에 접근할 권한이 없어요. 서버 소유자에게 초대를 요청하세요.',
  'error.remote.signalProtocolError':
    '앱과 연결 서비스의 버전이 서로 맞지 않아요. 앱을 업데이트한 후 다시 시도해 주세요.',
  'error.remote.signalRateLimited': '연결을 너무 많이 시도했어요. {seconds}초 후에 다시 시도해요.',
  'error.remote.signalRefused': '연결 서비스가 연결을 거부했어요. 나중에 다시 시도해 주세요.',
  'error.remote.taskHistoryRefreshFailed':
    '작업은 변경됐지만 메시지를 불러오지 못했어요. 채널을 다시 열면 볼 수 있어요.',
  'error.remote.ticketInvalid': '이 연결의 인증이 올바르지 않아요. 다시 연결해 주세요.',
  'error.remote.ticketInvalidOrExpired': '이 연결의 인증이 만료됐어요. 다시 연결해 주세요.',
  'error.remote.tooManyConnections':
    '한 번에 너무 많은 기기가 이 서버를 사용하고 있어요. 기기 하나의 연결을 끊은 후 다시 시도해 주세요.',
  'error.remote.tooManyDownloads':
    '동시에 진행 중인 다운로드가 너무 많아요. 하나가 끝날 때까지 기다린 후 다시 시도해 주세요.',
  'error.remote.uploadCancelled': '업로드를 중지했어요. 준비되면 파일을 다시 보내 주세요.',
  'error.remote.uploadTimeout':
    '파일을 보내는 데 너무 오래 걸렸어요. 더 빠른 네트워크에서 다시 시도해 주세요.',
  'error.remote.webRtcConnectionFailed': '서버와의 연결에 실패했어요. 다시 시도해 주세요.',
};
