export const BILLING_PLAN_IDS = ['starter', 'standard', 'pro'] as const;

export type BillingPlanId = (typeof BILLING_PLAN_IDS)[number];
