/*
 * Shows a pager with three pages of text above a footer with two buttons, which lead to the QR
 * code scanner and to the sign-in route. Both buttons go through one helper that gives a light tap
 * and then pushes the route, so this screen stays on the stack to come back to. Nothing is kept in
 * state here.
 */
import { type Href, router } from 'expo-router';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { Screen } from '#/ui/blocks/screen-frame';
import { WelcomePager } from './welcome-pager';

function open(route: Href): void {
  haptics.impact('light');
  router.push(route);
}

/** What the app is for, and the ways in. */
export function WelcomeScreen() {
  const { t } = useText();
  // Built again on each render with the current `t`. The keys are fixed strings, so a page keeps
  // its identity whatever its translated text says.
  const pages = [
    {
      key: 'remote',
      title: t('mobile.start.welcome.title'),
      body: t('mobile.start.welcome.body'),
    },
    {
      key: 'work',
      title: t('mobile.start.welcome.workTitle'),
      body: t('mobile.start.welcome.workBody'),
    },
    {
      key: 'private',
      title: t('mobile.start.welcome.privateTitle'),
      body: t('mobile.start.welcome.privateBody'),
    },
  ];
  return (
    <Screen
      scroll={false}
      footer={
        <CallToAction>
          <Button
            variant="primary"
            wide
            label={t('mobile.start.welcome.connect')}
            onPress={() => open('/scan-qr-code')}
          />
          <Button
            wide
            label={t('mobile.start.welcome.haveCode')}
            onPress={() => open('/sign-in')}
          />
        </CallToAction>
      }
    >
      <WelcomePager
        pages={pages}
        pageLabel={(page, count) => t('mobile.start.welcome.page', { page, count })}
      />
    </Screen>
  );
}
