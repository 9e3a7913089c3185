/*
 * Lays out the blocks that stand for a state, such as loading, empty, failed or in progress, as a
 * page of specimens. The page keeps no state of its own, and its buttons all get the same imported
 * handler. Values at and beyond the edge are mixed with plain ones: progress goes from 0 and 0.04
 * up to 1.5, and German and Japanese texts stand beside English.
 */
import { Skeleton } from '#/ui/blocks/skeleton';
import {
  DoneMark,
  EmptyState,
  ErrorState,
  IconTile,
  Loading,
  ProgressBar,
  Spinning,
} from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

/**
 * Without as const these would be plain strings, which lose the literal types that a tone is
 * checked against. The tones double as React keys, so they must stay distinct.
 */
const TONES = ['default', 'ok', 'bad', 'run', 'warn'] as const;

export default function StatesPage() {
  return (
    <GalleryPage title="States">
      <Specimen name="IconTile, DoneMark, Spinning">
        <HStack px="gutter" gap="s">
          {TONES.map((tone) => (
            <IconTile key={tone} glyph={GLYPHS.alarm1} tone={tone} />
          ))}
          <IconTile glyph={GLYPHS.spinner3} tone="run" spinning />
          <DoneMark />
          <Spinning />
        </HStack>
      </Specimen>
      <Specimen name="ProgressBar">
        <Box px="gutter">
          {[0, 0.04, 0.4, 1.5].map((value) => (
            <ProgressBar key={value} value={value} />
          ))}
          <ProgressBar value={0.8} tone="warn" />
        </Box>
      </Specimen>
      <Specimen name="Skeleton">
        <Skeleton rows={3} />
        <Box height={10} />
        <Skeleton rows={2} leading="circle" />
        <Box height={10} />
        <Skeleton rows={2} leading="icon" />
      </Specimen>
      <Specimen name="Loading">
        <Loading />
      </Specimen>
      <Specimen name="EmptyState">
        <EmptyState
          glyph={GLYPHS.message2}
          title="No agents yet"
          body="Create your first agent, and it starts working for you here."
          action="Create an agent"
          onAction={nothing}
        />
        <EmptyState
          glyph={GLYPHS.layers}
          title={JAPANESE.title}
          body={JAPANESE.body}
          action={JAPANESE.action}
          onAction={nothing}
        />
      </Specimen>
      <Specimen name="ErrorState">
        <ErrorState message={GERMAN.body} reference="timeout/directory" onRetry={nothing} />
      </Specimen>
    </GalleryPage>
  );
}
