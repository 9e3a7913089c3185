import { createMiddleware } from 'hono/factory';
import type { HostRegistry } from '../host-registry';
import type { RemoteSessions } from '../remote-sessions';
import type { AccountNotice } from '../signal/signal-server';
import type { Account, Accounts } from './accounts';
import type { AppOffer } from './app-offer';
import type { HostedServers } from './hosted-servers';
import type { Invites } from './invites';
import type { Login, Logins } from './logins';
import type { Mailboxes } from './mailboxes';
import type { PairingTickets } from './pairing-tickets';
import { Refusal } from './refusal';

export type Mail = { to: string; text: string };

/** What the routes of the account service work on. */
export type AccountService = {
  accounts: Accounts;
  logins: Logins;
  pairingTickets: PairingTickets;
  invites: Invites;
  appOffer: AppOffer;
  registry: HostRegistry;
  hostedServers: HostedServers;
  mailboxes: Mailboxes;
  sessions: RemoteSessions;
  /** Tells the user's phones, by way of the signal server. */
  notify(userId: string, notice: AccountNotice): void;
  sendMail(mail: Mail): void;
  /** Somebody has joined a host or left it, or has another role there: the host tells its members. */
  membersChanged(hostId: string): void;
};

export type SignedIn = { Variables: { login: Login; account: Account } };

export const requireLogin = ({ accounts, logins }: AccountService) =>
  createMiddleware<SignedIn>(async (context, next) => {
    const token = /^Bearer (.+)$/.exec(context.req.header('Authorization') ?? '')?.[1];
    const login = token ? logins.use(token) : undefined;
    const account = login && accounts.get(login.userId);
    if (!account) throw new Refusal(401, 'session_inactive', 'You are signed out. Sign in again.');
    context.set('login', login);
    context.set('account', account);
    await next();
  });
