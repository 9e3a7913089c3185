/*
 * Plays, in Node, the native half of the Expo modules that the app calls, as a table from native
 * name to a factory. A factory takes what it needs of the phone, mostly `memory` or `system`, and
 * returns the module's members; the larger factories are imported, the small ones stand here.
 * Members given as plain values are fixed when the factory runs, while methods that use `memory`
 * look at it on each call. Several factories write to that `memory` as well, so a call in the app
 * leaves its trace there: copied text, a cleared link, a hidden splash screen, an address handed
 * out.
 */
import { createHash, randomUUID, webcrypto } from 'node:crypto';
import { copyFileSync } from 'node:fs';
import { join } from 'node:path';
import { appConfiguration } from './app-configuration';
import { fileSystem } from './files';
import { camera } from './modules/expo-camera';
import { expoFetch } from './modules/expo-fetch';
import { imageManipulator } from './modules/expo-image-manipulator';
import { localAuthentication } from './modules/expo-local-authentication';
import { NOTIFICATION_MODULES } from './modules/expo-notifications';
import { secureStore } from './modules/expo-secure-store';
import { sharing } from './modules/expo-sharing';
import { sqlite } from './modules/expo-sqlite';
import { updates } from './modules/expo-updates';
import { video } from './modules/expo-video';
import { documentPicker, imagePicker, mediaLibrary } from './modules/pickers';
import { speechRecognition } from './modules/speech';
import type { PlayModule } from './native-side';
import { OWN_MODULES } from './own-modules';
import { INSETS } from './screen';

/**
 * Stands in for calls whose effect is not played; the caller gets undefined.
 */
const nothing = () => {};

/**
 * Methods named `Async` may return plain values here: for a function whose shape is async,
 * `Engine.nativeFunction` makes the promise and also turns a throw into a rejection.
 */
const application: PlayModule = ({ system }) => ({
  applicationName: 'Dovik',
  applicationId: 'bot.vosel.mobile',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  androidId: system === 'android' ? 'a1b2c3d4e5f60718' : null,
  getInstallationTimeAsync: () => 1.7e12,
  getLastUpdateTimeAsync: () => 1.7e12,
  getIosIdForVendorAsync: () => '5C1D5A0B-0000-4000-8000-000000000000',
  getApplicationReleaseTypeAsync: () => 3,
  getPushNotificationServiceEnvironmentAsync: () => 'production',
});

const assets: PlayModule = ({ memory }) => ({
  /** Of what the app takes along, it reads only its own pages as files. */
  downloadAsync(url: string) {
    // `assets/pages/help.html` and `assets_pages_help` both give `help`. Without a match the empty
    // list leaves `page` undefined, and the address goes back unchanged.
    const [, page] = /pages[/_](\w+)/.exec(url) ?? [];
    if (page === undefined) return url;
    // `page` consists of word characters alone, so the copy lies directly in `cache`. That folder
    // has to exist already, since copying does not create it.
    const path = join(memory.folder, 'cache', `${page}.html`);
    // The source path is relative, so the process must run in the folder that holds `assets`. A
    // later call overwrites the earlier copy.
    copyFileSync(`assets/pages/${page}.html`, path);
    return `file://${path}`;
  },
});

const clipboard: PlayModule = ({ memory }) => ({
  isPasteButtonAvailable: true,
  // Without focus the app reads an empty text, not an error, and `hasStringAsync` agrees with it.
  // Writing needs no focus.
  getStringAsync: () => (memory.hasFocus ? memory.clipboard : ''),
  setStringAsync(text: string) {
    memory.clipboard = text;
    return true;
  },
  hasStringAsync: () => memory.hasFocus && memory.clipboard !== '',
  getImageAsync: () => null,
  hasImageAsync: () => false,
  getUrlAsync: () => null,
  hasUrlAsync: () => false,
});

/**
 * The session id and the manifest are made once per run of the factory and then stay the same. The
 * manifest is JSON text, not an object, and `platform` has the current system as its single key.
 */
const constants: PlayModule = ({ system }) => ({
  sessionId: randomUUID(),
  executionEnvironment: 'bare',
  statusBarHeight: INSETS.top,
  deviceName: 'Phone',
  systemFonts: [],
  systemVersion: system === 'ios' ? '26.2' : '16',
  manifest: JSON.stringify(appConfiguration()),
  platform: { [system]: {} },
  getWebViewUserAgentAsync: () => 'Phone',
});

const crypto: PlayModule = () => ({
  getRandomValues(view: ArrayBufferView) {
    // Wrapping the same memory fills the caller's view in place. Offset and length matter because
    // a view may cover just part of its buffer: a `Uint32Array` of 4 items at offset 8 gets 16
    // bytes from there on. More than 65536 bytes at once throw.
    webcrypto.getRandomValues(new Uint8Array(view.buffer, view.byteOffset, view.byteLength));
  },
  getRandomBase64String: (count: number) =>
    Buffer.from(webcrypto.getRandomValues(new Uint8Array(count))).toString('base64'),
  randomUUID,
  digest(algorithm: string, into: ArrayBufferView, data: ArrayBufferView) {
    const bytes = new Uint8Array(data.buffer, data.byteOffset, data.byteLength);
    // Node takes the name without its dash: `SHA-256` becomes `SHA256`.
    const hash = createHash(algorithm.replace('-', '')).update(bytes).digest();
    // The result goes into the caller's memory. `into` must have room for the whole hash, 32 bytes
    // for SHA-256, or `set` throws a RangeError.
    new Uint8Array(into.buffer, into.byteOffset, into.byteLength).set(hash);
  },
  // Hex is the default, so SHA-256 gives 64 characters, or 44 as base64. `options` itself must be
  // passed, even when empty.
  digestStringAsync: (algorithm: string, text: string, options: { encoding?: 'hex' | 'base64' }) =>
    createHash(algorithm.replace('-', ''))
      .update(text)
      .digest(options.encoding ?? 'hex'),
});

const device: PlayModule = ({ system }) => ({
  isDevice: true,
  brand: 'Example',
  manufacturer: 'Example',
  modelName: 'Phone',
  modelId: 'Phone1,1',
  designName: 'phone',
  productName: 'phone',
  deviceYearClass: 2026,
  totalMemory: 8e9,
  deviceType: 1,
  supportedCpuArchitectures: ['arm64'],
  osName: system === 'ios' ? 'iOS' : 'Android',
  osVersion: system === 'ios' ? '26.2' : '16',
  osBuildId: 'B1',
  osInternalBuildId: 'B1',
  osBuildFingerprint: 'example',
  platformApiLevel: 36,
  deviceName: 'Test phone',
  getDeviceTypeAsync: () => 1,
  getUptimeAsync: () => 1e6,
  isRootedExperimentalAsync: () => false,
});

const fonts: PlayModule = () => {
  // Each run of the factory starts a list of its own, so fonts loaded on one phone do not show up
  // on another.
  const loaded = ['Figtree'];
  return {
    getLoadedFonts: () => loaded,
    // `void` keeps the new length that `push` returns from reaching the app. A family loaded twice
    // is listed twice.
    loadAsync: (family: string) => void loaded.push(family),
  };
};

const image: PlayModule = () => ({
  prefetch: () => true,
  clearMemoryCache: () => true,
  clearDiskCache: () => true,
  getCachePathAsync: () => null,
  configureCache: nothing,
});

const links: PlayModule = ({ memory }) => ({
  // The link can be read repeatedly and stays until `clearInitialURL` sets it to null.
  getLinkingURL: () => memory.link,
  clearInitialURL() {
    memory.link = null;
  },
});

const localization: PlayModule = ({ memory }) => ({
  getLocales() {
    // `maximize` fills in what the tag leaves out: `de` gives the script `Latn` and the region
    // `DE`, while `languageTag` below keeps the short form. A malformed tag throws. Currency,
    // separators and units do not follow the locale.
    const { language, region, script } = new Intl.Locale(memory.locale).maximize();
    return [
      {
        languageTag: memory.locale,
        languageCode: language,
        languageScriptCode: script ?? null,
        regionCode: region ?? null,
        languageRegionCode: region ?? null,
        currencyCode: 'EUR',
        currencySymbol: '€',
        languageCurrencyCode: 'EUR',
        languageCurrencySymbol: '€',
        decimalSeparator: '.',
        digitGroupingSeparator: ',',
        textDirection: 'ltr',
        measurementSystem: 'metric',
        temperatureUnit: 'celsius',
      },
    ];
  },
  getCalendars: () => [
    { calendar: 'gregory', timeZone: memory.timeZone, uses24hourClock: true, firstWeekday: 2 },
  ],
});

const splash: PlayModule = ({ memory }) => ({
  preventAutoHideAsync: () => true,
  internalPreventAutoHideAsync: () => true,
  // Answers true but leaves the splash screen as it is; here just `hide` and `hideAsync` clear the
  // flag.
  internalMaybeHideAsync: () => true,
  setOptions: nothing,
  hide: () => {
    memory.isSplashShown = false;
  },
  hideAsync: () => {
    memory.isSplashShown = false;
  },
});

const webBrowser: PlayModule = ({ memory }) => {
  // Nothing is really opened: the address is added to `memory.handedOut`, where it can be looked
  // up afterwards.
  const open = (url: string) => {
    memory.handedOut.push(url);
    return { type: 'opened' };
  };
  return {
    openBrowserAsync: open,
    openAuthSessionAsync(address: string) {
      open(address);
      // The address is recorded before the outcome is asked for, so a cancelled sign-in is in the
      // list too. Null means that the user gave up; any other result is the address that the app
      // gets back.
      const url = memory.endSignIn(address);
      return url === null ? { type: 'cancel' } : { type: 'success', url };
    },
    dismissBrowser: nothing,
    dismissAuthSession: nothing,
    warmUpAsync: () => ({}),
    coolDownAsync: () => ({}),
    mayInitWithUrlAsync: () => ({}),
    getCustomTabsSupportingBrowsersAsync: () => ({ browserPackages: [], servicePackages: [] }),
  };
};

/**
 * For modules that need nothing of the phone. Each run of the factory returns the same object, so
 * `body` should hold no state that differs between phones.
 */
const plain =
  (body: object): PlayModule =>
  () =>
    body as Record<string, unknown>;

/**
 * By their native names. A new one takes a line here, and a file in `modules/` unless it is small:
 * what native code declares and the phone does not play fails by its name when the app first calls it.
 */
export const EXPO_MODULES: Readonly<Record<string, PlayModule>> = {
  EASClient: plain({ clientID: 'c0ffee00-0000-4000-8000-000000000000' }),
  ExpoApplication: application,
  ExpoAsset: assets,
  ExpoCamera: camera,
  ExpoClipboard: clipboard,
  ExpoCrypto: crypto,
  ExpoDevice: device,
  ExpoDocumentPicker: documentPicker,
  ExpoFetchModule: expoFetch,
  ExpoFontLoader: fonts,
  ExpoGlassEffect: plain({ isLiquidGlassAvailable: false, isGlassEffectAPIAvailable: false }),
  ExpoHaptics: plain({
    notificationAsync: nothing,
    impactAsync: nothing,
    selectionAsync: nothing,
    performHapticsAsync: nothing,
  }),
  ExpoImage: image,
  ExpoImageManipulator: imageManipulator,
  ExpoKeepAwake: plain({ activate: nothing, deactivate: nothing, isActivated: () => false }),
  ExpoLinking: links,
  ExpoLocalAuthentication: localAuthentication,
  ExpoLocalization: localization,
  ExpoMediaLibraryNext: mediaLibrary,
  ExpoSQLite: sqlite,
  ExpoSecureStore: secureStore,
  ExpoSharing: sharing,
  ExpoSpeechRecognition: speechRecognition,
  ExpoSplashScreen: splash,
  ExpoSystemUI: plain({ getBackgroundColorAsync: () => null, setBackgroundColorAsync: nothing }),
  ExpoUpdates: updates,
  ExpoVideo: video,
  ExpoWebBrowser: webBrowser,
  ...NOTIFICATION_MODULES,
  ...OWN_MODULES,
  ExponentConstants: constants,
  ExponentImagePicker: imagePicker,
  FileSystem: fileSystem,
};
