/*
 * Makes chat rows that ask something, and shows them with a pretended host behind. plainQuestions
 * wraps bare questions, and questionBlock builds on it to add the block they come from.
 * SampleQuestion hands a row to the app's own prompt controller, along with a respond function
 * that waits and, if asked to, fails once.
 */
import { useState } from 'react';
import type {
  AgentPromptQuestion,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import { uiBlockFallbackQuestions } from '#/contracts/question-blocks/ui-block-fallback';
import type { UiBlockState } from '#/contracts/question-blocks/ui-block-record';
import type { UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';

import type { ChatQuestionRow } from '#/features/message-content/model/chat-rows';
import { ChatQuestionPrompt } from '#/features/requests/components/chat-question-prompt';
import { useQuestionPrompt } from '#/features/requests/model/question-prompt';
import { Box } from '#/ui/primitives/box';

const HOST_MS = 800;

export const plainQuestions = (
  id: string,
  questions: AgentPromptQuestion[],
  resolution: PromptResolution | null = null,
): ChatQuestionRow => ({
  kind: 'question',
  id,
  prompt: { requestId: id, questions, resolution },
});

/**
 * The questions derived from the spec go into the prompt beside the block itself, and one id
 * serves as row, request and block id.
 */
export const questionBlock = (
  id: string,
  spec: UiBlockSpec,
  state: UiBlockState = { status: 'pending' },
): ChatQuestionRow => ({
  ...plainQuestions(id, uiBlockFallbackQuestions(spec)),
  uiBlock: { version: 1, blockId: id, spec, state },
});

type Props = {
  row: ChatQuestionRow;
  /** Another question is the one to answer now. */
  isIdle?: boolean;
  isOffline?: boolean;
  /** The first answer gets lost on its way. */
  failsOnce?: boolean;
};

/** Questions that an agent has asked, and its host, which takes a moment for each answer. */
export function SampleQuestion({ row, isIdle, isOffline, failsOnce }: Props) {
  const [isActive, setIsActive] = useState(!isIdle);
  const [willFail, setWillFail] = useState(failsOnce);
  const respond = async () => {
    await new Promise((resolve) => setTimeout(resolve, HOST_MS));
    setWillFail(false);
    // willFail belongs to the render in which respond was made, so it is still true here although
    // the line above has set the state to false. A respond from a later render sees false and goes
    // through.
    if (willFail) throw new Error('The answer got lost.');
  };
  // Hooks must run on every render, so the controller is made even for an idle question; the
  // prompt gets it only once isActive is true.
  const controller = useQuestionPrompt('mira', row, !isOffline, respond);
  return (
    <Box px="gutter">
      <ChatQuestionPrompt
        prompt={row.prompt}
        uiBlock={row.uiBlock}
        controller={isActive ? controller : undefined}
        canSend={!isOffline}
        serverId={isOffline ? 'away' : 'studio'}
        onActivate={() => setIsActive(true)}
      />
    </Box>
  );
}
