import { createStepQueue } from '#/base/step-queue';
import { LIVE_ACTIVITY_PUSH_ROUTES as ROUTES } from '#/contracts/team-protocol/features/hosts/live-activity-push-v1';

export type LiveActivityRegistration = {
  serverId: string;
  /** Of the activity, by which the server can change it. */
  token: string;
  environment: string;
  secret: string;
  locale: string;
  /** The user is not in the app. */
  away: boolean;
  /** The files that the phone has of the agents' photos. */
  photos: { agentId: string; file: string }[];
};

type Post = (route: string, body: object, serverId: string) => Promise<unknown>;

/** Has one server at a time send updates to the activity. What fails is told again with the next change. */
export function createActivityRegistration(post: Post) {
  const inOrder = createStepQueue();
  /** What that server has been told; an empty key when it may not know it. */
  let told: { serverId: string; key: string } | null = null;
  let hasLeft = false;

  function withdraw(): void {
    if (!told) return;
    const { serverId } = told;
    told = null;
    // A server that is away sends to a token that is over soon.
    inOrder(() => post(ROUTES.remove, {}, serverId)).catch(() => {});
  }

  return {
    /** Any other server is to send nothing more. One that has been away is told everything anew. */
    keepTo(serverId: string | null, isOnline: boolean): void {
      if (told?.serverId !== serverId) withdraw();
      else if (told && !isOnline) told = { ...told, key: '' };
    },

    async tell(body: LiveActivityRegistration, isCurrent: () => boolean): Promise<void> {
      const { serverId } = body;
      const key = JSON.stringify(body);
      const send = async () => {
        if (!isCurrent() || hasLeft || told?.key === key) return;
        const own = { serverId, key: '' };
        told = own;
        await post(ROUTES.register, body, serverId);
        if (isCurrent() && told === own) told = { serverId, key };
      };
      await inOrder(send).catch(() => {});
    },

    /** Drops what still waits. Ends when the server has answered. */
    async leave(): Promise<void> {
      hasLeft = true;
      withdraw();
      await inOrder(() => {});
    },

    /** The user has not left after all. */
    stay(): void {
      hasLeft = false;
    },
  };
}
