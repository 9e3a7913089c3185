import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { Asset } from 'expo-asset';
import { type ReactNode, useState } from 'react';
import { attachmentMimeTypeForName } from '#/contracts/conversation/attachment-file-types';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { WorkspaceContexts } from '#/features/workspace/components/workspace-contexts';
import type {
  WorkspaceActions,
  WorkspaceValue,
} from '#/features/workspace/model/workspace-value-types';
import { exampleServer } from '#/features/workspace/testing/sample-hosts';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import film from '../../dev/host/sample/files/ferry.mp4';
import poster from '../../dev/host/sample/files/ferry-poster.png';
import calm from '../../dev/host/sample/files/harbour-calm.png';
import dusk from '../../dev/host/sample/files/harbour-dusk.jpg';
import portrait from '../../dev/host/sample/files/portrait.jpg';
import seagull from '../../dev/host/sample/files/seagull.png';
import speech from '../../dev/host/sample/files/speech.mp3';
import screen from '../../dev/host/sample/files/ticket-screen.png';
import note from '../../dev/host/sample/files/voice-note.mp3';

const FILES = {
  'ferry.mp4': film,
  'ferry-poster.png': poster,
  'harbour-calm.png': calm,
  'harbour-dusk.jpg': dusk,
  'portrait.jpg': portrait,
  'seagull.png': seagull,
  'speech.mp3': speech,
  'ticket-screen.png': screen,
  'voice-note.mp3': note,
} as Record<string, number>;

/** An attachment of the sample host; its id is the name of the file that it gives. */
export function sampleFile(name: string, more: Partial<AttachmentSummary> = {}): AttachmentSummary {
  const mimeType = attachmentMimeTypeForName(name);
  return {
    id: name,
    name,
    size: 1_234_567,
    kind: mimeType.startsWith('image/') ? 'image' : 'file',
    mimeType,
    previewKind: 'none',
    previewUrl: null,
    ...more,
  };
}

/** Where the app itself has a sample file, as a phone has what its user sends. */
export const sampleAddress = (name: string): string | null => {
  const file = FILES[name];
  return file === undefined ? null : Asset.fromModule(file).uri;
};

/** The hosts have the files above and lack the rest. From one that is slow or away, nothing ever arrives. */
async function downloadAttachment(serverId: string, id: string) {
  if (serverId !== 'studio') return new Promise<never>(() => {});
  const file = FILES[id];
  if (file === undefined) throw new Error('The file is no longer there.');
  const { localUri, uri: source } = await Asset.fromModule(file).downloadAsync();
  const uri = fileAddress(files.cache, `sample-${id}`);
  await files.copyAsync(localUri ?? source, uri);
  return { uri, name: id, mimeType: '', size: files.size(uri) ?? 0 };
}

const SERVERS = [
  exampleServer('studio', { state: 'online', role: 'owner' }),
  exampleServer('slow', { state: 'online' }),
  exampleServer('away', { state: 'offline', initialConnectionPending: false }),
];

/** Nothing here connects to a host. */
const teamDirectory = {} as WorkspaceActions['teamDirectory'];

/** What views of files need of the workspace, and pages of settings. */
export function SampleHosts({ children }: { children: ReactNode }) {
  const [queryClient] = useState(() => new QueryClient());
  const actions = {
    downloadAttachment,
    teamDirectory,
  } as Partial<WorkspaceActions> as WorkspaceActions;
  const value = { servers: SERVERS, ...actions } as Partial<WorkspaceValue> as WorkspaceValue;
  return (
    <QueryClientProvider client={queryClient}>
      <WorkspaceContexts value={value} actions={actions}>
        {children}
      </WorkspaceContexts>
    </QueryClientProvider>
  );
}
