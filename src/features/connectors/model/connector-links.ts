const INSTALL_RETURN = /^vosel-bot:\/\/(?:slack-workspace|discord-guild)(?:$|[?/])/;

/** Ends the installation of a messenger: whoever has opened its page waits for this link. */
export const isMessagingInstallReturn = (link: string): boolean => INSTALL_RETURN.test(link);
