import { randomUUID } from 'node:crypto';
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
import { type Work, WorkflowCourse } from './workflow-course';
import { newStep, performStep, STEP_FAILED } from './workflow-steps';

/** As long as people can see that a step runs. */
const STEP_MS = 2000;

type Start = {
  requestId?: string;
  fromNodeId?: string;
  source?: WorkflowRun['source'];
  /** How its steps are done, unless now and in their time. */
  work?: Work;
};

type Runnable = Pick<Workflow, 'id' | 'graph'>;

const detailOf = ({ run, steps }: WorkflowCourse): WorkflowRunDetail => ({ run, steps });

/** What came of the host's workflows. */
export class WorkflowRuns {
  /** The oldest first. */
  readonly #courses: WorkflowCourse[] = [];
  readonly #soloSteps: WorkflowStep[] = [];
  /** What a request has begun, by its id. */
  readonly #begun = new Map<string, unknown>();
  /** Whatever it is asked to do. */
  failsNextStep = false;

  constructor(private readonly host: HostState) {}

  start(workflow: Runnable, options: Start = {}): WorkflowRunDetail {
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

  /** As those do that begin now. */
  workOf(workflowId: string): Work {
    return {
      perform: (node) => {
        if (!this.failsNextStep || node.kind === 'trigger') return performStep(this.host, node);
        this.failsNextStep = false;
        return STEP_FAILED;
      },
      afterWork: ({ kind }, done) => {
        if (kind === 'trigger') done();
        else {
          this.host.begin(async (pause) => {
            await pause(STEP_MS);
            done();
          });
        }
      },
      clock: now,
      onChange: () => this.host.tell({ type: 'workflows-changed', workflowId }),
    };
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

  #courseOf({ id: workflowId, graph }: Runnable, options: Start): WorkflowCourse {
    const { fromNodeId, source = 'manual', work = this.workOf(workflowId) } = options;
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
      startedAt: work.clock(),
      endedAt: null,
    };
    return new WorkflowCourse(run, structuredClone(graph), start.id, work);
  }

  #of(workflowId: string): WorkflowCourse[] {
    return this.#courses.filter(({ run }) => run.workflowId === workflowId);
  }
}
