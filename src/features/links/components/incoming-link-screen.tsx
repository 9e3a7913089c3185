import {
  router,
  useLocalSearchParams,
  useNavigation,
  useNavigationContainerRef,
} from 'expo-router';
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import type { MarketplaceListingRef } from '#/contracts/links/marketplace-links';
import type { SignInNotice } from '#/features/auth/components/sign-in-notice-card';
import { SignInScreen } from '#/features/auth/components/sign-in-screen';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { GLYPHS } from '#/ui/icons/glyphs';
import { forgetIncomingLink, type IncomingLink, readIncomingLink } from '../model/incoming-links';
import { leaveLink } from '../model/leave-link';
import { signedInScreens } from '../model/signed-in-screens';
import { PluginLinkView, UnavailableLinkView } from './link-views';
import { PairingLinkView } from './pairing-link-view';

/** What becomes of a link that opened the app: each one gets a screen of its own. */
export function IncomingLinkScreen() {
  const { request } = useLocalSearchParams<{ request?: string }>();
  return <IncomingLinkContent key={request ?? 'invalid'} request={request} />;
}

function IncomingLinkContent({ request }: { request?: string }) {
  const { session } = useMobileSession();
  // Read once: the memory may lose the link while the user signs in.
  const [link] = useState(() => readIncomingLink(request));
  const close = () => {
    forgetIncomingLink(request);
    leaveLink(session !== null);
  };
  switch (link.kind) {
    case 'pairing':
      return <PairingLinkView request={request} url={link.url} onClose={close} />;
    case 'plugin':
      return <PluginLinkView url={link.url} onClose={close} />;
    case 'invalid':
      return <UnavailableLinkView onClose={close} />;
  }
  if (!session) return <SignInForLink kind={link.kind} onCancel={close} />;
  return <HandOver link={link} request={request} />;
}

type Folder = 'add-server' | 'install-agent' | 'marketplace-listing';
type AccountLink = Extract<IncomingLink, { kind: 'invite' | 'template' | 'marketplace' }>;

/** Says what waits behind the sign-in; the link's screen goes on as soon as there is a session. */
function SignInForLink({ kind, onCancel }: { kind: AccountLink['kind']; onCancel: () => void }) {
  const { t } = useText();
  const notices: Record<AccountLink['kind'], Omit<SignInNotice, 'onCancel'>> = {
    invite: {
      glyph: GLYPHS.users,
      title: t('mobile.link.invite.signInTitle'),
      description: t('mobile.link.invite.signInDescription'),
      cancelLabel: t('mobile.link.invite.cancel'),
    },
    template: {
      glyph: GLYPHS.link,
      title: t('mobile.link.template.signInTitle'),
      description: t('mobile.link.template.signInDescription'),
      cancelLabel: t('common.cancel'),
    },
    marketplace: {
      glyph: GLYPHS.link,
      title: t('mobile.personal.owned.linkSignInTitle'),
      description: t('mobile.personal.owned.linkSignInBody'),
      cancelLabel: t('common.cancel'),
    },
  };
  return <SignInScreen notice={{ ...notices[kind], onCancel }} />;
}

const listingParams = ({ kind, id, versionId }: MarketplaceListingRef) => ({
  kind,
  id,
  ...(kind === 'skill' && { bySlug: '1', slug: id }),
  ...(versionId !== undefined && { versionId }),
});

/** Opens the screen that the link leads to, above the chats or the first steps and nothing else. */
function HandOver({ link, request }: { link: AccountLink; request?: string }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const container = useNavigationContainerRef();
  const open = (folder: Folder, params: Record<string, string | undefined>) => {
    const screen = { pathname: `/${folder}`, params } as const;
    // Each "(app)" connects to the account's servers, so there must never be two.
    const app = navigation.getState().routes.find(({ name }) => name === '(app)');
    if (!app) {
      router.replace(screen, { withAnchor: true });
    } else if (app.state?.routes.some(({ name }) => name === 'onboarding')) {
      // A newcomer's first steps stay open, and would take back whatever came in place of them.
      router.dismissTo('/onboarding');
      router.push(screen);
    } else {
      signedInScreens(navigation, container.getRootState).showFolder(folder, params);
    }
  };
  const handOver = useLatestCallback(() => {
    if (link.kind === 'marketplace') {
      open('marketplace-listing', listingParams(link.listing));
      forgetIncomingLink(request);
    } else {
      // These screens read the link themselves, and forget it.
      open(link.kind === 'invite' ? 'add-server' : 'install-agent', { request });
    }
  });
  useEffect(() => handOver(), []);
  return null;
}
