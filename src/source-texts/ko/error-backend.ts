/*
 * Supplies the Korean error texts for requests about the browser view, MCP sign-in, queued
 * messages and, for the most part, routine schedules. The schedule texts say which part of the
 * input is wrong and how to correct it, and some take a field name or a number of minutes.
 */
import type { Catalog } from '../catalog';

/**
 * The cronField entries are bare nouns that fit the quoted {field} slot of the step, range and
 * value errors: with 분 the text reads 일정의 “분” 항목. The quotes belong to the sentence, so a noun
 * must not bring its own. {minutes} is the smallest gap allowed, not the gap the user entered:
 * with 15 the advice is 15분 이상. The text on the number of fields lists the five in cron order,
 * from minute to weekday, so their order matters as much as the words.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': '브라우저 화면이 멈췄어요. 다시 열어 주세요.',
  'error.backend.mcpSignInOnHost': '에이전트가 실행되는 컴퓨터에서 이 MCP 서버에 로그인해 주세요.',
  'error.backend.mcpSignInRequired': '이 MCP 서버를 사용하려면 먼저 로그인해야 해요.',
  'error.backend.mcpSignInTimedOut':
    '이 MCP 서버에 로그인하는 데 너무 오래 걸렸어요. 다시 시작해 주세요.',
  'error.backend.queuedMessageUnavailable': '이미 대기열에서 빠진 메시지라 더 이상 바꿀 수 없어요.',
  'error.backend.routineAnchorInvalid':
    '이 루틴의 시작 시간이 올바르지 않아요. 다른 시간을 선택해 주세요.',
  'error.backend.routineCronFields':
    '사용자 지정 일정에는 분, 시, 일, 월, 요일의 다섯 항목이 필요해요.',
  'error.backend.routineCronStepInvalid': '일정의 “{field}” 항목에 적은 간격이 올바르지 않아요.',
  'error.backend.routineCronRangeInvalid': '일정의 “{field}” 항목에 적은 범위가 올바르지 않아요.',
  'error.backend.cronField.minute': '분',
  'error.backend.cronField.hour': '시',
  'error.backend.cronField.day': '일',
  'error.backend.cronField.month': '월',
  'error.backend.cronField.weekday': '요일',
  'error.backend.routineCronTooOften':
    '일정이 너무 자주 실행돼요. 실행 간격을 {minutes}분 이상으로 정해 주세요.',
  'error.backend.routineCronValueInvalid':
    '일정의 “{field}” 항목이 올바르지 않아요. 고친 후 다시 저장해 주세요.',
  'error.backend.routineIntervalTooShort':
    '루틴이 너무 자주 반복돼요. {minutes}분 이상을 선택해 주세요.',
  'error.backend.routineIntervalTooShortFixed':
    '루틴의 실행 시각이 서로 너무 가까워요. {minutes}분 이상 간격을 두세요.',
  'error.backend.routineNoOccurrence':
    '이 일정에 맞는 날이 없어요. 다른 날짜나 시간을 선택해 주세요.',
  'error.backend.routineOncePassed': '이미 지난 시간이에요. 더 늦은 시간을 선택해 주세요.',
  'error.backend.routineScheduleInvalid':
    '일정이 완성되지 않았어요. 요일과 시간을 확인한 후 다시 저장해 주세요.',
  'error.backend.routineTimezoneInvalid':
    '여기서 사용할 수 없는 시간대예요. 다른 시간대를 선택해 주세요.',
};
