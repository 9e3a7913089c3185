/*
 * Feeds a growing slice of one long answer to the chat's markdown view, with streaming set until
 * the whole text is shown. The address settles the starting length and whether a timer moves it
 * on.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import { Bubble } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import { LONG_ANSWER } from '../message-samples';
import { GalleryPage, Specimen } from '../page';
import { readSettings } from '../settings';

const PIECE = 4;
const PIECE_MS = 30;
const AGENTS = [{ id: 'mira', name: 'Mira' }];

/** An answer as it arrives. The address can stop it at a length; with less motion it stands there at once. */
export default function StreamedMessagePage() {
  const params = useLocalSearchParams<{ at?: string }>();
  const { at } = params;
  const isStill = readSettings(params).motion === 'reduced';
  // Read on the first render only: at=200 starts with 200 characters, and without it the start is
  // 0, or the full length with reduced motion.
  const [length, setLength] = useState(Number(at ?? (isStill ? LONG_ANSWER.length : 0)));
  const isWhole = length >= LONG_ANSWER.length;

  useEffect(() => {
    if (at !== undefined || isWhole) return;
    // The effect depends on isWhole and not on length, so one interval carries on through all the
    // pieces; the updater form gives it the current length each time.
    const timer = setInterval(() => setLength((current) => current + PIECE), PIECE_MS);
    return () => clearInterval(timer);
  }, [at, isWhole]);

  return (
    <GalleryPage title="Streamed message">
      <Specimen name="An answer as it arrives">
        <Box px="gutter" gap="l">
          <Bubble>
            <ChatMarkdown
              body={LONG_ANSWER.slice(0, length)}
              mine={false}
              agents={AGENTS}
              streaming={!isWhole}
            />
          </Bubble>
          <Button label="Again" variant="secondary" onPress={() => setLength(0)} />
        </Box>
      </Specimen>
    </GalleryPage>
  );
}
