import type { NativeSide, PlayModule } from './native-side';
import { networkStatus, webSockets } from './network';
import { INSETS, WINDOW } from './screen';
import { webRtc } from './web-rtc';

// React Native's own modules and those of the libraries that are built like them.

const listens = { addListener: () => {}, removeListeners: () => {} };

const constants = (values: object) => ({ getConstants: () => values });

const version = { major: 0, minor: 86, patch: 3, prerelease: null };

/** Nothing is switched on. A module whose functions tell so in a call, and on Android take but one. */
const tellsNo = (...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, (tell: (isOn: boolean) => void) => tell(false)]));

const appearance: PlayModule = ({ memory, tell }) => {
  let chosen: string | null = null;
  const scheme = () => chosen ?? memory.colorScheme;
  return {
    ...listens,
    getColorScheme: scheme,
    setColorScheme(next: string) {
      chosen = next === 'light' || next === 'dark' ? next : null;
      tell('appearanceChanged', { colorScheme: scheme() });
    },
  };
};

/** Questions wait in the phone's memory until somebody presses one of their buttons. */
const alerts: PlayModule = ({ dialogs, engine }) => ({
  ...constants({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  }),
  showAlert(
    options: Record<string, string>,
    _: unknown,
    answer: (action: string, button?: number) => void,
  ) {
    const buttons = [
      [options.buttonPositive, -1],
      [options.buttonNegative, -2],
      [options.buttonNeutral, -3],
    ] as const;
    dialogs.push({
      title: options.title ?? '',
      message: options.message ?? '',
      buttons: buttons.flatMap(([label, key]) =>
        label === undefined
          ? []
          : [{ label, press: () => engine.enqueue(() => answer('buttonClicked', key)) }],
      ),
      dismiss: options.cancelable ? () => engine.enqueue(() => answer('dismissed')) : undefined,
    });
  },
  alertWithArgs(
    options: { title?: string; message?: string; buttons?: Record<string, string>[] },
    answer: (key: string, text?: string) => void,
  ) {
    dialogs.push({
      title: options.title ?? '',
      message: options.message ?? '',
      buttons: (options.buttons ?? []).flatMap((button) =>
        Object.entries(button).map(([key, label]) => ({
          label: label || 'OK',
          press: () => engine.enqueue(() => answer(key)),
        })),
      ),
    });
  },
});

const links: PlayModule = ({ memory, launchLink }) => ({
  ...listens,
  getInitialURL: () => launchLink,
  canOpenURL: (url: string) => /^(https?|mailto|tel):/.test(url),
  openURL: (url: string) => void memory.handedOut.push(url),
  openSettings: () => void memory.handedOut.push('settings'),
  sendIntent: () => {},
});

const share: PlayModule = ({ memory }) => ({
  ...constants({}),
  share({ title, message }: { title?: string; message?: string }) {
    memory.handedOut.push(message ?? title ?? '');
    return { action: 'sharedAction' };
  },
  showShareActionSheetWithOptions(
    { message, url }: { message?: string; url?: string },
    _: unknown,
    succeed: (isShared: boolean, activity: string) => void,
  ) {
    memory.handedOut.push(message ?? url ?? '');
    succeed(true, 'com.example');
  },
  dismissActionSheet: () => {},
});

/** The app's texts as files that another part of the app can hold. */
const blobs: PlayModule = () => {
  const kept = new Map<string, Buffer>();
  const bytesOf = ({
    blobId,
    offset = 0,
    size,
  }: {
    blobId: string;
    offset?: number;
    size?: number;
  }) =>
    (kept.get(blobId) ?? Buffer.alloc(0)).subarray(
      offset,
      size === undefined ? undefined : offset + size,
    );
  return {
    ...constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
    addNetworkingHandler: () => {},
    addWebSocketHandler: () => {},
    removeWebSocketHandler: () => {},
    createFromParts(parts: { type: string; data: never }[], id: string) {
      const bytes = parts.map(({ type, data }) =>
        type === 'string' ? Buffer.from(data) : bytesOf(data),
      );
      kept.set(id, Buffer.concat(bytes));
    },
    release: (id: string) => void kept.delete(id),
    readAsText: (blob: never) => bytesOf(blob).toString('utf8'),
    readAsDataURL: (blob: { type?: string } & never) =>
      `data:${(blob as { type?: string }).type ?? ''};base64,${bytesOf(blob).toString('base64')}`,
  };
};

const exceptions: PlayModule = ({ engine, leave }) => ({
  reportException({
    message,
    isFatal,
    stack,
  }: {
    message: string;
    isFatal: boolean;
    stack: object[];
  }) {
    // What the console reports as an error comes by there too.
    if (!isFatal) return;
    const places = stack.slice(0, 6).map((place) => {
      const { methodName, lineNumber } = place as { methodName: string; lineNumber: number };
      return `${methodName}:${lineNumber}`;
    });
    engine.fault(`Fatal error: ${message}\n    at ${places.join(', ')}`);
    leave();
  },
  dismissRedbox: () => {},
});

const microtasks: PlayModule = ({ engine }) => ({
  queueMicrotask: (step: () => void) => engine.make.queueMicrotask(step, engine.raise),
});

const idleCallbacks: PlayModule = ({ engine }) => {
  const waiting = new Set<object>();
  return {
    requestIdleCallback(step: (deadline: unknown) => void) {
      const handle = {};
      waiting.add(handle);
      engine.enqueue(() => {
        if (!waiting.delete(handle)) return;
        const timeRemaining = engine.make.makeFunction('timeRemaining', () => 10);
        step(Object.assign(engine.give({ didTimeout: false }) as object, { timeRemaining }));
      });
      return handle;
    },
    cancelIdleCallback: (handle: object) => void waiting.delete(handle),
  };
};

/** What code may ask of a view in the words of a browser. */
const dom: PlayModule = ({ screen, engine }) => {
  const { nativeFabricUIManager } = engine.global as {
    nativeFabricUIManager: Record<string, (...args: unknown[]) => unknown>;
  };
  const { measure, measureInWindow, measureLayout, setNativeProps } = nativeFabricUIManager;
  const frame = (node: never) => screen.frame(node);
  return {
    measure,
    measureInWindow,
    measureLayout,
    setNativeProps,
    compareDocumentPosition: () => 0,
    isConnected: (node: { tag: number }) => screen.node(node.tag) !== undefined,
    getBoundingClientRect: (node: never) => {
      const { x, y, width, height } = frame(node);
      return [x, y, width, height];
    },
    getInnerSize: (node: never) => [frame(node).width, frame(node).height],
    getScrollSize: (node: never) => [frame(node).width, frame(node).height],
    getScrollPosition: () => [0, 0],
    getBorderWidth: () => [0, 0, 0, 0],
    getOffset: () => [null, 0, 0],
    getTagName: (node: { kind: string }) => `RN:${node.kind}`,
    getParentNode: (node: never) => screen.parent(node)?.handle ?? null,
    getChildNodes: (node: { children: { handle: unknown }[] }) =>
      node.children.map(({ handle }) => handle),
    linkRootNode: () => null,
  };
};

const nitro: PlayModule = ({ engine, hybridObjects }) => ({
  install() {
    const { make, global } = engine;
    const createHybridObject = make.makeFunction('createHybridObject', (_, [name]) =>
      hybridObjects(String(name)),
    );
    global.NitroModulesProxy = Object.assign(engine.give({}) as object, {
      createHybridObject,
      version: '0.37.2',
      buildType: 'release',
    });
  },
});

type Animation = { frames?: number[]; toValue?: number };
type AnimationEnd = (result: object) => void;

/** React Native's own animations: they take their time, and end where they should. */
const animations: PlayModule = ({ engine }) => {
  const values = new Map<number, number>();
  const running = new Map<number, () => void>();
  const ignored = [
    'startOperationBatch',
    'finishOperationBatch',
    'updateAnimatedNodeConfig',
    'startListeningToAnimatedNodeValue',
    'stopListeningToAnimatedNodeValue',
    'connectAnimatedNodes',
    'disconnectAnimatedNodes',
    'connectAnimatedNodeToView',
    'connectAnimatedNodeToShadowNodeFamily',
    'disconnectAnimatedNodeFromView',
    'restoreDefaultValues',
    'addAnimatedEventToView',
    'removeAnimatedEventFromView',
    'setAnimatedNodeOffset',
    'flattenAnimatedNodeOffset',
    'extractAnimatedNodeOffset',
  ];
  return {
    ...Object.fromEntries(ignored.map((name) => [name, () => {}])),
    ...listens,
    createAnimatedNode: (tag: number, { value }: { value?: number }) =>
      void values.set(tag, value ?? 0),
    dropAnimatedNode: (tag: number) => void values.delete(tag),
    getValue: (tag: number, tell: (value: number) => void) => tell(values.get(tag) ?? 0),
    setAnimatedNodeValue: (tag: number, value: number) => void values.set(tag, value),
    startAnimatingNode(
      id: number,
      tag: number,
      { frames = [], toValue = 0 }: Animation,
      tell: AnimationEnd,
    ) {
      const end = (finished: boolean) => {
        clearTimeout(timer);
        running.delete(id);
        if (finished) values.set(tag, toValue);
        const value = values.get(tag) ?? 0;
        engine.enqueue(() => tell(engine.give({ finished, value }) as object));
      };
      const timer = setTimeout(() => end(true), frames.length * 16);
      running.set(id, () => end(false));
    },
    stopAnimation: (id: number) => running.get(id)?.(),
  };
};

/** Every flag is as React Native itself has it. */
const featureFlags: PlayModule = () => new Proxy({}, { get: () => () => null });

const metrics = {
  initialWindowMetrics: {
    insets: INSETS,
    frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
  },
};

const plain =
  (body: object): PlayModule =>
  () =>
    body as Record<string, unknown>;

/** By their native names. A module that isn't here can be asked for, but not called. */
export const CORE_MODULES: Readonly<Record<string, PlayModule>> = {
  AccessibilityInfo: plain({
    ...tellsNo(
      'isReduceMotionEnabled',
      'isInvertColorsEnabled',
      'isHighTextContrastEnabled',
      'isTouchExplorationEnabled',
      'isAccessibilityServiceEnabled',
      'isGrayscaleEnabled',
    ),
    setAccessibilityFocus: () => {},
    announceForAccessibility: () => {},
    getRecommendedTimeoutMillis: (time: number, tell: (time: number) => void) => tell(time),
  }),
  AccessibilityManager: plain({
    ...tellsNo(
      'getCurrentBoldTextState',
      'getCurrentGrayscaleState',
      'getCurrentInvertColorsState',
      'getCurrentReduceMotionState',
      'getCurrentDarkerSystemColorsState',
      'getCurrentPrefersCrossFadeTransitionsState',
      'getCurrentReduceTransparencyState',
      'getCurrentVoiceOverState',
    ),
    setAccessibilityFocus: () => {},
    announceForAccessibility: () => {},
    announceForAccessibilityWithOptions: () => {},
  }),
  ActionSheetManager: share,
  AlertManager: alerts,
  AppState: ({ isStartedInBackground }: NativeSide) => ({
    ...listens,
    ...constants({ initialAppState: isStartedInBackground ? 'background' : 'active' }),
    getCurrentAppState: (tell: (state: object) => void) =>
      tell({ app_state: isStartedInBackground ? 'background' : 'active' }),
  }),
  Appearance: appearance,
  BlobModule: blobs,
  DeviceEventManager: ({ leave }) => ({ invokeDefaultBackPressHandler: leave }),
  DeviceInfo: plain(
    constants({
      Dimensions: {
        window: WINDOW,
        screen: WINDOW,
        windowPhysicalPixels: { ...WINDOW, densityDpi: 480 },
        screenPhysicalPixels: { ...WINDOW, densityDpi: 480 },
      },
      isEdgeToEdge: true,
    }),
  ),
  DialogManagerAndroid: alerts,
  ExceptionsManager: exceptions,
  FileReaderModule: blobs,
  HeadlessJsTaskSupport: plain({ notifyTaskFinished: () => {}, notifyTaskRetry: () => false }),
  I18nManager: plain({
    ...constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
    allowRTL: () => {},
    forceRTL: () => {},
    swapLeftAndRightInRTL: () => {},
  }),
  ImageLoader: plain({
    ...constants({}),
    abortRequest: () => {},
    getSize: () => [64, 64],
    getSizeWithHeaders: () => ({ width: 64, height: 64 }),
    prefetchImage: () => true,
    queryCache: () => ({}),
  }),
  IntentAndroid: links,
  KeyboardObserver: plain(listens),
  LinkingManager: links,
  ModalManager: plain(listens),
  NativeAnimatedModule: animations,
  NativeAnimatedTurboModule: animations,
  NativeDOMCxx: dom,
  NativeIdleCallbacksCxx: idleCallbacks,
  NativeMicrotasksCxx: microtasks,
  NativePerformanceCxx: plain({
    now: () => performance.now(),
    timeOrigin: () => performance.timeOrigin,
    reportMark: () => {},
    reportMeasure: () => {},
    getMarkTime: () => null,
    clearMarks: () => {},
    clearMeasures: () => {},
    getEntries: () => [],
    getEntriesByName: () => [],
    getEntriesByType: () => [],
    getSupportedPerformanceEntryTypes: () => [],
  }),
  NativeReactNativeFeatureFlagsCxx: featureFlags,
  NitroModules: nitro,
  PlatformConstants: ({ system }) =>
    constants(
      system === 'ios'
        ? {
            forceTouchAvailable: false,
            interfaceIdiom: 'phone',
            isTesting: false,
            osVersion: '26.2',
            reactNativeVersion: version,
            systemName: 'iOS',
            isMacCatalyst: false,
          }
        : {
            isTesting: false,
            reactNativeVersion: version,
            Version: 36,
            Release: '16',
            Serial: 'unknown',
            Fingerprint: 'example',
            Model: 'Phone',
            uiMode: 'normal',
            Brand: 'Example',
            Manufacturer: 'Example',
          },
    ),
  RNCNetInfo: networkStatus,
  RNCSafeAreaContext: plain(constants(metrics)),
  RNGestureHandlerModule: plain({
    install: () => true,
    createGestureHandler: () => {},
    attachGestureHandler: () => {},
    updateGestureHandler: () => {},
    dropGestureHandler: () => {},
    flushOperations: () => {},
    handleSetJSResponder: () => {},
    handleClearJSResponder: () => {},
  }),
  SettingsManager: plain({
    ...constants({ settings: {} }),
    setValues: () => {},
    deleteValues: () => {},
  }),
  ShareModule: share,
  SoundManager: plain({ playTouchSound: () => {} }),
  SourceCode: plain(constants({ scriptURL: null })),
  StatusBarManager: plain({
    ...listens,
    ...constants({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    getHeight: (tell: (height: object) => void) => tell({ height: INSETS.top }),
    setColor: () => {},
    setTranslucent: () => {},
    setStyle: () => {},
    setHidden: () => {},
    setNetworkActivityIndicatorVisible: () => {},
  }),
  Vibration: plain({
    ...constants({}),
    vibrate: () => {},
    vibrateByPattern: () => {},
    cancel: () => {},
  }),
  WebRTCModule: webRtc,
  WebSocketModule: webSockets,
};

/** What only the other phone system has. */
export const ABSENT: Readonly<Record<'android' | 'ios', readonly string[]>> = {
  android: [
    'AccessibilityManager',
    'ActionSheetManager',
    'AlertManager',
    'LinkingManager',
    'ModalManager',
    'PushNotificationManager',
    'SettingsManager',
  ],
  ios: [
    'AccessibilityInfo',
    'DialogManagerAndroid',
    'HeadlessJsTaskSupport',
    'IntentAndroid',
    'PermissionsAndroid',
    'ShareModule',
    'SoundManager',
    'ToastAndroid',
  ],
};
