/*
 * Adds what the messages themselves don't tell: that a thread is new, why it waits, what is still
 * queued and how its last run failed. A draft shows its own note and nothing else; for a task, the
 * other three can appear together, in that order.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { expandAttachmentReferences } from '#/features/message-content/model/attachment-references';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Box, VStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

type Props = {
  target: Pick<WorkspaceAgent, 'name'>;
  /**
   * Absent while no task is known; then nothing is shown, not even `hold`.
   */
  task?: AgentTask;
  isDraft: boolean;
  /** Why the task waits. */
  hold: string | null;
};

/** What there is to say about a thread, below its messages. */
export function TaskThreadNotes({ target, task, isDraft, hold }: Props) {
  const { t } = useText();
  if (isDraft) {
    return (
      <Text variant="caption" tone="text2" align="center">
        {t('mobile.chat.threads.draftNote', { name: target.name })}
      </Text>
    );
  }
  if (!task) return null;
  const { queuedMessages, state, outcome, error } = task;
  // A failure belongs to a thread at rest. Once it runs again, the old outcome no longer counts
  // and the alert goes.
  const hasFailed = state === 'idle' && outcome === 'failed';
  // Returns nothing instead of an empty stack, which could still take up space below the messages.
  if (!hold && queuedMessages.length === 0 && !hasFailed) return null;
  return (
    <VStack gap="m">
      {hold && (
        <Text variant="caption" tone="text2">
          {hold}
        </Text>
      )}
      {queuedMessages.length > 0 && (
        <VStack gap="s">
          <Text variant="caption" tone="text2" accessibilityRole="header">
            {t('mobile.server.threads.queued')}
          </Text>
          {queuedMessages.map(({ deliveryId, text }) => (
            <Box key={deliveryId} self="flex-end" maxWidth="82%">
              <Bubble mine>
                <Text tone="onAccent" numberOfLines={3}>
                  {expandAttachmentReferences(mentionDraft(text).text)}
                </Text>
              </Bubble>
            </Box>
          ))}
        </VStack>
      )}
      {hasFailed && <ThreadFailure error={error} />}
    </VStack>
  );
}

/**
 * Grouped as one accessible element, so a screen reader reads title and reason together. Without
 * an error text, a general sentence takes its place; otherwise hidden signs in the text are made
 * visible before it is shown.
 */
function ThreadFailure({ error }: Pick<AgentTask, 'error'>) {
  const { t, sourceText } = useText();
  return (
    <Box accessible accessibilityRole="alert" gap="xs">
      <Text variant="smallStrong" tone="bad">
        {t('mobile.server.threads.failedTitle')}
      </Text>
      {/* A whole log would leave the messages no room. */}
      <Text variant="small" tone="bad" numberOfLines={10}>
        {error ? showHiddenSigns(sourceText(error)) : t('mobile.server.threads.failedBody')}
      </Text>
    </Box>
  );
}
