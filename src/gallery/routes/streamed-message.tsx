import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { ChatMarkdown } from '#/features/chat/components/chat-markdown';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import { LONG_ANSWER } from '../message-samples';
import { GalleryPage } from '../page';

const PIECE = 4;
const PIECE_MS = 30;
const AGENTS = [{ id: 'mira', name: 'Mira' }];

/** An answer as it arrives. The address can stop it at a length. */
export default function StreamedMessagePage() {
  const { at } = useLocalSearchParams<{ at?: string }>();
  const [length, setLength] = useState(Number(at ?? 0));
  const isWhole = length >= LONG_ANSWER.length;

  useEffect(() => {
    if (at !== undefined || isWhole) return;
    const timer = setInterval(() => setLength((current) => current + PIECE), PIECE_MS);
    return () => clearInterval(timer);
  }, [at, isWhole]);

  return (
    <GalleryPage title="Streamed message">
      <Box px="gutter" gap="l">
        <Button label="Again" variant="secondary" onPress={() => setLength(0)} />
        <Bubble>
          <ChatMarkdown
            body={LONG_ANSWER.slice(0, length)}
            mine={false}
            agents={AGENTS}
            streaming={!isWhole}
          />
        </Bubble>
      </Box>
    </GalleryPage>
  );
}
