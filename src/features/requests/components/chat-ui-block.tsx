/*
 * Shows a question block as a card that is either open to an answer or tells how it ended.
 * `ChatUiBlock` combines the block's state, the prompt's resolution and the controller into one
 * `BlockAnswering`, which `OpenBlock` passes to the component for the block's type. An answer
 * comes back through `respond`, where it is validated, checked against the user's role and
 * submitted by the controller. Once the card is closed, the outcome or a status text takes the
 * place of the controls.
 */
import { useState } from 'react';
import type { PromptResolution } from '#/contracts/conversation/question-prompts';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import {
  type ConversationUiBlock,
  uiBlockActionIsPrivileged,
} from '#/contracts/question-blocks/ui-block-record';
import {
  uiBlockOutcomeText,
  validateUiBlockResponse,
} from '#/contracts/question-blocks/ui-block-response';
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type BlockAnswering, blockAnswers } from '../model/block-answers';
import type { QuestionPromptController } from '../model/request-types';
import { Confirm } from './block-confirm';
import { BlockForm } from './block-form';
import { Choice, Menu, QuickReplies } from './block-kinds';
import { PromptCard } from './prompt-card';
import { PromptStatus } from './prompt-status';

export type ChatUiBlockProps = {
  block: ConversationUiBlock;
  /** On the row that holds the open question. */
  controller?: QuestionPromptController;
  serverId: string;
  onActivate?: () => void;
  /** The prompt's own, once the server has written it. */
  resolved?: PromptResolution;
};

/** A question with buttons or fields. Whatever was begun in it goes when it is closed. */
export function ChatUiBlock({
  block,
  controller,
  serverId,
  onActivate,
  resolved,
}: ChatUiBlockProps) {
  const { t } = useText();
  const { spec, state } = block;
  // Bridges the time between sending and the server's own account of the answer. `outcomeOf` uses
  // it only when the resolution says `answered`.
  const [ownOutcome, setOwnOutcome] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);
  // The role counts on the server this block belongs to, not on any other in the workspace.
  const administers = useMobileWorkspaceSelector(({ servers }) =>
    canAdministerServer(servers.find(({ id }) => id === serverId)?.role),
  );
  const resolution = resolved ?? controller?.resolution;
  // Either source can close the card: a block that is still `pending` is closed as soon as there
  // is any resolution.
  const isClosed = state.status !== 'pending' || resolution !== undefined;
  // Without a controller the questions are drawn but cannot be answered; `onActivate`, if given,
  // then adds a button to make this row the active one.
  const disabled = !controller || controller.disabled || isClosed;
  const locked = !controller || controller.locked || isClosed;
  const mayAct = (actionId: string) => administers || !uiBlockActionIsPrivileged(spec, actionId);

  const answering: BlockAnswering = {
    disabled,
    locked,
    mayAct,
    async respond(response) {
      // `disabled` dates from the last render, while `isSubmitting` is asked at the moment of the
      // press, so it can stop a second press that comes before the next render. `false` tells the
      // caller that nothing was sent.
      if (disabled || controller.isSubmitting()) return false;
      const clean = validateUiBlockResponse(spec, response);
      setIsInvalid(!clean);
      // The role is checked for the action in the validated response, which is the one that gets
      // sent. A refused role returns `false` without the notice about invalid input.
      if (!clean || !mayAct(clean.actionId)) return false;
      // Stored before the wait, so the text is there if the resolution arrives while `submit` is
      // still running.
      setOwnOutcome(uiBlockOutcomeText(spec, clean));
      await controller.submit(blockAnswers(spec, clean));
      // Reached only when `submit` has resolved; if it rejects, the caller of `respond` gets the
      // error.
      return true;
    },
    // Takes the notice about invalid input away until the next `respond` judges the answer again.
    revise: () => setIsInvalid(false),
  };

  const title =
    spec.title ?? t(spec.type === 'quick_replies' ? 'uiBlock.quick.label' : 'uiBlock.menu.label');
  // Cancelling submits an empty set of answers. A closed card, or one without a controller, is
  // given no cancel.
  return (
    <PromptCard
      label={spec.title ?? t('uiBlock.menu.label')}
      title={title}
      disabled={disabled}
      onCancel={isClosed ? undefined : controller && (() => controller.submit({}))}
    >
      {spec.body && (
        <Box px="gutter">
          <ChatMarkdown body={spec.body} mine={false} agents={[]} streaming={false} />
        </Box>
      )}
      {isClosed ? (
        <Box px="gutter">
          <Text variant="small" tone="text2" selectable>
            {outcomeOf(block, resolution, ownOutcome) || t(statusOf(block, resolution))}
          </Text>
        </Box>
      ) : (
        <>
          <OpenBlock block={block} answering={answering} />
          {!controller && onActivate && (
            <Box px="gutter">
              <Button label={t('mobile.chat.question.answerForm')} onPress={onActivate} />
            </Box>
          )}
          {isInvalid && (
            <Box px="gutter">
              <Text variant="caption" tone="bad" accessibilityRole="alert">
                {t('uiBlock.form.invalid')}
              </Text>
            </Box>
          )}
          {controller && (
            <PromptStatus
              controller={controller}
              canSend={!controller.disabled || controller.pending}
              serverId={serverId}
            />
          )}
        </>
      )}
    </PromptCard>
  );
}

type OpenBlockProps = { block: ConversationUiBlock; answering: BlockAnswering };

/**
 * Only `confirm` needs something from the block's state; the other types are drawn from `spec`
 * alone.
 */
function OpenBlock({ block: { spec, state }, answering }: OpenBlockProps) {
  switch (spec.type) {
    case 'quick_replies':
      return <QuickReplies spec={spec} answering={answering} />;
    case 'menu':
      return <Menu spec={spec} answering={answering} />;
    case 'choice':
      return <Choice spec={spec} answering={answering} />;
    case 'confirm':
      return <Confirm spec={spec} autoAnswer={state.autoAnswer} answering={answering} />;
    case 'form':
      return <BlockForm spec={spec} answering={answering} />;
  }
}

/** What was answered, as the server tells it; until it does, as this card has sent it. */
function outcomeOf(
  { spec, state }: ConversationUiBlock,
  resolution: PromptResolution | undefined,
  ownOutcome: string,
): string {
  // The first source that has something wins. An empty result makes the card fall back to
  // `statusOf`, as when a prompt was cancelled after this card had stored its own text.
  if (state.outcome) return state.outcome;
  if (state.response) return uiBlockOutcomeText(spec, state.response);
  return resolution?.status === 'answered' ? ownOutcome : '';
}

/**
 * Meant for closed cards only: whatever is neither cancelled nor answered reads as expired, and
 * that would include a pending block.
 */
function statusOf({ state }: ConversationUiBlock, resolution: PromptResolution | undefined) {
  if (resolution?.status === 'cancelled') return 'uiBlock.status.closed';
  const isAnswered = state.status === 'answered' || resolution?.status === 'answered';
  return isAnswered ? 'uiBlock.status.answered' : 'uiBlock.status.expired';
}
