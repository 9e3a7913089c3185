/*
 * Lays out the profile, statistics, server card and status blocks with fixed sample data. Long
 * German and Japanese texts stand beside short English ones, so the same block can be judged with
 * both. The only state is the position of the chosen server card, which decides which card is
 * drawn as selected.
 */
import { useState } from 'react';
import { Avatar } from '#/ui/avatars/avatar';
import { Chip } from '#/ui/blocks/controls';
import {
  ProfileHero,
  StatGrid,
  StatTile,
  StatusDot,
  StatusLine,
} from '#/ui/blocks/overview-blocks';
import { Carousel, ServerCard } from '#/ui/blocks/server-cards';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

/**
 * One element serves all three heroes. This works because an element is only a description: React
 * makes a separate avatar at each place where it stands.
 */
const PERSON = <Avatar label="Ada Lovelace" size={SIZES.profileAvatar} />;

/**
 * `as const` keeps the tones as the literals 'ok', 'bad' and 'text3'; without it they would widen
 * to string. A title is also the React key of its card and the label of its avatar, so two servers
 * must not share one. The 🌱 entry has no meta, which tries the card without it.
 */
const SERVERS = [
  { title: 'Studio', status: { tone: 'ok', label: 'Online' }, meta: 'This computer, owner' },
  {
    title: 'Rechnungsprüfung Hamburg',
    status: { tone: 'bad', label: 'Verbindung fehlgeschlagen' },
    meta: 'Gehosteter Server, Mitglied',
  },
  { title: '🌱', status: { tone: 'text3', label: 'Offline' } },
  { title: JAPANESE.title, status: { tone: 'text3', label: '接続しています…' }, meta: 'メンバー' },
] as const;

/**
 * The three heroes go from the fullest set of props, through one without chips, down to avatar and
 * title alone, so optional parts are tried both present and missing. The tiles do likewise: the
 * last has no leading icon, detail or handler.
 */
export default function OverviewPage() {
  // Holds a position in SERVERS, not a title. It starts at 0, the Studio card; a press on the
  // third card sets 2, and the comparison then selects that card and drops the first. Reordering
  // the list therefore changes which card is selected at the start.
  const [chosen, setChosen] = useState(0);
  return (
    <GalleryPage title="Overview">
      <Specimen name="ProfileHero">
        <ProfileHero
          avatar={PERSON}
          title="Ada Lovelace"
          subtitle="ada@example.com"
          status={{ tone: 'ok', label: 'Studio is online' }}
          chips={
            <>
              <Chip label="Owner" tone="pri" />
              <Chip label="Pro" />
            </>
          }
          onPress={nothing}
          accessibilityLabel="Ada Lovelace, Studio is online"
          accessibilityHint="Opens your profile"
        />
        <ProfileHero
          avatar={PERSON}
          title={GERMAN.title}
          subtitle="geschaeftsfuehrung.buchhaltung@beispielunternehmen.example"
          status={{ tone: 'bad', label: GERMAN.body }}
          onPress={nothing}
        />
        <ProfileHero avatar={PERSON} title="Ada" />
      </Specimen>
      <Specimen name="StatGrid, StatTile">
        <StatGrid>
          <StatTile
            leading={<IconTile glyph={GLYPHS.users} />}
            label="Members"
            value="4"
            detail="of 10"
            onPress={nothing}
          />
          <StatTile
            leading={<IconTile glyph={GLYPHS.chartBar} />}
            label="Geschätzte Ausgaben in diesem Monat"
            value="12.345.678,90 €"
            detail="92 % des Limits"
            detailTone="warn"
            onPress={nothing}
          />
          <StatTile label={JAPANESE.short} value="1,284" accessibilityLabel="1,284" />
        </StatGrid>
      </Specimen>
      <Specimen name="Carousel, ServerCard">
        <Carousel accessibilityLabel="Servers">
          {SERVERS.map((server, position) => (
            <ServerCard
              key={server.title}
              {...server}
              avatar={<Avatar label={server.title} />}
              selected={position === chosen}
              onPress={() => setChosen(position)}
            />
          ))}
        </Carousel>
      </Specimen>
      <Specimen name="StatusLine, StatusDot">
        <Box px="gutter" gap="s">
          <StatusLine tone="ok" label="Online" />
          <StatusLine tone="warn" label={GERMAN.body} />
          <HStack gap="s">
            <StatusDot tone="bad" size={12} />
            <StatusDot tone="text3" size={16} />
          </HStack>
        </Box>
      </Specimen>
    </GalleryPage>
  );
}
