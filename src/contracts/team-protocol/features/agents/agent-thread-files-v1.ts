/*
 * Starts a task or sends to one with files attached, and answers with the same task and receipt
 * shapes as the routes without files. Files are named by the ids of their drafts. Each request is
 * decoded strictly first and then checked for content.
 */
import {
  adminRoute,
  identifier,
  list,
  type RouteCodecs,
  strictFields,
  type ValueCodec,
} from '../route-codecs';
import { agentTask, agentTaskReceipt, messageText } from './agent-tasks-v1';

export const AGENT_THREAD_FILES_CAPABILITY = 'agent-thread-files-v1';

export const AGENT_THREAD_FILES_ROUTES = {
  start: '/v1/agent-threads/start-with-files',
  send: '/v1/agent-threads/send-with-files',
} as const;

/** The most files of one message. */
export const AGENT_THREAD_FILES_LIMIT = 10;

const INVALID_REQUEST = 'Invalid agent thread request.';
const MESSAGE = {
  text: messageText,
  attachmentDraftIds: list(identifier, AGENT_THREAD_FILES_LIMIT),
};
const REPEATABLE = { clientMessageId: identifier };

/**
 * Wraps a codec and keeps its message type, so both routes can share the check although their
 * members differ.
 */
function filledMessage<Message extends { text: string; attachmentDraftIds: string[] }>(
  decode: ValueCodec<Message>,
): ValueCodec<Message> {
  return (value) => {
    const message = decode(value);
    // Trimming serves the test alone, and the text is passed on untouched. " " with one draft is
    // accepted, " " with none is refused.
    if (message.text.trim() === '' && message.attachmentDraftIds.length === 0) {
      throw new Error(INVALID_REQUEST);
    }
    return message;
  };
}

export const AGENT_THREAD_FILES_CODECS: RouteCodecs = new Map([
  [
    AGENT_THREAD_FILES_ROUTES.start,
    adminRoute(
      filledMessage(strictFields(INVALID_REQUEST, { agentId: identifier, ...MESSAGE }, REPEATABLE)),
      agentTask,
    ),
  ],
  [
    AGENT_THREAD_FILES_ROUTES.send,
    adminRoute(
      filledMessage(
        strictFields(
          INVALID_REQUEST,
          { agentId: identifier, taskId: identifier, ...MESSAGE },
          REPEATABLE,
        ),
      ),
      agentTaskReceipt,
    ),
  ],
]);
