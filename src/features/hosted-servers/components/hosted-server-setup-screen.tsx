/*
 * Shows how the setup of one server stands, with a title, a description, the list of steps and at
 * most one button. All of it is derived from `useHostedSetup`, which does the polling and the
 * retry; the screen keeps no state of its own. An expired setup is handled apart from the other
 * failures: it has its own words, no steps and no button. When the server is ready, the button
 * selects it in the workspace and returns to the connected page.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, Footnote } from '#/ui/blocks/list';
import { AppMark, Header, Screen } from '#/ui/blocks/screen-frame';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { HostedSetupStatus } from '../model/hosted-setup-status';
import { useHostedSetup } from '../model/use-hosted-setup';
import { SetupSteps } from './hosted-setup-steps';

const MARK_SIZE = 72;

type Words = readonly [title: MobileKey, description: MobileKey];

const EXPIRED: Words = [
  'mobile.server.hosted.expiredTitle',
  'mobile.server.hosted.expiredDescription',
];
const IN_PROGRESS: Words = [
  'mobile.server.hosted.progressTitle',
  'mobile.server.hosted.progressDescription',
];
/**
 * Holds the statuses at which something ended or waits for the user. The others, `creating`,
 * `starting` and `connecting`, fall back to `IN_PROGRESS`, and the hint below the steps appears
 * just for those and while the status is unknown. An entry added here therefore also removes that
 * hint.
 */
const STATUS_WORDS: Partial<Record<HostedSetupStatus, Words>> = {
  ready: ['mobile.server.hosted.readyTitle', 'mobile.server.hosted.readyDescription'],
  error: ['mobile.server.hosted.failedTitle', 'mobile.server.hosted.failedDescription'],
  payment: ['mobile.server.hosted.paymentTitle', 'mobile.server.hosted.paymentDescription'],
};

/** Follows a new server from its payment until the user can open it. */
export function HostedServerSetupScreen() {
  const { t } = useText();
  const serverId = firstOf(useLocalSearchParams<{ serverId?: string }>().serverId) ?? '';
  const { selectServer } = useMobileWorkspaceActions();
  const setup = useHostedSetup(serverId);
  const { server, status, isExpired, step, retry, isRetrying, error } = setup;
  // An expired setup has the status `error` too, since `useHostedSetup` gives that to a missing
  // server. Without the second check the page would offer to wake a server that the account no
  // longer has.
  const hasFailed = status === 'error' && !isExpired;
  const words = (status && STATUS_WORDS[status]) ?? IN_PROGRESS;
  // Expiry is looked at first, or its `error` status would pick the words of a failed start.
  const [titleKey, description] = isExpired ? EXPIRED : words;
  const title = t(titleKey, { name: server?.name ?? t('mobile.server.hosted.defaultName') });
  useSpokenRegion(`${title}. ${t(description)}`);

  const open = () => {
    haptics.impact('soft');
    // Select before leaving, so that the page returned to is asked to show this server.
    selectServer(serverId);
    router.dismissTo('/connected');
  };
  const retryLabel = t(isRetrying ? 'mobile.server.hosted.retrying' : 'common.tryAgain');
  const actions = {
    ready: { label: t('mobile.server.hosted.open'), onPress: open },
    failed: { label: retryLabel, onPress: retry, loading: isRetrying },
  };
  // Falsy unless the server is ready or has failed, and the footer is then left out, along with
  // the error of the last retry. While the payment is awaited there is no button.
  const action = (status === 'ready' && actions.ready) || (hasFailed && actions.failed);
  return (
    <Screen
      header={<Header title={t('mobile.app.route.hostedServerSetup')} back />}
      footer={
        action && (
          <>
            {error && <Note tone="bad">{error}</Note>}
            <CallToAction>
              <Button wide variant="primary" {...action} />
            </CallToAction>
          </>
        )
      }
    >
      <Box align="center" gap="m" px="xxl" py="huge" accessibilityLiveRegion="polite">
        <AppMark size={MARK_SIZE} />
        <Text variant="profile" align="center" accessibilityRole="header">
          {title}
        </Text>
        <Text tone="text2" align="center" accessibilityRole={hasFailed ? 'alert' : undefined}>
          {t(description)}
        </Text>
      </Box>
      {!isExpired && <SetupSteps status={status} step={step} />}
      {!(status && status in STATUS_WORDS) && (
        <Footnote>{t('mobile.server.hosted.closeHint')}</Footnote>
      )}
    </Screen>
  );
}
