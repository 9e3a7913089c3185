/*
 * Manages the workflows of one host and passes on what is asked of their runs. Changes go to a
 * `Workflow` or to the shared `WorkflowRuns`, and afterwards `tellChange` lets the host announce
 * them, so a listener that reads again finds the new state. At construction the sample workflows
 * are built first and then their past runs are played through the same `WorkflowRuns` that serves
 * later ones. Saving rests on revisions: a save that starts from an old one gets the present state
 * back instead of being applied.
 */
import { randomUUID } from 'node:crypto';
import type { WorkflowGraph, WorkflowNode } from '#/contracts/automation/workflow-graph';
import type {
  SaveWorkflowGraphInput,
  StartWorkflowRunInput,
  WorkflowDetail,
  WorkflowRunDetail,
  WorkflowSaveResult,
  WorkflowStep,
  WorkflowSummary,
} from '#/contracts/automation/workflow-runs';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { EMPTY_GRAPH } from '../../sample/workflows/flow';
import { NEWER_STEPS } from '../../sample/workflows/shapes';
import type { PastRun } from '../../sample/workflows/workflow-content';
import { WORKFLOWS } from '../../sample/workflows/workflows';
import { Workflow } from './workflow';
import type { Work } from './workflow-course';
import { WorkflowRuns } from './workflow-runs';
import { STEP_FAILED } from './workflow-steps';

/**
 * Milliseconds by which each reading of the clock moves on while a past run is played.
 */
const STEP_MS = 9000;

/** The workflows of the host, with what they have done. */
export class Workflows {
  readonly runs: WorkflowRuns;
  readonly #workflows: Workflow[];

  constructor(private readonly host: HostState) {
    // Has to exist before the samples, since playing their past runs starts them here.
    this.runs = new WorkflowRuns(host);
    const samples = WORKFLOWS[host.content.name] ?? [];
    this.#workflows = samples.map(({ id, title, graph, updatedAt }) => {
      // The samples are shared by the whole process; the copy keeps one host's workflows apart
      // from them.
      return new Workflow(id, title, structuredClone(graph), updatedAt);
    });
    // A second pass, because `workflow` searches the list that the first one has only just
    // assigned.
    for (const { id, runs } of samples) {
      for (const run of runs) this.#playPast(this.workflow(id), run);
    }
  }

  get summaries(): WorkflowSummary[] {
    return this.#workflows.map((workflow) => this.summaryOf(workflow));
  }

  workflow(workflowId: string): Workflow {
    const workflow = this.#workflows.find(({ id }) => id === workflowId);
    return existing(workflow, 'The workflow is no longer there.');
  }

  summaryOf({ id, title, steps, updatedAt }: Workflow): WorkflowSummary {
    const last = this.runs.lastOf(id);
    const lastRun = last ? { status: last.status, at: last.startedAt } : null;
    return { id, title, steps, updatedAt, lastRun };
  }

  detail(workflowId: string): WorkflowDetail {
    const workflow = this.workflow(workflowId);
    const { revision, triggers } = workflow;
    // The added nodes appear only in this answer. The step count in the summary comes from the
    // stored graph and leaves them out.
    const graph = withNewerSteps(workflow);
    return { summary: this.summaryOf(workflow), graph, revision, triggers };
  }

  create(title: string, graph: WorkflowGraph = EMPTY_GRAPH): WorkflowDetail {
    const workflow = new Workflow(randomUUID(), title, graph);
    // New workflows go to the front and so come first in the summaries.
    this.#workflows.unshift(workflow);
    this.tellChange(workflow.id);
    return this.detail(workflow.id);
  }

  rename(workflowId: string, title: string): WorkflowSummary {
    const workflow = this.workflow(workflowId);
    workflow.title = title;
    this.tellChange(workflowId);
    return this.summaryOf(workflow);
  }

  remove(workflowId: string): void {
    this.#workflows.splice(this.#workflows.indexOf(this.workflow(workflowId)), 1);
    this.tellChange(workflowId);
  }

  /** Nobody overwrites what somebody else has saved meanwhile. */
  save({ workflowId, baseRevision, graph }: SaveWorkflowGraphInput): WorkflowSaveResult {
    const workflow = this.workflow(workflowId);
    // With two devices at revision 3, the first save makes it 4. The second still sends 3 and
    // receives the detail of revision 4, with nothing stored.
    if (baseRevision !== workflow.revision) {
      return { ok: false, conflict: this.detail(workflowId) };
    }
    workflow.save(graph);
    this.tellChange(workflowId);
    return { ok: true, revision: workflow.revision };
  }

  restore(workflowId: string, versionId: string): WorkflowDetail {
    const workflow = this.workflow(workflowId);
    // A restore goes forward: the old graph becomes a new revision, and the versions after it are
    // not undone. The version is looked up before `save` runs, which may push that very version
    // off the end of the list.
    workflow.save(workflow.version(versionId).graph, 'restore');
    this.tellChange(workflowId);
    return this.detail(workflowId);
  }

  start(
    { workflowId, ...options }: StartWorkflowRunInput,
    source: 'manual' | 'github' = 'manual',
  ): WorkflowRunDetail {
    const workflow = this.workflow(workflowId);
    // Kept before the start, so that the graph the run uses can be found among the versions.
    workflow.keep('run');
    const detail = this.runs.start(workflow, { ...options, source });
    this.tellChange(workflowId);
    return detail;
  }

  decide(stepId: string, isApproved: boolean): void {
    this.tellChange(this.runs.decide(stepId, isApproved).workflowId);
  }

  /** Decides what the latest run of the workflow waits for. */
  decideWaiting(workflowId: string, isApproved: boolean): void {
    const run = existing(this.runs.lastOf(workflowId), 'The workflow has never run.');
    // Only the latest run is looked at; an older one that still waits has to be answered through
    // `decide` with its step id.
    const step = existing(this.runs.run(run.id).waiting, 'The run waits for nobody.');
    this.decide(step.id, isApproved);
  }

  /** As another device does: with the text of one step changed. */
  changeStep(workflowId: string, nodeId: string, fields: WorkflowNode['fields']): void {
    // Graph and revision are read together and saved without a pause, so this save meets no
    // conflict itself. A device still holding the earlier revision will meet one with its next
    // save.
    const { graph, revision: baseRevision } = this.workflow(workflowId);
    // The given fields are laid over the old ones, and fields not named stay. An unknown node id
    // changes no node, yet the revision still rises.
    const nodes = graph.nodes.map((node) =>
      node.id === nodeId ? { ...node, fields: { ...node.fields, ...fields } } : node,
    );
    this.save({ workflowId, baseRevision, graph: { ...graph, nodes } });
  }

  retry(stepId: string, requestId: string): WorkflowStep {
    const step = this.runs.retry(stepId, requestId);
    this.tellChange(step.workflowId);
    return step;
  }

  runStep(workflowId: string, nodeId: string, requestId: string): WorkflowStep {
    const step = this.runs.runStep(this.workflow(workflowId), nodeId, requestId);
    this.tellChange(workflowId);
    return step;
  }

  stop(runId: string): void {
    const course = this.runs.run(runId);
    // Asked first, so a finished run is neither stopped again nor announced as changed.
    if (course.isOver) throw new Refusal(409, 'The run is over.');
    course.stop();
    this.tellChange(course.run.workflowId);
  }

  tellChange(workflowId: string): void {
    this.host.tell({ type: 'workflows-changed', workflowId });
  }

  /** In an instant, with times as if it had taken its own. */
  #playPast({ id, graph }: Workflow, { at, failsAt, isRetried, source, ...past }: PastRun): void {
    const present = this.runs.workOf(id);
    // This is the switch between past and present. The functions of `work` read it at each call,
    // so setting it to null later turns the same run over to real time.
    let moment: number | null = Date.parse(at);
    let fails = failsAt;
    const work: Work = {
      // The chosen node fails without being performed; the others give the outcome they would give
      // today.
      perform: (node) => (fails === node.id ? STEP_FAILED : present.perform(node)),
      // In the past `done` is called directly, so no step waits for a timer.
      afterWork: (node, done) => (moment === null ? present.afterWork(node, done) : done()),
      clock() {
        if (moment === null) return present.clock();
        // For a run at 10:00:00 the first two readings give 10:00:09 and 10:00:18.
        moment += STEP_MS;
        return new Date(moment).toISOString();
      },
      onChange: () => moment === null && present.onChange(),
    };
    // A past run may bring the graph it had then; otherwise it uses the current one.
    const { run, steps } = this.runs.start({ id, graph: past.graph ?? graph }, { source, work });
    // Cleared before the retry, or the same node would fail again. `moment` is still a number
    // here, so the retry gets past times too.
    fails = undefined;
    const failed = steps.find(({ status }) => status === 'failed');
    if (isRetried && failed) this.runs.run(run.id).retry(failed);
    // Whatever somebody does with it from now on happens now, and goes well.
    moment = null;
  }
}

/** Some workflows have steps of a kind that no app knows yet. */
function withNewerSteps({ id, graph }: Workflow): WorkflowGraph {
  const nodes = (NEWER_STEPS[id] ?? []) as WorkflowGraph['nodes'];
  // Builds a new graph, since adding to the stored one would put these nodes into later saves and
  // versions.
  return nodes.length === 0 ? graph : { ...graph, nodes: [...graph.nodes, ...nodes] };
}
