/*
 * Collects the shapes of the native modules in a build, in three groups: React Native, Expo and
 * Nitro. Expo's autolinking script, run as a child process, tells which Expo packages are linked,
 * and the readers imported here turn source folders into shapes. `linkedShapes` does this once for
 * each phone system, while `linkedFolders` and `linkedLibraries` ask the script at every call. The
 * paths are relative, so the process has to run in the folder that holds `node_modules`.
 */
import { execFileSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { dirname } from 'node:path';
import { readExpoShapes } from './expo-shapes';
import type { ModuleShape } from './native-shapes';
import { readNitroShapes } from './nitro-shapes';
import { OWN_SHAPES } from './own-modules';
import type { PhoneSystem } from './phone-system';
import { readCoreShapes, readReactShapes } from './react-shapes';
import { readWebRtcShape } from './web-rtc-shapes';

type Shapes = Readonly<Record<string, ModuleShape>>;

/** Those that a build links by their own build scripts. */
const REACT_PACKAGES = [
  '@react-native-community/datetimepicker/src/specs',
  '@react-native-community/netinfo/src',
  'react-native-gesture-handler/src/specs',
  'react-native-keyboard-controller/src/specs',
  'react-native-nitro-modules/src',
  'react-native-quick-base64/src',
  'react-native-reanimated/src/specs',
  'react-native-safe-area-context/src/specs',
  'react-native-screens/src/fabric',
  'react-native-svg/src/fabric',
  'react-native-webview/src',
  'react-native-worklets/src/specs',
];

type LinkedPackage = {
  projects?: readonly { sourceDir: string }[];
  pods?: readonly { podspecDir: string }[];
};

/**
 * Blocks until the script ends, and throws if it fails or prints something other than JSON.
 */
function askAutolinking(command: string, system: PhoneSystem): unknown {
  const script = 'node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js';
  const args = [script, command, '--platform', system, '--json'];
  return JSON.parse(execFileSync(process.execPath, args, { encoding: 'utf8' }));
}

/** The sources of the Expo packages that a build links. */
export function linkedFolders(system: PhoneSystem): string[] {
  const { modules } = askAutolinking('resolve', system) as { modules: readonly LinkedPackage[] };
  const folders = modules.flatMap(({ projects = [], pods = [] }) => [
    ...projects.map(({ sourceDir }) => sourceDir),
    ...pods.map(({ podspecDir }) => podspecDir),
  ]);
  // A folder that doesn't exist is replaced by the one above it. The set drops folders named
  // twice, as when two pods lie side by side.
  return [...new Set(folders.map((folder) => (existsSync(folder) ? folder : dirname(folder))))];
}

/** The Android sources of the other libraries that a build links. */
export function linkedLibraries(): string[] {
  const { dependencies } = askAutolinking('react-native-config', 'android') as {
    dependencies: Record<string, { platforms: { android?: { sourceDir: string } | null } }>;
  };
  // A library without an Android part has null or nothing here, and the empty list makes `flatMap`
  // leave it out.
  return Object.values(dependencies).flatMap(({ platforms }) => platforms.android?.sourceDir ?? []);
}

type LinkedShapes = { react: Shapes; expo: Shapes; nitro: Shapes };

const read = new Map<PhoneSystem, LinkedShapes>();

/** What native code a build of the app for one phone system holds. */
export function linkedShapes(system: PhoneSystem): LinkedShapes {
  const known = read.get(system);
  if (known) return known;
  // Where two sources know the same name, the later one wins: packages over the core, and linked
  // Expo packages over `OWN_SHAPES`.
  const shapes = {
    react: {
      ...readCoreShapes(system),
      ...Object.assign(
        {},
        ...REACT_PACKAGES.map((each) => readReactShapes(`node_modules/${each}`)),
      ),
      WebRTCModule: readWebRtcShape(system),
    },
    expo: Object.assign({}, OWN_SHAPES[system], ...linkedFolders(system).map(readExpoShapes)),
    nitro: readNitroShapes('node_modules/react-native-quick-crypto/src/specs'),
  };
  // Stored only when everything has been read, so a call that threw is tried afresh next time.
  read.set(system, shapes);
  return shapes;
}
