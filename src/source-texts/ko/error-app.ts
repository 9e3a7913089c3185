/*
 * Supplies the Korean error texts for trouble in the app itself or its system, such as links,
 * notifications, secret storage and connection setup. They take no values, so each is a finished
 * sentence.
 */
import type { Catalog } from '../catalog';

/**
 * Locked storage has two texts: macSecureStorageUnavailable names macOS and the Mac, while
 * secretStorageUnavailable speaks of any computer. Using the first elsewhere would name the wrong
 * system. Both tell the user to unlock the computer before trying again.
 */
export const messages: Catalog = {
  'error.app.externalLinkProtocol': '브라우저에서는 웹 링크(http 또는 https)만 열 수 있어요.',
  'error.app.notificationsUnsupported': '이 시스템에서는 데스크톱 알림을 표시할 수 없어요.',
  'error.app.notificationSettingsMissing': '이 시스템에는 알림 설정 화면이 없어요.',
  'error.app.notReady': 'Dovik이 아직 준비되지 않았어요. 잠시 후 다시 시도해 주세요.',
  'error.app.macSecureStorageUnavailable':
    'macOS 보안 저장소를 사용할 수 없어요. Mac의 잠금을 해제한 후 다시 시도해 주세요.',
  'error.app.secretStorageUnavailable':
    '지금은 시스템에 비밀 정보를 저장할 수 없어요. 컴퓨터의 잠금을 해제한 후 다시 시도해 주세요.',
  'error.app.remoteIdentityUnavailable':
    '원격 서버의 신원을 확인할 수 없어요. 잠시 후 다시 시도해 주세요.',
  'error.app.iceServersMissing':
    'Divuva Reduda에서 아직 연결 서버를 보내지 않았어요. 잠시 후 다시 시도해 주세요.',
  'error.app.finishLocalTest': '먼저 로컬 테스트를 끝낸 후 화면을 바꿔 주세요.',
};
