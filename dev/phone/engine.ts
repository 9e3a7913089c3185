import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import vm from 'node:vm';
import { type FunctionShape, refusal } from './native-shapes';

type AnyFunction = (...args: never[]) => unknown;

/** What the app's engine makes for native code, see `engine-prelude.js`. */
type Makers = {
  strayCalls(): string[];
  SharedObject: AnyFunction;
  SharedRef: AnyFunction;
  NativeModule: AnyFunction;
  EventEmitter: AnyFunction;
  makeFunction(name: string, call: (self: object, args: unknown[]) => unknown): AnyFunction;
  makeClass(
    name: string,
    base: AnyFunction,
    construct: (self: object, args: unknown[]) => void,
  ): AnyFunction;
  makePromise(
    start: (resolve: (value: unknown) => void, reject: (error: unknown) => void) => void,
  ): unknown;
  makeError(message: string, members: object): Error;
  setClockOffset(ms: number): void;
  queueMicrotask(step: () => void, onError: (error: unknown) => void): void;
  defineGetter(
    target: object,
    name: string,
    get: AnyFunction,
    set: AnyFunction | undefined,
  ): unknown;
};

const PRELUDE = fileURLToPath(new URL('./engine-prelude.js', import.meta.url));
let prelude: vm.Script | undefined;

const FRAME_MS = 16;

type Timer = { run: () => void; due: number; handle?: ReturnType<typeof setTimeout> };

/**
 * The JavaScript engine that the app runs in: a realm of its own, with what a phone's engine has and
 * without what it lacks. Whatever the app gets from outside is made inside.
 */
export class Engine {
  readonly global: Record<string, unknown>;
  readonly make: Makers;
  readonly #context: vm.Context;
  readonly #onFault: (fault: string) => void;
  readonly #timers = new Map<number, Timer>();
  #nextTimer = 1;
  #skipped = 0;
  /** How far the user has set the phone's clock. */
  #clockChange = 0;
  #isPaused = false;
  #isStopped = false;

  constructor(onFault: (fault: string) => void) {
    this.#onFault = onFault;
    this.#context = vm.createContext(vm.constants.DONT_CONTEXTIFY as unknown as object);
    prelude ??= new vm.Script(readFileSync(PRELUDE, 'utf8'), { filename: PRELUDE });
    const make: Makers = prelude.runInContext(this.#context);
    this.make = {
      ...make,
      // Only what belongs to the app's realm is an error there.
      makeFunction: (name, call) =>
        make.makeFunction(name, (self, args) => {
          try {
            return call(self, args);
          } catch (error) {
            throw this.give(error);
          }
        }),
    };
    this.global = this.evaluate('globalThis') as Record<string, unknown>;
    this.#addTimers();
    this.#addTexts();
  }

  evaluate(code: string): unknown {
    return vm.runInContext(code, this.#context);
  }

  run(script: vm.Script): void {
    this.#guard(() => script.runInContext(this.#context));
  }

  /** What is wrong and would go unnoticed, or end the app, on a phone. */
  fault(text: string): void {
    if (!this.#isStopped) this.#onFault(text);
  }

  /** A copy of native code's plain data that belongs to the app's realm. */
  give(value: unknown): unknown {
    if (typeof value !== 'object' || value === null) return value;
    const { Uint8Array: Bytes, ArrayBuffer: Store, Array: List, Object: Plain } = this.global;
    if (value instanceof Uint8Array) return Reflect.construct(Bytes as AnyFunction, [value]);
    if (value instanceof ArrayBuffer) {
      const copy = Reflect.construct(Store as AnyFunction, [value.byteLength]);
      new Uint8Array(copy).set(new Uint8Array(value));
      return copy;
    }
    if (value instanceof Error) {
      return this.make.makeError(value.message, { ...value, stack: value.stack });
    }
    const prototype = Object.getPrototypeOf(value);
    if (prototype === Array.prototype) {
      const list = Reflect.construct(List as AnyFunction, []) as unknown[];
      for (const item of value as unknown[]) list.push(this.give(item));
      return list;
    }
    if (prototype !== Object.prototype) return value;
    const copy = Reflect.construct(Plain as AnyFunction, []) as Record<string, unknown>;
    for (const [key, member] of Object.entries(value)) copy[key] = this.give(member);
    return copy;
  }

  /** Native code that the app can call. Arguments that the shape refuses are a fault. */
  nativeFunction(
    name: string,
    { parameters, isAsync }: FunctionShape,
    body: (args: unknown[], self: object) => unknown,
  ): AnyFunction {
    return this.make.makeFunction(name.split('.').at(-1) ?? name, (self, args) => {
      const why = refusal(args, parameters);
      if (why) this.fault(`${name} refuses its arguments: ${why}`);
      const call = () => {
        if (why) throw new Error(`${name} refuses its arguments: ${why}`);
        return body(args, self);
      };
      return isAsync ? this.#promise(call) : this.#answer(call);
    });
  }

  #answer(call: () => unknown): unknown {
    try {
      return this.give(call());
    } catch (error) {
      throw this.give(error);
    }
  }

  #promise(call: () => unknown): unknown {
    return this.make.makePromise((resolve, reject) => {
      new Promise((settle) => settle(call())).then(
        (value) => this.enqueue(() => resolve(this.give(value))),
        (error) => this.enqueue(() => reject(this.give(error))),
      );
    });
  }

  /** Runs steps in a task of their own, as native code does with all that it tells the app. */
  enqueue(...steps: (() => void)[]): void {
    setImmediate(() => {
      for (const step of steps) this.#guard(step);
    });
  }

  #guard(step: () => void): void {
    if (this.#isStopped) return;
    try {
      step();
    } catch (error) {
      this.raise(error);
    }
  }

  /** An error that nothing in the app has caught: React Native hears of it as on a phone. */
  raise = (error: unknown): void => {
    const { ErrorUtils } = this.global as {
      ErrorUtils?: { reportFatalError(error: unknown): void };
    };
    if (ErrorUtils) ErrorUtils.reportFatalError(error);
    else this.fault(`The app did not start: ${(error as Error).stack ?? error}`);
  };

  /** The app's clock, in milliseconds since some moment. */
  now(): number {
    return performance.now() + this.#skipped;
  }

  /** Lets time pass that nobody waits for. */
  skip(ms: number): void {
    this.#skipped += ms;
    this.make.setClockOffset(this.#skipped + this.#clockChange);
  }

  /** The user sets the phone's clock, while no more time passes than before. */
  changeClock(ms: number): void {
    this.#clockChange += ms;
    this.make.setClockOffset(this.#skipped + this.#clockChange);
  }

  /** In the background, no timer of the app fires; those that are due do so at the return. */
  pause(isPaused: boolean): void {
    this.#isPaused = isPaused;
    for (const [id, timer] of this.#timers) {
      clearTimeout(timer.handle);
      if (!isPaused) this.#wait(id, timer);
    }
  }

  stop(): void {
    this.#isStopped = true;
    for (const { handle } of this.#timers.values()) clearTimeout(handle);
    this.#timers.clear();
  }

  #wait(id: number, timer: Timer): void {
    if (this.#isPaused || this.#isStopped) return;
    timer.handle = setTimeout(
      () => {
        if (this.#timers.has(id)) this.#guard(timer.run);
      },
      Math.max(0, timer.due - this.now()),
    );
  }

  #start(delay: unknown, run: (id: number) => void): number {
    const id = this.#nextTimer;
    this.#nextTimer += 1;
    const timer = { run: () => run(id), due: this.now() + (Number(delay) || 0) };
    this.#timers.set(id, timer);
    this.#wait(id, timer);
    return id;
  }

  #clear(id: unknown): void {
    clearTimeout(this.#timers.get(id as number)?.handle);
    this.#timers.delete(id as number);
  }

  #addGlobal(name: string, body: (...args: never[]) => unknown): void {
    this.global[name] = this.make.makeFunction(name, (_, args) => body(...(args as never[])));
  }

  #addTimers(): void {
    this.#addGlobal('setTimeout', (callback: AnyFunction, delay: unknown, ...args: never[]) =>
      this.#start(delay, (id) => {
        this.#timers.delete(id);
        callback(...args);
      }),
    );
    this.#addGlobal('setInterval', (callback: AnyFunction, delay: unknown, ...args: never[]) =>
      this.#start(delay, (id) => {
        const timer = this.#timers.get(id) as Timer;
        timer.due = this.now() + Math.max(1, Number(delay) || 0);
        this.#wait(id, timer);
        callback(...args);
      }),
    );
    this.#addGlobal('requestAnimationFrame', (callback: (time: number) => void) =>
      this.#start(FRAME_MS, (id) => {
        this.#timers.delete(id);
        callback(this.now());
      }),
    );
    for (const name of ['clearTimeout', 'clearInterval', 'cancelAnimationFrame']) {
      this.#addGlobal(name, (id: unknown) => this.#clear(id));
    }
    this.#addGlobal('nativePerformanceNow', () => this.now());
  }

  #addTexts(): void {
    this.#addGlobal('atob', (text: string) => atob(text));
    this.#addGlobal('btoa', (text: string) => btoa(text));
    const encoder = new TextEncoder();
    this.global.TextEncoder = this.make.makeClass(
      'TextEncoder',
      this.global.Object as AnyFunction,
      (self) => {
        Object.assign(self, {
          encoding: 'utf-8',
          encode: this.make.makeFunction('encode', (_, [text = '']) =>
            this.give(encoder.encode(String(text))),
          ),
          encodeInto: this.make.makeFunction('encodeInto', (_, [text, into]) =>
            this.give(encoder.encodeInto(String(text), into as Uint8Array)),
          ),
        });
      },
    );
  }
}
