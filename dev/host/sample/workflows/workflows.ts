/*
 * The workflows of the studio host, each with its graph and its past runs. The graphs are built
 * with `flow` first and then listed under `WORKFLOWS`, followed by the ones from `shapes.ts`. Ids
 * tie things together: steps name agents and channels, and runs name the step at which they
 * failed.
 */
import type { HostName } from '../host-content';
import { day, timeText } from '../script';
import { flow, step } from './flow';
import { SHAPES } from './shapes';
import type { WorkflowContent } from './workflow-content';

const at = (daysAgo: number, time: string) => timeText(day(daysAgo, time));

/**
 * The schedule is passed in the fourth argument because it sits beside a node's `fields`, not
 * inside them.
 */
const NEWSLETTER = flow(
  step(
    'monday',
    'trigger',
    { trigger: 'schedule', timezone: 'Europe/Berlin' },
    { schedule: { kind: 'weekly', weekday: 1, time: '09:00' } },
  ),
  step('collect', 'agent', {
    agentId: 'mira',
    task: 'Collect what passengers should know this week. Ferries first, then the rest.',
  }),
  step('write', 'agent', { agentId: 'sana', task: 'Make three short paragraphs of it.' }),
  step('check', 'approval', { question: 'Send this to 3,180 readers?' }),
  step('send', 'output', { target: 'notify' }),
);

/**
 * `apologise` and `tell` form a chain on `yes`. `thank` stands after them in the list but is on
 * `no`, so its edge comes from `angry`. No step follows without a branch, so the two ways never
 * join.
 */
const COMPLAINTS = flow(
  step('mail', 'trigger', { trigger: 'webhook' }),
  step('read', 'llm', { model: 'claude-sonnet-4-5', prompt: 'Sum up the mail in one sentence.' }),
  step('angry', 'condition', { rule: 'The passenger is angry or wants money back.' }),
  step(
    'apologise',
    'agent',
    { agentId: 'sana', task: 'Apologise, and offer the money back.' },
    { branch: 'yes' },
  ),
  step('tell', 'output', { target: 'channel', channelId: 'support' }, { branch: 'yes' }),
  step('thank', 'agent', { agentId: 'sana', task: 'Thank them kindly.' }, { branch: 'no' }),
);

/**
 * Mixes scripts that run left to right and right to left in one text.
 */
const WORDS = flow(
  step('start', 'trigger', { trigger: 'manual' }),
  step('text', 'prompt', { text: 'Fähre · フェリー · عبّارة · מעבורת · паром' }),
  step('translate', 'agent', {
    agentId: 'chinatsu',
    task: '同じ言葉を五つの言語で確かめてください。',
  }),
  step('save', 'output', { target: 'file' }),
);

/**
 * The deliveries in `github.ts` refer to the step `merged`, and the sample run fails at `notes`;
 * rename these ids in both places.
 */
const RELEASE = flow(
  step('merged', 'trigger', {
    trigger: 'github',
    repository: 'harbour/app',
    event: 'pr.merged',
  }),
  step('notes', 'agent', { agentId: 'bruno', task: 'Add the change to the release notes.' }),
  step('answer', 'output', { target: 'github', action: 'comment' }),
);

/**
 * The 45 runs of `complaints` are computed, the oldest first: index 0 is 47 days ago at 10:12,
 * index 44 is 3 days ago at 14:12. Indexes 7, 16, 25, 34 and 43 fail at `read`; for the others the
 * spread of `false` adds nothing.
 */
export const WORKFLOWS: Partial<Record<HostName, WorkflowContent[]>> = {
  studio: [
    {
      id: 'newsletter',
      title: 'Newsletter on Mondays',
      updatedAt: at(8, '16:20'),
      graph: NEWSLETTER,
      runs: [
        { at: at(14, '09:00'), source: 'schedule', failsAt: 'write' },
        { at: at(1, '09:00'), source: 'schedule' },
      ],
    },
    {
      id: 'complaints',
      title: 'Angry mails first',
      updatedAt: at(20, '11:05'),
      graph: COMPLAINTS,
      runs: Array.from({ length: 45 }, (_, index) => ({
        at: at(47 - index, `1${index % 10}:12`),
        source: 'webhook' as const,
        ...(index % 9 === 7 && { failsAt: 'read' }),
      })),
    },
    {
      id: 'words',
      title: '言葉 · كلمات · Words',
      updatedAt: at(31, '10:00'),
      graph: WORDS,
      runs: [],
    },
    {
      id: 'release-notes',
      title: 'Release notes from merged changes',
      updatedAt: at(2, '18:41'),
      graph: RELEASE,
      runs: [{ at: at(1, '17:30'), source: 'github', failsAt: 'notes' }],
    },
    ...SHAPES,
  ],
};
