/*
 * Korean texts for the user's personal area: requests waiting for attention, quick notes,
 * marketplace purchases, routine ideas and what agents remember. The index re-exports them as
 * `personal`. Two voices meet here: labels and notices are the app speaking to the user in 해요체,
 * while the texts under routineInstructions are the user speaking to an agent in the 해 줘 form, so
 * the two must not be evened out.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys have to stay flat, because some are both a text and a prefix: mobile.personal.capture is
 * “빠른 메모” while mobile.personal.capture.label is “메모”, and a nested object could not hold both. A
 * routine idea takes two entries with the same ending: routines.follow-up is the title “후속 확인”,
 * routineInstructions.follow-up the request behind it, so add or rename them as a pair. That
 * request ends by telling the agent to send nothing without asking; keep this when rewording.
 * capture.offline promises that a note waits on the phone and goes out after reconnecting, whereas
 * personal.offline only says the user can continue then.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': '질문',
  'mobile.personal.attention.approval': '승인 요청',
  'mobile.personal.attention.takeover': '내 차례',
  'mobile.personal.attention.failed': '문제',
  'mobile.personal.attention.completed': '답변',
  'mobile.personal.attention.loading': '확인할 요청을 찾는 중…',
  'mobile.personal.attention.stale': '요청이 최신 상태가 아닐 수 있어요.',
  'mobile.personal.attention.partial': '서버에 여기 없는 요청이 더 있을 수 있어요.',
  'mobile.personal.attention.threadUnavailable': '이 스레드는 더 이상 사용할 수 없어요.',
  'mobile.personal.capture': '빠른 메모',
  'mobile.personal.capture.label': '메모',
  'mobile.personal.capture.placeholder': '무슨 생각을 하고 있나요?',
  'mobile.personal.capture.dictate': '받아쓰기',
  'mobile.personal.capture.stop': '받아쓰기 중지',
  'mobile.personal.capture.queue': '선택한 에이전트마다 채팅 메시지로 메모가 전달돼요.',
  'mobile.personal.capture.offline':
    '이 서버에 연결되어 있지 않아요. 메모는 휴대폰에 보관했다가 다시 연결되면 보내요.',
  'mobile.personal.owned.body':
    '마켓플레이스에서 구매한 항목이에요. 항목을 열어 서버에 추가하세요.',
  'mobile.personal.owned.empty': '아직 구매한 항목이 없어요.',
  'mobile.personal.owned.failed': '구매한 항목을 불러오지 못했어요. 다시 시도해 주세요.',
  'mobile.personal.owned.unavailable': '제공 종료',
  'mobile.personal.owned.linkSignInTitle': '마켓플레이스에서 온 링크',
  'mobile.personal.owned.linkSignInBody': '로그인하면 이 링크의 내용을 볼 수 있어요.',
  'mobile.personal.owned.updateRequired':
    '구매한 버전을 추가하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.personal.owned.applyVersion': '이 버전 사용',
  'mobile.personal.owned.versionChange':
    '에이전트가 다른 버전을 쓰고 있어요. 구매한 버전으로 바꿀 수 있어요.',
  'mobile.personal.updating': '업데이트 중…',
  'mobile.personal.savedAt': '{time}에 저장됨',
  'mobile.personal.today': '오늘',
  'mobile.personal.tasks': '스레드',
  'mobile.personal.routines': '루틴 아이디어',
  'mobile.personal.routines.unavailable': '루틴을 불러오지 못했어요. 다시 시도해 주세요.',
  'mobile.personal.routines.body':
    '에이전트가 스스로 해 주는 일이에요. 추가한 후에 루틴을 바꿀 수 있어요.',
  'mobile.personal.routines.permission': '이 서버의 소유자와 관리자만 추가할 수 있어요.',
  'mobile.personal.routines.add': '추가',
  'mobile.personal.routines.adding': '추가하는 중…',
  'mobile.personal.routines.added': '루틴을 추가했어요.',
  'mobile.personal.routines.existing': '에이전트에게 이미 있는 루틴이에요.',
  'mobile.personal.routines.failed': '루틴을 추가하지 못했어요. 다시 시도해 주세요.',
  'mobile.personal.routines.morning-plan': '아침 계획',
  'mobile.personal.routines.evening-review': '저녁 정리',
  'mobile.personal.routines.weekly-review': '주간 정리',
  'mobile.personal.routines.research': '조사',
  'mobile.personal.routines.follow-up': '후속 확인',
  'mobile.personal.routineInstructions.morning-plan':
    '내 하루를 계획해 줘. 캘린더와 남은 작업, 우리가 끝내지 못한 일을 살펴봐 줘. 오늘 가장 중요한 일 세 가지를 해야 할 순서대로 알려 주고, 무엇을 준비해야 하는지도 알려 줘.',
  'mobile.personal.routineInstructions.evening-review':
    '내 하루를 돌아봐 줘. 끝난 일, 아직 남은 일, 누군가에게 약속한 일을 몇 줄로 알려 줘. 네가 알 수 없는 건 나한테 물어봐 줘.',
  'mobile.personal.routineInstructions.weekly-review':
    '내 한 주를 돌아봐 줘. 끝난 일, 진전된 일, 막혀 있는 일을 정리하고, 다음 주에는 무엇에 집중하면 좋을지 제안해 줘.',
  'mobile.personal.routineInstructions.research':
    '내가 다루는 주제에 새로운 소식이 있는지 찾아봐 줘. 알아야 할 것만 각각의 출처와 함께 알려 주고, 나에게 왜 중요한지도 알려 줘.',
  'mobile.personal.routineInstructions.follow-up':
    '내 답장을 기다리는 사람과 내가 기다리는 답장을 찾아봐 줘. 급한 순서대로 정리하고, 각각 짧은 메시지 초안을 써 줘. 나한테 묻지 않고는 아무것도 보내지 마.',
  'mobile.personal.memory': '기억',
  'mobile.personal.memory.body':
    '에이전트는 중요한 것을 기억해요. 각자 무엇을 알고 있는지 보고 바로잡을 수 있어요.',
  'mobile.personal.chooseAssistant': '에이전트 선택',
  'mobile.personal.offline': '이 서버에 연결되어 있지 않아요. 다시 연결되면 계속할 수 있어요.',
  'mobile.personal.owned': '구매 항목',
  'mobile.personal.noServer': '먼저 서버를 선택하세요',
  'mobile.personal.noAgents': '이 서버에는 아직 에이전트가 없어요.',
  'mobile.personal.tabLoadFailed': '일부를 불러오지 못했어요. 이 목록은 최신이 아닐 수 있어요.',
};
