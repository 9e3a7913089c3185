import { memo } from 'react';
import {
  CLOSED_TEXTS,
  LegacyQuestionPrompt,
  type LegacyQuestionPromptProps,
} from '#/features/requests/components/legacy-question-prompt';
import { useText } from '#/i18n/text-bundle';
import { AskCard } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';

type Props = LegacyQuestionPromptProps & {
  /** Makes these the questions that can be answered: a channel may have several at a time. */
  onActivate: () => void;
};

/** What one agent of a channel asks: the questions to answer, a way to them, or what came of them. */
export const ChannelQuestionCard = memo(function ChannelQuestionCard({
  onActivate,
  ...question
}: Props) {
  const { t } = useText();
  const { prompt, controller } = question;
  const resolution = prompt.resolution ?? controller?.resolution;
  if (controller && !resolution) return <LegacyQuestionPrompt {...question} />;
  return (
    <AskCard
      title={prompt.questions[0]?.question ?? t('mobile.chat.question.form')}
      detail={resolution && t(CLOSED_TEXTS[resolution.status])}
    >
      {!resolution && (
        <Box pt="m">
          <Button label={t('mobile.chat.question.answerForm')} onPress={onActivate} />
        </Box>
      )}
    </AskCard>
  );
});
