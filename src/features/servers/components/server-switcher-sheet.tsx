/*
 * Draws the sheet in which the user changes to another server, with the servers on top and the
 * ways to add, manage and do other things below. It holds no state: what is visible, current and
 * on offer comes in as props, and each press goes out through a callback. Selecting a server and
 * the rows of the lower list also close the sheet. A retry leaves it open, with the status of that
 * server still in sight.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { List, Row } from '#/ui/blocks/list';
import { StatusDot } from '#/ui/blocks/overview-blocks';
import { Sheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { type ColorToken, SIZES } from '#/ui/tokens';

/** Something else that the sheet offers below the servers. */
export type SwitcherAction = {
  /** Handed to `onAction`. */
  key: string;
  label: string;
  /**
   * Without one the row has nothing in front of its label.
   */
  glyph?: IconGlyph;
  disabled?: boolean;
};

/**
 * The sheet is memoized and its props are compared one by one, so a caller that makes new arrays
 * or callbacks at each render makes it draw again each time.
 */
export type ServerSwitcherSheetProps = {
  visible: boolean;
  onClose: () => void;
  servers: readonly WorkspaceServer[];
  /**
   * With null no row counts as current, so none has the check mark.
   */
  currentId: string | null;
  onSelect: (serverId: string) => void;
  onRetry: (serverId: string) => void;
  onAddServer: () => void;
  onManage: () => void;
  /**
   * Their keys also serve as React keys in the list and so have to differ from each other.
   */
  actions: readonly SwitcherAction[];
  onAction: (key: string) => void;
};

/** The account's servers, to change to another one. */
export const ServerSwitcherSheet = memo(function ServerSwitcherSheet(
  props: ServerSwitcherSheetProps,
) {
  const { visible, onClose, servers, currentId, actions } = props;
  const { t } = useText();
  // Makes a press handler out of an action. The sheet is told to close first, so whatever the
  // action opens or leads to comes after that.
  const closeAnd = (action: () => void) => () => {
    onClose();
    action();
  };
  return (
    <Sheet visible={visible} onClose={onClose} title={t('mobile.server.drawer.title')}>
      {servers.length > 0 && (
        <Box mb="l">
          <List>
            {servers.map((server) => (
              <ServerRow
                key={server.id}
                server={server}
                isCurrent={server.id === currentId}
                onRetry={() => props.onRetry(server.id)}
                onPress={() => {
                  // The other way round than in `closeAnd`: the choice is passed on before the
                  // sheet is told to close.
                  props.onSelect(server.id);
                  onClose();
                }}
              />
            ))}
          </List>
        </Box>
      )}
      <List>
        <Row
          leading={<SmallIcon glyph={GLYPHS.plus} tone="accentText" />}
          title={t('mobile.home.servers.add')}
          onPress={closeAnd(props.onAddServer)}
        />
        <Row
          leading={<SmallIcon glyph={GLYPHS.gear} />}
          title={t('mobile.home.chats.manageServers')}
          onPress={closeAnd(props.onManage)}
        />
        {actions.map(({ key, label, glyph, disabled }) => (
          <Row
            key={key}
            leading={glyph && <SmallIcon glyph={glyph} />}
            title={label}
            disabled={disabled}
            onPress={closeAnd(() => props.onAction(key))}
          />
        ))}
      </List>
      {servers.length === 0 && (
        <Box px="xxl" pt="m">
          <Text variant="small" tone="text2">
            {t('mobile.agent.home.noServers')}
          </Text>
        </Box>
      )}
    </Sheet>
  );
});

/**
 * `ServerRow` puts its status dot in a box of this same size, which lines up the titles of the two
 * lists. A change of the size has to reach both.
 */
const SmallIcon = ({ glyph, tone = 'text2' }: { glyph: IconGlyph; tone?: ColorToken }) => (
  <Icon glyph={glyph} tone={tone} size={SIZES.iconSmall} />
);

type ServerRowProps = {
  server: WorkspaceServer;
  isCurrent: boolean;
  onPress: () => void;
  /**
   * Offered only for a server that is neither online nor the current one.
   */
  onRetry: () => void;
};

function ServerRow({ server, isCurrent, onPress, onRetry }: ServerRowProps) {
  const { t } = useText();
  const { name, role } = server;
  // Decides both the colour of the dot and whether a retry is offered, so the two cannot
  // contradict each other.
  const isOnline = showsOnline(server);
  const status = serverStatusLabel(server, t);
  // The key is built from the role, so each role needs a text of its own under
  // 'mobile.server.role'.
  const roleLabel = t(`mobile.server.role.${role}`);
  // The check mark is only to be seen, so the spoken label has to say it. A server 'Home' that is
  // 'Online' with the role 'Owner' is read as 'Home. Online. Owner', and the current one gets a
  // fourth part.
  const spoken = [name, status, roleLabel];
  if (isCurrent) spoken.push(t('mobile.home.servers.current'));
  return (
    <HStack>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Row
          leading={
            // As wide as the glyphs of the rows below.
            <Box width={SIZES.iconSmall} align="center">
              <StatusDot tone={isOnline ? 'ok' : 'warn'} size={10} />
            </Box>
          }
          title={name}
          subtitle={`${status} · ${roleLabel}`}
          trailing={isCurrent && <SmallIcon glyph={GLYPHS.check} tone="accentText" />}
          accessibilityLabel={spoken.join('. ')}
          onPress={onPress}
        />
      </View>
      {/* Beside the row: a button inside another one is out of a screen reader's reach. */}
      {!isCurrent && !isOnline && (
        <Box px="l">
          <Button label={t('common.retry')} onPress={onRetry} />
        </Box>
      )}
    </HStack>
  );
}
