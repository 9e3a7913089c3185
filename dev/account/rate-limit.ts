import { Refusal } from './refusal';

/** Lets each key through `count` times in a period, and names the time to wait after that. */
export function createRateLimit(count: number, periodMs: number): (key: string) => void {
  const periods = new Map<string, { endsAt: number; used: number }>();
  return (key) => {
    const now = Date.now();
    let period = periods.get(key);
    if (!period || period.endsAt <= now) {
      period = { endsAt: now + periodMs, used: 0 };
      periods.set(key, period);
    }
    period.used += 1;
    if (period.used > count) {
      const seconds = Math.ceil((period.endsAt - now) / 1000);
      throw new Refusal(429, 'rate_limited', 'Too many requests. Wait a moment.', seconds);
    }
  };
}
