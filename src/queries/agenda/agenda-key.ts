/** Begins the key of everything that is read for the agenda: a write to it refreshes what lies below. */
export function agendaKey(companyId: string): string[] {
  return ['agenda', companyId];
}
