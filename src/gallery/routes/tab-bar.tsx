/*
 * Shows the bottom navigation with three sets of tabs, each in its own Bar that keeps the chosen
 * key and a count of presses on the New button. A row above each bar shows both values, so a tap
 * can be seen to arrive.
 */
import { useState } from 'react';
import { BottomNav, type BottomNavItem } from '#/ui/blocks/bottom-nav';
import { List, Row } from '#/ui/blocks/list';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';

const ICONS = [GLYPHS.bell1, GLYPHS.message2, GLYPHS.calendarDays, GLYPHS.user4];

/**
 * Icons repeat after four, so the fifth Japanese tab gets the bell again. Labels serve as keys and
 * must differ within a set. A tab beyond the end of badges gets undefined, as Today does with [3,
 * 0].
 */
const tabs = (labels: string[], badges: number[] = []): BottomNavItem[] =>
  labels.map((label, position) => ({
    key: label,
    label,
    glyph: ICONS[position % ICONS.length] ?? GLYPHS.home,
    badge: badges[position],
  }));

const ENGLISH = tabs(['Needs you', 'Chats', 'Today', 'Me'], [3, 0]);
const GERMAN = tabs(['Benachrichtigungen', 'Unterhaltungen', 'Heute', 'Ich'], [120, 99, -1]);
const JAPANESE = tabs(['要対応', 'チャット', '今日', 'マイページ', '設定'], [12]);

function Bar({ items, inset = 0 }: { items: BottomNavItem[]; inset?: number }) {
  // Starts on the second tab, which is Chats in the English set.
  const [active, setActive] = useState(items[1]?.key ?? '');
  const [opened, setOpened] = useState(0);
  return (
    <>
      <List>
        <Row title={active} meta={opened} />
      </List>
      <Box height={40} />
      <BottomNav
        items={items}
        activeKey={active}
        onSelect={setActive}
        onFab={() => setOpened(opened + 1)}
        fabLabel="New"
        bottomInset={inset}
      />
    </>
  );
}

export default function TabBarPage() {
  return (
    <GalleryPage title="Tab bar">
      <Specimen name="BottomNav">
        <Bar items={ENGLISH} inset={34} />
      </Specimen>
      <Specimen name="BottomNav: long labels, large counts">
        <Bar items={GERMAN} />
      </Specimen>
      <Specimen name="BottomNav: five tabs">
        <Bar items={JAPANESE} />
      </Specimen>
    </GalleryPage>
  );
}
