/*
 * Korean texts for opening a link on the phone: server invitations, shared agents, pairing with a
 * computer, apps for agents, and links that cannot be opened. The catalog index re-exports
 * `messages` as `link`, and each key starts with mobile.link.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * In pairing.accountService the {origin} placeholder stands behind a colon, so no particle hangs
 * on its last sound. That text and pairing.description both tell the user when to go on, so keep
 * those conditions when rewording.
 */
export const messages: Catalog = {
  'mobile.link.connectFailed':
    '연결하지 못했어요. 컴퓨터의 Dovik에서 새 코드나 링크를 표시해 주세요.',
  'mobile.link.invite.signInTitle': '초대를 받았어요',
  'mobile.link.invite.signInDescription': '로그인하면 초대를 확인하고 서버에 참여할 수 있어요.',
  'mobile.link.invite.cancel': '나중에',
  'mobile.link.template.signInTitle': '에이전트를 공유받았어요',
  'mobile.link.template.signInDescription': '로그인하면 공유 에이전트를 확인하고 추가할 수 있어요.',
  'mobile.link.template.error.unsupported':
    '공유 에이전트를 추가하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.link.pairing.title': '컴퓨터 연결',
  'mobile.link.pairing.description':
    '이 링크를 사용하면 링크를 만든 컴퓨터의 계정으로 이 휴대폰이 로그인돼요. 내 컴퓨터일 때만 계속하세요.',
  'mobile.link.pairing.alreadySignedIn':
    '이 휴대폰은 이미 로그인되어 있어요. 이 링크를 사용하려면 먼저 로그아웃한 후 다시 열어 주세요.',
  'mobile.link.pairing.accountService':
    '이 링크는 다른 계정 서비스를 사용해요: {origin}. 믿을 수 있는 서비스일 때만 계속하세요.',
  'mobile.link.pairing.connect': '연결',
  'mobile.link.plugin.title': '에이전트용 앱',
  'mobile.link.plugin.description': '브라우저에서 자세한 내용을 볼 수 있어요.',
  'mobile.link.plugin.view': '브라우저에서 보기',
  'mobile.link.plugin.openFailed': '브라우저를 열지 못했어요. 다시 시도해 주세요.',
  'mobile.link.unavailable.title': '이 링크는 열 수 없어요',
  'mobile.link.unavailable.description':
    '링크가 잘렸거나 오래됐을 수 있어요. 새 링크를 받아서 열어 주세요.',
};
