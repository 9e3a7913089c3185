import type { HistoryExtent } from '../../../values/decoder-helpers';
import { integerFrom, textUpTo } from '../../../values/record-guard';
import { requestPath } from '../../../values/request-path';
import { isDynamicRecord } from '../../../values/value-guards';
import { CHANNEL_ROUTES } from '../channels/channel-routes';
import { fields, guarded } from '../route-codecs';

export const TEAM_HISTORY_EXTENT_CAPABILITY = 'history-extent-v1';

const CONVERSATION_PAGE_PATH =
  /^\/v1\/(?:agents\/[^/]+\/conversation-page|direct\/conversations\/[^/]+\/page)$/;

/** The pages of conversations with an agent or a member. */
export function isHistoryExtentRoute(method: string, path: string): boolean {
  return method === 'GET' && CONVERSATION_PAGE_PATH.test(requestPath(path));
}

export function isChannelHistoryExtentRoute(path: string): boolean {
  return requestPath(path) === CHANNEL_ROUTES.read;
}

const extentFields = fields(
  {},
  {
    olderCount: guarded(integerFrom(0), 'history olderCount'),
    oldestAt: guarded(textUpTo(64), 'history oldestAt'),
  },
);

/** Null when the record tells nothing of it. */
function historyExtent(value: unknown): HistoryExtent | null {
  const extent = isDynamicRecord(value) ? extentFields(value) : {};
  return Object.keys(extent).length === 0 ? null : extent;
}

/** Copies how much lies before the page from the wire's page to the decoded one. */
export function withPageHistoryExtent(page: unknown, wirePage: unknown): unknown {
  if (!isDynamicRecord(page) || !isDynamicRecord(page.pageInfo) || !isDynamicRecord(wirePage)) {
    return page;
  }
  const extent = historyExtent(wirePage.pageInfo);
  return extent === null ? page : { ...page, pageInfo: { ...page.pageInfo, ...extent } };
}

/** The same for a channel, whose page has it beside its messages. */
export function withChannelHistoryExtent(answer: unknown, wireAnswer: unknown): unknown {
  const extent = isDynamicRecord(answer) ? historyExtent(wireAnswer) : null;
  return extent === null ? answer : { ...(answer as object), ...extent };
}
