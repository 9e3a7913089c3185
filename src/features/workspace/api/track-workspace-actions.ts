/*
 * Wraps the workspace actions so that some of them also report to analytics. `describeActions`
 * holds a table from action name to a function that turns the call's arguments into an event, and
 * `trackWorkspaceActions` goes through that table and hands event and action together to
 * `mobileAnalytics.operation`. Actions without an entry stay as they are. Selecting a server and
 * toggling an agent's pin don't return promises, so they are wrapped by hand and tracked after
 * they have run.
 */
import { attachmentSizeBucket } from '#/features/analytics/model/event-catalogue';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import type { WorkspaceAgent } from '../model/workspace-types';
import type { WorkspaceActions } from '../model/workspace-value-types';

/**
 * Lookups into the present state, asked at the time of each call. The properties are only as
 * current as what these return.
 */
type Context = {
  agent(agentId: string, serverId?: string): WorkspaceAgent | undefined;
  isPinned(agentId: string, serverId: string): boolean;
};

type EventName = Parameters<typeof mobileAnalytics.operation>[0];
type EventProperties = Parameters<typeof mobileAnalytics.operation>[1];

/** What to tell of a call: the event and its properties, made before the action changes anything. */
type Description = readonly [EventName, EventProperties];

/**
 * Keeps the names of the actions that return a promise: the others map to `never`, which drops out
 * of the union. `never[]` as input lets a function with any parameters match.
 */
type AsyncAction = {
  [Name in keyof WorkspaceActions]: WorkspaceActions[Name] extends (
    ...input: never[]
  ) => Promise<unknown>
    ? Name
    : never;
}[keyof WorkspaceActions];

/**
 * Each description takes the parameters of its own action, so a changed signature shows up here as
 * a type error. Entries are optional, and an action without one is not tracked by the table.
 */
type Descriptions = {
  [Name in AsyncAction]?: (...input: Parameters<WorkspaceActions[Name]>) => Description;
};

/** Base64 writes three bytes as four letters. */
const bytesOf = (file: object) =>
  'base64' in file && typeof file.base64 === 'string' ? Math.floor(file.base64.length * 0.75) : 0;

/**
 * Descriptions pick out ids, kinds and counts; the text of a message or memory is skipped by an
 * underscore name and must stay out of the properties.
 */
function describeActions({ agent }: Context): Descriptions {
  // An agent that is not found gives undefined for all three fields, and the event still goes out.
  const modelOf = (agentId: string, serverId?: string) => {
    const { provider, model, reasoningEffort } = agent(agentId, serverId) ?? {};
    return { provider, model, reasoning_effort: reasoningEffort };
  };
  const onServer = (action: string): Description => [
    'team_action',
    { action, server_kind: 'remote' },
  ];
  return {
    createAgent: () => ['agent_action', { action: 'create' }],
    updateAgent: ({ agentId }, serverId) => [
      'agent_action',
      { action: 'update', ...modelOf(agentId, serverId) },
    ],
    deleteAgent: (agentId, serverId) => [
      'agent_action',
      { action: 'delete', ...modelOf(agentId, serverId) },
    ],
    duplicateAgent: (agentId, serverId) => [
      'agent_action',
      { action: 'duplicate', ...modelOf(agentId, serverId) },
    ],
    // The defaults matter for calls that leave arguments out: without them `drafts.length` would
    // throw, and an undefined reply id would count as a reply because it is not null.
    sendMessage: (agentId, _text, drafts = [], replyToMessageId = null, serverId) => [
      'message_send',
      {
        ...modelOf(agentId, serverId),
        channel: 'agent',
        server_kind: 'remote',
        attachment_count: drafts.length,
        is_reply: replyToMessageId !== null,
      },
    ],
    respondToPrompt: () => ['agent_input_action', { kind: 'prompt', decision: 'answered' }],
    respondToApproval: (_serverId, _approval, decision) => [
      'agent_input_action',
      { kind: 'approval', decision },
    ],
    // Eight letters of base64 count as 6 bytes. Padding is counted too, so the size can come out
    // up to two bytes high, and a file without a `base64` string counts as 0.
    uploadAttachment: (_agentId, file) => [
      'attachment_action',
      {
        action: 'upload',
        attachment_count: 1,
        size_bucket: attachmentSizeBucket(bytesOf(file)),
      },
    ],
    discardAttachment: () => ['attachment_action', { action: 'remove', attachment_count: 1 }],
    saveAgentMemory: (_agentId, _text, _serverId, memoryId) => [
      'memory_action',
      { action: memoryId ? 'update' : 'create' },
    ],
    deleteAgentMemory: () => ['memory_action', { action: 'delete' }],
    createAgentRoutine: ({ schedule }) => [
      'routine_action',
      { action: 'create', trigger_type: schedule.kind },
    ],
    // An update may leave the schedule alone; `trigger_type` is then undefined.
    updateAgentRoutine: ({ schedule }) => [
      'routine_action',
      { action: 'update', trigger_type: schedule?.kind },
    ],
    deleteAgentRoutine: () => ['routine_action', { action: 'delete' }],
    testAgentRoutine: () => ['routine_action', { action: 'test' }],
    addRemoteServer: () => onServer('server_joined'),
    leaveServer: () => onServer('server_left'),
    removeServer: () => onServer('server_removed'),
  };
}

/**
 * The same actions, with the product's analytics told of some. Arguments, results and failures pass
 * through unchanged.
 */
export function trackWorkspaceActions(
  actions: WorkspaceActions,
  context: Context,
): WorkspaceActions {
  const tracked = Object.entries(describeActions(context)).map(([name, describe]) => {
    // The action is taken off its object here and later called on its own, so it can't rely on
    // `this`.
    const action = actions[name as AsyncAction] as (...input: unknown[]) => Promise<unknown>;
    return [
      name,
      (...input: unknown[]) => {
        // The description has to come first: once `deleteAgent` has run, the agent may be gone and
        // its model with it.
        const [event, properties] = (describe as (...input: unknown[]) => Description)(...input);
        return mobileAnalytics.operation(event, properties, () => action(...input));
      },
    ];
  });
  // Later entries win, so the tracked versions replace the plain ones of the same name, and the
  // two written out below come last.
  return {
    ...actions,
    ...Object.fromEntries(tracked),

    selectServer(serverId) {
      actions.selectServer(serverId);
      mobileAnalytics.track('team_action', {
        action: 'server_selected',
        server_kind: 'remote',
        result: 'succeeded',
      });
    },

    toggleAgentPin(agentId, serverId) {
      // Read before the toggle, which turns the answer round: an agent that is pinned now is about
      // to be unpinned.
      const action = context.isPinned(agentId, serverId) ? 'unpin' : 'pin';
      const answer = actions.toggleAgentPin(agentId, serverId);
      const result = answer === 'error' ? 'failed' : 'succeeded';
      mobileAnalytics.track('conversation_action', { action, result });
      return answer;
    },
  };
}
