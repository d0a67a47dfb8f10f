export { StaffAlertPreferencesScreen as default } from '#/features/alerts/alert-preferences-screen';
