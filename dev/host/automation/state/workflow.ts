/*
 * Holds one workflow: its current graph, a revision that counts its saves, and a limited list of
 * earlier versions. The constructor and `save` both check the graph and then pass through `keep`,
 * which decides whether a new version joins the list or takes the place of the latest. What the
 * triggers show is worked out from the graph at each reading and never stored.
 */
import { randomUUID } from 'node:crypto';
import {
  isWorkflowGraph,
  isWorkflowStepKind,
  WORKFLOW_TRIGGER_TYPES,
  type WorkflowGraph,
  type WorkflowNode,
} from '#/contracts/automation/workflow-graph';
import {
  WORKFLOW_AUTO_VERSION_INTERVAL_MS,
  WORKFLOW_MAX_VERSIONS,
  type WorkflowTriggerState,
  type WorkflowVersion,
} from '#/contracts/automation/workflow-runs';
import { isOneOf } from '#/contracts/values/value-guards';
import { RoutineInputError } from '#/features/schedules/model/routine-input-error';
import { nextRoutineOccurrence } from '#/features/schedules/model/routine-schedule';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';

const TIMEZONE = 'Europe/Berlin';

type KeptVersion = WorkflowVersion & { graph: WorkflowGraph };

export class Workflow {
  /**
   * Callers compare this number with the one they last read to notice a save in between, so it has
   * to rise with every change of the graph.
   */
  revision = 1;
  /** The latest first. */
  readonly versions: KeptVersion[] = [];

  constructor(
    readonly id: string,
    public title: string,
    public graph: WorkflowGraph,
    public updatedAt = now(),
  ) {
    checkGraph(graph);
    this.keep('auto', updatedAt);
  }

  get steps(): number {
    return this.graph.nodes.filter(({ kind }) => isWorkflowStepKind(kind)).length;
  }

  get triggers(): WorkflowTriggerState[] {
    return this.graph.nodes.filter(({ kind }) => kind === 'trigger').map(this.#stateOf);
  }

  save(graph: WorkflowGraph, kind: WorkflowVersion['kind'] = 'auto'): void {
    // Comes first, so that a refused graph leaves the graph, the revision and the versions as they
    // were.
    checkGraph(graph);
    this.graph = graph;
    this.revision += 1;
    this.updatedAt = now();
    this.keep(kind);
  }

  version(versionId: string): KeptVersion {
    const version = this.versions.find(({ id }) => id === versionId);
    return existing(version, 'This version is no longer kept.');
  }

  /** Saves that follow each other closely leave one version. */
  keep(kind: WorkflowVersion['kind'], at = now()): void {
    const { revision, graph, versions } = this;
    const [latest] = versions;
    // Runs of an unchanged graph add nothing, as the latest version already has their revision.
    if (kind === 'run' && latest?.revision === revision) return;
    const age = latest ? Date.parse(at) - Date.parse(latest.at) : 0;
    const isSameSitting = latest?.kind === kind && age < WORKFLOW_AUTO_VERSION_INTERVAL_MS;
    // The replacement carries the new time, so the interval counts from the last save and not from
    // the first. A long row of quick saves still ends as one version, while a version of kind
    // `restore` or `run` is never replaced here.
    if (kind === 'auto' && isSameSitting) versions.shift();
    // The graph is kept by reference: whoever changes a graph must build a new one, or the kept
    // versions change with it.
    versions.unshift({ id: randomUUID(), at, kind, revision, graph });
    // The newest stand in front, so this cuts off the oldest.
    versions.splice(WORKFLOW_MAX_VERSIONS);
  }

  /**
   * An arrow function, because `triggers` hands it to `map` bare and it still needs `this` for the
   * id.
   */
  readonly #stateOf = ({ id: nodeId, fields, schedule }: WorkflowNode): WorkflowTriggerState => {
    const type = isOneOf(WORKFLOW_TRIGGER_TYPES, fields.trigger) ? fields.trigger : 'manual';
    return {
      nodeId,
      type,
      nextDueAt: type === 'schedule' && schedule ? nextDueAt(schedule, fields.timezone) : null,
      webhookUrl: type === 'webhook' ? `https://hooks.example/${this.id}/${nodeId}` : null,
    };
  };
}

/** Null for a schedule that will not come again. */
function nextDueAt(schedule: unknown, timezone: unknown): string | null {
  try {
    const zone = typeof timezone === 'string' && timezone ? timezone : TIMEZONE;
    return new Date(nextRoutineOccurrence(schedule, zone, Date.now())).toISOString();
  } catch (error) {
    // Only input that the schedule rules reject counts as no next time; other errors go on to the
    // caller.
    if (error instanceof RoutineInputError) return null;
    throw error;
  }
}

function checkGraph(graph: WorkflowGraph): void {
  if (!isWorkflowGraph(graph)) throw new Refusal(400, 'The workflow does not hold together.');
}
