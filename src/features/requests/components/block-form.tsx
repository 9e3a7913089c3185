/*
 * Runs a form block from its first field to the sent answer. Typed values, marked problems and the
 * current step live in state here, while the rules for which fields show and what is wrong with
 * them come from the form model. Moving forward checks the current step, and submitting checks the
 * whole form and jumps to the first step with a problem. If sending fails, secret fields are
 * emptied and marked as required.
 */
import { use, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { SECOND_TAP_MS } from '#/base/second-tap';
import { isSecretFormField, type UiFormSpec } from '#/contracts/question-blocks/ui-block-form';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';
import { type BlockAnswering, initialBlockValues } from '../model/block-answers';
import { type FormProblems, formProblems, formResponse, shownFields } from '../model/block-form';
import { QuestionScrollContext } from '../model/use-question-scroll';
import { BlockOption } from './block-option';
import { FormField } from './form-field';
import { ReadFirst } from './read-first';

type Props = { spec: UiFormSpec; answering: BlockAnswering };

/**
 * Shared as the starting state, so it must not be changed in place; the updates below build new
 * maps.
 */
const NO_PROBLEMS: FormProblems = new Map();

/** Fields to fill in, spread over steps where there are many. */
export function BlockForm({ spec, answering }: Props) {
  const { t } = useText();
  const { disabled, locked, respond, revise } = answering;
  const [values, setValues] = useState(() => initialBlockValues(spec));
  const [problems, setProblems] = useState(NO_PROBLEMS);
  /** Secret fields that had to be emptied. They are wanted again, also where an answer is optional. */
  const [lostIds, setLostIds] = useState<readonly string[]>([]);
  const [step, setStep] = useState(0);
  const { steps } = spec;
  // A form without steps is a single page, which counts as the last one.
  const isLast = !steps || step === steps.length - 1;
  const fields = shownFields(spec, values, step);
  // Looks only among the fields on screen, so a problem in another step sets neither the scroll
  // target nor the notice here.
  const firstWrong = fields.find(({ id }) => problems.has(id))?.id;
  // Counts failed checks. A second failure on the same step changes nothing else that the scroll
  // effect watches, and without this count it would not scroll again.
  const [attempts, setAttempts] = useState(0);
  const wrongPart = useShownPart(step, attempts);

  // An edit takes the mark off this field only; the others keep theirs until the next check. The
  // updates work on the newest state, so several edits before a render don't overwrite each other.
  const setValue = (id: string, value: string) => {
    if (locked) return;
    revise();
    setValues((now) => new Map(now).set(id, value));
    setLostIds((now) => now.filter((lostId) => lostId !== id));
    setProblems((now) => new Map([...now].filter(([fieldId]) => fieldId !== id)));
  };

  // Without a step it covers the whole form. Emptied secrets come first as required, and since
  // later entries win in a Map, what formProblems says about the same field replaces that.
  const problemsNow = (ofStep?: number): FormProblems => {
    const lost = shownFields(spec, values, ofStep).filter(({ id }) => lostIds.includes(id));
    const wanted = lost.map(({ id }) => [id, 'required'] as const);
    return new Map([...wanted, ...formProblems(spec, values, ofStep)]);
  };
  /** Tells what is wrong, and whether nothing is. */
  const passes = (found: FormProblems) => {
    // Also runs when nothing was found, which clears the old marks.
    setProblems(found);
    if (found.size > 0) setAttempts((count) => count + 1);
    return found.size === 0;
  };
  // Going back is free. Going forward checks only the step being left: a jump from step 0 to step
  // 2 does not check step 1, which is left to submit.
  const goTo = (next: number) => {
    if (next <= step || passes(problemsNow(step))) setStep(next);
  };

  const showFirstOf = (ids: readonly string[]) => {
    const first = steps?.findIndex((one) => one.fields.some((id) => ids.includes(id)));
    // Without steps there is nothing to search, and the form stays on step 0.
    setStep(first ?? 0);
  };

  async function submit(): Promise<void> {
    const found = problemsNow();
    if (!passes(found)) {
      showFirstOf([...found.keys()]);
      return;
    }
    // Only a failed answer gets past this line.
    if (!(await respond(formResponse(spec, values)))) return;
    // The form is still there, so this has failed. What is secret is kept nowhere, and is typed again.
    const secrets = shownFields(spec, values)
      .filter((field) => isSecretFormField(field) && values.get(field.id))
      .map(({ id }) => id);
    // With no secret filled in, all values stay and the form can be sent again as it is.
    if (secrets.length === 0) return;
    setValues((now) => new Map([...now].filter(([id]) => !secrets.includes(id))));
    setLostIds(secrets);
    // Marks the fields directly, since problemsNow would still read the values from before they
    // were emptied. The result is not needed; the call is there for the marks and the raised
    // attempt count.
    passes(new Map(secrets.map((id) => [id, 'required'])));
    showFirstOf(secrets);
  }

  // On the last step the whole form is checked again in submit, which catches steps that were
  // jumped over.
  const goOn = () => {
    if (!passes(problemsNow(step))) return;
    if (isLast) void submit();
    else setStep(step + 1);
  };
  return (
    <>
      {steps && (
        <Box gap="m" px="gutter">
          <HStack wrap gap="m" role="tablist">
            {steps.map(({ title }, position) => (
              <BlockOption
                key={position}
                role="tab"
                label={title}
                selected={position === step}
                disabled={locked}
                onPress={() => goTo(position)}
              />
            ))}
          </HStack>
          {steps[step]?.description && (
            <Text variant="caption" tone="text2">
              {steps[step].description}
            </Text>
          )}
        </Box>
      )}
      {fields.map((field) => (
        <View
          key={field.id}
          ref={field.id === firstWrong ? wrongPart : undefined}
          style={{ gap: SPACE.m }}
        >
          <FormField
            field={field}
            value={values.get(field.id) ?? ''}
            problem={problems.get(field.id)}
            disabled={locked}
            onChange={(value) => setValue(field.id, value)}
          />
        </View>
      ))}
      {firstWrong !== undefined && (
        // The marked fields may lie out of sight.
        <Box px="gutter">
          <Text variant="caption" tone="bad">
            {t('uiBlock.form.invalid')}
          </Text>
        </Box>
      )}
      <ReadFirst shown={step} changeMs={SECOND_TAP_MS} row align="center" gap="m" px="gutter">
        {step > 0 && (
          <Button
            flex
            label={t('uiBlock.form.back')}
            disabled={locked}
            onPress={() => setStep(step - 1)}
          />
        )}
        <Button
          flex
          variant="primary"
          label={isLast ? (spec.submit ?? t('uiBlock.form.submit')) : t('uiBlock.form.next')}
          disabled={isLast ? disabled : locked}
          onPress={goOn}
        />
      </ReadFirst>
    </>
  );
}

/**
 * The button that leads on lies at the end of a step. What follows is read from its start, and where something
 * is wrong, the first of that comes into view.
 */
function useShownPart(step: number, attempts: number) {
  const { show } = use(QuestionScrollContext);
  const wrongPart = useRef<View>(null);
  // Remembers what was last scrolled for, without causing a render.
  const shown = useRef({ step, attempts });
  useEffect(() => {
    // Skips the first render, and runs caused only by a new show function, which would otherwise
    // move the page under the reader.
    if (step === shown.current.step && attempts === shown.current.attempts) return;
    shown.current = { step, attempts };
    // Effects run after the refs are set, so this is the first wrong field of the new render, or
    // null if there is none.
    show(wrongPart.current);
  }, [step, attempts, show]);
  return wrongPart;
}
