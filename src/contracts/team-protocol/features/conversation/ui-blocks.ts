import { isConversationSnapshot } from '../../../conversation/conversation-messages';
import {
  normalizeConversationUiBlock,
  uiBlockFitsWireV1,
} from '../../../question-blocks/ui-block-record';
import { requestPath } from '../../../values/request-path';
import { isDynamicRecord } from '../../../values/value-guards';
import { AGENT_TASKS_ROUTES } from '../agents/agent-tasks-v1';
import { copyByMessageId } from '../copy-by-message-id';

export const TEAM_UI_BLOCKS_CAPABILITY = 'ui-blocks-v1';
export const TEAM_UI_BLOCKS_V2_CAPABILITY = 'ui-blocks-v2';
export const AGENT_TASK_UI_BLOCKS_CAPABILITY = 'agent-task-ui-blocks-v1';
export const TEAM_UI_BLOCK_AUTO_ANSWER_CAPABILITY = 'ui-block-auto-answer-v1';

/** In "v1" only those blocks travel that the first version can describe, in "v2" all. */
export type UiBlocksWire = 'v1' | 'v2';

/** What both sides know of question blocks: the second version, only the first (true) or nothing. */
export type UiBlocksSetting = 'v2' | boolean;

export function negotiatedUiBlocks(capabilities: ReadonlySet<string>): UiBlocksSetting {
  return capabilities.has(TEAM_UI_BLOCKS_V2_CAPABILITY)
    ? 'v2'
    : capabilities.has(TEAM_UI_BLOCKS_CAPABILITY);
}

/** Null when no blocks travel. */
export function conversationUiBlocksWire(negotiated: UiBlocksSetting): UiBlocksWire | null {
  if (negotiated === 'v2') return 'v2';
  return negotiated ? 'v1' : null;
}

/** Puts the question blocks back into the messages, without the answers that are given by themselves. */
export function withConversationUiBlocks<Conversation>(
  decoded: Conversation,
  wire: unknown,
  wireForm: UiBlocksWire = 'v1',
): Conversation {
  return copyByMessageId(decoded, wire, 'uiBlock', (value) => {
    const block = normalizeConversationUiBlock(value);
    if (block === undefined) throw new Error('Invalid conversation UI block.');
    if (wireForm === 'v1' && !uiBlockFitsWireV1(block.spec)) return undefined;
    const { autoAnswer: _autoAnswer, ...state } = block.state;
    return { ...block, state };
  });
}

/** For the answer to reading a task's conversation; others are given back as they are. */
export function withAgentTaskUiBlocks(
  path: string,
  decoded: unknown,
  wire: unknown,
  wireForm?: UiBlocksWire,
): unknown {
  return requestPath(path) === AGENT_TASKS_ROUTES.read
    ? withConversationUiBlocks(decoded, wire, wireForm)
    : decoded;
}

/** For the event that carries a task's conversation; others are given back as they are. */
export function withAgentTaskEventUiBlocks<Event>(
  event: Event,
  wire: unknown,
  wireForm?: UiBlocksWire,
): Event {
  if (
    !isDynamicRecord(event) ||
    event.type !== 'agent-task-conversation' ||
    !isDynamicRecord(wire)
  ) {
    return event;
  }
  const snapshot = withConversationUiBlocks(event.snapshot, wire.snapshot, wireForm);
  if (!isConversationSnapshot(snapshot)) {
    throw new Error('Invalid agent task conversation event.');
  }
  return { ...event, snapshot };
}
