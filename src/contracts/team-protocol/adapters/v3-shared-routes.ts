import { requestPath } from '../../values/request-path';
import { type DynamicRecord, isDynamicRecord } from '../../values/runtime-values';
import { decodeQueueEditRequest, isQueueEditRoute } from '../features/conversation/queue-edit-v1';
import {
  isAgentAnalyticsRoute,
  isConversationUnreadRoute,
  isHostAnalyticsRoute,
} from '../features/core-routes';

// Calls that came with version 3 and that every later version keeps.

const SCOPED_USAGE = /^\/v1\/agents\/[^/]+\/usage$/;
const DUPLICATE = /^\/v1\/agents\/[^/]+\/duplicate$/;
const REMOTE_SCREEN_VIEWER =
  /^\/v1\/remote-screen\/sessions\/[A-Za-z0-9-]+\/(?:viewer|authorize|viewer-state|moonlight(?:\/.*)?)$/;

/** The usage of the account that an agent's model runs on. */
export function scopedUsageRoute(method: string, path: string): boolean {
  return method === 'GET' && SCOPED_USAGE.test(requestPath(path));
}

/** The reads of usage and analytics: what they ask for stands in the query. */
export function isUsageRoute(method: string, path: string): boolean {
  return (
    scopedUsageRoute(method, path) ||
    isAgentAnalyticsRoute(method, path) ||
    isHostAnalyticsRoute(method, path)
  );
}

export function duplicateRoute(method: string, path: string): boolean {
  return method === 'POST' && DUPLICATE.test(requestPath(path));
}

/** The traffic of a remote screen session, whose bodies no version looks into. */
export function isRemoteScreenViewerPath(path: string): boolean {
  return REMOTE_SCREEN_VIEWER.test(requestPath(path));
}

export function isEmptyRecord(value: unknown): boolean {
  return isDynamicRecord(value) && Object.keys(value).length === 0;
}

export function decodeUnreadRequest(body: unknown): Record<string, never> {
  if (!isEmptyRecord(body)) throw new Error('Invalid conversation-unread request.');
  return {};
}

export function decodeScopedUsageRequest(body: unknown): Record<string, never> {
  if (!isEmptyRecord(body)) throw new Error('Invalid model-scoped usage request.');
  return {};
}

/** The call that marks a conversation as read: marking it as unread is answered in the same way. */
export function readPath(path: string): string {
  return requestPath(path).replace(/\/unread$/, '/read');
}

/** The bodies that are the same in the app and on the wire; undefined for any other route. */
export function plainV3Request(
  method: string,
  path: string,
  body: unknown,
): DynamicRecord | undefined {
  if (isQueueEditRoute(method, path)) return decodeQueueEditRequest(body);
  if (isUsageRoute(method, path)) return decodeScopedUsageRequest(body);
  return isConversationUnreadRoute(method, path) ? decodeUnreadRequest(body) : undefined;
}
