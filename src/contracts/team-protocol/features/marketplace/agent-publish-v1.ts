/*
 * Checks what is exchanged when an agent is previewed, published or withdrawn as a template. Small
 * codecs for skills, schedules and the publication are built first and then combined into the
 * preview; the same publication codec also checks the answer to a publish. The satisfies clauses
 * tie skills, schedules and preview to the shared types at compile time.
 */
import { AVATAR_MIME_TYPES } from '../../../agents/avatar-images';
import type { ReleasedRoutineSchedule } from '../../../automation/routine-schedule';
import type { AgentTemplateSkill } from '../../../marketplace/agent-template';
import type { HostAgentTemplatePreview } from '../../../marketplace/agent-template-publication';
import { byKind } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
  type VariantsOf,
} from '../route-codecs';

export const AGENT_PUBLISH_CAPABILITY = 'agent-publish-v1';

export const AGENT_PUBLISH_ROUTES = {
  preview: '/v1/admin/agents/template-preview',
  publish: '/v1/admin/agents/template-publish',
  unpublish: '/v1/admin/agents/template-unpublish',
} as const;

/** The largest card image that the phone sends; a template with a larger one goes without. */
export const AGENT_PUBLISH_IMAGE_BYTES = 512 * 1024;

/** In base64. */
const image = string(4 * Math.ceil(AGENT_PUBLISH_IMAGE_BYTES / 3));
/**
 * Also limits titles, marketplace slugs and the ids of skills and versions, so a change here moves
 * all of them.
 */
const name = string(256);
const longText = string(100_000);
const moment = string(64);

/**
 * The kind decides which fields apply. A marketplace skill is named by its ids and version, while
 * an embedded one brings its whole markdown along.
 */
const skill = byKind({
  marketplace: { skillId: name, versionId: name, slug: name, name, version: count },
  embedded: { slug: string(64), name, markdown: string(65_536) },
} satisfies VariantsOf<AgentTemplateSkill>);

/**
 * Five characters hold 08:00 but not 08:00:00. It serves as the complete fields of some kinds and
 * is spread into others.
 */
const time = { time: string(5) };

// Checked loosely: the template's own decoder knows the ranges.
const schedule = byKind({
  hourly: { minute: count },
  daily: time,
  weekdays: time,
  weekly: { weekday: count, ...time },
  monthly: { day: count, ...time },
  interval: { amount: count, unit: oneOf('minutes', 'hours', 'days'), anchorAt: moment },
  advanced: {
    months: list(count, 12),
    days: byKind({
      'every-day': {},
      'days-of-week': { days: list(count, 7) },
      'days-of-month': { days: list(count, 31) },
    }),
    time: byKind({ 'at-time': time, every: { amount: count, unit: oneOf('minutes', 'hours') } }),
  },
  custom: { expression: string(255) },
} satisfies VariantsOf<ReleasedRoutineSchedule>);

const publication = fields({
  templateId: identifier,
  shareUrl: string(2048),
  publishedAt: moment,
});

/**
 * The picture travels inside the preview as base64 with its type, under the same limit as the
 * card. avatarUrl is excepted from the type check and has no codec here.
 */
const preview = fields({
  agentId: identifier,
  name,
  title: name,
  description: longText,
  avatarSeed: string(128),
  avatarHue: nullable(count),
  avatarImage: nullable(fields({ mimeType: oneOf(...AVATAR_MIME_TYPES), data: image })),
  skills: list(skill, 64),
  routines: list(fields({ name, instruction: longText, active: boolean, schedule }), 128),
  updatedAt: nullable(moment),
  publication: nullable(publication),
  skillsError: nullable(string(4096)),
} satisfies CodecsOf<HostAgentTemplatePreview, 'avatarUrl'>);

/**
 * Enough for a preview or an unpublish, which need no more than the agent's id.
 */
const agent = fields({ agentId: identifier });

/**
 * A publish has to mention the card even when there is none, and then sends null.
 */
export const AGENT_PUBLISH_CODECS: RouteCodecs = new Map([
  [AGENT_PUBLISH_ROUTES.preview, adminRoute(agent, preview)],
  [
    AGENT_PUBLISH_ROUTES.publish,
    adminRoute(fields({ agentId: identifier, card: nullable(image) }), publication),
  ],
  [AGENT_PUBLISH_ROUTES.unpublish, adminRoute(agent, empty)],
]);
