/*
 * Draws an agent's plan as a card: a header with the progress, and below it, while the card is
 * open, the explanation and the steps. The counts and the active step are worked out from the
 * steps on each render, so they can't drift from the row that was passed in. Whether the card is
 * open is kept by useOpenRow under the plan's id, not in this component. The header and the steps
 * share one way to mark a state.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LineMark } from '#/features/message-content/components/line-mark';
import type { ChatPlanRow, ChatPlanStep } from '#/features/message-content/model/chat-rows';
import { useText } from '#/i18n/text-bundle';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';
import { useOpenRow } from '../model/open-rows';

/**
 * Two points smaller than an icon. The circle's margin gives them back, one on each side, so that
 * the circle takes up as much room as the check and the spinner, and the text beside it stays put
 * when the state changes.
 */
const CIRCLE = SIZES.iconSmall - 2;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.m,
      minHeight: SIZES.minTouch,
      paddingHorizontal: SPACE.l,
      paddingVertical: SPACE.m,
      // The keyboard's ring: the card clips whatever is drawn around it.
      borderRadius: RADII.list,
      outlineOffset: -4,
    },
    circle: {
      width: CIRCLE,
      height: CIRCLE,
      margin: (SIZES.iconSmall - CIRCLE) / 2,
      borderWidth: 1.5,
      borderColor: colors.text3,
      borderRadius: RADII.pill,
    },
  }),
);

/** What an agent wants to do in a turn, and how far it is. */
export const ChatPlan = memo(function ChatPlan({ plan }: { plan: ChatPlanRow }) {
  const { t } = useText();
  const styles = useStyles();
  const [isExpanded, toggle] = useOpenRow(plan.id, true);
  const { steps, heading, explanation, stopped } = plan;
  const total = steps.length;
  // Counted by state, not by position: steps that are done, active and pending give 1 of 3.
  const done = steps.filter(({ state }) => state === 'done').length;
  // The first active step, should there be several. With none, the header falls back to the title
  // and the empty circle.
  const active = steps.find(({ state }) => state === 'active');
  // A stopped plan shows that it was stopped even if it has a heading.
  const title = stopped ? t('mobile.chat.plan.stopped') : (heading ?? t('mobile.chat.plan.title'));
  // The header's check asks for at least one step, because 0 of 0 would also count as complete.
  // Closed, the header shows the active step's text; its accessibility label keeps the title and
  // the counts either way.
  return (
    <Box bg="surface" border radius="list" overflowHidden>
      <Press
        accessibilityRole="button"
        accessibilityState={{ expanded: isExpanded }}
        accessibilityLabel={`${title}, ${t('mobile.chat.plan.summary', { done, total })}`}
        onPress={toggle}
        style={styles.header}
      >
        {total > 0 && done === total ? (
          <Icon glyph={GLYPHS.checkCircle1} tone="ok" size={SIZES.iconSmall} />
        ) : (
          <StepMark state={active ? 'active' : 'pending'} />
        )}
        <Box flex={1} align="flex-start">
          <Text variant="smallStrong" numberOfLines={1}>
            {isExpanded ? title : (active?.text ?? title)}
          </Text>
        </Box>
        <Text variant="small" tone="text3">
          {t('mobile.chat.plan.count', { done, total })}
        </Text>
        <Icon
          glyph={isExpanded ? GLYPHS.chevronDown : GLYPHS.chevronRight}
          tone="text3"
          size={SIZES.iconSmall}
        />
      </Press>
      {isExpanded && (
        <Box px="l" pb="l" gap="m">
          {explanation !== null && (
            <Text variant="small" tone="text3">
              {explanation}
            </Text>
          )}
          {steps.map((step) => (
            <PlanStep key={step.id} step={step} />
          ))}
        </Box>
      )}
    </Box>
  );
});

const STEP_TONES = { pending: 'text2', active: 'text', done: 'text3' } as const;

/**
 * Read out as one element that begins with the state's name, since tone, strike and mark show the
 * state only to the eye.
 */
const PlanStep = memo(function PlanStep({ step: { state, text } }: { step: ChatPlanStep }) {
  const stateName = useText().t(`mobile.chat.plan.state.${state}`);
  return (
    <HStack accessible accessibilityLabel={`${stateName}, ${text}`} align="flex-start" gap="m">
      <LineMark variant="body" label={stateName}>
        <StepMark state={state} />
      </LineMark>
      <Box flex={1} align="flex-start">
        <Text tone={STEP_TONES[state]} strike={state === 'done'} style={{ maxWidth: '100%' }}>
          {text}
        </Text>
      </Box>
    </HStack>
  );
});

/**
 * Whatever is neither active nor pending ends at the check, so a state added to the type would
 * look done here until it gets its own branch.
 */
function StepMark({ state }: Pick<ChatPlanStep, 'state'>) {
  const styles = useStyles();
  if (state === 'active') return <Spinning size={SIZES.iconSmall} />;
  if (state === 'pending') return <View style={styles.circle} />;
  return <Icon glyph={GLYPHS.checkCircle1} tone="text3" size={SIZES.iconSmall} />;
}
