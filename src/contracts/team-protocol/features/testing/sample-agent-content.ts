/*
 * Holds sample requests and answers for the routes around an agent's content: access, session
 * settings, memories, publishing, setup, requirements, import and transfer. Small constants come
 * first and are spread into larger ones, and the list at the end pairs each route with its two
 * bodies. Several examples refer to the same objects, so a test that changed one in place would
 * alter others too.
 */
import { AGENT_ACCESS_ROUTES } from '../agents/agent-access-v1';
import {
  AGENT_MEMORIES_PAGE_ROUTE,
  AGENT_MEMORY_INCLUSION_ROUTE,
  AGENT_MEMORY_SELECTION_PAGE_ROUTE,
} from '../agents/agent-memories-v1';
import { AGENT_SESSION_SETTINGS_ROUTES } from '../agents/agent-session-settings-v1';
import { INSTANCE_TRANSFER_CHATS_ROUTES } from '../hosts/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_ROUTES } from '../hosts/instance-transfer-v1';
import { AGENT_IMPORT_ROUTES } from '../marketplace/agent-import-v1';
import { AGENT_PUBLISH_ROUTES } from '../marketplace/agent-publish-v1';
import { AGENT_SETUP_ROUTES } from '../marketplace/agent-setup-v1';
import { REQUIREMENTS_ROUTES } from '../marketplace/requirements-v1';
import type { RouteExample } from './sample-route';

const at = '2026-03-01T08:00:00.000Z';
/**
 * Spread into most requests that concern one agent and into many answers, so the id agrees on both
 * sides.
 */
const agent = { agentId: 'mira' };

const levels = { mira: 'manage', nora: 'view' };
/**
 * Sent as it is to set the access. The answer repeats it and adds `mine`.
 */
const access = {
  revision: 4,
  everyone: levels,
  roles: [{ id: 'role-1', name: 'Design', agents: levels, memberIds: ['member-1'] }],
};

const setting = { settingId: 'mode', value: 'careful' };
/**
 * Answers reading, setting and resetting alike. The two options cover both types, and each has
 * members that the other lacks: a description for the boolean, choices and a category for the
 * select. `mode` is `careful` in the override, in the current value and in the request that sets
 * it.
 */
const sessionSettings = {
  ...agent,
  providerIdentity: 'codex',
  pending: true,
  overrides: { mode: 'careful' },
  options: [
    {
      id: 'web',
      name: 'Web search',
      type: 'boolean',
      currentValue: true,
      description: 'Reads pages.',
    },
    {
      id: 'mode',
      name: 'Mode',
      type: 'select',
      currentValue: 'careful',
      options: [{ value: 'careful', name: 'Careful', group: 'Usual' }],
      category: 'Thinking',
    },
  ],
};

/**
 * Serves both paged routes. `after` is null here, while the memories answer has the id of its last
 * memory as `nextCursor`, and the selections answer ends with null.
 */
const page = { ...agent, after: null };
/**
 * The text has 26 characters, all of one byte: 23 in its four words with the full stop, and 3
 * spaces. `usedBytes` in the selection example is the same 26, so a change of the text should
 * change that number too.
 */
const memory = {
  id: 'memory-1',
  ...agent,
  text: 'Kim prefers short reports.',
  origin: 'manual',
  sourceTurnId: null,
  createdAt: at,
  updatedAt: at,
};
/**
 * Its revision 2 is what the inclusion request names as `expectedRevision`, so the two have to be
 * changed together.
 */
const selection = {
  memoryId: 'memory-1',
  inclusion: 'essential',
  userControlled: true,
  revision: 2,
};

/**
 * The id is 22 characters long (three times 6, then 4) and mixes both letter cases, digits,
 * underscore and hyphen. The share address ends with the same id. This object is the answer to
 * publishing and is also nested in the preview.
 */
const publication = {
  templateId: 'aZ09_-aZ09_-aZ09_-aZ09',
  shareUrl: 'http://localhost:3000/agents/aZ09_-aZ09_-aZ09_-aZ09',
  publishedAt: at,
};
const template = {
  ...agent,
  name: 'Mira',
  title: 'Editor',
  description: 'Writes the newsletter.',
  avatarSeed: 'mira',
  avatarHue: 215,
  avatarImage: null,
  skills: [{ kind: 'embedded', slug: 'tone', name: 'Tone', markdown: '# Tone' }],
  routines: [
    {
      name: 'Newsletter',
      instruction: 'Write the newsletter.',
      active: true,
      schedule: { kind: 'weekly', weekday: 1, time: '08:00' },
    },
  ],
  updatedAt: at,
  publication,
  skillsError: null,
};

/**
 * The submit example answers `tone` with a list and `name` with a plain text, so both forms of a
 * value are covered.
 */
const setup = {
  ...agent,
  agentName: 'Mira',
  intro: 'A few questions first.',
  questions: [
    {
      kind: 'choice',
      id: 'tone',
      title: 'Which tone?',
      options: ['Warm', 'Plain'],
      memory: 'The tone is {answer}.',
      multiple: false,
    },
  ],
};

/**
 * Stands alone as the answer for a skill and for an agent, and is nested as `status` in the
 * progress of an installation. It mixes an installed package, an empty list, a missing program and
 * an optional key that is not saved.
 */
const requirements = {
  python: [{ package: 'pandas', version: '2.2.0', installed: true }],
  node: [],
  programs: [{ program: 'ffmpeg', installed: false, command: 'apt install ffmpeg', manual: false }],
  keys: [{ name: 'SEARCH_KEY', label: 'Search', saved: false, optional: true }],
  ready: false,
  error: null,
};

/**
 * Spread into the archived agent and into the agents of the transfer summary, which therefore
 * report the same counts.
 */
const contents = {
  skillCount: 2,
  routineCount: 0,
  memoryCount: 14,
  fileCount: 3,
  fileBytes: 52_100,
};
/**
 * Listed by both stage routes. Its key `ada` is what the apply requests name in `keys`.
 */
const archived = {
  key: 'ada',
  name: 'Ada',
  title: 'Bookkeeper',
  description: 'Keeps the books.',
  ...contents,
  nameExists: true,
};
/**
 * The token ties the steps together: staging returns it, and applying or discarding sends it back.
 */
const staged = { token: 'staged-1' };
const timezone = { timezone: 'Europe/Zurich' };
/**
 * Used for skipped agents and, in the import, for skipped channels as well, since both have the
 * same shape.
 */
const skipped = [{ key: 'kim', name: 'Kim', reason: 'The agent is damaged.' }];
/**
 * The whole object answers the transfer. The import takes just its `agents`, and the transfer with
 * chats adds `chats` to it.
 */
const transferred = {
  agents: [{ agentId: 'ada', name: 'Ada' }],
  skipped,
  signIn: ['codex'],
  warnings: ['One file was too large.'],
};
/**
 * The transfer with chats sends the same request with `includeChats` added, so a member added here
 * appears in both examples.
 */
const transfer = { ...staged, keys: ['ada'], includeSettings: true, ...timezone };

/**
 * Each entry has the route, the request and the answer, in this order. `{}` is used where a body
 * has no members. The bodies are plain values that no codec has seen here, so a new required
 * member has to be added by hand.
 */
export const AGENT_CONTENT_EXAMPLES: readonly RouteExample[] = [
  [AGENT_ACCESS_ROUTES.read, {}, { revision: 4, mine: levels }],
  [AGENT_ACCESS_ROUTES.set, access, { ...access, mine: levels }],
  [AGENT_SESSION_SETTINGS_ROUTES.read, agent, sessionSettings],
  [AGENT_SESSION_SETTINGS_ROUTES.set, { ...agent, ...setting }, sessionSettings],
  [AGENT_SESSION_SETTINGS_ROUTES.reset, { ...agent, settingId: 'mode' }, sessionSettings],

  [AGENT_MEMORIES_PAGE_ROUTE, page, { memories: [memory], nextCursor: 'memory-1' }],
  [
    AGENT_MEMORY_SELECTION_PAGE_ROUTE,
    page,
    { ...agent, selections: [selection], usedBytes: 26, budgetBytes: 8192, nextCursor: null },
  ],
  [
    AGENT_MEMORY_INCLUSION_ROUTE,
    {
      ...agent,
      changes: [{ memoryId: 'memory-1', inclusion: 'automatic', expectedRevision: 2 }],
    },
    {},
  ],

  [AGENT_PUBLISH_ROUTES.preview, agent, template],
  [AGENT_PUBLISH_ROUTES.publish, { ...agent, card: null }, publication],
  [AGENT_PUBLISH_ROUTES.unpublish, agent, {}],
  [AGENT_SETUP_ROUTES.state, agent, setup],
  [
    AGENT_SETUP_ROUTES.submit,
    {
      ...agent,
      answers: [
        { id: 'tone', value: ['Warm'] },
        { id: 'name', value: 'Kim' },
      ],
    },
    {},
  ],
  [AGENT_SETUP_ROUTES.skip, agent, {}],
  [REQUIREMENTS_ROUTES.skill, { ...agent, skillId: 'skill-1' }, requirements],
  [REQUIREMENTS_ROUTES.agent, agent, requirements],
  [
    REQUIREMENTS_ROUTES.install,
    {
      ...agent,
      progressId: 'install-1',
      keys: [{ name: 'SEARCH_KEY', value: 's-1' }],
      skillId: 'skill-1',
    },
    {},
  ],
  [
    REQUIREMENTS_ROUTES.progress,
    { progressId: 'install-1' },
    {
      state: 'running',
      done: 1,
      total: 3,
      item: { kind: 'program', name: 'ffmpeg' },
      error: null,
      status: requirements,
    },
  ],

  [
    AGENT_IMPORT_ROUTES.stage,
    {},
    {
      ...staged,
      sourceApp: 'Another app',
      exportedAt: null,
      agents: [archived],
      channels: [
        {
          key: 'books',
          name: 'Books',
          title: '',
          memberKeys: ['ada'],
          leadKey: 'ada',
          memoryCount: 1,
          routineCount: 0,
        },
      ],
      warnings: [],
    },
  ],
  [
    AGENT_IMPORT_ROUTES.apply,
    { ...staged, keys: ['ada'], channelKeys: ['books'], ...timezone },
    {
      agents: transferred.agents,
      skipped,
      channels: [{ id: 'channel-1', name: 'Books' }],
      skippedChannels: skipped,
      warnings: [],
    },
  ],
  [AGENT_IMPORT_ROUTES.discard, staged, {}],

  [
    INSTANCE_TRANSFER_ROUTES.summary,
    {},
    {
      agents: [
        {
          id: 'ada',
          name: 'Ada',
          title: 'Bookkeeper',
          avatarSeed: 'ada',
          avatarHue: null,
          ...contents,
        },
      ],
    },
  ],
  [
    INSTANCE_TRANSFER_ROUTES.export,
    { agentIds: ['ada'], includeFiles: true, includeSettings: false },
    {},
  ],
  [
    INSTANCE_TRANSFER_ROUTES.stage,
    {},
    {
      ...staged,
      appVersion: '2.4.0',
      exportedAt: at,
      agents: [archived],
      hasSettings: true,
      warnings: [],
    },
  ],
  [INSTANCE_TRANSFER_ROUTES.apply, transfer, transferred],
  [INSTANCE_TRANSFER_ROUTES.discard, staged, {}],
  [
    INSTANCE_TRANSFER_CHATS_ROUTES.apply,
    { ...transfer, includeChats: true },
    {
      ...transferred,
      chats: {
        threads: 3,
        messages: 120,
        attachments: 8,
        failed: [{ agentKey: 'ada', title: 'Invoices', reason: 'The chat is damaged.' }],
      },
    },
  ],
];
