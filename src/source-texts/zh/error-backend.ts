/*
 * Chinese texts for failures in the browser view, MCP sign-in, the message queue and routine
 * schedules. The `cronField` entries are not messages but nouns to be placed into the schedule
 * errors.
 */
import type { Catalog } from '../catalog';

/**
 * `{field}` is inserted as given, with no lookup of its own, so the caller must translate the
 * `cronField` key first: with `小时` the range error reads `时间安排中“小时”部分的范围无效。`. The nouns match the
 * five parts, in the order that `routineCronFields` lists them.
 */
export const messages: Catalog = {
  'error.backend.browserViewFailed': '浏览器画面已中断，请重新打开。',
  'error.backend.mcpSignInOnHost': '请在运行智能体的电脑上登录这个 MCP 服务器。',
  'error.backend.mcpSignInRequired': '需要先登录这个 MCP 服务器。',
  'error.backend.mcpSignInTimedOut': '登录这个 MCP 服务器用时过长，请重新开始。',
  'error.backend.queuedMessageUnavailable': '这条消息已不在队列中，无法再修改。',
  'error.backend.routineAnchorInvalid': '这个例行任务的开始时间无效，请换一个。',
  'error.backend.routineCronFields': '自定义时间安排需要五个部分：分钟、小时、日、月和星期。',
  'error.backend.routineCronStepInvalid': '时间安排中“{field}”部分的间隔无效。',
  'error.backend.routineCronRangeInvalid': '时间安排中“{field}”部分的范围无效。',
  'error.backend.cronField.minute': '分钟',
  'error.backend.cronField.hour': '小时',
  'error.backend.cronField.day': '日',
  'error.backend.cronField.month': '月',
  'error.backend.cronField.weekday': '星期',
  'error.backend.routineCronTooOften': '运行得太频繁了，两次运行之间至少要间隔 {minutes} 分钟。',
  'error.backend.routineCronValueInvalid': '时间安排中的“{field}”部分无效，请改正后再保存。',
  'error.backend.routineIntervalTooShort': '这个例行任务重复得太频繁，请设为至少 {minutes} 分钟。',
  'error.backend.routineIntervalTooShortFixed':
    '这个例行任务的两次运行离得太近，至少要间隔 {minutes} 分钟。',
  'error.backend.routineNoOccurrence': '这个时间安排永远不会触发，请换个日期或时间。',
  'error.backend.routineOncePassed': '这个时间已经过了，请选一个更晚的时间。',
  'error.backend.routineScheduleInvalid': '时间安排还不完整，请检查日期和时间后再保存。',
  'error.backend.routineTimezoneInvalid': '无法识别这个时区，请换一个。',
};
