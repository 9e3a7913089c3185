import type { MobileFeatureFlags } from '#/features/app-update/api/mobile-features';
import type { AccountService } from '../account/account-service';
import { join } from '../account/invitations';
import type { AnswerFault, NextAnswer } from '../account/next-answer';

type ArrivingMail = { email: string; from: string; name?: string; subject?: string };

type Joining = { hostId: string; email: string; role?: 'admin' | 'member' };

export const accountSwitches = (
  service: AccountService,
  nextAnswer: NextAnswer,
  takeOffline: (where: { hostId: string }) => void,
) => {
  const { accounts, logins, appOffer, registry, hostedServers, mailboxes } = service;
  return {
    /** An error, or no answer at all, for the next request to the account service. */
    spoilNextAnswer: (fault: AnswerFault) => nextAnswer.spoil(fault),

    /** Ends every sign-in of the account, as another device could. */
    signOut({ email }: { email: string }) {
      const ended = logins.of(accounts.withEmail(email).userId);
      if (ended.length === 0) throw new Error(`Nobody is signed in as ${email}.`);
      for (const login of ended) logins.end(login);
    },

    /** By an invitation; the host tells its members. */
    joinHost({ hostId, email, role = 'member' }: Joining) {
      const host = registry.get(hostId);
      if (!host) throw new Error(`There is no host "${hostId}".`);
      const { userId } = accounts.withEmail(email);
      join(host, userId, role);
      service.notify(userId, 'account-servers-changed');
      service.membersChanged(hostId);
    },
    /** Until somebody wakes it. */
    letHostSleep({ hostId, startMs }: { hostId: string; startMs?: number }) {
      hostedServers.sleep(hostId, startMs);
      takeOffline({ hostId });
    },
    endPlan({ hostId }: { hostId: string }) {
      hostedServers.endPlan(hostId);
      takeOffline({ hostId });
    },
    orderServer: ({ serverId, email }: { serverId: string; email: string }) =>
      hostedServers.order(serverId, accounts.withEmail(email).userId),
    payForServer: ({ serverId }: { serverId: string }) => hostedServers.pay(serverId),
    failServerSetup: ({ serverId }: { serverId: string }) => hostedServers.fail(serverId),
    removeUnpaidServer: ({ serverId }: { serverId: string }) => hostedServers.remove(serverId),

    /** `email` is who gets it: what they sign in with. */
    receiveMail({ email, from: address, name, subject = '' }: ArrivingMail) {
      mailboxes.of({ email }).receive({ from: { address, name: name ?? null }, subject });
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
  };
};
