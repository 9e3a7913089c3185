import type { AccountService } from '../account/account-service';
import type { DevelopmentHost } from '../host/host';
import { MarketplaceAgents } from '../host/marketplace/state/marketplace-agents';
import { now } from '../host/now';

export const marketplaceSwitches = (
  { templates }: AccountService,
  hosts: ReadonlyMap<string, DevelopmentHost>,
) => ({
  /** A host takes it only from phones that have read it since. */
  changeTemplate({ templateId }: { templateId: string }) {
    const known = [...hosts.values()].map(({ state }) => state.of(MarketplaceAgents).templates);
    const copies = [templates, ...known].flatMap((list) =>
      list.filter(({ id }) => id === templateId),
    );
    if (copies.length === 0) throw new Error(`There is no template "${templateId}".`);
    const updatedAt = now();
    for (const template of copies) {
      template.updatedAt = updatedAt;
      template.title = `${template.title} 2`;
    }
  },
});
