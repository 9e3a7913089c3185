/*
 * Checks which actions a chat from the list offers, in what order, and which of them are switched
 * off. The table starts from one common state, lets each case override a few facts, and compares
 * the keys joined into one string, so a missing action and a disabled one read differently. The
 * last test follows agents through the sections of a small layout.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { type ChatActionState, chatActions, sectionActions } from './chat-actions';
import type { HomeChat } from './home-types';

const { t } = textFor('en');
/**
 * An empty record is enough, as the actions of an agent depend on its kind and on the state passed
 * beside it.
 */
const agent = { kind: 'agent', id: 'mira', agent: {} } as HomeChat;
const channel = (archived = false) =>
  ({ kind: 'channel', id: 'launch', channel: { archived } }) as HomeChat;

const usual: ChatActionState = {
  isUnread: false,
  isPinned: false,
  canTogglePin: true,
  hasSections: true,
  serverHides: false,
  isOnline: true,
  isBusy: false,
  role: 'owner',
  isBuiltIn: false,
  isViewOnly: false,
};

/** What is off stands in brackets. */
const offered = (chat: HomeChat, state: Partial<ChatActionState>) =>
  chatActions(chat, { ...usual, ...state }, t)
    .map(({ key, disabled }) => (disabled ? `(${key})` : key))
    .join(' ');

// Being busy blocks section, duplicate and delete, while read needs just the connection and so
// stays on. An offline agent keeps its delete in brackets, but an offline channel loses it
// altogether, because there the connection decides whether it is offered.
test.each<[string, HomeChat, Partial<ChatActionState>, string]>([
  ['an agent', agent, {}, 'read pin section hide info copy duplicate delete'],
  [
    'an agent without sections',
    agent,
    { hasSections: false },
    'read pin hide info copy duplicate delete',
  ],
  [
    'an agent of the server itself',
    agent,
    { isBuiltIn: true },
    'read pin section info copy duplicate',
  ],
  [
    'an agent that the user may only see',
    agent,
    { isViewOnly: true },
    'read pin section hide info copy',
  ],
  [
    'an agent whose server is away',
    agent,
    { isOnline: false },
    '(read) pin (section) hide info copy (duplicate) (delete)',
  ],
  [
    'an agent while another is being changed',
    agent,
    { isBusy: true },
    'read pin (section) hide info copy (duplicate) (delete)',
  ],
  [
    'one more when enough are pinned',
    channel(),
    { canTogglePin: false },
    '(pin) hide info copy delete',
  ],
  ['a channel for a member', channel(), { role: 'member' }, 'pin hide info copy'],
  ['a channel whose server is away', channel(), { isOnline: false }, 'pin hide info copy'],
  ['a deleted channel', channel(true), {}, 'pin hide info copy'],
])('%s can be changed as far as that works', (_, chat, state, expected) => {
  expect(offered(chat, state)).toBe(expected);
});

test('an agent moves to any section that has a name, but the one that it is in', () => {
  // "people" stands in the order without a name and is therefore skipped; "unassigned" gets its
  // name from the texts.
  const layout = {
    revision: 1,
    sections: [{ id: 'work', name: 'Work' }],
    order: ['people', 'work', 'unassigned'],
    agentAssignments: { mira: 'work', ben: 'gone' },
    agentOrder: [],
  };
  const sections = (agentId: string) =>
    sectionActions(layout, agentId, t).map(({ label, disabled }) => [label, disabled]);
  expect(sections('mira')).toEqual([
    ['Work', true],
    ['No section', false],
  ]);
  expect(sections('new')).toEqual([
    ['Work', false],
    ['No section', true],
  ]);
  // The section "gone" is not in the order, so no entry counts as the current one and both can be
  // picked.
  expect(sections('ben').every(([, disabled]) => !disabled)).toBe(true);
});
