/*
 * Chinese texts for email sending: quotas, a send still running, outages and missing approval.
 */
import type { Catalog } from '../catalog';

/**
 * `ask_ui`, `confirm`, `blockId` and `confirmBlockId` are identifiers and must stay untranslated.
 */
export const messages: Catalog = {
  'error.email.dailyLimit':
    '这个账号已达到今天的邮件上限（剩余 {remaining} 封），将于 UTC 时间 00:00 重置。',
  'error.email.limitAll': 'Dovik 今天面向所有用户的邮件额度已用完，将于 UTC 时间 00:00 重置。',
  'error.email.inProgress': '使用这个幂等键的发送仍在进行，请等待结果。',
  'error.email.unavailable': '邮件服务暂时不可用，请稍后重试。',
  'error.email.notConfirmed':
    '用户没有批准这次发送。请用 ask_ui 的 confirm 块展示发送详情，用户批准后将其 blockId 作为 confirmBlockId 传入。',
};
