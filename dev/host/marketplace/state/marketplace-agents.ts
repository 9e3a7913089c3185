import type { AgentSummary } from '#/contracts/agents/agent-summary';
import { nameFromId } from '../../agents/state/name-from-id';
import { newAgent } from '../../agents/state/new-agent';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { FERRY_GUIDE } from '../../sample/templates';
import { AgentSetups } from './agent-setups';

type Listing = { listingId: string; receiptId?: string; versionId?: string };
type Added = { agentId: string; name: string };

const FIRST_REPLIES = ['Hello! I have just moved in. What shall I know about you?'];

const added = ({ id: agentId, name }: AgentSummary): Added => ({ agentId, name });

/** Agents that come from the marketplace, or from a template that somebody shared. */
export class MarketplaceAgents {
  readonly #byReceipt = new Map<string, Added>();

  constructor(private readonly host: HostState) {}

  /** A receipt that comes twice belongs to the same press. */
  install({ listingId, receiptId = '', versionId = `${listingId}-1` }: Listing): Added {
    const known = this.#byReceipt.get(receiptId);
    if (known) return known;
    const source = { listingId, versionId, version: 1, skillIds: [], routineIds: [] };
    const agent = newAgent({ name: nameFromId(listingId), marketplaceSource: source });
    const result = added(this.host.addAgent(agent, FIRST_REPLIES).agent);
    this.host.of(AgentSetups).begin(result.agentId);
    if (receiptId) this.#byReceipt.set(receiptId, result);
    return result;
  }

  update(agentId: string, { listingId, versionId }: Listing): Added {
    const { agent } = this.host.chat(agentId);
    const { marketplaceSource: source } = agent;
    if (source?.listingId !== listingId) {
      throw new Refusal(409, 'The agent does not come from there.');
    }
    source.version += 1;
    source.versionId = versionId ?? `${listingId}-${source.version}`;
    this.host.agentsChanged();
    return added(agent);
  }

  installTemplate(templateId: string, expectedUpdatedAt: string): Added {
    const { updatedAt, ...template } = existing(
      [FERRY_GUIDE].find((one) => one.templateId === templateId),
      'The template is no longer there.',
    );
    if (updatedAt !== expectedUpdatedAt) throw new Refusal(409, 'The template has changed.');
    const { name, title, description } = template;
    return added(this.host.addAgent(newAgent({ name, title, description }), FIRST_REPLIES).agent);
  }
}
