/*
 * Derives the shape of the WebRTC module from the library's native sources by pattern. One reader
 * per system turns each exported method into its name and a list of type words; `toFunction` makes
 * the same kind of shape from both.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FunctionShape, ModuleShape, Parameter, Shape } from './native-shapes';

const FOLDER = 'node_modules/react-native-webrtc';

/** The words for a type in Java and in Objective-C. */
const KINDS: readonly [RegExp, Shape['is']][] = [
  [/^(int|double|Integer|nonnull NSNumber|NSNumber)$/, 'number'],
  [/^(boolean|BOOL)$/, 'boolean'],
  [/String$/, 'string'],
  [/^(ReadableMap|NSDictionary|RTC\w+)$/, 'map'],
  [/^(Callback|RCTResponseSenderBlock)$/, 'function'],
];

function toParameter(type: string): Parameter {
  // Lists are caught before the table is searched, and what they hold is left open.
  if (/Array/.test(type)) return { shape: { is: 'list', of: { is: 'any' } }, isOptional: false };
  const is = KINDS.find(([pattern]) => pattern.test(type))?.[1] ?? 'any';
  // Only maps and types that the table does not know may be left out.
  return { shape: { is } as Shape, isOptional: is === 'map' || is === 'any' };
}

const isPromise = (type: string) => /^(Promise|RCTPromise\w+)$/.test(type);

/**
 * Promise types make the function async and are not counted as parameters. From `String, Promise`
 * comes an async function with one string.
 */
function toFunction(types: readonly string[]): FunctionShape {
  return {
    isAsync: types.some(isPromise),
    parameters: types.filter((type) => !isPromise(type)).map(toParameter),
  };
}

function readJava(): [string, FunctionShape][] {
  const folder = join(FOLDER, 'android/src/main/java/com/oney/WebRTCModule');
  const source = readFileSync(join(folder, 'WebRTCModule.java'), 'utf8');
  const methods = source.matchAll(/@ReactMethod(?:\([^)]*\))?\s+public\s+\S+\s+(\w+)\(([^)]*)\)/g);
  // The first word of each parameter is its type. An empty list yields an empty word, which is
  // dropped, so the method has no parameters.
  return Array.from(methods, ([, name = '', list = '']) => [
    name,
    toFunction(list.split(',').flatMap((part) => part.trim().split(' ')[0] || [])),
  ]);
}

function readObjectiveC(): [string, FunctionShape][] {
  const folder = join(FOLDER, 'ios/RCTWebRTC');
  const source = readdirSync(folder)
    .filter((name) => /^WebRTCModule.*\.m$/.test(name))
    .map((name) => readFileSync(join(folder, name), 'utf8'))
    .join('\n');
  const methods = source.matchAll(
    /RCT_EXPORT_(?:BLOCKING_SYNCHRONOUS_)?METHOD\(\s*(\w+)([^{]*)\{/g,
  );
  // Types stand in parentheses between the method's name and its body. `(nonnull NSNumber *)`
  // keeps its first word and is a required number; `nullable NSNumber` matches nothing in the
  // table, so it becomes an optional 'any'.
  return Array.from(methods, ([, name = '', list = '']) => [
    name,
    toFunction(
      Array.from(list.matchAll(/\(([^()]*?)\s*\*?\s*\)/g), ([, type = '']) =>
        type
          .replace(/<.*>/, '')
          .replace(/^(nullable|nonnull) (?!NSNumber)/, '')
          .trim(),
      ),
    ),
  ]);
}

/** The module of the WebRTC library, which has no specification but its code. */
export function readWebRtcShape(system: 'android' | 'ios'): ModuleShape {
  const functions = system === 'android' ? readJava() : readObjectiveC();
  // Every module that sends events takes these two.
  const events: [string, FunctionShape][] = [
    ['addListener', toFunction(['String'])],
    ['removeListeners', toFunction(['int'])],
  ];
  // Later entries win, so the two event functions replace any of the same name read from the
  // source.
  return {
    functions: Object.fromEntries([...functions, ...events]),
    properties: [],
    classes: {},
    views: {},
    hasMoreConstants: false,
  };
}
