import { useLocalSearchParams } from 'expo-router';

import { AgendaEditScreen } from '#/features/staff/agenda/new-booking/agenda-edit-screen';

export default function AgendaEdit() {
  const { id, date } = useLocalSearchParams<{ id?: string; date?: string }>();
  return <AgendaEditScreen id={id} date={date} />;
}
