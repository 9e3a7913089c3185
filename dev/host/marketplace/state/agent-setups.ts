/*
 * Remembers which agents still wait for their first answers. begin adds an agent, and submit or
 * skip takes it out again; submit also writes the answers into the agent's memories. The questions
 * are the same sample set for each agent.
 */
import {
  type AgentSetupAnswer,
  type AgentSetupState,
  agentSetupMemory,
} from '#/contracts/marketplace/agent-setup';
import { AgentMemories } from '../../agents/state/agent-memories';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import { SETUP } from '../../sample/setup-questions';

type Answer = { id: string; value: AgentSetupAnswer };

/** Agents that have questions before they begin. */
export class AgentSetups {
  readonly #waiting = new Set<string>();

  constructor(private readonly host: HostState) {}

  begin(agentId: string): void {
    this.#waiting.add(agentId);
  }

  state(agentId: string): AgentSetupState | null {
    const { agent } = this.host.chat(agentId);
    return this.#waiting.has(agentId) ? { agentId, agentName: agent.name, ...SETUP } : null;
  }

  /** The agent remembers the answers. Secrets are kept nowhere here. */
  submit(agentId: string, answers: readonly Answer[]): void {
    const setup = this.state(agentId);
    if (!setup) throw new Refusal(409, 'The agent has no questions any more.');
    const given = new Map(answers.map(({ id, value }) => [id, value]));
    // An empty text or an empty list has length 0 and counts as no answer.
    const missing = setup.questions.find(({ id, optional }) => !optional && !given.get(id)?.length);
    if (missing) throw new Refusal(400, `Please answer this: ${missing.title}`);
    // Ends the waiting only after the checks, so a refused submit can be repeated, while a second
    // one after success gets the 409.
    this.skip(agentId);
    for (const question of setup.questions) {
      // An optional question without an answer goes in as an empty string, and an empty memory is
      // not added.
      const memory = agentSetupMemory(question, given.get(question.id) ?? '');
      if (memory) this.host.of(AgentMemories).add(agentId, memory);
    }
  }

  skip(agentId: string): void {
    this.host.chat(agentId);
    this.#waiting.delete(agentId);
  }
}
