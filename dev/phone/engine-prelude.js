// Runs in the app's engine before the app does, and makes it like the one of a phone.
(() => {
  const remove = (target, names) => {
    for (const name of names) delete target[name];
  };
  remove(globalThis, [
    'Iterator',
    'FinalizationRegistry',
    'SharedArrayBuffer',
    'Atomics',
    'WebAssembly',
    'Temporal',
    'DisposableStack',
    'AsyncDisposableStack',
    'SuppressedError',
    'Float16Array',
  ]);
  // Of what came to the language after 2023, a phone has next to nothing.
  remove(Promise, ['try', 'withResolvers']);
  remove(Set.prototype, [
    'union',
    'intersection',
    'difference',
    'symmetricDifference',
    'isSubsetOf',
    'isSupersetOf',
    'isDisjointFrom',
  ]);
  remove(RegExp, ['escape']);
  remove(Error, ['isError']);
  remove(Math, ['f16round', 'sumPrecise']);
  remove(Array, ['fromAsync']);
  remove(Array.prototype, ['toSorted']);
  remove(Object.getPrototypeOf(Uint8Array.prototype), ['toSorted']);
  remove(Object, ['groupBy']);
  remove(Map, ['groupBy']);
  remove(Uint8Array, ['fromBase64', 'fromHex']);
  remove(Uint8Array.prototype, ['toBase64', 'toHex', 'setFromBase64', 'setFromHex']);
  remove(ArrayBuffer.prototype, [
    'resize',
    'resizable',
    'maxByteLength',
    'transfer',
    'transferToFixedLength',
    'detached',
  ]);
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  remove(
    iterator,
    Object.getOwnPropertyNames(iterator).filter((name) => name !== 'constructor'),
  );
  const { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales } = Intl;
  globalThis.Intl = { Collator, DateTimeFormat, NumberFormat, getCanonicalLocales };

  let clockOffset = 0;
  const SystemDate = Date;
  const now = () => SystemDate.now() + clockOffset;
  globalThis.Date = new Proxy(SystemDate, {
    construct: (target, args, newTarget) =>
      Reflect.construct(target, args.length === 0 ? [now()] : args, newTarget),
    get: (target, key) => (key === 'now' ? now : target[key]),
  });

  globalThis.global = globalThis;
  globalThis.HermesInternal = {
    hasPromise: () => true,
    getRuntimeProperties: () => ({ 'OSS Release Version': 'for React Native', Build: 'Release' }),
  };

  // Animations run in this one engine here. On a phone they run in another, where a function that was
  // not made for it ends the app.
  const worklets = new Set();
  Object.defineProperty(Function.prototype, '__closure', {
    configurable: true,
    set(closure) {
      Object.defineProperty(this, '__closure', { value: closure, configurable: true });
      worklets.add(this);
    },
  });

  /** Libraries have the phone's half of such functions, which this engine goes without. */
  const LIBRARY = /^function (\w+_)?(reactNative|expo|legendapp)[A-Z]\w*_/;

  /** Functions that the app's code for the animations' engine calls, and that can't be there. */
  function strayCalls() {
    const found = new Set();
    for (const { __closure: closure, __initData: source } of worklets) {
      if (LIBRARY.test(source?.code)) continue;
      for (const [name, value] of Object.entries(closure)) {
        if (typeof value !== 'function' || value.__workletHash || name === 'scheduleOnRN') continue;
        const isCalled = new RegExp(`(?<![\\w$.])${name.replaceAll('$', '\\$')}\\(`);
        if (isCalled.test(source?.code ?? '')) found.add(`${name} in ${source.code.slice(0, 80)}…`);
      }
    }
    return [...found];
  }

  const listeners = new WeakMap();
  function listenersOf(emitter, name) {
    const all = listeners.get(emitter) ?? new Map();
    listeners.set(emitter, all);
    if (!all.has(name)) all.set(name, new Set());
    return all.get(name);
  }

  /** Expo's own emitter, which native code brings along. */
  class EventEmitter {
    addListener(name, listener) {
      const ours = listenersOf(this, name);
      ours.add(listener);
      if (ours.size === 1) this.startObserving?.(name);
      return { remove: () => this.removeListener(name, listener) };
    }
    removeListener(name, listener) {
      const ours = listenersOf(this, name);
      if (ours.delete(listener) && ours.size === 0) this.stopObserving?.(name);
    }
    removeAllListeners(name) {
      listenersOf(this, name).clear();
    }
    emit(name, ...args) {
      for (const listener of [...listenersOf(this, name)]) listener.apply(this, args);
    }
    listenerCount(name) {
      return listenersOf(this, name).size;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}

  return {
    strayCalls,
    SharedObject,
    SharedRef,
    NativeModule,
    EventEmitter,
    /** A function of this engine that hands its call out of it. */
    makeFunction: (name, call) =>
      ({
        [name](...args) {
          return call(this, args);
        },
      })[name],
    makeClass: (name, Base, construct) =>
      ({
        [name]: class extends Base {
          constructor(...args) {
            super();
            construct(this, args);
          }
        },
      })[name],
    makePromise: (start) => new Promise(start),
    setClockOffset: (ms) => {
      clockOffset = ms;
    },
    queueMicrotask: (step, onError) => {
      Promise.resolve().then(step).then(undefined, onError);
    },
    makeError: (message, members) => Object.assign(new Error(message), members),
    defineGetter: (target, name, get, set) =>
      Object.defineProperty(target, name, {
        get,
        set,
        enumerable: true,
        configurable: true,
      }),
  };
})();
