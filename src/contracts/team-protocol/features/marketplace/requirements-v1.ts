/*
 * Describes the wire shapes for reading what a skill or an agent needs, installing it and
 * following the installation. The small codecs build up to `status` and `progress`, and the map at
 * the end pairs each path with a request codec and an answer codec. An install is answered with
 * nothing, so the caller polls the progress route with the `progressId` that it sent.
 */
import {
  type KeyState,
  type ProgramState,
  type RequirementsInstallJob,
  SKILL_PROGRESS_ID_MAX_LENGTH,
  type SkillRequirementStatus,
} from '../../../marketplace/skill-requirement-status';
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
} from '../route-codecs';

export const REQUIREMENTS_CAPABILITY = 'requirements-v1';

export const REQUIREMENTS_ROUTES = {
  skill: '/v1/admin/requirements/skill',
  agent: '/v1/admin/requirements/agent',
  install: '/v1/admin/requirements/install',
  progress: '/v1/admin/requirements/progress',
} as const;

const skillId = string(256);
/**
 * Shared by the status and the install request, so a key name that a status can report also fits
 * when its value is sent back.
 */
const keyName = string(128);
const url = string(2048);
const error = nullable(string(4096));
/** The phone chooses it, and follows the installation by it. */
const progressId = string(SKILL_PROGRESS_ID_MAX_LENGTH);

const packages = list(
  fields({ package: string(256), version: string(128), installed: boolean }),
  200,
);

/**
 * The second record holds the members that may be absent. `satisfies` leaves them out of the
 * first, and stops the build when `ProgramState` gains a member that has no codec here.
 */
const program = fields(
  {
    program: string(64),
    installed: boolean,
    command: nullable(string(2048)),
    manual: boolean,
  } satisfies CodecsOf<ProgramState, 'version' | 'problem'>,
  { version: string(256), problem: string(2048) },
);

const key = fields(
  { name: keyName, label: string(256), saved: boolean, optional: boolean } satisfies CodecsOf<
    KeyState,
    'docsUrl'
  >,
  { docsUrl: url },
);

const status = fields({
  python: packages,
  node: packages,
  programs: list(program, 64),
  keys: list(key, 32),
  ready: boolean,
  error,
} satisfies CodecsOf<SkillRequirementStatus>);

/**
 * `status` is optional, unlike `item` and `error`, which are there but may be null.
 */
const progress = fields(
  {
    state: oneOf('running', 'done', 'unknown'),
    done: count,
    total: count,
    item: nullable(fields({ kind: oneOf('python', 'node', 'program', 'keys'), name: string(256) })),
    error,
  } satisfies CodecsOf<RequirementsInstallJob, 'status'>,
  { status },
);

/**
 * Key values of up to 8192 characters travel in the install request only; a status just tells
 * whether a key is saved. `skillId` is required for one skill's status but optional for an
 * install.
 */
export const REQUIREMENTS_CODECS: RouteCodecs = new Map([
  [REQUIREMENTS_ROUTES.skill, adminRoute(fields({ agentId: identifier, skillId }), status)],
  [REQUIREMENTS_ROUTES.agent, adminRoute(fields({ agentId: identifier }), status)],
  [
    REQUIREMENTS_ROUTES.install,
    adminRoute(
      fields(
        {
          agentId: identifier,
          progressId,
          keys: list(fields({ name: keyName, value: string(8192) }), 32),
        },
        { skillId },
      ),
      empty,
    ),
  ],
  [REQUIREMENTS_ROUTES.progress, adminRoute(fields({ progressId }), progress)],
]);
