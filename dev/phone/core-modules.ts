/*
 * Plays the native side of React Native and of several libraries: a table from native module names
 * to functions that build a module from a NativeSide. What a module needs of the phone, such as
 * its memory, its engine or the way out of the app, comes in through that argument. Larger modules
 * are imported; small ones stand here, many of them as fixed answers or functions that do nothing.
 * Where systems name the same thing differently, as with alerts and links, the names share one
 * function.
 */
import { keyboardController } from './modules/keyboard';
import { datePicker, timePicker } from './modules/pickers';
import { animations } from './modules/react-animations';
import { constants, listens } from './modules/react-basics';
import { blobs } from './modules/react-blobs';
import { dom } from './modules/react-dom';
import { alerts, links, share } from './modules/react-system';
import type { NativeSide, PlayModule } from './native-side';

import { networkStatus, webSockets } from './network-modules';
import { INSETS, WINDOW } from './screen';
import { webRtc } from './web-rtc';

// React Native's own modules and those of the libraries that are built like them.

const version = { major: 0, minor: 86, patch: 3, prerelease: null };

/** Functions that tell their first listener that something is off. */
const tellsNo = (...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, (tell: (isOn: boolean) => void) => tell(false)]));

/**
 * The app's own choice goes before the phone's scheme. With a dark phone, setting "light" gives
 * light; any value but light and dark drops the choice, and the scheme is dark again.
 */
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
    // Keeps the first six places, each written as name and line, such as "send:12".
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
  // The step runs inside a promise in the engine, so an error in it would end as a rejection;
  // engine.raise gets it instead.
  queueMicrotask: (step: () => void) => engine.make.queueMicrotask(step, engine.raise),
});

const idleCallbacks: PlayModule = ({ engine }) => {
  // Holds the handles that are neither run nor cancelled yet. A handle is an empty object, known
  // by its identity.
  const waiting = new Set<object>();
  return {
    requestIdleCallback(step: (deadline: unknown) => void) {
      const handle = {};
      waiting.add(handle);
      engine.enqueue(() => {
        // Cancelling doesn't take the step out of the engine's queue; it takes away the handle,
        // and the step ends here. For a handle still waiting, delete gives true and removes it
        // before the step runs.
        if (!waiting.delete(handle)) return;
        // The time left is 10 at every call, so a step that works until its time is up has to stop
        // for another reason.
        const timeRemaining = engine.make.makeFunction('timeRemaining', () => 10);
        step(Object.assign(engine.give({ didTimeout: false }) as object, { timeRemaining }));
      });
      return handle;
    },
    cancelIdleCallback: (handle: object) => void waiting.delete(handle),
  };
};

const nitro: PlayModule = ({ engine, hybridObjects }) => ({
  install() {
    const { make, global } = engine;
    // makeFunction hands over the receiver and the list of arguments; the receiver is of no use
    // here, and the name is the first argument.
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

/** Every flag is as React Native itself has it. */
const featureFlags: PlayModule = () => new Proxy({}, { get: () => () => null });

const metrics = {
  initialWindowMetrics: {
    insets: INSETS,
    frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
  },
};

/**
 * Wraps a body that needs nothing of the phone. The body is made once, when this module loads, and
 * every phone gets the same object, so state of a single phone doesn't belong in it.
 */
const plain =
  (body: object): PlayModule =>
  () =>
    body as Record<string, unknown>;

/** By their native names. A module that isn't here can be asked for, but not called. */
export const CORE_MODULES: Readonly<Record<string, PlayModule>> = {
  AccessibilityInfo: ({ memory }) => ({
    ...tellsNo(
      'isReduceMotionEnabled',
      'isInvertColorsEnabled',
      'isHighTextContrastEnabled',
      'isTouchExplorationEnabled',
      'isAccessibilityServiceEnabled',
      'isGrayscaleEnabled',
    ),
    setAccessibilityFocus: () => {},
    // Kept instead of spoken, so that what a screen reader would say can be read from memory.
    announceForAccessibility: (text: string) => void memory.spoken.push(text),
    getRecommendedTimeoutMillis: (time: number, tell: (time: number) => void) => tell(time),
  }),
  AccessibilityManager: ({ memory }) => ({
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
    announceForAccessibility: (text: string) => void memory.spoken.push(text),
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
  // A back press that the app doesn't handle itself ends up here and leaves the app.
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
    // An image of any address counts as 64 by 64. Here the answer is a pair, in the next method an
    // object with names.
    getSize: () => [64, 64],
    getSizeWithHeaders: () => ({ width: 64, height: 64 }),
    prefetchImage: () => true,
    queryCache: () => ({}),
  }),
  IntentAndroid: links,
  KeyboardController: keyboardController,
  KeyboardObserver: plain(listens),
  LinkingManager: links,
  ModalManager: plain(listens),
  NativeAnimatedModule: animations,
  NativeAnimatedTurboModule: animations,
  NativeDOMCxx: dom,
  NativeIdleCallbacksCxx: idleCallbacks,
  NativeMicrotasksCxx: microtasks,
  NativePerformanceCxx: ({ engine }) => ({
    // Time comes from the engine's clock, while marks and measures are dropped, so the lists of
    // entries below are empty.
    now: () => engine.now(),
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
  // The two systems give their version under different names: osVersion as text on iOS, Version as
  // a number on Android.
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
  QuickBase64: plain({
    // The bytes 1, 2 and 3 give "AQID".
    base64FromArrayBuffer: (bytes: ArrayBuffer) => Buffer.from(bytes).toString('base64'),
  }),
  RNCDatePicker: datePicker,
  RNCMaterialDatePicker: datePicker,
  RNCMaterialTimePicker: timePicker,
  RNCNetInfo: networkStatus,
  RNCSafeAreaContext: plain(constants(metrics)),
  RNCTimePicker: timePicker,
  RNGestureHandlerModule: plain({
    // Handlers are accepted and then forgotten: nothing in this module passes a gesture on to the
    // app.
    install: () => true,
    createGestureHandler: () => {},
    attachGestureHandler: () => {},
    updateGestureHandler: () => {},
    dropGestureHandler: () => {},
    flushOperations: () => {},
    handleSetJSResponder: () => {},
    handleClearJSResponder: () => {},
  }),
  RNCWebViewModule: plain({
    isFileUploadSupported: () => true,
    shouldStartLoadWithLockIdentifier: () => {},
  }),
  SettingsManager: plain({
    ...constants({ settings: {} }),
    setValues: () => {},
    deleteValues: () => {},
  }),
  ShareModule: share,
  SoundManager: plain({ playTouchSound: () => {} }),
  SourceCode: plain(constants({ scriptURL: null })),
  StatusBarManagerCompat: plain({
    ...constants({}),
    setHidden: () => {},
    setColor: () => {},
    setTranslucent: () => {},
    setStyle: () => {},
  }),
  StatusBarManager: plain({
    ...listens,
    ...constants({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    // The same inset as the constant HEIGHT, so both ways of asking give one answer.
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
