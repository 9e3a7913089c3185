/*
 * Gives gallery pages their common frame: a header, a row of switches and the page's specimens.
 * The switches keep no state of their own. They read the look from the address and write it back
 * there, which draws the page anew.
 */
import { router, useGlobalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { Chip } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { readSettings, type Settings } from './settings';

/**
 * The values are strings, as they stand in the address. `satisfies` checks each name against the
 * settings, while `as const` keeps the exact values, so that they can be compared with a setting
 * and written back.
 */
const SWITCHES = [
  { name: 'scheme', off: 'light', on: 'dark', label: 'Dark' },
  { name: 'text', off: '1', on: '1.35', label: 'Text × 1.35' },
  { name: 'motion', off: 'full', on: 'reduced', label: 'Reduced motion' },
] as const satisfies readonly {
  name: keyof Settings;
  off: string;
  on: string;
  label: string;
}[];

/** One page of the gallery, with the switches for the look that all pages share. */
export function GalleryPage({
  title,
  back = true,
  children,
}: {
  title: string;
  back?: boolean;
  children: ReactNode;
}) {
  // With `text=1.35` in the address the second chip is lit, and a press writes `text=1`; the other
  // parameters stay. Each value other than `on` counts as off, so a press then turns the switch
  // on.
  const settings = readSettings(useGlobalSearchParams());
  return (
    <Screen header={<Header title={title} back={back} mark />}>
      <HStack gap="s" px="gutter" py="xs" wrap>
        {SWITCHES.map(({ name, off, on, label }) => (
          <Chip
            key={name}
            label={label}
            tone={settings[name] === on ? 'on' : 'default'}
            onPress={() => router.setParams({ [name]: settings[name] === on ? off : on })}
          />
        ))}
      </HStack>
      {children}
    </Screen>
  );
}

/** One block in one state, under its name. */
export function Specimen({ name, children }: { name: string; children: ReactNode }) {
  return (
    <Box pb="xl">
      <Box px="xxl" pb="xs">
        <Text variant="meta" tone="text3" mono>
          {name}
        </Text>
      </Box>
      {children}
    </Box>
  );
}
