/*
 * Shows how far a freshly joined server has come, and follows it while the page is open. The
 * record for serverId goes through useLiveServerRecovery, and the one flag that showsOnline gives
 * then settles the icon, the title, the body and the failure reference together, so they cannot
 * contradict each other. The button works at every stage, connected or not: it calls onDone and
 * leaves the rest to the caller.
 */
import { useLiveServerRecovery } from '#/features/workspace/model/servers/recovery-countdowns';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';

/** The user is a member: shows how the connection to the server is coming along. */
export function JoinedServer({ serverId, onDone }: { serverId: string; onDone: () => void }) {
  const { t, sourceText } = useText();
  const server = useLiveServerRecovery(useServer(serverId));
  const isOnline = showsOnline(server);
  const title = t(isOnline ? 'mobile.server.join.connected' : 'mobile.server.join.accepted');
  const message = server?.connectionMessage;
  // An absent or empty connection message falls back to the general connecting text, so the body
  // never has a blank status.
  const status = message ? sourceText(message) : t('common.connecting');
  const name = server?.name;
  // Until the record gives a name, the status has to stand alone. With a name, the status is added
  // only while the server is not online.
  const body = () => {
    if (name === undefined) return t('mobile.server.join.joined', { status });
    return isOnline
      ? t('mobile.server.join.connectedTo', { name })
      : t('mobile.server.join.joinedNamed', { name, status });
  };
  // Dropped once online, so a failure that the record still holds is not shown under a success.
  const reference = isOnline ? null : server?.connectionFailure?.reference;
  // Not the text below it, in which seconds may run down.
  useSpokenRegion(title);

  const leave = () => {
    haptics.impact('soft');
    onDone();
  };

  return (
    <Screen header={<Header title={t('mobile.server.join.title')} />}>
      <Box gap="m" px="xxl" py="huge">
        <Box self="center">
          {isOnline ? (
            <Icon glyph={GLYPHS.checkCircle1} tone="ok" size={SIZES.iconHero} />
          ) : (
            <Spinning size={SIZES.iconHero} />
          )}
        </Box>
        <Text
          variant="rowTitle"
          align="center"
          accessibilityRole="header"
          accessibilityLiveRegion="polite"
        >
          {title}
        </Text>
        <Text tone="text2" align="center">
          {body()}
        </Text>
        {reference && (
          <Text variant="meta" tone="text3" align="center" selectable>
            {reference}
          </Text>
        )}
      </Box>
      <CallToAction>
        <Button wide variant="primary" label={t('common.done')} onPress={leave} />
      </CallToAction>
    </Screen>
  );
}
