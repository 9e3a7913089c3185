import type { HostName } from './host-content';

type OtherFile = { agentId: string; name: string; isMissing?: true; isKept?: true };

/** What lies on a host's disk beside the files of messages. */
export const OTHER_FILES: Partial<Record<HostName, readonly OtherFile[]>> = {
  studio: [
    // Somebody has deleted it on the host itself.
    { agentId: 'mira', name: 'harbour-calm.png', isMissing: true },
    // The host still needs it.
    { agentId: 'mira', name: 'budget.xlsx', isKept: true },
    // The host has removed this agent.
    { agentId: 'gunnar', name: 'ferry-poster.png' },
    { agentId: 'gunnar', name: 'budget.xlsx' },
  ],
};
