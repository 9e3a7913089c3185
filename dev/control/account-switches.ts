import type { MobileFeatureFlags } from '#/features/app-update/api/mobile-features';
import type { AccountService } from '../account/account-service';
import type { AnswerFault, NextAnswer } from '../account/next-answer';

export const accountSwitches = (
  { accounts, logins, appOffer }: AccountService,
  nextAnswer: NextAnswer,
) => ({
  /** An error, or no answer at all, for the next request to the account service. */
  spoilNextAnswer: (fault: AnswerFault) => nextAnswer.spoil(fault),

  /** Ends every sign-in of the account, as another device could. */
  signOut({ email }: { email: string }) {
    const ended = logins.of(accounts.withEmail(email).userId);
    if (ended.length === 0) throw new Error(`Nobody is signed in as ${email}.`);
    for (const login of ended) logins.end(login);
  },

  /** Phones hear of it when they next ask: when they open the chats, and when the user comes back. */
  offerVersion({ version }: { version: string }) {
    appOffer.latestVersion = version;
  },
  switchFeature({ name, on }: { name: keyof MobileFeatureFlags; on: boolean }) {
    const { features } = appOffer;
    if (!Object.hasOwn(features, name)) throw new Error(`There are ${Object.keys(features)}.`);
    features[name] = on;
  },
});
