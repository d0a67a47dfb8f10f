export { ClientAlertPreferencesScreen as default } from '#/features/alerts/alert-preferences-screen';
