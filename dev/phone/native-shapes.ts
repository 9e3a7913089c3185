/**
 * What native code takes and offers, as its own sources declare it. `react-shapes`, `expo-shapes` and
 * `web-rtc-shapes` read the sources; nothing that they don't name answers the app.
 */
export type Shape =
  | { is: 'any' | 'string' | 'number' | 'boolean' | 'function' | 'bytes' | 'buffer' | 'map' }
  | { is: 'list'; of: Shape }
  | { is: 'record'; fields: Readonly<Record<string, Parameter>> }
  | { is: 'choice'; of: readonly (string | number)[] }
  | { is: 'either'; of: readonly Shape[] };

/** An optional one may be left out, and be null. */
export type Parameter = { shape: Shape; isOptional: boolean };

export type FunctionShape = {
  /** Null where the sources leave them to other code. */
  parameters: readonly Parameter[] | null;
  /** Whether the answer is a promise. */
  isAsync: boolean;
};

export type ClassShape = {
  functions: Readonly<Record<string, FunctionShape>>;
  /** Those of the class itself. */
  staticFunctions: Readonly<Record<string, FunctionShape>>;
  properties: readonly string[];
  /** Null where the app can't make one itself. */
  constructorParameters: readonly Parameter[] | null;
};

export type ViewShape = {
  props: readonly string[];
  events: readonly string[];
  functions: Readonly<Record<string, FunctionShape>>;
};

export type ModuleShape = {
  functions: Readonly<Record<string, FunctionShape>>;
  properties: readonly string[];
  classes: Readonly<Record<string, ClassShape>>;
  /** The first one goes by the name of "". */
  views: Readonly<Record<string, ViewShape>>;
  /** Whether it has more constants, whose names only a running phone knows. */
  hasMoreConstants: boolean;
};

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** By its tag: what comes from the app belongs to another realm. */
const tagOf = (value: unknown) => Object.prototype.toString.call(value).slice(8, -1);

function describe(value: unknown): string {
  if (typeof value === 'string') return JSON.stringify(value.slice(0, 40));
  if (typeof value === 'function') return 'a function';
  return isObject(value) ? `a value of the kind ${tagOf(value)}` : String(value);
}

/** Why native code would not take the value; null when it does. */
function refusalOf(value: unknown, shape: Shape): string | null {
  const unless = (isTaken: boolean, wanted: string = shape.is) =>
    isTaken ? null : `${describe(value)} in place of ${wanted}`;
  switch (shape.is) {
    case 'any':
      return null;
    case 'string':
    case 'number':
    case 'boolean':
    case 'function':
      return unless(typeof value === shape.is);
    case 'bytes':
      return unless(ArrayBuffer.isView(value) || tagOf(value) === 'ArrayBuffer');
    case 'buffer':
      return unless(tagOf(value) === 'ArrayBuffer');
    case 'map':
      return unless(isObject(value) && !Array.isArray(value));
    case 'list':
      if (!Array.isArray(value)) return unless(false, 'a list');
      return value.map((item) => refusalOf(item, shape.of)).find((why) => why !== null) ?? null;
    case 'record': {
      if (!isObject(value)) return unless(false, 'a record');
      const refusals = Object.entries(shape.fields).map(([name, field]) => {
        if (value[name] === undefined) return null;
        const why = refusalOfParameter(value[name], field);
        return why && `${name}: ${why}`;
      });
      return refusals.find((why) => why !== null) ?? null;
    }
    case 'choice':
      return unless(shape.of.includes(value as string), `one of ${shape.of.join(', ')}`);
    case 'either':
      return unless(
        shape.of.some((each) => refusalOf(value, each) === null),
        shape.of.map(({ is }) => is).join(' or '),
      );
  }
}

function refusalOfParameter(value: unknown, { shape, isOptional }: Parameter): string | null {
  if (value === null || value === undefined) {
    return isOptional || shape.is === 'any' ? null : `${value} in place of ${shape.is}`;
  }
  return refusalOf(value, shape);
}

/** Why native code would not take these arguments; null when it does. */
export function refusal(
  args: readonly unknown[],
  parameters: readonly Parameter[] | null,
): string | null {
  if (!parameters) return null;
  if (args.length > parameters.length) {
    return `${args.length} arguments in place of ${parameters.length}`;
  }
  const refusals = parameters.map((parameter, place) => {
    const why = refusalOfParameter(args[place], parameter);
    return why && `argument ${place + 1}: ${why}`;
  });
  return refusals.find((why) => why !== null) ?? null;
}
