import { anyOf } from '../values/record-guard';
import { integerInRange } from '../values/value-guards';
import { readForm, type UiFormSpec } from './ui-block-form';
import {
  attempt,
  check,
  checkUnique,
  jsonLength,
  labelKey,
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

export const UI_BLOCK_VERSION = 1;

/** The action of every structured answer to a choice or a form. */
export const UI_BLOCK_SUBMIT_ACTION_ID = 'submit';
/** The action of a typed answer; no other id may begin with "_". */
export const UI_BLOCK_TEXT_ACTION_ID = '_text';
export const UI_CHOICE_VALUES_KEY = 'selected';
export const UI_CHOICE_OTHER_KEY = 'other';

/** The ids of the plain questions that stand for a block. */
export const UI_CONFIRM_ACTION_QUESTION_ID = 'action';
export const UI_QUICK_REPLIES_QUESTION_ID = 'reply';
export const UI_CHOICE_QUESTION_ID = 'choice';
export const UI_MENU_QUESTION_ID = 'menu';

export const UI_BLOCK_TYPES = ['confirm', 'quick_replies', 'choice', 'menu', 'form'] as const;
export const UI_ACTION_STYLES = ['primary', 'secondary', 'ghost', 'danger'] as const;
export const UI_MENU_COLUMNS = [1, 2] as const;
export const UI_MENU_ICONS = [
  'archive',
  'book',
  'bot',
  'brain',
  'calendar',
  'check',
  'dashboard',
  'download',
  'edit',
  'file',
  'folder',
  'graduation',
  'headphones',
  'help',
  'library',
  'link',
  'list-checks',
  'mail',
  'message',
  'mic',
  'play',
  'plus',
  'presentation',
  'search',
  'send',
  'settings',
  'sparkles',
  'star',
  'user',
  'users',
  'video',
] as const;

export type UiActionStyle = (typeof UI_ACTION_STYLES)[number];
export type UiMenuIcon = (typeof UI_MENU_ICONS)[number];

export type UiBlockAction = {
  id: string;
  label: string;
  /** The look of the button; "danger" also makes the action privileged. */
  style?: UiActionStyle;
  /** The action asks for a second confirmation before it is taken. */
  confirm?: boolean;
};

/** A question with a list of strings to pick from, or a fact that is only shown. */
export type UiConfirmField =
  { label: string; select: string; options: string[] } | { label: string; value: string };

export type UiConfirmSpec = {
  type: 'confirm';
  title: string;
  actions: UiBlockAction[];
  /** The step is risky: the primary actions are privileged. */
  danger?: boolean;
  /** How long a guarded button is held, in milliseconds. */
  confirmHold?: number;
  fields?: UiConfirmField[];
  /** Markdown below the fields. */
  preview?: string;
  /** Markdown below the title. */
  body?: string;
};

export type UiBlockOption = { id: string; label: string };

export type UiQuickRepliesSpec = {
  type: 'quick_replies';
  options: UiBlockOption[];
  title?: string;
  body?: string;
  allowText?: boolean;
};

export type UiChoiceOption = UiBlockOption & { meta?: string; selected?: boolean };

export type UiChoiceSpec = {
  type: 'choice';
  title: string;
  options: UiChoiceOption[];
  body?: string;
  multiple?: boolean;
  /** The label of the submit button. */
  submit?: string;
  allowText?: boolean;
};

export type UiMenuOption = UiBlockOption & { icon?: UiMenuIcon; meta?: string };
export type UiMenuGroup = { options: UiMenuOption[]; label?: string };

export type UiMenuSpec = {
  type: 'menu';
  groups: UiMenuGroup[];
  title?: string;
  body?: string;
  allowText?: boolean;
  columns?: (typeof UI_MENU_COLUMNS)[number];
};

export type UiBlockSpec =
  UiConfirmSpec | UiQuickRepliesSpec | UiChoiceSpec | UiMenuSpec | UiFormSpec;

export function readAction(value: unknown): UiBlockAction {
  const { id, label, style, confirm } = readRecord(value);
  return withoutAbsent({
    id: readId(id),
    label: readString(label, UI_BLOCK_LIMITS.label),
    style: style === undefined ? undefined : readOneOf(UI_ACTION_STYLES, style),
    confirm: readOptionalBoolean(confirm),
  });
}

export function readConfirmField(value: unknown): UiConfirmField {
  const field = readRecord(value);
  const label = readString(field.label, UI_BLOCK_LIMITS.label);
  if (field.select === undefined) {
    return { label, value: readString(field.value, UI_BLOCK_LIMITS.text, false) };
  }
  const select = readId(field.select);
  check(select !== UI_CONFIRM_ACTION_QUESTION_ID);
  return {
    label,
    select,
    options: readStringOptions(field.options, UI_BLOCK_LIMITS.selectOptions),
  };
}

export function readOption(value: unknown): UiBlockOption {
  const { id, label } = readRecord(value);
  return { id: readId(id), label: readString(label, UI_BLOCK_LIMITS.label) };
}

export function readChoiceOption(value: unknown): UiChoiceOption {
  const { meta, selected } = readRecord(value);
  return withoutAbsent({
    ...readOption(value),
    meta: readOptionalString(meta, UI_BLOCK_LIMITS.meta),
    selected: readOptionalBoolean(selected),
  });
}

export function readMenuOption(value: unknown): UiMenuOption {
  const { icon, meta } = readRecord(value);
  return withoutAbsent({
    ...readOption(value),
    icon: icon === undefined ? undefined : readOneOf(UI_MENU_ICONS, icon),
    meta: readOptionalString(meta, UI_BLOCK_LIMITS.menuMeta),
  });
}

export function readMenuGroup(value: unknown): UiMenuGroup {
  const { options, label } = readRecord(value);
  return withoutAbsent({
    options: readArray(options, UI_BLOCK_LIMITS.menuGroupOptions, 1).map(readMenuOption),
    label: readOptionalString(label, UI_BLOCK_LIMITS.label),
  });
}

function checkDistinct(options: readonly UiBlockOption[]): void {
  checkUnique(options.map(({ id }) => id));
  checkUnique(options.map(({ label }) => labelKey(label)));
}

/** Any broken rule fails the whole specification; the copy holds only the members of its kind. */
export function readSpec(value: unknown): UiBlockSpec {
  check(jsonLength(value) <= UI_BLOCK_LIMITS.specJson);
  const spec = readRecord(value);
  switch (readOneOf(UI_BLOCK_TYPES, spec.type)) {
    case 'confirm':
      return readConfirm(spec);
    case 'quick_replies':
      return readQuickReplies(spec);
    case 'choice':
      return readChoice(spec);
    case 'menu':
      return readMenu(spec);
    case 'form':
      return readForm(spec);
  }
}

type Members = ReturnType<typeof readRecord>;

function readConfirm(spec: Members): UiConfirmSpec {
  const { confirmHold } = spec;
  const { holdMinMs, holdMaxMs } = UI_BLOCK_LIMITS;
  check(confirmHold === undefined || integerInRange(confirmHold, holdMinMs, holdMaxMs));
  const actions = readArray(spec.actions, UI_BLOCK_LIMITS.actions, 1).map(readAction);
  checkDistinct(actions);
  const fields =
    spec.fields === undefined
      ? undefined
      : readArray(spec.fields, UI_BLOCK_LIMITS.confirmFields, 0).map(readConfirmField);
  checkUnique((fields ?? []).flatMap((field) => ('select' in field ? [field.select] : [])));
  return withoutAbsent({
    type: 'confirm',
    title: readString(spec.title, UI_BLOCK_LIMITS.title),
    actions,
    danger: readOptionalBoolean(spec.danger),
    confirmHold,
    fields,
    preview: readOptionalString(spec.preview, UI_BLOCK_LIMITS.preview),
    body: readOptionalString(spec.body, UI_BLOCK_LIMITS.preview),
  });
}

function readQuickReplies(spec: Members): UiQuickRepliesSpec {
  const options = readArray(spec.options, UI_BLOCK_LIMITS.quickReplies, 1).map(readOption);
  checkDistinct(options);
  return withoutAbsent({
    type: 'quick_replies',
    options,
    title: readOptionalString(spec.title, UI_BLOCK_LIMITS.title),
    body: readOptionalString(spec.body, UI_BLOCK_LIMITS.preview),
    allowText: readOptionalBoolean(spec.allowText),
  });
}

function readChoice(spec: Members): UiChoiceSpec {
  const options = readArray(spec.options, UI_BLOCK_LIMITS.choiceOptions, 1).map(readChoiceOption);
  checkDistinct(options);
  const multiple = readOptionalBoolean(spec.multiple);
  check(multiple === true || options.filter(({ selected }) => selected).length <= 1);
  return withoutAbsent({
    type: 'choice',
    title: readString(spec.title, UI_BLOCK_LIMITS.title),
    options,
    body: readOptionalString(spec.body, UI_BLOCK_LIMITS.preview),
    multiple,
    submit: readOptionalString(spec.submit, UI_BLOCK_LIMITS.label),
    allowText: readOptionalBoolean(spec.allowText),
  });
}

function readMenu(spec: Members): UiMenuSpec {
  const groups = readArray(spec.groups, UI_BLOCK_LIMITS.menuGroups, 1).map(readMenuGroup);
  const options = groups.flatMap((group) => group.options);
  check(options.length <= UI_BLOCK_LIMITS.menuOptions);
  checkDistinct(options);
  return withoutAbsent({
    type: 'menu',
    groups,
    title: readOptionalString(spec.title, UI_BLOCK_LIMITS.title),
    body: readOptionalString(spec.body, UI_BLOCK_LIMITS.preview),
    allowText: readOptionalBoolean(spec.allowText),
    columns: spec.columns === undefined ? undefined : readOneOf(UI_MENU_COLUMNS, spec.columns),
  });
}

export function normalizeUiBlockSpec(value: unknown): UiBlockSpec | undefined {
  return attempt(() => readSpec(value));
}

export function isUiBlockSpec(value: unknown): value is UiBlockSpec {
  return normalizeUiBlockSpec(value) !== undefined;
}

export const isUiBlockType = anyOf(UI_BLOCK_TYPES);

export function uiMenuOptions(spec: UiMenuSpec): UiMenuOption[] {
  return spec.groups.flatMap(({ options }) => options);
}
