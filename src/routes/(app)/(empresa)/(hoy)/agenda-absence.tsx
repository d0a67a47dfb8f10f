import { useLocalSearchParams } from 'expo-router';

import { AbsenceScreen } from '#/features/staff/agenda/absence/absence-screen';
import { type AbsenceParameters, absenceStartFrom } from '#/features/staff/agenda/absence/absence-start';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

export default function AgendaAbsence() {
  const parameters = useLocalSearchParams<AbsenceParameters & Record<string, string>>();
  const access = useAgendaAccess();
  return access && <AbsenceScreen access={access} start={absenceStartFrom(parameters)} />;
}
