/*
 * Turns a block specification into plain questions that can be answered with text. A switch on the
 * block's type picks a builder, and the builders meet in `question`, which cuts header, text and
 * options to the prompt limits. Labels that are too many for a prompt move into the question's
 * text as a dashed list. Confirm and form blocks can give several questions, while the other types
 * give exactly one. Nothing is kept between calls, and the specification itself is not changed.
 */
import type { AgentPromptOption, AgentPromptQuestion } from '../conversation/question-prompts';
import { INPUT_LIMITS } from '../values/input-limits';
import { isSecretFormField, type UiFormField, type UiFormSpec } from './ui-block-form';
import { clip } from './ui-block-response';
import {
  UI_CHOICE_QUESTION_ID,
  UI_CONFIRM_ACTION_QUESTION_ID,
  UI_MENU_QUESTION_ID,
  UI_QUICK_REPLIES_QUESTION_ID,
  type UiBlockSpec,
  type UiChoiceSpec,
  type UiConfirmField,
  type UiConfirmSpec,
  type UiMenuSpec,
  type UiQuickRepliesSpec,
  uiMenuOptions,
} from './ui-block-spec';

/**
 * The plain questions that stand for a block, so that any client can answer it with text.
 * Their ids are fixed by the block: the answer to a block travels as answers to them.
 */
export function uiBlockFallbackQuestions(spec: UiBlockSpec): AgentPromptQuestion[] {
  switch (spec.type) {
    case 'confirm':
      return confirmQuestions(spec);
    case 'quick_replies': {
      const labels = spec.options.map(({ label }) => label);
      return [replyQuestion(UI_QUICK_REPLIES_QUESTION_ID, spec, labels, labels)];
    }
    case 'menu': {
      const labels = uiMenuOptions(spec).map(({ label }) => label);
      // Without a title, the first three labels form the header: options A, B, C and D give "A / B
      // / C", while all four stay on offer as answers.
      return [replyQuestion(UI_MENU_QUESTION_ID, spec, labels, labels.slice(0, 3))];
    }
    case 'choice':
      return [choiceQuestion(spec)];
    case 'form':
      return formQuestions(spec);
  }
}

/**
 * Null `options` stay null and leave the question open for free text. Callers must not rely on a
 * label coming back at full length, since it may have been clipped here.
 */
function question(
  id: string,
  header: string,
  text: string,
  options: AgentPromptOption[] | null,
  isSecret = false,
): AgentPromptQuestion {
  return {
    id,
    header: clip(header, INPUT_LIMITS.promptHeader),
    question: clip(text, INPUT_LIMITS.promptQuestion),
    isSecret,
    options:
      options?.map(({ label, description }) => ({
        label: clip(label, INPUT_LIMITS.promptOptionLabel),
        description: clip(description, INPUT_LIMITS.promptOptionDescription),
      })) ?? null,
  };
}

/**
 * Missing and empty texts are dropped before the join, so an absent body leaves no stray gap: 'A',
 * undefined and 'B' give A, one blank line, B.
 */
function paragraphs(...texts: (string | undefined)[]): string {
  return texts.filter(Boolean).join('\n\n');
}

function listText(labels: readonly string[]): string {
  return labels.map((label) => `- ${label}`).join('\n');
}

/** Null when a question can't take so many options; they are then listed in its text. */
function fittingOptions(labels: readonly string[]): AgentPromptOption[] | null {
  // All or nothing: one label over the limit gives null rather than a shortened list, so no choice
  // silently disappears.
  return labels.length <= INPUT_LIMITS.promptOptions
    ? labels.map((label) => ({ label, description: '' }))
    : null;
}

function labelsQuestion(
  id: string,
  header: string,
  text: string,
  labels: readonly string[],
): AgentPromptQuestion {
  const options = fittingOptions(labels);
  return question(id, header, options ? text : paragraphs(text, listText(labels)), options);
}

function confirmFieldLine(field: UiConfirmField): string {
  // A select field shows its first option here. With the label Target and the options Prod and
  // Test, the line reads "Target: Prod".
  return `${field.label}: ${'select' in field ? field.options[0] : field.value}`;
}

function confirmQuestions({ title, body, fields = [], preview, actions }: UiConfirmSpec) {
  const text = paragraphs(title, body, fields.map(confirmFieldLine).join('\n'), preview);
  const options = actions.map(({ label }) => ({ label, description: '' }));
  // The action question comes first, then one question for each select field, whose id is the
  // string in `field.select`. Other fields appear only as lines in the first question's text.
  return [
    question(UI_CONFIRM_ACTION_QUESTION_ID, title, text, options),
    ...fields.flatMap((field) =>
      'select' in field
        ? [labelsQuestion(field.select, field.label, field.label, field.options)]
        : [],
    ),
  ];
}

function replyQuestion(
  id: string,
  spec: UiQuickRepliesSpec | UiMenuSpec,
  labels: readonly string[],
  headerLabels: readonly string[],
): AgentPromptQuestion {
  // The header also opens the text, so the question still reads as a whole where a client shows
  // only the text.
  const header = spec.title ?? headerLabels.join(' / ');
  return labelsQuestion(id, header, paragraphs(header, spec.body), labels);
}

function choiceQuestion({ title, body, multiple, options }: UiChoiceSpec): AgentPromptQuestion {
  const text = paragraphs(title, body);
  // Options can be offered as such only when one answer is wanted and the count fits. Otherwise
  // the question is open, and `meta` moves from the description into brackets, as in "- Small (5
  // GB)".
  if (!multiple && options.length <= INPUT_LIMITS.promptOptions) {
    const described = options.map(({ label, meta = '' }) => ({ label, description: meta }));
    return question(UI_CHOICE_QUESTION_ID, title, text, described);
  }
  const lines = options.map(({ label, meta }) => (meta ? `${label} (${meta})` : label));
  return question(UI_CHOICE_QUESTION_ID, title, paragraphs(text, listText(lines)), null);
}

function formQuestions(spec: UiFormSpec): AgentPromptQuestion[] {
  const questions = spec.fields.map((field) => fieldQuestion(spec, field));
  const [first] = questions;
  if (first && spec.body) {
    // The body belongs to the form as a whole, so it is put before the first question alone. The
    // text was already clipped without the body and has to be clipped again. The change touches
    // only an object that `fieldQuestion` has just made.
    first.question = clip(paragraphs(spec.body, first.question), INPUT_LIMITS.promptQuestion);
  }
  return questions;
}

function fieldQuestion(spec: UiFormSpec, field: UiFormField): AgentPromptQuestion {
  const header = field.label ?? field.id;
  if (field.kind === 'select' || field.kind === 'segmented') {
    return labelsQuestion(field.id, header, header, field.options);
  }
  // Hints follow the last paragraph directly, condition first: "Due (only when Plan is Yes)
  // (YYYY-MM-DD)".
  const text = paragraphs(header, field.description) + conditionHint(spec, field) + kindHint(field);
  return question(field.id, header, text, null, isSecretFormField(field));
}

/**
 * A condition on a field that the form lacks gives no hint. Several accepted values are joined as
 * "A or B".
 */
function conditionHint(spec: UiFormSpec, { showWhen }: UiFormField): string {
  const controlling = spec.fields.find(({ id }) => id === showWhen?.field);
  if (showWhen === undefined || controlling === undefined) return '';
  return ` (only when ${controlling.label ?? controlling.id} is ${showWhen.equals.join(' or ')})`;
}

/** Agents read these hints, so they are never translated. */
function kindHint(field: UiFormField): string {
  switch (field.kind) {
    case 'date':
      return ' (YYYY-MM-DD)';
    case 'number':
      return ' (a number)';
    case 'email':
      return ' (an email address)';
    case 'phone':
      return ' (with the country code)';
    case 'url':
      return ' (a web address)';
    case 'tags':
      return ' (one on each line)';
    case 'file':
      return ` (attach ${filesHint(field.accept)} with the paperclip of the message box)`;
    default:
      return '';
  }
}

function filesHint(accept: readonly string[] = []): string {
  const [kind, ...others] = accept;
  // A format is named only when a single kind is accepted. For ['video', 'audio'], or with no list
  // at all, the answer is "the files".
  if (others.length === 0 && kind === 'video') return 'the video, as an MP4 or MOV file,';
  if (others.length === 0 && kind === 'audio') return 'the audio, as an MP3 file,';
  return 'the files';
}
