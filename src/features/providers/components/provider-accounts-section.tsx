/*
 * Lists the accounts a server has with one provider, each as a link to that account's own page,
 * and ends with a row that starts the sign-in of another. It keeps no state: the accounts and the
 * flags come in from the parent, and a press on the last row goes back to it through onAdd. What
 * stands in a row depends on whether the account has an email worth showing and on how much room
 * the text size leaves.
 */
import type { ProviderAccountStatus } from '#/contracts/agents/agent-status';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { useProviderAccountName } from '#/features/agents/model/use-provider-accounts';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { emailLabel } from '#/ui/blocks/short-label';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useTightRows } from '#/ui/primitives/large-text';
import { providerAccountStateKey } from '../model/provider-rows';

type ProviderAccountsSectionProps = {
  serverId: string;
  provider: AgentProvider;
  /**
   * Order counts: each account's index is passed along when its name is worked out.
   */
  accounts: readonly ProviderAccountStatus[];
  /** Others are signed in from here, and not on the server's computer. */
  canAdd: boolean;
  /**
   * Hides the add row altogether, whereas isOff leaves it in place but disabled.
   */
  isSigningIn: boolean;
  isOff: boolean;
  onAdd: () => void;
};

/** The accounts that a server has with one provider. */
export function ProviderAccountsSection({
  serverId,
  provider,
  accounts,
  canAdd,
  isSigningIn,
  isOff,
  onAdd,
}: ProviderAccountsSectionProps) {
  const { t } = useText();
  const accountName = useProviderAccountName();
  const isTight = useTightRows();
  return (
    <ToolsSection
      title={t('mobile.server.providers.accounts')}
      footer={t(
        canAdd
          ? 'mobile.server.providers.accountsHint'
          : 'mobile.server.providers.accountsOnComputer',
      )}
    >
      {[
        ...accounts.map((account, position) => {
          const title = accountName(account, position);
          // An email that already serves as the title is not repeated. If title and email are the
          // same address, the row has no email and only the state remains beside the name.
          const email =
            account.email && account.email !== title ? emailLabel(account.email) : undefined;
          // Shown once per row: as the subtitle on tight rows without an email, otherwise as meta.
          const state = t(providerAccountStateKey(account.state));
          // Large text and small phones leave the state no room beside the name.
          const isBelow = isTight && !email;
          return (
            <LinkRow
              key={account.id}
              glyph={GLYPHS.user4}
              title={emailLabel(title)}
              subtitle={isBelow ? state : email}
              meta={isBelow ? undefined : state}
              stacks="early"
              href={{
                pathname: '/server-settings/provider-account',
                params: { serverId, provider, accountId: account.id },
              }}
            />
          );
        }),
        canAdd && !isSigningIn && (
          <Row
            key="add"
            title={t('mobile.server.providers.addAccount')}
            wrap
            leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
            disabled={isOff}
            onPress={onAdd}
          />
        ),
      ]}
    </ToolsSection>
  );
}
