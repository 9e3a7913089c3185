import { isDateText, parseDateTime } from '../values/date-time-text';
import { jsonSize } from '../values/json-size';
import { recordGuard } from '../values/record-guard';
import {
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isFiniteNumber,
  isNumber,
  isOneOf,
  isString,
} from '../values/value-guards';
import {
  AGENT_RECORD_LIMITS,
  type AgentRecordField,
  type AgentRecordFieldKind,
  type AgentRecordType,
  isCurrency,
  replacePlaceholders,
} from './agent-records';

/** The amount is a decimal number, such as "1250.50". */
export type AgentRecordMoney = { amount: string; currency: string };

export type AgentRecordValue = null | string | number | boolean | AgentRecordMoney;

/** By field id. */
export type AgentRecordValues = Record<string, AgentRecordValue>;

/** The message tells the agent or the user what to give instead. */
type Checked<Value> = { ok: true; value: Value } | { ok: false; message: string };

type ValueRule = {
  ask: string;
  /** The value as it is stored, or undefined when it is refused. */
  clean: (value: unknown) => AgentRecordValue | undefined;
};

const URL_LENGTH = 2048;
const FILE_PATH_LENGTH = 1024;
const MONEY_AMOUNT = /^-?\d{1,15}(\.\d{1,4})?$/;
const DATE_TIME = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}(:\d{2}(\.\d{1,3})?)?(Z|[+-]\d{2}:\d{2})$/;
const EMAIL = /^[^\s@]{1,64}@[^\s@]{1,190}\.[^\s@]{2,63}$/;
const PHONE = /^\+?[0-9 ()-]{5,32}$/;
const WEB_ADDRESS = /^https?:\/\/\S+$/;

const SEPARATORS = '-–·|,';
/** A separator and those that follow it with nothing but white space between them. */
const REPEATED_SEPARATORS = /([-–·|,])(?:\s+[-–·|,])+/g;

const isMoney = recordGuard<AgentRecordMoney>({ amount: isString, currency: isString });

export function isAgentRecordValue(value: unknown): value is AgentRecordValue {
  return value === null || isString(value) || isNumber(value) || isBoolean(value) || isMoney(value);
}

/** The text without blanks at its ends, when it then matches. */
function trimmedMatch(value: unknown, pattern: RegExp): string | undefined {
  const text = isString(value) ? value.trim() : '';
  return pattern.test(text) ? text : undefined;
}

function textUnchanged(max: number, accepts = (_: string) => true) {
  return (value: unknown) => (isBoundedString(value, max) && accepts(value) ? value : undefined);
}

const RULES: Record<Exclude<AgentRecordFieldKind, 'enum' | 'money'>, ValueRule> = {
  text: {
    ask: `give text of at most ${AGENT_RECORD_LIMITS.shortText} characters.`,
    clean: (value) =>
      isBoundedString(value, AGENT_RECORD_LIMITS.shortText) ? value.trim() : undefined,
  },
  longtext: {
    ask: `give text of at most ${AGENT_RECORD_LIMITS.text} characters.`,
    clean: textUnchanged(AGENT_RECORD_LIMITS.text),
  },
  number: {
    ask: 'give a number.',
    clean: (value) => (isFiniteNumber(value) ? value : undefined),
  },
  date: {
    ask: 'give a date as YYYY-MM-DD.',
    clean: (value) => (isDateText(value) ? value : undefined),
  },
  datetime: {
    ask: 'give a date and time with its time zone, such as 2026-11-06T09:30:00+02:00.',
    clean: (value) => {
      const instant = isString(value) && DATE_TIME.test(value) ? parseDateTime(value) : null;
      return instant === null ? undefined : new Date(instant).toISOString();
    },
  },
  bool: {
    ask: 'give true or false.',
    clean: (value) => (isBoolean(value) ? value : undefined),
  },
  url: {
    ask: 'give an address that starts with https:// or http://.',
    clean: textUnchanged(URL_LENGTH, (address) => WEB_ADDRESS.test(address)),
  },
  email: {
    ask: 'give an email address.',
    clean: (value) => trimmedMatch(value, EMAIL)?.toLowerCase(),
  },
  phone: { ask: 'give a phone number.', clean: (value) => trimmedMatch(value, PHONE) },
  file: {
    ask: 'give the path of a file in your workspace.',
    clean: textUnchanged(FILE_PATH_LENGTH, (path) => !path.includes('\0')),
  },
  ref: { ask: 'give a record id.', clean: textUnchanged(AGENT_RECORD_LIMITS.id) },
};

/** An amount may come alone; it then has the currency of its field. */
function checkMoney(field: AgentRecordField, value: unknown): AgentRecordMoney | string {
  const given = isDynamicRecord(value) ? value : { amount: value };
  const amount = trimmedMatch(given.amount, MONEY_AMOUNT);
  if (amount === undefined) return 'give an amount as a decimal, such as 1250.50.';
  const currency = isString(given.currency) ? given.currency : field.currency;
  return isCurrency(currency)
    ? { amount, currency: currency.toUpperCase() }
    : 'give a three-letter currency, such as USD.';
}

function checkValue(field: AgentRecordField, value: unknown): Checked<AgentRecordValue> {
  const accept = (stored: AgentRecordValue) => ({ ok: true, value: stored }) as const;
  const refuse = (ask: string) => ({ ok: false, message: `${field.label}: ${ask}` }) as const;

  const isEmpty = value === undefined || value === null || value === '';
  const isBlank = isEmpty || (isString(value) && value.trim() === '');
  if (isBlank && field.required) return refuse('a value is required.');
  if (isEmpty) return accept(null);

  if (field.kind === 'money') {
    const money = checkMoney(field, value);
    return isString(money) ? refuse(money) : accept(money);
  }
  if (field.kind === 'enum') {
    const options = field.options ?? [];
    return isOneOf(options, value) ? accept(value) : refuse(`use one of: ${options.join(', ')}.`);
  }
  const { ask, clean } = RULES[field.kind];
  const stored = clean(value);
  return stored === undefined ? refuse(ask) : accept(stored);
}

/**
 * The clean values of a record, or what is wrong with the first bad one. A partial check is for an
 * update: it leaves out the fields that are not given.
 */
export function checkAgentRecordData(
  type: AgentRecordType,
  data: unknown,
  partial: boolean,
): Checked<AgentRecordValues> {
  if (!isDynamicRecord(data)) return { ok: false, message: 'Give the fields as an object.' };
  const ids = type.fields.map((field) => field.id);
  const unknown = Object.keys(data).filter((key) => !ids.includes(key));
  if (unknown.length > 0) {
    const message = `${type.label} has no field ${unknown.join(', ')}. Its fields: ${ids.join(', ')}.`;
    return { ok: false, message };
  }
  const values: AgentRecordValues = {};
  for (const field of type.fields) {
    // A field may be called "constructor", which every object seems to have.
    const isGiven = Object.hasOwn(data, field.id);
    if (partial && !isGiven) continue;
    const checked = checkValue(field, isGiven ? data[field.id] : null);
    if (!checked.ok) return checked;
    values[field.id] = checked.value;
  }
  if (jsonSize(values) > AGENT_RECORD_LIMITS.dataBytes) {
    const message = `The fields are larger than ${AGENT_RECORD_LIMITS.dataBytes / 1000} KB.`;
    return { ok: false, message };
  }
  return { ok: true, value: values };
}

export function agentRecordValueText(value: AgentRecordValue | undefined): string {
  if (value === null || value === undefined) return '';
  if (isBoolean(value)) return value ? 'Yes' : 'No';
  return isDynamicRecord(value) ? `${value.currency} ${value.amount}` : String(value);
}

/** A record's title or subtitle. Separators beside a field without a value go with it. */
export function fillAgentRecordTemplate(template: string, values: AgentRecordValues): string {
  const textOf = (field: string) =>
    Object.hasOwn(values, field) ? agentRecordValueText(values[field]) : '';

  // The values come in last: a separator or blank of their own is none of the template's.
  let tidy = replacePlaceholders(template, (field) =>
    textOf(field).trim() === '' ? '' : `{${field}}`,
  )
    .replace(REPEATED_SEPARATORS, '$1')
    .replace(/\s{2,}/g, ' ')
    .trim();
  if (SEPARATORS.includes(tidy.charAt(0))) tidy = tidy.slice(1).trimStart();
  if (SEPARATORS.includes(tidy.charAt(tidy.length - 1))) tidy = tidy.slice(0, -1).trimEnd();
  return replacePlaceholders(tidy, textOf).trim();
}
