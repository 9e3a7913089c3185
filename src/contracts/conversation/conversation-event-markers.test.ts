/*
 * Checks the item types of event messages in both directions: reading them from a message, and
 * building them from ids. A table feeds many item types to their readers through one message
 * builder, and repeats each row with an unfinished message that has to be refused. The remaining
 * tests cover what the table leaves open: the message's source, the limits of a name, and the
 * errors of the builders.
 */
import { expect, test } from 'vitest';
import {
  channelRoutingConversationEvent,
  isContextResetMarker,
  marketplaceSuggestionEvent,
  mcpSignInEvent,
  mcpSignInItemType,
  modelSwitchReason,
  routineConversationEvent,
  routineConversationEventItemType,
  routineRunConversationEvent,
  routineRunConversationEventItemType,
  skillConversationEvent,
  skillConversationEventItemType,
} from './conversation-event-markers';
import type { ConversationMessage } from './conversation-messages';

/**
 * The blanks around `Report` matter: the table expects the trimmed name. `change` is spread last,
 * so a test can override a default such as the status or the text.
 */
const event = (
  itemType: string,
  change: Partial<ConversationMessage> = {},
): ConversationMessage => ({
  id: 'm1',
  text: ' Report ',
  createdAt: '',
  author: 'system',
  source: 'system',
  status: 'completed',
  itemType,
  ...change,
});

// A row holds a reader, an item type and what the reader returns for it. Rows with null mostly
// differ in one detail from a valid item type, such as a fourth field, a leading zero or a missing
// id.
test.each([
  [
    routineConversationEvent,
    'routine-event:updated:r:1',
    { action: 'updated', routineId: 'r:1', routineName: 'Report' },
  ],
  [routineConversationEvent, 'routine-event:updated', null],
  [
    routineRunConversationEvent,
    'routine-run-event:needs-attention:r1:run1',
    { status: 'needs-attention', routineId: 'r1', runId: 'run1', routineName: 'Report' },
  ],
  [routineRunConversationEvent, 'routine-run-event:running:r1:run1:extra', null],
  [routineRunConversationEvent, 'routine-run-event:queued:r1:run1', null],
  [
    channelRoutingConversationEvent,
    'channel-routing-event:assigned:a1',
    { action: 'assigned', agentId: 'a1' },
  ],
  [modelSwitchReason, 'model-switch:provider-error-ended', 'provider-error-ended'],
  [modelSwitchReason, 'model-switch:usage-limit-started', null],
  [marketplaceSuggestionEvent, 'marketplace-suggestion:my-app', { appId: 'my-app' }],
  [marketplaceSuggestionEvent, 'marketplace-suggestion:-app', null],
  [mcpSignInEvent, `mcp-sign-in:${'x'.repeat(116)}`, { mcpServerId: 'x'.repeat(116) }],
  [mcpSignInEvent, 'mcp-sign-in:a.b', null],
  [
    skillConversationEvent,
    'skill-event:created:s1:7',
    { action: 'created', skillId: 's1', revision: 7, skillName: 'Report' },
  ],
  [skillConversationEvent, 'skill-event:created:s1:01', null],
  [skillConversationEvent, 'skill-event:created:s1:0', null],
  [skillConversationEvent, 'skill-event:created:s1:', null],
  [isContextResetMarker, 'context-reset', true],
])('%o reads %s', (read, itemType, expected) => {
  expect(read(event(itemType))).toEqual(expected);
  // Most readers refuse with null, but `isContextResetMarker` refuses with false; `|| null` brings
  // both to null.
  expect(read(event(itemType, { status: 'streaming' })) || null).toBeNull();
});

test('only a channel routing event may come from another source', () => {
  const fromUser = { source: 'user' } as const;
  expect(
    channelRoutingConversationEvent(event('channel-routing-event:assigned:a1', fromUser)),
  ).not.toBeNull();
  expect(isContextResetMarker(event('context-reset', fromUser))).toBe(false);
});

test('a name is neither blank nor too long', () => {
  const read = (text: string) =>
    routineConversationEvent(event('routine-event:created:r1', { text }));
  // The text is 257 characters long, but the blank at its end is trimmed before the length is
  // compared, so a name of 256 remains and passes.
  expect(read(`${'x'.repeat(256)} `)).not.toBeNull();
  expect(read('x'.repeat(257))).toBeNull();
  expect(read(' \n')).toBeNull();
});

test('an item type is built from valid ids and fits a message', () => {
  expect(skillConversationEventItemType({ action: 'revised', skillId: 's1', revision: 2 })).toBe(
    'skill-event:revised:s1:2',
  );
  // Both ids are empty here, and the error names the routine id because that one is checked first.
  expect(() => routineRunConversationEventItemType('running', '', '')).toThrow(
    'A valid routine id is required.',
  );
  expect(() => routineRunConversationEventItemType('running', 'r1', '')).toThrow(
    'A valid routine run id is required.',
  );
  // The id alone is valid. `routine-event:created:` puts 22 characters before it, which makes 150
  // and exceeds the limit for the whole item type.
  expect(() => routineConversationEventItemType('created', 'x'.repeat(128))).toThrow(
    'The routine event item type is too long.',
  );
  expect(() => mcpSignInItemType({ mcpServerId: 'a b' })).toThrow(
    'A valid MCP server id is required.',
  );
});
