import { randomUUID } from 'node:crypto';
import type { WorkflowNode } from '#/contracts/automation/workflow-graph';
import type {
  WorkflowRun,
  WorkflowRunDetail,
  WorkflowRunPage,
  WorkflowRunsInput,
  WorkflowStep,
} from '#/contracts/automation/workflow-runs';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import type { Workflow } from './workflow';
import { WorkflowCourse } from './workflow-course';
import { newStep, performStep, type StepOutcome } from './workflow-steps';

type Start = {
  requestId?: string;
  fromNodeId?: string;
  source?: WorkflowRun['source'];
  perform?: (node: WorkflowNode) => StepOutcome;
  clock?: () => string;
};

const detailOf = ({ run, steps }: WorkflowCourse): WorkflowRunDetail => ({ run, steps });

/** What came of the host's workflows. */
export class WorkflowRuns {
  /** The oldest first. */
  readonly #courses: WorkflowCourse[] = [];
  readonly #soloSteps: WorkflowStep[] = [];
  /** What a request has begun, by its id. */
  readonly #begun = new Map<string, unknown>();

  constructor(private readonly host: HostState) {}

  start(workflow: Workflow, options: Start = {}): WorkflowRunDetail {
    return this.#once(options.requestId, () => {
      const course = this.#courseOf(workflow, options);
      this.#courses.push(course);
      course.goOn();
      return detailOf(course);
    });
  }

  runStep({ id: workflowId, graph }: Workflow, nodeId: string, requestId: string): WorkflowStep {
    return this.#once(requestId, () => {
      const node = existing(
        graph.nodes.find(({ id }) => id === nodeId),
        'The workflow has no such step.',
      );
      const earlier = this.#soloSteps.filter((step) => step.nodeId === nodeId);
      const members = { workflowId, runId: null, attempt: earlier.length + 1 };
      const step = newStep(members, node, performStep(this.host, node), now);
      this.#soloSteps.push(step);
      return step;
    });
  }

  run(runId: string): WorkflowCourse {
    const course = this.#courses.find(({ run }) => run.id === runId);
    return existing(course, 'The run is no longer there.');
  }

  retry(stepId: string, requestId: string): WorkflowStep {
    return this.#once(requestId, () => {
      const step = this.step(stepId);
      return this.run(step.runId ?? '').retry(step);
    });
  }

  decide(stepId: string, isApproved: boolean): WorkflowStep {
    const step = this.step(stepId);
    if (step.status !== 'approval') throw new Refusal(409, 'Somebody else has decided already.');
    if (step.runId) this.run(step.runId).decide(step, isApproved);
    else Object.assign(step, { status: isApproved ? 'done' : 'stopped', endedAt: now() });
    return step;
  }

  step(stepId: string): WorkflowStep {
    const steps = [...this.#courses.flatMap((course) => course.steps), ...this.#soloSteps];
    return existing(
      steps.find(({ id }) => id === stepId),
      'The step is no longer there.',
    );
  }

  lastOf(workflowId: string): WorkflowRun | undefined {
    return this.#of(workflowId).at(-1)?.run;
  }

  /** The latest first. Steps that were run on their own come with the first page. */
  page({ workflowId, before, limit }: WorkflowRunsInput): WorkflowRunPage {
    const all = this.#of(workflowId).reverse();
    const start = before ? all.findIndex(({ run }) => run.id === before) + 1 : 0;
    const page = all.slice(start, start + limit);
    const soloSteps = this.#soloSteps.filter((step) => step.workflowId === workflowId);
    return {
      runs: page.map(detailOf),
      soloSteps: before ? [] : soloSteps.slice(-50),
      nextBefore: all.length > start + limit ? (page.at(-1)?.run.id ?? null) : null,
    };
  }

  /** A request that comes again gets what it got before. */
  #once<Result>(requestId: string | undefined, begin: () => Result): Result {
    const known = requestId && this.#begun.get(requestId);
    if (known) return known as Result;
    const result = begin();
    if (requestId) this.#begun.set(requestId, result);
    return result;
  }

  #courseOf({ id: workflowId, graph }: Workflow, options: Start): WorkflowCourse {
    const { fromNodeId, source = 'manual', clock = now } = options;
    const { perform = (node: WorkflowNode) => performStep(this.host, node) } = options;
    const start = graph.nodes.find(({ id, kind }) =>
      fromNodeId ? id === fromNodeId : kind === 'trigger',
    );
    if (!start) throw new Refusal(409, 'The workflow has no such start.');
    const run: WorkflowRun = {
      id: randomUUID(),
      workflowId,
      number: this.#of(workflowId).length + 1,
      triggerNodeId: start.kind === 'trigger' ? start.id : null,
      source,
      status: 'running',
      error: null,
      startedAt: clock(),
      endedAt: null,
    };
    return new WorkflowCourse(run, structuredClone(graph), start.id, perform, clock);
  }

  #of(workflowId: string): WorkflowCourse[] {
    return this.#courses.filter(({ run }) => run.workflowId === workflowId);
  }
}
