import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { SampleEmail } from './accounts';

export type HostSample = {
  hostId: string;
  name: string;
  /** False for a host that is listed, but never there. */
  runs: boolean;
  memberLimit?: number;
  /** A file beside those of the hosts' messages. One that isn't there is a logo that got lost. */
  logo?: string;
  /** The account service runs it. */
  hosted?: true;
  members: Partial<Record<SampleEmail, TeamRole>>;
  /** Who is no longer a member. */
  former?: SampleEmail;
};

export const HOSTS = {
  /** The main account owns it. */
  studio: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d01',
    name: 'Studio',
    runs: true,
    memberLimit: 25,
    logo: 'seagull.png',
    members: {
      'ada@example.com': 'owner',
      'ben@example.com': 'admin',
      'chiyo@example.com': 'member',
      'emil@example.com': 'member',
      'fatou@example.com': 'admin',
      'gita@example.com': 'member',
      'hana.novakova-prochazkova@long-domain.example.com': 'member',
      'ivo@example.com': 'member',
      'juno@example.com': 'member',
    },
    former: 'karl@example.com',
  },
  /** The main account administers it. */
  workshop: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d02',
    name: 'Workshop of the northern river research group',
    runs: true,
    memberLimit: 3,
    logo: 'lost.png',
    members: { 'ben@example.com': 'owner', 'ada@example.com': 'admin' },
  },
  /** The main account is a plain member. */
  library: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d03',
    name: '図書館',
    runs: true,
    members: { 'chiyo@example.com': 'owner', 'ada@example.com': 'member' },
  },
  /** New, without any agent, and run by the account service. */
  boathouse: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d05',
    name: 'Bootshaus',
    runs: true,
    hosted: true,
    members: { 'ada@example.com': 'owner' },
  },
  /** The main account has not joined it. */
  greenhouse: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d06',
    name: 'Greenhouse',
    runs: true,
    members: { 'chiyo@example.com': 'owner', 'ben@example.com': 'member' },
  },
  /** The only one of an account that has yet to make its first agent. */
  cabin: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d07',
    name: 'Cabin',
    runs: true,
    members: { 'lena@example.com': 'owner' },
  },
  /** The main account has yet to pay for it; then the account service adds it to their hosts. */
  lighthouse: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d08',
    name: 'Lighthouse',
    runs: true,
    hosted: true,
    members: {},
  },
  attic: {
    hostId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d04',
    name: 'Attic',
    runs: false,
    members: { 'ada@example.com': 'owner' },
  },
} satisfies Record<string, HostSample>;
