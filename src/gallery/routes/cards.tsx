/*
 * Sets out the card blocks one kind after another, mostly once in full and once with parts left
 * out or in another tone. The page has no state: what can be pressed gets a handler that comes
 * from the samples, and what gets none shows the form without a press. English, German and
 * Japanese texts take turns, so that lengths and scripts are seen in the same layout.
 */
import { Avatar } from '#/ui/avatars/avatar';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import {
  AccountCard,
  BigStat,
  Card,
  CardHead,
  FeatureCard,
  Note,
  ProfileHeader,
} from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { ENGLISH, GERMAN, JAPANESE, nothing } from '../samples';

/**
 * What a card leaves out is part of the sample. The Memories figure has no handler while its
 * neighbours have one, the second feature card cannot be pressed, and the second account card has
 * neither subtitle nor handler. Filling these in would take those cases off the page.
 */
export default function CardsPage() {
  // Progress is a share of 1 and is written by hand: $ 42.80 of $ 100 is 0.428, given as 0.43. It
  // does not follow the value, so both must be changed together. The second figure passes a number
  // instead of a text and a progress of 0, which is an empty bar and not a missing one.
  return (
    <GalleryPage title="Cards">
      <Specimen name="ProfileHeader">
        <ProfileHeader
          avatar={<QuobaAvatarThumbnail seed="ada" hue={215} size={SIZES.profileAvatar} />}
          title="Ada Lovelace"
          subtitle="Writes the weekly report"
          stats={[
            { label: 'Routines', value: '4', onPress: nothing },
            { label: 'Skills', value: '12', onPress: nothing },
            { label: 'Memories', value: '38' },
          ]}
        />
      </Specimen>
      <Specimen name="FeatureCard">
        <FeatureCard
          eyebrow="Most installed"
          title="Inbox assistant"
          body="Sorts your mail overnight and drafts answers in your own words."
          action="View"
          onPress={nothing}
        />
        <FeatureCard eyebrow="Neu" title={GERMAN.title} body={GERMAN.body} action={GERMAN.action} />
      </Specimen>
      <Specimen name="Card, CardHead">
        <Card>
          <CardHead
            leading={<IconTile glyph={GLYPHS.code} />}
            title="Review the pull request"
            subtitle="Studio"
          />
          <Text variant="small" tone="text2">
            {ENGLISH.notice}
          </Text>
          <ButtonRow>
            <Button label="Accept" variant="primary" onPress={nothing} />
            <Button label="Decline" onPress={nothing} />
          </ButtonRow>
        </Card>
        <Card warn onPress={nothing} accessibilityLabel="Needs you">
          <CardHead
            leading={<IconTile glyph={GLYPHS.hand} tone="warn" />}
            title={GERMAN.title}
            subtitle={GERMAN.body}
          />
        </Card>
      </Specimen>
      <Specimen name="BigStat">
        <BigStat
          label="Spent this month"
          value="$ 42.80"
          suffix="of $ 100"
          progress={0.43}
          footer="Resets on 1 November"
        />
        <BigStat label={JAPANESE.short} value={1284} progress={0} progressTone="warn" />
      </Specimen>
      <Specimen name="Note">
        <Note>{ENGLISH.notice}</Note>
        <Note tone="ok" glyph={GLYPHS.check}>
          {ENGLISH.saved}
        </Note>
        <Note tone="warn">{GERMAN.body}</Note>
        <Note tone="bad">{JAPANESE.body}</Note>
      </Specimen>
      <Specimen name="AccountCard">
        <AccountCard
          avatar={<Avatar label="Ada Lovelace" />}
          title="Ada Lovelace"
          subtitle="ada@example.com"
          onPress={nothing}
        />
        <AccountCard avatar={<Avatar label="Ada Lovelace" />} title="Ada Lovelace" />
      </Specimen>
    </GalleryPage>
  );
}
