import { type DynamicRecord, isDynamicRecord, isString } from '../../values/runtime-values';
import { isTeamProtocolV1JsonValue, projectV1Object } from './values';

// Each record of version 1 is one table: its members in the order in which they are written, and what
// each must hold. The same table cuts a received record to its known members and then checks it.

export type Check = (value: unknown) => boolean;

export type Rule = {
  readonly accepts: Check;
  /** Cuts the records inside to their known members; absent where the value stays whole. */
  readonly cut?: (value: unknown) => unknown;
};

export type RecordShape = Required<Rule> & { readonly keys: readonly string[] };

export type Members = Readonly<Record<string, Check | Rule>>;

function ruleOf(member: Check | Rule): Rule {
  return typeof member === 'function' ? { accepts: member } : member;
}

/** `agrees` tests what concerns several members at once, after each has passed alone. */
export function record(members: Members, agrees?: (record: DynamicRecord) => boolean): RecordShape {
  const rules = Object.entries(members).map(([key, member]) => ({ key, ...ruleOf(member) }));
  return {
    keys: Object.keys(members),
    accepts: (value) => {
      if (!isDynamicRecord(value)) return false;
      for (const { key, accepts } of rules) {
        if (!accepts(value[key])) return false;
      }
      return agrees === undefined || agrees(value);
    },
    cut: (value) => {
      if (!isDynamicRecord(value)) return value;
      const known: DynamicRecord = {};
      for (const { key, cut } of rules) {
        const member = value[key];
        if (member === undefined) continue;
        const kept = cut === undefined ? member : cut(member);
        if (kept !== undefined) known[key] = kept;
      }
      return known;
    },
  };
}

/**
 * A record whose member `tag` decides which others are checked. It keeps the members of every
 * variant, or only those of its own where `cutsToVariant` is set.
 */
export function taggedRecord(
  tag: string,
  variants: Readonly<Record<string, Members>>,
  cutsToVariant = false,
): RecordShape {
  const shapes = new Map(
    Object.entries(variants).map(([name, members]) => [
      name,
      record({ [tag]: isString, ...members }),
    ]),
  );
  const everyMember = record(Object.assign({ [tag]: isString }, ...Object.values(variants)));
  const tagAlone = record({ [tag]: isString });
  const shapeOf = (value: unknown) => {
    const name = isDynamicRecord(value) ? value[tag] : undefined;
    return isString(name) ? shapes.get(name) : undefined;
  };
  return {
    keys: everyMember.keys,
    accepts: (value) => shapeOf(value)?.accepts(value) ?? false,
    cut: (value) => (cutsToVariant ? (shapeOf(value) ?? tagAlone) : everyMember).cut(value),
  };
}

export function optional(member: Check | Rule): Rule {
  const { accepts, cut } = ruleOf(member);
  return { accepts: (value) => value === undefined || accepts(value), cut };
}

export function orNull(member: Check | Rule): Rule {
  const { accepts, cut } = ruleOf(member);
  return { accepts: (value) => value === null || accepts(value), cut };
}

/**
 * Cuts a whole value, or an entry of a list or map. One that is no record gives an empty record, which
 * then fails its check; a member of a record stays as it is, and fails as well.
 */
export function cutRecord({ cut }: Pick<RecordShape, 'cut'>, value: unknown): unknown {
  return isDynamicRecord(value) ? cut(value) : {};
}

export function list(entry: Check | Rule, max = Number.POSITIVE_INFINITY): Rule {
  const { accepts, cut } = ruleOf(entry);
  return {
    accepts: (value) =>
      Array.isArray(value) && value.length <= max && value.every((item) => accepts(item)),
    cut:
      cut &&
      ((value) => (Array.isArray(value) ? value.map((item) => cutRecord({ cut }, item)) : value)),
  };
}

/** A record whose keys are ids: they are neither tested nor dropped. */
export function map(entry: Check | Rule, max = Number.POSITIVE_INFINITY): Rule {
  const { accepts, cut } = ruleOf(entry);
  return {
    accepts: (value) => {
      if (!isDynamicRecord(value)) return false;
      const entries = Object.values(value);
      return entries.length <= max && entries.every((item) => accepts(item));
    },
    cut:
      cut &&
      ((value) =>
        isDynamicRecord(value)
          ? Object.fromEntries(
              Object.entries(value).map(([key, item]) => [key, cutRecord({ cut }, item)]),
            )
          : value),
  };
}

/** For a member that is kept whatever it holds. */
export const anything: Check = () => true;

/** Cuts a value that may hold more than JSON; a value that is no record gives an empty one. */
export function projectRecord(shape: RecordShape, value: unknown): DynamicRecord {
  return shape.cut(projectV1Object(value, shape.keys)) as DynamicRecord;
}

/** The guard of a record that must be JSON throughout, in members that its table does not name too. */
export function jsonGuard(shape: RecordShape): Check {
  return (value) => isTeamProtocolV1JsonValue(value) && shape.accepts(value);
}

export function keyLists(
  shapes: ReadonlyMap<string, RecordShape>,
): Readonly<Record<string, readonly string[]>> {
  return Object.fromEntries([...shapes].map(([name, { keys }]) => [name, keys]));
}
