/*
 * Defines what a form block may hold and reads one from an unknown value. `readForm` reads the
 * fields by their `kind`, where each reader compares the members of one field, such as a value
 * with its range. Only then does it check what needs the whole form: distinct ids, conditions and
 * steps. The helpers work on fields or their members and tell whether a field is secret or shown,
 * and which files of what size it takes.
 */
import { IMAGE_ATTACHMENT_EXTENSIONS } from '../conversation/attachment-file-types';
import type { ValueCodec } from '../values/codec-kit';
import { ATTACHMENT_LIMITS } from '../values/input-limits';
import { areDistinct, integerFrom } from '../values/record-guard';
import { isFiniteNumber } from '../values/value-guards';
import {
  blockId,
  boolean,
  fields,
  filledList,
  filledText,
  guarded,
  label,
  list,
  longText,
  oneOf,
  refined,
  string,
  stringOptions,
  title,
  variant,
} from './ui-block-codecs';
import {
  contactValueFits,
  isUiDate,
  isUiNumber,
  tagsFit,
  type UiNumberRange,
} from './ui-block-form-values';
import { UI_BLOCK_LIMITS } from './ui-block-limits';

/**
 * `UiFormFieldKind` is derived from this list. A new kind also needs its members in
 * `UiFormFieldMembers` and a reader in `readFormField`.
 */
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
/**
 * There is no entry for documents, so code that looks up a kind here has to deal with 'document'
 * first.
 */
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
      /**
       * The most tags the value may hold; `tagsFit` takes 100 when it is absent.
       */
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
      /**
       * When absent, the reader measures the value against the general limit of 8000.
       */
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

/**
 * Only a one-line text can be secret. `textField` refuses a textarea with `secret: true`, so the
 * two rules have to change together.
 */
export function isSecretFormField(field: UiFormField): boolean {
  return field.kind === 'text' && field.secret === true;
}

/**
 * The caller supplies the current values through `lookup`. The comparison is strict, so an
 * unanswered field, whose value is undefined, matches nothing and the dependent field stays
 * hidden.
 */
export function uiFormFieldShown(
  { showWhen }: Pick<UiFormField, 'showWhen'>,
  lookup: (fieldId: string) => unknown,
): boolean {
  if (showWhen === undefined) return true;
  const value = lookup(showWhen.field);
  return showWhen.equals.some((expected) => expected === value);
}

/**
 * One media kind is enough: ['image', 'video'] counts as media, a missing list does not.
 */
export function uiFormFileTakesMedia(accept: readonly UiFormFileKind[] | undefined): boolean {
  return accept?.some((kind) => kind === 'video' || kind === 'audio') ?? false;
}

/**
 * The ceiling for the `maxBytes` that a field may declare: 25,000,000 for ['image'] and
 * 500,000,000 for ['image', 'video']. The limit that a field ends up with comes from
 * `uiFormFileByteLimit`.
 */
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
    // Documents have no fixed extensions, so accepting them means that no filter can be given,
    // whatever the other kinds are.
    if (kind === 'document') return undefined;
    extensions.push(...UI_FORM_FILE_EXTENSIONS[kind]);
  }
  return extensions;
}

/**
 * Strings are compared as they are, so 'x' and 'X' may stand side by side.
 */
const labels = (max: number) => refined(filledList(label, max), areDistinct);
const positive = (max: number) => guarded(integerFrom(1, max));
const finite = guarded(isFiniteNumber);

/** What every field may have, after the members of its kind. */
const OPTIONAL = {
  required: boolean,
  description: filledText(UI_BLOCK_LIMITS.fieldDescription),
  // Unlike the strings of a select field, these may differ in case alone.
  showWhen: fields({ field: blockId, equals: labels(UI_BLOCK_LIMITS.selectOptions) }),
};

/**
 * Bounds the length only. Whether the text suits the kind is checked by the reader of each field,
 * and an empty text may be allowed.
 */
const initialValue = string(UI_BLOCK_LIMITS.fieldValue);

/**
 * The type parameter keeps the exact kind, which ties each reader to its own member of the union.
 * The label is required here, so `pickField`, where it is optional, lists its members itself.
 */
const head = <Kind extends UiFormFieldKind>(kind: Kind) => ({
  id: blockId,
  kind: oneOf(kind),
  label,
});

/**
 * The first value must equal an option exactly: 'yes' does not match 'Yes'.
 */
const pickField = (kind: 'select' | 'segmented', max: number) =>
  refined(
    fields(
      { id: blockId, kind: oneOf(kind), options: stringOptions(max) },
      { label, value: initialValue, ...OPTIONAL },
    ),
    ({ options, value }) => value === undefined || options.includes(value),
  );

/**
 * An absent value counts as length 0. A secret field may not carry a value at all, not even an
 * empty one, since the value would be kept in the block.
 */
const textField = (kind: 'text' | 'textarea') =>
  refined(
    fields(head(kind), {
      placeholder: label,
      value: initialValue,
      secret: boolean,
      maxLength: positive(UI_BLOCK_LIMITS.fieldValue),
      ...OPTIONAL,
    }),
    ({ value, secret, maxLength = UI_BLOCK_LIMITS.fieldValue }) =>
      (value ?? '').length <= maxLength && !(secret && (kind !== 'text' || value !== undefined)),
  );

const contactField = (kind: 'email' | 'phone' | 'url') =>
  refined(
    fields(head(kind), { placeholder: label, value: label, ...OPTIONAL }),
    ({ value }) => value === undefined || contactValueFits(kind, value),
  );

/**
 * Each entry reads one kind, and its last check relates members that are valid one by one. For
 * files, `maxBytes` first has to stay within the media limit and then within that of the accepted
 * kinds: 26,000,000 passes the first but fails the second for ['image']. An absent `maxBytes`
 * counts as 0 and passes. For numbers, `min` may equal `max`, and a first value must lie in that
 * range.
 */
const readFormField: ValueCodec<UiFormField> = variant({
  text: textField('text'),
  textarea: textField('textarea'),
  select: pickField('select', UI_BLOCK_LIMITS.selectOptions),
  segmented: pickField('segmented', UI_BLOCK_LIMITS.segmentedOptions),
  date: refined(
    fields(head('date'), { value: initialValue, ...OPTIONAL }),
    ({ value }) => value === undefined || isUiDate(value),
  ),
  file: refined(
    fields(head('file'), {
      accept: refined(
        filledList(oneOf(...UI_FORM_FILE_KINDS), UI_FORM_FILE_KINDS.length),
        areDistinct,
      ),
      max: positive(UI_BLOCK_LIMITS.formFiles),
      maxBytes: positive(UI_BLOCK_LIMITS.formMediaBytes),
      ...OPTIONAL,
    }),
    ({ accept, maxBytes = 0 }) => maxBytes <= uiFormFileMaxBytesLimit(accept),
  ),
  number: refined(
    fields(head('number'), {
      placeholder: label,
      min: finite,
      max: finite,
      integer: boolean,
      value: initialValue,
      ...OPTIONAL,
    }),
    (field) =>
      (field.min === undefined || field.max === undefined || field.min <= field.max) &&
      (field.value === undefined || isUiNumber(field, field.value)),
  ),
  email: contactField('email'),
  phone: contactField('phone'),
  url: contactField('url'),
  tags: refined(
    fields(head('tags'), {
      placeholder: label,
      suggestions: labels(UI_BLOCK_LIMITS.formTagSuggestions),
      max: positive(UI_BLOCK_LIMITS.formTags),
      value: initialValue,
      ...OPTIONAL,
    }),
    (field) => field.value === undefined || tagsFit(field, field.value),
  ),
});

/**
 * Reads the shape only; whether the ids exist in the form is left to `areStepsValid`.
 */
const readFormStep = fields(
  { title, fields: filledList(blockId, UI_BLOCK_LIMITS.formFields) },
  { description: filledText(UI_BLOCK_LIMITS.fieldDescription) },
);

/** Conditions name a select or segmented field, some of its options, and never chain. */
function areConditionsValid({ fields: members }: UiFormSpec): boolean {
  // A map keeps one entry for each id, so two fields named 'a' give size 1 against 2 members. This
  // refuses duplicate ids even in a form without conditions.
  const fieldsById = new Map(members.map((field) => [field.id, field]));
  return (
    fieldsById.size === members.length &&
    members.every(({ showWhen }) => {
      if (showWhen === undefined) return true;
      const controlling = fieldsById.get(showWhen.field);
      // The demand that the controlling field has no condition also rules out a field that depends
      // on itself, because that field then carries one.
      return (
        controlling !== undefined &&
        controlling.showWhen === undefined &&
        'options' in controlling &&
        showWhen.equals.every((value) => controlling.options.includes(value))
      );
    })
  );
}

/** At least two steps, which hold every field once. */
function areStepsValid({ fields: members, steps }: UiFormSpec): boolean {
  if (steps === undefined) return true;
  const ids = new Set(steps.flatMap((step) => step.fields));
  const count = steps.reduce((sum, step) => sum + step.fields.length, 0);
  // With distinct field ids, an equal count and every field found leave no room for repeats or
  // unknown ids. For fields a and b, the steps [a, b] and [b] count 3 instead of 2, while [a] and
  // [c] count 2 but lack b.
  return steps.length > 1 && count === members.length && members.every(({ id }) => ids.has(id));
}

/**
 * The order matters: `areConditionsValid` proves that the ids are distinct, which the counting in
 * `areStepsValid` relies on.
 */
export const readForm: ValueCodec<UiFormSpec> = refined(
  fields(
    {
      type: oneOf('form'),
      title,
      fields: filledList(readFormField, UI_BLOCK_LIMITS.formFields),
    },
    { body: longText, submit: label, steps: list(readFormStep, UI_BLOCK_LIMITS.formSteps) },
  ),
  (form) => areConditionsValid(form) && areStepsValid(form),
);
