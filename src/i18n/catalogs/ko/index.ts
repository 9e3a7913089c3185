/*
 * The style of the Korean texts.
 *
 * Tone: a friendly colleague: 해요체 in every sentence ("복사했어요"), never 합니다체, 당신 or 고객님.
 * "You" is left out; "your" is left out or, in short labels, 내 ("내 서버"). No 귀하의, no "~에 의해".
 * Titles, labels, buttons, states: nouns or -기, no full stop ("루틴 추가", "열기", "연결됨"). Sentences end in ".".
 * Asking: "이 기억을 삭제할까요?" Then "되돌릴 수 없어요." Then "삭제".
 * Failing: "이름을 저장하지 못했어요. 다시 시도해 주세요." Requests after an error: "해 주세요"; advice: "하세요".
 * Away: "이 서버에 연결되어 있지 않아요." or "사이트를 보려면 이 서버에 연결하세요."
 * Too old: "역할을 사용하려면 이 서버의 Dovik을 업데이트하세요."
 * Nothing there: "아직 루틴이 없어요". Gone: "이 루틴은 이제 없어요."
 * Hints for screen readers: "워크플로를 열어요".
 * What users say to an agent is 해 줘 ("뭘 할 수 있는지 보여 줘."). An agent calls itself 저.
 *
 * Particles: nothing after a placeholder may depend on its last sound. Take 에서, 에, 의, 에게, 도, "{name}님이" for
 * people, a noun behind it ("{name} 에이전트가", "{name} 폴더를"), or a colon. Never "이(가)" or "을(를)".
 * Only sizes and percentages always end alike: "{percent}를", "{size}예요".
 * Latin names are read aloud: Dovik이, Dovik을, Dovik으로; Codex가, Claude가, GitHub가, CLI가; Slack이, URL이.
 * Waiting things 대기해요 or are 보류돼요; only people and agents 기다려요. "Instead" is left out: "링크 직접 입력".
 * Marks: “ ” for quotes, "…" without a blank before it, " · " and ": " as in English. Numbers: "5분", "3개", "2명".
 *
 * - 서버 server, 컴퓨터 computer, 클라우드 서버 cloud server, 기기 device, 휴대폰 phone
 * - 에이전트 agent, 리더 에이전트 lead agent, 채팅 chat, 스레드 thread, 채널 channel, 섹션 section
 * - 메시지 message, 답장 reply, 반응 reaction, 파일 file, 이미지 picture, 사진 photo, 첨부 파일 attachment
 * - 응답 turn, 대기 중인 메시지 waiting message, 작업 task, 단계 step, 계획 plan in a chat
 * - 요청 request, 질문 question, 답변 answer, 승인 approval; 허용·거부 allow, deny; 승인·거절 approve, decline
 * - 넘겨받기 take over, 돌려주기 hand back, 브라우저 프로필 browser profile
 * - 루틴 routine, 일정 schedule, 트리거 trigger, 워크플로 workflow, 실행 run
 * - 기억 memory (메모리 is the computer's), 지침 instructions, 스킬 skill, 도구 tool, 작업 공간 workspace
 * - 앱 app, 마켓플레이스 marketplace, 커넥터 connector, 템플릿 template, 공유 에이전트 shared agent
 * - 제공업체 provider, 사용자 지정 제공업체 custom provider, 모델 model, 추론 강도 reasoning effort
 * - 예비 모델 backup model, 런타임 runtime, MCP 서버 MCP server, 웹훅 webhook, 토큰 token, API 키 API key
 * - 접근 권한 access, 권한 permission, 공유 폴더 shared folder, 공유 표 shared table
 * - 소유자 owner, 관리자 admin, 멤버 member, 역할 role, 초대 invitation, 페어링 pairing
 * - 금고 vault, 로그인 정보 login, 로그인·로그아웃 sign in, sign out
 * - 사용량 usage, 사용 한도 usage limit, 지출 한도 spend cap, 요금제 plan that is paid for
 * - 방해 금지 시간 quiet hours, 알림 끄기 mute, 사이트 site, 저장 공간 storage
 * - 내보내기 export, 가져오기 import, 서버 이전 transfer
 * - 삭제 delete, 제거 remove, 지우기 clear, 취소 cancel, 변경 사항 버리기 discard
 * - 보관·복원 archive, restore; 숨기기·다시 표시 hide, show again; 고정·고정 해제 pin, unpin; 켜기·끄기 turn on, off
 * - 연결됨 connected, 온라인·오프라인 online, offline, 작업 중 working, 대기 중 waiting, 일시 중지됨 paused
 * - “예”·“아니요” yes, no of a condition; 실패 failed, 완료 done, 활성 active, 확인 필요 needs you, 재개 resume, 삭제 revoke, 이모지 emoji
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
