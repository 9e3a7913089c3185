import { isDynamicRecord } from '../../values/value-guards';
import {
  adminRoute,
  fields,
  identifier,
  oneOf,
  type RouteCodecs,
  type ValueCodec,
  variant,
} from './route-codecs';

// What several features build their codecs with, beside the kit itself.

type Members = Readonly<Record<string, ValueCodec<unknown>>>;

/** A record whose `kind` decides which other members it has. */
export function byKind(members: Readonly<Record<string, Members>>): ValueCodec<unknown> {
  return variant(
    Object.fromEntries(
      Object.entries(members).map(([kind, others]) => [
        kind,
        fields({ kind: oneOf(kind), ...others }),
      ]),
    ),
  );
}

/** A record used as a map. The message is for a value that is none, or that has too many entries. */
export function map<Value>(
  decodeKey: ValueCodec<string>,
  decodeValue: ValueCodec<Value>,
  max: number,
  message: string,
): ValueCodec<Record<string, Value>> {
  return (value) => {
    const entries = isDynamicRecord(value) ? Object.entries(value) : null;
    if (entries === null || entries.length > max) throw new Error(message);
    // Made from entries, since assigning a key named "__proto__" would lose it.
    return Object.fromEntries(
      entries.map(([key, member]) => [decodeKey(key), decodeValue(member)]),
    );
  };
}

/** For the events of one type, which have these members; null for an event of another type. */
export function eventDecoder<Type extends string, EventMembers extends object>(
  type: Type,
  decodeMembers: ValueCodec<EventMembers>,
): (value: unknown) => ({ type: Type } & EventMembers) | null {
  return (value) =>
    isDynamicRecord(value) && value.type === type ? { type, ...decodeMembers(value) } : null;
}

/** One agent's settings: read by its id, and answered in the same way after a change. */
export function agentSettingsCodecs(
  routes: { settings: string; update: string },
  update: ValueCodec<unknown>,
  settings: ValueCodec<unknown>,
): RouteCodecs {
  return new Map([
    [routes.settings, adminRoute(fields({ agentId: identifier }), settings)],
    [routes.update, adminRoute(update, settings)],
  ]);
}
