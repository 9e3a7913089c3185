/*
 * Chinese texts for chatbot errors: missing bots, account limits, icons and outages.
 */
import type { Catalog } from '../catalog';

/**
 * The 200 KB limit and the 00:00 UTC reset are written out, so they must follow the enforced
 * values.
 */
export const messages: Catalog = {
  'error.chatbot.notFound': '这个聊天机器人不存在，或属于其他 Dovik 账号。',
  'error.chatbot.tooMany': '这个账号的聊天机器人数量已达上限，请先删除一个。',
  'error.chatbot.limit': '今天的聊天机器人额度已用完，将于 UTC 时间 00:00 重置。',
  'error.chatbot.iconInvalid': '聊天机器人的图标必须是工作区里不超过 200 KB 的 PNG 文件。',
  'error.chatbot.unavailable': '聊天机器人服务暂时不可用，请稍后重试。',
};
