export { PlanLimitsScreen as default } from '#/features/providers/components/plan-limits-screen';
