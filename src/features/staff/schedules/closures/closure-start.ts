/** What the form opens with. */
export interface ClosureStart {
  /** That of a closure that exists. */
  id: string | null;
  /** From 0 (Sunday) to 6. */
  dayOfWeek: number | null;
}

export function closureStartFrom({ id, day }: { id?: string; day?: string }): ClosureStart {
  return { id: id || null, dayOfWeek: day && /^[0-6]$/.test(day) ? Number(day) : null };
}
