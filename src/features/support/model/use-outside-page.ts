/*
 * Turns a failed attempt to open an address into a translated error text, which the next attempt
 * takes away before it starts.
 */
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { openOutside } from '#/platform/outside-address';

/** Opens pages of the makers in the phone's browser. */
export function useOutsidePage() {
  const { t } = useText();
  const [hasFailed, setFailed] = useState(false);
  return {
    async open(address: string): Promise<void> {
      setFailed(false);
      await openOutside(address).catch(() => setFailed(true));
    },
    error: hasFailed ? t('mobile.settings.about.openFailed') : undefined,
  };
}
