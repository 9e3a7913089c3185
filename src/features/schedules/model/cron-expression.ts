import { type RoutineInputError, routineInputError } from './routine-input-error';

export type CronField = {
  /** Distinct and ascending. */
  values: number[];
  /** The field is left open: this decides how day and weekday go together. */
  wildcard: boolean;
};

/** When the clocks of a time zone show a matching minute, the routine runs. */
export type CronSpec = {
  minute: CronField;
  hour: CronField;
  day: CronField;
  month: CronField;
  /** From 0 (Sunday). */
  weekday: CronField;
};

export type CronFieldName = keyof CronSpec;

const FIELD_RANGES: Record<CronFieldName, readonly [lowest: number, highest: number]> = {
  minute: [0, 59],
  hour: [0, 23],
  day: [1, 31],
  month: [1, 12],
  weekday: [0, 6],
};

const DECIMAL = /^\+?\d+(?:\.\d+)?$/;
const SAVED_PART = /^(?:\*|\d+(?:-\d+)*)(?:\/\d+)?$/;

/** Each once. */
export const ascending = (values: Iterable<number>) =>
  [...new Set(values)].sort((first, second) => first - second);

/** Every `step`-th number from the lowest on, both ends included. */
export function numbersBetween(lowest: number, highest: number, step = 1): number[] {
  const values: number[] = [];
  for (let value = lowest; value <= highest; value += step) values.push(value);
  return values;
}

/** Runs at the given values of each field; a field without any is left open. */
export function cronSpec(listed: Partial<Record<CronFieldName, readonly number[]>>): CronSpec {
  const field = (name: CronFieldName): CronField => {
    const values = listed[name];
    return values === undefined
      ? { values: numbersBetween(...FIELD_RANGES[name]), wildcard: true }
      : { values: ascending(values), wildcard: false };
  };
  return {
    minute: field('minute'),
    hour: field('hour'),
    day: field('day'),
    month: field('month'),
    weekday: field('weekday'),
  };
}

function invalidField(field: CronFieldName): RoutineInputError {
  return routineInputError('error.backend.routineCronValueInvalid', { field });
}

/** Nothing counts as 0, so servers take "-5" for 0 to 5. */
function readNumber(text: string): number {
  if (text === '') return 0;
  return DECIMAL.test(text) ? Number(text) : Number.NaN;
}

export function parseCronField(text: string, name: CronFieldName): CronField {
  const [lowest, highest] = FIELD_RANGES[name];
  const values: number[] = [];
  for (const part of text.split(',')) {
    const [base = '', stepText = '1'] = part.split('/');
    const step = readNumber(stepText);
    if (!Number.isInteger(step) || step < 1) {
      throw routineInputError('error.backend.routineCronStepInvalid', { field: name });
    }
    const ends = base === '*' ? [lowest, highest] : base.split('-').map(readNumber);
    if (ends.length > 2) {
      throw routineInputError('error.backend.routineCronRangeInvalid', { field: name });
    }

    const [low = Number.NaN, high = low] = ends;
    // Sunday has two numbers, 0 and 7.
    const limit = name === 'weekday' ? 7 : highest;
    const isValid = Number.isInteger(low) && Number.isInteger(high) && low >= lowest;
    if (!isValid || high > limit || low > high) throw invalidField(name);
    values.push(...numbersBetween(low, high, step));
  }
  return {
    values: ascending(name === 'weekday' ? values.map((day) => day % 7) : values),
    wildcard: text === '*',
  };
}

function splitExpression(expression: string): Record<CronFieldName, string> {
  const [minute, hour, day, month, weekday, ...more] = expression.trim().split(/\s+/);
  // An expression of white space alone has one empty field.
  if (!minute || !hour || !day || !month || !weekday || more.length > 0) {
    throw routineInputError('error.backend.routineCronFields');
  }
  return { minute, hour, day, month, weekday };
}

export function parseCronExpression(expression: string): CronSpec {
  const fields = splitExpression(expression);
  return {
    minute: parseCronField(fields.minute, 'minute'),
    hour: parseCronField(fields.hour, 'hour'),
    day: parseCronField(fields.day, 'day'),
    month: parseCronField(fields.month, 'month'),
    weekday: parseCronField(fields.weekday, 'weekday'),
  };
}

/** Stricter than reading: what is saved anew holds digits, "*", "-", "/" and "," in their places. */
export function validateCronSaveSyntax(expression: string): void {
  const fields = splitExpression(expression);
  for (const name of Object.keys(FIELD_RANGES) as CronFieldName[]) {
    if (!fields[name].split(',').every((part) => SAVED_PART.test(part))) throw invalidField(name);
  }
}
