import type { Engine } from './engine';
import type { ClassShape, FunctionShape, ModuleShape, ViewShape } from './native-shapes';

/**
 * How the phone plays a native module: its functions, properties and classes under their native names.
 * A class stands for a shared object, and its methods and accessors for what the app sees of it. What a
 * view offers by itself stands in `views`, and takes the view's tag first.
 */
export type ModuleBody = Record<string, unknown> & {
  views?: Record<string, Record<string, unknown>>;
};

type AnyFunction = (...args: unknown[]) => unknown;
type AnyClass = new (...args: unknown[]) => object;

const isConstructor = (value: unknown): value is AnyClass =>
  typeof value === 'function' && /^class\b/.test(String(value));

/** React and the language ask every object for these. */
const ASKED_OF_ALL = new Set([
  '$$typeof',
  'then',
  'toJSON',
  'constructor',
  'prototype',
  'default',
  '__esModule',
  'getConstants',
  'startObserving',
  'stopObserving',
  'addListener',
  'removeListeners',
  // The gesture library looks for this where it once was.
  'forceTouchAvailable',
  // Libraries look for it on phones too, where some have it in browsers alone.
  'isAvailableAsync',
]);

/** Marks the making of an app's object for a shared object that native code has made. */
const ADOPT = Symbol('adopt');

/** Builds the objects through which the app reaches native code: exactly what the shapes declare. */
export class NativeModules {
  readonly #engine: Engine;
  /** The names that only the other phone system has: the app may ask for them to find out. */
  readonly #isForeign: (module: string, member: string) => boolean;
  readonly #nativeOf = new WeakMap<object, object>();
  readonly #appOf = new WeakMap<object, object>();
  readonly #classes = new Map<unknown, AnyFunction>();

  constructor(engine: Engine, isForeign: (module: string, member: string) => boolean) {
    this.#engine = engine;
    this.#isForeign = isForeign;
  }

  /** The app's object for a shared object. */
  appObjectOf = (native: object): object => {
    const known = this.#appOf.get(native);
    if (known) return known;
    const make = this.#classes.get(native.constructor);
    if (!make) return native;
    return Reflect.construct(make, [ADOPT, native]);
  };

  /** What native code makes, such as an open file, is an object of the app's realm there. */
  #share = (value: unknown): unknown =>
    typeof value === 'object' && value !== null ? this.appObjectOf(value) : value;

  /** The shared object behind what the app hands over. */
  #take = (value: unknown): unknown =>
    typeof value === 'object' && value !== null ? (this.#nativeOf.get(value) ?? value) : value;

  build(name: string, shape: ModuleShape, body: ModuleBody, base: object): object {
    const module = base as Record<string, unknown>;
    // By this, older libraries tell that a module has events of its own.
    module.__expo_module_name__ = name;
    for (const [key, each] of Object.entries(shape.functions)) {
      module[key] = this.#function(`${name}.${key}`, key, each, () => body);
    }
    const constants = shape.hasMoreConstants ? Object.keys(body) : [];
    for (const key of new Set([...shape.properties, ...constants])) {
      if (!(key in shape.functions)) this.#property(module, name, key, () => body);
    }
    for (const [key, each] of Object.entries(shape.classes)) {
      // The app may extend a class that it never uses.
      const native = isConstructor(body[key]) ? body[key] : class {};
      module[key] = this.#class(`${name}.${key}`, each, native);
    }
    module.ViewPrototypes = this.#viewFunctions(name, shape.views, body.views);
    return shape.hasMoreConstants ? module : this.#watched(name, module);
  }

  #function(
    name: string,
    key: string,
    shape: FunctionShape,
    owner: (self: object) => object,
  ): AnyFunction {
    return this.#engine.nativeFunction(name, shape, (args, self) => {
      const body = Reflect.get(owner(self), key);
      if (typeof body !== 'function') throw this.#notPlayed(name);
      const result = body.apply(owner(self), args.map(this.#take));
      return result instanceof Promise ? result.then(this.#share) : this.#share(result);
    }) as AnyFunction;
  }

  #notPlayed(name: string): Error {
    const text = `${name} is native code that this phone does not play yet.`;
    this.#engine.fault(text);
    return new Error(text);
  }

  #property(target: object, name: string, key: string, owner: (self: object) => object): void {
    const { makeFunction, defineGetter } = this.#engine.make;
    const get = makeFunction(key, (self) => this.#engine.give(Reflect.get(owner(self), key)));
    const set = makeFunction(key, (self, [value]) => {
      if (Reflect.set(owner(self), key, this.#take(value))) return;
      this.#engine.fault(`${name}.${key} can't be set.`);
    });
    defineGetter(target, key, get, set);
  }

  #class(name: string, shape: ClassShape, Native: AnyClass): AnyFunction {
    const { makeClass, SharedObject } = this.#engine.make;
    const nativeOf = (self: object) => this.#nativeOf.get(self) as object;
    const made = makeClass(name.split('.').at(-1) ?? name, SharedObject, (self, args) => {
      const native =
        args[0] === ADOPT ? (args[1] as object) : this.#construct(name, shape, Native, args);
      this.#nativeOf.set(self, native);
      this.#appOf.set(native, self);
    }) as AnyFunction;
    for (const [key, each] of Object.entries(shape.staticFunctions)) {
      Object.assign(made, { [key]: this.#function(`${name}.${key}`, key, each, () => Native) });
    }
    const { prototype } = made as unknown as { prototype: Record<string, unknown> };
    for (const [key, each] of Object.entries(shape.functions)) {
      prototype[key] = this.#function(`${name}.${key}`, key, each, nativeOf);
    }
    for (const key of shape.properties) this.#property(prototype, name, key, nativeOf);
    this.#classes.set(Native, made);
    return made;
  }

  #construct(
    name: string,
    { constructorParameters }: ClassShape,
    Native: AnyClass,
    args: unknown[],
  ) {
    const { nativeFunction, fault } = this.#engine;
    if (!constructorParameters) fault.call(this.#engine, `The app can't make a ${name} by itself.`);
    let made: object | undefined;
    const make = nativeFunction.call(
      this.#engine,
      name,
      { parameters: constructorParameters ?? [], isAsync: false },
      (taken) => {
        made = new Native(...taken.map(this.#take));
      },
    ) as AnyFunction;
    make(...args);
    return made as object;
  }

  #viewFunctions(
    name: string,
    views: Readonly<Record<string, ViewShape>>,
    bodies: ModuleBody['views'] = {},
  ): object {
    const prototypes = this.#engine.give({}) as Record<string, unknown>;
    for (const [view, { functions }] of Object.entries(views)) {
      const prototype = this.#engine.give({}) as Record<string, unknown>;
      for (const [key, shape] of Object.entries(functions)) {
        const body = bodies[view]?.[key];
        const call = typeof body === 'function' ? (body as AnyFunction) : undefined;
        prototype[key] = this.#engine.nativeFunction(`${name}.${key}`, shape, (args, self) => {
          if (call) return call(Reflect.get(self, 'nativeTag'), ...args.map(this.#take));
          throw this.#notPlayed(`${name}.${key}`);
        });
      }
      prototypes[view === '' ? name : `${name}_${view}`] = prototype;
    }
    return prototypes;
  }

  /** Native code that neither phone system has is a slip of the pen, even where the app goes on. */
  #watched(name: string, module: object): object {
    return new Proxy(module, {
      get: (target, key, receiver) => {
        // Libraries still look for the constants of earlier versions, whose names begin with a capital.
        const isMissing = typeof key === 'string' && !(key in target) && /^[a-z]/.test(key);
        if (isMissing && !ASKED_OF_ALL.has(key)) {
          if (!this.#isForeign(name, key)) {
            this.#engine.fault(`${name}.${key} does not exist in native code.`);
          }
        }
        return Reflect.get(target, key, receiver);
      },
    });
  }
}
