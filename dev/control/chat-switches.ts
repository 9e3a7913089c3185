/*
 * Builds the switches that act in an agent's chat in place of somebody else: a member, a routine,
 * another agent or a second device. They find the chat by host and agent, then send a message with
 * the fitting sender, or work on the queue of waiting messages and the running turn.
 */
import { randomUUID } from 'node:crypto';
import { ELSEWHERE } from '../host/conversation/state/message-queue';
import type { DevelopmentHost } from '../host/host';
import { SCENE_NAMES, sceneFor } from '../host/sample/scenes/scenes';

type OneChat = { hostId: string; agentId: string };
type Message = OneChat & { text: string };

/** What others do in the conversations with agents. */
export function chatSwitches(running: (hostId: string) => DevelopmentHost) {
  const chat = ({ hostId, agentId }: OneChat) => running(hostId).state.chat(agentId);
  return {
    /** The agent works without having been told to. */
    playScene({ scene, ...where }: OneChat & { scene: string }) {
      // An unknown scene is refused with the list of names that exist, before the chat is touched.
      if (!SCENE_NAMES.includes(scene)) throw new Error(`There is ${SCENE_NAMES.join(', ')}.`);
      chat(where).play(sceneFor(scene, ''));
    },

    writeAsMember({ email, text, ...where }: Message & { email: string }) {
      // The sender has to be one of the host's people, since the message carries their id. Their
      // email stands in for a name they haven't set.
      const member = running(where.hostId)
        .people()
        .find((person) => person.email === email);
      if (!member) throw new Error(`${email} is no member of the host.`);
      const { id, name } = member;
      chat(where).send({ text, senderMember: { id, name: name ?? email } });
    },
    writeAsRoutine({ routineName, text, ...where }: Message & { routineName: string }) {
      const scheduledFor = new Date().toISOString();
      // Both ids are made up for each call, so the message points to no routine that the host
      // really has.
      const [routineId, runId] = [randomUUID(), randomUUID()];
      const sender = { kind: 'routine', routineId, runId, routineName, scheduledFor } as const;
      chat(where).send({ text, sender });
    },
    writeAsAgent({ senderAgentId, text, ...where }: Message & { senderAgentId: string }) {
      // The sending agent is looked up on the same host, and the id in the message is taken from
      // its own record.
      const { id: agentId } = running(where.hostId).state.chat(senderAgentId).agent;
      chat(where).send({ text, sender: { kind: 'agent', agentId } });
    },

    /** Another device begins to rewrite the message that has waited longest, or is done with it. */
    editFirstWaiting({ on, ...where }: OneChat & { on: boolean }) {
      const { queue } = chat(where);
      const { id } = queue.oldest;
      if (on) {
        // The hold is put down to ELSEWHERE, so that it counts as another device's.
        queue.hold(id, ELSEWHERE);
        return;
      }
      queue.release(id);
      // Once the message is free, the chat has to look at its queue again, or the message could go
      // on waiting.
      chat(where).takeNext();
    },
    /** The running turn takes up the message that has waited longest, whoever rewrites it. */
    takeFirstWaiting(where: OneChat) {
      const { queue, turnMembers } = chat(where);
      // Steering needs the id of a running turn, so without one there is nothing that could take
      // up the message.
      if (!turnMembers) throw new Error('The agent does nothing at the moment.');
      chat(where).steer(queue.oldest.id, turnMembers.turnId);
    },

    failNextMessage(where: OneChat) {
      chat(where).failsNextMessage = true;
    },
  };
}
