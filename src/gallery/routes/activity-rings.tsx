/*
 * Shows the activity rings in two ways: inside their panel with a legend, and alone at a small
 * size with the edge cases of progress. Only the first ring moves; its share is kept in state and
 * also gives the percentage beside it. The other legend values are fixed texts that match their
 * rings, 3/4 for 0.75 and 2/5 for 0.4, so they have to be changed together.
 */
import { useState } from 'react';
import { ActivityRings, RingLegendItem, RingsPanel } from '#/ui/blocks/activity-rings';
import { Button } from '#/ui/blocks/controls';
import { HStack } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { JAPANESE, nothing } from '../samples';

export default function ActivityRingsPage() {
  // The button adds 0.31, starts again past 1 and rounds to two places: 0.62, 0.93, 0.24, 0.55. So
  // the ring is seen growing as well as falling back, and floating-point remainders do not add up.
  const [usage, setUsage] = useState(0.62);
  // In the second specimen null is an unknown share and 0 a known one, so they are separate cases.
  // 1.4 goes to the ring as it is, to show more than a full round.
  return (
    <GalleryPage title="Activity rings">
      <Specimen name="RingsPanel, RingLegendItem">
        <RingsPanel
          rings={
            <ActivityRings
              rings={[
                { key: 'usage', tone: 'warm', progress: usage },
                { key: 'routines', tone: 'ok', progress: 0.75 },
                { key: 'agents', tone: 'accent', progress: 0.4 },
              ]}
            />
          }
        >
          <RingLegendItem
            tone="warm"
            label="Spent"
            value={`${Math.round(usage * 100)} %`}
            detail="$ 62 of $ 100"
            onPress={nothing}
          />
          <RingLegendItem
            tone="ok"
            label="Routinen heute"
            value="3/4"
            detail="Eine Routine wartet noch auf die Freigabe durch die Abteilungsleitung"
          />
          <RingLegendItem tone="accent" label={JAPANESE.title} value="2/5" />
        </RingsPanel>
        <HStack px="gutter" pt="s">
          <Button
            label="Change"
            onPress={() => setUsage((share) => Math.round(((share + 0.31) % 1) * 100) / 100)}
          />
        </HStack>
      </Specimen>
      <Specimen name="ActivityRings: unknown, none, a quarter, full, more than full">
        <HStack px="gutter" gap="l" wrap>
          {[null, 0, 0.25, 1, 1.4].map((progress) => (
            <ActivityRings
              key={String(progress)}
              size={56}
              strokeWidth={8}
              rings={[{ key: 'ring', tone: 'accent', progress }]}
            />
          ))}
        </HStack>
      </Specimen>
    </GalleryPage>
  );
}
