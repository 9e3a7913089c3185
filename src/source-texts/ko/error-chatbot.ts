/*
 * Supplies the Korean error texts for chatbots: not found, too many, daily limit reached,
 * unsuitable icon, or service unavailable.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB icon limit and the reset at 00:00 UTC are plain words here, so a change to either
 * rule needs a change to the text too.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': '챗봇이 없거나 다른 Dovik 계정의 챗봇이에요.',
  'error.chatbot.tooMany': '이 계정에는 챗봇을 더 만들 수 없어요. 먼저 하나를 삭제해 주세요.',
  'error.chatbot.limit': '오늘의 챗봇 사용 한도에 도달했어요. UTC 00:00에 초기화돼요.',
  'error.chatbot.iconInvalid': '챗봇 아이콘은 작업 공간에 있는 200 KB 이하의 PNG 파일이어야 해요.',
  'error.chatbot.unavailable': '지금은 챗봇 서비스를 사용할 수 없어요. 나중에 다시 시도해 주세요.',
};
