/*
 * Draws the whole first-run flow as one screen whose header, body and buttons are chosen by
 * `state.step`. `useOnboarding` supplies the state and the callbacks, and the parts below only
 * read the one and call the other. Which step comes next, and whether the user may go on, is
 * decided in the step model, so a new step needs a place there and a case in `StepBody`. A step
 * without a case in `usePrimaryButton` gets the common "continue" button.
 */
import { Redirect } from 'expo-router';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { useText } from '#/i18n/text-bundle';
import { AboveKeyboard, useKeyboardVisible } from '#/platform/soft-keyboard';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { Header, HeaderAction, Screen } from '#/ui/blocks/screen-frame';
import { canGoOn, onboardingProgress, previousStep } from '../model/onboarding-steps';
import { type Onboarding, useOnboarding } from '../model/use-onboarding';
import { LookStep, NameStep, ReadyStep, RoleStep, TaskStep } from './agent-steps';
import { AgentStep, HelloStep } from './onboarding-step-views';
import { ServerChoice } from './server-choice';

/** Takes a new user to the chat with a first agent. */
export function OnboardingScreen() {
  const onboarding = useOnboarding();
  // Stands after the hook, since hooks must run in the same order on each render.
  if (!onboarding.isNeeded) return <Redirect href="/" />;
  return (
    <AboveKeyboard>
      <Screen
        // Each step begins at its top.
        key={onboarding.state.step}
        header={<StepHeader onboarding={onboarding} />}
        footer={<StepButtons onboarding={onboarding} />}
      >
        <StepBody onboarding={onboarding} />
      </Screen>
    </AboveKeyboard>
  );
}

type StepProps = { onboarding: Onboarding };

/**
 * Shows either the way back or the mark, never both: "hello" and "ready" have no previous step and
 * get the mark. The subtitle is missing on "hello" and "server", which are not counted. Skipping
 * is not offered at "ready" and is disabled during creation, where the flow would ignore it.
 */
function StepHeader({ onboarding: { state, isOnline, skip } }: StepProps) {
  const { t } = useText();
  const progress = onboardingProgress(state);
  const canStepBack = previousStep(state, isOnline) !== null;
  return (
    <Header
      title={VOSEL_BRAND.name}
      subtitle={progress ? t('mobile.onboarding.progress', progress) : undefined}
      back={canStepBack}
      mark={!canStepBack}
      right={
        state.step !== 'ready' && (
          <HeaderAction
            label={t('mobile.onboarding.skip')}
            disabled={state.creating}
            onPress={skip}
          />
        )
      }
    />
  );
}

/**
 * Has a case for each of the eight steps, so there is no default.
 */
function StepBody({ onboarding }: StepProps) {
  const { state, connecting, edit } = onboarding;
  switch (state.step) {
    case 'hello':
      return <HelloStep />;
    case 'server':
      return <ServerChoice connecting={connecting} />;
    case 'agent':
      // The choice is stored at once, and the header follows it: picking an agent of one's own
      // turns 1 of 4 into 1 of 6.
      return <AgentStep choice={state.choice} onChoiceChange={(choice) => edit({ choice })} />;
    case 'look':
      return <LookStep onboarding={onboarding} />;
    case 'name':
      return <NameStep onboarding={onboarding} />;
    case 'role':
      return <RoleStep onboarding={onboarding} />;
    case 'task':
      return <TaskStep onboarding={onboarding} />;
    case 'ready':
      return <ReadyStep onboarding={onboarding} />;
  }
}

/**
 * The second button creates the agent with an empty task and leaves `state.task` as typed, so the
 * text is still there if that fails.
 */
function StepButtons({ onboarding }: StepProps) {
  const { t } = useText();
  const { state, create } = onboarding;
  const primary = usePrimaryButton(onboarding);
  const isTyping = useKeyboardVisible();
  // Must come after the hooks above, or their order would change between steps.
  if (!primary) return null;
  return (
    <CallToAction>
      <Button
        wide
        variant="primary"
        label={primary.label}
        loading={state.creating}
        disabled={!canGoOn(state)}
        onPress={primary.onPress}
      />
      {/* Whoever types a task needs the room. */}
      {state.step === 'task' && !isTyping && (
        <Button
          wide
          label={t('mobile.onboarding.task.withoutTask')}
          disabled={state.creating}
          onPress={() => create('')}
        />
      )}
    </CallToAction>
  );
}

/** What leads on from the step; null where something else does. */
function usePrimaryButton(onboarding: Onboarding): { label: string; onPress: () => void } | null {
  const { t } = useText();
  const { state, profile, next, create, openChat } = onboarding;
  switch (state.step) {
    case 'hello':
      return { label: t('mobile.onboarding.hello.start'), onPress: next };
    case 'server':
      // The rows of this step lead on, and so does a server that comes online.
      return null;
    case 'agent': {
      const role = profile.roleTitle;
      // `roleTitle` is absent for an agent of the user's own, which selects the other label.
      const label = role
        ? t('mobile.onboarding.agent.choose', { role })
        : t('mobile.onboarding.agent.startFromScratch');
      return { label, onPress: next };
    }
    case 'task': {
      const label = state.creating
        ? t('mobile.onboarding.task.creating')
        : t('mobile.onboarding.task.create', { name: state.name.trim() });
      return { label, onPress: () => create(state.task) };
    }
    case 'ready':
      return { label: t('mobile.onboarding.ready.open'), onPress: openChat };
    default:
      // Serves "look", "name" and "role".
      return { label: t('mobile.onboarding.name.continue'), onPress: next };
  }
}
