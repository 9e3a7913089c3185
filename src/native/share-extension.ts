import { requireOptionalNativeModule } from 'expo';

/** A chat that iOS offers in its share sheet. */
export type ShareDonation = {
  conversationId: string;
  agentName: string;
  /** The address of the agent's picture. */
  avatarUri?: string;
};

export type ShareExtensionModule = {
  /**
   * Hands the account's session to the share extension, or takes it away. It holds a secret: native code
   * keeps it in the keychain that both share.
   */
  setSession(session: string | null): Promise<void>;
  donate(donation: ShareDonation): Promise<void>;
  /** Takes chats out of the share sheet; null takes all. */
  forget(conversationIds: readonly string[] | null): Promise<void>;
};

/** That of iOS alone, and null in a build of the app without it. */
export const shareExtension: ShareExtensionModule | null =
  requireOptionalNativeModule<ShareExtensionModule>('VoselBotShareExtension');
