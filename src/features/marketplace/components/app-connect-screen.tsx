/*
 * Connects a server to the app whose slug stands in the route. The connect method decides what the
 * page looks like: a key brings fields and an action in the header, a sign-in brings steps and
 * buttons in the footer. Any other method has no form here. Both ways start with the same
 * `connect`, which leaves the page on success. What the user types is kept here, while progress
 * and errors come from `usePluginConnect`.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import {
  type FlowValues,
  mcpFlowComplete,
  pluginConnectMethod,
} from '#/features/providers/model/plugin-config';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Note, ProfileHeader } from '#/ui/blocks/cards';
import { HeaderAction } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { usePluginConnect } from '../api/use-plugin-connect';
import { appListings } from '../model/marketplace-listing';
import { useTargetServerId } from '../model/use-target-server';
import { AppKeyFields } from './app-key-fields';
import { AppSignInButtons, AppSignInSteps } from './app-sign-in';
import { ListingAvatar } from './listing-row';

const AVATAR_SIZE = 72;

/** Connects a server to an app that wants a key, or a sign-in on the web. */
export function MarketplaceAppConnectScreen() {
  const { t } = useText();
  const slug = firstOf(useLocalSearchParams<{ slug?: string }>().slug);
  const apiUrl = useMobileSession().session?.apiUrl;
  // Without a session there is no API address to build the listings with. Then `listing`, `app`,
  // `method` and `way` are all empty, and the page ends up as "not found", just as for an unknown
  // slug.
  const listing = apiUrl ? appListings(apiUrl, t).find(({ id }) => id === slug) : undefined;
  const app = listing?.plugin.apps[0] ?? null;

  const serverId = useTargetServerId();
  const server = useServer(serverId);
  const may = useServerChecks(serverId, 'canManageMcpServers', 'canRelayMcpSignIn');
  const obstacle = useObstacle(serverId, { allowed: may.canManageMcpServers });
  // Also decides what a missing way means. With `relayUnsupported` on a server that can't be
  // changed now, `isMissing` is false and the real obstacle is shown. With the same method on a
  // server that can be changed, `isMissing` is true and the page says "not found".
  const isOff = !canChange(obstacle);
  const method = app && pluginConnectMethod(app, may.canRelayMcpSignIn);
  // Narrows the method to the kinds that carry a `flow`. The code below tells just two apart, and
  // treats a way that is not `key` as a sign-in.
  const way = method && 'flow' in method ? method : null;
  // As long as the server is away, nobody knows whether it can pass on a sign-in.
  const isMissing = !way && !(isOff && method?.kind === 'relayUnsupported');

  const connection = usePluginConnect(serverId, app, method);
  const { state, error, forgetError } = connection;
  const isWorking = state.phase === 'working';
  const leave = useLeaveGuard(isWorking);
  const [values, setValues] = useState<FlowValues>({});
  const [address, setAddress] = useState('');

  // Starts either way. The address is cleared first, because one pasted for an earlier try belongs
  // to that sign-in and not to the new one.
  const connect = async () => {
    haptics.impact('light');
    setAddress('');
    // A falsy result keeps the page open with the values as typed, so the user can correct them
    // and try again. The way out goes through `leave`, which belongs to the guard that holds the
    // page while work is running.
    if (await connection.connect(values)) leave(goBack);
  };
  const name = listing?.name ?? '';
  // The header action waits until the flow has the values it needs, and is locked while the server
  // can't be changed. The fields are locked just while work is running, so typing can go on when
  // the server is away.
  return (
    <SettingsPage
      title={way ? t('mobile.marketplace.app.connectTitle', { name }) : name}
      subtitle={server?.name}
      obstacle={isMissing ? 'gone' : obstacle}
      texts={{
        gone: 'mobile.marketplace.listing.notFound',
        refused: adminRefusal(server?.role, 'mobile.marketplace.permission.unavailable'),
      }}
      form={{ isBusy: isWorking, error }}
      hasFields
      right={
        way?.kind === 'key' && (
          <HeaderAction
            label={t(`mobile.marketplace.app.${isWorking ? 'connecting' : 'connect'}`)}
            disabled={isWorking || isOff || !mcpFlowComplete(way.flow, values)}
            onPress={connect}
          />
        )
      }
      footer={
        way?.kind === 'link' && (
          <AppSignInButtons
            connection={connection}
            address={address}
            isOff={isOff}
            onStart={connect}
          />
        )
      }
    >
      {listing && way && (
        <>
          <ProfileHeader
            avatar={<ListingAvatar listing={listing} size={AVATAR_SIZE} />}
            title={name}
            subtitle={t(way.kind === 'key' ? 'mobile.marketplace.app.keyIntro' : way.flow.label, {
              name,
            })}
          />
          {way.kind === 'key' ? (
            <AppKeyFields
              flow={way.flow}
              values={values}
              disabled={isWorking}
              onChange={(next) => {
                // An error speaks of the input that was sent, so it goes as soon as that input is
                // edited. The address field below does the same.
                forgetError();
                setValues(next);
              }}
            />
          ) : (
            <AppSignInSteps
              name={name}
              connection={connection}
              address={address}
              onAddress={(next) => {
                forgetError();
                setAddress(next);
              }}
            />
          )}
          <Note glyph={GLYPHS.lock}>
            {t(`mobile.marketplace.app.${way.kind === 'key' ? 'keySecure' : 'signInIntro'}`)}
          </Note>
        </>
      )}
    </SettingsPage>
  );
}
