/*
 * Translates between the structured response to a UI block and the answers to the plain questions
 * that can stand in for it. One direction writes option ids as labels under the question ids; the
 * other matches the answers back to ids and lets readResponse judge the result. Answers that do
 * not make a valid response become typed text, so what the user wrote is still delivered, except
 * for secrets. Both directions depend on the ids that uiBlockFallbackQuestions gives its
 * questions.
 */
import type { PromptAnswers } from '../conversation/question-prompts';
import { isBlank } from '../values/value-guards';
import { attempt, labelKey } from './ui-block-codecs';
import { uiBlockFallbackQuestions } from './ui-block-fallback';
import type { UiFormSpec } from './ui-block-form';
import { UI_BLOCK_LIMITS } from './ui-block-limits';
import {
  chosenTexts,
  clip,
  filledFormFields,
  optionLabel,
  readResponse,
  type UiBlockResponse,
  type UiBlockValues,
} from './ui-block-response';
import {
  UI_BLOCK_SUBMIT_ACTION_ID,
  UI_BLOCK_TEXT_ACTION_ID,
  UI_CHOICE_OTHER_KEY,
  UI_CHOICE_QUESTION_ID,
  UI_CHOICE_VALUES_KEY,
  UI_CONFIRM_ACTION_QUESTION_ID,
  UI_MENU_QUESTION_ID,
  UI_QUICK_REPLIES_QUESTION_ID,
  type UiBlockOption,
  type UiBlockSpec,
  type UiChoiceSpec,
  type UiConfirmSpec,
  uiMenuOptions,
} from './ui-block-spec';

/** The answers to the block's plain questions that say what a valid response says. */
export function uiBlockAnswersFromResponse(
  spec: UiBlockSpec,
  response: UiBlockResponse,
): PromptAnswers {
  const { actionId, values = {}, text = '' } = response;
  // A typed reply belongs to no option, so it goes whole to the first question, whatever the
  // block's type.
  if (actionId === UI_BLOCK_TEXT_ACTION_ID) {
    const [first] = uiBlockFallbackQuestions(spec);
    return first === undefined ? {} : { [first.id]: [text] };
  }
  switch (spec.type) {
    case 'confirm':
      return Object.fromEntries([
        [UI_CONFIRM_ACTION_QUESTION_ID, [optionLabel(spec.actions, actionId)]],
        ...Object.entries(values).map(([id, value]) => [id, [String(value)]]),
      ]);
    case 'quick_replies':
      return { [UI_QUICK_REPLIES_QUESTION_ID]: [optionLabel(spec.options, actionId)] };
    case 'menu':
      return { [UI_MENU_QUESTION_ID]: [optionLabel(uiMenuOptions(spec), actionId)] };
    case 'choice': {
      const texts = chosenTexts(spec, response);
      // A choice of several, or one with a text of the user's own, is answered as a single text
      // with one entry per line: 'Banana' and 'Cherry' become 'Banana\nCherry'. choiceResponse
      // splits it at the line breaks again.
      const isOneText = spec.multiple === true || Boolean(values[UI_CHOICE_OTHER_KEY]);
      return { [UI_CHOICE_QUESTION_ID]: isOneText ? [texts.join('\n')] : texts };
    }
    case 'form':
      return Object.fromEntries(
        filledFormFields(spec, response).map(({ field, text: entered }) => [field.id, [entered]]),
      );
  }
}

/**
 * The response that answers to the plain questions stand for: a structured one where they match the
 * block, else a typed one. Undefined when nothing was answered.
 */
export function uiBlockResponseFromAnswers(
  spec: UiBlockSpec,
  answers: PromptAnswers,
): UiBlockResponse | undefined {
  const questions = uiBlockFallbackQuestions(spec);
  // Secrets stay out of the summary, because it may be sent as readable text.
  const openQuestions = questions.filter(({ isSecret }) => !isSecret);
  const summary = openQuestions
    .map(({ id, header }) => ({ header, texts: answersTo(answers, id).filter(isFilled) }))
    .filter(({ texts }) => texts.length > 0)
    .map(({ header, texts }) => `${header}: ${texts.join(', ')}`)
    .join('\n');
  // Counted apart from the summary, so that a form whose only answer is a secret still gets its
  // chance as a structured response.
  const hasSecret = questions.some(({ id, isSecret }) => isSecret && firstAnswer(answers, id));
  if (summary === '' && !hasSecret) return undefined;

  const candidate = structuredResponse(spec, answers);
  // An InvalidUiBlock from the reader becomes undefined and leads to the typed text below; other
  // errors pass through.
  const response = candidate && attempt(() => readResponse(spec, candidate));
  if (response) return response;

  // A single open question is answered in the user's bare words, 'Apple\nBanana', without a
  // header. With several questions, or a secret one, the summary names the header of each answer.
  const [only, ...others] = questions;
  const typed =
    only && !only.isSecret && others.length === 0
      ? answersTo(answers, only.id).join('\n').trim()
      : '';
  const text = clip(typed || summary, UI_BLOCK_LIMITS.fieldValue);
  // A secret alone leaves no text, and a blank one would be refused.
  return text === '' ? undefined : { actionId: UI_BLOCK_TEXT_ACTION_ID, text };
}

/**
 * The own-property check keeps an id such as "constructor" from reaching a member inherited from
 * Object. An absent id gives an empty list.
 */
function answersTo(answers: PromptAnswers, id: string): string[] {
  return (Object.hasOwn(answers, id) && answers[id]) || [];
}

function isFilled(text: string): boolean {
  return !isBlank(text);
}

/**
 * Skips blank entries but returns the text untrimmed: [' ', ' GO '] gives ' GO ', and the matching
 * functions trim it.
 */
function firstAnswer(answers: PromptAnswers, id: string): string | undefined {
  return answersTo(answers, id).find(isFilled);
}

/** Undefined when an answer matches nothing; the reader still decides whether the rest is valid. */
function structuredResponse(
  spec: UiBlockSpec,
  answers: PromptAnswers,
): UiBlockResponse | undefined {
  switch (spec.type) {
    case 'confirm':
      return confirmResponse(spec, answers);
    case 'quick_replies':
      return replyResponse(spec.options, firstAnswer(answers, UI_QUICK_REPLIES_QUESTION_ID));
    case 'menu':
      return replyResponse(uiMenuOptions(spec), firstAnswer(answers, UI_MENU_QUESTION_ID));
    case 'choice':
      return choiceResponse(spec, answersTo(answers, UI_CHOICE_QUESTION_ID));
    case 'form':
      return formResponse(spec, answers);
  }
}

function replyResponse(
  options: readonly UiBlockOption[],
  answer: string | undefined,
): UiBlockResponse | undefined {
  const option = matchLabel(options, answer ?? '');
  return option && { actionId: option.id };
}

function confirmResponse(spec: UiConfirmSpec, answers: PromptAnswers): UiBlockResponse | undefined {
  const response = replyResponse(spec.actions, firstAnswer(answers, UI_CONFIRM_ACTION_QUESTION_ID));
  const values: UiBlockValues = {};
  for (const field of spec.fields ?? []) {
    const answer = 'select' in field ? firstAnswer(answers, field.select) : undefined;
    // The answer is already undefined for a field without a select; the repeated `in` check
    // narrows the type for the lines below.
    if (!('select' in field) || answer === undefined) continue;
    const option = matchOption(field.options, answer);
    // Gives up on the whole response rather than dropping the answer, so that the caller can still
    // send it as text.
    if (option === undefined) return undefined;
    values[field.select] = option;
  }
  // Without chosen values the response keeps no `values` key; without a matching action it stays
  // undefined.
  return response && Object.keys(values).length > 0 ? { ...response, values } : response;
}

function choiceResponse(
  spec: UiChoiceSpec,
  answers: readonly string[],
): UiBlockResponse | undefined {
  // The set drops repeats and keeps the order in which the options were named: 'banana, Apple'
  // gives b, then a. The number of options is left for readResponse to judge.
  const selected = new Set<string>();
  const typed: string[] = [];
  for (const answer of answers) {
    const options = choiceOptionsIn(spec.options, answer);
    if (options === undefined && spec.allowText !== true) return undefined;
    for (const option of options ?? []) selected.add(option.id);
    if (options !== undefined) continue;
    // Reached only when some part named no option and own text is allowed. Only whole lines are
    // matched here, so a comma inside the user's own text does not split it: 'Banana\nred, ripe'
    // selects Banana and keeps 'red, ripe'.
    for (const line of answer.split('\n').filter(isFilled)) {
      const option = matchLabel(spec.options, line);
      if (option) selected.add(option.id);
      else typed.push(line.trim());
    }
  }
  // Own text without any option is not sent as a choice; the caller turns it into a typed
  // response.
  if (typed.length > 0 && selected.size === 0) return undefined;
  return {
    actionId: UI_BLOCK_SUBMIT_ACTION_ID,
    values: {
      [UI_CHOICE_VALUES_KEY]: [...selected],
      ...(typed.length > 0 && { [UI_CHOICE_OTHER_KEY]: typed.join('\n') }),
    },
  };
}

function formResponse(spec: UiFormSpec, answers: PromptAnswers): UiBlockResponse | undefined {
  const values: UiBlockValues = {};
  for (const field of spec.fields) {
    const answer = firstAnswer(answers, field.id);
    // An unanswered field is left out; whether it may be missing is for readResponse to decide.
    if (answer === undefined) continue;
    switch (field.kind) {
      case 'select':
      case 'segmented': {
        const option = matchOption(field.options, answer);
        if (option === undefined) return undefined;
        values[field.id] = option;
        break;
      }
      case 'text':
      case 'textarea':
      case 'tags':
      case 'file':
        // These kinds keep the blanks around the answer, while the default case trims them: '
        // 2026-03-01 ' becomes '2026-03-01'.
        values[field.id] = answer;
        break;
      default:
        values[field.id] = answer.trim();
    }
  }
  return { actionId: UI_BLOCK_SUBMIT_ACTION_ID, values };
}

/**
 * Each pass covers all items before a looser one begins, so an exact label wins over one in
 * another case, and any label wins over an id, wherever they stand in the list.
 */
function matchLabel<Item extends UiBlockOption>(
  items: readonly Item[],
  text: string,
): Item | undefined {
  const wanted = text.trim();
  return (
    items.find(({ label }) => label === wanted) ??
    items.find(({ label }) => labelKey(label) === wanted.toLowerCase()) ??
    items.find(({ id }) => id === wanted)
  );
}

/**
 * Returns the option in the block's own spelling: ' live ' gives 'Live'.
 */
function matchOption(options: readonly string[], text: string): string | undefined {
  return options.find((option) => labelKey(option) === labelKey(text));
}

/** The options that a text names, on lines of their own or separated by "," or ";"; undefined when a part names none. */
function choiceOptionsIn(
  options: readonly UiBlockOption[],
  text: string,
): UiBlockOption[] | undefined {
  // A blank text names nothing but is no mismatch, so it does not spoil the other answers.
  if (isBlank(text)) return [];
  // The whole text, and below each whole line, is tried before splitting, so that a label
  // containing a comma or semicolon can still match.
  const whole = matchLabel(options, text);
  if (whole) return [whole];
  const found = text
    .split('\n')
    .filter(isFilled)
    .flatMap((line) => {
      const option = matchLabel(options, line);
      return option
        ? [option]
        : line
            .split(/[,;]/)
            .filter(isFilled)
            .map((part) => matchLabel(options, part));
    });
  // One unmatched part rejects the whole text. In 'banana, Apple;' the empty part after the
  // semicolon was filtered out, so both options are found.
  return found.every((option) => option !== undefined) ? found : undefined;
}
