/*
 * Finds out from the Kotlin or Swift sources of an Expo package which functions, properties,
 * classes and views its modules declare, and what arguments they take. It works with patterns and
 * bracket counting instead of a real parser. `readExpoShapes` prepares every file, finds the block
 * of each module definition and splits it into declarations; classes and views go through the same
 * splitter with their own bodies. Argument types are resolved by one `PackageTypes` for the whole
 * package, and a type that it cannot read becomes `any`. Brackets and words are sought in `code`,
 * names and values in `text`, so the two must be cut at the same offsets.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type {
  ClassShape,
  FunctionShape,
  ModuleShape,
  Parameter,
  Shape,
  ViewShape,
} from './native-shapes';

// Expo's modules declare themselves in Kotlin and Swift in much the same words:
//   AsyncFunction("open") { url: String, options: OpenOptions? ->          // Kotlin
//   AsyncFunction("open") { (url: String, options: OpenOptions) -> Bool in // Swift

type Source = {
  text: string;
  /** The text without comments and with blanked strings, for the search of brackets and words. */
  code: string;
};

type Declaration = {
  word: string;
  /**
   * Empty when the heading does not begin with a text in quotes, as in
   * `Class(FileSystemFile::class)`.
   */
  name: string;
  /** The text between the brackets of the declaration. */
  heading: string;
  /**
   * Null when no block follows, as with `Events("onChange")`.
   */
  body: Source | null;
};

const WORDS =
  'Name|Events|Constants?|Property|(?:Static)?(?:Async)?Function|Constructor|Class|View|Prop|ViewName';
/**
 * The bracket is only looked at, not consumed, so a match ends right before it. Since a bracket
 * must follow, `View` cannot match the start of `ViewName`, and the word boundary keeps `Name`
 * from matching its end.
 */
const DECLARATION = new RegExp(`\\b(${WORDS})\\s*(<[^>()]*>)?\\s*(?=[({])`, 'g');

function toSource(text: string): Source {
  // One space for each character, with line breaks kept: offsets stay equal to those of the text,
  // and patterns that stop at a line's end still work.
  const blank = (part: string) => part.replace(/[^\n]/g, ' ');
  // The order counts: tried after plain strings, `"""` would be taken for an empty string and the
  // start of another. A `//` inside a string is no comment, because the match for the string
  // starts earlier.
  const code = text.replace(
    /\/\/[^\n]*|\/\*[\s\S]*?\*\/|"""[\s\S]*?"""|"(?:\\.|[^"\\\n])*"/g,
    (part) => (part.startsWith('"') ? `"${blank(part.slice(1, -1))}"` : blank(part)),
  );
  return { text, code };
}

const slice = ({ text, code }: Source, from: number, to: number): Source => ({
  text: text.slice(from, to),
  code: code.slice(from, to),
});

/** The place behind the bracket that closes the one at `open`. */
function behindBracket(code: string, open: number): number {
  // The three kinds of bracket share one count. For `(a{b})c` from 0 the depth returns to 0 at
  // place 5, so the result is 6. `open` must be the place of an opening bracket; if it is never
  // closed, the end of the code is returned.
  let depth = 0;
  for (let place = open; place < code.length; place += 1) {
    if ('({['.includes(code[place] as string)) depth += 1;
    if (')}]'.includes(code[place] as string)) depth -= 1;
    if (depth === 0) return place + 1;
  }
  return code.length;
}

/** The declarations of one block, without those of the blocks within. */
function readDeclarations(block: Source): Declaration[] {
  const found: Declaration[] = [];
  // A copy has its own `lastIndex`, which this loop moves by hand, so no search position carries
  // over from one block to another.
  const pattern = new RegExp(DECLARATION);
  for (let match = pattern.exec(block.code); match; match = pattern.exec(block.code)) {
    const [whole, word = '', type = ''] = match;
    let place = match.index + whole.length;
    let heading = type.replace(/[<>]/g, '');
    if (block.code[place] === '(') {
      const end = behindBracket(block.code, place);
      // Taken from the text, because names in quotes are blank in the code.
      const inBrackets = block.text.slice(place + 1, end - 1);
      // Kotlin may name the type before them: `Class<FileSystemFile>("File")`.
      heading = heading ? `${inBrackets}, ${heading}::class` : inBrackets;
      place = end;
    }
    // The block may follow at once or after Kotlin's `Coroutine`. An empty gap still means that
    // there is a body; undefined means none.
    const gap = /^\s*(?:Coroutine\s*)?(?=\{)/.exec(block.code.slice(place))?.[0];
    let body: Source | null = null;
    if (gap !== undefined) {
      const end = behindBracket(block.code, place + gap.length);
      body = slice(block, place + gap.length + 1, end - 1);
      place = end;
    }
    // Going on behind the body is what keeps the functions of a class out of its module's list.
    pattern.lastIndex = place;
    const [, name = ''] = /^\s*"([^"]*)"/.exec(heading) ?? [];
    found.push({ word, name, heading, body });
  }
  return found;
}

/**
 * These patterns cover the whole name, so a record called `DataOptions` is not mistaken for
 * `Data`.
 */
const NUMBERS = /^(U?Int\d*|Long|Short|Float|Double|CGFloat|TimeInterval|Number|Duration|Byte)$/;
const TEXTS = /^(String|CharSequence|Uri|URI|URL|UUID|Path)$/;
const BYTES =
  /^(ByteArray|Data|TypedArray|Uint8Array|ArrayBuffer|(Native|JavaScript)?ArrayBuffer|ByteBuffer)$/;

function splitAtCommas(text: string): string[] {
  const parts: string[] = [];
  let depth = 0;
  let start = 0;
  for (const [place, character] of [...text].entries()) {
    if ('(<[{'.includes(character)) depth += 1;
    // The `>` of an arrow closes nothing. `a: Map<String, Int>, b: (Int) -> Bool` therefore splits
    // into two parts, at the one comma of depth 0.
    if (')]}'.includes(character) || (character === '>' && text[place - 1] !== '-')) depth -= 1;
    if (character !== ',' || depth !== 0) continue;
    parts.push(text.slice(start, place));
    start = place + 1;
  }
  // Empty parts are dropped, so a comma at the end adds nothing and an empty text gives an empty
  // list.
  return [...parts, text.slice(start)].map((part) => part.trim()).filter((part) => part !== '');
}

/** `(url: String, options: OpenOptions) -> Bool in`, also behind a list of what is captured. */
function swiftParameters(code: string): string | null {
  const [heading] = /^\s*(?:\[[^\]]*\]\s*)?\(/.exec(code) ?? [];
  if (!heading) return null;
  const end = behindBracket(code, heading.length - 1);
  // Only a following `in` shows that the brackets hold parameters and not an expression. `() in`
  // gives an empty text, which differs from null: the caller then does not try the Kotlin form.
  const isHeading = /^\s*(?:async\s*)?(?:throws\s*)?(?:->[^{}]*?)?\sin\b/.test(code.slice(end));
  return isHeading ? code.slice(heading.length, end - 1) : null;
}

/** Reads the types of one package, whose records and choices stand anywhere in its sources. */
class PackageTypes {
  readonly #source: Source;
  readonly #known = new Map<string, Shape>();

  constructor(sources: readonly Source[]) {
    // Both versions are joined with the same separator, which keeps their offsets equal.
    this.#source = {
      text: sources.map(({ text }) => text).join('\n'),
      code: sources.map(({ code }) => code).join('\n'),
    };
  }

  parameter(type: string): Parameter {
    // `String?` becomes an optional string; the mark is cut off before the shape is looked up.
    const isOptional = /\?$/.test(type);
    return { shape: this.shape(type.replace(/\?$/, '')), isOptional };
  }

  shape(type: string): Shape {
    const known = this.#known.get(type);
    if (known) return known;
    // A record may hold others of its kind.
    this.#known.set(type, { is: 'any' });
    // A field of the same type finds the `any` stored above while this runs, which ends the
    // recursion. Inside its own shape such a field stays `any`; lookups from elsewhere get the
    // full shape stored below.
    const shape = this.#read(type);
    this.#known.set(type, shape);
    return shape;
  }

  #read(type: string): Shape {
    if (NUMBERS.test(type)) return { is: 'number' };
    if (TEXTS.test(type)) return { is: 'string' };
    if (BYTES.test(type)) return { is: 'bytes' };
    if (/^Bool(ean)?$/.test(type)) return { is: 'boolean' };
    // The empty group in the second pattern makes `generic` an empty text for Swift's `[String]`,
    // while undefined means that the type has neither form.
    const [, generic, inner = ''] =
      /^(List|Array|Either\w*|Map)<(.*)>$/.exec(type) ?? /^()\[(.*)\]$/.exec(type) ?? [];
    // Swift writes a map as `[String: Any]`, told from a list by the colon after the key.
    if (generic === 'Map' || (generic === '' && /^\w+\s*:/.test(inner))) return { is: 'map' };
    if (generic?.startsWith('Either')) {
      return { is: 'either', of: splitAtCommas(inner).map((each) => this.shape(each)) };
    }
    // Whether an item may be null is lost here: `List<String?>` becomes a list of strings.
    if (generic !== undefined) return { is: 'list', of: this.parameter(inner).shape };
    // The name goes unescaped into patterns, so only a plain word is looked up. Records come
    // first, since `#readChoice` answers `any` for a name it does not find.
    return /^\w+$/.test(type) ? (this.#readRecord(type) ?? this.#readChoice(type)) : { is: 'any' };
  }

  #blockOf(declaration: RegExp): Source | null {
    const match = declaration.exec(this.#source.code);
    if (!match) return null;
    // The pattern must end with the opening bracket, as its last character is taken for the start
    // of the block.
    const open = match.index + match[0].length - 1;
    return slice(this.#source, open + 1, behindBracket(this.#source.code, open) - 1);
  }

  #readRecord(type: string): Shape | null {
    const kotlin = new RegExp(`\\bclass\\s+${type}\\s*\\([^{}]*?\\)\\s*:[^{\\n]*\\bRecord\\b`);
    const kotlinBody = new RegExp(`\\bclass\\s+${type}\\b[^{\\n]*:[^{\\n]*\\bRecord\\b[^{]*\\{`);
    const swift = new RegExp(`\\bstruct\\s+${type}\\s*:[^{\\n]*\\bRecord\\b[^{]*\\{`);
    // A Kotlin record with its fields in the constructor has them in the match itself; the two
    // other forms have them in the block that follows.
    const inHeading = kotlin.exec(this.#source.code)?.[0];
    const code = inHeading ?? this.#blockOf(kotlinBody)?.code ?? this.#blockOf(swift)?.code;
    if (code === undefined) return null;
    // The type may run on past a comma, as in `Map<String, Int>`, so `splitAtCommas` cuts off
    // below what belongs to the next field.
    const fields = code.matchAll(
      /@Field(?:\([^)]*\))?\s*(?:@\w+\s*)*(?:\w+\s+)*?(?:va[lr]|let)\s+(\w+)\s*:\s*([\w.<>[\]: ,]+\??)/g,
    );
    return {
      is: 'record',
      fields: Object.fromEntries(
        Array.from(fields, ([, name = '', fieldType = '']) => [
          name,
          this.parameter(splitAtCommas(fieldType)[0] ?? ''),
        ]),
      ),
    };
  }

  #readChoice(type: string): Shape {
    const kotlin = this.#blockOf(new RegExp(`\\benum class\\s+${type}\\b[^{]*\\{`));
    const swift = this.#blockOf(new RegExp(`\\benum\\s+${type}\\s*:\\s*String\\b[^{]*\\{`));
    if (kotlin) {
      // The values stand in quotes, so they are read from the text: `LOW("low")` gives `low`. An
      // enum without such values accepts anything.
      const values = Array.from(
        kotlin.text.matchAll(/^\s*[A-Z][A-Z0-9_]*\(\s*(?:value = )?"([^"]*)"/gm),
        ([, value = '']) => value,
      );
      return values.length > 0 ? { is: 'choice', of: values } : { is: 'any' };
    }
    if (!swift) return { is: 'any' };
    // `case low` stands for `low` itself, `case high = "hi"` for `hi`.
    const values = Array.from(
      swift.text.matchAll(/^\s*case\s+(\w+)(?:\s*=\s*"([^"]*)")?/gm),
      ([, name = '', value = name]) => value,
    );
    return { is: 'choice', of: values };
  }

  /** The parameters at the head of a function's body, without the object that it is called on. */
  parameters(body: Source | null, owner?: string): Parameter[] {
    if (!body) return [];
    // Swift's form is tried first, then what stands before Kotlin's first arrow. With neither, the
    // function takes no arguments.
    const text = swiftParameters(body.code) ?? /^([^{}=]*?)->/.exec(body.code)?.[1] ?? '';
    // Annotations, Swift's outer label and the name are dropped: `from url: String` leaves
    // `String`. A `Promise` is native code's means to answer, not an argument from the app. The
    // owner is left out only in first place, so `file: FileSystemFile, to: FileSystemFile` on that
    // class keeps the second one.
    return splitAtCommas(text)
      .map((part) => /^(?:@\w+\s+)*(?:\w+\s+)?\w+\s*:\s*([\s\S]*)$/.exec(part)?.[1]?.trim())
      .filter((type): type is string => type !== undefined && type !== 'Promise')
      .filter((type, place) => place > 0 || owner === undefined || type !== owner)
      .map((type) => this.parameter(type));
  }
}

/**
 * Covers the static and async forms too, as their words also end in `Function`. Without a body,
 * `parameters` is null instead of an empty list. Of two declarations with one name the later wins.
 */
function readFunctions(
  declarations: readonly Declaration[],
  types: PackageTypes,
  owner?: string,
): Record<string, FunctionShape> {
  return Object.fromEntries(
    declarations
      .filter(({ word }) => word.endsWith('Function'))
      .map(({ word, name, body }) => [
        name,
        {
          isAsync: word.includes('Async'),
          parameters: body && types.parameters(body, owner),
        },
      ]),
  );
}

const propertyNames = (declarations: readonly Declaration[]) =>
  declarations.flatMap(({ word, name, body }) => {
    if (word === 'Property' || word === 'Constant') return [name];
    if (word !== 'Constants') return [];
    // Matches Kotlin's `"name" to value` and Swift's `"name": value`; keys that are not written
    // out in quotes are not found.
    return Array.from(body?.text.matchAll(/"(\w+)"\s*(?:to\b|:)/g) ?? [], ([, key = '']) => key);
  });

/** `FileSystemFile::class`, `FileSystemFile.self` or `"File", FileSystemFile::class`. */
function readTypeName({ name, heading }: Declaration): { type: string; name: string } {
  // `"File", FileSystemFile::class` gives the type `FileSystemFile` and the name `File`. Without a
  // name in quotes the type serves as both.
  const type = /(\w+)(?:::class|\.self)/.exec(heading)?.[1] ?? heading.trim();
  return { type, name: name || type };
}

function readClass(declaration: Declaration, types: PackageTypes): ClassShape {
  const inner = declaration.body ? readDeclarations(declaration.body) : [];
  const { type } = readTypeName(declaration);
  // A class without a constructor gets null below, one whose constructor takes nothing an empty
  // list.
  const maker = inner.find(({ word }) => word === 'Constructor');
  // Static functions are read without an owner, since there is no object in front of their
  // arguments.
  const isStatic = ({ word }: Declaration) => word.startsWith('Static');
  return {
    functions: readFunctions(
      inner.filter((each) => !isStatic(each)),
      types,
      type,
    ),
    staticFunctions: readFunctions(inner.filter(isStatic), types),
    properties: propertyNames(inner),
    constructorParameters: maker ? types.parameters(maker.body) : null,
  };
}

function readView(
  declaration: Declaration,
  { source, shared, types }: { source: Source; shared: Source; types: PackageTypes },
): ViewShape {
  // Views with much in common declare it in a function of their own.
  const own = declaration.body ? readDeclarations(declaration.body) : [];
  // One `Prop` of its own is enough for a view to be read from its body alone. Otherwise props,
  // events and functions all come from the part of the file behind the definition.
  const inner = own.some(({ word }) => word === 'Prop') ? own : readDeclarations(shared);
  const { type } = readTypeName(declaration);
  return {
    props: inner.filter(({ word }) => word === 'Prop').map(({ name }) => name),
    events: inner
      .filter(({ word }) => word === 'Events')
      .flatMap(({ heading }) => readTexts(heading, source)),
    functions: readFunctions(inner, types, type),
  };
}

/** The texts of a list, also of one that stands elsewhere under a name. */
function readTexts(list: string, { text }: Source): string[] {
  const texts = Array.from(list.matchAll(/"(\w+)"/g), ([, each = '']) => each);
  // A single word in lower case is the name of a list, whose values are then sought in the file
  // after `arrayOf(` or `[`. If that finds nothing, the result is empty.
  const [, name] = /^\s*([a-z]\w*)\s*$/.exec(list) ?? [];
  if (!name) return texts;
  const [, values = ''] =
    new RegExp(`\\b${name}\\s*=\\s*(?:arrayOf\\(|\\[)([^)\\]]*)`).exec(text) ?? [];
  return Array.from(values.matchAll(/"(\w+)"/g), ([, each = '']) => each);
}

function readModuleName({ name, heading }: Declaration, source: Source): string {
  if (name) return name;
  // `Name(Names.MODULE)` leads to the last word, `MODULE`, whose value is sought in the same file.
  // If it is not there, the name is empty.
  const constant = /(\w+)\s*$/.exec(heading)?.[1] ?? '';
  return new RegExp(`\\b${constant}\\b[^\\n=]*=\\s*"([^"]+)"`).exec(source.text)?.[1] ?? '';
}

function sourceFiles(folder: string): string[] {
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /\.(kt|swift)$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name))
    .filter((path) => !/\/(test|androidTest|Tests|build)\//.test(path));
}

/** The modules that a package's sources for one phone system declare, by their names. */
export function readExpoShapes(folder: string): Record<string, ModuleShape> {
  const sources = sourceFiles(folder).map((path) => toSource(readFileSync(path, 'utf8')));
  // All files must be read before this, as a module may use a record from another file, even one
  // that declares no module.
  const types = new PackageTypes(sources);
  const modules: Record<string, ModuleShape> = {};
  for (const source of sources) {
    const start = /\bdefinition\(\)\s*(=\s*ModuleDefinition|->\s*ModuleDefinition)\s*(?=\{)/.exec(
      source.code,
    );
    // Files without a definition or a `Name` add no module, but their types are known all the
    // same.
    if (!start) continue;
    const open = start.index + start[0].length;
    const end = behindBracket(source.code, open);
    const declarations = readDeclarations(slice(source, open + 1, end - 1));
    const title = declarations.find(({ word }) => word === 'Name');
    if (!title) continue;
    const shared = slice(source, end, source.code.length);
    const views = declarations.filter(({ word }) => word === 'View');
    modules[readModuleName(title, source)] = {
      functions: readFunctions(declarations, types),
      properties: propertyNames(declarations),
      hasMoreConstants: declarations.some(({ word }) => word === 'Constants'),
      classes: Object.fromEntries(
        declarations
          .filter(({ word }) => word === 'Class')
          .map((each) => [readTypeName(each).name, readClass(each, types)]),
      ),
      views: Object.fromEntries(
        views.flatMap((each, place) => {
          const shape = readView(each, { source, shared, types });
          const named = [readTypeName(each).name, shape] as const;
          // The first view is stored twice, under the empty name and under its own; later ones
          // just under their own.
          return place === 0 ? [['', shape] as const, named] : [named];
        }),
      ),
    };
  }
  return modules;
}
