/*
 * Starts a bundled app in an engine with a screen and played native modules. The constructor
 * prepares the side that the modules share, sets the globals, runs the script and then queues the
 * call that starts the app. The app pulls its modules in through proxies on its global object;
 * each is built at the first request and kept by name. News for the app travels the other way, as
 * tasks on the engine's queue: `tell` goes through the app's own event emitter, `#emit` to the
 * object of a single module.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import vm from 'node:vm';
import { FLOW_ACCOUNT_ORIGIN } from '../../scripts/bundle.mjs';
import { CORE_MODULES } from './core-modules';
import { Engine } from './engine';
import { EXPO_MODULES } from './expo-modules';
import { linkedShapes } from './linked-shapes';
import { codeFetched } from './modules/expo-updates';
import { followKeyboard } from './modules/keyboard';
import { HYBRID_OBJECTS } from './modules/quick-crypto';
import { type ModuleBody, NativeModules } from './native-modules';
import type { NativeSide, PlayModule, SystemDialog } from './native-side';
import type { Network } from './network';
import type { Notifications } from './notifications';
import type { PhoneMemory } from './phone-memory';
import type { PhoneSystem } from './phone-system';
import { createScheduler } from './scheduler';
import { Screen } from './screen';

const ROOT_TAG = 1;
/** The router's complaint about a sheet that Android's user has pulled away from an editor, which then asks. */
const PULLED_AWAY = /^The screen '.+' was removed natively/;
const scripts = new Map<string, vm.Script>();

/** The bundle in a folder, compiled once. Where the account service is, the app reads when it starts. */
function readScript(folder: string, system: PhoneSystem): vm.Script {
  const known = scripts.get(folder);
  if (known) return known;
  const inner = join(folder, '_expo/static/js', system);
  // A folder without a part for this system fails here with a hint. If the part exists but holds
  // no script, the path stays the folder itself and reading it throws.
  if (!existsSync(inner)) throw new Error(`Bundle the app first: there is nothing in ${folder}.`);
  const path = join(inner, readdirSync(inner).find((name) => name.endsWith('.js')) ?? '');
  // The quoted origin becomes an expression that is evaluated at run time, so one compiled script
  // can serve starts with different account origins. The quotes belong to the match: a longer
  // string that merely begins with the origin stays as it is.
  const source = readFileSync(path, 'utf8').replaceAll(
    `"${FLOW_ACCOUNT_ORIGIN}"`,
    'globalThis.__accountOrigin',
  );
  const script = new vm.Script(source, { filename: path });
  scripts.set(folder, script);
  return script;
}

export type AppStart = {
  system: PhoneSystem;
  bundle: string;
  accountOrigin?: string;
  memory: PhoneMemory;
  notifications: Notifications;
  network: Network;
  isInBackground?: boolean;
  lacks?: readonly string[];
  onFault(fault: string): void;
  onLog(level: string, text: string): void;
};

/** One start of the app: its engine, its screen and the native modules that it has loaded. */
export class RunningApp {
  readonly engine: Engine;
  readonly screen: Screen;
  readonly dialogs: SystemDialog[] = [];
  readonly system: PhoneSystem;
  hasLeft = false;
  readonly #start: AppStart;
  readonly #modules: NativeModules;
  /**
   * Each entry is a function that finds the module, not the module itself; `#call` asks it anew
   * every time.
   */
  readonly #callable = new Map<string, () => Record<string, (...args: unknown[]) => unknown>>();
  /**
   * Null means that the app asked and there is no such module; a missing entry means that it has
   * not asked yet.
   */
  readonly #loaded = new Map<string, object | null>();
  readonly #bodies: ModuleBody[] = [];
  readonly #side: NativeSide;

  constructor(start: AppStart) {
    this.#start = start;
    const { system } = start;
    this.system = system;
    this.engine = new Engine(start.onFault);
    this.screen = new Screen(this.engine, system);
    const other = system === 'android' ? 'ios' : 'android';
    // Tells whether the other system's module of this name has the member as a function or a
    // property. An Expo shape goes before a React one of the same name.
    this.#modules = new NativeModules(this.engine, (module, member) => {
      const shapes = linkedShapes(other);
      const shape = shapes.expo[module] ?? shapes.react[module];
      return (
        shape !== undefined && (member in shape.functions || shape.properties.includes(member))
      );
    });
    this.#side = {
      system,
      engine: this.engine,
      screen: this.screen,
      network: start.network,
      memory: start.memory,
      notifications: start.notifications,
      tell: (event, detail) => this.tell(event, detail),
      emit: (from, event, ...details) => this.#emit(from, event, details),
      dialogs: this.dialogs,
      isStartedInBackground: start.isInBackground ?? false,
      hybridObjects: (name) => this.#makeHybridObject(name),
      leave: () => {
        this.hasLeft = true;
      },
    };
    followKeyboard(this.#side);
    // The globals must stand before the script runs, since it reads the modules and the account
    // origin from them.
    this.#addGlobals();
    this.engine.run(readScript(start.bundle, system));
    // Queued only after the script has run, because `#call` throws unless `AppRegistry` has been
    // registered by then.
    this.engine.enqueue(() =>
      this.#call('AppRegistry', 'runApplication', [
        'main',
        { rootTag: ROOT_TAG, initialProps: {}, fabric: true },
      ]),
    );
  }

  tell(event: string, detail?: unknown): void {
    this.engine.enqueue(() => this.#call('RCTDeviceEventEmitter', 'emit', [event, detail]));
  }

  /** Both React Native and Expo tell of it. */
  openLink(url: string): void {
    // Memory gets the link before either event is queued, so it already holds the new one when the
    // app hears of it.
    this.#side.memory.link = url;
    this.tell('url', { url });
    this.#emit('ExpoLinking', 'onURLReceived', [{ url }]);
  }

  fetchCode(updateId: string): void {
    this.#emit('ExpoUpdates', 'Expo.nativeUpdatesStateChangeEvent', [codeFetched(updateId)]);
  }

  /** A tap that starts the app waits until the app has its module. */
  tapQuickAction(id: string): void {
    const name = 'VoselBotQuickActions';
    // While the module is missing, the tap queues itself again. A module that was asked for but is
    // null counts as loaded: the tap then ends in `#emit`, which finds nobody to tell.
    if (this.#loaded.has(name)) this.#emit(name, 'onQuickAction', [{ id }]);
    else this.engine.enqueue(() => this.tapQuickAction(id));
  }

  /**
   * The engine stops first, then the module bodies that have an `end` function finish side by
   * side. If one of them rejects, so does this.
   */
  async stop(): Promise<void> {
    this.engine.stop();
    await Promise.all(
      this.#bodies.map(({ end }) => (typeof end === 'function' ? end() : undefined)),
    );
  }

  /**
   * An unregistered module is an error, but a method that the module lacks is passed over in
   * silence.
   */
  #call(module: string, name: string, args: unknown[]): void {
    const find = this.#callable.get(module);
    if (!find) throw new Error(`The app has no ${module}.`);
    find()[name]?.(...args.map((value) => this.engine.give(value)));
  }

  #emit(from: string | object, event: string, details: unknown[]): void {
    // The target is looked up when the task runs, not when it is queued, so a module that loads in
    // between still hears the event. Without a target, or without `emit` on it, the event is
    // dropped.
    this.engine.enqueue(() => {
      const target =
        typeof from === 'string' ? this.#loaded.get(from) : this.#modules.appObjectOf(from);
      const { emit } = (target ?? {}) as { emit?: (...args: unknown[]) => void };
      emit?.call(target, event, ...details.map((value) => this.engine.give(value)));
    });
  }

  /** Builds each module when the app first asks for it, as a phone does. */
  #load(kind: 'react' | 'expo', name: string, played: Readonly<Record<string, PlayModule>>) {
    const known = this.#loaded.get(name);
    if (known !== undefined) return known;
    // A module that this start lacks is treated like one without a shape: it becomes null, even if
    // there is a body to play it.
    const isLacking = this.#start.lacks?.includes(name);
    const shape = isLacking ? undefined : linkedShapes(this.#start.system)[kind][name];
    let module: object | null = null;
    if (shape) {
      // The shape decides whether a module exists. One that nobody plays gets an empty body and is
      // still built.
      const body = played[name]?.(this.#side) ?? {};
      this.#bodies.push(body);
      const base =
        kind === 'expo'
          ? Reflect.construct(this.engine.make.NativeModule, [])
          : (this.engine.give({}) as object);
      module = this.#modules.build(name, shape, body, base);
    }
    // Null is kept too, so a missing module is looked up only once.
    this.#loaded.set(name, module);
    return module;
  }

  /**
   * Unlike a module, it is built anew at each call and its body is not among those that `stop`
   * ends. An unknown name is reported as a fault besides being thrown, so it shows even when the
   * app catches the error.
   */
  #makeHybridObject(name: string): object {
    const shape = linkedShapes(this.#start.system).nitro[name];
    if (!shape) {
      this.engine.fault(`The hybrid object ${name} does not exist in native code.`);
      throw this.engine.give(new Error(`There is no hybrid object ${name}.`));
    }
    const base = this.engine.give({}) as object;
    return this.#modules.build(name, shape, HYBRID_OBJECTS[name]?.() ?? {}, base);
  }

  #addGlobals(): void {
    const { global, make } = this.engine;
    const { system, accountOrigin, onLog } = this.#start;
    global.__accountOrigin = accountOrigin;
    global.window = global;
    global.process = this.engine.give({ env: { JEST_WORKER_ID: '1' } });
    global.jest = this.engine.give({});
    global.RN$Bridgeless = true;
    global.RN$registerCallableModule = make.makeFunction('registerCallableModule', (_, args) => {
      const [name, find] = args as [string, never];
      this.#callable.set(name, find);
    });
    const modules = (kind: 'react' | 'expo', played: Readonly<Record<string, PlayModule>>) =>
      new Proxy(this.engine.give({}) as object, {
        // Symbols are answered with undefined, for no module has such a name.
        get: (_, name) => (typeof name === 'string' ? this.#load(kind, name, played) : undefined),
        // Asking with `in` builds the module as well, because only loading shows whether it is
        // null.
        has: (_, name) => typeof name === 'string' && this.#load(kind, name, played) !== null,
      });
    global.nativeModuleProxy = modules('react', CORE_MODULES);
    global.nativeLoggingHook = make.makeFunction('log', (_, [text, level]) => {
      // The level is an index: 2 gives 'warn', 3 gives 'error', and one outside the list counts as
      // 'info'.
      const name = ['trace', 'info', 'warn', 'error'][Number(level)] ?? 'info';
      onLog(name, String(text));
      // The text has been logged by now. Only errors go on to become faults, except the complaint
      // about a sheet pulled away.
      if (name !== 'error' || PULLED_AWAY.test(String(text))) return;
      this.engine.fault(`Console error: ${text}`);
    });
    // Views of the old kind, of which the app draws none.
    global.RN$LegacyInterop_UIManager_getConstants = make.makeFunction('getConstants', () =>
      this.engine.give({}),
    );
    global.RN$LegacyInterop_UIManager_getConstantsForViewManager = make.makeFunction(
      'getConstantsForViewManager',
      () => null,
    );
    global.nativeRuntimeScheduler = createScheduler(this.engine);
    const { SharedObject, SharedRef, NativeModule, EventEmitter } = make;
    global.expo = Object.assign(this.engine.give({}) as object, {
      modules: modules('expo', EXPO_MODULES),
      SharedObject,
      SharedRef,
      NativeModule,
      EventEmitter,
      cacheDir: this.#start.memory.address('cache'),
      documentsDir: this.#start.memory.address('documents'),
      uuidv4: make.makeFunction('uuidv4', () => crypto.randomUUID()),
      getViewConfig: make.makeFunction('getViewConfig', (_, [module, view]) =>
        this.engine.give(this.#viewConfig(String(module), String(view ?? ''), system)),
      ),
    });
  }

  /**
   * Null if the module or the view is unknown; a call that names no view looks for the one under
   * the empty name. An event `onLoad` is listed as `topLoad`, with `onLoad` as its registration
   * name.
   */
  #viewConfig(module: string, view: string, system: PhoneSystem): object | null {
    const shape = linkedShapes(system).expo[module]?.views[view];
    if (!shape) return null;
    return {
      validAttributes: Object.fromEntries(shape.props.map((name) => [name, true])),
      directEventTypes: Object.fromEntries(
        shape.events.map((name) => [name.replace(/^on/, 'top'), { registrationName: name }]),
      ),
    };
  }
}
