/*
 * Sample data for workflows that GitHub starts: the repositories on offer, the labels and people
 * to filter by, and the deliveries that came in. Deliveries are found by workflow id, and
 * `release-notes` is the one in `workflows.ts` that listens to `harbour/app`.
 */
import type {
  WorkflowGitHubCatalog,
  WorkflowGitHubDelivery,
  WorkflowGitHubRepositoryOptions,
} from '#/contracts/automation/workflow-github';
import { day, timeText } from '../script';

/**
 * The three differ in what they allow: private and writable, public and writable, and public
 * without write access or events.
 */
export const CATALOG: WorkflowGitHubCatalog = {
  connected: true,
  repositories: [
    { fullName: 'harbour/app', private: true, canWrite: true, events: true },
    { fullName: 'harbour/timetables', private: false, canWrite: true, events: true },
    { fullName: 'ada/knitting-patterns', private: false, canWrite: false, events: false },
  ],
};

/** Those of every repository. */
export const OPTIONS: WorkflowGitHubRepositoryOptions = {
  labels: [
    { name: 'bug', color: 'd73a4a' },
    { name: 'good first ferry', color: '7057ff' },
    { name: 'ドキュメント', color: '0075ca' },
  ],
  people: ['ada', 'ben-okri', 'chiyo'],
};

/**
 * The defaults describe a delivery that started a run; `members` comes last and overrides them.
 * `merged` is the id of the trigger step in the release notes workflow, and the default time
 * equals that of its sample run, so `delivery-3` fits that run.
 */
const delivery = (
  id: string,
  number: number,
  title: string,
  members: Partial<WorkflowGitHubDelivery>,
): WorkflowGitHubDelivery => ({
  id,
  nodeId: 'merged',
  event: 'pr.merged',
  item: { repository: 'harbour/app', number, pullRequest: true, title },
  receivedAt: timeText(day(1, '17:30')),
  outcome: 'started',
  reason: null,
  runId: null,
  ...members,
});

/** What came in, the latest first, by the workflow. */
export const DELIVERIES: Readonly<Record<string, WorkflowGitHubDelivery[]>> = {
  'release-notes': [
    delivery('delivery-3', 412, 'Show the code brighter in sunlight', {}),
    delivery('delivery-2', 409, 'Bump the seagull', {
      receivedAt: timeText(day(2, '08:12')),
      outcome: 'skipped',
      reason: 'filter',
    }),
    delivery('delivery-1', 404, 'Ticket not found', {
      receivedAt: timeText(day(3, '12:04')),
      outcome: 'skipped',
      reason: 'offline',
    }),
  ],
};
