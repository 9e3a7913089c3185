/*
 * Lets the user type the answer to a secret question into a masked field and send it by button or
 * keyboard. The draft is held by the controller, not here, and goes out through the same answer
 * function as a picked option.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useText } from '#/i18n/text-bundle';
import { SendButton } from '#/ui/blocks/composer';
import { Box, HStack } from '#/ui/primitives/box';
import { DISABLED_OPACITY } from '#/ui/primitives/press';
import { SPACE } from '#/ui/tokens';
import type { QuestionPromptController } from '../model/request-types';
import { CardField } from './prompt-card';

type Props = { question: string; controller: QuestionPromptController };

/** Takes an answer that nobody reads over the user's shoulder, and that the chat does not keep. */
export function PrivateAnswer({ question, controller }: Props) {
  const { t } = useText();
  const { disabled, locked, draft, setDraft, answer } = controller;
  // Blanks around the answer are not sent, yet stay in the field while typing: " abc " goes out as
  // "abc".
  const text = draft.trim();
  // The keyboard's send key gets here even while the button is disabled, so the same two
  // conditions are checked again.
  const send = () => {
    if (text !== '' && !disabled) void answer([text]);
  };
  return (
    <HStack style={{ paddingRight: SPACE.gutter }}>
      <Box flex={1}>
        <CardField
          accessibilityLabel={t('mobile.chat.question.customAnswerFor', { question })}
          placeholder={t('mobile.chat.question.privatePlaceholder')}
          secureTextEntry
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="off"
          editable={!locked}
          maxLength={INPUT_LIMITS.promptAnswerText}
          value={draft}
          onChangeText={setDraft}
          onSubmit={send}
          submitBehavior="submit"
          enterKeyHint="send"
          style={locked && { opacity: DISABLED_OPACITY }}
        />
      </Box>
      <SendButton
        label={t('mobile.chat.question.sendCustomAnswer')}
        disabled={disabled || text === ''}
        onPress={send}
      />
    </HStack>
  );
}
