/*
 * Turns React Native's Flow and TypeScript module specifications into shapes that tell which
 * functions a native module has and what they take. Specification files are found by name and
 * content, parsed into type notes, and translated note by note, with nested types handled by
 * recursion. For React Native's own modules, a scan of its native sources first tells which
 * specifications to keep. The paths into node_modules are relative, so this has to run from the
 * folder that holds it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { FunctionShape, ModuleShape, Parameter, Shape } from './native-shapes';

// React Native's own build reads the same specifications with the same parsers.

type TypeNote = {
  type: string;
  name?: string;
  /**
   * What a nullable type wraps; toParameter and toFunction unwrap it.
   */
  typeAnnotation?: TypeNote;
  elementType?: TypeNote;
  properties?: readonly Member[];
  returnTypeAnnotation?: TypeNote;
  params?: readonly Member[];
  types?: readonly TypeNote[];
};
type Member = { name: string; optional: boolean; typeAnnotation: TypeNote };
type Specification = {
  moduleName: string;
  /**
   * Named types of the specification, which toShape looks up when a note only refers to one.
   */
  aliasMap: Readonly<Record<string, TypeNote>>;
  spec: { methods: readonly Member[] };
};
type Parser = { parseFile(path: string): { modules: Record<string, Specification> } };

/**
 * An ES module has no require of its own, and the parsers are loaded by a path that is put
 * together at run time.
 */
const require = createRequire(import.meta.url);
const parserOf = (language: 'flow' | 'typescript', name: string): Parser => {
  const module = require(`@react-native/codegen/lib/parsers/${language}/parser.js`);
  return new module[name]();
};

/**
 * Types that need no look inside. A string literal counts as any string, so its exact value is
 * lost.
 */
const SIMPLE: Readonly<Record<string, Shape['is']>> = {
  StringTypeAnnotation: 'string',
  StringLiteralTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  ReservedTypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
  FunctionTypeAnnotation: 'function',
  GenericObjectTypeAnnotation: 'map',
};

/**
 * Nullable becomes optional here: a note for ?string gives the shape string with isOptional true.
 */
function toParameter(note: TypeNote, aliases: Specification['aliasMap']): Parameter {
  if (note.type !== 'NullableTypeAnnotation') {
    return { shape: toShape(note, aliases), isOptional: false };
  }
  return { shape: toShape(note.typeAnnotation ?? note, aliases), isOptional: true };
}

/**
 * Falls back to "any" for a type it doesn't know, including an alias that the map lacks. It does
 * not unwrap nullables itself, so a list of ?string becomes a list of "any".
 */
function toShape(note: TypeNote, aliases: Specification['aliasMap']): Shape {
  const simple = SIMPLE[note.type];
  if (simple) return { is: simple } as Shape;
  if (note.type === 'TypeAliasTypeAnnotation') {
    const alias = aliases[note.name ?? ''];
    return alias ? toShape(alias, aliases) : { is: 'any' };
  }
  if (note.type === 'ArrayTypeAnnotation') {
    const { elementType } = note;
    return { is: 'list', of: elementType ? toShape(elementType, aliases) : { is: 'any' } };
  }
  if (note.type !== 'ObjectTypeAnnotation') return { is: 'any' };
  const fields = (note.properties ?? []).map(({ name, optional, typeAnnotation }) => {
    const { shape, isOptional } = toParameter(typeAnnotation, aliases);
    // A field counts as optional when it may be left out or when it may be null; the shape does
    // not tell the two apart.
    return [name, { shape, isOptional: isOptional || optional }] as const;
  });
  return { is: 'record', fields: Object.fromEntries(fields) };
}

function toFunction({ typeAnnotation }: Member, aliases: Specification['aliasMap']): FunctionShape {
  // A method's type may be wrapped as nullable; otherwise the note is the function type itself.
  const type = typeAnnotation.typeAnnotation ?? typeAnnotation;
  return {
    isAsync: type.returnTypeAnnotation?.type === 'PromiseTypeAnnotation',
    parameters: (type.params ?? []).map(({ optional, typeAnnotation: note }) => {
      // For example, load(key: string, options?: Object): Promise<string> becomes async, with a
      // required string and an optional map.
      const { shape, isOptional } = toParameter(note, aliases);
      return { shape, isOptional: isOptional || optional };
    }),
  };
}

function specificationFiles(folder: string): string[] {
  // The name is tested first and the text last, so only likely files are read. NativeFoo.d.ts
  // fails the name test, as \w matches no dot. The search for TurboModuleRegistry.get also finds
  // getEnforcing.
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /^Native\w+\.(js|ts)$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .filter((path) => !/\/(__tests__|__mocks__|lib|dist|node_modules\/.*node_modules)\//.test(path))
    .filter((path) => readFileSync(path, 'utf8').includes('TurboModuleRegistry.get'));
}

const NATIVE_SOURCES = {
  android: ['ReactAndroid/src/main/java/com/facebook/react'],
  ios: ['React/CoreModules', 'Libraries'],
};

/** React Native specifies more than its code for a phone system has: this names what is really there. */
function readImplemented(system: 'android' | 'ios'): Set<string> {
  // The shared C++ modules count for both systems.
  const folders = [...NATIVE_SOURCES[system], 'ReactCommon/react/nativemodule'];
  const sources = folders
    .map((folder) => join('node_modules/react-native', folder))
    .flatMap((folder) => readdirSync(folder, { recursive: true, withFileTypes: true }))
    .filter((entry) => entry.isFile() && /\.(kt|java|h|mm?)$/.test(entry.name))
    .map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8'));
  // Brings the native spellings back to the specification's name: NativeFooSpec, NativeFooCxxSpec,
  // NativeFooSpecJSI and RCTNativeFoo all give NativeFoo.
  const names = sources.flatMap((source) =>
    Array.from(
      source.matchAll(/\b(?:RCT(Native\w+)|(Native\w+?)(?:Cxx)?Spec(?:JSI)?)\b/g),
      ([, whole, specified]) => whole ?? specified ?? '',
    ),
  );
  return new Set(names);
}

/** The modules that the specifications in a package's sources declare, by their names. */
export function readReactShapes(
  folder: string,
  implemented?: ReadonlySet<string>,
): Record<string, ModuleShape> {
  const flow = parserOf('flow', 'FlowParser');
  const typescript = parserOf('typescript', 'TypeScriptParser');
  // The extension picks the parser: .ts goes to TypeScript, the .js files to Flow.
  const modules = specificationFiles(folder).flatMap((path) =>
    Object.entries((path.endsWith('.ts') ? typescript : flow).parseFile(path).modules),
  );
  // The filter goes by the parser's key for a specification, but the result by its moduleName.
  // Without a set of implemented names, everything stays. If two specifications share a
  // moduleName, the later one wins.
  return Object.fromEntries(
    modules
      .filter(([name]) => implemented?.has(name) ?? true)
      .map(([, { moduleName, aliasMap, spec }]) => [
        moduleName,
        {
          functions: Object.fromEntries(
            spec.methods.map((method) => [method.name, toFunction(method, aliasMap)]),
          ),
          properties: [],
          classes: {},
          views: {},
          hasMoreConstants: false,
        },
      ]),
  );
}

/** React Native's own. */
export const readCoreShapes = (system: 'android' | 'ios') =>
  readReactShapes('node_modules/react-native/src/private', readImplemented(system));
