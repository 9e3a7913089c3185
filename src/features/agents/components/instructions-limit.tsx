import { useText } from '#/i18n/text-bundle';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { INSTRUCTIONS_LIMIT, instructionsTooLong } from '../model/instructions-length';

/** From here on, the user is told how much there is. */
const NEAR_LIMIT = 0.9 * INSTRUCTIONS_LIMIT;

/** Stands below the field in which an agent's instructions are typed. */
export function InstructionsLimit({ text }: { text: string }) {
  const { t, format } = useText();
  const limit = format.number(INSTRUCTIONS_LIMIT);
  const tooLong = instructionsTooLong(text)
    ? t('mobile.agent.instructions.tooLong', { limit })
    : undefined;
  useSpokenRegion(tooLong);
  if (text.length < NEAR_LIMIT) return null;
  return (
    <Box px="gutter" gap="xs">
      <Text variant="caption" tone="text3">
        {t('mobile.agent.instructions.length', { length: format.number(text.length), limit })}
      </Text>
      {tooLong && (
        <Text variant="caption" tone="bad" accessibilityRole="alert">
          {tooLong}
        </Text>
      )}
    </Box>
  );
}
