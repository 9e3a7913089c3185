/*
 * Finds out what a conversation message says about a routine, and makes a chat row of it. A
 * message is read first as a change to the routine, then as news of a run, and last as a plain
 * message that carries a routine. The run's id stays on the marker, where latestRoutineRunMessages
 * uses it to find the last message of each run; the row goes without it.
 */
import {
  type RoutineEvent,
  type RoutineRunEvent,
  routineConversationEvent,
  routineRunConversationEvent,
} from '#/contracts/conversation/conversation-event-markers';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { ChatRoutineRow } from '#/features/message-content/model/chat-rows';
import type { MobileKey } from '#/i18n/catalogs/en';

const EVENT_LABELS: Record<RoutineEvent['action'], MobileKey> = {
  created: 'mobile.chat.routine.created',
  updated: 'mobile.chat.routine.updated',
  deleted: 'mobile.chat.routine.deleted',
};

/**
 * Keyed by every status, so a new one without a label fails the type check. "queued" is added for
 * messages that carry a routine but no run event.
 */
const RUN_LABELS: Record<RoutineRunEvent['status'] | 'queued', MobileKey> = {
  queued: 'mobile.chat.routine.invoked',
  running: 'mobile.chat.routine.running',
  'needs-attention': 'mobile.chat.routine.needsAttention',
  succeeded: 'mobile.chat.routine.completed',
  failed: 'mobile.chat.routine.failed',
  interrupted: 'mobile.chat.routine.interrupted',
  cancelled: 'mobile.chat.routine.cancelled',
};

export type RoutineMarker = Pick<ChatRoutineRow, 'event' | 'label' | 'routineName'> & {
  /**
   * Absent for a created, updated or deleted routine: such a marker belongs to no run.
   */
  runId?: string;
};

/** What a message says about a routine, or null. */
export function routineMarker(message: ConversationMessage): RoutineMarker | null {
  const { author, routine } = message;
  // Nearly all messages end here.
  if (author !== 'system' && !routine) return null;
  const change = routineConversationEvent(message);
  if (change) {
    const { action, routineName } = change;
    return { event: action, label: EVENT_LABELS[action], routineName };
  }
  const run = routineRunConversationEvent(message);
  if (run) {
    const { status, runId, routineName } = run;
    return { event: status, label: RUN_LABELS[status], routineName, runId };
  }
  return routine
    ? { event: 'queued', label: RUN_LABELS.queued, routineName: routine.name, runId: routine.runId }
    : null;
}

export function routineRow(id: string, marker: RoutineMarker): ChatRoutineRow {
  const { event, label, routineName } = marker;
  return { kind: 'routine', id, event, label, routineName };
}

/** The last message of each run: of all its markers, only this one is shown. */
export function latestRoutineRunMessages(
  messages: readonly ConversationMessage[],
): ReadonlySet<string> {
  // Later messages overwrite earlier ones, so the list must run from oldest to newest. If a, b and
  // c tell of one run, only c is left. Markers without a run are not in the result, and their
  // absence doesn't mean that they are outdated.
  const latest = new Map<string, string>();
  for (const message of messages) {
    const runId = routineMarker(message)?.runId;
    if (runId !== undefined) latest.set(runId, message.id);
  }
  return new Set(latest.values());
}
