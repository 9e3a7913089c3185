/*
 * Defines the question blocks and reads an unknown value into one of them. Small codecs for
 * options, actions and fields are combined into one reader per type, some with a further rule that
 * looks at several members together, and a table picks the reader by the "type" member. The size
 * is checked before that, on the value as it came. The reader throws on a broken rule, while the
 * normalizing and testing functions around it report the failure as undefined or false.
 */
import type { CodecsOf, ValueCodec } from '../values/codec-kit';
import { anyOf, areDistinct, integerFrom } from '../values/record-guard';
import { isDynamicRecord } from '../values/value-guards';
import {
  attempt,
  blockId,
  boolean,
  check,
  fields,
  filledList,
  filledText,
  guarded,
  jsonLength,
  label,
  labelKey,
  list,
  longText,
  oneOf,
  refined,
  string,
  stringOptions,
  title,
  variant,
} from './ui-block-codecs';
import { readForm, type UiFormSpec } from './ui-block-form';
import { UI_BLOCK_LIMITS } from './ui-block-limits';

/**
 * The reader of stored blocks accepts exactly this version, so raising it makes blocks stored
 * under the old number unreadable unless that reader is extended.
 */
export const UI_BLOCK_VERSION = 1;

/** The action of every structured answer to a choice or a form. */
export const UI_BLOCK_SUBMIT_ACTION_ID = 'submit';
/** The action of a typed answer; no other id may begin with "_". */
export const UI_BLOCK_TEXT_ACTION_ID = '_text';
/**
 * These two are the only keys that the values of a choice may have; the typed one is allowed only
 * with allowText.
 */
export const UI_CHOICE_VALUES_KEY = 'selected';
export const UI_CHOICE_OTHER_KEY = 'other';

/** The ids of the plain questions that stand for a block. */
export const UI_CONFIRM_ACTION_QUESTION_ID = 'action';
export const UI_QUICK_REPLIES_QUESTION_ID = 'reply';
export const UI_CHOICE_QUESTION_ID = 'choice';
export const UI_MENU_QUESTION_ID = 'menu';

/**
 * Naming a type here does not make it readable. Its reader has to be entered in the table of
 * specOfType too, and its specification in the UiBlockSpec union.
 */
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
  /**
   * The id in "select" is the key under which the picked option comes back in a response.
   */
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

/**
 * "selected" marks an option as chosen from the start. More than one may carry it only when the
 * choice allows several.
 */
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

/** Options are told apart by their ids and by their labels. */
function areOptionsDistinct(options: readonly UiBlockOption[]): boolean {
  // Ids are compared exactly, labels by their key: "Go" and " go " count as the same label,
  // whereas "go" and "GO" are two ids.
  return (
    areDistinct(options.map(({ id }) => id)) &&
    areDistinct(options.map((option) => labelKey(option.label)))
  );
}

/**
 * The list must not be empty, and its options are compared only with each other. A menu needs a
 * check of its own, since its options are spread over groups.
 */
function distinctOptions<Option extends UiBlockOption>(option: ValueCodec<Option>, max: number) {
  return refined(filledList(option, max), areOptionsDistinct);
}

/**
 * Shared by the readers of options and actions, so a change to the id or label rule here reaches
 * each of them.
 */
const OPTION = { id: blockId, label };
const readOption = fields(OPTION);

const readAction = fields(OPTION, {
  style: oneOf(...UI_ACTION_STYLES),
  confirm: boolean,
} satisfies CodecsOf<UiBlockAction, keyof UiBlockOption>);

/**
 * The id "action" is taken by the plain question for the action itself, so a select with that id
 * would collide with it.
 */
const selectField = fields({
  label,
  select: refined(blockId, (id) => id !== UI_CONFIRM_ACTION_QUESTION_ID),
  options: stringOptions(UI_BLOCK_LIMITS.selectOptions),
});
/**
 * Unlike most texts here, a shown value may be empty.
 */
const valueField = fields({ label, value: string(UI_BLOCK_LIMITS.text) });

/**
 * The presence of "select" decides, with no second attempt: a field whose select is broken fails
 * even if it also has a valid value. When both are present the value is dropped.
 */
function readConfirmField(value: unknown): UiConfirmField {
  const isSelect = isDynamicRecord(value) && value.select !== undefined;
  return isSelect ? selectField(value) : valueField(value);
}

const readChoiceOption = fields(OPTION, {
  meta: filledText(UI_BLOCK_LIMITS.meta),
  selected: boolean,
} satisfies CodecsOf<UiChoiceOption, keyof UiBlockOption>);

const readMenuOption = fields(OPTION, {
  icon: oneOf(...UI_MENU_ICONS),
  meta: filledText(UI_BLOCK_LIMITS.menuMeta),
} satisfies CodecsOf<UiMenuOption, keyof UiBlockOption>);

/**
 * A group checks its own size only. Whether ids and labels repeat is decided for the menu as a
 * whole.
 */
const readMenuGroup = fields(
  { options: filledList(readMenuOption, UI_BLOCK_LIMITS.menuGroupOptions) },
  { label },
);

/**
 * Answers are keyed by select id, so two selects with the same id would share one answer. Shown
 * facts have no id and are left out of the comparison, and missing fields count as none.
 */
const confirm = refined(
  fields(
    {
      type: oneOf('confirm'),
      title,
      actions: distinctOptions(readAction, UI_BLOCK_LIMITS.actions),
    },
    {
      danger: boolean,
      confirmHold: guarded(integerFrom(UI_BLOCK_LIMITS.holdMinMs, UI_BLOCK_LIMITS.holdMaxMs)),
      fields: list(readConfirmField, UI_BLOCK_LIMITS.confirmFields),
      preview: longText,
      body: longText,
    } satisfies CodecsOf<UiConfirmSpec, 'type' | 'title' | 'actions'>,
  ),
  (spec) =>
    areDistinct((spec.fields ?? []).flatMap((field) => ('select' in field ? [field.select] : []))),
);

const quickReplies = fields(
  {
    type: oneOf('quick_replies'),
    options: distinctOptions(readOption, UI_BLOCK_LIMITS.quickReplies),
  },
  { title, body: longText, allowText: boolean } satisfies CodecsOf<
    UiQuickRepliesSpec,
    'type' | 'options'
  >,
);

/**
 * Without "multiple", two options marked as selected are refused, as the response could hold only
 * one of them. None marked is fine.
 */
const choice = refined(
  fields(
    {
      type: oneOf('choice'),
      title,
      options: distinctOptions(readChoiceOption, UI_BLOCK_LIMITS.choiceOptions),
    },
    { body: longText, multiple: boolean, submit: label, allowText: boolean } satisfies CodecsOf<
      UiChoiceSpec,
      'type' | 'title' | 'options'
    >,
  ),
  ({ multiple, options }) =>
    multiple === true || options.filter(({ selected }) => selected).length <= 1,
);

/**
 * The limit per group does not bound the total, so the options are counted again across groups: 12
 * and 12 pass, one more fails. Ids must be unique over the whole menu because an answer names only
 * the option, not its group.
 */
const menu = refined(
  fields({ type: oneOf('menu'), groups: filledList(readMenuGroup, UI_BLOCK_LIMITS.menuGroups) }, {
    title,
    body: longText,
    allowText: boolean,
    columns: oneOf(...UI_MENU_COLUMNS),
  } satisfies CodecsOf<UiMenuSpec, 'type' | 'groups'>),
  (spec) => {
    const options = uiMenuOptions(spec);
    return options.length <= UI_BLOCK_LIMITS.menuOptions && areOptionsDistinct(options);
  },
);

/**
 * The table is built when the module loads, so it has to stay below the constants it lists. A type
 * without an entry fails the read, including names such as "constructor".
 */
const specOfType: ValueCodec<UiBlockSpec> = variant(
  { confirm, quick_replies: quickReplies, choice, menu, form: readForm },
  'type',
);

/** Any broken rule fails the whole specification; the copy holds only the members of its kind. */
export function readSpec(value: unknown): UiBlockSpec {
  // Measuring the raw value first makes unknown members count, although the copy will not hold
  // them. A block padded by a meaningless note is refused once its JSON passes the limit.
  check(jsonLength(value) <= UI_BLOCK_LIMITS.specJson);
  return specOfType(value);
}

export function normalizeUiBlockSpec(value: unknown): UiBlockSpec | undefined {
  return attempt(() => readSpec(value));
}

/**
 * A value that passes is left as it is and may hold unknown members; only the normalized copy is
 * rid of them.
 */
export function isUiBlockSpec(value: unknown): value is UiBlockSpec {
  return normalizeUiBlockSpec(value) !== undefined;
}

/**
 * This looks at the name of the type alone and says nothing about the rest of a specification.
 */
export const isUiBlockType = anyOf(UI_BLOCK_TYPES);

/**
 * Options come in the order of the groups. The array is new, but the options in it are the same
 * objects as in the specification.
 */
export function uiMenuOptions(spec: UiMenuSpec): UiMenuOption[] {
  return spec.groups.flatMap(({ options }) => options);
}
