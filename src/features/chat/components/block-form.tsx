/*
 * Lets the user fill in a form, in steps or all at once, checks it and sends the answers. Values
 * and problems are kept per field id for the whole form, so moving between steps loses nothing.
 * Going forward checks the step on view, and submitting checks all steps and leads back to the
 * first one with a problem. After an attempt that leaves the form standing, secret values are
 * cleared and asked for again.
 */
import { use, useEffect, useRef, useState } from 'react';
import { isSecretFormField, type UiFormSpec } from '#/contracts/question-blocks/ui-block-form';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type BlockAnswering, initialBlockValues } from '../model/block-answers';
import { type FormProblems, formProblems, formResponse, shownFields } from '../model/block-form';
import { DOUBLE_TAP_MS, useTimeToRead } from '../model/use-time-to-read';
import { BlockOption } from './block-option';
import { ShowHeldItem } from './conversation-scroller';
import { FormField } from './form-field';

type Props = { spec: UiFormSpec; answering: BlockAnswering };

/**
 * One shared empty map serves as the start. It must never be changed in place, which holds because
 * the setters replace the map.
 */
const NO_PROBLEMS: FormProblems = new Map();

/** Fields to fill in, spread over steps where there are many. */
export function BlockForm({ spec, answering }: Props) {
  const { t } = useText();
  const { disabled, respond, revise } = answering;
  // The initial values are taken from the spec on the first render only. A later spec does not
  // reset what has been typed.
  const [values, setValues] = useState(() => initialBlockValues(spec));
  const [problems, setProblems] = useState(NO_PROBLEMS);
  const [step, setStep] = useState(0);
  // The count starts again with each step. Until it is over the buttons ignore touches, so the
  // second tap of a double tap on "next" cannot act on the step that has just appeared.
  const isRead = useTimeToRead(step, DOUBLE_TAP_MS);
  useStartOf(step);
  const { steps } = spec;
  // A form without steps is its own last step, so its button submits straight away.
  const isLast = !steps || step === steps.length - 1;
  const fields = shownFields(spec, values, step);

  const setValue = (id: string, value: string) => {
    // A disabled form also drops late changes, before `revise` is called.
    if (disabled) return;
    revise();
    // The map is copied so that React sees a new value, and built from the latest state so that
    // two quick changes do not undo each other.
    setValues((now) => new Map(now).set(id, value));
    // Only the edited field loses its mark. The others keep theirs until the next check.
    setProblems((now) => new Map([...now].filter(([fieldId]) => fieldId !== id)));
  };

  /** Tells what is wrong, and whether nothing is. */
  const passes = (found: FormProblems) => {
    setProblems(found);
    return found.size === 0;
  };
  const goTo = (next: number) => {
    // Going back is free. Going forward checks only the current step: a jump from step 0 to step 2
    // does not check step 1, which `submit` catches later.
    if (next <= step || passes(formProblems(spec, values, step))) setStep(next);
  };

  const showFirstOf = (ids: readonly string[]) => {
    // The order of the steps decides, not that of the ids. With steps holding a, b and c, the ids
    // c and b lead to step 1. Without steps it stays at 0.
    const first = steps?.findIndex((one) => one.fields.some((id) => ids.includes(id)));
    setStep(first ?? 0);
  };

  async function submit(): Promise<void> {
    // No step is given here, so the whole form is checked.
    const found = formProblems(spec, values);
    if (!passes(found)) {
      showFirstOf([...found.keys()]);
      return;
    }
    // A falsy result ends here and leaves all values as they are, the secret ones included.
    if (!(await respond(formResponse(spec, values)))) return;
    // The form is still there, so this has failed. What is secret is kept nowhere, and is typed again.
    const secrets = shownFields(spec, values)
      .filter((field) => isSecretFormField(field) && values.get(field.id))
      .map(({ id }) => id);
    // Only secret fields that are shown and were filled in count. With none, the user stays on the
    // current step.
    if (secrets.length === 0) return;
    // A removed value reads as an empty string in the field, so the user sees what has to be typed
    // again.
    setValues((now) => new Map([...now].filter(([id]) => !secrets.includes(id))));
    showFirstOf(secrets);
  }

  const goOn = () => {
    if (!passes(formProblems(spec, values, step))) return;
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
                disabled={disabled}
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
        <FormField
          key={field.id}
          field={field}
          value={values.get(field.id) ?? ''}
          problem={problems.get(field.id)}
          disabled={disabled}
          onChange={(value) => setValue(field.id, value)}
        />
      ))}
      {fields.some(({ id }) => problems.has(id)) && (
        // The marked fields may lie out of sight.
        <Box px="gutter">
          <Text variant="caption" tone="bad">
            {t('uiBlock.form.invalid')}
          </Text>
        </Box>
      )}
      <HStack gap="m" px="gutter" style={{ pointerEvents: isRead ? 'auto' : 'none' }}>
        {step > 0 && (
          <Button
            flex
            label={t('uiBlock.form.back')}
            disabled={disabled}
            onPress={() => setStep(step - 1)}
          />
        )}
        <Button
          flex
          variant="primary"
          label={isLast ? (spec.submit ?? t('uiBlock.form.submit')) : t('uiBlock.form.next')}
          disabled={disabled}
          onPress={goOn}
        />
      </HStack>
    </>
  );
}

/** The button that leads to the next step lies at the end of this one, and the next is read from its start. */
function useStartOf(step: number): void {
  // The ref starts at the first step, so opening the form does not scroll. A new `show` function
  // alone runs the effect but does nothing, since the step is still the same.
  const show = use(ShowHeldItem);
  const shown = useRef(step);
  useEffect(() => {
    if (step === shown.current) return;
    shown.current = step;
    show();
  }, [step, show]);
}
