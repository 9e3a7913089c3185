/*
 * Tries the dock's guards on values at their limits and just past them, starting from one full
 * presentation and small changes to it.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type BrowserDockPresentation,
  isBrowserDockAction,
  isBrowserDockFrame,
  isBrowserDockIsland,
  isBrowserDockPresentation,
} from './browser-dock';

const agent = {
  id: 'mira',
  name: 'Mira',
  title: '',
  description: '',
  avatarSeed: '',
  avatarHue: 215,
  avatarUrl: null,
} as const;
const skill = {
  skillId: 'skill-1',
  slug: 'notes',
  name: 'Notes',
  state: 'modified',
  origin: 'local',
} as const;
const presentation: BrowserDockPresentation = {
  agent,
  agents: [agent],
  skills: [skill],
  mcpServers: [
    {
      id: 'mcp-1',
      name: 'files',
      enabled: true,
      transport: 'stdio',
      command: 'npx',
      args: ['files'],
      url: '',
    },
  ],
  draft: { text: '', revision: 0 },
  focusRequest: 0,
  sendShortcut: 'meta-enter',
  working: true,
  deliveries: [],
  hold: null,
  editingDeliveryId: null,
  canSteer: true,
  steerSupported: true,
  canRunAsTask: false,
  island: { kind: 'activity', control: 'agent', label: 'Reading the page' },
  handoffPending: false,
  canHandoff: true,
};

test('a full presentation passes, and only three members may be null', () => {
  // The strict comparison fixes both lists: making a member optional or nullable in the guard
  // fails here until the list is changed too.
  expect(fieldPresence(isBrowserDockPresentation, presentation)).toStrictEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['hold', 'editingDeliveryId', 'island'],
  });
  // One refused skill is enough to refuse the whole presentation.
  const plugin = { ...presentation, skills: [{ ...skill, origin: 'plugin' }] };
  expect(isBrowserDockPresentation(plugin)).toBe(false);
});

// A label is needed only while the agent has control, and 601 characters are one too many.
// 'toString' is a name that plain objects inherit, so this case fails if a kind is looked up
// without regard to inherited members.
test.each([
  [{ kind: 'activity', control: 'user' }, true],
  [{ kind: 'activity', control: 'agent' }, false],
  [{ kind: 'activity', control: 'agent', label: 'x'.repeat(601) }, false],
  [{ kind: 'prompt', requestId: 1, questions: [], attempt: 0 }, false],
  [{ kind: 'reply', id: 'r', body: '', question: true }, true],
  [{ kind: 'toString' }, false],
])('island %o', (island, accepted) => {
  expect(isBrowserDockIsland(island)).toBe(accepted);
});

/**
 * Five of these make 100,000 characters, which is still accepted. The single 'x' under a second
 * question makes 100,001 and tips the sum over, although each answer is within its own limit.
 */
const answer = 'x'.repeat(20_000);
test.each([
  [{ type: 'stop' }, true],
  [{ type: 1 }, false],
  [{ type: 'open-link', url: '' }, false],
  [{ type: 'run-as-task', deliveryId: 'd' }, true],
  [{ type: 'reorder', deliveryIds: Array(201).fill('d') }, false],
  [{ type: 'answer-prompt', requestId: 1, answers: { a: Array(5).fill(answer) } }, true],
  [{ type: 'answer-prompt', requestId: 1, answers: { a: Array(5).fill(answer), b: ['x'] } }, false],
])('action $type', (action, accepted) => {
  expect(isBrowserDockAction(action)).toBe(accepted);
});

/**
 * The left offset and the blur lie exactly on their limits, and the radius of 4.5 shows that
 * fractions pass. Going to 17 areas or to a blur of 64.5 is refused.
 */
const glass = { left: -16_384, bottom: 0, width: 10, height: 10, radius: 4.5, blur: 64 };
test.each([
  ['at its limits', { glass: Array(16).fill(glass) }, true],
  ['with too much glass', { glass: Array(17).fill(glass) }, false],
  ['with too much blur', { glass: [{ ...glass, blur: 64.5 }] }, false],
])('a frame %s', (_, change, accepted) => {
  expect(isBrowserDockFrame({ seq: 0, height: 16_384, ...change })).toBe(accepted);
});
