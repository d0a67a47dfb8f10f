export { StaffAlertPreferencesScreen as default } from '#/features/shared/alerts/alert-preferences-screen';
