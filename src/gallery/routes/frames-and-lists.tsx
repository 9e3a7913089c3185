/*
 * Shows the frame of a screen and the parts of a list: headers, icon buttons, rows, section
 * labels, notes and rows of buttons. The page holds no state; whatever can be pressed leads to the
 * gallery's shared empty handler, so a toggle or a choice stays as it was drawn. Short English
 * texts stand beside long German and Japanese ones, so that cutting off and wrapping can be seen.
 * The chat rows are drawn from a small table, the other rows are written out.
 */
import { Avatar } from '#/ui/avatars/avatar';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { Button, Chip, type ChipProps, Toggle } from '#/ui/blocks/controls';
import {
  ButtonRow,
  CallToAction,
  Footnote,
  List,
  Paragraph,
  Row,
  SectionLabel,
} from '#/ui/blocks/list';
import { AppMark, Header, HeaderAction, IconButton } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { ENGLISH, GERMAN, JAPANESE, nothing } from '../samples';

/**
 * The type is written out so that each tone is checked against the chip's own props and a row may
 * go without a badge, as the last one does. The title does three jobs: text of the row, key in the
 * list and seed of the avatar. Two chats with the same title would therefore clash as keys.
 */
const CHATS: { title: string; subtitle: string; meta: string; badge?: ChipProps }[] = [
  {
    title: 'Mira',
    subtitle: 'The ferry poster is ready. Which of the two do you like?',
    meta: '09:41',
    badge: { label: 'Answer', tone: 'warn' },
  },
  {
    title: GERMAN.short,
    subtitle: GERMAN.body,
    meta: '31.12.2026',
    badge: { label: '3', tone: 'count' },
  },
  { title: 'Research', subtitle: 'Writes the weekly report', meta: 'Mon' },
];

/**
 * The headers run from the plainest to the fullest: one with the app's mark, one with a long title
 * squeezed between a back button and two icon buttons, then two that differ only in whether Save
 * can be pressed. The icon buttons follow the same idea, with one pair that differs only in being
 * disabled. Keep such pairs alike in all else, or the difference they show gets lost.
 */
export default function FramesAndListsPage() {
  // In the chat rows the badge is taken out before the rest is spread, because the row wants a
  // finished chip as trailing and not the chip's props. For Research there is no badge, so
  // trailing is undefined. Among the choices, selected is given as false for Light and Dark but
  // left out for Unread and Delete: a choice not taken is not the same as a row that is no choice.
  // Unread has the number 0 as meta, a value that a plain truth test would drop.
  return (
    <GalleryPage title="Frames and lists">
      <Specimen name="Header">
        <Header title="Studio" subtitle="Connected" mark />
        <Header
          title={GERMAN.title}
          subtitle={JAPANESE.title}
          back
          onBack={nothing}
          right={
            <>
              <IconButton glyph={GLYPHS.search} label="Search" onPress={nothing} />
              <IconButton glyph={GLYPHS.plus} label="Add" onPress={nothing} />
            </>
          }
        />
        <Header title="Profile" back right={<HeaderAction label="Save" onPress={nothing} />} />
        <Header
          title="Profile"
          back
          right={<HeaderAction label="Save" disabled onPress={nothing} />}
        />
      </Specimen>
      <Specimen name="IconButton, AppMark">
        <HStack wrap gap="l" px="gutter">
          <IconButton glyph={GLYPHS.refresh} label="Reload" onPress={nothing} />
          <IconButton glyph={GLYPHS.refresh} label="Reload" variant="plain" onPress={nothing} />
          <IconButton glyph={GLYPHS.arrowUpward} label="Send" variant="accent" onPress={nothing} />
          <IconButton glyph={GLYPHS.arrowUpward} label="Send" variant="accent" disabled />
          <AppMark />
          <AppMark size={SIZES.logo} />
        </HStack>
      </Specimen>
      <SectionLabel title="Rows" right="See all" onPressRight={nothing} />
      <List grouped>
        <Row
          leading={<IconTile glyph={GLYPHS.lightBulb} />}
          title="Memory"
          subtitle="12 saved"
          chevron
          onPress={nothing}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.bell1} tone="warn" />}
          title={GERMAN.title}
          subtitle={GERMAN.body}
          meta="Immer"
          chevron
          onPress={nothing}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.shield2} tone="ok" />}
          title={JAPANESE.title}
          subtitle={JAPANESE.body}
          wrap
          onPress={nothing}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.spinner3} tone="run" spinning />}
          title="Nightly report"
          subtitle="Working"
          trailing={<Chip label="Running" tone="pri" />}
        />
        <Row
          title="Studio"
          trailing={<Chip label={GERMAN.action} tone="bad" />}
          chevron
          onPress={nothing}
        />
        <Row title="Sounds" trailing={<Toggle label="Sounds" value onChange={nothing} />} />
      </List>
      <SectionLabel title="Chats" />
      <List>
        {CHATS.map(({ badge, ...chat }) => (
          <Row
            key={chat.title}
            {...chat}
            leading={<QuobaAvatarThumbnail seed={chat.title} size={SIZES.avatar} />}
            trailing={badge && <Chip {...badge} />}
            onPress={nothing}
          />
        ))}
        <Row
          leading={<Avatar label="launch" symbol="#" />}
          title="#launch"
          subtitle="Ada: we ship"
        />
      </List>
      <SectionLabel title="Choices" right="3" />
      <List>
        <Row title="Follow the phone" selected onPress={nothing} />
        <Row title="Light" selected={false} onPress={nothing} />
        <Row title="Dark" selected={false} disabled onPress={nothing} />
        <Row title="Unread" meta={0} />
        <Row
          leading={<IconTile glyph={GLYPHS.trash3} tone="bad" />}
          title="Delete"
          destructive
          onPress={nothing}
        />
      </List>
      <Footnote>{ENGLISH.footnote}</Footnote>
      <Paragraph>{GERMAN.body}</Paragraph>
      <Paragraph tone="text">{JAPANESE.body}</Paragraph>
      <Specimen name="ButtonRow">
        <Box px="gutter">
          <ButtonRow>
            <Button label="Accept" variant="primary" onPress={nothing} />
            <Button label="Decline" onPress={nothing} />
            <Button label={GERMAN.action} onPress={nothing} />
          </ButtonRow>
        </Box>
      </Specimen>
      <Specimen name="CallToAction">
        <CallToAction>
          <Button wide variant="primary" label="Continue" onPress={nothing} />
          <Button wide label="Not now" onPress={nothing} />
        </CallToAction>
      </Specimen>
    </GalleryPage>
  );
}
