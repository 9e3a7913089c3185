/*
 * Shows a card of ideas for starting a chat. Tapping a row passes its translated title to
 * onSelect, so the words sent are the ones the user has just read; the subtitle is only shown. The
 * card keeps no state and does not hide itself: the cross calls onDismiss, and the caller has to
 * stop rendering it.
 */
import { Fragment, memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Avatar } from '#/ui/avatars/avatar';
import { Divider, Row } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';

/**
 * "as const" keeps the titles and subtitles literal text keys instead of plain strings, which is
 * what lets t check them. A changed title also changes the message that is sent.
 */
const STARTERS = [
  {
    id: 'plan',
    title: 'mobile.chat.starter.planLabel',
    subtitle: 'mobile.chat.starter.planDetail',
    letter: 'A',
  },
  {
    id: 'research',
    title: 'mobile.chat.starter.researchLabel',
    subtitle: 'mobile.chat.starter.researchDetail',
    letter: 'B',
  },
  {
    id: 'solve',
    title: 'mobile.chat.starter.solveLabel',
    subtitle: 'mobile.chat.starter.solveDetail',
    letter: 'C',
  },
] as const;

const SMALL = 28;

export type StarterCardProps = {
  /**
   * While false, the ideas are disabled; the cross still works.
   */
  canSend: boolean;
  /** Gets the words to send. */
  onSelect: (text: string) => void;
  onDismiss: () => void;
};

/** Ideas for the first message of a chat. */
export const StarterCard = memo(function StarterCard({
  canSend,
  onSelect,
  onDismiss,
}: StarterCardProps) {
  const { t } = useText();
  // The haptic tick comes first, as onDismiss may take the card away.
  const dismiss = () => {
    haptics.selection();
    onDismiss();
  };
  return (
    <Box bg="surface" border radius="list" overflowHidden>
      <HStack gap="m" align="flex-start" p="l">
        <Box flex={1} gap="xxs">
          <Text variant="rowTitle">{t('mobile.chat.starter.title')}</Text>
          <Text variant="small" tone="text2">
            {t('mobile.chat.starter.body')}
          </Text>
        </Box>
        <IconButton
          variant="plain"
          glyph={GLYPHS.xmark}
          size={SMALL}
          label={t('mobile.chat.starter.dismiss')}
          onPress={dismiss}
        />
      </HStack>
      {STARTERS.map(({ id, title, subtitle, letter }) => (
        <Fragment key={id}>
          <Divider />
          <Row
            leading={<Avatar id={id} label={letter} size={SMALL} />}
            title={t(title)}
            subtitle={t(subtitle)}
            wrap
            disabled={!canSend}
            onPress={() => onSelect(t(title))}
          />
        </Fragment>
      ))}
      <Divider />
      <Box p="m">
        <Text variant="caption" tone="text3" align="center">
          {t('mobile.chat.starter.orAnswer')}
        </Text>
      </Box>
    </Box>
  );
});
