/*
 * Korean texts for sharing content to an agent, from reading it and choosing a server and agent to
 * the result. Two ways of sending are worded apart: share.footer says the chat opens with the
 * content in its input box and nothing goes out until the user sends it, while extension.footer
 * says it goes straight to the agent.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Placeholders keep particles that fit any name: “{name}에게”, “{server} 서버에”, “{end}까지”. {limit}
 * may take 예요 because a size such as 25MB is read with a final vowel, 바이트. extension.failed
 * invites another try, but extension.unconfirmed asks the user to check the chat first, as sending
 * again could deliver the content twice.
 */
export const messages: Catalog = {
  'mobile.share.signInTitle': '공유하려면 로그인하세요',
  'mobile.share.signInDescription': '로그인하면 공유한 내용을 받을 에이전트를 선택할 수 있어요.',
  'mobile.share.reading': '공유한 내용을 읽는 중…',
  'mobile.share.readFailed': '공유한 내용을 읽을 수 없어요. 다시 공유해 주세요.',
  'mobile.share.nothingToSend': '공유할 내용이 없어요.',
  'mobile.share.content': '공유할 내용',
  'mobile.share.message': '메시지',
  'mobile.share.messagePlaceholder': '메시지 추가',
  'mobile.share.messageHint': '공유하는 내용과 함께 에이전트에게 전달돼요.',
  'mobile.share.footer':
    '이 내용이 메시지 입력란에 담긴 채로 채팅이 열려요. 직접 보내기 전에는 아무것도 전송되지 않아요.',
  'mobile.share.replaced': '새로 공유한 내용으로 바뀌었어요.',
  'mobile.share.tooLarge': '너무 커요. 최대 크기는 {limit}예요.',
  'mobile.share.unreadable': '이 파일은 읽을 수 없어요.',
  'mobile.share.unsupported': '이런 종류의 파일은 보낼 수 없어요.',
  'mobile.share.serverLabel': '서버',
  'mobile.share.serverRow': '서버: {name}',
  'mobile.share.switchServer': '서버 선택',
  'mobile.share.noServers': '아직 서버가 없어요',
  'mobile.share.noServersBody': '먼저 서버를 추가한 후 다시 공유해 주세요.',
  'mobile.share.waiting':
    '{server} 서버에 연결되어 있지 않아요. 보낸 내용은 다시 연결되면 전송돼요.',
  'mobile.share.spendCapReached':
    '{server} 서버가 지출 한도에 도달해서 지금은 에이전트가 답하지 않아요.',
  'mobile.share.quietHours':
    '{server} 서버는 {end}까지 방해 금지 시간이에요. 답변이 늦어질 수 있어요.',
  'mobile.share.lastUsed': '마지막으로 사용',
  'mobile.share.recent': '최근',
  'mobile.share.allAgents': '모든 에이전트',
  'mobile.share.search': '에이전트 검색',
  'mobile.share.noMatches': '“{query}” 검색과 일치하는 에이전트가 없어요',
  'mobile.share.noOtherAgents': '다른 에이전트가 없어요',
  'mobile.share.noAgents': '에이전트가 없어요',
  'mobile.share.shortcutAgentGone': '그 에이전트는 이제 없어요. 다른 에이전트를 선택해 주세요.',
  'mobile.share.chooseAgent': '에이전트 선택',
  'mobile.share.action': '{name}에게 공유',
  'mobile.share.extension.openApp': '공유를 마치려면 Dovik을 여세요.',
  'mobile.share.extension.send': '보내기',
  'mobile.share.extension.sending': '{name}에게 보내는 중…',
  'mobile.share.extension.sent': '{name}에게 보냈어요',
  'mobile.share.extension.failed': '보내지 못했어요. 다시 시도해 주세요.',
  'mobile.share.extension.unconfirmed':
    '도착했는지 확실하지 않아요. 다시 보내기 전에 채팅을 확인해 주세요.',
  'mobile.share.extension.footer': '에이전트에게 바로 전송돼요.',
};
