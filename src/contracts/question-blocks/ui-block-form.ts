import { IMAGE_ATTACHMENT_EXTENSIONS } from '../conversation/attachment-file-types';
import { ATTACHMENT_LIMITS } from '../values/input-limits';
import { type DynamicRecord, integerInRange, isFiniteNumber } from '../values/value-guards';
import {
  contactValueFits,
  isUiDate,
  isUiNumber,
  tagsFit,
  type UiNumberRange,
} from './ui-block-form-values';
import {
  check,
  checkUnique,
  readArray,
  readId,
  readOneOf,
  readOptionalBoolean,
  readOptionalString,
  readRecord,
  readString,
  readStringOptions,
  UI_BLOCK_LIMITS,
  withoutAbsent,
} from './ui-block-readers';

export const UI_FORM_FIELD_KINDS = [
  'text',
  'textarea',
  'select',
  'segmented',
  'date',
  'file',
  'number',
  'email',
  'phone',
  'url',
  'tags',
] as const;
export const UI_FORM_FILE_KINDS = ['document', 'image', 'video', 'audio'] as const;
export const UI_FORM_FILE_EXTENSIONS = {
  image: IMAGE_ATTACHMENT_EXTENSIONS,
  video: ['mp4', 'mov', 'webm', 'mkv'],
  audio: ['mp3', 'wav', 'm4a', 'aac', 'ogg', 'flac'],
} as const;

export type UiFormFieldKind = (typeof UI_FORM_FIELD_KINDS)[number];
export type UiFormFileKind = (typeof UI_FORM_FILE_KINDS)[number];

/** What each kind of field adds; `value` is the field's value at first. */
type UiFormFieldMembers =
  | ({ kind: 'number'; label: string; placeholder?: string; value?: string } & UiNumberRange)
  | { kind: 'email' | 'phone' | 'url'; label: string; placeholder?: string; value?: string }
  | {
      kind: 'tags';
      label: string;
      placeholder?: string;
      suggestions?: string[];
      max?: number;
      value?: string;
    }
  | { kind: 'select' | 'segmented'; options: string[]; label?: string; value?: string }
  | { kind: 'file'; label: string; accept?: UiFormFileKind[]; max?: number; maxBytes?: number }
  | { kind: 'date'; label: string; value?: string }
  | {
      kind: 'text' | 'textarea';
      label: string;
      placeholder?: string;
      value?: string;
      /** Typed hidden and never stored with the block. */
      secret?: boolean;
      maxLength?: number;
    };

/** The field shows only while the named field holds one of the values. */
export type UiFormCondition = { field: string; equals: string[] };

export type UiFormField = UiFormFieldMembers & {
  id: string;
  required?: boolean;
  description?: string;
  showWhen?: UiFormCondition;
};

/** Fields that are shown together, by their ids. */
export type UiFormStep = { title: string; fields: string[]; description?: string };

export type UiFormSpec = {
  type: 'form';
  title: string;
  fields: UiFormField[];
  body?: string;
  submit?: string;
  steps?: UiFormStep[];
};

export function isSecretFormField(field: UiFormField): boolean {
  return field.kind === 'text' && field.secret === true;
}

export function uiFormFieldShown(
  { showWhen }: Pick<UiFormField, 'showWhen'>,
  lookup: (fieldId: string) => unknown,
): boolean {
  if (showWhen === undefined) return true;
  const value = lookup(showWhen.field);
  return showWhen.equals.some((expected) => expected === value);
}

export function uiFormFileTakesMedia(accept: readonly UiFormFileKind[] | undefined): boolean {
  return accept?.some((kind) => kind === 'video' || kind === 'audio') ?? false;
}

export function uiFormFileMaxBytesLimit(accept: readonly UiFormFileKind[] | undefined): number {
  return uiFormFileTakesMedia(accept)
    ? UI_BLOCK_LIMITS.formMediaBytes
    : UI_BLOCK_LIMITS.formFileBytes;
}

/** Undefined when the field sets no limit of its own. */
export function uiFormFileByteLimit(
  accept: readonly UiFormFileKind[] | undefined,
  maxBytes: number | undefined,
): number | undefined {
  return maxBytes ?? (uiFormFileTakesMedia(accept) ? ATTACHMENT_LIMITS.fileBytes : undefined);
}

/** Undefined for any file. */
export function uiFormFilePickerExtensions(
  accept: readonly UiFormFileKind[] | undefined,
): string[] | undefined {
  if (accept === undefined || accept.length === 0) return undefined;
  const extensions: string[] = [];
  for (const kind of accept) {
    if (kind === 'document') return undefined;
    extensions.push(...UI_FORM_FILE_EXTENSIONS[kind]);
  }
  return extensions;
}

/** Takes a record whose size and type are checked already. */
export function readForm(spec: DynamicRecord): UiFormSpec {
  const fields = readArray(spec.fields, UI_BLOCK_LIMITS.formFields, 1).map(readFormField);
  const fieldsById = new Map(fields.map((field) => [field.id, field]));
  check(fieldsById.size === fields.length);
  for (const { showWhen } of fields) {
    if (showWhen === undefined) continue;
    const controlling = fieldsById.get(showWhen.field);
    // A condition on the field itself fails here too, as conditions never chain.
    check(controlling !== undefined && controlling.showWhen === undefined);
    check(controlling.kind === 'select' || controlling.kind === 'segmented');
    const { options } = controlling;
    check(showWhen.equals.every((value) => options.includes(value)));
  }
  return withoutAbsent({
    type: 'form',
    title: readString(spec.title, UI_BLOCK_LIMITS.title),
    fields,
    body: readOptionalString(spec.body, UI_BLOCK_LIMITS.preview),
    submit: readOptionalString(spec.submit, UI_BLOCK_LIMITS.label),
    steps: spec.steps === undefined ? undefined : readFormSteps(spec.steps, fieldsById),
  });
}

function readFormSteps(value: unknown, fieldsById: ReadonlyMap<string, unknown>): UiFormStep[] {
  const steps = readArray(value, UI_BLOCK_LIMITS.formSteps, 2).map(readFormStep);
  const fieldIds = steps.flatMap((step) => step.fields);
  checkUnique(fieldIds);
  check(fieldIds.length === fieldsById.size && fieldIds.every((id) => fieldsById.has(id)));
  return steps;
}

export function readFormStep(value: unknown): UiFormStep {
  const { title, fields, description } = readRecord(value);
  return withoutAbsent({
    title: readString(title, UI_BLOCK_LIMITS.title),
    fields: readArray(fields, UI_BLOCK_LIMITS.formFields, 1).map(readId),
    description: readOptionalString(description, UI_BLOCK_LIMITS.fieldDescription),
  });
}

export function readFormField(value: unknown): UiFormField {
  const field = readRecord(value);
  return withoutAbsent({
    id: readId(field.id),
    ...readFieldMembers(readOneOf(UI_FORM_FIELD_KINDS, field.kind), field),
    required: readOptionalBoolean(field.required),
    description: readOptionalString(field.description, UI_BLOCK_LIMITS.fieldDescription),
    showWhen: field.showWhen === undefined ? undefined : readCondition(field.showWhen),
  });
}

function readCondition(value: unknown): UiFormCondition {
  const { field, equals } = readRecord(value);
  return { field: readId(field), equals: readLabels(equals, UI_BLOCK_LIMITS.selectOptions) };
}

/** Unlike the strings of a select field, these may differ in case alone. */
function readLabels(value: unknown, max: number): string[] {
  const labels = readArray(value, max, 1).map((label) => readString(label, UI_BLOCK_LIMITS.label));
  checkUnique(labels);
  return labels;
}

function readFieldMembers(kind: UiFormFieldKind, field: DynamicRecord): UiFormFieldMembers {
  if (kind === 'select' || kind === 'segmented') {
    const max = UI_BLOCK_LIMITS[kind === 'select' ? 'selectOptions' : 'segmentedOptions'];
    const options = readStringOptions(field.options, max);
    return {
      kind,
      options,
      label: readOptionalString(field.label, UI_BLOCK_LIMITS.label),
      value: field.value === undefined ? undefined : readOneOf(options, field.value),
    };
  }
  const label = readString(field.label, UI_BLOCK_LIMITS.label);
  switch (kind) {
    case 'date':
      return { kind, label, value: readInitialValue(field.value, isUiDate) };
    case 'file':
      return { kind, label, ...readFileMembers(field) };
  }
  const placeholder = readOptionalString(field.placeholder, UI_BLOCK_LIMITS.label);
  switch (kind) {
    case 'number': {
      const range = readNumberRange(field);
      const value = readInitialValue(field.value, (text) => isUiNumber(range, text));
      return { kind, label, placeholder, ...range, value };
    }
    case 'tags': {
      const { suggestions } = field;
      const max = readOptionalInteger(field.max, UI_BLOCK_LIMITS.formTags);
      return {
        kind,
        label,
        placeholder,
        suggestions:
          suggestions === undefined
            ? undefined
            : readLabels(suggestions, UI_BLOCK_LIMITS.formTagSuggestions),
        max,
        value: readInitialValue(field.value, (text) => tagsFit({ max }, text)),
      };
    }
    case 'text':
    case 'textarea':
      return { kind, label, placeholder, ...readTextMembers(kind, field) };
    default: {
      const value = readOptionalString(field.value, UI_BLOCK_LIMITS.label);
      check(value === undefined || contactValueFits(kind, value));
      return { kind, label, placeholder, value };
    }
  }
}

function readInitialValue(value: unknown, fits: (text: string) => boolean): string | undefined {
  if (value === undefined) return undefined;
  const text = readString(value, UI_BLOCK_LIMITS.fieldValue, false);
  check(fits(text));
  return text;
}

function readOptionalInteger(value: unknown, max: number): number | undefined {
  check(value === undefined || integerInRange(value, 1, max));
  return value;
}

function readNumberRange({ min, max, integer }: DynamicRecord): UiNumberRange {
  check(min === undefined || isFiniteNumber(min));
  check(max === undefined || isFiniteNumber(max));
  check(min === undefined || max === undefined || min <= max);
  return { min, max, integer: readOptionalBoolean(integer) };
}

function readFileMembers(field: DynamicRecord) {
  const accept =
    field.accept === undefined
      ? undefined
      : readArray(field.accept, UI_FORM_FILE_KINDS.length, 1).map((kind) =>
          readOneOf(UI_FORM_FILE_KINDS, kind),
        );
  checkUnique(accept ?? []);
  return {
    accept,
    max: readOptionalInteger(field.max, UI_BLOCK_LIMITS.formFiles),
    maxBytes: readOptionalInteger(field.maxBytes, uiFormFileMaxBytesLimit(accept)),
  };
}

function readTextMembers(kind: 'text' | 'textarea', field: DynamicRecord) {
  const maxLength = readOptionalInteger(field.maxLength, UI_BLOCK_LIMITS.fieldValue);
  const value = readInitialValue(
    field.value,
    (text) => text.length <= (maxLength ?? UI_BLOCK_LIMITS.fieldValue),
  );
  const secret = readOptionalBoolean(field.secret);
  check(!secret || (kind === 'text' && value === undefined));
  return { value, secret, maxLength };
}
