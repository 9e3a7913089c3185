/*
 * Supplies the Korean error texts for sending email, from daily limits to a send that the user has
 * not confirmed.
 */
import type { Catalog } from '../catalog';

/**
 * dailyLimit concerns one account and shows {remaining}, so 3 reads 3통 남음, while limitAll concerns
 * all users together and has no number. In notConfirmed, ask_ui, blockId and confirmBlockId are
 * identifiers that the reader must use letter for letter, so they stay untranslated.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    '이 계정의 오늘 이메일 한도에 도달했어요({remaining}통 남음). UTC 00:00에 초기화돼요.',
  'error.email.limitAll':
    '오늘 Dovik 전체 사용자의 이메일 한도에 도달했어요. UTC 00:00에 초기화돼요.',
  'error.email.inProgress':
    '이 멱등성 키로 보내는 이메일이 아직 처리 중이에요. 결과를 기다려 주세요.',
  'error.email.unavailable': '지금은 이메일 서비스를 사용할 수 없어요. 나중에 다시 시도해 주세요.',
  'error.email.notConfirmed':
    '사용자가 이 발송을 승인하지 않았어요. 발송 내용이 담긴 ask_ui 확인 블록을 보여 주고, 사용자가 승인하면 그 blockId를 confirmBlockId로 전달하세요.',
};
