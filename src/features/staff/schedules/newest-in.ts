import type { CalendarLists } from '#/modules/agenda';

/** What the server has in a list by now. Fails when this version of the app can't read it. */
export function newestIn<Name extends CalendarLists['unread'][number]>(
  lists: CalendarLists,
  name: Name,
): CalendarLists[Name] {
  if (lists.unread.includes(name)) throw new Error(`${name}: la respuesta no se puede leer`);
  return lists[name];
}
