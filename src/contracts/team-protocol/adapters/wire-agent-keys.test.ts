/*
 * Checks the renaming between agents and bots in both directions, with one pair of samples that
 * holds the exceptions, and then the cases of clashing names, odd keys and paths whose bodies stay
 * as they are.
 */
import { expect, test } from 'vitest';
import {
  toCurrentAgentKeys,
  toCurrentAgentKeysObjectForPath,
  toWireAgentKeys,
  toWireAgentKeysObjectForPath,
} from './wire-agent-keys';

const current = {
  type: 'agents-changed',
  agents: [
    {
      agentId: 'a1',
      role: 'agent',
      origin: 'agent',
      marketplaceSource: { listingId: 'l1', agents: { agentId: 'a2' } },
    },
  ],
  sender: { kind: 'agent', senderAgentId: 'a1', recipientAgentIds: ['agent'] },
  layout: { agentId: 'stays', kind: 'agent' },
  references: { agentId: { agentId: 'a1', kind: 'agent' }, origin: 'agent' },
};

/**
 * `role` and the text in `recipientBotIds` stay, as these members hold no words to translate. In
 * `marketplaceSource`, `agentId` stands for `listingId` and `agents` keeps its name. `layout` is
 * untouched, and so are the keys and plain texts directly in `references`.
 */
const wire = {
  type: 'bots-changed',
  bots: [
    {
      botId: 'a1',
      role: 'agent',
      origin: 'bot',
      marketplaceSource: { agentId: 'l1', agents: { botId: 'a2' } },
    },
  ],
  sender: { kind: 'bot', senderBotId: 'a1', recipientBotIds: ['agent'] },
  layout: { agentId: 'stays', kind: 'agent' },
  references: { agentId: { botId: 'a1', kind: 'bot' }, origin: 'agent' },
};

test('agents are bots on the wire, and agents again behind it', () => {
  expect(toWireAgentKeys(current)).toEqual(wire);
  expect(toCurrentAgentKeys(wire)).toEqual(current);
});

test('the later of two members with one name wins', () => {
  expect(toCurrentAgentKeys({ bot: 1, agent: 2 })).toEqual({ agent: 2 });
  expect(toCurrentAgentKeys({ agent: 2, bot: 1 })).toEqual({ agent: 1 });
});

test('a message whose id is "__proto__" is not lost', () => {
  // `JSON.parse` makes `__proto__` a member of its own; an object literal would set the prototype
  // instead.
  const text = '{"references":{"__proto__":{"botId":"b1"}}}';
  expect(JSON.stringify(toCurrentAgentKeys(JSON.parse(text)))).toBe(
    '{"references":{"__proto__":{"agentId":"b1"}}}',
  );
});

// The query is ignored and `..` is resolved before the path is compared.
test.each([
  ['/v1/sidebar-layout/actions', true],
  ['/v1/agents/conversation-reads?of=all', true],
  ['/v1/agents/a1/../conversation-reads', true],
  ['/v1/agents/a1/conversation', false],
])('the body of %s keeps its words: %s', (path, keeps) => {
  const body = { agentId: 'a1' };
  const converted = toWireAgentKeysObjectForPath(path, body);
  expect(converted).toEqual(keeps ? body : { botId: 'a1' });
  expect(toCurrentAgentKeysObjectForPath(path, converted)).toEqual(body);
});
