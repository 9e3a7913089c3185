import type { HostedServerSummary } from '#/contracts/hosted-servers';
import { HOSTS } from './hosts';

export type HostedServerSample = Pick<HostedServerSummary, 'serverId' | 'name' | 'state'> &
  Partial<Pick<HostedServerSummary, 'interval' | 'error'>> & {
    /** When it will be deleted. */
    endsInDays?: number;
  };

const { boathouse, lighthouse } = HOSTS;

/** The machines that the account service runs for the main account. Some have no host any more. */
export const HOSTED_SERVERS: readonly HostedServerSample[] = [
  { serverId: boathouse.hostId, name: boathouse.name, state: 'running' },
  { serverId: lighthouse.hostId, name: lighthouse.name, state: 'awaiting_payment' },
  {
    serverId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1e01',
    name: 'Exhibition of the summer before last',
    state: 'stopped',
    interval: 'year',
    endsInDays: 20,
  },
  {
    serverId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1e02',
    name: 'Print shop',
    state: 'stopped',
    error: 'plan_ended',
  },
];
