/*
 * Draws a card while the update model has something to offer, and hands the user's choice back to
 * that model. For a store version the card names the version and can open its release notes; for
 * code already on the phone, a press on install may first ask about unsent files. Nothing here
 * hides the card directly: putting off changes the model's shared state, the hook then gives null,
 * and the card goes.
 */
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import {
  type AppUpdate,
  dismissAppUpdate,
  installAppUpdate,
  useAppUpdate,
} from '../model/app-update';
import { AppUpdateNotesSheet } from './app-update-notes-sheet';

type Props = {
  /** Whether a restart would lose files that the user has added to a message. */
  hasUnsentFiles: () => boolean;
};

/** Offers a newer version of the app; draws nothing while there is none. */
export function AppUpdateNotice({ hasUnsentFiles }: Props) {
  const update = useAppUpdate();
  // The key gives each update its own card: when `store:2.4` gives way to `ota:a1`, the state
  // starts again and open notes don't carry over.
  return update && <UpdateCard key={update.id} update={update} hasUnsentFiles={hasUnsentFiles} />;
}

function UpdateCard({ update, hasUnsentFiles }: Props & { update: AppUpdate }) {
  const { t } = useText();
  const { canvas } = useColors();
  const [showsNotes, setShowsNotes] = useState(false);
  const isInStore = update.kind === 'store';

  const install = async () => {
    haptics.impact('light');
    // Only a restart drops the files, so the store path never asks. The check runs at the press,
    // so files added since the card was drawn count too.
    if (!isInStore && hasUnsentFiles()) {
      const question = {
        title: t('mobile.app.update.unsentTitle'),
        body: t('mobile.app.update.unsentBody'),
        yes: t('mobile.app.update.install'),
      };
      // Without a yes, nothing has been flushed or restarted, and the card stays.
      if (!(await askFirst(question))) return;
    }
    try {
      // The colour matters only for a restart; the store path ignores it.
      await installAppUpdate(update, canvas);
    } catch (error) {
      const help = t(
        isInStore ? 'mobile.app.update.storeFailed' : 'mobile.app.update.restartFailed',
      );
      showFailureAlert(error, 'update', t('mobile.app.update.failedTitle'), help);
    }
  };
  // The model's state changes before the write to storage is awaited, so the card goes at once.
  const putOff = () => {
    haptics.impact('soft');
    setShowsNotes(false);
    // If the phone can't store it, the update is offered again after the next start.
    dismissAppUpdate(update).catch(() => {});
  };
  const openNotes = () => {
    haptics.impact('soft');
    setShowsNotes(true);
  };

  return (
    <Box mx="gutter" mt="s" mb="l" p="l" radius="l" bg="accentBg" gap="ml">
      <HStack gap="m" align="flex-start">
        <Icon glyph={GLYPHS.downloadCircle1} tone="accentText" />
        <Box flex={1} gap="xxs">
          <Text variant="rowTitle" tone="accentText" accessibilityRole="header">
            {isInStore
              ? t('mobile.app.update.title', { version: update.version })
              : t('mobile.app.update.readyTitle')}
          </Text>
          <Text variant="small" tone="accentText">
            {t(isInStore ? 'mobile.app.update.storeBody' : 'mobile.app.update.readyBody')}
          </Text>
        </Box>
      </HStack>
      <HStack wrap gap="m">
        <Button variant="primary" label={t('mobile.app.update.install')} onPress={install} />
        <Button label={t('mobile.app.update.later')} onPress={putOff} />
        {isInStore && <Button label={t('mobile.app.update.whatsNew')} onPress={openNotes} />}
      </HStack>
      {isInStore && (
        <AppUpdateNotesSheet visible={showsNotes} onClose={() => setShowsNotes(false)} />
      )}
    </Box>
  );
}
