/*
 * Shows the release notes in a sheet, with buttons for the full changelog and for closing. `Notes`
 * gets the releases and decides between loading, failure, an empty list and the list itself;
 * `Release` and `Group` then draw one level each. The texts come from the service, apart from the
 * headings of known group types, which are translated here.
 */
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { openOutside } from '#/platform/outside-address';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow, HeadingText } from '#/ui/blocks/list';
import { Sheet } from '#/ui/blocks/sheet';
import { ErrorState, Loading } from '#/ui/blocks/states';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import {
  MOBILE_CHANGELOG_URL,
  type MobileRelease,
  type MobileReleaseGroup,
} from '../api/release-notes';
import { useAppUpdateNotes } from '../model/app-update';

/** By the group's type. Others come with a heading of their own. */
const GROUP_HEADINGS: ReadonlyMap<string, MobileKey> = new Map([
  ['notice', 'mobile.app.update.group.notice'],
  ['added', 'mobile.app.update.group.added'],
  ['changed', 'mobile.app.update.group.changed'],
  ['fixed', 'mobile.app.update.group.fixed'],
  ['removed', 'mobile.app.update.group.removed'],
  ['deprecated', 'mobile.app.update.group.deprecated'],
  ['security', 'mobile.app.update.group.security'],
]);

/**
 * Both the sheet itself and the second button call `onClose`; the owner has to set `visible` to
 * false for the sheet to go.
 */
export type AppUpdateNotesSheetProps = { visible: boolean; onClose: () => void };

/** What has changed since the installed version. */
export function AppUpdateNotesSheet({ visible, onClose }: AppUpdateNotesSheetProps) {
  const { t } = useText();
  // Without a browser, the notes above still stand.
  const openChangelog = () => openOutside(MOBILE_CHANGELOG_URL).catch(() => {});
  return (
    <Sheet visible={visible} onClose={onClose} title={t('mobile.app.update.whatsNew')}>
      <Notes wanted={visible} />
      <Box px="gutter">
        <ButtonRow>
          <Button label={t('mobile.app.update.fullChangelog')} onPress={openChangelog} />
          <Button label={t('mobile.app.update.hideWhatsNew')} onPress={onClose} />
        </ButtonRow>
      </Box>
    </Sheet>
  );
}

function Notes({ wanted }: { wanted: boolean }) {
  const { t } = useText();
  const { data: releases, isFetching, refetch } = useAppUpdateNotes(wanted);
  // Releases that are already there are shown whatever else is going on, even during another
  // fetch.
  if (!releases) {
    // Missing notes count as a failure only if they are wanted and no fetch is running. A hidden
    // sheet therefore holds the loading sign, not an error.
    return isFetching || !wanted ? (
      <Loading />
    ) : (
      <ErrorState message={t('mobile.app.update.notesFailed')} onRetry={refetch} />
    );
  }
  // An empty list is a proper answer, so it gets a sentence of its own and no retry.
  if (releases.length === 0) {
    return (
      <Box px="xxl" py="xl">
        <Text variant="small" tone="text2" align="center">
          {t('mobile.app.update.notesEmpty')}
        </Text>
      </Box>
    );
  }
  // The position serves as the key because nothing in an answer is sure to be unique: two releases
  // could carry the same version.
  return releases.map((release, position) => <Release key={position} release={release} />);
}

function Release({ release: { version, date, groups } }: { release: MobileRelease }) {
  const { t, format } = useText();
  // The time makes this midnight on the phone's own clock. A bare "2025-01-31" would be read as
  // UTC and show as 30 January west of Greenwich. The date may also be text that is no day at all;
  // the line below is left out when `day` is empty.
  const day = format.date(new Date(`${date}T00:00:00`), { dateStyle: 'medium' });
  return (
    <Box px="xxl" pb="xl" gap="xs">
      <Text variant="rowTitle" accessibilityRole="header">
        {t('mobile.app.update.releaseTitle', { version })}
      </Text>
      {day !== '' && (
        <Text variant="caption" tone="text3">
          {day}
        </Text>
      )}
      {groups.map((group, position) => (
        <Group key={position} group={group} />
      ))}
    </Box>
  );
}

function Group({ group: { type, heading, items } }: { group: MobileReleaseGroup }) {
  const { t } = useText();
  // An unknown type finds no key here, so the group appears under the heading that came with it
  // instead of vanishing.
  const headingKey = GROUP_HEADINGS.get(type);
  // Each item is one element for a screen reader, labelled with its text, so the dot in front is
  // not a stop of its own.
  return (
    <Box pt="m" gap="s">
      <HeadingText tone="text3">{headingKey ? t(headingKey) : heading}</HeadingText>
      {items.map((item, position) => (
        <HStack key={position} accessible accessibilityLabel={item} gap="ml" align="flex-start">
          <Box mt="m" width={SIZES.progress} height={SIZES.progress} radius="pill" bg="text3" />
          <Text tone="text2" flex={1}>
            {item}
          </Text>
        </HStack>
      ))}
    </Box>
  );
}
