/*
 * Checks an answer against the question block it belongs to, copies the parts that count and turns
 * an answer into one sentence. Reading settles the action first, then hands the values to a reader
 * for the type of block; a broken rule throws, and the validating wrappers turn that into
 * undefined. Sent values go through a Map keyed by id before they are looked up, since ids may
 * equal names that objects inherit. The outcome functions take a response that was read before and
 * do not check it again.
 */
import { areDistinct } from '../values/record-guard';
import { isDynamicRecord, isOneOf, isString } from '../values/value-guards';
import {
  attempt,
  check,
  filledList,
  filledText,
  isUiBlockId,
  jsonLength,
  oneOf,
} from './ui-block-codecs';
import {
  isSecretFormField,
  type UiFormField,
  type UiFormSpec,
  uiFormFieldShown,
} from './ui-block-form';
import { contactValueFits, isUiDate, isUiNumber, tagsFit } from './ui-block-form-values';
import { UI_BLOCK_LIMITS } from './ui-block-limits';
import {
  UI_BLOCK_SUBMIT_ACTION_ID,
  UI_BLOCK_TEXT_ACTION_ID,
  UI_CHOICE_OTHER_KEY,
  UI_CHOICE_VALUES_KEY,
  type UiBlockOption,
  type UiBlockSpec,
  type UiChoiceSpec,
  type UiConfirmSpec,
  uiMenuOptions,
} from './ui-block-spec';

/** By select id of a confirm, by field id of a form; a choice holds "selected" and "other". */
export type UiBlockValues = Record<string, string | string[]>;

/** An answer to a question block: the action taken, with the values entered or a typed text. */
export type UiBlockResponse = { actionId: string; values?: UiBlockValues; text?: string };

/**
 * Shared by typed answers and the typed option of a choice, so both refuse blank text and have the
 * same length limit.
 */
const typedText = filledText(UI_BLOCK_LIMITS.fieldValue);

/**
 * Returns a clean copy that still holds the values of secret fields, because readResponse keeps
 * them unless told otherwise.
 */
export function validateUiBlockResponse(
  spec: UiBlockSpec,
  value: unknown,
): UiBlockResponse | undefined {
  return attempt(() => readResponse(spec, value));
}

export function isUiBlockResponseFor(spec: UiBlockSpec, value: unknown): value is UiBlockResponse {
  return validateUiBlockResponse(spec, value) !== undefined;
}

/** With `secretsOmitted` the values of secret fields are left out, as in a stored block. */
export function readResponse(
  spec: UiBlockSpec,
  value: unknown,
  secretsOmitted = false,
): UiBlockResponse {
  // The size is measured on the value as it was sent, so unknown members count towards the limit
  // although they are not copied.
  check(jsonLength(value) <= UI_BLOCK_LIMITS.responseJson && isDynamicRecord(value));
  const { actionId, values, text } = value;
  check(isString(actionId) && isActionOf(spec, actionId));
  const isTyped = actionId === UI_BLOCK_TEXT_ACTION_ID;
  // A text may only come with the typed action. Beside any other action even an empty text fails.
  check(isTyped || text === undefined);
  const knownValues = readResponseValues(spec, values, actionId, secretsOmitted);
  // The spreads leave a key out altogether when it does not apply, so that it does not appear as
  // undefined.
  return {
    actionId,
    ...(knownValues && { values: knownValues }),
    ...(isTyped && { text: typedText(text) }),
  };
}

function isActionOf(spec: UiBlockSpec, actionId: string): boolean {
  // A typed answer is accepted for any type of block, whether or not the specification sets
  // allowText.
  if (actionId === UI_BLOCK_TEXT_ACTION_ID) return true;
  switch (spec.type) {
    case 'confirm':
      return spec.actions.some(({ id }) => id === actionId);
    case 'quick_replies':
      return spec.options.some(({ id }) => id === actionId);
    case 'menu':
      return uiMenuOptions(spec).some(({ id }) => id === actionId);
    case 'choice':
    case 'form':
      return actionId === UI_BLOCK_SUBMIT_ACTION_ID;
  }
}

/**
 * Values are refused for typed answers, quick replies and menus, and optional for a confirm. A
 * choice needs them, because undefined fails the record check in readValues.
 */
export function readResponseValues(
  spec: UiBlockSpec,
  value: unknown,
  actionId: string,
  secretsOmitted: boolean,
): UiBlockValues | undefined {
  if (actionId === UI_BLOCK_TEXT_ACTION_ID) {
    check(value === undefined);
    return undefined;
  }
  switch (spec.type) {
    case 'quick_replies':
    case 'menu':
      check(value === undefined);
      return undefined;
    case 'confirm':
      return value === undefined ? undefined : readConfirmValues(spec, value);
    case 'choice':
      return readChoiceValues(spec, value);
    case 'form':
      // Only undefined stands for an empty form; null goes on and is refused. The empty record
      // still passes through the field checks, so a required field that shows is missed even when
      // no values were sent.
      return readFormValues(spec, value === undefined ? {} : value, secretsOmitted);
  }
}

/** A map, since an id such as "constructor" would find something in any plain object. */
export function readValues(value: unknown, max: number): Map<string, unknown> {
  check(isDynamicRecord(value));
  const values = new Map(Object.entries(value));
  // The limit counts keys before anyone looks at their names. A choice without typed text passes
  // 1, so a second key fails whatever it is called.
  check(values.size <= max && [...values.keys()].every(isUiBlockId));
  return values;
}

/**
 * Only the values that were sent are checked, so a select without an answer is no error here.
 * Fields that just show a fact have no id and cannot take a value.
 */
function readConfirmValues(spec: UiConfirmSpec, value: unknown): UiBlockValues {
  const optionsById = new Map(
    (spec.fields ?? []).flatMap((field) =>
      'select' in field ? [[field.select, field.options] as const] : [],
    ),
  );
  const values: UiBlockValues = {};
  for (const [id, option] of readValues(value, optionsById.size)) {
    // An unknown id gets an empty list, which no option can match, so one check refuses both
    // unknown fields and unknown options. The comparison is exact: "live" does not match "Live".
    check(isOneOf(optionsById.get(id) ?? [], option));
    // Writing to a plain object does no harm where reading would: assigning "constructor" creates
    // an own property that hides the inherited one.
    values[id] = option;
  }
  return values;
}

function readChoiceValues(spec: UiChoiceSpec, value: unknown): UiBlockValues {
  const values = readValues(value, spec.allowText === true ? 2 : 1);
  const max = spec.multiple === true ? spec.options.length : 1;
  const optionId = oneOf(...spec.options.map(({ id }) => id));
  const selected = filledList(optionId, max)(values.get(UI_CHOICE_VALUES_KEY));
  check(areDistinct(selected));
  // The list has been read by now, so a single key must be "selected". With two keys the other one
  // has to be "other"; under a different name the lookup gives undefined and the text check fails.
  if (values.size === 1) return { [UI_CHOICE_VALUES_KEY]: selected };
  return {
    [UI_CHOICE_VALUES_KEY]: selected,
    [UI_CHOICE_OTHER_KEY]: typedText(values.get(UI_CHOICE_OTHER_KEY)),
  };
}

function readFormValues(spec: UiFormSpec, value: unknown, secretsOmitted: boolean): UiBlockValues {
  const sent = readValues(value, spec.fields.length);
  const fieldIds = new Set(spec.fields.map(({ id }) => id));
  // A key that no field has fails the response, whereas the key of a hidden field is tolerated and
  // dropped below.
  check([...sent.keys()].every((id) => fieldIds.has(id)));
  const values: UiBlockValues = {};
  for (const field of spec.fields) {
    // Whether a field shows is judged by the values as sent, before any of them is checked. A
    // hidden field is skipped first, so neither its required rule nor a wrong type in it can fail
    // the form.
    if (!uiFormFieldShown(field, (id) => sent.get(id))) continue;
    // This must come before the required check, or a stored form that lacks a required secret
    // could not be read.
    if (secretsOmitted && isSecretFormField(field)) continue;
    // Testing for the key keeps null apart from a missing value: null fails the string check,
    // while a missing value counts as empty text.
    const text = sent.has(field.id) ? sent.get(field.id) : '';
    check(isString(text));
    // Empty text never reaches the check of its kind, so an optional date may be left blank.
    // Required fields refuse it.
    check(text === '' ? field.required !== true : formValueFits(field, text));
    if (sent.has(field.id)) values[field.id] = text;
  }
  return values;
}

function formValueFits(field: UiFormField, text: string): boolean {
  // This bound holds for each kind of field, so a maxLength above it has no effect.
  if (text.length > UI_BLOCK_LIMITS.fieldValue) return false;
  switch (field.kind) {
    case 'select':
    case 'segmented':
      return field.options.includes(text);
    case 'date':
      return isUiDate(text);
    case 'number':
      return isUiNumber(field, text);
    case 'email':
    case 'phone':
    case 'url':
      return contactValueFits(field.kind, text);
    case 'tags':
      return tagsFit(field, text);
    case 'text':
    case 'textarea':
      return text.length <= (field.maxLength ?? UI_BLOCK_LIMITS.fieldValue);
    case 'file':
      return true;
  }
}

/** A text beyond the limit ends in "…", which counts towards it. */
export function clip(text: string, limit: number): string {
  return text.length <= limit ? text : `${text.slice(0, limit - 1)}…`;
}

/** The label of the option, or the id itself when no option has it. */
export function optionLabel(options: readonly UiBlockOption[], id: string): string {
  return options.find((option) => option.id === id)?.label ?? id;
}

/** What was chosen in a choice: the labels, then the typed text. */
export function chosenTexts(spec: UiChoiceSpec, { values }: UiBlockResponse): string[] {
  // A value may be a string, a list or missing. Wrapping and flattening gives a list in each case:
  // "a" becomes ["a"], and a missing value becomes [].
  const selected = [values?.[UI_CHOICE_VALUES_KEY] ?? []].flat();
  const other = [values?.[UI_CHOICE_OTHER_KEY] ?? []].flat();
  return [
    ...selected.map((id) => optionLabel(spec.options, id)),
    ...other.filter((text) => text !== ''),
  ];
}

/** The fields that hold a value, in the order of the form. */
export function filledFormFields(
  spec: UiFormSpec,
  { values }: UiBlockResponse,
): { field: UiFormField; text: string }[] {
  // The Map finds own entries only. Reading values["toString"] directly would return the inherited
  // function when that field has no value.
  const entered = new Map(Object.entries(values ?? {}));
  return spec.fields
    .map((field) => ({ field, text: String(entered.get(field.id) ?? '') }))
    .filter(({ text }) => text !== '');
}

/** The sentence that stands for an answered block. Secret values are never part of it. */
export function uiBlockOutcomeText(
  spec: UiBlockSpec,
  response: UiBlockResponse,
  list = (texts: string[]) => texts.join(', '),
): string {
  // Clipping comes last, so separators and labels count towards the limit, also when the caller
  // passes its own way to join texts.
  return clip(outcomeText(spec, response, list), UI_BLOCK_LIMITS.outcome);
}

function outcomeText(
  spec: UiBlockSpec,
  response: UiBlockResponse,
  list: (texts: string[]) => string,
): string {
  const { actionId, values, text } = response;
  if (actionId === UI_BLOCK_TEXT_ACTION_ID) return text ?? '';
  switch (spec.type) {
    case 'quick_replies':
      return optionLabel(spec.options, actionId);
    case 'menu':
      return optionLabel(uiMenuOptions(spec), actionId);
    case 'choice':
      return list(chosenTexts(spec, response));
    case 'form':
      // A response that was just validated still holds its secrets, so they have to be filtered
      // here as well.
      return list(
        filledFormFields(spec, response)
          .filter(({ field }) => !isSecretFormField(field))
          .map(({ field, text: entered }) => {
            // Line breaks become commas and blank lines vanish, so "kim\n\nlee" under the label
            // "User" reads "User: kim, lee".
            const lines = entered.split('\n').filter((line) => line !== '');
            return `${field.label ?? field.id}: ${lines.join(', ')}`;
          }),
      );
    case 'confirm': {
      const label = optionLabel(spec.actions, actionId);
      const picked = Object.values(values ?? {}).map((value) =>
        Array.isArray(value) ? list(value) : value,
      );
      // The caller's list function is not called with an empty list. Without a picked text the
      // label stands alone, with no separator after it.
      const pickedText = picked.length === 0 ? '' : list(picked);
      return pickedText === '' ? label : `${label} · ${pickedText}`;
    }
  }
}
