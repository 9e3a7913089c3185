import { useNavigation } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { useText } from '#/i18n/text-bundle';
import { systemSplash } from '#/platform/system-splash';
import { ErrorBoundary } from './error-boundary';
import { Header, Screen } from './screen-frame';
import { ErrorState } from './states';

/** One screen of a navigator: when it can't be drawn, the user can go back or try again. */
export function PageBoundary({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary instead={(tryAgain) => <FailedPage tryAgain={tryAgain} />}>
      {children}
    </ErrorBoundary>
  );
}

/** All that is drawn: what no screen has kept to itself ends here, and not the app. */
export function AppBoundary({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary instead={(tryAgain) => <FailedApp tryAgain={tryAgain} />}>
      {children}
    </ErrorBoundary>
  );
}

function FailedApp({ tryAgain }: { tryAgain: () => void }) {
  const { t } = useText();
  useEffect(() => systemSplash.hide(), []);
  return (
    <Screen>
      <ErrorState message={t('mobile.page.failed')} onRetry={tryAgain} />
    </Screen>
  );
}

function FailedPage({ tryAgain }: { tryAgain: () => void }) {
  const { t } = useText();
  const navigation = useNavigation();
  // From a tab, the bar below leads on.
  const canGoBack = navigation.getState()?.type === 'stack' && navigation.canGoBack();
  return (
    <Screen header={<Header title={VOSEL_BRAND.name} back={canGoBack} />}>
      <ErrorState message={t('mobile.page.failed')} onRetry={tryAgain} />
    </Screen>
  );
}
