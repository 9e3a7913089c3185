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

/** After a first sign-in. Each picture holds the app for as long as a frame may last. */
async function mostInOneFrame(): Promise<string> {
  const frames: (() => void)[] = [];
  Object.assign(globalThis, { requestAnimationFrame: (draw: () => void) => frames.push(draw) });
  const [directory, { extensionFiles }, { files }] = await asInBrowser(() =>
    Promise.all([
      import('#/features/share/model/share-extension-directory'),
      import('#/features/share/model/share-target-bridges'),
      import('#/platform/files'),
    ]),
  );
  const folder = extensionFiles()?.pictures ?? '';
  const count = () => files.list(folder).length;
  const text = { t: (key: string) => key };
  const account = { apiUrl: '', userId: '', locked: false, lastTarget: null, accent: '' };
  const source = { ...account, ...text, servers, agents, previous: [] };
  directory.writeShareExtensionDirectory(directory.shareExtensionDirectory(source), agents);

  let drawn = count();
  let most = drawn;
  while (drawn < AGENTS) {
    await new Promise(setImmediate);
    for (const draw of frames.splice(0)) draw();
    await new Promise(setImmediate);
    const now = count();
    most = Math.max(most, now - drawn);
    drawn = now;
  }
  Reflect.deleteProperty(globalThis, 'requestAnimationFrame');
  const result = `${most} of ${AGENTS} in one frame`;
  if (most > 1) throw new Error(`${result}, 1 at most`);
  return result;
}

export const sharePictureMeasures: Measure[] = [
  { name: 'Agents’ pictures for the share sheet', run: mostInOneFrame },
];
