export { WorkOverrideRoute as default } from '#/features/staff/schedules/overrides/work-override-screen';
