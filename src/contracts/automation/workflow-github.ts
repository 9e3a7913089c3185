/*
 * Defines the GitHub vocabulary of workflows and the runtime checks for data that uses it.
 * Constant lists come first; the union types are derived from them and the guards test against the
 * same lists, so an entry added to a list widens both at once. Larger guards are put together from
 * smaller ones: the check of an issue or pull request serves the deliveries as well as the runs of
 * a history, and the repository name check recurs wherever a repository is named. Two stateless
 * helpers at the end classify an event by its name and split a text field into entries.
 */
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import {
  GITHUB_REPOSITORY_NAME_PATTERN,
  isBoolean,
  isIdentifier,
  isString,
} from '../values/value-guards';

/** What a trigger of the type "github" can wait for. */
export const WORKFLOW_GITHUB_EVENTS = [
  'issue.opened',
  'issue.closed',
  'issue.labeled',
  'pr.opened',
  'pr.updated',
  'pr.reviewRequested',
  'pr.reviewSubmitted',
  'pr.checksFailed',
  'pr.merged',
  'comment',
  'mention',
  'assigned',
] as const;
export const WORKFLOW_GITHUB_FILTERS = ['notBot', 'firstTime', 'title', 'branch'] as const;
/** What an output with the target "github" can do. */
export const WORKFLOW_GITHUB_ACTIONS = [
  'comment',
  'label.add',
  'label.remove',
  'assign',
  'review.request',
  'review.approve',
  'review.changes',
  'close',
  'reopen',
  'issue.create',
] as const;
/**
 * A subset of WORKFLOW_GITHUB_ACTIONS, repeated by hand. No type ties the two lists together, so
 * an action renamed above has to be renamed here too.
 */
export const WORKFLOW_GITHUB_PULL_REQUEST_ACTIONS = [
  'review.request',
  'review.approve',
  'review.changes',
] as const;
export const WORKFLOW_GITHUB_CLOSE_REASONS = ['completed', 'notPlanned'] as const;
export const WORKFLOW_GITHUB_DELIVERY_OUTCOMES = ['started', 'waiting', 'skipped'] as const;
export const WORKFLOW_GITHUB_SKIP_REASONS = [
  'filter',
  'self',
  'chain',
  'offline',
  'refused',
] as const;
/** The most labels, and the most people, of one repository. */
export const WORKFLOW_GITHUB_OPTION_LIMIT = 500;
export const WORKFLOW_GITHUB_DELIVERY_LIMIT = 50;

/**
 * Anchored at both ends: "d73a4a" and "D73A4A" match, while "#d73a4a" and the short form "fff" do
 * not.
 */
const LABEL_COLOR = /^[0-9a-f]{6}$/i;

export type WorkflowGitHubEvent = (typeof WORKFLOW_GITHUB_EVENTS)[number];
export type WorkflowGitHubFilter = (typeof WORKFLOW_GITHUB_FILTERS)[number];
export type WorkflowGitHubAction = (typeof WORKFLOW_GITHUB_ACTIONS)[number];
export type WorkflowGitHubCloseReason = (typeof WORKFLOW_GITHUB_CLOSE_REASONS)[number];
export type WorkflowGitHubDeliveryOutcome = (typeof WORKFLOW_GITHUB_DELIVERY_OUTCOMES)[number];
export type WorkflowGitHubSkipReason = (typeof WORKFLOW_GITHUB_SKIP_REASONS)[number];

/** The issue or pull request that an event is about. */
export type WorkflowGitHubItem = {
  repository: string;
  number: number;
  /**
   * GitHub numbers issues and pull requests of a repository in one sequence, so the number alone
   * does not tell which of the two it is.
   */
  pullRequest: boolean;
  title: string;
};

/** An event as the host handled it. */
export type WorkflowGitHubDelivery = {
  id: string;
  /** The trigger node of the workflow. */
  nodeId: string;
  event: WorkflowGitHubEvent;
  item: WorkflowGitHubItem | null;
  receivedAt: string;
  outcome: WorkflowGitHubDeliveryOutcome;
  /**
   * Checked independently of `outcome`: the guard does not demand a reason for "skipped", nor null
   * for the other outcomes.
   */
  reason: WorkflowGitHubSkipReason | null;
  runId: string | null;
};

export type WorkflowGitHubHistory = {
  deliveries: WorkflowGitHubDelivery[];
  /**
   * Unlike a delivery, a run listed here must have an item; null is refused.
   */
  runs: { runId: string; item: WorkflowGitHubItem }[];
};

export type WorkflowGitHubRepository = {
  fullName: string;
  private: boolean;
  canWrite: boolean;
  /** The repository's events reach the host. */
  events: boolean;
};

export type WorkflowGitHubCatalog = {
  connected: boolean;
  repositories: WorkflowGitHubRepository[];
};

export type WorkflowGitHubLabel = {
  name: string;
  /** Six hexadecimal digits, without "#". */
  color: string;
};

export type WorkflowGitHubRepositoryOptions = { labels: WorkflowGitHubLabel[]; people: string[] };

export type WorkflowGitHubRepositoryInput = { repository: string };
export type WorkflowGitHubLastEventInput = {
  workflowId: string;
  nodeId: string;
  requestId: string;
};

export const isGitHubLabelColor = textMatching(LABEL_COLOR);

/** A repository's full name: its owner, "/" and its own name. */
export const isGitHubRepositoryName = textMatching(GITHUB_REPOSITORY_NAME_PATTERN);

/**
 * Has to stand above isWorkflowGitHubHistory, which reads this constant while the module loads and
 * would throw if it were declared later.
 */
const isItem = recordGuard<WorkflowGitHubItem>({
  repository: isGitHubRepositoryName,
  number: integerFrom(1),
  pullRequest: isBoolean,
  title: textUpTo(1024),
});

export const isWorkflowGitHubHistory = recordGuard<WorkflowGitHubHistory>({
  deliveries: listOf(
    recordGuard<WorkflowGitHubDelivery>({
      id: isIdentifier,
      nodeId: isIdentifier,
      event: anyOf(WORKFLOW_GITHUB_EVENTS),
      item: nullableOf(isItem),
      receivedAt: isString,
      outcome: anyOf(WORKFLOW_GITHUB_DELIVERY_OUTCOMES),
      reason: nullableOf(anyOf(WORKFLOW_GITHUB_SKIP_REASONS)),
      runId: isNullableIdentifier,
    }),
  ),
  runs: listOf(
    recordGuard<WorkflowGitHubHistory['runs'][number]>({ runId: isIdentifier, item: isItem }),
  ),
});

export const isWorkflowGitHubCatalog = recordGuard<WorkflowGitHubCatalog>({
  connected: isBoolean,
  repositories: listOf(
    recordGuard<WorkflowGitHubRepository>({
      fullName: isGitHubRepositoryName,
      private: isBoolean,
      canWrite: isBoolean,
      events: isBoolean,
    }),
  ),
});

/**
 * The limit applies to each list separately, so 500 labels and 500 people pass together.
 */
export const isWorkflowGitHubRepositoryOptions = recordGuard<WorkflowGitHubRepositoryOptions>({
  labels: listOf(
    recordGuard<WorkflowGitHubLabel>({
      name: textUpTo(100),
      color: isGitHubLabelColor,
    }),
    WORKFLOW_GITHUB_OPTION_LIMIT,
  ),
  people: listOf(nonEmptyTextUpTo(39), WORKFLOW_GITHUB_OPTION_LIMIT),
});

export const isWorkflowGitHubRepositoryInput = recordGuard<WorkflowGitHubRepositoryInput>({
  repository: isGitHubRepositoryName,
});

export const isWorkflowGitHubLastEventInput = recordGuard<WorkflowGitHubLastEventInput>({
  workflowId: isIdentifier,
  nodeId: isIdentifier,
  requestId: isIdentifier,
});

/**
 * Goes by the prefix, dot included, and not by the list of events: "issue.labeled" gives "issue",
 * "pr.merged" gives "pullRequest". "comment", "mention" and "assigned" have no prefix and give
 * "both", and so does a name that is not on the list.
 */
export function workflowGitHubEventItemKind(event: string): 'issue' | 'pullRequest' | 'both' {
  if (event.startsWith('issue.')) return 'issue';
  return event.startsWith('pr.') ? 'pullRequest' : 'both';
}

/** A node field that holds a list has one entry on each line. */
export function workflowListField(value: unknown): string[] {
  // A field that is missing or holds a number or boolean counts as an empty list instead of
  // failing.
  if (!isString(value)) return [];
  // Trimming comes before the filter so that lines of blanks are dropped too, and it also takes
  // the "\r" of Windows line ends: " bug \r\n\r\nui" becomes ["bug", "ui"]. Order and duplicates
  // are kept.
  return value
    .split('\n')
    .map((line) => line.trim())
    .filter((line) => line !== '');
}
