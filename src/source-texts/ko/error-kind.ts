/*
 * Supplies the Korean texts for broad kinds of failure, such as an expired sign-in, no network, a
 * full disk or a timeout. Each pairs the cause with a next step and takes no values.
 */
import type { Catalog } from '../catalog';

/**
 * Some texts are narrower than their keys: conflict speaks of a name already in use, and notFound
 * and filePermission of a file. For a clash or a missing item of another sort they would mislead
 * the user.
 */
export const messages: Catalog = {
  'error.kind.auth': '로그인이 만료됐어요. 계속하려면 다시 로그인해 주세요.',
  'error.kind.conflict': '같은 이름이 이미 있어요. 다른 이름을 선택해 주세요.',
  'error.kind.filePermission':
    '앱에 이 파일을 사용할 권한이 없어요. 파일 권한을 확인한 후 다시 시도해 주세요.',
  'error.kind.network': '연결하지 못했어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
  'error.kind.notFound': '이 파일은 이제 없어요. 다른 파일을 선택해 주세요.',
  'error.kind.permission': '이 작업을 할 권한이 없어요. 서버 소유자에게 권한을 요청하세요.',
  'error.kind.rateLimit': '한 번에 너무 많이 요청했어요. 1분 정도 기다린 후 다시 시도해 주세요.',
  'error.kind.readOnly': '이 위치에는 저장할 수 없어요. 다른 위치를 선택해 주세요.',
  'error.kind.service': '지금 서비스에 문제가 있어요. 몇 분 후 다시 시도해 주세요.',
  'error.kind.storage': '저장할 공간이 없어요. 필요 없는 것을 삭제한 후 다시 시도해 주세요.',
  'error.kind.timeout': '너무 오래 걸렸어요. 인터넷 연결을 확인한 후 다시 시도해 주세요.',
};
