/*
 * Checks that the app draws at most one agent's picture in a frame, for the share sheet and for
 * the lock screen. Each `Begin` starts the drawing and names the folder; `mostInOneFrame` then
 * plays the frames itself and counts the files that each one adds. More than one is an error, not
 * just a bad number.
 */
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { asInBrowser } from './app-modules';
import type { Measure } from './measure';

const AGENTS = 50;
const serverId = 'studio';
const servers = [{ id: serverId, state: 'online', publicKey: 'key' } as WorkspaceServer];
const agents = Array.from({ length: AGENTS }, (_, number) => {
  const look = { avatarUrl: null, avatarSeed: `seed-${number}`, avatarHue: null };
  return { ...look, serverId, id: `agent-${number}`, name: 'Fiete' } as WorkspaceAgent;
});

/**
 * The order matters: what uses these modules picks them by position, such as `modules[4]` for the
 * files.
 */
const loadModules = () =>
  asInBrowser(() =>
    Promise.all([
      import('#/features/share/model/share-extension-directory'),
      import('#/features/share/model/share-target-bridges'),
      import('#/features/live-activity/api/live-activity-avatars'),
      import('#/features/live-activity/api/live-activity-pictures'),
      import('#/platform/files'),
    ]),
  );
type Modules = Awaited<ReturnType<typeof loadModules>>;

/** Begins to draw the pictures of all agents, and gives the folder that they go to. */
type Begin = (modules: Modules) => string | null | undefined;

const forShareSheet: Begin = ([directory, { extensionFiles }]) => {
  const text = { t: (key: string) => key };
  const account = { apiUrl: '', userId: '', locked: false, lastTarget: null, accent: '' };
  const source = { ...account, ...text, servers, agents, previous: [] };
  directory.writeShareExtensionDirectory(directory.shareExtensionDirectory(source), agents);
  return extensionFiles()?.pictures;
};

const forLockScreen: Begin = ([, , { createLiveActivityAvatars }, { pictureFolder }]) => {
  const avatars = createLiveActivityAvatars({ loadPhoto: async () => {}, onPhoto() {} });
  // Not awaited, because the frames only begin to run once the folder has been returned.
  void avatars.prepare(serverId, agents, () => true);
  return pictureFolder();
};

/** After a first sign-in. Each picture holds the app for as long as a frame may last. */
async function mostInOneFrame(begin: Begin): Promise<string> {
  const frames: (() => void)[] = [];
  // In place before the modules load, so that their requests for a frame land in the list and wait
  // for the loop below.
  Object.assign(globalThis, { requestAnimationFrame: (draw: () => void) => frames.push(draw) });
  const modules = await loadModules();
  const { files } = modules[4];
  const folder = begin(modules) ?? '';
  // The folder may not exist before the first picture, which counts as none.
  const count = () => (files.exists(folder) ? files.list(folder).length : 0);

  // Pictures that are there before the first frame are left out of the comparison.
  let drawn = count();
  let most = drawn;
  while (drawn < AGENTS) {
    // Lets waiting promises go on, so that they can ask for their frame before it is played.
    await new Promise(setImmediate);
    // Empties the list first: a drawing that asks for another frame gets the next one, not this
    // one.
    for (const draw of frames.splice(0)) draw();
    await new Promise(setImmediate);
    const now = count();
    // With 3 files before a frame and 5 after it, that frame drew 2, and the measure fails.
    most = Math.max(most, now - drawn);
    drawn = now;
  }
  Reflect.deleteProperty(globalThis, 'requestAnimationFrame');
  const result = `${most} of ${AGENTS} in one frame`;
  if (most > 1) throw new Error(`${result}, 1 at most`);
  return result;
}

export const sharePictureMeasures: Measure[] = [
  { name: 'Agents’ pictures for the share sheet', run: () => mostInOneFrame(forShareSheet) },
  { name: 'Agents’ pictures for the lock screen', run: () => mostInOneFrame(forLockScreen) },
];
