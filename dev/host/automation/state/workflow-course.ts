import {
  isWorkflowStepKind,
  type WorkflowEdge,
  type WorkflowGraph,
  type WorkflowNode,
  workflowLoopEdges,
} from '#/contracts/automation/workflow-graph';
import type { WorkflowRun, WorkflowStep } from '#/contracts/automation/workflow-runs';
import { Refusal } from '../../refusal';
import { newStep, type StepOutcome } from './workflow-steps';

export type Work = {
  /** Does what a step is there for. */
  perform(node: WorkflowNode): StepOutcome;
  /** Calls back once a step has taken its time. */
  afterWork(node: WorkflowNode, done: () => void): void;
  clock(): string;
  /** Something has changed by itself. */
  onChange(): void;
};

/** The way of one run through its workflow, as the graph was when it started. */
export class WorkflowCourse {
  readonly steps: WorkflowStep[] = [];
  readonly #nodes: WorkflowNode[];
  readonly #edges: WorkflowEdge[];

  constructor(
    readonly run: WorkflowRun,
    { nodes, edges }: WorkflowGraph,
    startNodeId: string,
    private readonly work: Work,
  ) {
    const loops = workflowLoopEdges(nodes, edges);
    const ways = edges.filter(({ id }) => !loops.has(id));
    const reached = new Set([startNodeId]);
    // The walk over a set also comes to what is added on the way.
    for (const id of reached) {
      for (const { from, to } of ways) if (from === id) reached.add(to);
    }
    this.#nodes = nodes.filter(({ id, kind }) => reached.has(id) && isWorkflowStepKind(kind));
    this.#edges = ways.filter(({ from, to }) => reached.has(from) && reached.has(to));
  }

  get isOver(): boolean {
    return this.run.endedAt !== null;
  }

  /** What waits for a person. */
  get waiting(): WorkflowStep | undefined {
    return this.steps.findLast(({ status }) => status === 'approval');
  }

  /** Begins the next step, unless the run is through. */
  goOn(): void {
    for (let node = this.#next(); node; node = this.#next()) {
      if (this.#isWanted(node)) {
        this.#begin(node);
        return;
      }
      this.#add(node, { status: 'skipped' });
    }
    this.#be('done');
  }

  decide(step: WorkflowStep, isApproved: boolean): void {
    Object.assign(step, { status: isApproved ? 'done' : 'stopped', endedAt: this.work.clock() });
    if (isApproved) this.goOn();
    else this.#be('stopped');
  }

  /** Once more from a step that failed. */
  retry({ nodeId, status }: WorkflowStep): WorkflowStep {
    const node = this.#nodes.find(({ id }) => id === nodeId);
    if (!node || status !== 'failed' || this.#latestOf(nodeId)?.status !== 'failed') {
      throw new Refusal(409, 'The step has not failed.');
    }
    return this.#begin(node);
  }

  /** What is under way comes to its end first. */
  stop(): void {
    if (this.steps.some(({ status }) => status === 'running')) {
      this.#be('stopping');
      return;
    }
    const { waiting } = this;
    if (waiting) Object.assign(waiting, { status: 'stopped', endedAt: this.work.clock() });
    this.#be('stopped');
  }

  #begin(node: WorkflowNode): WorkflowStep {
    if (node.kind === 'approval') {
      this.#be('approval');
      return this.#add(node, { status: 'approval' });
    }
    this.#be('running');
    const step = this.#add(node, { status: 'running' });
    this.work.afterWork(node, () => {
      this.#end(step, node);
      this.work.onChange();
    });
    return step;
  }

  #end(step: WorkflowStep, node: WorkflowNode): void {
    const isStopped = this.run.status === 'stopping';
    const outcome: StepOutcome = isStopped ? { status: 'stopped' } : this.work.perform(node);
    Object.assign(step, outcome, { endedAt: this.work.clock() });
    if (isStopped) this.#be('stopped');
    else if (step.status === 'failed') this.#be('failed', step.error);
    else this.goOn();
  }

  #add(node: WorkflowNode, outcome: StepOutcome): WorkflowStep {
    const attempt = (this.#latestOf(node.id)?.attempt ?? 0) + 1;
    const { id: runId, workflowId } = this.run;
    const step = newStep({ workflowId, runId, attempt }, node, outcome, this.work.clock);
    this.steps.push(step);
    return step;
  }

  #be(status: WorkflowRun['status'], error: string | null = null): void {
    const isOver = status === 'done' || status === 'failed' || status === 'stopped';
    Object.assign(this.run, { status, error, endedAt: isOver ? this.work.clock() : null });
  }

  #latestOf(nodeId: string): WorkflowStep | undefined {
    return this.steps.findLast((step) => step.nodeId === nodeId);
  }

  /** The next one whose inputs are all there. */
  #next(): WorkflowNode | undefined {
    return this.#nodes.find(
      ({ id }) =>
        !this.#latestOf(id) && this.#inputsOf(id).every(({ from }) => this.#latestOf(from)),
    );
  }

  /** Whether any branch that was taken leads to it. */
  #isWanted({ id }: WorkflowNode): boolean {
    const inputs = this.#inputsOf(id);
    const isFed = inputs.some(({ from, branch }) => {
      const source = this.#latestOf(from);
      return source?.status === 'done' && (!branch || branch === source.branch);
    });
    return isFed || inputs.length === 0;
  }

  #inputsOf(nodeId: string): WorkflowEdge[] {
    return this.#edges.filter(({ to }) => to === nodeId);
  }
}
