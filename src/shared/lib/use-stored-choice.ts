import { useRef, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { haptics } from './haptics';

type News = { failure: MobileKey | null; newsAt: number };

/** Stores what the user chooses on this phone. A failure is felt, and told until the next try. */
export function useStoredChoice(failed: MobileKey = 'mobile.settings.saveFailed') {
  const { t } = useText();
  const [{ failure, newsAt }, setNews] = useState<News>({ failure: null, newsAt: 0 });
  const tell = (news: MobileKey | null) => setNews({ failure: news, newsAt: Date.now() });
  const tries = useRef(0);
  /** True once the phone has it. A step with a failure of its own can go before. */
  async function store(save: () => Promise<void>, itsFailure = failed): Promise<boolean> {
    tries.current += 1;
    const current = tries.current;
    tell(null);
    try {
      await save();
      return true;
    } catch {
      // What has been chosen since has a try, and an end, of its own.
      if (current === tries.current) {
        tell(itsFailure);
        haptics.notification('error');
      }
      return false;
    }
  }
  return { error: failure ? t(failure) : undefined, newsAt, store };
}
