import { onTestFinished, test } from 'vitest';
import { type DevelopmentPlatform, startPlatform } from '../../platform';
import { Phone, type PhoneOptions } from '../phone';

export type Given = {
  system: 'android' | 'ios';
  /** The account service and the hosts that the app finds. */
  platform: DevelopmentPlatform;
  /** Starts the app on a new phone, which ends with the flow. What was wrong with the app fails it. */
  start(options?: Omit<PhoneOptions, 'platform'>): Promise<Phone>;
};

/** One way through the app that a person would take, on Android and on iOS unless only one has it. */
export function flow(
  name: string,
  run: (given: Given) => Promise<void>,
  systems: readonly Given['system'][] = ['android', 'ios'],
): void {
  test.each(systems)(`%s: ${name}`, async (system) => {
    const phones: Phone[] = [];
    const platform = await startPlatform({});
    onTestFinished(() => platform.close());
    const start = async (options: Omit<PhoneOptions, 'platform'> = {}) => {
      const phone = new Phone(system, { ...options, platform });
      phones.push(phone);
      return phone;
    };
    try {
      await run({ system, platform, start });
    } finally {
      const endings = await Promise.allSettled(phones.map((phone) => phone.stop()));
      const fault = endings.find((ending) => ending.status === 'rejected');
      // biome-ignore lint/correctness/noUnsafeFinally: a fault of the app explains why the flow failed.
      if (fault) throw fault.reason;
    }
  });
}
