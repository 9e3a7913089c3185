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

/** The way of one run through its workflow, as the graph was when it started. */
export class WorkflowCourse {
  readonly steps: WorkflowStep[] = [];
  readonly #nodes: WorkflowNode[];
  readonly #edges: WorkflowEdge[];

  constructor(
    readonly run: WorkflowRun,
    { nodes, edges }: WorkflowGraph,
    startNodeId: string,
    /** Does what a step is there for. */
    private readonly perform: (node: WorkflowNode) => StepOutcome,
    private readonly clock: () => string,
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

  /** Until it is through, something fails, or a person has to decide. */
  goOn(): void {
    for (let node = this.#next(); node; node = this.#next()) {
      if (!this.#isWanted(node)) {
        this.#add(node, { status: 'skipped' });
        continue;
      }
      const { status, error } = this.#add(node, this.perform(node));
      if (status === 'approval' || status === 'failed') {
        this.#be(status, error);
        return;
      }
    }
    this.#be('done');
  }

  decide(step: WorkflowStep, isApproved: boolean): void {
    Object.assign(step, { status: isApproved ? 'done' : 'stopped', endedAt: this.clock() });
    if (isApproved) this.goOn();
    else this.#be('stopped');
  }

  /** Once more from a step that failed. */
  retry({ nodeId, status }: WorkflowStep): WorkflowStep {
    const node = this.#nodes.find(({ id }) => id === nodeId);
    if (!node || status !== 'failed' || this.#latestOf(nodeId)?.status !== 'failed') {
      throw new Refusal(409, 'The step has not failed.');
    }
    const step = this.#add(node, this.perform(node));
    if (step.status === 'failed') this.#be('failed', step.error);
    else this.goOn();
    return step;
  }

  stop(): void {
    for (const step of this.steps.filter(({ status }) => status === 'approval')) {
      Object.assign(step, { status: 'stopped', endedAt: this.clock() });
    }
    this.#be('stopped');
  }

  #add(node: WorkflowNode, outcome: StepOutcome): WorkflowStep {
    const attempt = (this.#latestOf(node.id)?.attempt ?? 0) + 1;
    const { id: runId, workflowId } = this.run;
    const step = newStep({ workflowId, runId, attempt }, node, outcome, this.clock);
    this.steps.push(step);
    return step;
  }

  #be(status: WorkflowRun['status'], error: string | null = null): void {
    const endedAt = status === 'approval' ? null : this.clock();
    Object.assign(this.run, { status, error, endedAt });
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
