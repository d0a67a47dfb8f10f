/** That somebody likes, saves, follows or mutes something. */
export interface Mark {
  personId: string;
  /** The post's or the company's. */
  id: string;
  at: string;
}

export function hasMark(marks: readonly Mark[], personId: string | undefined, id: string): boolean {
  return marks.some((mark) => mark.personId === personId && mark.id === id);
}

export function marksOf(marks: readonly Mark[], personId: string): Mark[] {
  return marks.filter((mark) => mark.personId === personId);
}

export function countMarks(marks: readonly Mark[], id: string): number {
  return marks.filter((mark) => mark.id === id).length;
}

export function addMark(marks: Mark[], mark: Mark): void {
  if (!hasMark(marks, mark.personId, mark.id)) marks.push(mark);
}

export function removeMark(marks: Mark[], { personId, id }: Pick<Mark, 'personId' | 'id'>): void {
  const index = marks.findIndex((mark) => mark.personId === personId && mark.id === id);
  if (index >= 0) marks.splice(index, 1);
}
