import type { AgentSummary } from '#/contracts/agents/agent-summary';
import { isAgentProvider } from '#/contracts/providers/agent-providers';
import type { HostProviderDefault } from '#/contracts/team-protocol/features/providers/provider-default-v1';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';

/** What new agents run on. */
export class ProviderDefault {
  chosen: HostProviderDefault = { provider: null, model: null };

  constructor(private readonly host: HostState) {}

  get forNewAgent(): Partial<Pick<AgentSummary, 'provider' | 'model'>> {
    const { provider, model } = this.chosen;
    return { ...(isAgentProvider(provider) && { provider }), ...(model && { model }) };
  }

  choose({ provider, model }: HostProviderDefault): HostProviderDefault {
    const isOffered = this.host.content.models.some(
      (option) => option.id === model && option.provider === provider,
    );
    if (model && !isOffered) throw new Refusal(400, 'The provider has no such model.');
    this.chosen = { provider, model };
    return this.chosen;
  }
}
