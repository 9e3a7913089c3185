/*
 * Shows the questions an agent asks in a chat, either open for answering or as a summary of how
 * they ended. A resolution is looked for first, then a controller; when there is only a
 * controller, the card draws its current question. The index, the reply-in-chat choice, the locks
 * and the sending belong to that controller, so the components here read from it and call back
 * into it. Picking an option or skipping ends in its answer function, closing the card in its
 * submit function.
 */
import { memo, useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { SECOND_TAP_MS } from '#/base/second-tap';
import type {
  AgentPromptQuestion,
  AgentQuestionPrompt,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import { promptAnswerLabel } from '#/features/workspace/model/conversations/prompt-answers';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { SIZES, SPACE } from '#/ui/tokens';
import type { QuestionPromptController } from '../model/request-types';
import { PrivateAnswer } from './private-answer';
import { CARD_BUTTON, PromptCard } from './prompt-card';
import { PromptOption } from './prompt-option';
import { PromptStatus } from './prompt-status';
import { ReadFirst } from './read-first';

export type LegacyQuestionPromptProps = {
  prompt: AgentQuestionPrompt;
  /** On the row that holds the open questions. */
  controller?: QuestionPromptController;
  /**
   * Disables nothing here. It goes on to the status, which mentions an absent server only while
   * this is false.
   */
  canSend: boolean;
  serverId: string;
};

/** Questions with plain answers, one after the other; once they are closed, what came of them. */
export const LegacyQuestionPrompt = memo(function LegacyQuestionPrompt({
  prompt,
  controller,
  ...serverState
}: LegacyQuestionPromptProps) {
  // The prompt's own resolution wins; the controller's fills in while the prompt has none.
  const resolution = prompt.resolution ?? controller?.resolution;
  if (resolution || !controller) {
    // With neither a resolution nor a controller there is nothing that could take an answer, so
    // the questions count as expired.
    const closed = resolution ?? { status: 'expired' };
    return <ClosedQuestions questions={prompt.questions} resolution={closed} />;
  }
  // A controller may have no current question; the row then stays empty instead of showing a card
  // without a title.
  if (!controller.question) return null;
  return (
    <OpenQuestions
      {...serverState}
      question={controller.question}
      total={prompt.questions.length}
      controller={controller}
    />
  );
});

/** What became of questions that can't be answered any more. */
export const CLOSED_TEXTS = {
  answered: 'mobile.chat.question.answersSent',
  cancelled: 'mobile.chat.question.formCancelled',
  expired: 'mobile.chat.question.formExpired',
} as const;

/**
 * The questions are listed with their answers only if they were answered. Cancelled and expired
 * ones come down to the status line, whose text is looked up by status, so a new status needs an
 * entry in CLOSED_TEXTS.
 */
function ClosedQuestions({
  questions,
  resolution,
}: {
  questions: readonly AgentPromptQuestion[];
  resolution: PromptResolution;
}) {
  const { t } = useText();
  const isAnswered = resolution.status === 'answered';
  return (
    <Box bg="surface" border radius="list" p="l" gap="m" self="flex-start" maxWidth="92%">
      <HStack gap="s">
        {isAnswered && <Icon glyph={GLYPHS.check} tone="ok" size={SIZES.iconSmall} />}
        <Text variant="smallStrong" tone="text2" style={{ flexShrink: 1 }}>
          {t(CLOSED_TEXTS[resolution.status])}
        </Text>
      </HStack>
      {isAnswered &&
        questions.map((question) => (
          <Box key={question.id} gap="xxs">
            <Text variant="small" tone="text2">
              {question.question}
            </Text>
            <Text selectable>{promptAnswerLabel(question, resolution, t)}</Text>
          </Box>
        ))}
    </Box>
  );
}

/**
 * The controller is optional in the outer props; the intersection makes it required, so nothing
 * below has to check for it.
 */
type OpenQuestionsProps = Omit<LegacyQuestionPromptProps, 'prompt'> & {
  question: AgentPromptQuestion;
  total: number;
  controller: QuestionPromptController;
};

/**
 * The inner ReadFirst stands outside the keyed view: it stays mounted from one question to the
 * next and can notice that the shown id changes, while the key gives the answers a fresh view each
 * time. Cancelling submits an empty set of answers.
 */
function OpenQuestions({ question, total, controller, canSend, serverId }: OpenQuestionsProps) {
  const { t } = useText();
  const { disabled, submit } = controller;
  // Keeps the id from the first render, as the state has no setter. The question that the card
  // opens with therefore does not fade in, not even when the user comes back to it; the others do.
  const [firstId] = useState(question.id);
  useSpokenChanges(question.question);
  return (
    <PromptCard
      label={t('mobile.chat.question.form')}
      title={question.question}
      disabled={disabled}
      onCancel={() => submit({})}
    >
      {total > 1 && <Position total={total} controller={controller} />}
      <ReadFirst shown={question.id} changeMs={SECOND_TAP_MS}>
        <Animated.View
          key={question.id}
          style={[{ gap: SPACE.xs }, question.id !== firstId && APPEARING]}
        >
          <Answers question={question} controller={controller} />
        </Animated.View>
      </ReadFirst>
      <PromptStatus controller={controller} canSend={canSend} serverId={serverId} canRetry />
    </PromptCard>
  );
}

function Position({ total, controller }: { total: number; controller: QuestionPromptController }) {
  const { t } = useText();
  // The index counts from zero, the text from one: with three questions, index 2 reads as 3 and is
  // the last, so the button for the next one is off. These two bounds are what keeps setIndex
  // within the list here.
  const { index, locked, setIndex } = controller;
  return (
    <HStack px="gutter" gap="xl">
      <Text variant="caption" tone="text2" flex={1}>
        {t('mobile.chat.question.position', { current: index + 1, total })}
      </Text>
      <IconButton
        variant="plain"
        glyph={GLYPHS.chevronLeft}
        size={CARD_BUTTON}
        iconSize={SIZES.iconSmall}
        label={t('mobile.chat.question.previous')}
        disabled={locked || index === 0}
        onPress={() => setIndex(index - 1)}
      />
      <IconButton
        variant="plain"
        glyph={GLYPHS.chevronRight}
        size={CARD_BUTTON}
        iconSize={SIZES.iconSmall}
        label={t('mobile.chat.question.next')}
        disabled={locked || index === total - 1}
        onPress={() => setIndex(index + 1)}
      />
    </HStack>
  );
}

/**
 * Without a "to" frame, the fade ends at the view's own opacity. It runs when a view mounts, which
 * the key on the question's id brings about.
 */
const APPEARING: CSSStyle<ViewStyle> = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 200,
};

/**
 * Position 0 gives A and 2 gives C; the letters last up to position 25.
 */
const letterOf = (position: number) => String.fromCharCode('A'.charCodeAt(0) + position);

type AnswersProps = Pick<OpenQuestionsProps, 'question' | 'controller'>;

/**
 * Options and Skip send something at once and so follow "disabled"; replying in the chat merely
 * flips a choice and follows "locked". A secret question has no such choice and gets the private
 * field instead.
 */
function Answers({ question, controller }: AnswersProps) {
  const { t } = useText();
  const { disabled, locked, replyInChat, setReplyInChat, answer } = controller;
  // An answer is a list: an option sends its label as the one entry, Skip sends an empty list. The
  // promise is dropped on purpose, as the outcome shows through the controller.
  const pick = (answers: string[]) => {
    haptics.selection();
    void answer(answers);
  };
  return (
    <>
      {question.options?.map(({ label, description }, position) => (
        <PromptOption
          key={position}
          letter={letterOf(position)}
          label={label}
          description={description}
          disabled={disabled}
          onPress={() => pick([label])}
        />
      ))}
      {!question.isSecret && (
        <PromptOption
          label={t('mobile.chat.question.replyInChat')}
          description={t(
            replyInChat
              ? 'mobile.chat.question.replyInChatActive'
              : 'mobile.chat.question.replyInChatHint',
          )}
          selected={replyInChat}
          disabled={locked}
          onPress={() => setReplyInChat(!replyInChat)}
        />
      )}
      <HStack
        px="gutter"
        gap="m"
        minHeight={SIZES.minTouch}
        // The room for a finger is more than the eye needs.
        style={{ marginVertical: -SPACE.m }}
      >
        <Text variant="caption" tone="text2" flex={1}>
          {question.isSecret && t('mobile.chat.question.orTypeAnswer')}
        </Text>
        <Press
          accessibilityRole="button"
          hitSlop={{ top: 13, bottom: 13, left: SPACE.m, right: SPACE.m }}
          disabled={disabled}
          onPress={() => pick([])}
        >
          <Text variant="smallStrong" tone="accentText">
            {t('mobile.chat.question.skip')}
          </Text>
        </Press>
      </HStack>
      {question.isSecret && <PrivateAnswer question={question.question} controller={controller} />}
    </>
  );
}
