/*
 * Adds an apply route for an instance transfer that can also carry chats. It spreads the selection
 * and result of the plain transfer and extends them, so a change to those records changes this
 * route too.
 */
import { archiveKey, importRemark, phoneTimezone } from '../marketplace/agent-import-v1';
import {
  adminRoute,
  boolean,
  count,
  fields,
  list,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { TRANSFER_RESULT, TRANSFER_SELECTION } from './instance-transfer-v1';

export const INSTANCE_TRANSFER_CHATS_CAPABILITY = 'instance-transfer-chats-v1';

export const INSTANCE_TRANSFER_CHATS_ROUTES = {
  apply: '/v1/instance-transfer/apply-chats',
} as const;

/**
 * Up to 200 failed chats are listed, each with its reason.
 */
const chats = fields({
  threads: count,
  messages: count,
  attachments: count,
  failed: list(fields({ agentKey: archiveKey, title: string(200), reason: importRemark }), 200),
});

export const INSTANCE_TRANSFER_CHATS_CODECS: RouteCodecs = new Map([
  [
    INSTANCE_TRANSFER_CHATS_ROUTES.apply,
    adminRoute(
      fields({ ...TRANSFER_SELECTION, includeChats: boolean, timezone: phoneTimezone }),
      fields({ ...TRANSFER_RESULT, chats }),
    ),
  ],
]);
