import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { QuestionPromptController } from '../model/request-types';

type Props = {
  controller: QuestionPromptController;
  canSend: boolean;
  serverId: string;
  /** Whoever answers with a button of the card presses that once more. */
  canRetry?: boolean;
};

/** What becomes of the answers to an agent. */
export function PromptStatus({ controller, canSend, serverId, canRetry = false }: Props) {
  const { t } = useText();
  const awayText = useAwayText();
  const { pending, disabled, failedAnswers, lostPrivateAnswer, submit } = controller;
  // Who may only read here is told so below the chat.
  const isAway = useServerPresence(serverId) !== 'online' && !canSend;
  const failure = t(
    lostPrivateAnswer
      ? 'mobile.chat.question.privateAnswerLost'
      : 'mobile.chat.question.sendFailed',
  );
  const sending = t('mobile.chat.question.sending');
  useSpokenRegion(pending ? sending : failedAnswers ? failure : '');
  // Without the private answer, the others alone are not what the user wanted to send.
  const isWhole = !lostPrivateAnswer && Object.keys(failedAnswers ?? {}).length > 0;
  if (!pending && !isAway && !failedAnswers) return null;
  return (
    <Box gap="xs" px="gutter">
      {pending && (
        <Text variant="caption" tone="text2" accessibilityLiveRegion="polite">
          {sending}
        </Text>
      )}
      {isAway && (
        <Text variant="caption" tone="text2">
          {awayText('mobile.chat.question.reconnect')}
        </Text>
      )}
      {failedAnswers && (
        <HStack gap="m">
          <Text variant="caption" tone="bad" accessibilityRole="alert" flex={1}>
            {failure}
          </Text>
          {canRetry && isWhole && (
            <Button
              label={t('common.retry')}
              disabled={disabled}
              onPress={() => submit(failedAnswers)}
            />
          )}
        </HStack>
      )}
    </Box>
  );
}
