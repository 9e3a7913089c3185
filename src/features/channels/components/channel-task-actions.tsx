/*
 * Draws one card per task, with the agent that owns it, its instruction and error, and buttons
 * that resume, reassign or cancel it. The list works out once which tasks may show a cancel button
 * and hands each card a plain boolean. A card changes nothing itself: it reports the task, the
 * command and perhaps an agent's id through `onCommand`, and keeps only whether its reassign sheet
 * is open. A state other than `failed` is shown as paused, so the caller has to pass only tasks
 * that wait.
 */
import { memo, useState } from 'react';
import type { ChannelTask } from '#/contracts/channels/channels';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { Card, CardHead } from '#/ui/blocks/cards';
import { Button, Chip } from '#/ui/blocks/controls';
import { ButtonRow } from '#/ui/blocks/list';
import { ActionSheet } from '#/ui/blocks/sheet';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { channelTaskCancelCards } from '../model/channel-tasks';
import type { ChannelTaskCommand } from '../model/use-channel-task-commands';

/**
 * `recipientAgentId` is set for `reassign` only; `resume` and `cancel` pass null.
 */
type OnCommand = (
  task: ChannelTask,
  type: ChannelTaskCommand,
  recipientAgentId: string | null,
) => void;

export type ChannelTaskActionsProps = {
  tasks: readonly ChannelTask[];
  /** The channel's agents that the server has. */
  members: readonly WorkspaceAgent[];
  serverId: string;
  /**
   * Blocks the buttons and also the entries of the sheet, which may have been opened before this
   * became true.
   */
  disabled: boolean;
  /** The server lets tasks be cancelled. */
  canCancel: boolean;
  onCommand: OnCommand;
};

/** Tasks that wait for the user, each with what can be done about it. */
export function ChannelTaskActions({ tasks, canCancel, ...card }: ChannelTaskActionsProps) {
  // Worked out from the whole list, since a card sees just its own task. A task gets its cancel
  // button only if the server allows it and its id is in here.
  const cancelIds = channelTaskCancelCards(tasks);
  return tasks.map((task) => (
    <TaskActionCard
      key={task.id}
      task={task}
      canCancel={canCancel && cancelIds.has(task.id)}
      {...card}
    />
  ));
}

type CardProps = Omit<ChannelTaskActionsProps, 'tasks'> & { task: ChannelTask };

/**
 * Memoized, so a new render of the list skips the cards whose props are unchanged. That works only
 * while `members`, `onCommand` and the task itself stay the same objects between renders.
 */
const TaskActionCard = memo(function TaskActionCard({
  task,
  members,
  serverId,
  disabled,
  canCancel,
  onCommand,
}: CardProps) {
  const { t, sourceText } = useText();
  const [isReassigning, setReassigning] = useState(false);
  const { ownerAgentId, instruction, error, state } = task;
  // Undefined when the task has no owner or its owner isn't among the members. The title then
  // falls back to a general word, while an owner id without a member still gets an avatar, seeded
  // with the id itself.
  const owner = members.find(({ id }) => id === ownerAgentId);
  const title = owner?.name ?? t('mobile.channel.task.task');
  const hasFailed = state === 'failed';
  return (
    <Box role="group" accessibilityLabel={title}>
      <Card warn={hasFailed}>
        <HStack gap="m">
          <Box flex={1}>
            <CardHead
              leading={
                ownerAgentId !== null && (
                  <AgentAvatar
                    agentId={ownerAgentId}
                    serverId={serverId}
                    seed={owner?.avatarSeed ?? ownerAgentId}
                    hue={owner?.avatarHue}
                    size={32}
                    animateIdle={false}
                  />
                )
              }
              title={title}
            />
          </Box>
          {hasFailed ? (
            <Chip tone="bad" label={t('mobile.channel.task.failed')} />
          ) : (
            <Chip tone="warn" label={t('mobile.channel.task.paused')} />
          )}
        </HStack>
        {instruction !== '' && (
          <Text variant="small" tone="text2" selectable>
            {mentionDraft(instruction).text}
          </Text>
        )}
        {error && (
          <Text variant="caption" tone="bad" selectable>
            {sourceText(error)}
          </Text>
        )}
        <ButtonRow>
          <Button
            variant="primary"
            label={t('mobile.channel.task.resume')}
            disabled={disabled}
            onPress={() => onCommand(task, 'resume', null)}
          />
          <Button
            label={t('mobile.channel.task.reassign')}
            disabled={disabled || members.length === 0}
            onPress={() => setReassigning(true)}
          />
        </ButtonRow>
        {canCancel && (
          <ButtonRow>
            <Button
              variant="danger"
              label={t('mobile.channel.task.cancel')}
              disabled={disabled}
              onPress={() => onCommand(task, 'cancel', null)}
            />
          </ButtonRow>
        )}
      </Card>
      <ActionSheet
        visible={isReassigning}
        onClose={() => setReassigning(false)}
        title={t('mobile.channel.task.reassign')}
        actions={members.map(({ id, name }) => ({ key: id, label: name, disabled }))}
        onSelect={(agentId) => onCommand(task, 'reassign', agentId)}
      />
    </Box>
  );
});
