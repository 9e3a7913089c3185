/*
 * Turns workflow nodes, runs and steps into what the user reads: titles, descriptions, status
 * labels and problems. Tables map each known kind or status to a translation key, and the
 * functions pick a key and fill in names, models or times. Node fields are read as untyped values,
 * so what is missing or unknown falls back to a default instead of failing. Apart from the
 * translations and agents handed in, nothing is shared or kept between calls.
 */
import {
  WORKFLOW_OUTPUT_TARGETS,
  WORKFLOW_TRIGGER_TYPES,
  type WorkflowNode,
  type WorkflowNodeKind,
  type WorkflowTriggerType,
} from '#/contracts/automation/workflow-graph';
import type {
  WorkflowRunStatus,
  WorkflowStep,
  WorkflowStepStatus,
} from '#/contracts/automation/workflow-runs';
import {
  ROUTINE_WORKDAYS,
  type RoutineDraftKind,
  routineScheduleToDraft,
  sameRoutineDays,
} from '#/features/routines/model/routine-schedule-draft';
import { withCapital } from '#/i18n/capitals';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import type { Translate } from '#/source-texts/translate';

type MobileTranslate = Translate<MobileKey>;
type Texts = Pick<TextBundle, 't' | 'format' | 'locale'>;

/** The agents of the workflow's server; null until the server has told them. */
export type ServerAgents = readonly { readonly id: string; readonly name: string }[] | null;

/**
 * As a `Record` over the whole union, the table stops compiling when a status is added without a
 * label. The same holds for the other full tables here.
 */
export const RUN_STATUS_LABEL: Record<WorkflowRunStatus, MobileKey> = {
  running: 'mobile.workflow.status.running',
  approval: 'mobile.workflow.status.approval',
  stopping: 'mobile.workflow.status.stopping',
  done: 'mobile.workflow.status.done',
  failed: 'mobile.workflow.status.failed',
  stopped: 'mobile.workflow.status.stopped',
};

export const STEP_STATUS_LABEL: Record<WorkflowStepStatus, MobileKey> = {
  running: 'mobile.workflow.status.running',
  approval: 'mobile.workflow.status.approval',
  done: 'mobile.workflow.status.done',
  failed: 'mobile.workflow.status.failed',
  stopped: 'mobile.workflow.status.stopped',
  skipped: 'mobile.workflow.status.skipped',
};

/**
 * Texts, notes and shapes share one label.
 */
const NODE_KIND_LABEL: Record<WorkflowNodeKind, MobileKey> = {
  trigger: 'mobile.workflow.kind.trigger',
  agent: 'mobile.workflow.kind.agent',
  llm: 'mobile.workflow.kind.llm',
  condition: 'mobile.workflow.kind.condition',
  approval: 'mobile.workflow.kind.approval',
  output: 'mobile.workflow.kind.output',
  prompt: 'mobile.workflow.kind.prompt',
  image: 'mobile.workflow.kind.image',
  asset: 'mobile.workflow.kind.asset',
  text: 'mobile.workflow.kind.note',
  note: 'mobile.workflow.kind.note',
  shape: 'mobile.workflow.kind.note',
};

export const TRIGGER_TYPE_LABEL: Record<WorkflowTriggerType, MobileKey> = {
  manual: 'mobile.workflow.trigger.manual',
  schedule: 'mobile.workflow.trigger.schedule',
  webhook: 'mobile.workflow.trigger.webhook',
  message: 'mobile.workflow.trigger.message',
  github: 'mobile.workflow.trigger.github',
};

export const TRIGGER_TYPE_HINT: Record<WorkflowTriggerType, MobileKey> = {
  manual: 'mobile.workflow.trigger.manualHint',
  schedule: 'mobile.workflow.trigger.scheduleHint',
  webhook: 'mobile.workflow.trigger.webhookHint',
  message: 'mobile.workflow.trigger.messageHint',
  github: 'mobile.workflow.trigger.githubHint',
};

/**
 * Keyed by the kinds of the routine draft, not by those of the stored schedule: a schedule has to
 * go through `routineScheduleToDraft` before it is looked up here.
 */
export const SCHEDULE_REPEAT_LABEL: Record<RoutineDraftKind, MobileKey> = {
  once: 'mobile.agent.record.repeat.once',
  hourly: 'mobile.agent.record.repeat.hourly',
  daily: 'mobile.agent.record.repeat.daily',
  weekly: 'mobile.agent.record.repeat.weekly',
  monthly: 'mobile.agent.record.repeat.monthly',
  yearly: 'mobile.agent.record.repeat.yearly',
  custom: 'mobile.agent.trigger.custom',
};

/** The field that says what a step does, and what it does when nobody has filled it in. */
const STEP_TEXT: Partial<Record<WorkflowNodeKind, { field: string; empty: MobileKey }>> = {
  agent: { field: 'task', empty: 'mobile.workflow.step.taskDefault' },
  llm: { field: 'prompt', empty: 'mobile.workflow.step.promptDefault' },
  condition: { field: 'rule', empty: 'mobile.workflow.step.ruleDefault' },
  approval: { field: 'question', empty: 'mobile.workflow.step.questionDefault' },
  prompt: { field: 'text', empty: 'mobile.workflow.step.textEmpty' },
};

/** What is no text counts as an empty one. */
export function textField({ fields }: WorkflowNode, name: string): string {
  // A field can hold any kind of value, so a trigger of 7 gives an empty text, just as a missing
  // field does.
  const value = fields[name];
  return typeof value === 'string' ? value : '';
}

/** False for a workflow that has never run. */
export function isActiveRun(status?: WorkflowRunStatus | null): boolean {
  // A run that is stopping is still active until it has stopped.
  return status === 'running' || status === 'approval' || status === 'stopping';
}

export function triggerType(node: WorkflowNode): WorkflowTriggerType {
  const type = textField(node, 'trigger');
  // Searching the known types gives a typed value without a cast. A missing or unknown type counts
  // as manual, so the tables keyed by type always have an entry for the result.
  return WORKFLOW_TRIGGER_TYPES.find((known) => known === type) ?? 'manual';
}

export function kindLabel(kind: WorkflowNodeKind, t: MobileTranslate): string {
  return t(NODE_KIND_LABEL[kind]);
}

/** The title of a step. */
export function stepLabel(node: WorkflowNode, agents: ServerAgents, t: MobileTranslate): string {
  if (node.kind === 'trigger') return t(TRIGGER_TYPE_LABEL[triggerType(node)]);
  if (node.kind === 'agent') {
    // Finds nothing while the agents are null, when none is chosen or when the agent is gone; the
    // title is then the plain label of the kind.
    const agent = agents?.find(({ id }) => id === textField(node, 'agentId'));
    if (agent) return t('mobile.workflow.kind.agentNamed', { name: agent.name });
  }
  // False for other kinds and empty for a model step that names none. Both lead to the plain label
  // of the kind.
  const model = node.kind === 'llm' && textField(node, 'model');
  return model ? t('mobile.workflow.kind.llmNamed', { model }) : kindLabel(node.kind, t);
}

/** What a step does, in the words of who made it where there are any. */
export function stepText(node: WorkflowNode, text: Texts): string {
  const { t } = text;
  if (node.kind === 'trigger') return triggerText(node, text);
  if (node.kind === 'output') return outputText(node, t);
  // Triggers and outputs are dealt with above, so what has no entry here is an image, asset, text,
  // note or shape.
  const own = STEP_TEXT[node.kind];
  if (!own) return t('mobile.workflow.step.computerOnly');
  // Needs `||` and not `??`, since an absent field arrives as an empty text.
  return textField(node, own.field) || t(own.empty);
}

function triggerText(node: WorkflowNode, text: Texts): string {
  const { t } = text;
  const type = triggerType(node);
  // A schedule trigger that has no schedule yet gets the general hint, as do the other types.
  if (type !== 'schedule' || !node.schedule) return t(TRIGGER_TYPE_HINT[type]);
  const draft = routineScheduleToDraft(node.schedule);
  const repeat =
    draft.kind === 'daily' ? daysText(draft.days, text) : t(SCHEDULE_REPEAT_LABEL[draft.kind]);
  // Not each kind of draft has a time: an hourly schedule reads "Every hour", a monthly one "Every
  // month at 08:30".
  return 'time' in draft
    ? t('mobile.workflow.trigger.repeatAt', { repeat, time: draft.time })
    : repeat;
}

function daysText(days: readonly number[], { t, format, locale }: Texts): string {
  // The named sets come first, so the days are listed only for other choices: 1 and 5 become "Mon,
  // Fri". The capital is set after joining, so it touches only the start of the list.
  if (days.length === 7) return t(SCHEDULE_REPEAT_LABEL.daily);
  if (sameRoutineDays(days, ROUTINE_WORKDAYS)) return t('mobile.agent.record.schedule.weekdays');
  const names = days.map((day) => format.weekday(day)).join(t('format.list.separator'));
  return withCapital(names, locale);
}

export function outputText(node: WorkflowNode, t: MobileTranslate): string {
  // Only known targets get into the translation key; "fax" becomes `notify`.
  const target = WORKFLOW_OUTPUT_TARGETS.find((known) => known === textField(node, 'target'));
  return t(`mobile.workflow.output.${target ?? 'notify'}`);
}

/** What keeps a step from running; null when nothing does. */
export function stepProblem(
  node: WorkflowNode,
  agents: ServerAgents,
  t: MobileTranslate,
): string | null {
  if (node.kind !== 'agent') return null;
  const agentId = textField(node, 'agentId');
  if (agentId === '') return t('mobile.workflow.problem.noAgent');
  // An agent counts as gone only once the server's list is there; until then the step has no
  // problem.
  const isGone = agents !== null && !agents.some(({ id }) => id === agentId);
  return isGone ? t('mobile.workflow.problem.agentGone') : null;
}

/** The last attempt at each node, by node id. */
export function latestSteps(steps: readonly WorkflowStep[]): ReadonlyMap<string, WorkflowStep> {
  const latest = new Map<string, WorkflowStep>();
  for (const step of steps) {
    const known = latest.get(step.nodeId);
    // With `>=`, the later of two steps with the same attempt wins: attempts 2, 2, 1 leave the
    // second. This relies on the order of the steps given.
    if (!known || step.attempt >= known.attempt) latest.set(step.nodeId, step);
  }
  return latest;
}
