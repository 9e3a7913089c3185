export { PlanLimitsScreen as default } from '#/features/servers/components/plan-limits-screen';
