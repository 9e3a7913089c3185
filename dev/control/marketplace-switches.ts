import { now } from '../host/now';
import type { HostRegistry } from '../host-registry';

export const marketplaceSwitches = ({ sharedTemplates }: HostRegistry) => ({
  /** A host takes it only from phones that have read it since. */
  changeTemplate({ templateId }: { templateId: string }) {
    const template = sharedTemplates.find(({ id }) => id === templateId);
    if (!template) throw new Error(`There is no template "${templateId}".`);
    template.updatedAt = now();
    template.title = `${template.title} 2`;
  },
});
