import type { HostedServerSummary } from '#/contracts/hosted-servers';

/** How far a new server has come on its way to the user's list. */
export type HostedSetupStatus =
  'payment' | 'creating' | 'starting' | 'connecting' | 'ready' | 'error';

type Condition = Pick<HostedServerSummary, 'state' | 'error'>;

/** `isListed` says whether the workspace has the server. */
export function hostedSetupStatus(
  { state, error }: Condition,
  isListed: boolean,
): HostedSetupStatus {
  switch (state) {
    case 'awaiting_payment':
      return 'payment';
    case 'creating':
      return 'creating';
    case 'starting':
    case 'waking':
      return 'starting';
    case 'running':
      return isListed ? 'ready' : 'connecting';
    case 'stopping':
    case 'stopped':
      // It sleeps until somebody needs it.
      return isListed && error === null ? 'ready' : 'error';
    default:
      return 'error';
  }
}

export const hostedSetupSettled = (status: HostedSetupStatus): boolean =>
  status === 'ready' || status === 'error';

/** Whether there is still a setup of the server to look at. */
export function hostedServerInSetup({ state }: Condition, isListed: boolean): boolean {
  switch (state) {
    case 'awaiting_payment':
    case 'creating':
    case 'starting':
    case 'error':
      return true;
    case 'waking':
    case 'running':
      return !isListed;
    default:
      return false;
  }
}
