/*
 * Checks what the user has filled into a form and builds the response from it. Both paths first
 * choose the fields that are shown and turn each value into the form it is sent in, so a check
 * never judges a different text than the one that goes out. Per-field problems can be asked for
 * one step or the whole form; the response covers the whole form.
 */
import {
  type UiFormField,
  type UiFormSpec,
  uiFormFieldShown,
} from '#/contracts/question-blocks/ui-block-form';
import {
  isUiDate,
  isUiEmail,
  isUiNumber,
  isUiPhone,
  isUiUrl,
  uiFormTags,
} from '#/contracts/question-blocks/ui-block-form-values';
import { UI_BLOCK_LIMITS } from '#/contracts/question-blocks/ui-block-limits';
import {
  type UiBlockResponse,
  validateUiBlockResponse,
} from '#/contracts/question-blocks/ui-block-response';
import { UI_BLOCK_SUBMIT_ACTION_ID } from '#/contracts/question-blocks/ui-block-spec';
import { currentText } from '#/i18n/text-bundle';
import type { BlockValues } from './block-answers';

export type FormProblem =
  | 'required'
  | 'invalidNumber'
  | 'invalidEmail'
  | 'invalidPhone'
  | 'invalidUrl'
  | 'tooManyTags'
  | 'tooLong'
  | 'invalid';

/** By field. */
export type FormProblems = ReadonlyMap<string, FormProblem>;

/** Where numbers have a decimal point, "1,000" is a thousand: made into "1.000", it would be one. */
function withDecimalPoint(number: string): string {
  // In a language with a decimal point, "1,000" keeps its comma and then fails the number check.
  // "2,5" does not look grouped and becomes "2.5" in any language.
  const isGrouped =
    /^-?[1-9]\d{0,2},\d{3}$/.test(number) && !currentText().format.number(1.5).includes(',');
  return isGrouped ? number : number.replace(',', '.');
}

/** As the agent gets it: no blanks around what is no free text, and a point in every number. */
function sentValue({ kind }: UiFormField, value: string): string {
  const trimmed = value.trim();
  switch (kind) {
    case 'number':
      return withDecimalPoint(trimmed);
    case 'date':
    case 'email':
    case 'phone':
    case 'url':
      return trimmed;
    default:
      // Free text keeps its outer blanks, but blanks alone count as empty.
      return trimmed === '' ? '' : value;
  }
}

/**
 * An empty value is settled first, so the checks of format below never see one and an optional
 * field may stay blank.
 */
export function formFieldProblem(field: UiFormField, value: string): FormProblem | undefined {
  const text = sentValue(field, value);
  if (text === '') return field.required ? 'required' : undefined;
  switch (field.kind) {
    case 'number':
      return isUiNumber(field, text) ? undefined : 'invalidNumber';
    case 'email':
      return isUiEmail(text) ? undefined : 'invalidEmail';
    case 'phone':
      return isUiPhone(text) ? undefined : 'invalidPhone';
    case 'url':
      return isUiUrl(text) ? undefined : 'invalidUrl';
    case 'tags':
      return uiFormTags(text).length > (field.max ?? UI_BLOCK_LIMITS.formTags)
        ? 'tooManyTags'
        : undefined;
    case 'text':
    case 'textarea':
      return text.length > (field.maxLength ?? UI_BLOCK_LIMITS.fieldValue) ? 'tooLong' : undefined;
    case 'date':
      return isUiDate(text) ? undefined : 'invalid';
    case 'select':
    case 'segmented':
      return field.options.includes(text) ? undefined : 'invalid';
    // Other kinds, such as files, can only fail for being required.
    default:
      return undefined;
  }
}

/** The fields that the choices so far call for; of one step alone where a step is named. */
export function shownFields(spec: UiFormSpec, values: BlockValues, step?: number): UiFormField[] {
  // Compared with undefined because step 0 is a real step. A step that the form does not have sets
  // no limit, and fields of all steps pass.
  const ofStep = step === undefined ? undefined : spec.steps?.[step]?.fields;
  return spec.fields.filter(
    (field) =>
      (!ofStep || ofStep.includes(field.id)) && uiFormFieldShown(field, (id) => values.get(id)),
  );
}

/**
 * A field without a value is checked as an empty one; hidden fields can't have a problem.
 */
export function formProblems(spec: UiFormSpec, values: BlockValues, step?: number): FormProblems {
  return new Map(
    shownFields(spec, values, step).flatMap((field) => {
      const problem = formFieldProblem(field, values.get(field.id) ?? '');
      return problem ? [[field.id, problem]] : [];
    }),
  );
}

/** Undefined when the values don't fit the form, though each may fit its field. */
export function formResponse(spec: UiFormSpec, values: BlockValues): UiBlockResponse | undefined {
  // Hidden fields are left out even if they still hold a value, and the rest is validated as sent:
  // " 2,5" in a number field arrives as "2.5".
  return validateUiBlockResponse(spec, {
    actionId: UI_BLOCK_SUBMIT_ACTION_ID,
    values: Object.fromEntries(
      shownFields(spec, values).map((field) => [
        field.id,
        sentValue(field, values.get(field.id) ?? ''),
      ]),
    ),
  });
}
