export { WorkOverrideRoute as default } from '#/features/schedules/overrides/work-override-screen';
