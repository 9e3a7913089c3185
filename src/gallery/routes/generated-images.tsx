/*
 * Shows a created picture in each condition it can be in, from being made to having failed. Every
 * specimen starts from the same finished generation and lays its own few props over it; the hosts
 * and the viewer around them are shared.
 */
import {
  ChatImageGeneration,
  type ChatImageGenerationProps,
} from '#/features/message-content/components/chat-image-generation';
import { ChatImageViewerProvider } from '#/features/message-content/components/image-viewer-provider';
import { Box } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { SampleHosts, sampleFile } from '../sample-files';

const PROMPT =
  'A ferry that leaves a small harbour in the evening, painted with a broad brush and few colours';

/**
 * Holds only what differs from the defaults below, a completed status on the server "studio". So
 * "loading" changes the server and adds a file but stays completed, and the empty entry is a
 * completed generation without any picture. The size of the large one is 12 * 1024 * 1024 =
 * 12,582,912.
 */
const STATES: Record<string, Partial<ChatImageGenerationProps>> = {
  generating: { status: 'generating' },
  loading: { attachment: sampleFile('slow.png'), serverId: 'slow' },
  shown: { attachment: sampleFile('ferry-poster.png') },
  'no picture': {},
  'too large': { attachment: sampleFile('large.png', { size: 12 * 1024 ** 2 }) },
  'not loaded': { attachment: sampleFile('gone.png') },
  failed: { status: 'failed' },
  interrupted: { status: 'interrupted' },
};

/**
 * The state is spread last; placed before status and serverId, it would lose to them.
 */
export default function GeneratedImagesPage() {
  return (
    <GalleryPage title="Created pictures">
      <SampleHosts>
        <ChatImageViewerProvider serverId="studio" images={[]}>
          {Object.entries(STATES).map(([name, state]) => (
            <Specimen key={name} name={name}>
              <Box px="gutter">
                <ChatImageGeneration
                  generation={{
                    prompt: PROMPT,
                    resolution: '1024 × 1536',
                    aspectRatio: 'portrait',
                  }}
                  status="completed"
                  serverId="studio"
                  {...state}
                />
              </Box>
            </Specimen>
          ))}
        </ChatImageViewerProvider>
      </SampleHosts>
    </GalleryPage>
  );
}
