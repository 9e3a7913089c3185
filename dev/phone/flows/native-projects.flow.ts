/*
 * Generates the native Android and iOS projects with Expo's prebuild and reads the files that come
 * out, so that a change of configuration or library shows before a real build. The setup makes a
 * small copy of the app in a folder of its own and runs once, before all tests. The tests only
 * read from that project, which makes their order irrelevant. They compare text in manifests,
 * entitlements and sources, and compile nothing.
 */
import { execFileSync } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
} from 'node:fs';
import { join, resolve } from 'node:path';
import { beforeAll, describe, expect, test } from 'vitest';
import { NOTIFICATION_SOUND_FILES } from '#/contracts/hosts/notification-sounds';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import permissionTexts from '../../../assets/permission-texts.json';
import { EXPO_ENVIRONMENT } from '../../../scripts/run.mjs';
import { linkedFolders, linkedLibraries } from '../linked-shapes';

const FOLDER = 'dist/native-projects';
/**
 * Without the scheme, since intent filters and associated domains both name a bare host.
 */
const WEB_HOST = new URL(VOSEL_BRAND.webOrigin).host;
const PROJECT = join(FOLDER, 'project');
const TEMPLATE = 'expo-template-bare-minimum';

/** The template that a build of the app starts from, in the version of the installed Expo. */
function fetchTemplate(): string {
  mkdirSync(FOLDER, { recursive: true });
  const [major = ''] = JSON.parse(
    readFileSync('node_modules/expo/package.json', 'utf8'),
  ).version.split('.');
  // The dot after the major version matters: with 5, “-5.” fits 5.1.0 but not 52.0.0.
  const isTemplate = (name: string) => name.startsWith(`${TEMPLATE}-${major}.`);
  // A package fetched by an earlier run is used again, so the network is needed just for the first
  // run with a major version.
  if (!readdirSync(FOLDER).some(isTemplate)) {
    execFileSync('npm', ['pack', `${TEMPLATE}@${major}`, '--silent'], { cwd: FOLDER });
  }
  // Absolute, because prebuild runs in another folder than this process.
  return resolve(FOLDER, readdirSync(FOLDER).find(isTemplate) ?? '');
}

const read = (path: string) => readFileSync(join(PROJECT, path), 'utf8');

beforeAll(() => {
  const template = fetchTemplate();
  // Whatever an earlier run generated has to go, or a file that is no longer produced would still
  // be found by the tests.
  rmSync(PROJECT, { recursive: true, force: true });
  mkdirSync(PROJECT);
  // Copied and not linked, as prebuild may write to the package file, and the app's own must stay
  // as it is.
  for (const name of ['package.json', 'app.json', 'app.config.ts'])
    cpSync(name, join(PROJECT, name));
  // Links spare a copy of these large folders. Their targets are absolute because a relative one
  // would be looked up from the folder of the link.
  for (const name of ['assets', 'node_modules', 'src'])
    symlinkSync(resolve(name), join(PROJECT, name));
  // The call throws if prebuild fails, which fails all tests here. Error output is piped so that
  // the exception carries it.
  execFileSync(
    resolve('node_modules/.bin/expo'),
    ['prebuild', '--no-install', '--template', template],
    {
      cwd: PROJECT,
      env: { ...process.env, ...EXPO_ENVIRONMENT, EXPO_NO_GIT_STATUS: '1', CI: '1' },
      stdio: ['ignore', 'ignore', 'pipe'],
    },
  );
}, 60_000);

describe('Android', () => {
  test('the app asks for what it uses, and for nothing that a library brings along', () => {
    // Each match holds the whole tag first and the bare name second, such as CAMERA. The first is
    // needed to spot removals, the second to compare.
    const permissionsOf = (manifest: string) =>
      Array.from(manifest.matchAll(/<uses-permission[^>]*permission\.(\w+)"[^>]*>/g));
    const own = permissionsOf(read('android/app/src/main/AndroidManifest.xml'));
    const removed = own.filter(([line]) => line.includes('tools:node="remove"'));
    // A build merges the libraries' manifests into the app's.
    const theirs = [...linkedFolders('android'), ...linkedLibraries()]
      .map((folder) => join(folder, 'src/main/AndroidManifest.xml'))
      .filter((path) => existsSync(path))
      .flatMap((path) => permissionsOf(readFileSync(path, 'utf8')));
    // Names are joined from both sides before the removals are applied, just as a removal in the
    // app's manifest also strikes what a library declares. A permission that a new library brings
    // along therefore fails the test until it is listed here or removed in the configuration.
    const names = new Set([...own, ...theirs].map(([, name]) => name));
    for (const [, name] of removed) names.delete(name);
    expect([...names].toSorted()).toEqual([
      'ACCESS_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
      'CAMERA',
      'INTERNET',
      'POST_NOTIFICATIONS',
      // A phone that starts anew forgets what the app wanted to show later.
      'RECEIVE_BOOT_COMPLETED',
      'RECORD_AUDIO',
      'USE_BIOMETRIC',
      'USE_FINGERPRINT',
      'VIBRATE',
      // Older systems want it where a picture is saved.
      'WRITE_EXTERNAL_STORAGE',
    ]);
  });

  test('no backup has what the app keeps', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    expect(manifest).toContain('android:allowBackup="false"');
  });

  test('the system hands over the links that the app follows', () => {
    const manifest = read('android/app/src/main/AndroidManifest.xml');
    for (const path of [
      'path="/join"',
      'pathPrefix="/agents/"',
      'pathPrefix="/marketplace/"',
      'pathPrefix="/plugins/"',
    ]) {
      // Host and path have to stand side by side in this order, so a path that belongs to another
      // host doesn't count.
      expect(manifest).toContain(`android:host="${WEB_HOST}" android:${path}`);
    }
    expect(manifest).toContain('android:autoVerify="true"');
  });

  test('a window that opens again follows the link that opens it now, and none of before', () => {
    const activity = read('android/app/src/main/java/bot/vosel/mobile/MainActivity.kt');
    // The pattern fixes an order: a window that is restored from saved state gets a plain main
    // action before the superclass creates it. Afterwards the superclass would already have seen
    // the old link.
    expect(activity).toMatch(
      /savedInstanceState != null[^}]+ACTION_MAIN\)\s+}[^}]+super\.onCreate\(/,
    );
    // Here too the new link must be stored before the superclass passes the intent on.
    expect(activity).toMatch(/initialURL = it }\s+super\.onNewIntent\(intent\)/);
  });

  test('the first picture is the mark, and stays until the app takes it away', () => {
    const activity = read('android/app/src/main/java/bot/vosel/mobile/MainActivity.kt');
    expect(activity).toContain('SplashScreenManager.registerOnActivity(this)');
    const resources = 'android/app/src/main/res';
    expect(read(`${resources}/values/colors.xml`)).toContain('#f7f9fc');
    expect(read(`${resources}/values-night/colors.xml`)).toContain('#08091c');
    // Android tints this layer when the user has themed icons.
    expect(read(`${resources}/mipmap-anydpi-v26/ic_launcher.xml`)).toContain('<monochrome');
  });
});

test('both systems have the sounds of notifications, under the names that they take', () => {
  // Other files may lie in the folder as well, these two must.
  expect(readdirSync(join(PROJECT, 'android/app/src/main/res/raw'))).toEqual(
    expect.arrayContaining(['vosel_bot_task.wav', 'vosel_bot_press.wav']),
  );
  for (const name of Object.values(NOTIFICATION_SOUND_FILES)) {
    expect(existsSync(join(PROJECT, 'ios/Dovik', name))).toBe(true);
    // A file on the disk is not enough: Xcode bundles it only if the project lists it among the
    // resources.
    expect(read('ios/Dovik.xcodeproj/project.pbxproj')).toContain(`${name} in Resources`);
  }
});

describe('iOS', () => {
  test('every permission is explained in the user’s language, by the app’s own words', () => {
    const plist = read('ios/Dovik/Info.plist');
    const keys = Array.from(plist.matchAll(/<key>(NS\w+UsageDescription)</g), ([, key]) => key);
    // Only the keys of the property list are sorted, so those in the JSON file must be in
    // alphabetical order themselves.
    expect(keys.toSorted()).toEqual(Object.keys(permissionTexts.en));
    // Expo's default explanations begin like this. One of them would show up where the app gives
    // no text of its own.
    expect(plist).not.toContain('Allow $(PRODUCT_NAME)');
    for (const [language, texts] of Object.entries(permissionTexts)) {
      expect(plist).toContain(`<string>${language}</string>`);
      // Each language has its own strings file, and has to be declared in the property list too.
      const translated = read(`ios/Dovik/Supporting/${language}.lproj/InfoPlist.strings`);
      for (const text of Object.values(texts)) expect(translated).toContain(text);
    }
  });

  test('the system hands over the links of the web origin', () => {
    expect(read('ios/Dovik/Dovik.entitlements')).toContain(`applinks:${WEB_HOST}`);
  });

  test('push messages come from the service that hosts send to', () => {
    const entitlements = read('ios/Dovik/Dovik.entitlements');
    expect(entitlements).toMatch(/<key>aps-environment<\/key>\s*<string>production</);
    expect(entitlements).toContain(`<string>${APP_GROUP_ID}</string>`);
  });

  test('the launch screen has its picture', () => {
    // The name of the picture is read from the storyboard, not assumed, so the test follows the
    // reference that the launch screen really uses.
    const [, image = ''] =
      /<image name="(\w+)"/.exec(read('ios/Dovik/SplashScreen.storyboard')) ?? [];
    const folder = join(PROJECT, `ios/Dovik/Images.xcassets/${image}.imageset`);
    expect(
      existsSync(join(folder, 'image.png')) && existsSync(join(folder, 'dark_image.png')),
    ).toBe(true);
  });
});
