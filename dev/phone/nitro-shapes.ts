/*
 * Reads the interfaces that extend HybridObject out of the .nitro.ts files of one folder and turns
 * their methods into function shapes. It matches text and parses nothing, so the layout counts: a
 * method is indented by two spaces and ends in a semicolon, and the closing brace of an interface
 * starts its line.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FunctionShape, ModuleShape, Parameter, Shape } from './native-shapes';

const KINDS: Readonly<Record<string, Shape['is']>> = {
  ArrayBuffer: 'buffer',
  boolean: 'boolean',
  number: 'number',
  string: 'string',
};

function toShape(type: string): Shape {
  // A kind that isn't listed becomes 'any', which takes everything: string | undefined gives
  // either string or any, so no value is refused.
  const kinds = type.split('|').map((each) => ({ is: KINDS[each.trim()] ?? 'any' }) as Shape);
  return kinds.length === 1 ? (kinds[0] as Shape) : { is: 'either', of: kinds };
}

function toParameter(text: string): Parameter {
  // From b?: number come the mark '?' and the type number. Text that doesn't match ends as 'any',
  // not optional.
  const [, mark = '', type = ''] = /^\w+(\??):\s*([\s\S]*)$/.exec(text.trim()) ?? [];
  return { shape: toShape(type), isOptional: mark === '?' };
}

function toFunction(list: string, answer: string): FunctionShape {
  // Dropping the blank parts gives an empty list no parameters and lets a trailing comma pass.
  const parameters = list.split(',').filter((part) => part.trim() !== '');
  return { isAsync: answer.startsWith('Promise'), parameters: parameters.map(toParameter) };
}

/** The objects that a library reaches native code with through Nitro, by the names of their types. */
export function readNitroShapes(folder: string): Record<string, ModuleShape> {
  const source = readdirSync(folder)
    .filter((name) => name.endsWith('.nitro.ts'))
    .map((name) => readFileSync(join(folder, name), 'utf8'))
    .join('\n');
  const types = source.matchAll(/interface (\w+)\s+extends HybridObject<[^>]*> \{([\s\S]*?)\n\}/g);
  return Object.fromEntries(
    Array.from(types, ([, name = '', body = '']) => {
      const methods = body.matchAll(/^ {2}(\w+)\(([^)]*)\):\s*([^;]+);/gm);
      const functions = Array.from(methods, ([, method = '', list = '', answer = '']) => [
        method,
        toFunction(list, answer),
      ]);
      return [
        name,
        {
          functions: Object.fromEntries(functions),
          properties: [],
          classes: {},
          views: {},
          hasMoreConstants: false,
        },
      ];
    }),
  );
}
