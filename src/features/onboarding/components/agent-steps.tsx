/*
 * Draws the look, name, role, task and ready steps of the first-run flow. The components keep no
 * flow state of their own: each reads the `Onboarding` object, and typed text and tapped ideas
 * alike go back to it as partial fields through `edit`. The four steps with a hero spread `lookOf`
 * into it, so the agent's face and mood follow the profile and the state.
 */
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { AgentAppearancePicker } from '#/features/agents/components/agent-appearance-picker';
import { InstructionsLimit } from '#/features/agents/components/instructions-limit';
import { useText } from '#/i18n/text-bundle';
import { Chip, Chips } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { ONBOARDING_ROLES } from '../model/onboarding-roles';
import { canGoOn, FIRST_TASK_LIMIT, onboardingMood } from '../model/onboarding-steps';
import type { Onboarding } from '../model/use-onboarding';
import { IdeaList, StepError, StepHero, StepIntro } from './onboarding-step-views';

// The steps in which the user makes the agent.

type StepProps = { onboarding: Onboarding };

/**
 * Takes seed and hue from the state, not from the profile. Only an agent of the user's own passes
 * through this step, and for such an agent `onboardingProfile` hands both on unchanged.
 */
export function LookStep({ onboarding: { state, edit } }: StepProps) {
  const { t } = useText();
  return (
    <>
      <StepIntro
        title={t('mobile.onboarding.custom.title')}
        body={t('mobile.onboarding.custom.body')}
      />
      <AgentAppearancePicker
        seed={state.seed}
        hue={state.hue}
        name={state.name}
        onSeedChange={(seed) => edit({ seed })}
        onHueChange={(hue) => edit({ hue })}
      />
    </>
  );
}

/** What the hero of each step shows of the agent. */
const lookOf = ({ state, profile: { seed, hue } }: Onboarding) => ({
  seed,
  hue,
  mood: onboardingMood(state),
});

/**
 * `as const` keeps the literal keys that `t` takes. A tap stores the translated name, not the key.
 */
const NAME_IDEAS = [
  'mobile.onboarding.name.idea1',
  'mobile.onboarding.name.idea2',
  'mobile.onboarding.name.idea3',
  'mobile.onboarding.name.idea4',
] as const;

/**
 * The field holds the raw text so that spaces can be typed, while the title uses the trimmed name:
 * " Ada " greets "Ada", and blanks alone still show the question. The keyboard's own key is held
 * to `canGoOn`, as the button is.
 */
export function NameStep({ onboarding }: StepProps) {
  const { t } = useText();
  const { state, profile, edit, next } = onboarding;
  const name = state.name.trim();
  return (
    <>
      <StepHero
        {...lookOf(onboarding)}
        title={
          name
            ? t('mobile.onboarding.name.greeting', { name })
            : t('mobile.onboarding.name.question')
        }
        caption={profile.roleTitle}
      />
      <Field
        label={t('mobile.onboarding.name.label')}
        placeholder={t('mobile.onboarding.name.placeholder')}
        value={state.name}
        maxLength={INPUT_LIMITS.agentName}
        autoCapitalize="words"
        autoFocus
        returnKeyType="next"
        submitBehavior="submit"
        onChangeText={(text) => edit({ name: text })}
        onSubmit={() => canGoOn(state) && next()}
      />
      <Chips>
        {NAME_IDEAS.map((idea) => (
          <Chip key={idea} label={t(idea)} onPress={() => edit({ name: t(idea) })} />
        ))}
      </Chips>
    </>
  );
}

/**
 * The field has no `maxLength`, so a long text is kept whole and `canGoOn` holds the button back
 * until it is shortened. An empty role may pass. An idea replaces all that was typed.
 */
export function RoleStep({ onboarding }: StepProps) {
  const { t } = useText();
  const { state, edit } = onboarding;
  return (
    <>
      <StepHero {...lookOf(onboarding)} title={t('mobile.onboarding.role.question')} />
      <Field
        label={t('mobile.onboarding.custom.roleLabel')}
        placeholder={t('mobile.onboarding.custom.rolePlaceholder')}
        value={state.description}
        multiline
        onChangeText={(description) => edit({ description })}
      />
      <InstructionsLimit text={state.description} />
      <IdeaList
        ideas={ONBOARDING_ROLES.map(({ description }) => t(description))}
        onPick={(description) => edit({ description })}
      />
    </>
  );
}

/**
 * Field and ideas are locked while the agent is being made, because `onboardingFlow` drops edits
 * during that time. After a failure the task is still in the state, and the error stands below it.
 */
export function TaskStep({ onboarding }: StepProps) {
  const { t } = useText();
  const { state, profile, error, edit } = onboarding;
  return (
    <>
      <StepHero
        {...lookOf(onboarding)}
        title={t('mobile.onboarding.task.question')}
        caption={profile.roleTitle}
      />
      <Field
        label={t('mobile.onboarding.task.label')}
        placeholder={t('mobile.onboarding.task.placeholder')}
        value={state.task}
        multiline
        maxLength={FIRST_TASK_LIMIT}
        editable={!state.creating}
        onChangeText={(task) => edit({ task })}
      />
      {error && <StepError>{error}</StepError>}
      <IdeaList
        ideas={profile.ideas.map((idea) => t(idea))}
        disabled={state.creating}
        onPick={(task) => edit({ task })}
      />
    </>
  );
}

/**
 * The state keeps the name as typed, so it is trimmed again here. Without `created` the caption
 * falls back to the text about the role.
 */
export function ReadyStep({ onboarding }: StepProps) {
  const { t } = useText();
  const { created, name: typed } = onboarding.state;
  const name = typed.trim();
  return (
    <StepHero
      {...lookOf(onboarding)}
      stamp={t('mobile.onboarding.ready.stamp')}
      title={t('mobile.onboarding.ready.title', { name })}
      caption={
        created?.withTask
          ? t('mobile.onboarding.ready.bodyTask', { name })
          : t('mobile.onboarding.ready.bodyRole', { name })
      }
    />
  );
}
