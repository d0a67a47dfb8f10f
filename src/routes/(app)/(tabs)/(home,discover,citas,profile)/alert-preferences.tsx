import { AlertPreferencesScreen } from '#/features/alerts/alert-preferences-screen';

export default function ClientAlertPreferences() {
  return <AlertPreferencesScreen audience="client" scope="client" />;
}
