/*
 * Puts the files of messages on one page, from single pictures to film and sound. The specimens go
 * through Files, which builds the message around the attachments, so they differ only in the
 * attachments, server id, side and upload that they pass. SampleHosts and the image viewer enclose
 * them, and the viewer gets the same five pictures that the first specimen cuts its rows from.
 */
import { useState } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { ChatImageViewerProvider } from '#/features/message-content/components/image-viewer-provider';
import { MessageFiles } from '#/features/message-content/components/message-files';
import type { MessageFilesProps } from '#/features/message-content/model/content-types';
import { Chip } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts, sampleAddress, sampleFile } from '../sample-files';

/**
 * The arrow passes the name alone: given straight to map, sampleFile would get the index as its
 * second argument, where the overrides go. The order counts too, as the rows of one, two, three
 * and five are slices from the front.
 */
const PICTURES = [
  'seagull.png',
  'harbour-calm.png',
  'harbour-dusk.jpg',
  'portrait.jpg',
  'ticket-screen.png',
].map((name) => sampleFile(name));

/**
 * The message is left out because Files builds it from the attachments, the one prop that is
 * required.
 */
type FilesProps = Partial<Omit<MessageFilesProps, 'message'>> & {
  attachments: readonly AttachmentSummary[];
};

/**
 * Wraps bare attachments in a completed message that is not streaming, so a specimen need only say
 * what is special about it. Without a server id it uses 'studio', the id that the page's image
 * viewer is given as well.
 */
function Files({ attachments, serverId = 'studio', mine = false, upload }: FilesProps) {
  return (
    <Box px="gutter" pb="m">
      <MessageFiles
        message={{ attachments, status: 'completed', streaming: false }}
        serverId={serverId}
        mine={mine}
        upload={upload}
      />
    </Box>
  );
}

/**
 * A file with the id of a draft on the phone: 'b.pdf' gets 'mobile-draft-attachment-b.pdf'. The
 * preview is null unless an address is passed, so a caller that maps over names must wrap this in
 * an arrow, or the index would land in previewUrl.
 */
const draft = (name: string, previewUrl: string | null = null) =>
  sampleFile(name, { id: `mobile-draft-attachment-${name}`, previewUrl });

/** The host's copy takes the place of the phone's own without a blink. */
function SentPicture({ name }: { name: string }) {
  // One switch changes both props together: at first a draft with a preview address and an upload
  // at 0.6, then the host's file and no upload. Files stays mounted in the same place, so what is
  // seen is a change of props and not a fresh start.
  const [isSent, setSent] = useState(false);
  return (
    <>
      <HStack px="gutter" pb="xs">
        <Chip label={isSent ? 'Sent' : 'Send'} onPress={() => setSent(!isSent)} />
      </HStack>
      <Files
        mine
        attachments={[isSent ? sampleFile(name) : draft(name, sampleAddress(name))]}
        upload={isSent ? undefined : { completed: 0, current: 0.6 }}
      />
    </>
  );
}

/**
 * The viewer knows five pictures on 'studio', while some rows below name another server or files
 * outside that list. The poster overrides its size with 12 * 1024 ** 2, which is 12,582,912.
 */
export default function MessageFilesPage() {
  return (
    <GalleryPage title="Files of messages">
      <SampleHosts>
        <ChatImageViewerProvider serverId="studio" images={PICTURES}>
          <Specimen name="Pictures: one, two, three and five">
            {[1, 2, 3, 5].map((count) => (
              <Files key={count} attachments={PICTURES.slice(0, count)} />
            ))}
          </Specimen>
          <Specimen name="One’s own, also on their way">
            <SentPicture name="harbour-calm.png" />
            <Files mine attachments={PICTURES.slice(0, 2)} />
            <Files
              mine
              attachments={['a.png', 'b.pdf', 'c.mp3'].map((name) => draft(name))}
              upload={{ completed: 1, current: 0.4 }}
            />
          </Specimen>
          <Specimen name="Slow, away, gone, and too large">
            <Files attachments={[sampleFile('slow.png')]} serverId="slow" />
            <Files attachments={[sampleFile('away.png')]} serverId="away" />
            <Files
              attachments={['1.png', '2.png', '3.png'].map((name) => sampleFile(name))}
              serverId="away"
            />
            <Files attachments={[sampleFile('gone.png')]} />
            <Files attachments={['gone-1.png', 'gone-2.png'].map((name) => sampleFile(name))} />
            <Files attachments={[sampleFile('poster.png', { size: 12 * 1024 ** 2 })]} />
          </Specimen>
          <Specimen name="Files">
            <Files
              attachments={[
                sampleFile('launch-plan.pdf'),
                sampleFile('fixes.zip'),
                sampleFile('Minutes of the meeting in the harbour office, second version.docx'),
              ]}
            />
          </Specimen>
          <Specimen name="Film and sound">
            <Files
              attachments={['ferry.mp4', 'voice-note.mp3', 'speech.mp3'].map((name) =>
                sampleFile(name),
              )}
            />
            <Files mine attachments={[sampleFile('gone.mp4'), sampleFile('gone.mp3')]} />
            <Files attachments={[sampleFile('away.mp4'), sampleFile('away.mp3')]} serverId="away" />
          </Specimen>
        </ChatImageViewerProvider>
      </SampleHosts>
    </GalleryPage>
  );
}
