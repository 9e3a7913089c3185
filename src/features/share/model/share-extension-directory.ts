import { parseJson } from '#/contracts/values/parse-json';
import { recordGuard } from '#/contracts/values/record-guard';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';
import type { TextBundle } from '#/i18n/text-bundle';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { type PictureSource, savePictureInTurn } from '#/shared/pictures/save-picture';
import { avatarSource, shareAvatarName } from './agent-pictures';
import { extension, extensionFiles, logFailure, tryOrLog } from './share-target-bridges';
import type { ShareTarget } from './share-types';

type DirectoryAgent = {
  serverId: string;
  id: string;
  name: string;
  /** The name of its picture in the folder of pictures. */
  avatar?: string;
};

/** What the share extension shows. It is a program of its own, and reads this from a file. */
export type ShareExtensionDirectory = {
  version: 1;
  apiUrl: string;
  userId: string;
  /** The user has to open the app first. */
  locked: boolean;
  servers: { id: string; name: string; publicKey: string; hosted: boolean }[];
  agents: DirectoryAgent[];
  lastTarget: ShareTarget | null;
  /** By their keys, in the app's language. */
  text: Record<string, string>;
  accent: string;
};

const TEXTS = [
  'mobile.app.route.share',
  'mobile.share.content',
  'mobile.share.lastUsed',
  'mobile.share.noAgents',
  'mobile.share.extension.send',
  'mobile.share.extension.footer',
  'mobile.share.extension.sending',
  'mobile.share.extension.sent',
  'mobile.share.extension.failed',
  'mobile.share.extension.unconfirmed',
  'mobile.share.extension.openApp',
  'common.cancel',
  'common.done',
] as const;

/** The extension puts the agent's name in place of "{name}" itself. */
const extensionTexts = (t: TextBundle['t']) =>
  Object.fromEntries(TEXTS.map((key) => [key, t(key, { name: '{name}' })]));

type Source = Pick<
  ShareExtensionDirectory,
  'apiUrl' | 'userId' | 'locked' | 'lastTarget' | 'accent'
> & {
  servers: readonly WorkspaceServer[];
  agents: readonly WorkspaceAgent[];
  /** The agents of the directory before, for servers that have not told theirs yet. */
  previous: readonly DirectoryAgent[];
  t: TextBundle['t'];
};

export function shareExtensionDirectory(source: Source): ShareExtensionDirectory {
  const { apiUrl, userId, locked, lastTarget, accent, previous, t } = source;
  const servers = source.servers.filter(({ publicKey }) => publicKey !== '');
  const agentsOf = ({ id: serverId, state }: WorkspaceServer): readonly DirectoryAgent[] => {
    const agents = source.agents.filter((agent) => agent.serverId === serverId);
    if (agents.length === 0 && state !== 'online') {
      return previous.filter((agent) => agent.serverId === serverId);
    }
    return agents.map((agent) => {
      const { id, name } = agent;
      return { serverId, id, name, avatar: shareAvatarName(agent) };
    });
  };
  return {
    version: 1,
    apiUrl,
    userId,
    locked,
    servers: servers.map(({ id, name, publicKey, hosted }) => ({
      id,
      name,
      publicKey,
      hosted: hosted === true,
    })),
    agents: servers.flatMap(agentsOf),
    lastTarget,
    text: extensionTexts(t),
    accent,
  };
}

const isDirectoryAgent = recordGuard<Omit<DirectoryAgent, 'avatar'>>({
  serverId: isString,
  id: isString,
  name: isString,
});

/** The agents of the file that an earlier start has written; null without one of this account. */
export function readShareExtensionAgents(apiUrl: string, userId: string): DirectoryAgent[] | null {
  try {
    const shared = extensionFiles();
    if (!shared || !files.exists(shared.directory)) return null;
    const stored = parseJson(files.readText(shared.directory));
    if (!isDynamicRecord(stored) || stored.apiUrl !== apiUrl || stored.userId !== userId) {
      return null;
    }
    if (!Array.isArray(stored.agents)) return null;
    return stored.agents.filter(isDirectoryAgent).map(({ serverId, id, name, ...rest }) => {
      const avatar = 'avatar' in rest && isString(rest.avatar) ? { avatar: rest.avatar } : null;
      return { serverId, id, name, ...avatar };
    });
  } catch {
    return null;
  }
}

type ExtensionFiles = NonNullable<ReturnType<typeof extensionFiles>>;

/** In one step: the extension may be reading. */
function replaceDirectory({ directory, pictures }: ExtensionFiles, text: string): void {
  const unfinished = fileAddress(pictures, 'share-extension.json.part');
  files.createFolder(pictures);
  files.writeText(unfinished, text);
  files.move(unfinished, directory);
}

export const shareConversationId = (serverId: string, agentId: string): string =>
  `${serverId}/${agentId}`;

/** Draws what the phone doesn't have yet, until there is another directory. */
async function savePictures(
  folder: string,
  sources: readonly PictureSource[],
  isCurrent: () => boolean,
): Promise<void> {
  for (const source of sources) {
    if (!isCurrent()) return;
    await savePictureInTurn(folder, source, isCurrent).catch((error) =>
      logFailure('Share extension avatar not saved', error),
    );
  }
}

export function writeShareExtensionDirectory(
  directory: ShareExtensionDirectory,
  agents: readonly WorkspaceAgent[],
): void {
  const text = JSON.stringify(directory);
  const shared = extensionFiles();
  if (!shared || text === extension.directory) return;
  tryOrLog('Share extension data not saved', () => {
    const wanted = new Set(directory.agents.map(({ avatar }) => avatar));
    // Without waiting for the pictures: it may say that the app is locked.
    replaceDirectory(shared, text);
    // Until now the extension may have shown the old ones.
    for (const { name, address } of files.list(shared.pictures)) {
      if (!wanted.has(name)) files.delete(address);
    }
    extension.pictures = new Map(
      directory.agents.flatMap(({ serverId, id, avatar }) =>
        avatar ? [[shareConversationId(serverId, id), fileAddress(shared.pictures, avatar)]] : [],
      ),
    );
    extension.directory = text;
    const sources = agents.map(avatarSource).filter(({ name }) => wanted.has(name));
    void savePictures(shared.pictures, sources, () => extension.directory === text);
  });
}

/** Closes the directory of the last start while the current one can't be told yet. */
export function lockShareExtension(): void {
  tryOrLog('Share extension data not locked', () => {
    const shared = extensionFiles();
    if (!shared || !files.exists(shared.directory)) return;
    const directory = parseJson(files.readText(shared.directory));
    if (directory === undefined) throw new Error('The directory is damaged.');
    if (!isDynamicRecord(directory) || directory.locked === true) return;
    replaceDirectory(shared, JSON.stringify({ ...directory, locked: true }));
    extension.directory = null;
  });
}
